using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Quarrowfall.Engine.Animation;

/// <summary>
/// A field or property that clips can change. Numbers, vectors and colours all travel as four numbers, so that one compiled pair
/// of functions reads and writes them without boxing; everything else is only set as a whole.
/// </summary>
internal sealed class Member
{
    private static readonly ConcurrentDictionary<(Type, string), Member?> Known = new();

    /// <summary>The object's place, by the names that templates use for it.</summary>
    private static readonly Dictionary<string, Member> OfObjects = new()
    {
        ["at"] = Place(2, static node => node.Rect is { } rect ? rect.AnchoredPosition : Flat(node.LocalPosition), static (node, at) =>
        {
            if (node.Rect is { } rect)
                rect.AnchoredPosition = at;
            else
                node.LocalPosition = new(at, node.LocalPosition.Z);
        }),
        ["scale"] = Place(2, static node => Flat(node.LocalScale), static (node, scale) => node.LocalScale = new(scale, node.LocalScale.Z)),
        ["size"] = Place(2, static node => node.Rect?.SizeDelta ?? default, static (node, size) => node.UseRect().SizeDelta = size),
        ["turn"] = new(typeof(Vector3), 3,
            static target => new(((SceneObject)target).Node.LocalRotation, 0),
            static (target, turn) => ((SceneObject)target).Node.LocalRotation = new(turn.X, turn.Y, turn.Z)),
        ["active"] = new(typeof(bool), static (target, on) => ((SceneObject)target).SetActive((bool)on!)),
    };

    private readonly Func<object, Vector4>? read;
    private readonly Action<object, Vector4>? write;
    private readonly Action<object, object?>? set;

    private Member(Type type, int count, Func<object, Vector4> read, Action<object, Vector4> write)
    {
        Type = type;
        Count = count;
        this.read = read;
        this.write = write;
    }

    private Member(Type type, Action<object, object?> set)
    {
        Type = type;
        this.set = set;
    }

    public Type Type { get; }

    /// <summary>How many numbers its value has; 0 for what changes only as a whole.</summary>
    public int Count { get; }

    public Vector4 Read(object target) => read!(target);
    public void Write(object target, Vector4 value) => write!(target, value);
    public void Set(object target, object? value) => set!(target, value);

    public static Member? OfObject(string name) => OfObjects.GetValueOrDefault(name);

    /// <summary>Finds a component's member by its name, in upper or lower case alike.</summary>
    public static Member? Find(Type owner, string name) => Known.GetOrAdd((owner, name), static key => Make(key.Item1, key.Item2));

    private static Member? Make(Type owner, string name)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.IgnoreCase;
        MemberInfo? member = null;
        for (Type? at = owner; at is not null && member is null; at = at.BaseType)
            member = at.GetMember(name, MemberTypes.Property | MemberTypes.Field, any | BindingFlags.DeclaredOnly)
                .FirstOrDefault(static found => found.IsDefined(typeof(SettingAttribute)) || found is FieldInfo { IsPublic: true } or PropertyInfo { SetMethod.IsPublic: true });
        if (member is null)
            return null;

        Type type = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;
        ParameterExpression target = Expression.Parameter(typeof(object)), numbers = Expression.Parameter(typeof(Vector4)), value = Expression.Parameter(typeof(object));
        Expression access = Expression.MakeMemberAccess(Expression.Convert(target, member.DeclaringType!), member);

        int count = FourNumbers.CountOf(type);
        if (count == 0)
            return new(type, Expression.Lambda<Action<object, object?>>(Expression.Assign(access, Expression.Convert(value, type)), target, value).Compile());
        return new(type, count,
            Expression.Lambda<Func<object, Vector4>>(Expression.Call(typeof(FourNumbers), nameof(FourNumbers.From), null, access), target).Compile(),
            Expression.Lambda<Action<object, Vector4>>(Expression.Assign(access, Expression.Call(typeof(FourNumbers), $"To{type.Name}", null, numbers)), target, numbers).Compile());
    }

    private static Vector2 Flat(Vector3 vector) => new(vector.X, vector.Y);

    private static Member Place(int count, Func<Node, Vector2> read, Action<Node, Vector2> write) => new(typeof(Vector2), count,
        target => new(read(((SceneObject)target).Node), 0, 0),
        (target, value) => write(((SceneObject)target).Node, new(value.X, value.Y)));
}
