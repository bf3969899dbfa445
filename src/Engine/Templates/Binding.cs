using System.Reflection;

namespace Quarrowfall.Engine.Templates;

/// <summary>A component's method that a template names, with a constant argument if it gives one: "OnClose", "OnBuy(false)".</summary>
internal sealed class Binding(Component target, MethodInfo method, object? constant, bool takesValue)
{
    /// <summary>Finds the method on one of the object's components; an error text when there is none that fits.</summary>
    public static Binding? Find(SceneObject on, string call, Type? valueType, out string? problem)
    {
        problem = null;
        int open = call.IndexOf('(');
        string name = open < 0 ? call : call[..open];
        string? argument = open < 0 ? null : call[(open + 1)..].TrimEnd(')', ' ');
        if (argument == "")
            argument = null;
        foreach (Component component in on.Components)
        {
            if (FindMethod(component.GetType(), name) is not { } method)
                continue;
            ParameterInfo[] parameters = method.GetParameters();
            if (argument != null && parameters.Length == 1)
            {
                try
                {
                    return new(component, method, ValueReader.Read(argument, parameters[0].ParameterType, null, null), takesValue: false);
                }
                catch (FormatException error)
                {
                    problem = error.Message;
                    continue;
                }
            }
            if (argument == null && parameters.Length == 0)
                return new(component, method, null, takesValue: false);
            if (argument == null && parameters.Length == 1 && valueType != null && parameters[0].ParameterType.IsAssignableFrom(valueType))
                return new(component, method, null, takesValue: true);
            problem = $"{component.GetType().Name}.{name} takes other arguments";
        }
        problem ??= $"no component of {on.Path} has a method {name}";
        return null;
    }

    public static MethodInfo? FindMethod(Type? type, string name)
    {
        for (; type is not null && type != typeof(Component); type = type.BaseType)
            if (type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                    .FirstOrDefault(method => method.Name == name) is { } found)
                return found;
        return null;
    }

    public void Invoke(object? value)
    {
        if (target == null)
            return;
        try
        {
            method.Invoke(target, method.GetParameters().Length == 0 ? null : [takesValue ? value : constant]);
        }
        catch (TargetInvocationException error)
        {
            Log.Exception(error.InnerException ?? error, $"{target.Object.Path} ({target.GetType().Name}.{method.Name})");
        }
    }

    public Binding CloneFor(CloneMap map) => new((Component)map.Copy(target)!, method, constant, takesValue);
}
