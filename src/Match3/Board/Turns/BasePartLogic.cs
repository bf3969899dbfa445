namespace MatchGame;

/// <summary>What something does to the board that begins there: a move, a booster, the end of the level.</summary>
public abstract class BasePartLogic
{
    /// <summary>It has changed nothing, so that nothing follows from it.</summary>
    public virtual bool IsVain => false;

    public abstract IEnumerator<Wait> Play();
}
