using MatchGame;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

/// <summary>Boards as text: rows from the top, parted by a stroke, one letter a cell. What has no letter is drawn as a plus.</summary>
internal static class TextBoard
{
    private const string Letters = ".bgrykw";

    /// <summary>In the order of the kinds: four in a row and in a column, spark, ring, five in a column and in a row, sphere.</summary>
    private const string Supers = "?HVPOIES";

    public static string[] Rows(string board) => [.. board.Split('/').Select(static row => row.Trim()).Reverse()];

    public static string Tidy(string board) => string.Join('/', board.Split('/').Select(static row => row.Trim()));

    public static GameElementColor.Color Color(char letter) => (GameElementColor.Color)Letters.IndexOf(letter);

    public static ElementDescription Element(char letter) => letter switch
    {
        '#' or '.' => new(),
        '*' => new() { m_type = ElementType.StarBonus },
        _ when char.IsUpper(letter) => new() { m_type = ElementType.Super, m_SuperType = (GameElementSuper.SuperElementType)Supers.IndexOf(letter) },
        _ => new() { m_type = ElementType.Color6, m_colour = Color(letter) },
    };

    public static char Letter(CellView cell) => cell switch
    {
        { CellModel: CellHole } => '#',
        { ElementView: var view } when view == null => '.',
        { ElementView.ElementModel: GameElementSuper super and not GameElementGun } => Supers[(int)super.m_SuperElementType],
        { ElementView.ElementModel: GameElementBonusStar } => '*',
        _ when MatchColors.Of(cell) is not GameElementColor.Color.None and var color => Letters[(int)color],
        _ => '+',
    };

    public static MatchColors Colors(string board)
    {
        string[] rows = Rows(board);
        MatchColors colors = new(rows.Length, rows[0].Length);
        for (int row = 0; row < colors.Rows; row++)
            for (int column = 0; column < colors.Columns; column++)
                colors[row, column] = Color(rows[row][column]);
        return colors;
    }

    /// <summary>Marks the cells of a match, its centre with a capital letter.</summary>
    public static string Draw(MatchColors colors, (PatternDesc Pattern, int Row, int Column) match)
    {
        char[][] rows = [.. Enumerable.Range(0, colors.Rows).Select(_ => new string('.', colors.Columns).ToCharArray())];
        rows[match.Row][match.Column] = 'O';
        foreach ((int row, int column) in Matcher.PlacesOf(match.Pattern, match.Row, match.Column))
            rows[row][column] = 'o';
        return string.Join('/', rows.Reverse().Select(static row => new string(row)));
    }
}
