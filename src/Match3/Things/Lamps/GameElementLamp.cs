using static MatchGame.ElementAbilities;

namespace MatchGame;

/// <summary>Grows brighter with every touch; a full one lights up elements all over the board.</summary>
public sealed class GameElementLamp() : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Lamp, static _ => new GameElementLamp(), Touches | Hammered | Shakes)
    {
        Layer = static layers => layers.m_lampObjectsView,
        Hammer = HammerBlow.HitsBoth,
        FindProblem = static (_, check) => check.Level.m_levelSettings is { m_LightStarsCount: > 0 } ? null : "lights up no elements",
    };

    public enum LampGrades
    {
        StartGrade,
        FirstGrade,
        SecondGrade,
        ThirdGrade,
    }

    public LampGrades CurrentGrade { get; private set; }

    /// <summary>It lights up the board at the end of the turn.</summary>
    public bool IsFull => CurrentGrade == LampGrades.ThirdGrade;

    /// <summary>One grade up; a full lamp starts again.</summary>
    public void Upgrade() => CurrentGrade = IsFull ? LampGrades.StartGrade : CurrentGrade + 1;
}
