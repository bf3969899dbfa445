namespace Quarrowfall.Engine.Graphics;

/// <summary>How a picture meets what lies below it.</summary>
public enum Blend
{
    Normal,

    /// <summary>Light: it only ever makes brighter.</summary>
    Additive,
}
