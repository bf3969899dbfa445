namespace Game.Cutscenes;

/// <summary>What some quests give instead of a building, with a scene of its own. Each can be played again without harm: a game that ends in the middle of one plays it anew.</summary>
internal abstract class StoryScene
{
    /// <summary>What it is about.</summary>
    public abstract string Thing { get; }

    /// <summary>What the player gets by it, in words.</summary>
    public virtual string NameTerm => $"obj_{Thing}_name";

    /// <summary>It has come aside, and the player gets to see it after the last word.</summary>
    public virtual bool IsSeenLater => false;

    /// <summary>What it builds in places of its own.</summary>
    public virtual IReadOnlyList<BuildingDescription> Buildings => [];

    /// <summary>The thing of the town at which it is played; null where that is still open.</summary>
    public virtual MapObject? StageIn(Map map) => map.MapObjectsController.FindExistingObject(Thing);

    /// <summary>Gives the town what the scene is about, whether it was played or not.</summary>
    public abstract MapObject? Give(Map map);

    /// <summary>Shows how it comes, and gives it at the best moment.</summary>
    public abstract IEnumerator<Wait> Play(Map map, Gift gift);
}
