using System.Linq.Expressions;
using System.Reflection;

namespace Quarrowfall.Engine.Templates;

/// <summary>A field or property that templates set. Reading, writing and copying are compiled once, not reflected over each time.</summary>
internal sealed class Setting
{
    private readonly Func<object, object?> get;
    private readonly Action<object, object?> set;
    private readonly Action<object, object, CloneMap> copy;

    public Setting(MemberInfo member)
    {
        Name = member.Name;
        Type = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;

        ParameterExpression target = Expression.Parameter(typeof(object)), value = Expression.Parameter(typeof(object));
        Expression Member(ParameterExpression of) => Expression.MakeMemberAccess(Expression.Convert(of, member.DeclaringType!), member);

        get = Expression.Lambda<Func<object, object?>>(Expression.Convert(Member(target), typeof(object)), target).Compile();
        set = Expression.Lambda<Action<object, object?>>(Expression.Assign(Member(target), Expression.Convert(value, Type)), target, value).Compile();

        ParameterExpression source = Expression.Parameter(typeof(object)), map = Expression.Parameter(typeof(CloneMap));
        Expression copied = CloneMap.IsShared(Type)
            ? Member(source)
            : Expression.Convert(Expression.Call(map, nameof(CloneMap.Copy), null, Expression.Convert(Member(source), typeof(object))), Type);
        copy = Expression.Lambda<Action<object, object, CloneMap>>(Expression.Assign(Member(target), copied), source, target, map).Compile();
    }

    public string Name { get; }
    public Type Type { get; }

    public object? Get(object target) => get(target);
    public void Set(object target, object? value) => set(target, value);
    public void Copy(object source, object target, CloneMap map) => copy(source, target, map);
}
