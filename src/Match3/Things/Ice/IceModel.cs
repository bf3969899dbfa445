using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Ice around an element, which it gives back when it has melted; meanwhile it is matched with that element's colour.</summary>
public sealed class IceModel(IceDescription description) : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Ice, static _ => null, Falls | EntersPortals | Hammered | Shakes)
    {
        Hammer = HammerBlow.HitsElement,
    };

    public enum IceLevels
    {
        Kill,
        Level1,
        Level2,
    }

    public IceLevels Level { get; private set; } = description.m_Level;
    public GameElementColor.Color ControlColor { get; set; }

    public void DropDownLevel()
    {
        if (Level > IceLevels.Kill)
            Level--;
    }

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(Level);

    public override GameElementColor.Color GetColorForMatch() => ControlColor;
}
