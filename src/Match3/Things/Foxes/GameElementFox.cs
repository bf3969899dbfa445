using static MatchGame.ElementAbilities;

namespace MatchGame;

public sealed class GameElementFox(ElementDescription description) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Fox, static element => new GameElementFox(element), None)
    {
        Layer = static layers => layers.m_FoxObjectsRoot,
    };

    /// <summary>Names the fox by the cell in which it started.</summary>
    public string GetFoxId() => $"Fox_r_{description.m_Row}_c_{description.m_Column}";

    /// <summary>A running fox changes places with an element of this kind.</summary>
    public static bool CanSwapElement(ElementType kind) => kind == ElementType.Empty || ElementKind.Of(kind)!.Can(AvoidsFoxes);

    public override ElementDescription GetDescription() => description;
}
