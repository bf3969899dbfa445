namespace Quarrowfall.Engine.Scenes;

/// <summary>The components that want one kind of step, in the order in which they were switched on.</summary>
internal sealed class CallList(Callbacks kind)
{
    private readonly List<Component?> entries = [];
    private readonly HashSet<Component> listed = [];

    public void Add(Component component, Callbacks callbacks)
    {
        if ((callbacks & kind) != 0 && listed.Add(component))
            entries.Add(component);
    }

    /// <summary>Steps everyone who was there when the round began; who is off by then leaves the list.</summary>
    public void Run(Action<Component> call)
    {
        int count = entries.Count, kept = 0;
        for (int i = 0; i < count; i++)
        {
            Component component = entries[i]!;
            if (component.IsSwitchedOn)
                Guard.Run(component, call);
            if (component.IsSwitchedOn)
                entries[kept++] = component;
            else
                listed.Remove(component);
        }
        if (kept < count)
            entries.RemoveRange(kept, count - kept);
    }
}
