namespace Quarrowfall.Kit.Storage;

/// <summary>A colour of four bytes; messages keep it apart from a <see cref="Color"/>.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A);
