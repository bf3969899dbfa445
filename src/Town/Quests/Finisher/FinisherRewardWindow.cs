using Quarrowfall.Town.Ui.Rewards;

namespace Quests;

/// <summary>The end of a round after the story: its magic scroll leaves the round's window and comes down in the town.</summary>
public sealed class FinisherRewardWindow : ScrollRewardWindow
{
    private const string Title = "FinisherRewardWindow";

    protected override string WindowName => Title;

    /// <param name="magicScroll">Where the scroll was seen; null when nobody has seen it.</param>
    public static IEnumerator<Wait> SetMagicScroll(Vector3? magicScroll, ScrollPrize prize) => DialogsManager.GetWindowReference<FinisherRewardWindow>(Title)!.Show(prize, magicScroll);
}
