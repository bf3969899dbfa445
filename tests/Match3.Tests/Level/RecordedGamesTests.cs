using Game;
using MatchGame;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Windows;

namespace Quarrowfall.Match3.Tests.Level;

/// <summary>
/// Plays levels of the game as an impatient player does, with all boosters and taps that don't wait for the board, and then their records.
/// RECORDED_GAMES says how many, and RECORDED_FROM the first one's number.
/// </summary>
public sealed class RecordedGamesTests(ITestOutputHelper output)
{
    private const string Folder = "SarvikMatch3Levels/";
    private const int Actions = 14;

    private static int Setting(string name, int usual) => int.TryParse(Environment.GetEnvironmentVariable(name), out int value) ? value : usual;

    [Fact]
    public void EveryRecordPlaysBackToTheSameBoard()
    {
        Resources.AddBuiltIn();
        string[] levels = [.. Resources.List<string>(Folder).Select(static path => path[Folder.Length..]).Order(StringComparer.Ordinal)];
        int first = Setting("RECORDED_FROM", 0), count = Setting("RECORDED_GAMES", 4);
        List<string> failed = [];
        for (int game = first; game < first + count; game++)
            if (new Game(levels[game * 7 % levels.Length], game).FindFault() is { } fault)
                failed.Add(fault);
        output.WriteLine($"{count - failed.Count} of {count} records came to the same board");
        Assert.True(failed.Count == 0, string.Join('\n', failed));
    }

    private sealed class Game(string level, int seed)
    {
        private readonly Random random = new(seed);
        private LevelStage stage = null!;

        /// <summary>All that the rules know of the board, and what the level has counted.</summary>
        private static string Outcome => string.Join(' ', BoardStage.Board.FindCells(static cell => !cell.CellModel.IsHole()).Select(static cell => $"{BoardStage.Held(cell)}{cell.IsCellHasCarpet}"))
            + $" {GameControllerBase.ScoreController.Points} {LevelStage.Level.TurnsLeftLogic} {string.Join(' ', GameControllerBase.TargetController.Targets.Select(static target => target.CountLogic))}";

        public string? FindFault()
        {
            using LevelStage opened = stage = new();
            ReplayManager.StartRecord();
            try
            {
                Play();
                string outcome = Outcome, record = ReplayManager.GetLevelHash()!;
                Replay replay = Replay.Read(record)!;
                if (!ReplayManager.Play(replay))
                    return $"{level} {seed}: no record of this level";
                for (int i = 0; i < 600 && ReplayManager.Playing is not null; i++)
                    stage.Run(0.5);
                if (ReplayManager.Playing is not null)
                    return $"{level} {seed}: never ends";
                stage.Settle();
                if (stage.Faults.Count > 0)
                    return $"{level} {seed}: {string.Join(", ", stage.Faults)}";
                return outcome == Outcome ? null : $"{level} {seed}: another board\n{record}\n{outcome}\n{Outcome}";
            }
            catch (Exception error)
            {
                return $"{level} {seed}: {error}";
            }
            finally
            {
                ReplayManager.StopReplay();
                ReplayManager.StopRecord();
            }
        }

        private void Play()
        {
            GameState player = LevelStage.Player;
            for (int booster = 0; booster < 3; booster++)
                player.SetStartingBonusCount(booster, 5);
            player.BombBonusCount = 20;
            player.PremiumCurrency = 5000;
            stage.Open(new(level) { QuestType = QuestType.PlayLine, Stars = 1, Number = 1 });
            foreach (string booster in (string[])["lightnings", "star", "blast"])
                if (random.Next(2) == 0 && LevelStage.InWindows(booster) is { IsActiveInScene: true })
                    stage.Press(booster);
            stage.Press("play");
            stage.Settle();
            for (int i = 0; i < Actions && !GameControllerBase.TargetController.IsLogicStatesTargetsCompleted(); i++)
                Act();
            stage.Run(1);
            stage.Settle();
        }

        private void Act()
        {
            if (DialogsManager.IsWindowActive("SarvikM3GameLostWindow"))
            {
                stage.Press("add");
                stage.Settle();
                return;
            }
            List<CellView> cells = BoardStage.Board.FindCells(static cell => !cell.IsCellEmpty);
            switch (random.Next(6))
            {
                case 0 or 1:
                    // The finger knows no patience.
                    CellView[] seen = MatchHelperController.FindMove() is { } best ? [best.PossibleCell, best.MissingCell] : [];
                    foreach (CellView cell in (CellView[])[.. seen, .. Enumerable.Range(0, 6).Select(_ => cells[random.Next(cells.Count)])])
                    {
                        Tap(cell);
                        if (random.Next(3) == 0)
                            Tap(cell);
                    }
                    break;
                case 2:
                    BonusBase booster = GameControllerBase.BonusController.m_bonuses[random.Next(2)];
                    if (booster.Object.IsActive && booster.Count > 0)
                        booster.Activate();
                    Tap(cells[random.Next(cells.Count)]);
                    Tap(cells[random.Next(cells.Count)]);
                    stage.Run(1);
                    if (booster.IsArmed)
                        booster.Deactivate();
                    break;
                default:
                    if (MatchHelperController.FindMove() is { } move && !LevelStage.Level.IsTurnFinish)
                        MatchLogic.Instance.Turn(move.PossibleCell, move.MissingCell);
                    break;
            }
            if (random.Next(3) > 0)
                stage.Settle();
            else
                WaitForTurn();
        }

        private void WaitForTurn()
        {
            for (int i = 0; i < 400 && (MatchLogic.Instance.IsActive || SwapElementsController.IsLocked); i++)
                stage.Run(0.05);
        }

        private void Tap(CellView cell)
        {
            Camera camera = World.Current.Find<Camera>()!;
            Input.Queue.TouchDown(0, camera.ToScreen(cell.Node.WorldPosition));
            stage.Run(0.02 + random.NextDouble() * 0.05);
            Input.Queue.TouchUp(0, camera.ToScreen(cell.Node.WorldPosition));
            stage.Run(0.02 + random.NextDouble() * 0.1);
        }
    }
}
