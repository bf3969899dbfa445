namespace Quarrowfall.Engine.Graphics;

/// <summary>What painting one picture onto another does.</summary>
public enum DrawMode
{
    Over,

    /// <summary>Leaves only what lies under the drawn picture, as strong as that is opaque: a mask.</summary>
    KeepInside,

    /// <summary>Removes what lies under the drawn picture: a hole.</summary>
    CutOut,
}
