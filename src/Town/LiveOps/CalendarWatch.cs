using Quarrowfall.Town.LiveOps.Events;

namespace Quarrowfall.Town.LiveOps;

/// <summary>
/// Stands on the town's root. The town may be open over midnight, or the machine may sleep there for days: feasts begin and end then as well, and a new day brings what each start brings.
/// </summary>
public sealed class CalendarWatch : Component
{
    private const float LookEvery = 1;

    private static CloudsTransition Clouds => Main.Instance.synchronizer.CloudsTransition!;

    private static GameEventController Events => GameQuestsSingleton.Instance.QuestsManager.Events;

    private static string Feasts => string.Join(' ', Events.HeldNow.Select(static feast => feast.EventId));

    /// <summary>The town still wears summer in the feast's days, or snow after them.</summary>
    private static bool IsOutOfSeason => Map.Instance!.Colours.IsWinter != Events.HeldNow.Any(static feast => feast.Type == GameEventType.HappyNewYear);

    protected override void OnEnabled()
    {
        if (!State.Current.IsAlien)
            Run(Watch());
    }

    private IEnumerator<Wait> Watch()
    {
        int day = (int)GameClock.Current.Today;
        string feasts = Feasts;
        for (; ; )
        {
            yield return Wait.Seconds(LookEvery);
            if ((int)GameClock.Current.Today == day && Feasts == feasts)
                continue;
            yield return Wait.Until(static () => Stage.Current.IsFree || IsOutOfSeason);

            // Whoever waited until the town is free would let its screen come back before the clouds, for a moment in which a tap is lost.
            using Turn? turn = IsOutOfSeason ? Stage.Current.Ask(Act.News) : null;
            if (turn is not null)
            {
                yield return turn.Begin;
                yield return Wait.Call(static covered => Clouds.CloudsIn(covered, applyTouchLocker: true, applyWindowsLocker: true));
            }
            if (Feasts != feasts)
            {
                Events.DressTown();
                LguiHud.Current!.UpdateEvents();
            }
            if ((int)GameClock.Current.Today != day)
                Object.Get<StartPopups>()!.Begin();
            (day, feasts) = ((int)GameClock.Current.Today, Feasts);
            if (turn is not null)
                yield return Wait.Call(static opened => Clouds.CloudsOut(opened, applyTouchLocker: true, applyWindowsLocker: true));
        }
    }
}
