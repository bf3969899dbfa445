namespace MatchGame;

/// <summary>Looks whether a level has what its elements need, whether they stand there from the start or come later.</summary>
public sealed class ElementCheck(GameFieldDescription level)
{
    private readonly HashSet<(int Row, int Column)> gifts =
        [.. (level.m_Elements ?? []).Where(static element => element.m_type == ElementType.Gift).Select(static element => (element.m_Row, element.m_Column))];

    public GameFieldDescription Level => level;

    /// <summary>A gift is one thing over four cells, so none of them may go anywhere.</summary>
    public bool IsGiftAt(int row, int column) => gifts.Contains((row, column));

    /// <summary>What is wrong with an element, said of it; null for a good one.</summary>
    public string? FindProblem(ElementDescription element) => ElementKind.Of(element.m_type)?.FindProblem(element, this);

    /// <summary>For containers: what is wrong with their content.</summary>
    public static string? FindProblemInside(ElementDescription container, ElementCheck check) =>
        check.FindProblem(container.GetStoredElement()) is { } problem ? $"holds a {container.m_storedType} that {problem}" : null;

    public static string? NeedsColor(ElementDescription element, ElementCheck check) => element.m_colour == GameElementColor.Color.None ? "has no colour" : null;

    /// <summary>What a clock can show on its dial: a single element whose kind is already decided.</summary>
    public static bool IsSingleThing(ElementDescription element) =>
        element.m_type is not (ElementType.Clock or ElementType.Gift) && ElementKind.Of(element.m_type)?.Create(element) is not null;
}
