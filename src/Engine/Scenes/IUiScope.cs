namespace Quarrowfall.Engine.Scenes;

/// <summary>Changes how the graphics of the interface on its node and below it are shown.</summary>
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

    /// <summary>How far they are shown from their place, in world units.</summary>
    public Vector2 Shift;

    /// <summary>Cuts what is shown to an upright rectangle of the world.</summary>
    public void ClipTo(Rect area)
    {
        Clip = IsClipped ? Clip.Intersect(area) : area;
        IsClipped = true;
    }

    public static Surroundings Of(Node at)
    {
        Surroundings found = new() { Opacity = 1 };
        for (Node? node = at; node is not null; node = node.Parent)
            if (node.Rect is { } rect)
            {
                foreach (IUiScope scope in rect.Scopes)
                    scope.Narrow(ref found);
                if (rect.Lift != 0)
                    found.Shift += Vector2.TransformNormal(new(0, rect.Lift), node.WorldMatrix);
            }
        return found;
    }
}
