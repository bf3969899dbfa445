using System.Numerics;
using MatchGame;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Numbers;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

/// <summary>
/// The real board with its real templates and effects, and a level written as text: rows from the top, parted by a stroke,
/// one letter a cell. Small letters are chips, capitals super elements; "#" is a hole and "." an empty cell.
/// </summary>
internal sealed class BoardStage : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly List<string> faults = [];
    private readonly Camera camera;

    public BoardStage(string level, bool refills = false, params TargetDescription[] targets) : this(Describe(level, refills, targets))
    {
    }

    public BoardStage(GameFieldDescription level)
    {
        Log.Faults += faults.Add;
        Rand.Logic.Seed = 7;
        camera = new SceneObject("Camera").Add<Camera>();
        SceneObject canvas = new("Canvas");
        canvas.SetActive(false);
        canvas.Add<Canvas>().Camera = camera;
        canvas.SetActive(true);

        // Whoever played before may have asked for a level of the game.
        GameController.InitFromTown(null!);
        Resources.Load<SceneObject>("board/board")!.Clone(canvas.Node);
        Board.Build(level);
        GameControllerBase.Instance.StartGame();

        // The level gives the player the board a moment after its start.
        host.Run(0.3);
    }

    public static GameFieldController Board => GameControllerBase.GameFieldController;

    /// <summary>Errors that the log has told.</summary>
    public IReadOnlyList<string> Faults => faults;

    public static CellView Cell(int row, int column) => Board[row, column];

    /// <summary>The rows that the level uses, written as levels are.</summary>
    public static string Draw()
    {
        List<CellView> cells = Board.FindCells(static cell => !cell.CellModel.IsHole());
        int top = cells.Max(static cell => cell.CellModel.m_row), right = cells.Max(static cell => cell.CellModel.m_column);
        return string.Join(" / ", Enumerable.Range(0, top + 1).Reverse().Select(row =>
            string.Concat(Enumerable.Range(0, right + 1).Select(column => TextBoard.Letter(Cell(row, column))))));
    }

    /// <summary>The super elements and bonus stars on the board, as the letters of levels in their order.</summary>
    public static string DrawBoosters() => string.Concat(Draw().Where(static letter => char.IsUpper(letter) || letter == '*').Order());

    public void Run(double seconds) => host.Run(seconds);

    /// <summary>One frame, however long.</summary>
    public void Step(double seconds) => host.Step(seconds);

    public void Press(CellView cell, double seconds = 0.05)
    {
        Input.Queue.TouchDown(0, ScreenPoint(cell));
        Run(seconds);
    }

    public void Release(CellView cell)
    {
        Input.Queue.TouchMove(0, ScreenPoint(cell));
        Run(0.05);
        Input.Queue.TouchUp(0, ScreenPoint(cell));
        Run(0.05);
    }

    private Vector2 ScreenPoint(CellView cell) => camera.ToScreen(cell.Node.WorldPosition);

    public void Screenshot(string path) => host.Screenshot(path);

    /// <summary>Lets time go on until the board rests; false when it never does.</summary>
    public bool Settle(double atMost = 20)
    {
        for (double left = atMost; left > 0; left -= 0.05)
        {
            host.Run(0.05);
            if (!MatchLogic.Instance.IsActive && GameControllerBase.TaskManager.IsAllTaskExecuted())
                return true;
        }
        return false;
    }

    /// <summary>What a cell holds, by the key under which the board counts it.</summary>
    public static string Held(CellView cell) => cell.IsCellEmpty ? "" : cell.ElementView.ElementModel.StatisticsKey;

    /// <summary>The kinds of elements in a row.</summary>
    public static string Kinds(int row, int count = 6) => string.Join(' ', Enumerable.Range(0, count).Select(column => Cell(row, column).HeldKind()));

    public static void AssertSeen(CellView cell)
    {
        GameElementBaseView view = cell.ElementView!;
        Assert.True(view.Object.IsActiveInScene && view.Node.LocalScale == Vector3.One, $"{view} can't be seen");
        Assert.True(Vector3.Distance(view.Node.WorldPosition, cell.Node.WorldPosition) < 0.001f, $"{view} is seen beside {cell}");
    }

    /// <summary>Lets fall what can. Answers how high above a cell its element was seen, in cells, but for what a mask or a portal hides.</summary>
    public float HighestSeenAbove(CellView cell)
    {
        MatchLogic.Instance.StartFallElements();
        float highest = 0;
        for (int frame = 0; frame < 60; frame++)
        {
            Step(1 / 60.0);
            if (!cell.IsCellEmpty && cell.ElementView.Node.Parent!.Object.Get<ClipArea>() == null)
                highest = Math.Max(highest, PictureIn(cell, cell.ElementView).Y);
        }
        return highest;
    }

    /// <summary>Where an element's picture is seen from the middle of a cell, in cells.</summary>
    public static Vector2 PictureIn(CellView cell, GameElementBaseView element)
    {
        Vector3 place = cell.Node.ToLocal(element.m_ElementMove!.m_object.Node.WorldPosition);
        return new(place.X / GameConfig.m_CellSpaceX, place.Y / GameConfig.m_CellSpaceY);
    }

    /// <summary>A turn is made, and the board comes to rest.</summary>
    public void EndTurn()
    {
        GameControllerBase.Instance.MakeTurn();
        Fall();
    }

    /// <summary>Lets fall what can, and then the turn end. A board without a move has begun that by itself.</summary>
    public void Fall()
    {
        if (!MatchLogic.Instance.IsActive)
            MatchLogic.Instance.StartFallElements();
        Assert.True(Settle(), $"the board never rests: {string.Join(", ", GameControllerBase.TaskManager.GetRunTaskNames() ?? [])}");
    }

    /// <summary>Strikes a cell as a blast does, and shows it.</summary>
    public void Hit(CellView cell, double seconds = 0.6)
    {
        GameControllerBase.BlockerController.ChangeBlockersLevels(cell, KillBy.Super, false);
        GameControllerBase.TaskManager.ProcessTask(null);
        Run(seconds);
    }

    /// <summary>Puts an element into a cell, in place of what stands there.</summary>
    public static GameElementBaseView Put(int row, int column, ElementDescription element)
    {
        CellView cell = Cell(row, column);
        if (!cell.IsCellEmpty)
            cell.ElementView.ForceKill();
        return cell.ElementView = GameControllerBase.GameObjectsFactory.CreateGameElement(element, row, column)!;
    }

    public void Dispose()
    {
        Log.Faults -= faults.Add;
        MatchLogic.Instance.Clear();
        host.World.Quit();
        host.Dispose();
    }

    public static GameFieldDescription Describe(string level, bool refills = false, params TargetDescription[] targets)
    {
        string[] rows = TextBoard.Rows(level);
        char At(int row, int column) => row < rows.Length && column < rows[row].Length ? rows[row][column] : '#';
        (int Row, int Column)[] cells = [.. from row in Enumerable.Range(0, GameConfig.m_MaxFieldHeight)
                                            from column in Enumerable.Range(0, GameConfig.m_MaxFieldWidth)
                                            select (row, column)];
        return new()
        {
            m_Cells = [.. cells.Select(cell => new CellDescription
            {
                m_row = cell.Row,
                m_column = cell.Column,
                m_type = At(cell.Row, cell.Column) == '#' ? CellBase.CellType.Hole : CellBase.CellType.Fill,
            })],
            m_Elements = [.. cells.Select(cell => TextBoard.Element(At(cell.Row, cell.Column)) with { m_Row = cell.Row, m_Column = cell.Column })],
            m_Generators = [.. Enumerable.Range(0, refills ? rows[^1].Length : 0).Where(column => At(rows.Length - 1, column) != '#').Select(column =>
                new GeneratorDescription
                {
                    m_Row = rows.Length - 1,
                    m_Column = column,
                    m_StepElements =
                    [
                        new()
                        {
                            m_DropElements = [.. Enum.GetValues<GameElementColor.Color>().Where(static color => color != 0).Select(static color =>
                                new GeneratorDropElementDescription { m_Weight = 10, m_ElementType = ElementType.Color6, m_ElementColor = color })],
                        },
                    ],
                })],
            m_GlobalGeneratorsSettings = [],
            m_levelSettings = new() { m_Turns = 30, m_targets = targets },
        };
    }
}
