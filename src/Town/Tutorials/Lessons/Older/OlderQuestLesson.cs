namespace Tutorials;

/// <summary>
/// The older way to lead the player through a quest: its window opens by itself, and an arrow waits there at the level to play.
/// Only developers start it.
/// </summary>
public abstract class OlderQuestLesson : Base
{
    /// <summary>Seconds for reading what the quest is about.</summary>
    private const float ReadingTime = 3;

    /// <summary>The quest's place in the current chapter, from 0.</summary>
    protected abstract int Place { get; }

    /// <summary>How many of its levels are shown.</summary>
    protected virtual int Levels => 1;

    private static bool IsWindowOpen => DialogsManager.IsWindowActive(QuestWindowLGUI.WindowName);

    protected override IEnumerator<Wait> Run()
    {
        PuzzleQuest? quest = Story.CurrentPuzzle?.Quests.ElementAtOrDefault(Place);
        if (quest is null)
            yield break;
        while (quest.DoneLevelsCount < Math.Min(Levels, quest.Levels.Count) && !IsFinished())
        {
            int won = quest.DoneLevelsCount;
            yield return Wait.Until(() => IsFinished() || IsPlayed() && IsTownCalm);
            if (IsFinished())
                yield break;
            yield return Wait.For(ShowLevel(quest));
            yield return Wait.For(Lead(IsPlayed, () => quest.DoneLevelsCount > won || IsFinished(),
                () => tutorial.arrow.Highlight(PartOf(HudPart.Play))));
        }
        yield return Wait.Until(IsFinished);

        bool IsPlayed() => Story.Phase == StoryPhase.Played && Story.CurrentQuest?.ID == quest.ID;

        bool IsFinished() => Story.GetQuestCompleteTotalCount(quest.ID) > 0;
    }

    protected virtual IEnumerator<Wait> ShowLevel(PuzzleQuest quest)
    {
        DialogsManager.GetWindowFSMLumoUI(QuestWindowLGUI.WindowName).Show();
        for (float left = ReadingTime; left > 0 && IsWindowOpen; left -= Time.Delta)
            yield return Wait.Frame;
        BaseQuestLevelItem? next = DialogsManager.GetWindowReference<QuestWindowLGUI>(QuestWindowLGUI.WindowName)!.GetQuestLevelItem(quest.Levels.TakeWhile(static level => level.IsDone).Count());
        if (IsWindowOpen && next != null)
            tutorial.arrow.Highlight(next.Node);
        yield return Wait.Until(static () => !IsWindowOpen);
        HideHint();
    }
}
