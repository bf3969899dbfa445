namespace MatchGame;

/// <summary>
/// Decides the elements that a level leaves open: a chip of a random colour, or a chip or a bear. At the start it takes care
/// that no match stands ready on the board, but a move.
/// </summary>
public sealed class RandomColorsController : Component
{
    private const int MostDeals = 100;

    private readonly List<CellView> m_randomColors = [];
    private readonly List<CellView> m_randomColorsAndBears = [];

    private RandomColorDescription[] settings = [];
    private int bearsLeft;

    /// <summary>Cells and containers that still have to decide between a colour and a bear.</summary>
    private int openBearDecisions;

    /// <param name="openBearDecisions">Cells that may hold a bear, and containers that may have one in them.</param>
    public void InitBeforeLevelLoad(RandomColorDescription[]? colors, int maxBears, int openBearDecisions)
    {
        settings = colors ?? [];
        bearsLeft = maxBears;
        this.openBearDecisions = openBearDecisions;
        m_randomColors.Clear();
        m_randomColorsAndBears.Clear();
    }

    public void AddRandomColor(CellView cell) => m_randomColors.Add(cell);

    public void AddRandomColorAndBear(CellView cell) => m_randomColorsAndBears.Add(cell);

    /// <summary>Fills the open cells, each with regard to those filled before it.</summary>
    public void Init()
    {
        foreach (CellView cell in m_randomColors)
            PutColorWithoutMatch(cell);
        foreach (CellView cell in m_randomColorsAndBears)
            if (IsBearNext())
                cell.ElementView = Create(cell.CellModel.m_row, cell.CellModel.m_column, ElementType.Bear);
            else
                PutColorWithoutMatch(cell);
    }

    /// <summary>Deals the chips of a board that offers no move anew, until it does. What is frozen by now stays as it is.</summary>
    public void DealUntilThereIsAMove()
    {
        CellView[] cells = [.. m_randomColors.Concat(m_randomColorsAndBears).Where(static cell => cell.Holds(ElementType.Color6))];
        for (int deal = 0; deal < MostDeals && !GameControllerBase.PossibleMatchController.HasPossibleMatches(); deal++)
        {
            foreach (CellView cell in cells)
            {
                cell.ElementView!.ForceKill();
                cell.ElementView = null;
            }
            Array.ForEach(cells, PutColorWithoutMatch);
        }
    }

    /// <summary>A chip of any colour, for an element that opens in the course of the level.</summary>
    public GameElementBaseView GenerateRandomColorElement(int row, int column) => Create(row, column, ElementType.Color6, DrawColor(settings));

    public GameElementBaseView GenerateRandomColorAndBearElement(int row, int column) =>
        IsBearNext() ? Create(row, column, ElementType.Bear) : GenerateRandomColorElement(row, column);

    /// <summary>Draws a colour by the weights.</summary>
    public static GameElementColor.Color DrawColor(IReadOnlyList<RandomColorDescription> colors) => Common.DrawByWeight(colors, static color => color.m_weight)?.m_color
        ?? throw new InvalidOperationException($"RandomColorsController: the level has no weights for its random colours: {GameControllerBase.Instance.m_levelID}");

    /// <summary>Drops colours that would leave a ready match. When all would, the last one stays and the first cascade removes the match.</summary>
    private void PutColorWithoutMatch(CellView cell)
    {
        List<RandomColorDescription> colors = [.. settings];
        MatchColors board = MatchColors.Of(GameControllerBase.GameFieldController);
        int row = cell.CellModel.m_row, column = cell.CellModel.m_column;
        GameElementColor.Color chosen;
        do
        {
            chosen = DrawColor(colors);
            board[row, column] = chosen;
            colors.RemoveAll(color => color.m_color == chosen);
        }
        while (Matcher.FindLargest(board) is not null && colors.Exists(static color => color.m_weight > 0));
        cell.ElementView = Create(row, column, ElementType.Color6, chosen);
    }

    /// <summary>The last decisions make up for what the first have left.</summary>
    private bool IsBearNext()
    {
        int drawn = Rand.Logic.Next(0, Math.Max(openBearDecisions - 1, 0));
        openBearDecisions--;
        if (drawn >= bearsLeft)
            return false;
        bearsLeft--;
        return true;
    }

    private static GameElementBaseView Create(int row, int column, ElementType type, GameElementColor.Color color = GameElementColor.Color.None) =>
        GameControllerBase.GameObjectsFactory.CreateGameElement(new() { m_type = type, m_colour = color }, row, column)!;
}
