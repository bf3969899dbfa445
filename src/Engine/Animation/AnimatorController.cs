using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Animation;

/// <summary>The states that an animator can be in, and the ways between them.</summary>
public sealed class AnimatorController : DataAsset;
