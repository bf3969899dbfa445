namespace Quarrowfall.Match3.Effects;

/// <summary>What a stopped effect leaves behind.</summary>
public enum EStopMode
{
    /// <summary>Everything stays as it is at this moment.</summary>
    Immediate = 0,

    /// <summary>What moved goes back to where it started.</summary>
    ForceStart = 4,
}
