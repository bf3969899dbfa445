namespace Quarrowfall.Kit.Storage;

/// <summary>An upright box in space.</summary>
public readonly record struct Box(Vector3 Center, Vector3 Size);
