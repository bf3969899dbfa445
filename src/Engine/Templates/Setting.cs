/*
 * Wraps one field or property: Get and Set reach it by reflection while a template is read, and
 * Copy yields the expression that ComponentType compiles into its copier.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Quarrowfall.Engine.Templates;

/// <summary>A field or property that templates set.</summary>
internal sealed class Setting(MemberInfo member)
{
    public Type Type { get; } = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;

    public object? Get(object target) => member is FieldInfo field ? field.GetValue(target) : ((PropertyInfo)member).GetValue(target);

    public void Set(object target, object? value)
    {
        // A setter's own exception comes through unwrapped, so its FormatException can still be
        // caught as a fault of the template.
        if (member is FieldInfo field)
            field.SetValue(target, value);
        else
            ((PropertyInfo)member).SetValue(target, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    /// <summary>The step of a compiled copier that takes over this setting.</summary>
    public Expression Copy(Expression source, Expression target, Expression map)
    {
        // The declared type decides: a float is assigned directly, a list goes through
        // CloneMap.Copy and is cast back.
        Expression value = Expression.MakeMemberAccess(source, member);
        if (!CloneMap.IsShared(Type))
            value = Expression.Convert(Expression.Call(map, nameof(CloneMap.Copy), null, Expression.Convert(value, typeof(object))), Type);
        return Expression.Assign(Expression.MakeMemberAccess(target, member), value);
    }
}
