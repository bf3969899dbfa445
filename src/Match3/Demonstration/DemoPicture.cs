namespace Quarrowfall.Match3.Demonstration;

/// <summary>The places in the list of pictures that the demonstration board's elements can show. What isn't named here are further charms with power.</summary>
public static class DemoPicture
{
    /// <summary>The plain gems come first, one for each colour.</summary>
    public const int Gems = 5;

    public const int SuperChip = 5;
    public const int Star = 11;
    public const int Pod = 12, CrackedPod = 13;
    public const int OpenChest = 14, LooseChest = 15, Chest = 16;
    public const int Key = 17;
}
