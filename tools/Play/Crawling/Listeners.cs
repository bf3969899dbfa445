using System.Collections;
using System.Reflection;
using Quarrowfall.Engine.Routines;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Templates;
using Quarrowfall.Kit.Tweens;

namespace Quarrowfall.Play.Crawling;

/// <summary>Counts who waits for a call of somebody: whoever has gone without saying so stands there for ever, and his successor beside him.</summary>
internal sealed class Listeners
{
    private const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly Dictionary<string, int> counts = [];
    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    private readonly Func<SceneObject, bool> isCounted;

    /// <summary>Follows all that the running game holds, and the calls that outlast it.</summary>
    /// <param name="isCounted">Whether a thing of the scene is looked at.</param>
    public Listeners(World world, Func<SceneObject, bool> isCounted)
    {
        this.isCounted = isCounted;
        Look(world, "");
        foreach (Type type in AppDomain.CurrentDomain.GetAssemblies().Where(IsOurs).SelectMany(static assembly => assembly.GetTypes()).Where(static type => !type.ContainsGenericParameters))
            foreach (FieldInfo field in type.GetFields(Declared | BindingFlags.Static).Where(IsEvent))
                Look(field.GetValue(null), $"{type.Name}.{field.Name}");
    }

    /// <summary>Under the names of the members that call them.</summary>
    public IReadOnlyDictionary<string, int> Counts => counts;

    private static bool IsOurs(Assembly assembly) => assembly.GetName().Name!.StartsWith("Quarrowfall", StringComparison.Ordinal);

    private static bool IsEvent(FieldInfo field) => field.DeclaringType!.GetEvent(field.Name, Declared | BindingFlags.Instance | BindingFlags.Static) is not null;

    /// <summary>A call that is no event is for one listener only, and the next takes his place.</summary>
    private static bool LeadsOn(FieldInfo field) => IsEvent(field) || !field.FieldType.IsAssignableTo(typeof(Delegate));

    private void Look(object? thing, string place)
    {
        switch (thing)
        {
            // What moves or waits comes to its end by itself.
            case null or string or byte[] or Type or Tween or Routine or Wait:
            case SceneObject known when !isCounted(known):
            case Component component when !isCounted(component.Object):
                return;
            case Delegate call:
                counts[place] = counts.GetValueOrDefault(place) + call.GetInvocationList().Length;
                return;
        }
        if (!thing.GetType().IsValueType && !seen.Add(thing))
            return;
        if (IsOurs(thing.GetType().Assembly))
            LookInto(thing, place);
        else if (thing is IDictionary table)
            Look(table.Values, place);
        else if (thing is IEnumerable list)
            foreach (object? item in list)
                Look(item, place);
    }

    private void LookInto(object thing, string place)
    {
        bool isSignal = thing is Signal || thing.GetType().IsGenericType && thing.GetType().GetGenericTypeDefinition() == typeof(Signal<>);
        for (Type? type = thing.GetType(); type is not null && IsOurs(type.Assembly); type = type.BaseType)
            foreach (FieldInfo field in type.GetFields(Declared | BindingFlags.Instance).Where(LeadsOn))
                Look(field.GetValue(thing), isSignal ? place : $"{thing.GetType().Name}.{NameOf(field)}");
    }

    /// <summary>The field of a property without a body is called after it, between brackets.</summary>
    private static string NameOf(FieldInfo field) => field.Name.Split('<', '>') is [_, var property, _] ? property : field.Name;
}
