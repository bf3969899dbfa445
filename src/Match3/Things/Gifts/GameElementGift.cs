/*
 * Holds the state of one gift cell: a description with the gift's cells and the colours left. The
 * view passes a felt touch on to the upper left cell's model, where DeleteColor shortens the list,
 * and the gift explodes once that list is empty. The other three cells keep their full lists, so
 * FeelsMatch there can still accept a used-up colour, which the view then ignores for want of a
 * lit gem.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>One of the four cells of a gift; the upper left one keeps the colours still to be matched.</summary>
public sealed class GameElementGift(ElementDescription description) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Gift, static element => new GameElementGift(element), Touches | Shakes)
    {
        Layer = static layers => layers.m_giftObjectsView,
        FindProblem = static (element, check) => element.m_giftDescription is not { Colors.Count: 5 } gift ? "must have five colours"
            : gift.Cells.All(cell => check.IsGiftAt(cell.Row, cell.Column)) ? null : "must lie in each of its four cells",
    };

    public ElementDescription Description { get; private set; } = description;

    public GiftDescription Gift => Description.m_giftDescription ?? new();

    public bool IsMainCell => Gift.TopLeftCell is { Row: var row, Column: var column } && row == Description.m_Row && column == Description.m_Column;

    public override bool FeelsMatch(GameElementColor.Color color) => Gift.Colors.Contains(color);

    /// <summary>A colour was matched beside the gift.</summary>
    public void DeleteColor(GameElementColor.Color color)
    {
        // Works on a copy, so a holder of the old description sees no change. Remove takes out one
        // entry: A, A, B less A leaves A, B.
        List<GameElementColor.Color> left = [.. Gift.Colors];
        if (left.Remove(color))
            Description = Description with { m_giftDescription = Gift with { Colors = left } };
    }

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(ElementType.Gift, Description.m_colour);

    public override ElementDescription GetDescription() => Description;
}
