namespace MatchGame;

/// <summary>Remembers where an attached item belongs.</summary>
public sealed class Attacher
{
    private readonly Node formerParent;
    private readonly Vector3 formerScale;

    /// <summary>Puts the item under a parent (none: it stays where it is) at a place in the world, over or under its siblings, and switches it on.</summary>
    public Attacher(Node item, Vector3 position, Node? parent, bool lastSibling)
    {
        AttachedItem = item;
        formerParent = item.Parent!;
        formerScale = item.LocalScale;
        if (parent != null)
            item.SetParent(parent);
        item.WorldPosition = position;
        item.LocalScale = formerScale;
        item.Object.SetActive(true);
        item.SiblingIndex = lastSibling ? int.MaxValue : 0;
    }

    public Node AttachedItem { get; }

    /// <summary>Switches the item off and puts it back. One that is gone meanwhile is no trouble.</summary>
    public void Detach()
    {
        if (AttachedItem == null)
            return;
        if (formerParent != null)
            AttachedItem.SetParent(formerParent);
        AttachedItem.LocalScale = formerScale;
        AttachedItem.Object.SetActive(false);
    }
}
