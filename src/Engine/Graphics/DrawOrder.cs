using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Graphics;

/// <summary>Which of two drawables stands in front.</summary>
public static class DrawOrder
{
    /// <summary>Below zero when the first is drawn before (behind) the second.</summary>
    public static int Compare(Drawable a, Drawable b)
    {
        int order = a.Order.CompareTo(b.Order);
        if (order == 0)
            order = b.Node.WorldZ.CompareTo(a.Node.WorldZ);
        return order != 0 ? order : CompareHierarchy(a.Node, b.Node);
    }

    /// <summary>Parents come before their children, and siblings in their order.</summary>
    public static int CompareHierarchy(Node a, Node b)
    {
        int aDepth = Depth(a), bDepth = Depth(b);
        Node atA = a, atB = b;
        for (int depth = aDepth; depth > bDepth; depth--)
            atA = atA.Parent!;
        for (int depth = bDepth; depth > aDepth; depth--)
            atB = atB.Parent!;
        if (ReferenceEquals(atA, atB))
            return aDepth - bDepth;
        while (!ReferenceEquals(atA.Parent, atB.Parent))
        {
            atA = atA.Parent!;
            atB = atB.Parent!;
        }
        return atA.SiblingIndex - atB.SiblingIndex;
    }

    private static int Depth(Node node)
    {
        int depth = 0;
        for (Node? above = node.Parent; above is not null; above = above.Parent)
            depth++;
        return depth;
    }
}
