namespace MatchGame;

/// <summary>An element that no hit destroys until something frees it: a catcher, the end of its chain, the player who fires the star.</summary>
public abstract class LockedElement(ElementKind kind) : GameElementBase(kind)
{
    private bool m_isLocked = true;

    public void Unlock() => m_isLocked = false;

    public void Lock() => m_isLocked = true;

    public override bool TryKill() => !m_isLocked;

    public override bool FeelsHammer => false;
}
