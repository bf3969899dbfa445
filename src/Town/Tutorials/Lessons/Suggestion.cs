using Quarrowfall.Town.Land.Shop;

namespace Tutorials;

/// <summary>A lesson about something that can wait, and for which nobody else waits. Who has read a hint and goes another way isn't told again that day.</summary>
public abstract class Suggestion : Base
{
    /// <summary>The player looks for a place for something from the shop.</summary>
    protected bool IsPlacing => map.IsPlacing;

    protected static bool IsShopOpen => DialogsManager.IsWindowActive(DecorationsWindow.WindowName);

    /// <summary>Goes on when the player has left the shop. While he looks at another window, as he does when he can't pay, it may come back.</summary>
    protected Wait WhenShopIsLeft => Wait.Until(() => !IsShopOpen && (IsPlacing || !Stage.Current.IsWindowOpen));

    /// <summary>
    /// Shows a hint while the player wants nothing else, and as long as he looks at what it is about. It comes again only when something has covered it before it could be read.
    /// </summary>
    /// <param name="isFollowed">Without it there is nothing to do: the hint goes with the next touch.</param>
    /// <param name="isThere">What it is about can be seen.</param>
    protected IEnumerator<Wait> Suggest(string term, Action show, Func<bool>? isFollowed = null, Func<bool>? isThere = null)
    {
        Hint hint = new(term);
        IsWaiting = true;
        bool isLeft = false;
        while (hint.IsDue && !IsOver() && !isLeft)
        {
            yield return Wait.Until(() => IsOver() || IsTownCalm && IsTime());
            if (IsOver())
                break;
            show();
            tutorial.NoteBegun();
            while (IsPlayerIdle && IsTime() && !IsOver() && !isLeft)
            {
                yield return Wait.Frame;
                if (!tutorial.message.IsReadable)
                    continue;
                hint.Read(Time.Delta);
                isLeft = !tutorial.message.IsSubjectSeen && !map.mapPanZoom.IsZooming;
            }
            HideHint();
        }
        IsWaiting = false;
        if (isFollowed is null && hint.IsRead)
            hint.Settle();
        else if (isFollowed?.Invoke() == true)
            hint.Follow();
        else if (!hint.IsRead)
            hint.PassBy();

        bool IsOver() => isFollowed?.Invoke() ?? hint.IsRead && Input.Touches.Any(static touch => touch.IsDown);

        // What the player has earned comes first.
        bool IsTime() => !Story.IsRewardDue && isThere?.Invoke() != false;
    }

    /// <summary>Shows the next step to whoever has followed a hint, for as long as it makes sense. What covers its place covers the words, too.</summary>
    /// <param name="window">Where the step is done; in the town without it.</param>
    protected IEnumerator<Wait> HintWhile(Func<bool> makesSense, Action show, string? window = null)
    {
        while (makesSense())
        {
            yield return Wait.Until(() => !makesSense() || IsPlaceSeen());
            if (!makesSense())
                yield break;
            show();
            yield return Wait.Until(() => !makesSense() || !IsPlaceSeen());
            HideHint();
        }

        bool IsPlaceSeen() => window is null
            ? Stage.Current is { IsOpen: true, IsTaken: false, IsWindowOpen: false, IsSpeaking: false }
            : DialogsManager.IsOnTop(window);
    }

    /// <summary>Somebody says what to do with what has to find its place; the ground around it stays free.</summary>
    protected void ExplainPlacing(CitizenName speaker) =>
        Explain(speaker, "Tutorial/tutorial_step_140.30", about: PictureOf(map.MapObjectsController.MovingObject!), distance: TutorialMessage.AroundPlaced);
}
