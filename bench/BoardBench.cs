/*
 * Times the move and match searches on a built board, and a level played to its end on a host
 * without a screen. Open makes the host, clones the board under a canvas and builds the level. The
 * searches read that board, while PlayLevel clears and rebuilds it first.
 */
using BenchmarkDotNet.Attributes;
using MatchGame;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;

namespace Quarrowfall.Bench;

/// <summary>The searches that run after every fall, and a whole level without drawing, which may take a second.</summary>
[MemoryDiagnoser]
public class BoardBench
{
    private const int Turns = 30;

    private HeadlessHost host = null!;
    private GameFieldDescription level = null!;

    [GlobalSetup]
    public void Open()
    {
        host = new();
        Canvas canvas = new SceneObject("Canvas").Add<Canvas>();
        canvas.Camera = new SceneObject("Camera").Add<Camera>();
        Resources.Load<SceneObject>("board/board")!.Clone(canvas.Node);

        level = LevelReader.Read(Resources.Load<string>("SarvikMatch3Levels/loc00q01_1")!) with
        {
            m_levelSettings = new() { m_Turns = Turns, m_targets = [new() { m_type = TargetBase.Type.Stone, m_quantity = 1 }] },
        };
        GameControllerBase.GameFieldController.Build(level);
    }

    [GlobalCleanup]
    public void Close() => host.Dispose();

    [Benchmark]
    public Matcher.MatchResult? FindMatch() => Matcher.FindMatch();

    [Benchmark]
    public PossibleMatch? FindMove() => MatchHelperController.FindMove();

    [Benchmark]
    public void PlayLevel()
    {
        GameControllerBase.GameFieldController.ClearLevel();
        GameControllerBase.GameFieldController.Build(level);
        // Ends after 30 turns, or sooner when FindMove returns null because it has no move to
        // offer.
        for (int turn = 0; turn < Turns && MatchHelperController.FindMove() is { } move; turn++)
        {
            MatchLogic.Instance.Turn(move.PossibleCell, move.MissingCell);
            // Turn leaves the board busy, so frames are stepped until it rests; the next search
            // would otherwise see it mid-turn.
            while (MatchLogic.Instance.IsActive)
                host.Step();
        }
    }
}
