namespace Quarrowfall.Engine.Scenes;

/// <summary>
/// Marks a field or property that templates set and clones copy. All other members of a component start
/// in a clone as they do in a new component.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SettingAttribute : Attribute;
