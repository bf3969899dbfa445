using Quarrowfall.Town.LiveOps.Events;

namespace Quarrowfall.Town.LiveOps;

/// <summary>
/// Stands on the town's root. The town may be open over midnight, or the machine may sleep there for days: feasts begin and end then as well, and a new day brings what each start brings.
/// </summary>
public sealed class CalendarWatch : Component
{
    private const float LookEvery = 1;

    private static GameEventController Events => GameQuestsSingleton.Instance.QuestsManager.Events;

    private static string Feasts => string.Join(' ', Events.HeldNow.Select(static feast => feast.EventId));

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
            yield return Wait.Until(static () => Stage.Current.IsFree);
            if (Feasts != feasts)
            {
                Events.DressTown();
                LguiHud.Current!.UpdateEvents();
            }
            if ((int)GameClock.Current.Today != day)
                Object.Get<StartPopups>()!.Begin();
            (day, feasts) = ((int)GameClock.Current.Today, Feasts);
        }
    }
}
