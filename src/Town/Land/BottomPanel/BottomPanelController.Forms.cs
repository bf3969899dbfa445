using Game.Cutscenes;
using Quarrowfall.Town.Land.Objects.Behaviours;
using Quarrowfall.Town.Land.Prices;
using Quarrowfall.Town.Reports;

namespace Quarrowfall.Town.Land.BottomPanel;

/// <summary>What the selected thing can become: its next level, a better form of it, another look.</summary>
public sealed partial class BottomPanelController
{
    /// <summary>From the end of this quest on decorations can be made better.</summary>
    private const string FirstQuestWithForms = "loc01q01";

    /// <summary>Seconds before the magic: what is paid for comes sooner.</summary>
    private const float RestoreDelay = 0.35f, SkinDelay = 0.7f;

    /// <summary>Never shown itself; everything to choose gets a copy of it.</summary>
    [Setting] private FormButton formTemplate = null!;

    private readonly List<FormButton> forms = [];

    /// <summary>Whether the player may have things rebuilt.</summary>
    public static bool AreFormsOffered => Services.Quests.CompletionsOf(FirstQuestWithForms) > 0;

    /// <summary>The first form that is offered; null when there is none.</summary>
    internal Node? FirstForm => forms.Count == 0 ? null : forms[0].Node;

    private void OfferForms(MapObject mapObject)
    {
        OfferNextLevel(mapObject);
        if (mapObject.possibleUpgrades.Length > 0 && AreFormsOffered)
            foreach (MapObject form in Find(mapObject.possibleUpgrades))
                OfferForm(mapObject, form);
        foreach (MapObject skin in Find(mapObject.possibleSkins))
        {
            Cost cost = skin.FirstLevel.Cost;
            Add(skin.FirstLevel, Free, 0, cost, isNextLevel: false, () => Exchange(mapObject, skin, cost, Free, SkinDelay, () => TownReports.SkinChanged(skin)));
        }
    }

    /// <summary>A level that only the story brings is offered too, so that the player learns when.</summary>
    private void OfferNextLevel(MapObject mapObject)
    {
        MapObjectLevel? next = mapObject.GetNextLevel();
        if (next == null || next.Cost is { DisableCost: true, QuestsPassed: true })
            return;
        Cost cost = next.Cost;
        Currency price = MapBuildingProcessController.PriceOf(mapObject, next);
        Add(next, price, cost.WorkTime, cost, isNextLevel: true, () => Purchase.Pay(cost, price, () => mapObject.Upgrade.Upgrade(Payback.Of(price))));
    }

    private void OfferForm(MapObject mapObject, MapObject form)
    {
        int left = CountLimit.LeftOf(form);
        GameCollectionsManager album = new(State.Player);
        if (album.CurrentCollectionCompositeItems.FirstOrDefault(item => item.BuildingReward.Id == form.identifier) is { } wonder)
        {
            // It can't be bought: its parts have to be found.
            if (wonder.Count == 0)
                Add(form.FirstLevel, Free, 0, new(), isNextLevel: false, () => OpenAlbum(album, wonder));
            return;
        }
        if (left == 0)
            return;
        Cost cost = form.FirstLevel.Cost;
        Currency price = new() { Type = cost.Currency.Type, Cost = cost.GetCoinsCost(mapObject.Map.GetBuildingCount(form.identifier)) };
        Add(form.FirstLevel, price, 0, cost, isNextLevel: false, () => Exchange(mapObject, form, cost, price, RestoreDelay, () => TownReports.Restored(mapObject, form, price)));
    }

    private void Add(MapObjectLevel shown, Currency price, int seconds, Cost cost, bool isNextLevel, Action choose)
    {
        FormButton button = formTemplate.Object.Clone(Node).Get<FormButton>()!;
        bool isLocked = !cost.IsAffordable;
        button.Init(shown.Portrait, seconds, isLocked, isNextLevel, isLocked ? () => Purchase.Refuse(cost) : choose);
        forms.Add(button);
        Offer(button.Button, isLocked ? Free : price);
    }

    private static void Exchange(MapObject old, MapObject form, Cost cost, Currency price, float delay, Action report) => Purchase.Pay(cost, price, () =>
    {
        report();
        new Reward(RewardName.coin, cost.BonusCoins).Give(old.Node);
        CutsceneCaller.Run(old.Map, form.identifier, old, delay);
    });

    private static void OpenAlbum(GameCollectionsManager album, CollectionCompositeItemDescription wonder)
    {
        if (!album.CanAssembleComposite(wonder))
        {
            GameScreen.Current.Say("alert_decoration_required_collection_to_assemble");
            return;
        }
        LguiHud.StopMapInteractions();
        CollectionsWindow.ShowItem(wonder.Parts[0]);
    }

    private void RemoveForms()
    {
        forms.ForEach(static form => form.Object.Destroy());
        forms.Clear();
    }

    private static IEnumerable<MapObject> Find(string[] identifiers) => identifiers.Select(MapObjectsController.FindObject).OfType<MapObject>();
}
