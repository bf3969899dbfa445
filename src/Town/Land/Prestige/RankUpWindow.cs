/*
 * Fills the window from one rank and shows it; the reward waits until the window starts to hide.
 * Give then pays the currency and passes PrestigeRanksManager.Use along as a callback, which
 * records the rank. The manager's loop reads that record to move on, so a window that closed
 * without it would come up again for the same rank.
 */
namespace Quarrowfall.Town.Land.Prestige;

/// <summary>Celebrates a new rank of the town, and pays for it when it closes.</summary>
public sealed class RankUpWindow : Component
{
    private const string WindowName = "RankUpWindow";

    [Setting] private Label m_playerLevelText = null!;
    [Setting] private Label rankName = null!;
    [Setting] private Label m_CurrencyCountText = null!;
    [Setting] private Image m_currency = null!;

    public static void ShowWindow(PrestigeRankDescription rank)
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(WindowName);
        RankUpWindow shown = window.GetWindowTransform().Object.Get<RankUpWindow>()!;
        shown.SetUp(rank);
        window.OnStartHideWindow = () =>
        {
            // Unhooks itself first, so that hiding again can't pay a second time.
            window.OnStartHideWindow = null;
            shown.Give(rank);
        };
        window.Show();
        Sound.Play("salute_new");
    }

    private void SetUp(PrestigeRankDescription rank)
    {
        m_playerLevelText.Text = CountText.Roman(rank.RankNumber);
        rankName.Term = $"leaderboards_prestige_category{rank.RankNumber.Val}";
        m_CurrencyCountText.Text = $"+{CountText.CountToString(rank.CurrencyAmount)}";
        m_currency.Sprite = Resources.Load<Sprite>(rank.CurrencyType == CurrencyType.Premium ? "ui/icon_coin" : "ui/icon_dust");
    }

    private void Give(PrestigeRankDescription rank) => Reward.Money(rank.CurrencyType, rank.CurrencyAmount).Give(m_currency.Node, () => PrestigeRanksManager.Use(rank));
}
