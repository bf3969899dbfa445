/*
 * Resolves element names to classes. The first search loads the game's assemblies and indexes by
 * simple name the concrete classes of the engine and of assemblies that refer to it; Search then
 * narrows the candidates by kind, by engine or game, and by namespace. Answers are kept for each
 * pair of name and kind, misses included.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Quarrowfall.Engine.Templates;

/// <summary>Finds classes by the names that templates use.</summary>
internal static class TemplateTypes
{
    private static readonly ConcurrentDictionary<(string, Type), Type?> Known = new();

    private static readonly Lazy<Dictionary<string, List<Type>>> ByName = new(static () =>
    {
        Assembly engine = typeof(TemplateTypes).Assembly;
        string engineName = engine.GetName().Name!;
        HashSet<string> seen = [];
        // Must run before the classes are gathered, as GetAssemblies returns only what is loaded.
        foreach (Assembly loaded in AppDomain.CurrentDomain.GetAssemblies())
            LoadReferences(loaded, engineName, seen);
        return AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => assembly == engine || assembly.GetReferencedAssemblies().Any(reference => reference.Name == engineName))
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => type is { IsAbstract: false, IsGenericTypeDefinition: false })
            .GroupBy(type => type.Name)
            .ToDictionary(group => group.Key, group => group.ToList());
    });

    /// <summary>
    /// "image" is the engine's class Image, "QuestWindow" a class of the game; where two classes share a name, "Quests.QuestWindow" tells them apart.
    /// </summary>
    public static Type? Find(string elementName, Type kind) => Known.GetOrAdd((elementName, kind), static key => Search(key.Item1, key.Item2));

    private static Type? Search(string elementName, Type kind)
    {
        // A small first letter asks for the engine's classes only, a capital for those outside it
        // only.
        bool isEngine = char.IsLower(elementName[0]);
        string name = isEngine ? char.ToUpperInvariant(elementName[0]) + elementName[1..] : elementName;
        string last = name[(name.LastIndexOf('.') + 1)..];
        if (!ByName.Value.TryGetValue(last, out List<Type>? types))
            return null;
        // The dots in front make whole name parts match: "Quests.QuestWindow" fits
        // Game.Quests.QuestWindow, but not Game.OldQuests.QuestWindow.
        List<Type> fitting = [.. types.Where(type => kind.IsAssignableFrom(type)
            && isEngine == (type.Assembly == typeof(TemplateTypes).Assembly)
            && (last == name || $".{type.FullName}".EndsWith($".{name}", StringComparison.Ordinal)))];
        // An ambiguous name gives null just like an unknown one.
        return fitting.Count == 1 ? fitting[0] : null;
    }

    /// <summary>Some of the game's assemblies may not be loaded yet when the first template is read.</summary>
    private static void LoadReferences(Assembly assembly, string engineName, HashSet<string> seen)
    {
        // Ends the recursion where several assemblies refer to the same one.
        if (!seen.Add(assembly.FullName!))
            return;
        // Follows only names that begin like the engine's up to its first dot, so the engine's
        // assembly name must contain one.
        foreach (AssemblyName reference in assembly.GetReferencedAssemblies())
            if (reference.Name!.StartsWith(engineName[..engineName.IndexOf('.')], StringComparison.Ordinal))
                LoadReferences(Assembly.Load(reference), engineName, seen);
    }
}
