using Quarrowfall.Town.Land.Shop;

namespace Tutorials;

/// <summary>A lesson about something that can wait. Who has read a hint and goes another way isn't told again.</summary>
public abstract class Suggestion : Base
{
    /// <summary>Seconds after which the player knows what a hint says.</summary>
    private const float ReadingTime = 2.5f;

    /// <summary>The player looks for a place for something from the shop.</summary>
    protected bool IsPlacing => map.MapObjectsController.MovingObject != null && map.MapObjectsController.MovingObject.newCreated;

    protected static bool IsShopOpen => DialogsManager.IsWindowActive(DecorationsWindow.WindowName);

    /// <summary>What the player has earned comes first.</summary>
    protected IEnumerator<Wait> WaitForTime()
    {
        IsWaiting = true;
        yield return Wait.Until(() => IsTownCalm && !Story.IsRewardDue);
        IsWaiting = false;
    }

    /// <summary>The player has chosen something that suits. Whatever else he has touched is let go at once, and the hint goes on.</summary>
    protected bool IsChosen(Predicate<MapObject> suits)
    {
        if (Selected == null || suits(Selected))
            return Selected != null;
        map.MapObjectsController.UnselectCurrent();
        return false;
    }

    /// <summary>Shows a hint in the free town. It comes again only when something has covered it before it could be read.</summary>
    /// <param name="isFollowed">Without it there is nothing to do: the hint goes with the next touch.</param>
    protected IEnumerator<Wait> Suggest(Action show, Func<bool>? isFollowed = null)
    {
        float read = 0;
        while (read < ReadingTime && !IsOver())
        {
            yield return Wait.For(WaitForTime());

            // What the hint is about may have gone meanwhile.
            if (IsOver())
                yield break;
            show();
            for (; IsTownFree && !Story.IsRewardDue && !IsOver(); read += Time.Delta)
                yield return Wait.Frame;
            HideHint();
        }

        bool IsOver() => isFollowed?.Invoke() ?? read >= ReadingTime && Input.Touches.Any(static touch => touch.IsDown);
    }

    /// <summary>Somebody says what to do with what has to find its place; the ground around it stays free.</summary>
    protected void ExplainPlacing(CitizenName speaker) =>
        tutorial.message.Show(speaker, "Tutorial/tutorial_step_140.30", PictureOf(map.MapObjectsController.MovingObject!), TutorialMessage.AroundPlaced);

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
