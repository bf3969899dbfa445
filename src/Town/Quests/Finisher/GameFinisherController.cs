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

    /// <summary>Opens the round's chest. Taking it begins the next round, so that nothing can be taken twice.</summary>
    public void TakeReward()
    {
        GameFinisherModel round = Current;
        IReadOnlyList<GameFinisherModel> rounds = GameFinisherConfig.Instance.Finishers;
        int next = (rounds.TakeWhile(other => other != round).Count() + 1) % rounds.Count;
        ChestRewardWindow.Show(round, ChestColor.Bronze, () =>
        {
            string prize = PrizeOf(round);
            Progress.Begin(rounds[next].FinisherId);
            Progress.PendingDecoration = prize;
            if (prize != "")
                Progress.AddReward(prize);
            Tween.Delay(0, () => PlacePendingDecoration(() => Speak(round.FinishDialog, static () => GameScreen.Current.Show()))).Start();
        });
    }

    /// <summary>What the town gets for a round: its house, as long as that can still rise, and then something smaller each time.</summary>
    public static string PrizeOf(GameFinisherModel round)
    {
        MapObject? house = Map.Instance!.MapObjectsController.FindExistingObject(round.Reward.DecorationId);
        return house != null && house.Levels.Count > 1 && house.GetNextLevel() == null ? round.Reward.LaterDecorationId : round.Reward.DecorationId;
    }

    /// <summary>Gives the town what was won, before the player's eyes; also after a start, in case the game has ended in between.</summary>
    public void PlacePendingDecoration(Action? placed = null)
    {
        Map map = Map.Instance!;
        string prize = Progress.PendingDecoration;
        if (MapObjectsController.FindObject(prize) == null)
        {
            placed?.Invoke();
            return;
        }
        CameraDescription camera = GameFinisherConfig.Instance.Finishers.Select(static round => round.Reward).FirstOrDefault(reward => reward.DecorationId == prize || reward.LaterDecorationId == prize)?.Camera ?? GameFinisherReward.UsualCamera;
        MapObject? standing = map.MapObjectsController.FindExistingObject(prize);
        MapObjectLevel? next = standing != null && standing.Levels.Count > 1 ? standing.GetNextLevel() : null;
        if (next == null)
        {
            CutsceneCaller.RunInSight(map, new(prize), Cell.PositionOf(camera.X, camera.Y), OnPlaced);
            return;
        }

        // Of a house there is one, and each time that it is won it rises.
        TouchLocker.Lock();
        map.mapPanZoom.ZoomTo(camera.Zoom, standing!.Cell.Position + standing.Middle, camera.Duration);
        Tween.Delay(camera.Duration, () =>
        {
            TouchLocker.Unlock();
            CutsceneCaller.Run(map, new(prize) { IsUpgrade = true, Level = next.level }, TerritoryDescription.None, OnPlaced);
        }).Start();

        void OnPlaced()
        {
            Progress.PendingDecoration = "";
            State.Player.Save();
            Tween.Delay(LookAtReward, () => placed?.Invoke()).Start();
        }
    }

    private GameFinisherModel BeginRound()
    {
        GameFinisherModel round = Current;
        if (Progress.CurrentPlayFinisherId != round.FinisherId)
            Progress.Begin(round.FinisherId);
        return round;
    }

    private static void ShowWindow() => DialogsManager.GetWindowFSMLumoUI(FinisherWindowLGUI.WindowName).Show();
}
