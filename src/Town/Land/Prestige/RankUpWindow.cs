namespace Quarrowfall.Town.Land.Prestige;

/// <summary>Celebrates a new rank of the town, and pays for it when it closes.</summary>
public sealed class RankUpWindow : Component
{
    private const string WindowName = "RankUpWindow";

    [Setting] private Label m_playerLevelText = null!;
    [Setting] private Label m_CurrencyCountText = null!;
    [Setting] private Image m_currency = null!;

    public static void ShowWindow(PrestigeRankDescription rank)
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(WindowName);
        window.GetWindowTransform().Object.Get<RankUpWindow>()!.SetUp(rank);
        window.OnStartHideWindow = () =>
        {
            window.OnStartHideWindow = null;
            Give(rank);
        };
        window.Show();
        Sound.Play("salute_new");
    }

    private void SetUp(PrestigeRankDescription rank)
    {
        m_playerLevelText.Text = GameTerms.GetPrestigeRankRomanNumber(rank.RankNumber);
        m_CurrencyCountText.Text = $"+{CountText.CountToString(rank.CurrencyAmount)}";
        m_currency.Sprite = Resources.Load<Sprite>(rank.CurrencyType == CurrencyType.Premium ? "ui/icon_coin" : "ui/icon_dust");
    }

    private static void Give(PrestigeRankDescription rank) => State.Player.SaveTogether(() =>
    {
        PrestigeRanksManager.Use(rank);
        State.Player.AddMoney(rank.CurrencyType, rank.CurrencyAmount);
    });
}
