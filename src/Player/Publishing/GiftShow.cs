namespace Quarrowfall.Player.Publishing;

/// <summary>Shows what a film or greetings have brought. The window in which they were offered makes way meanwhile.</summary>
internal static class GiftShow
{
    private static readonly Vector2 Aside = new(0, 10000);

    public static void Open(Component offer, IReadOnlyList<Reward> rewards, string title)
    {
        WindowAnimationController? window = offer == null ? null : offer.Object.GetInParents<WindowAnimationController>();
        UiRect? place = window == null ? null : window.GetWindowTransform().Rect;
        if (place is not null)
            place.AnchoredPosition = Aside;
        CommonRewardWindow.SetReward(rewards, Localization.TranslateOrShow(title), () =>
        {
            if (place is not null)
                place.AnchoredPosition = Vector2.Zero;
        });
    }
}
