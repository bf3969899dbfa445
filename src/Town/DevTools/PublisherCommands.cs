using Game.Debugging;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Store;

namespace Quarrowfall.Town.DevTools;

/// <summary>What developers can have the game's own publisher do.</summary>
internal static class PublisherCommands
{
    public static IEnumerable<ConsoleCommand> All => Services.Publisher is LocalPublisher publisher
        ? [
            new("Films Today", static () => CustomDebug.Current!.Show([$"{AdsController.Instance.WatchedToday} films were watched today."])),
            new("Clear Ads", AdsController.Instance.Clear),
            new("Hidden Films", static () => AdsHelper.ShowsHidden = !AdsHelper.ShowsHidden),
            new("Refuse Login", () => publisher.RefusesLogin = true),
            new("Accept Login", () => publisher.RefusesLogin = false),
            new("Play Film") { Choices = [.. FilmTheatre.Films.Select(static film => new ConsoleCommand(film, () => FilmTheatre.Play(film)))] },
            new("Payments") { Choices = [.. Enum.GetValues<LocalPublisher.Answer>().Select(answer => new ConsoleCommand($"{answer}", () => publisher.Answers = answer))] },
            new("Platform Store")
            {
                Choices =
                [
                    new("Initialize", IAPManager.InitializePurchasing),
                    .. CoinsSettings.Instance.Products.Select(static product => new ConsoleCommand($"{product.Id}: {IAPManager.GetFormattedPrice(product.Id)}", () => _ = IAPManager.BuyProduct(product.Id))),
                ],
            },
        ]
        : [];
}
