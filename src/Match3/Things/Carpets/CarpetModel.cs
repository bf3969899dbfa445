namespace MatchGame;

/// <summary>A carpet under a cell, worn down level by level by the hits on the cell.</summary>
public sealed class CarpetModel(CarpetModel.CarpetLevels level)
{
    public enum CarpetLevels
    {
        None,
        Level1,
        Level2,
        Level3,
    }

    public enum CarpetStates
    {
        Active,
        Kill,
    }

    public CarpetLevels Level { get; private set; } = level;
    public CarpetStates State { get; private set; }

    public void DowngradeCarpetLevel()
    {
        if (Level > CarpetLevels.Level1)
            Level--;
        else
            State = CarpetStates.Kill;
    }
}
