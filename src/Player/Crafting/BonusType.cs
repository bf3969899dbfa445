namespace Game;

/// <summary>Boosters that laboratories make. Saves hold the numbers; those that are missing belonged to boosters that are no more.</summary>
public enum BonusType
{
    ScoreX2Step2 = 16,
    ScoreX3Step3 = 17,
    ScoreX5Step3 = 18,
    RemoveCloud = 23,
    RemoveAllObstacles = 27,
    StepPlus1 = 30,
    BombCross = 32,
    LevelUpAll = 33,
}
