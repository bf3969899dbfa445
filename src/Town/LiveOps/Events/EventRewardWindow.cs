using Quarrowfall.Town.Ui.Rewards;

namespace Quarrowfall.Town.LiveOps.Events;

/// <summary>The end of an event that gives the town something by a scroll.</summary>
public sealed class EventRewardWindow : ScrollRewardWindow
{
    private const string Title = "EventRewardWindow";

    protected override string WindowName => Title;

    public static IEnumerator<Wait> SetMagicScroll(ScrollPrize prize) => DialogsManager.GetWindowReference<EventRewardWindow>(Title)!.Show(prize, null);
}
