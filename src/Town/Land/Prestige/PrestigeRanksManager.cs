using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud.Counters;

namespace Quarrowfall.Town.Land.Prestige;

/// <summary>
/// Keeps the town's rank in step with its prestige. A rank that the player never had is celebrated, one after the other and each at a quiet moment;
/// only then is it his. Ranks that he had before come and go in silence.
/// </summary>
public sealed class PrestigeRanksManager : Component
{
    /// <summary>The counter should have come to rest before the window covers it.</summary>
    private const float Delay = 1, PollTime = 0.1f;

    private static GameState Player => State.Player;

    private static IEnumerable<PrestigeRankDescription> UsedRanks => Player.UsedPrestigeRanks.List("data").OfType<Table>().Select(ConfigReader.Read<PrestigeRankDescription>);

    public bool IsChecking { get; private set; }

    /// <summary>To be called after every change of the prestige.</summary>
    public void CheckRank()
    {
        if (!IsChecking && !State.Current.IsAlien && Object.IsActiveInScene)
            Run(Follow());
    }

    /// <summary>How many more of a decoration the town may have thanks to the ranks that it has reached.</summary>
    public static int GetBuildingPrizeAmount(string buildingId) =>
        UsedRanks.Where(rank => rank.DecorationId == buildingId).Sum(static rank => rank.DecorationCount);

    /// <summary>Remembers a rank as it was when it was celebrated, whatever later configurations make of it.</summary>
    internal static void Use(PrestigeRankDescription rank)
    {
        Player.PrestigeRank = Player.HighestPrestigeRank = rank.RankNumber;
        Player.UsedPrestigeRanks = new() { ["data"] = new List<object?>([.. Player.UsedPrestigeRanks.List("data"), rank.ToTable()]) };
    }

    protected override void OnDisabled() => IsChecking = false;

    private IEnumerator<Wait> Follow()
    {
        IsChecking = true;
        while (PrestigeRanksConfig.Instance.ComputeRank(Player.Prestige) is var earned && earned != Player.PrestigeRank)
        {
            int next = Math.Min(Player.PrestigeRank + 1, earned);
            if (next <= Player.HighestPrestigeRank)
            {
                Player.PrestigeRank = next;
                continue;
            }
            yield return Wait.Seconds(Delay);
            while (!IsQuiet)
                yield return Wait.Seconds(PollTime);

            // The town may have lost the prestige meanwhile.
            if (PrestigeRanksConfig.Instance.ComputeRank(Player.Prestige) < next)
                continue;
            bool isSeen = false;
            RankUpWindow.ShowWindow(PrestigeRanksConfig.Instance.Ranks[next - 1], () => isSeen = true);
            while (!isSeen)
                yield return Wait.Seconds(PollTime);

            // The counter comes back with it now.
            PrestigeCounter? counter = PrestigeCounter.OnScreen;
            if (counter != null)
                counter.PlaySalute();
        }
        IsChecking = false;
        Services.Server.PublishPrestige(Player.Prestige);
    }

    private static bool IsQuiet =>
        GameScreen.Current is { IsShown: true, IsMoving: false, IsHeld: false }
        && !DialogsManager.IsAnyWindowActive() && !CutSceneManager.Instance.IsDialogPlaying && !TouchLocker.Locked && !Tutorials.Tutorial.HoldsStory
        && Map.Instance!.MapObjectsController.MovingObject == null;
}
