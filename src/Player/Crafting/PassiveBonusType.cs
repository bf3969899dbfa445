namespace Game;

/// <summary>Advantages that the academy teaches, each up to level 3.</summary>
public enum PassiveBonusType
{
    StepPlus,
    ScoreMultiply,
    LessGrounds,
    TimePlus,
    Mining,
    NegativeElementsScore,
    Glow6X,
}
