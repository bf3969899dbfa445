namespace Quarrowfall.Match3.Demonstration;

/// <summary>A board without rules: it only makes, places and finds the views on which effects are shown.</summary>
public sealed class GameField : Component
{
    /// <summary>A cell: its column from the left and its row from below, both from 0.</summary>
    public readonly record struct Point(int X, int Y);

    private const int MostPods = 5, MostChests = 7;

    /// <summary>Of a hundred cells, those from here on get something else than a gem.</summary>
    private const int FirstRare = 91;

    private const float ArrowShift = 20;

    [Setting] public int m_Width = 8;
    [Setting] public int m_Height = 8;

    [Setting] private SceneObject cell = null!;
    [Setting] private SceneObject element = null!;
    [Setting] private SceneObject arrow = null!;

    [Setting] private Node m_CellsView = null!;

    /// <summary>The middle of the lower left cell lies on its lower left corner.</summary>
    [Setting] private Node m_ElementsView = null!;
    [Setting] private Node m_ArrowObjectsView = null!;

    private readonly Dictionary<Point, Node> elements = [];

    /// <summary>One above each column.</summary>
    public Node[] ArrowObjects { get; private set; } = [];

    public IEnumerable<Point> Cells => Enumerable.Range(0, m_Width * m_Height).Select(index => new Point(index / m_Height, index % m_Height));

    public Vector2 CellSize => m_ElementsView.Rect!.Size / new Vector2(m_Width, m_Height);

    public bool IsValidPos(Point at) => at.X >= 0 && at.X < m_Width && at.Y >= 0 && at.Y < m_Height;

    /// <summary>The view in a cell; none beside the board and in an empty cell.</summary>
    public Node Item(Point at) => elements.GetValueOrDefault(at)!;

    public Node[] Items(params IEnumerable<Point> places) => [.. places.Select(Item).Where(static item => item != null)];

    public Vector3 GetWorldPosition(Point at) => m_ElementsView.ToWorld(new(PlaceOf(at), 0));

    /// <summary>A new board: gems, and a few pods and chests among them.</summary>
    public void Refill()
    {
        m_CellsView.DestroyChildren();
        m_ElementsView.DestroyChildren();
        int pods = 0, chests = 0;
        foreach (Point at in Cells)
        {
            Create(cell, m_CellsView, at).Get<Image>()!.Alpha = (at.X + at.Y) % 2 == 0 ? 1 : 0.8f;
            SpriteRndSelector look = FillSingleObject(at).Object.Get<SpriteRndSelector>()!;
            if (Rand.Logic.Next(0, 100) >= FirstRare && pods < MostPods)
            {
                pods++;
                look.SetType(DemoPicture.Pod);
            }
            else if (Rand.Logic.Next(0, 100) >= FirstRare && chests < MostChests)
            {
                chests++;
                look.SetType(DemoPicture.Chest);
            }
        }
    }

    /// <summary>Puts a new view into a cell. Who has the one before it removes that.</summary>
    public Node FillSingleObject(Point at) => elements[at] = Create(element, m_ElementsView, at).Node;

    /// <summary>Puts a new view in place of the one in a cell.</summary>
    public Node FillObject(Point at)
    {
        Node old = Item(at);
        if (old != null)
            old.Object.Destroy();
        return FillSingleObject(at);
    }

    public void FillObjects(IEnumerable<Point> places)
    {
        foreach (Point at in places)
            FillObject(at);
    }

    /// <summary>Something that has come from elsewhere belongs to a cell from now on.</summary>
    public void SetSingleObject(Node view, Point at)
    {
        view.Object.Name = NameOf(at);
        view.SetParent(m_ElementsView);
        elements[at] = view;
    }

    /// <summary>A view above a column that nobody can see yet and that belongs to no cell.</summary>
    public Node SpawnSigleObject(int x)
    {
        SceneObject spawned = Create(element, m_ElementsView, new(x, m_Height - 1));
        foreach (Image image in spawned.GetAllInChildren<Image>())
            image.Alpha = 0;
        return spawned.Node;
    }

    /// <summary>Any view like those on the board, for a place beside it.</summary>
    public Node CreateSample(Node under, int picture)
    {
        SceneObject sample = element.Clone(under, Vector3.Zero);
        sample.Node.Rect!.Size = CellSize;
        sample.Get<SpriteRndSelector>()!.SetType(picture);
        return sample.Node;
    }

    protected override void OnCreated()
    {
        Refill();
        AddArrows();
    }

    private void AddArrows()
    {
        m_ArrowObjectsView.DestroyChildren();
        ArrowObjects = new Node[m_Width];
        for (int x = 0; x < m_Width; x++)
        {
            SceneObject made = Create(arrow, m_ArrowObjectsView, new(x, -1));
            made.Name = $"Arrow {x}";
            made.Node.LocalPosition += new Vector3(0, ArrowShift, 0);
            ArrowObjects[x] = made.Node;
        }
    }

    private SceneObject Create(SceneObject template, Node under, Point at)
    {
        SceneObject made = template.Clone(under, new(PlaceOf(at), 0));
        made.Name = NameOf(at);
        made.Node.Rect!.Size = CellSize;
        return made;
    }

    /// <summary>The middle of a cell, in the layer of the views.</summary>
    public Vector2 PlaceOf(Point at) => new Vector2(at.X, at.Y) * CellSize - m_ElementsView.Rect!.Size / 2;

    private static string NameOf(Point at) => $"Cell [{at.X}, {at.Y}]";
}
