using System.Runtime.InteropServices;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Graphics;

/// <summary>
/// Puts everything that can be seen into the order in which it is drawn: sorting layer, order, depth, hierarchy,
/// with each sorting group as one thing among the others.
/// </summary>
internal sealed class DrawOrder
{
    private static readonly Comparison<Item> ByPlace = Compare;

    private readonly List<Item> items = [];
    private readonly List<Drawable> ordered = [];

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

        Span<Item> all = CollectionsMarshal.AsSpan(items);
        if (!IsSorted(all))
            all.Sort(ByPlace);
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

    private static int Compare(Item a, Item b)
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

    private static bool IsSorted(Span<Item> all)
    {
        for (int i = 1; i < all.Length; i++)
            if (Compare(all[i - 1], all[i]) > 0)
                return false;
        return true;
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
