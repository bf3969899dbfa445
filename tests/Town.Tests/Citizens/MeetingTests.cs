using Citizens;
using Game.Cutscenes;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Ui.Dialogues;
using Quests;

namespace Quarrowfall.Town.Tests.Citizens;

/// <summary>Those who speak in a dialogue come together in the town.</summary>
public sealed class MeetingTests : PlayedGame
{
    private const double TimeToCome = 4, LongestRest = 20, LongestScene = 12;

    private static CitizensSpawner People => World.Current.FindAll<SpecialCitizensController>()[0].Citizens;

    private static PuzzleQuest FirstQuest => GameQuestsSingleton.Instance.QuestsManager.CurrentQuest!;

    [Fact]
    public void WhoSpeaksShowsWhatHeFeelsAndAllGoTheirWayHoweverFastThePlayerTaps()
    {
        while (!Stage.Current.IsSpeaking)
            Host.Run(0.1);
        foreach (DialogMessage line in FirstQuest.StartDialog.Dialog)
        {
            Assert.Equal([line.Character], People.Citizens.Where(static citizen => citizen.Emotion.IsShown).Select(static citizen => citizen.CharName));
            CutSceneManager.Instance.ShowNextDialogBox();
        }
        Host.Run(TimeToCome);
        Assert.DoesNotContain(People.Citizens, static citizen => citizen.Emotion.IsShown);
        ScenarioCitizen[] speakers = [.. FirstQuest.StartDialog.StartMeeting!.Actions.Select(static action => People.GetCitizen(action.Character)!)];
        NavCell[] places = [.. speakers.Select(static citizen => citizen.MoveModel.Cell)];
        Host.Run(LongestRest);
        Assert.All(speakers.Zip(places), static pair => Assert.NotEqual(pair.Second, pair.First.MoveModel.Cell));
    }

    /// <summary>Her statue does it, though what houses have to say is away then.</summary>
    [Fact]
    public void TheGoddessShowsWhatSheFeelsAndNobodyDoesFromInsideAHouse()
    {
        OpenTown.WaitFor(Host);
        CitizensMeetingsController meetings = new(Map.Instance!);
        Game.Services.Town.SwitchUI(buildingInformers: false, drop: false, citizenInformers: false);
        DialogMessage line = new(CitizenName.Goddess, "");
        PopupEmotion mark = Map.Instance!.MapObjectsController.FindExistingObject("goddess")!.Popups.GetOrCreatePopup<PopupEmotion>();
        meetings.ShowCitizenEmotions(line);
        Assert.True(mark.IsShown);
        meetings.HideCitizenEmotions(line);
        Assert.False(mark.IsShown);

        ScenarioCitizen poppy = People.GetCitizen(CitizenName.GirlAssistant)!;
        meetings.ShowCitizenEmotions(new(CitizenName.GirlAssistant, ""));
        while (!poppy.MoveModel.IsInside)
        {
            Assert.True(poppy.Emotion.IsShown);
            Host.Step();
        }
        meetings.ShowCitizenEmotions(new(CitizenName.GirlAssistant, ""));
        Host.Step();
        Assert.False(poppy.Emotion.IsShown);
    }

    /// <summary>Also where the story's files name a house that the town doesn't have, or a place without room.</summary>
    [Fact]
    public void AtEveryQuestTwoStandFaceToFaceInSight()
    {
        OpenTown.WaitFor(Host);
        Map map = Map.Instance!;
        CitizensMeetingsController meetings = new(map);
        List<string> missing = [];
        foreach (Puzzle chapter in GameQuestsSingleton.Instance.QuestsManager.Config.Puzzles)
        {
            foreach (PuzzleQuest quest in chapter.Quests)
            {
                Meet(quest.StartDialog, quest.ID);
                QuestRewardsManager.GiveUnseen(map, quest);
                if (quest.Reward.Location > 0)
                    Host.Run(LongestScene);
                Meet(quest.FinishDialog, quest.ID);
            }
            CutsceneCaller.BuildUnseen(map, chapter.Reward.BuildingInfo, chapter.Reward.Territory);
        }
        Assert.True(missing.Count == 0, string.Join(", ", missing));

        void Meet(DialogDescription dialog, string quest)
        {
            if (dialog.StartMeeting is null)
                return;
            meetings.ProcessMeetingActions(dialog.StartMeeting);
            Host.Run(TimeToCome);
            List<ScenarioCitizen> here = [];
            foreach (CitizenName name in dialog.StartMeeting.Actions.Select(static action => action.Character))
                if (People.GetCitizen(name) is { MoveModel.State: MinionMoveModel.MoveState.Stand } citizen)
                    here.Add(citizen);
                else
                    missing.Add($"{quest}: {name}");

            // Whoever stands on a cell of his own may have wet feet there.
            bool isAtHouse = dialog.StartMeeting.Actions.All(static action => action.BuildingId != "");
            missing.AddRange(here.Where(citizen => isAtHouse && !People.Ground.IsInSight(citizen.MoveModel.Cell)).Select(citizen => $"{quest}: {citizen.CharName} is hidden"));
            if (isAtHouse && missing.Count == 0 && here is [var left, var right])
                Assert.Equal((MinionDirection.SouthEast, MinionDirection.SouthWest, left.Node.LocalPosition.Y, true),
                    (left.MoveModel.Direction, right.MoveModel.Direction, right.Node.LocalPosition.Y, left.Node.LocalPosition.X < right.Node.LocalPosition.X));
            meetings.ProcessMeetingActions(dialog.FinishMeeting);
        }
    }
}
