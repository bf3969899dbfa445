using Citizens;
using Game.Cutscenes;
using MatchGame;
using Quarrowfall.Town.Land.Ambience;
using Quarrowfall.Town.Land.Prizes;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Rewards;

namespace Quests;

/// <summary>Keeps the game going when the story is over: one round of levels after another, with somebody's wish, a chest and a decoration for the town.</summary>
public sealed class GameFinisherController(GameQuestsManager quests) : LevelChainController(quests, QuestType.Finisher, DialogType.Finisher)
{
    private const string PostOffice = "b_postOffice";

    /// <summary>How near the player sees it, and the seconds until the first word: by then the star has fallen.</summary>
    private const float PostOfficeZoom = 2.6f, PostOfficeTime = 2.9f;

    private static GameFinisherState Progress => new(State.Player);

    /// <summary>
    /// The first round until one was begun, and for a save whose round is no longer there. Earlier versions may have left a player before a round that he is spared now:
    /// he only goes on with it if he has heard its wish.
    /// </summary>
    public GameFinisherModel Current => GameFinisherConfig.Instance.Finishers.FirstOrDefault(round => round.FinisherId == Progress.CurrentPlayFinisherId
        && (Progress.IsCompleteDialog(round.FinisherId) || IsOfPlayedChapters(round))) ?? GameFinisherConfig.Instance.Finishers[0];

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

    /// <summary>A round's id, instead of that of a quest or a chapter.</summary>
    public static bool IsQuestFinisher(string questName) => questName.StartsWith("fin", StringComparison.Ordinal);

    public bool IsWon(string level) => Progress.IsCompleteLevel(level);

    /// <summary>Of the button that leads into the next level while there is a story.</summary>
    public void StartFinisher()
    {
        GameFinisherModel round = BeginRound();
        IsStarted = true;
        if (Progress.IsCompleteDialog(round.FinisherId))
        {
            ShowWindow();
            return;
        }

        // Its star falls out of the night.
        Night night = Map.Instance!.Object.GetInChildren<Night>()!;
        night.ComeBack();
        MapObject? office = Map.Instance.MapObjectsController.FindExistingObject(PostOffice);
        CameraDescription? view = null;
        if (office != null)
        {
            WishStar.Fall(Map.Instance, office);
            view = new(office.Cell.X + 1, office.Cell.Y + 1, PostOfficeZoom, PostOfficeTime);
        }
        Introduce(round.FinisherId, round.StartDialog, view, () =>
        {
            night.Leave();
            Progress.AddFinishDialog(round.FinisherId);
        }, ShowWindow);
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

    /// <summary>A magic scroll brings what the round pays, and people thank for it. Taking it begins the next round, so that nothing can be taken twice.</summary>
    /// <param name="magicScroll">Where the player sees the scroll already.</param>
    public void TakeReward(Vector3? magicScroll = null)
    {
        Map.Instance!.Run(Take());

        IEnumerator<Wait> Take()
        {
            GameFinisherModel round = Current;
            using Turn? turn = Stage.Current.AskOnce(round.FinisherId);
            if (turn is null)
                yield break;
            yield return turn.Begin;
            yield return Wait.For(PrizeOf(round) switch
            {
                null => ChestRewardWindow.Open(round, ChestColor.Bronze, () => BeginAfter(round)),
                { DropScroll: true } decoration => BringScroll(round, decoration, magicScroll),
                var house => BringHouse(round, house, magicScroll),
            });
            yield return Wait.For(Speak(round.FinishDialog));
        }
    }

    private IEnumerator<Wait> BringHouse(GameFinisherModel round, BuildingDescription house, Vector3? magicScroll)
    {
        yield return Wait.For(FinisherRewardWindow.SetMagicScroll(magicScroll, new(house, round.GetChestRewards(), FindPlace(house).Picture, round.Reward.Camera, () =>
        {
            BeginAfter(round);
            Progress.PendingDecoration = house.Id;
            Progress.AddReward(house.Id);
        })));
        yield return Build(house);
    }

    /// <summary>Decorations the player places himself. Their scroll lies in the town as soon as they are his, and is seen when the magic one has come down there.</summary>
    private IEnumerator<Wait> BringScroll(GameFinisherModel round, BuildingDescription decoration, Vector3? magicScroll)
    {
        Map map = Map.Instance!;
        CameraDescription camera = round.Reward.Camera;
        Vector2 place = Crowd.FindOpenGround(map, Cell.PositionOf(camera.X, camera.Y));
        ScrollReward scroll = null!;
        yield return Wait.For(FinisherRewardWindow.SetMagicScroll(magicScroll, new(decoration, round.GetChestRewards(), Rect.Around(place, Vector2.One), camera, () =>
        {
            BeginAfter(round);
            Progress.AddReward(decoration.Id);
            scroll = CutsceneCaller.DropDecorations(map, decoration, place);
            scroll.Object.SetActive(false);
        })));
        scroll.Object.SetActive(true);
    }

    /// <summary>No level of it is still to come in the story.</summary>
    private bool IsOfPlayedChapters(GameFinisherModel round) => round.Levels.All(Quests.IsWon);

    /// <summary>Who lets new chapters wait is spared the rounds with levels of theirs, and so the wishes of people whom he would only meet there.</summary>
    private void BeginAfter(GameFinisherModel round)
    {
        IReadOnlyList<GameFinisherModel> rounds = GameFinisherConfig.Instance.Finishers;
        GameFinisherModel[] next = [.. rounds.SkipWhile(other => other != round).Skip(1), .. rounds];
        Progress.Begin((Array.Find(next, IsOfPlayedChapters) ?? next[0]).FinisherId);
    }

    /// <summary>
    /// What the town gets for a round: its house, as long as that can still rise, and then the round's own decoration, or one of another round that the player
    /// has had less often; null for a chest alone.
    /// </summary>
    public static BuildingDescription? PrizeOf(GameFinisherModel round)
    {
        MapObject? house = Map.Instance!.MapObjectsController.FindExistingObject(round.Reward.DecorationId);
        if (house == null || house.Levels.Count <= 1 || house.GetNextLevel() != null)
            return Describe(round.Reward.DecorationId);
        IEnumerable<string> all = GameFinisherConfig.Instance.Finishers.SelectMany(static other => other.Reward.LaterDecorationIds);
        return Describe(round.Reward.LaterDecorationIds.Concat(all).MinBy(Progress.GetRewardDecorCount) ?? "");
    }

    /// <summary>Of a house there is one, and each time that it is won it rises.</summary>
    private static BuildingDescription? Describe(string prize)
    {
        MapObject? template = MapObjectsController.FindObject(prize), standing = Map.Instance!.MapObjectsController.FindExistingObject(prize);
        if (template == null)
            return null;
        if (template.isDecoration)
            return new(prize) { DropScroll = true };
        return standing != null && standing.GetNextLevel() is var next && next != null ? new(prize) { IsUpgrade = true, Level = next.level } : new(prize);
    }

    /// <summary>The game may have ended between the reward and its place in the town: then the town gets it at the next start.</summary>
    public void PlacePendingDecoration()
    {
        if (Describe(Progress.PendingDecoration) is { } prize)
            Map.Instance!.Run(Place());

        IEnumerator<Wait> Place()
        {
            using Turn turn = Stage.Current.Ask(Act.LastLevel);
            yield return turn.Begin;
            CameraDescription camera = CameraOf(prize);
            Map.Instance!.mapPanZoom.ZoomToSee(FindPlace(prize).Picture, camera.Zoom, camera.Duration);
            yield return Wait.Seconds(camera.Duration);
            yield return Build(prize);
        }
    }

    /// <summary>Gives the town what was won, before the player's eyes.</summary>
    private static Routine Build(BuildingDescription prize) => CutsceneCaller.Run(Map.Instance!, FindPlace(prize).Building, TerritoryDescription.None, static () => Progress.PendingDecoration = "");

    /// <summary>Anything new finds a free place in sight.</summary>
    private static (BuildingDescription Building, Rect Picture) FindPlace(BuildingDescription prize)
    {
        Map map = Map.Instance!;
        if (prize.IsUpgrade && map.FindStanding(prize) is var standing && standing != null)
            return (prize, standing.PictureAt(standing.Cell));
        MapObject template = MapObjectsController.FindObject(prize.Id)!;
        CameraDescription camera = CameraOf(prize);
        Cell cell = map.MapCellsController.FindFreeSpaceAround(Cell.PositionOf(camera.X, camera.Y), template);
        return (prize with { Position = cell }, template.PictureAt(cell));
    }

    private static CameraDescription CameraOf(BuildingDescription prize) => GameFinisherConfig.Instance.Finishers.Select(static round => round.Reward)
        .FirstOrDefault(reward => reward.DecorationId == prize.Id)?.Camera ?? GameFinisherReward.UsualCamera;

    private GameFinisherModel BeginRound()
    {
        GameFinisherModel round = Current;
        if (Progress.CurrentPlayFinisherId != round.FinisherId)
            Progress.Begin(round.FinisherId);
        return round;
    }

    private static void ShowWindow() => DialogsManager.GetWindowFSMLumoUI(FinisherWindowLGUI.WindowName).Show();
}
