using Quarrowfall.Player.Payments;
using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Store;

namespace MatchGame;

/// <summary>The turns are used up: shows how close the player was, and sells more turns at a price that rises within the level.</summary>
public sealed class Match3GameLostWindow : Match3GameFormattersWindow
{
    private const int TurnsInPack = Game.GameConfig.m_additionStepsAmount;

    /// <summary>Coins a turn, for the first purchase, the second, and all further ones.</summary>
    private static readonly int[] TurnPrices =
    [
        Game.GameConfig.m_oneStepCostFirstPurchase, Game.GameConfig.m_oneStepCostSecondPurchase, Game.GameConfig.m_oneStepCostThirdAndFurtherPurchase,
    ];

    [Setting] private LumoUISimpleButton m_addStepsButton = null!;
    [Setting] private Label m_addStepsCostText = null!;

    /// <summary>Gives more turns for a film. After one that was left early the button has gone until the window comes again.</summary>
    [Setting] private LumoUISimpleButton m_addStepsViewAd = null!;
    [Setting] private LumoUISimpleButton m_closeButton = null!;
    [Setting] private Label _coinsText = null!;
    [Setting] private SceneObject m_text = null!;

    /// <summary>Shown to a player who would lose a whole chain of levels, before they really may.</summary>
    [Setting] private SceneObject m_MotivationBlock = null!;

    /// <summary>What comes onto the board with the turns, from the second purchase on.</summary>
    [Setting] private SceneObject m_BonusesRoot = null!;

    /// <summary>The part of it that only further purchases bring.</summary>
    [Setting] private SceneObject m_DoubleBonus = null!;

    /// <summary>Stands beside the window.</summary>
    [Setting] private OfferCard iapSidInfo = null!;

    private int boughtTimes;

    /// <summary>The player doesn't go on with the level.</summary>
    public Action? GivenUp { get; set; }

    private int Price => TurnPrices[Math.Min(boughtTimes, TurnPrices.Length - 1)] * TurnsInPack;

    /// <summary>The level is over for good.</summary>
    public void Clear() => boughtTimes = 0;

    protected override void OnCreated()
    {
        m_addStepsButton.NotFsmAction = BuySteps;
        m_addStepsViewAd.NotFsmAction = WatchFilm;
        m_closeButton.NotFsmAction = GiveUp;
    }

    protected override void OnEnabled()
    {
        ShowTargets();
        m_addStepsViewAd.Object.SetActive(AdsHelper.IsOffered(AdsHelper.MoreTurns));
        iapSidInfo.Show(IAPLinkFileType.LostWin);
        m_text.SetActive(true);
        m_text.Get<Label>()!.Term = GameControllerBase.TargetController.IsAlmostWon ? "match3.lost.text" : "match3.lost.text.far";
        m_MotivationBlock.SetActive(false);
        m_BonusesRoot.SetActive(boughtTimes > 0);
        m_DoubleBonus.SetActive(boughtTimes > 1);
        m_addStepsCostText.Text = Price.ToString();
        ShowCoins();
        DialogsManager.SomeWindowClosed.Add(ShowCoins);
    }

    protected override void OnDisabled() => DialogsManager.SomeWindowClosed.Remove(ShowCoins);

    /// <summary>The offer beside the window may bring some.</summary>
    private void ShowCoins(string closedWindow = "") => _coinsText.Text = CountText.Grouped(SaveDataAtapter.Player.Coins);

    private void BuySteps()
    {
        if (PurchaseManager.TryBuy(Price, static () => GameControllerBase.Instance.BuyTurns(TurnsInPack), BuySteps, DialogAdapter.Get(DialogAdapter.LostWindow)))
            GoOn();
    }

    private async void WatchFilm()
    {
        if (await AdsHelper.ShowAndroidRewardAd(AdsHelper.MoreTurns, static () => GameControllerBase.Instance.BuyTurns(TurnsInPack)))
        {
            Object.GetInParents<WindowAnimationController>()!.Hide();
            GoOn();
        }
        else if (Exists(this))
            m_addStepsViewAd.Object.SetActive(false);
    }

    /// <summary>The turns are there; what comes with them follows.</summary>
    private void GoOn()
    {
        AnalyticsAdapter.AddBuySteps();
        bool withSingle = boughtTimes == 1, withDouble = boughtTimes > 1;
        boughtTimes++;
        MatchLogic.Instance.ActivateAdditionalStepsBonus(withSingle, withDouble);
    }

    private void GiveUp()
    {
        if (!LevelExit.IsFreeToLeave && !m_MotivationBlock.IsActive)
        {
            m_MotivationBlock.SetActive(true);
            m_text.SetActive(false);
            WindowAnimationController.HoldUntilRead();
            return;
        }
        Clear();
        Object.GetInParents<WindowAnimationController>()!.Hide();
        GivenUp?.Invoke();
    }
}
