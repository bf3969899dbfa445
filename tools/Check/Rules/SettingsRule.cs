using System.Reflection;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Check.Rules;

/// <summary>
/// Whatever a component can't do without is set by its template: a setting whose type has no "?". What other templates include
/// is looked at there, since they may set the rest.
/// </summary>
internal sealed class SettingsRule(ResourceFiles files) : IRule
{
    private static readonly NullabilityInfoContext Types = new();
    private static readonly Dictionary<Type, FieldInfo[]> Needed = [];

    public IEnumerable<string> Check()
    {
        HashSet<string> included = [.. files.Attributes["template"].Select(static name => name.Text)];
        foreach (string path in Resources.List<SceneObject>("").Where(path => !included.Contains(path)))
            if (Resources.Load<SceneObject>(path) is { } template)
                foreach (Component component in template.GetAllInChildren<Component>(includeInactive: true))
                    foreach (FieldInfo field in NeededBy(component.GetType()).Where(field => field.GetValue(component) is null or Entity { IsGone: true }))
                        yield return $"{files.PlaceOf($"{path}.xml", component.Object.Name)}: {component.Object.Path} has a {component.GetType().Name} without \"{NameOf(field)}\"";
    }

    private static FieldInfo[] NeededBy(Type type)
    {
        if (Needed.TryGetValue(type, out FieldInfo[]? known))
            return known;
        List<FieldInfo> found = [];
        for (Type? level = type; level is not null && level != typeof(Component); level = level.BaseType)
            found.AddRange(level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(static field => !field.FieldType.IsValueType && IsSetting(field) && Types.Create(field).ReadState == NullabilityState.NotNull));
        return Needed[type] = [.. found];
    }

    /// <summary>A field that is a setting, or lies behind a property that is one.</summary>
    private static bool IsSetting(FieldInfo field) => field.IsDefined(typeof(SettingAttribute))
        || field.DeclaringType!.GetProperty(NameOf(field), BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)?.IsDefined(typeof(SettingAttribute)) == true;

    private static string NameOf(FieldInfo field) => field.Name.Trim('<').Replace(">k__BackingField", "");
}
