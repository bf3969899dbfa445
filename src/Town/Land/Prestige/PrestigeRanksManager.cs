using Quarrowfall.Town.Ui.Hud.Counters;

namespace Quarrowfall.Town.Land.Prestige;

/// <summary>
/// Keeps the town's rank in step with its prestige. A rank that the player never had is celebrated, one after the other and each at a quiet moment;
/// only then is it his. Ranks that he had before come and go in silence.
/// </summary>
public sealed class PrestigeRanksManager : Component
{
    private static GameState Player => State.Player;

    private static IEnumerable<PrestigeRankDescription> UsedRanks => Player.UsedPrestigeRanks.List("data").OfType<Table>().Select(ConfigReader.Read<PrestigeRankDescription>);

    private bool isChecking;

    /// <summary>To be called after every change of the prestige.</summary>
    public void CheckRank()
    {
        if (!isChecking && !State.Current.IsAlien && Object.IsActiveInScene)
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

    protected override void OnDisabled() => isChecking = false;

    private IEnumerator<Wait> Follow()
    {
        isChecking = true;
        while (PrestigeRanksConfig.Instance.ComputeRank(Player.Prestige) is var earned && earned != Player.PrestigeRank)
        {
            int next = Math.Max(Math.Min(Player.PrestigeRank + 1, earned), 1);
            if (next <= Player.HighestPrestigeRank)
            {
                Player.PrestigeRank = next;
                continue;
            }
            using (Turn turn = Stage.Current.Ask(Act.Rank))
            {
                yield return turn.Begin;

                // The town may have lost the prestige meanwhile.
                if (PrestigeRanksConfig.Instance.ComputeRank(Player.Prestige) < next)
                    continue;
                yield return Wait.For(Stage.Current.Show(turn, () => RankUpWindow.ShowWindow(PrestigeRanksConfig.Instance.Ranks[next - 1])));
            }

            // The counter comes back with it now.
            PrestigeCounter? counter = PrestigeCounter.OnScreen;
            if (counter != null)
                counter.PlaySalute();
        }
        isChecking = false;
        Services.Server.PublishPrestige(Player.Prestige);
    }
}
