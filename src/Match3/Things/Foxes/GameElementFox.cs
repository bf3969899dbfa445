namespace MatchGame;

public sealed class GameElementFox(ElementDescription description) : GameElementBase(ElementType.Fox)
{
    private static readonly ElementType[] PushedAside =
    [
        ElementType.Empty, ElementType.Color6, ElementType.Stone, ElementType.Super, ElementType.Weight, ElementType.StarBonus,
        ElementType.CrystalBall, ElementType.ChipMoves, ElementType.MultilevelStone, ElementType.Flower, ElementType.SandBank,
        ElementType.SecretsBox, ElementType.Paw, ElementType.Chest,
    ];

    /// <summary>Names the fox by the cell in which it started.</summary>
    public string GetFoxId() => $"Fox_r_{description.m_Row}_c_{description.m_Column}";

    /// <summary>A running fox changes places with an element of this kind.</summary>
    public static bool CanSwapElement(ElementType kind) => PushedAside.Contains(kind);

    public override ElementDescription GetDescription() => description;
}
