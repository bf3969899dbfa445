using Quarrowfall.Engine.Maths;

namespace Quarrowfall.Engine.Scenes;

/// <summary>Changes how all graphics of the interface below its node are shown.</summary>
internal interface IUiScope
{
    void Narrow(ref Surroundings surroundings);
}

/// <summary>What the nodes above a graphic leave of it.</summary>
internal struct Surroundings
{
    public float Opacity;
    public bool IsClipped;

    /// <summary>In world units.</summary>
    public Rect Clip;

    public static Surroundings Of(Node at)
    {
        Surroundings found = new() { Opacity = 1 };
        for (Node? node = at; node is not null; node = node.Parent)
            if (node.Rect is { } rect)
                foreach (IUiScope scope in rect.Scopes)
                    scope.Narrow(ref found);
        return found;
    }
}
