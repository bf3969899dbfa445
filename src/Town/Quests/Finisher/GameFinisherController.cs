using Game;
using Game.Cutscenes;
using MatchGame;
using Quarrowfall.Player.Rewards;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Rewards;

namespace Quests;

/// <summary>Keeps the game going when the story is over: one round of levels after another, with somebody's wish, a chest and a decoration for the town.</summary>
public sealed class GameFinisherController(GameQuestsManager quests) : LevelChainController(quests, QuestType.Finisher, DialogType.Finisher)
{
    /// <summary>Seconds for a look at the new decoration.</summary>
    private const float LookAtReward = 2.4f;

    private static GameFinisherState Progress => new(State.Player);

    /// <summary>The first round until one was begun, and for a save whose round is no longer there.</summary>
    public GameFinisherModel Current =>
        GameFinisherConfig.Instance.Finishers.FirstOrDefault(static round => round.FinisherId == Progress.CurrentPlayFinisherId) ?? GameFinisherConfig.Instance.Finishers[0];

    /// <summary>The player has gone on after the story's end.</summary>
    public bool IsStarted
    {
        get => Progress.IsFinisherStarted;
        set
        {
            if (IsStarted != value)
                Progress.IsFinisherStarted = value;
        }
    }

    public bool IsWon(string level) => Progress.IsCompleteLevel(level);

    /// <summary>Of the button that leads into the next level while there is a story.</summary>
    public void StartFinisher()
    {
        GameFinisherModel round = BeginRound();
        IsStarted = true;
        if (Progress.IsCompleteDialog(round.FinisherId))
            ShowWindow();
        else
            Speak(round.StartDialog, () =>
            {
                Progress.AddFinishDialog(round.FinisherId);
                State.Player.Save();
                ShowWindow();
            });
    }

    public void StartLevel(string level) => StartLevel(BeginRound(), level);

    /// <summary>For developers: the round's levels are won.</summary>
    public void CompleteLevels()
    {
        foreach (string level in BeginRound().Levels)
            Progress.AddCompleteLevel(level);
    }

    /// <summary>Books a visit to the board. A level that was lost for a life costs the whole round.</summary>
    public void NotifyFinishMatch3(Match3Result result)
    {
        Book(result, Progress.AddCompleteLevel, Progress.ClearGameProgress);
        GoOnAfterLevel(ShowWindow);
    }

    /// <summary>A magic scroll brings what the round pays. Taking it begins the next round, so that nothing can be taken twice.</summary>
    /// <param name="magicScroll">Where the player sees the scroll already.</param>
    public void TakeReward(Vector3? magicScroll = null)
    {
        GameFinisherModel round = Current;
        string prize = PrizeOf(round);
        if (MapObjectsController.FindObject(prize) == null)
            ChestRewardWindow.Show(round, ChestColor.Bronze, () =>
            {
                BeginNext();
                Tween.Delay(0, SayThanks).Start();
            });
        else
            FinisherRewardWindow.SetMagicScroll(magicScroll, new(prize, round.GetChestRewards(), FindPlace(prize).Picture, round.Reward.Camera, () =>
            {
                BeginNext();
                Progress.PendingDecoration = prize;
                Progress.AddReward(prize);
            }, () => Build(prize, SayThanks)));

        void BeginNext()
        {
            IReadOnlyList<GameFinisherModel> rounds = GameFinisherConfig.Instance.Finishers;
            Progress.Begin(rounds[(rounds.TakeWhile(other => other != round).Count() + 1) % rounds.Count].FinisherId);
        }

        void SayThanks() => Speak(round.FinishDialog, static () => GameScreen.Current.Show());
    }

    /// <summary>What the town gets for a round: its house, as long as that can still rise, and then something smaller each time.</summary>
    public static string PrizeOf(GameFinisherModel round)
    {
        MapObject? house = Map.Instance!.MapObjectsController.FindExistingObject(round.Reward.DecorationId);
        return house != null && house.Levels.Count > 1 && house.GetNextLevel() == null ? round.Reward.LaterDecorationId : round.Reward.DecorationId;
    }

    /// <summary>The game may have ended between the reward and its place in the town: then the town gets it at the next start.</summary>
    public void PlacePendingDecoration(Action? placed = null)
    {
        string prize = Progress.PendingDecoration;
        if (MapObjectsController.FindObject(prize) == null)
        {
            placed?.Invoke();
            return;
        }
        CameraDescription camera = CameraOf(prize);
        TouchLocker.Lock();
        Map.Instance!.mapPanZoom.ZoomToSee(FindPlace(prize).Picture, camera.Zoom, camera.Duration);
        Tween.Delay(camera.Duration, () =>
        {
            TouchLocker.Unlock();
            Build(prize, placed);
        }).Start();
    }

    /// <summary>Gives the town what was won, before the player's eyes.</summary>
    private static void Build(string prize, Action? placed) => CutsceneCaller.Run(Map.Instance!, FindPlace(prize).Building, TerritoryDescription.None, () =>
    {
        Progress.PendingDecoration = "";
        State.Player.Save();
        Tween.Delay(LookAtReward, () => placed?.Invoke()).Start();
    });

    /// <summary>Of a house there is one, and each time that it is won it rises; anything else finds a free place in sight.</summary>
    private static (BuildingDescription Building, Rect Picture) FindPlace(string prize)
    {
        Map map = Map.Instance!;
        MapObject? standing = map.MapObjectsController.FindExistingObject(prize);
        if (standing != null && standing.Levels.Count > 1 && standing.GetNextLevel() is var next && next != null)
            return (new(prize) { IsUpgrade = true, Level = next.level }, standing.PictureAt(standing.Cell));
        MapObject template = MapObjectsController.FindObject(prize)!;
        CameraDescription camera = CameraOf(prize);
        Cell cell = map.MapCellsController.FindFreeSpaceAround(Cell.PositionOf(camera.X, camera.Y), template);
        return (new(prize) { Position = new(cell.X, cell.Y) }, template.PictureAt(cell));
    }

    private static CameraDescription CameraOf(string prize) => GameFinisherConfig.Instance.Finishers.Select(static round => round.Reward)
        .FirstOrDefault(reward => reward.DecorationId == prize || reward.LaterDecorationId == prize)?.Camera ?? GameFinisherReward.UsualCamera;

    private GameFinisherModel BeginRound()
    {
        GameFinisherModel round = Current;
        if (Progress.CurrentPlayFinisherId != round.FinisherId)
            Progress.Begin(round.FinisherId);
        return round;
    }

    private static void ShowWindow() => DialogsManager.GetWindowFSMLumoUI(FinisherWindowLGUI.WindowName).Show();
}
