using System.Numerics;
using System.Text.Json;
using Game;
using MatchGame;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Numbers;
using Quarrowfall.Kit.Windows;

namespace Quarrowfall.Match3.Tests.Level;

/// <summary>
/// A level as the player meets it: with its windows, and with lives, boosters and coins that lie on a disk. The level is written as text,
/// like those of <see cref="BoardStage"/>; its one target is red chips.
/// </summary>
internal sealed class LevelStage : IDisposable
{
    public const string Name = "written_level";

    /// <summary>Everything that a player can have at the start of a level is there.</summary>
    private static readonly BonusActivityModel.BonusType[] Boosters =
    [
        BonusActivityModel.BonusType.Star, BonusActivityModel.BonusType.SecondLevelBonus, BonusActivityModel.BonusType.FirstInroductoryBonus,
        BonusActivityModel.BonusType.SecondIntroductoryBonus, BonusActivityModel.BonusType.ThirdIntroductoryBonus,
    ];

    private readonly DataFolder folder = new();
    private readonly MemoryAssets assets;
    private readonly List<string> faults = [];
    private HeadlessHost host = null!;

    public LevelStage(string board = "bgrykwb / gbgrykw / rrbygbk / ykwkrgy / wygbkrb / kwrgbyg", int red = 500, int turns = 30, bool refills = true, Func<TutorialDescription, TutorialDescription>? teach = null)
    {
        Log.Faults += faults.Add;
        TutorialDescription lessons = new()
        {
            m_GlobalSettings = new() { m_BonusesActivity = [.. Boosters.Select(static kind => new TutorialBonusActivityDescription { m_BonusType = kind, m_IsActive = true })] },
        };
        TargetDescription target = new() { m_type = TargetBase.Type.Color6, m_color = GameElementColor.Color.Red, m_quantity = red };
        GameFieldDescription level = BoardStage.Describe(board, refills, target);
        level = level with { m_levelSettings = level.m_levelSettings! with { m_Turns = turns }, m_Tutorial = teach?.Invoke(lessons) ?? lessons };
        assets = new(new() { [$"SarvikMatch3Levels/{Name}.json"] = JsonSerializer.Serialize(level) });
        Start();
    }

    public static GameState Player => State.Player;
    public static GameController Level => GameControllerBase.Instance;

    public IReadOnlyList<string> Faults => faults;

    /// <summary>Switches the board on, up to the start window.</summary>
    public void Open(LoadMatch3Game? level = null)
    {
        GameController.InitFromTown(level ?? new(Name) { Number = 3, QuestType = QuestType.PlayLine, Stars = 1 });
        host.World.RootNodes.First(static root => root.Object.Name == "Match3").Object.SetActive(true);
        Level.Object.SetActive(true);
        host.Run(1);
    }

    /// <summary>Presses play and waits until the player can move.</summary>
    public void Begin(LoadMatch3Game? level = null)
    {
        Open(level);
        Press("play");
        host.Run(1);
        Settle();
    }

    /// <summary>A part of the window that is shown now, or of one that lies behind it.</summary>
    public static SceneObject? InWindows(string name) =>
        DialogsManager.WindowsLgui.Node.Children.Reverse().Select(window => window.Object.FindDeep(name)).FirstOrDefault(static part => part != null);

    public void Press(string button)
    {
        IEnumerable<SceneObject?> found = DialogsManager.WindowsLgui.Node.Children.Reverse().Select(window => window.Object.FindDeep(button));
        Finger.Press(host, found.First(static one => one != null && one.IsActiveInScene)!);
        host.Run(1);
    }

    public void Tap(Node place) => Drag(place, place);

    public void DoubleClick(string button) => DoubleClick(InWindows(button)!.Node);

    /// <summary>Two clicks where the button lies now, as slow as somebody makes them who isn't used to it.</summary>
    public void DoubleClick(Node button)
    {
        Vector2 place = host.World.Find<Camera>()!.ToScreen(button.WorldPosition);
        for (int click = 0; click < 2; click++)
        {
            Input.Queue.TouchDown(0, place);
            host.Run(0.05);
            Input.Queue.TouchUp(0, place);
            host.Run(0.35);
        }
        host.Run(1);
    }

    /// <summary>Pulls an element over its neighbour, and waits for what comes of it.</summary>
    public void Drag(CellView from, CellView to)
    {
        Drag(from.Node, to.Node);
        Settle();
    }

    private void Drag(Node from, Node to)
    {
        Camera camera = host.World.Find<Camera>()!;
        Input.Queue.TouchDown(0, camera.ToScreen(from.WorldPosition));
        host.Run(0.05);
        Input.Queue.TouchMove(0, camera.ToScreen(to.WorldPosition));
        host.Run(0.05);
        Input.Queue.TouchUp(0, camera.ToScreen(to.WorldPosition));
        host.Run(0.5);
    }

    /// <summary>A finger goes down on a cell, and is lifted there after something else has happened.</summary>
    public void Hold(CellView cell, Action meanwhile)
    {
        Vector2 place = host.World.Find<Camera>()!.ToScreen(cell.Node.WorldPosition);
        Input.Queue.TouchDown(0, place);
        host.Run(0.05);
        meanwhile();
        Input.Queue.TouchUp(0, place);
        host.Run(0.5);
    }

    /// <summary>A swipe without a wait for the board: down, across and up in one frame, or one after the other.</summary>
    public void Swipe(CellView from, CellView to, bool isQuick)
    {
        Camera camera = host.World.Find<Camera>()!;
        foreach (Action<InputQueue> part in (Action<InputQueue>[])
        [
            queue => queue.TouchDown(0, camera.ToScreen(from.Node.WorldPosition)),
            queue => queue.TouchMove(0, camera.ToScreen(to.Node.WorldPosition)),
            queue => queue.TouchUp(0, camera.ToScreen(to.Node.WorldPosition)),
        ])
        {
            part(Input.Queue);
            if (!isQuick)
                host.Step();
        }
        host.Step();
    }

    public void Move()
    {
        (CellView from, CellView to) = MatchHelperController.FindMove() is { } move ? (move.PossibleCell, move.MissingCell) : throw new InvalidOperationException("The board offers no move.");
        MatchLogic.Instance.Turn(from, to);
        Settle();
    }

    /// <summary>Waits until the board rests and whatever follows from that has been shown.</summary>
    public void Settle()
    {
        for (int i = 0; i < 400 && (MatchLogic.Instance.IsActive || !GameControllerBase.TaskManager.IsAllTaskExecuted()); i++)
            host.Run(0.1);
        Assert.False(MatchLogic.Instance.IsActive, "The board doesn't come to rest.");
        host.Run(1);
    }

    public void Run(double seconds) => host.Run(seconds);

    /// <summary>Draws the screen, which is otherwise left out.</summary>
    public void Look() => host.Draw().Dispose();

    /// <summary>The colour that the player sees there, from the middle of something.</summary>
    public Color ColourAt(Node node, float x = 0, float y = 0)
    {
        using Texture picture = host.Draw();
        Vector2 pixel = host.World.Find<Camera>()!.ToScreen(node.ToWorld(new(x, y, 0)));
        return picture[(int)pixel.X, (int)pixel.Y];
    }

    /// <summary>Waits for a window of the level, and until its buttons have come.</summary>
    public void WaitFor(string window)
    {
        for (int i = 0; i < 400 && !DialogsManager.IsWindowActive(window); i++)
            host.Run(0.1);
        Assert.True(DialogsManager.IsWindowActive(window), $"{window} doesn't come.");
        host.Run(1.5);
    }

    /// <summary>The player does something else for so many seconds.</summary>
    public void Minimise(double seconds)
    {
        host.World.Pause(true);
        host.Step(seconds);
        host.World.Pause(false);
        host.Run(0.5);
    }

    /// <summary>The player closes the game and starts it again.</summary>
    public void Close()
    {
        host.World.Quit();
        Start();
    }

    /// <summary>The game is gone from one moment to the next, and is started again.</summary>
    public void Kill() => Start();

    public void Dispose()
    {
        Log.Faults -= faults.Add;
        MatchLogic.Instance.Clear();
        host.Dispose();
        assets.Dispose();
        folder.Dispose();
    }

    private void Start()
    {
        host?.Dispose();
        host = new(folder.Path);
        Rand.Default.Seed = Rand.Logic.Seed = 7;
        Assert.True(SceneLoader.Load("match3"));
        new SceneObject("Player").Add<LevelPlayer>();
        Player.Synchronize(static () => { }, static error => Assert.Fail($"{error}"));
    }
}
