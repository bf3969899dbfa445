using System.Reflection;

namespace MatchGame;

/// <summary>
/// What a kind of element is: how it is made, where it lies, what it can do. Each kind says so once, in a property "Kind" of its model, and everybody reads it here.
/// Where an answer hangs on the element's state, the model gives it.
/// </summary>
/// <param name="Create">Makes the model from a description; none when that describes no such element.</param>
public sealed record ElementKind(ElementType Type, Func<ElementDescription, GameElementBase?> Create, ElementAbilities Abilities)
{
    private static readonly Lazy<Dictionary<ElementType, ElementKind>> All = new(static () => typeof(ElementKind).Assembly.GetTypes()
        .Select(static type => type.GetProperty("Kind", BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)?.GetValue(null))
        .OfType<ElementKind>().ToDictionary(static kind => kind.Type));

    /// <summary>The layer of the board in which it is drawn.</summary>
    public Func<UiController, SceneObject> Layer { get; init; } = static layers => layers.m_staticGameObjects;

    /// <summary>Only asked of what can be hammered at all.</summary>
    public HammerBlow Hammer { get; init; }

    /// <summary>What <see cref="SoundsAdapter.PlayFlyTargetSound"/> calls its flight to a counter; without a name it sounds like most.</summary>
    public string Flight { get; init; } = "";

    /// <summary>With what it never changes places, though it does with others of the sort.</summary>
    public ElementType[] NeverSwapsWith { get; init; } = [];

    /// <summary>What is wrong with one that a level describes, said of it; null for a good one.</summary>
    public Func<ElementDescription, ElementCheck, string?> FindProblem { get; init; } = static (_, _) => null;

    /// <summary>None for a free cell, and for what only level files know, like an element that is still to be drawn.</summary>
    public static ElementKind? Of(ElementType type) => All.Value.GetValueOrDefault(type);

    public bool Can(ElementAbilities ability) => (Abilities & ability) != 0;

    /// <summary>The player may move it to where the other one stands.</summary>
    public bool SwapsWith(ElementType other) => other == ElementType.Empty ? Can(ElementAbilities.EntersFreeCells)
        : Can(ElementAbilities.Moves) && !NeverSwapsWith.Contains(other) && (other == Type || Of(other)?.Can(ElementAbilities.GivesWay) == true);

    /// <summary>The swap booster may exchange the two, this one being chosen first.</summary>
    public bool ExchangesWith(ElementType other) =>
        Can(ElementAbilities.ExchangedFirst) && !NeverSwapsWith.Contains(other) && Of(other)?.Can(ElementAbilities.ExchangedSecond) == true;
}
