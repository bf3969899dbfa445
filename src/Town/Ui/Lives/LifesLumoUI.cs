using Quarrowfall.Player.Payments;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Reports;
using Quarrowfall.Player.Store;
using Quarrowfall.Town.Ui.Hud.Counters;
using GameConfig = Game.GameConfig;

namespace Quarrowfall.Town.Ui.Lives;

/// <summary>Shows how long the next life takes, and fills the lives for coins.</summary>
public sealed class LifesLumoUI : Component, ITimerObserverSubject
{
    public const string WindowName = "SarvikHealthInProgressWindow";

    [Setting] private WindowAnimationController m_windowFsm = null!;
    [Setting] private Label m_timerText = null!;
    [Setting] private Slider m_timeSlider = null!;

    /// <summary>Fills from below as the next life comes.</summary>
    [Setting] private Image m_heartSlider = null!;
    [Setting] private LumoUISimpleButton m_speedUpButton = null!;
    [Setting] private Label m_speedUpButtonText = null!;

    /// <summary>Says how many lives are missing.</summary>
    [Setting] private Label m_restoringLifeAmount = null!;
    [Setting] private Label m_restoringLifeOnProgressbarAmount = null!;

    /// <summary>Stands beside the window.</summary>
    [Setting] private OfferCard iapSidInfo = null!;

    private static EnergyState Energy => State.Player.Energy;

    private static int Price => Energy.ToMaxEnergyLeft * GameConfig.m_oneRestoringEnergyCost;

    public void UpdateTimer(int seconds)
    {
        if (Energy.IsEnergyFull)
        {
            // What was bought or given is shown by a window of its own.
            if (!DialogsManager.IsWindowActive(PaymentWindow.WindowName) && !DialogsManager.IsWindowActive(CommonRewardWindow.WindowName))
                DialogsManager.GetWindowFSMLumoUI(HealthCompleteWindow.WindowName).Show();
            m_windowFsm.Hide();
            return;
        }
        m_restoringLifeOnProgressbarAmount.Text = $"{Energy.GetCurrentEnergy()}";
        m_restoringLifeAmount.Term = $"hud_town_restoring_lifes{Energy.ToMaxEnergyLeft}";
        m_speedUpButtonText.Text = $"{Price}";
        m_timerText.Text = TimeText.LeftTimeToString(seconds);
        const float whole = GameConfig.LifeRestoreTime;
        m_timeSlider.Value = m_heartSlider.FillAmount = (whole - seconds) / whole;
    }

    protected override void OnCreated() => m_speedUpButton.NotFsmAction = OnBuyClick;

    protected override void OnEnabled()
    {
        iapSidInfo.Show(IAPLinkFileType.HealthWin);
        EnergyTimer.Instance.Subscribe(this);
        EnergyTimer.Instance.Notify(this);
    }

    protected override void OnDisabled()
    {
        if (EnergyTimer.Instance != null)
            EnergyTimer.Instance.Unsubscribe(this);
    }

    private void OnBuyClick()
    {
        if (Energy.IsEnergyFull)
            return;
        int price = Price;

        // A frame later it counts as a click of the player's own: if he has bought too few coins, he is told how many he still lacks.
        if (!PurchaseManager.TryBuy(price, static () => Energy.ChangeEnergy(GameConfig.MaxLifeCount), () => Tween.Delay(0, OnBuyClick).Start(), m_windowFsm))
            return;
        CityReports.LivesBought(price);
        EnergyTimer.Instance.Notify();
    }
}
