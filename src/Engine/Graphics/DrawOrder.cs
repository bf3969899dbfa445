using System.Runtime.InteropServices;

namespace Quarrowfall.Engine.Graphics;

/// <summary>
/// Puts everything that can be seen into the order in which it is drawn: sorting layer, order, depth, hierarchy,
/// with each sorting group as one thing among the others.
/// </summary>
internal sealed class DrawOrder
{
    /// <summary>So many steps for each thing may it take to put the last frame's order right, before it is sorted anew.</summary>
    private const int StepsForEach = 8;

    private static readonly Comparison<Item> ByPlace = static (a, b) => Compare(in a, in b);

    /// <summary>Where each thing of the last frame's order stood in the hierarchy.</summary>
    private readonly List<int> lastOrder = [];
    private readonly List<Drawable> ordered = [];
    private List<Item> items = [], moved = [];

    /// <summary>For each group the place of its first item; one more at the end.</summary>
    private readonly List<int> groupStarts = [];
    private int groups;

    /// <summary>A drawable, or a whole group, as a part of the group around it. Group 0 is the scene.</summary>
    private struct Item
    {
        public Drawable? Drawable;
        public int ChildGroup, Group, Layer, Order, Index;
        public float Z;
    }

    /// <summary>From the back to the front.</summary>
    public ReadOnlySpan<Drawable> Drawables => CollectionsMarshal.AsSpan(ordered);

    /// <summary>Below zero when the first is drawn before (behind) the second.</summary>
    public static int Compare(Drawable a, Drawable b)
    {
        // Something that has come since the last frame has no place yet.
        if (a.DrawPlace < 0 || b.DrawPlace < 0)
            World.Current.Part<SceneView>().Collect();
        return a.DrawPlace - b.DrawPlace;
    }

    public void Collect(World world)
    {
        items.Clear();
        ordered.Clear();
        groups = 1;
        foreach (Node root in world.Roots)
            Collect(root, 0);

        Sort();
        Span<Item> all = CollectionsMarshal.AsSpan(items);
        groupStarts.Clear();
        for (int i = 0; i < all.Length; i++)
            while (groupStarts.Count <= all[i].Group)
                groupStarts.Add(i);
        while (groupStarts.Count <= groups)
            groupStarts.Add(all.Length);
        Emit(0);
    }

    private void Collect(Node node, int group)
    {
        if (!node.Object.IsActiveInScene)
            return;
        IReadOnlyList<Component> components = node.Object.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is SortingGroup { IsSwitchedOn: true } sorting)
            {
                int inner = groups++;
                bool leaves = sorting.SortingLayer != "";
                items.Add(new()
                {
                    ChildGroup = inner,
                    Group = leaves ? 0 : group,
                    Layer = SortingLayers.IdOf(sorting.SortingLayer),
                    Order = sorting.Order,
                    Z = node.WorldZ,
                    Index = items.Count,
                });
                group = inner;
            }
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Drawable { IsSwitchedOn: true } drawable)
                items.Add(new()
                {
                    Drawable = drawable,
                    Group = drawable.SortingLayer != "" ? 0 : group,
                    Layer = drawable.SortingLayerId,
                    Order = drawable.Order,
                    Z = node.WorldZ,
                    Index = items.Count,
                });
        IReadOnlyList<Node> children = node.Children;
        for (int i = 0; i < children.Count; i++)
            Collect(children[i], group);
    }

    /// <summary>From one frame to the next little changes its place, so the last order is nearly the new one.</summary>
    private void Sort()
    {
        int steps = 0;
        if (lastOrder.Count == items.Count)
        {
            steps = items.Count * StepsForEach;
            moved.Clear();
            foreach (int index in lastOrder)
                moved.Add(items[index]);
            (items, moved) = (moved, items);
        }
        Span<Item> all = CollectionsMarshal.AsSpan(items);
        if (!TryPutRight(all, steps))
            all.Sort(ByPlace);
        lastOrder.Clear();
        foreach (ref readonly Item item in all)
            lastOrder.Add(item.Index);
    }

    private static bool TryPutRight(Span<Item> all, int steps)
    {
        for (int i = 1; i < all.Length; i++)
        {
            if (Compare(in all[i - 1], in all[i]) <= 0)
                continue;
            Item item = all[i];
            int place = i;
            for (; place > 0 && Compare(in all[place - 1], in item) > 0 && steps > 0; place--, steps--)
                all[place] = all[place - 1];
            all[place] = item;
            if (steps == 0)
                return false;
        }
        return true;
    }

    private static int Compare(in Item a, in Item b)
    {
        int difference = a.Group.CompareTo(b.Group);
        if (difference == 0)
            difference = a.Layer.CompareTo(b.Layer);
        if (difference == 0)
            difference = a.Order.CompareTo(b.Order);
        if (difference == 0)
            difference = b.Z.CompareTo(a.Z);
        return difference != 0 ? difference : a.Index.CompareTo(b.Index);
    }

    private void Emit(int group)
    {
        for (int i = groupStarts[group]; i < groupStarts[group + 1]; i++)
        {
            Item item = items[i];
            if (item.Drawable is not { } drawable)
            {
                Emit(item.ChildGroup);
                continue;
            }
            drawable.DrawPlace = ordered.Count;
            ordered.Add(drawable);
        }
    }
}
