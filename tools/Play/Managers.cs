using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Objects;

namespace Quarrowfall.Play;

/// <summary>Looks whether any of the game's managers stands twice: then half of the game listens to the one, and half to the other.</summary>
internal static class Managers
{
    /// <summary>Each kind of which there are several, with the places where they stand.</summary>
    public static IEnumerable<string> FindDoubled(World world) => world.FindAll<Component>(includeInactive: true).Where(static component => IsManager(component.GetType()))
        .GroupBy(static manager => manager.GetType()).Where(static kind => kind.Count() > 1)
        .Select(static kind => $"{kind.Count()} {kind.Key.Name}, on {string.Join(" and ", kind.Select(static manager => manager.Object.Path))}");

    private static bool IsManager(Type? kind) => kind is not null && (kind.IsGenericType && kind.GetGenericTypeDefinition() == typeof(Singleton<>) || IsManager(kind.BaseType));
}
