namespace MatchGame;

/// <summary>Grows brighter with every touch; a full one lights up elements all over the board.</summary>
public sealed class GameElementLamp() : GameElementBase(ElementType.Lamp)
{
    public enum LampGrades
    {
        StartGrade,
        FirstGrade,
        SecondGrade,
        ThirdGrade,
    }

    public LampGrades CurrentGrade { get; private set; }

    /// <summary>One grade up; a full lamp starts again.</summary>
    public void Upgrade() => CurrentGrade = CurrentGrade == LampGrades.ThirdGrade ? LampGrades.StartGrade : CurrentGrade + 1;

    public void ResetModel() => CurrentGrade = LampGrades.StartGrade;
}
