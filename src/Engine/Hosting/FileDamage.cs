namespace Quarrowfall.Engine.Hosting;

/// <summary>What became of a file that was read.</summary>
public enum FileDamage
{
    None,

    /// <summary>It was damaged, and the content before it took its place.</summary>
    Restored,

    /// <summary>It was damaged, and nothing older was there.</summary>
    Lost,
}
