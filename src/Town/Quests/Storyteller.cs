using Citizens;
using Quarrowfall.Town.Reports;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Rewards;

namespace Quests;

/// <summary>
/// Tells the story in the town, from wherever the player is in it. What a step gives is saved with the note that it was given; what it shows may come again
/// when the player has left in the middle. A fault ends a step and not the story.
/// </summary>
public sealed class Storyteller(Map map, GameQuestsManager story)
{
    /// <summary>The player learns how dialogues go in the first chapter, so none of it can be skipped.</summary>
    private const string FirstChapter = "loc00";

    /// <summary>Seconds for which a quest giver who walks about waits for the camera.</summary>
    private const float CameraTime = 4;

    /// <summary>Seconds until a step that has come to nothing is tried again.</summary>
    private const float SecondTry = 1;

    private readonly CitizensMeetingsDialogsController dialogs = new(map);

    private bool CanSkipDialog => story.CurrentPuzzle is { ID: not FirstChapter };

    private bool ShowMeetings => story.CurrentPuzzle is { ShowMeetings: true };

    public IEnumerator<Wait> Tell()
    {
        while (true)
        {
            (StoryPhase phase, PuzzleQuest? quest) = (story.Phase, story.CurrentQuest);
            yield return map.Run(phase switch
            {
                StoryPhase.Offered => OfferQuest(quest!),
                StoryPhase.Played => LetPlay(quest!),
                StoryPhase.RewardWaits => HandOutReward(quest!),
                StoryPhase.Rewarded => EndQuest(quest!),
                StoryPhase.ChestWaits => LetDig(),
                StoryPhase.ChestTaken => EndChapter(),
                _ => Rest(),
            });
            yield return phase == story.Phase && quest == story.CurrentQuest ? Wait.Seconds(SecondTry) : Wait.Frame;
        }
    }

    private IEnumerator<Wait> OfferQuest(PuzzleQuest quest)
    {
        story.QuestObjectsManager.RestoreGiver();
        if (quest.StartDialog.Dialog.Count > 0)
        {
            using Turn turn = Stage.Current.Ask(Act.Story);
            yield return turn.Begin;
            TownReports.QuestGoesOn(quest);
            IQuestObject? giver = story.QuestObjectsManager.GetCurrentQuestObject();
            if (Entity.Exists(giver))
                giver.StopAndWaitForFollowingCamera(CameraTime);
            yield return Wait.For(dialogs.PlayStartDialog(quest, CanSkipDialog, ShowMeetings));
        }

        // Whoever has skipped something before the quest wants to hear what is said after it, also if it begins without words.
        CutSceneManager.Instance.ClearSkipValue(DialogType.PlayLine);
        story.ApproveQuest();
        if (quest.IsCameraFollowingCharacter)
            map.Run(dialogs.FollowGiver(quest));
    }

    private IEnumerator<Wait> LetPlay(PuzzleQuest quest)
    {
        while (story.Phase == StoryPhase.Played)
        {
            int won = quest.DoneLevelsCount;
            story.QuestObjectsManager.ShowBubble();
            yield return Wait.Until(() => quest.DoneLevelsCount != won || story.Phase != StoryPhase.Played);
        }
    }

    private IEnumerator<Wait> HandOutReward(PuzzleQuest quest)
    {
        if (quest.HasReward)
        {
            story.QuestObjectsManager.ShowBubble();
            yield return Wait.Until(() => story.IsRewardWanted || story.Phase != StoryPhase.RewardWaits);
        }
        if (story.Phase != StoryPhase.RewardWaits)
            yield break;
        using Turn turn = Stage.Current.Ask(Act.Wanted);

        // The stars fly from the screen to the bubble. From a window there is neither.
        IQuestObject? giver = story.QuestObjectsManager.GetCurrentQuestObject();
        PopupQuestTouch? bubble = Entity.Exists(giver) && giver.PopupQuestTouchInstance.IsShown ? giver.PopupQuestTouchInstance : null;
        turn.ClearsScreen = bubble == null;
        yield return turn.Begin;
        if (bubble != null)
            yield return Wait.For(story.QuestRewardsManager.FlyStar(bubble, quest.Levels.Count));
        story.QuestObjectsManager.HideBubble();
        turn.ClearsScreen = true;
        yield return turn.Begin;
        TownReports.QuestGoesOn(quest);
        yield return Wait.For(story.QuestRewardsManager.TakeReward(map, quest));
        yield return Wait.For(EndQuest(quest, turn));
    }

    private IEnumerator<Wait> EndQuest(PuzzleQuest quest)
    {
        using Turn turn = Stage.Current.Ask(Act.Story);
        yield return turn.Begin;
        if (quest.Reward.BuildingInfo.IsQuiet)
            story.QuestRewardsManager.LookAtReward(map, quest);
        yield return Wait.For(EndQuest(quest, turn));
    }

    /// <summary>The reward was given: what was found with it, the picture's piece, and the last words.</summary>
    private IEnumerator<Wait> EndQuest(PuzzleQuest quest, Turn turn)
    {
        if (quest.Reward.CollectionItemId is { Length: > 0 } find)
            yield return map.Run(ShowFind(find, turn));
        bool isQuiet = quest.Reward.BuildingInfo.IsQuiet;
        if (quest.RewardPuzzlePiece && !isQuiet)
            yield return map.Run(story.QuestRewardsManager.PuzzleAnimation(turn));
        yield return map.Run(dialogs.PlayFinishDialog(quest, CanSkipDialog, ShowMeetings));
        if (isQuiet)
            yield return map.Run(story.QuestRewardsManager.ShowQuietPay(map, quest));
        if (quest.RewardPuzzlePiece && isQuiet)
            yield return map.Run(story.QuestRewardsManager.PuzzleAnimation(turn));
        story.FinishQuest();
    }

    /// <summary>The player looks at what was found, and then at its place in the album. There he may put something together, and find a place for it.</summary>
    private static IEnumerator<Wait> ShowFind(string find, Turn turn)
    {
        yield return Wait.For(Stage.Current.Show(turn, () => CollectionGrabWindow.Show(find)));
        yield return Wait.For(Stage.Current.Show(turn, () => CollectionsWindow.ShowItem(find, isNew: true)));
    }

    private IEnumerator<Wait> LetDig()
    {
        story.QuestObjectsManager.ShowPicture();
        yield return Wait.Until(() => story.IsRewardWanted || story.Phase != StoryPhase.ChestWaits);
        if (story.Phase != StoryPhase.ChestWaits)
            yield break;
        using Turn turn = Stage.Current.Ask(Act.Wanted);
        yield return turn.Begin;
        story.QuestObjectsManager.HidePicture();
        Puzzle chapter = story.CurrentPuzzle!;
        yield return map.Run(ChapterEnding.FlyToChest(map, chapter));
        TownReports.PictureDug(chapter);
        yield return Wait.For(ChestRewardWindow.Open(chapter.Reward, ChestColor.Green, () =>
        {
            TownReports.Picture(chapter.ID, "read");
            story.CompleteDiggingAndRewarding();
        }, isDig: true));
        if (story.Phase == StoryPhase.ChestTaken)
            yield return Wait.For(ChapterEnding.Play(map, story, turn));
    }

    private IEnumerator<Wait> EndChapter()
    {
        using Turn turn = Stage.Current.Ask(Act.Story);
        yield return turn.Begin;
        yield return Wait.For(ChapterEnding.Play(map, story, turn));
    }

    /// <summary>The rounds that follow the story are played by its own window.</summary>
    private IEnumerator<Wait> Rest()
    {
        yield return Wait.Until(() => !story.IsMainGameComplete);
    }
}
