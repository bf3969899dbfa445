using System.Collections.Concurrent;
using System.Reflection;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Templates;

[Flags]
internal enum Callbacks
{
    None = 0,
    FixedUpdate = 1,
    Update = 2,
    LateUpdate = 4,
}

/// <summary>What the engine knows about a class of components, data assets or records: its settings and the steps it wants.</summary>
internal sealed class ComponentType
{
    private static readonly ConcurrentDictionary<Type, ComponentType> Known = new();

    private readonly Dictionary<string, Setting> byName = new(StringComparer.OrdinalIgnoreCase);

    private ComponentType(Type type)
    {
        // A plain record has no marks: all its public members are settings.
        bool isEntity = typeof(Entity).IsAssignableFrom(type);
        for (Type? at = type; at is not null && at != typeof(object); at = at.BaseType)
        {
            const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            foreach (MemberInfo member in at.GetMembers(own))
                if (member is FieldInfo or PropertyInfo
                    && (member.IsDefined(typeof(SettingAttribute)) || !isEntity && IsPublic(member))
                    && !byName.ContainsKey(member.Name))
                    byName.Add(member.Name, new(member));
        }
        Settings = [.. byName.Values];
        Callbacks = Overrides(type, nameof(Component.OnFixedUpdate), Callbacks.FixedUpdate)
            | Overrides(type, nameof(Component.OnUpdate), Callbacks.Update)
            | Overrides(type, nameof(Component.OnLateUpdate), Callbacks.LateUpdate);
    }

    public Setting[] Settings { get; }
    public Callbacks Callbacks { get; }

    public static ComponentType Of(Type type) => Known.GetOrAdd(type, static type => new(type));

    public Setting? Find(string name) => byName.GetValueOrDefault(name);

    private static bool IsPublic(MemberInfo member) => member switch
    {
        FieldInfo field => field is { IsPublic: true, IsInitOnly: false },
        PropertyInfo property => property is { GetMethod.IsPublic: true, SetMethod.IsPublic: true } && property.GetIndexParameters().Length == 0,
        _ => false,
    };

    private static Callbacks Overrides(Type type, string method, Callbacks callback) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, Type.EmptyTypes)?.DeclaringType is { } declaring
            && declaring != typeof(Component) ? callback : Callbacks.None;
}
