namespace Quarrowfall.Engine.Graphics;

/// <summary>How a picture meets what lies below it.</summary>
public enum Blend
{
    Normal,

    /// <summary>Light: it only ever makes brighter.</summary>
    Additive,

    /// <summary>Shade: it only ever makes darker, and leaves black what is black.</summary>
    Multiplied,
}
