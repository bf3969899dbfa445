namespace Tutorials;

/// <summary>A lesson about something that can wait. Who has read a hint and goes another way isn't told again.</summary>
public abstract class Suggestion : Base
{
    /// <summary>Seconds after which the player knows what a hint says.</summary>
    private const float ReadingTime = 2.5f;

    /// <summary>Shows a hint in the free town. It comes again only when something has covered it before it could be read.</summary>
    protected IEnumerator<Wait> Suggest(Func<bool> isFollowed, Action show)
    {
        for (float read = 0; read < ReadingTime && !isFollowed();)
        {
            yield return Wait.Until(() => IsTownFree);
            show();
            for (; IsTownFree && !isFollowed(); read += Time.Delta)
                yield return Wait.Frame;
            HideHint();
        }
    }

    /// <summary>Shows a hint for as long as it makes sense.</summary>
    protected IEnumerator<Wait> HintWhile(Func<bool> makesSense, Action show)
    {
        if (!makesSense())
            yield break;
        show();
        yield return Wait.Until(() => !makesSense());
        HideHint();
    }
}
