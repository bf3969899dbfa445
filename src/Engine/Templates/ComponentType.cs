/*
 * Works out by reflection, once for a class, which members are settings and which step callbacks
 * the class overrides, and keeps the result by type. Templates look settings up by name through
 * Find, while cloning goes through CopySettings, whose compiled copier is built from the same
 * table. A member therefore has to be in the table both to be read from a template and to be
 * cloned.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Quarrowfall.Engine.Templates;

/// <summary>
/// The values are single bits, so that they combine: a class that overrides OnUpdate and
/// OnLateUpdate has 2 | 4 = 6.
/// </summary>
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

    /// <summary>
    /// Case is ignored, so an attribute "speed" finds a member Speed.
    /// </summary>
    private readonly Dictionary<string, Setting> byName = new(StringComparer.OrdinalIgnoreCase);
    /// <summary>
    /// Compiled at the first copying, so a class that is read but not cloned costs no compilation.
    /// </summary>
    private readonly Lazy<Action<object, object, CloneMap>> copier;

    private ComponentType(Type type)
    {
        // A plain record has no marks: all its public members are settings.
        bool isEntity = typeof(Entity).IsAssignableFrom(type);
        // Goes from the class up to its bases, because reflection on a class leaves out the
        // private members of its bases. The first member of a name wins, so the most derived one
        // hides those above it.
        for (Type? at = type; at is not null && at != typeof(object); at = at.BaseType)
        {
            const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            foreach (MemberInfo member in at.GetMembers(own))
                if (member is FieldInfo or PropertyInfo
                    && (member.IsDefined(typeof(SettingAttribute)) || !isEntity && IsPublic(member))
                    && !byName.ContainsKey(member.Name))
                    byName.Add(member.Name, new(member));
        }
        copier = new(() => MakeCopier(type));
        Callbacks = Overrides(type, nameof(Component.OnFixedUpdate), Callbacks.FixedUpdate)
            | Overrides(type, nameof(Component.OnUpdate), Callbacks.Update)
            | Overrides(type, nameof(Component.OnLateUpdate), Callbacks.LateUpdate);
    }

    public Callbacks Callbacks { get; }

    public static ComponentType Of(Type type) => Known.GetOrAdd(type, static type => new(type));

    public Setting? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>Gives a copy all settings of its original.</summary>
    public void CopySettings(object original, object copy, CloneMap map) => copier.Value(original, copy, map);

    /// <summary>Clones are made all the time, so their copier is compiled, once for the whole class: each compilation costs the start of the game some time.</summary>
    private Action<object, object, CloneMap> MakeCopier(Type type)
    {
        // Builds one block: cast both objects, then one assignment for each setting. It suits
        // reference types only, as a struct would be unboxed into the local and lose its changes;
        // CloneMap returns structs before they get here.
        ParameterExpression original = Expression.Parameter(typeof(object)), copy = Expression.Parameter(typeof(object)), map = Expression.Parameter(typeof(CloneMap));
        ParameterExpression source = Expression.Variable(type), target = Expression.Variable(type);
        IEnumerable<Expression> steps =
        [
            Expression.Assign(source, Expression.Convert(original, type)),
            Expression.Assign(target, Expression.Convert(copy, type)),
            .. byName.Values.Select(setting => setting.Copy(source, target, map)),
        ];
        return Expression.Lambda<Action<object, object, CloneMap>>(Expression.Block(typeof(void), [source, target], steps), original, copy, map).Compile();
    }

    /// <summary>
    /// A record's member must be publicly readable and writable, as the copier does both. Readonly
    /// fields, indexers and { get; private set; } are left out.
    /// </summary>
    private static bool IsPublic(MemberInfo member) => member switch
    {
        FieldInfo field => field is { IsPublic: true, IsInitOnly: false },
        PropertyInfo property => property is { GetMethod.IsPublic: true, SetMethod.IsPublic: true } && property.GetIndexParameters().Length == 0,
        _ => false,
    };

    /// <summary>
    /// An override in a class between Component and the type counts too. A class without such a
    /// method, such as a plain record, gets None.
    /// </summary>
    private static Callbacks Overrides(Type type, string method, Callbacks callback) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, Type.EmptyTypes)?.DeclaringType is { } declaring
            && declaring != typeof(Component) ? callback : Callbacks.None;
}
