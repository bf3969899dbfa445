/*
 * Runs the district lists on top of QuestDesiresManager, which wakes, queues and saves them. When
 * a list's turn comes, GenerateDesire checks its buildings against the map, and OnGenerated may
 * satisfy it at once; later, OnDeedDone counts what gets cleared. A satisfied list leads through
 * its window to OnGatheredDesireReward, which opens the chest and has the list marked as rewarded.
 */
using Quarrowfall.Town.Ui.Rewards;

namespace Citizens;

/// <summary>The town's to-do list: one of the people has written down what has to be done in a district, and gives a chest for it.</summary>
public sealed class CharacterLocationDesiresManager : QuestDesiresManager<CharacterLocationDesire>
{
    /// <summary>The list that the player works on; null when there is none.</summary>
    public CharacterLocationDesire? ActiveDesire => ActiveDesires.FirstOrDefault();

    /// <summary>
    /// A Satisfied list still counts as active, so the next one stays queued until the chest of
    /// this one is taken.
    /// </summary>
    protected override int ActiveDesiresMax => 1;
    protected override IEnumerable<CharacterLocationDesire> Configured => CharacterLocationDesiresConfig.Instance.AllList;
    protected override Table Saved { get => State.Player.UsedLocationDesires; set => State.Player.UsedLocationDesires = value; }

    public void OpenActive()
    {
        if (ActiveDesire is { } desire)
            Open(desire);
    }

    /// <summary>Opens the chest for a finished list.</summary>
    public void OnGatheredDesireReward(CharacterLocationDesire desire)
    {
        map.Run(Take());

        IEnumerator<Wait> Take()
        {
            using Turn? turn = Stage.Current.AskOnce(desire.QuestId);
            // Without a turn no chest opens and the list stays Satisfied, so the reward isn't
            // lost.
            if (turn is null)
                yield break;
            yield return turn.Begin;
            // The list becomes Rewarded only when the reward window calls back; until then it is
            // saved as Satisfied, and its chest can still be had after a restart.
            yield return Wait.For(ChestRewardWindow.Open(desire.Reward, ChestColor.Blue, () => PayFor(desire, static () => { })));
        }
    }

    protected override (Sprite? Picture, string Count) LookOf(CharacterLocationDesire desire) => (
        Resources.Load<Sprite>(desire.State == CharacterDesireState.Satisfied ? "ui/icon_gift" : "ui/icon_list"), $"{desire.CompletedGroupsCount}/{desire.Groups.Count}");

    protected override void Open(CharacterLocationDesire desire) => CharacterLocationDesireInformationWindow.Show(desire, this);

    protected override bool GenerateDesire(CharacterLocationDesire desire)
    {
        foreach (CharacterLocationDesire.DesireBuildingDescription building in desire.Groups.SelectMany(static group => group.PossibleBuildings))
            building.CheckPrebuilded(map);
        return true;
    }

    protected override void OnGenerated(CharacterLocationDesire desire) => CheckSatisfaction(desire);

    protected override void OnDeedDone(TownDeed deed, MapObject thing)
    {
        // Other deeds, a list that is already Satisfied and things that it doesn't count change
        // nothing, so nothing is saved for them.
        if (deed != TownDeed.Cleared || ActiveDesire is not { State: CharacterDesireState.Active } desire || !desire.CountDestroyedBuilding(thing.identifier))
            return;
        // Comes before saving, so that the last count and the Satisfied state get into the same
        // record.
        CheckSatisfaction(desire);
        SaveUsed();
    }

    private static void CheckSatisfaction(CharacterLocationDesire desire)
    {
        if (desire.IsEverythingComplete)
            desire.State = CharacterDesireState.Satisfied;
    }
}
