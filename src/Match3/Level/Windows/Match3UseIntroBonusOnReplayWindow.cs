namespace MatchGame;

/// <summary>Before a last try, proposes the starting booster that helps most in this level.</summary>
public sealed class Match3UseIntroBonusOnReplayWindow : Component
{
    [Setting] private LumoUISimpleButton m_UseBonusButton = null!;
    [Setting] private LumoUISimpleButton m_BuyBonusButton = null!;
    [Setting] private LumoUISimpleButton m_closeBtn = null!;
    [Setting] private Label m_BuyBonusCostText = null!;
    [Setting] private Image m_BonusIcon = null!;
    [Setting] private Label m_BonusMotivation = null!;

    /// <summary>What the player has, where something is sold.</summary>
    [Setting] private SceneObject coins = null!;
    [Setting] private Label coinsText = null!;

    /// <summary>One for each starting booster, in their order.</summary>
    [Setting] private List<Match3PurchaseableBonusItem> m_offers = [];

    /// <summary>The level has starting boosters, and doesn't teach one of them itself.</summary>
    public static bool HasOffer => GameControllerBase.TutorialController is var lessons
        && TutorialController.StartingBoosters.Any(lessons.IsBonusAvailable) && !TutorialController.StartingBoosters.Any(lessons.IsStartingBonusInTutorial);

    /// <param name="onWindowClose">Begins the level anew, with the booster if the player has taken it.</param>
    public void InitializeWindow(Action onWindowClose)
    {
        IntroductoryBonusesController boosters = GameControllerBase.IntroductoryBonusesController;
        Match3PurchaseableBonusItem offer = m_offers[(int)boosters.MostEffectiveBonus];
        m_BonusIcon.Sprite = offer.Icon;
        m_BonusMotivation.Term = offer.Term;
        m_BuyBonusCostText.Text = offer.Price.ToString();
        bool isOwned = IntroductoryBonusesController.IsBonusLeft(boosters.MostEffectiveBonus);
        m_UseBonusButton.Object.SetActive(isOwned);
        m_BuyBonusButton.Object.SetActive(!isOwned);
        coins.SetActive(!isOwned);
        m_closeBtn.NotFsmAction = onWindowClose;
        m_UseBonusButton.NotFsmAction = Use;
        m_BuyBonusButton.NotFsmAction = Buy;

        void Buy()
        {
            if (offer.TryBuy(DialogAdapter.ReplayOfferWindow, Buy))
                Use();
        }

        void Use()
        {
            boosters.SetUsingMostEffectiveBonus(true);
            onWindowClose();
        }
    }

    protected override void OnEnabled() => coinsText.Text = CountText.Grouped(SaveDataAtapter.Player.Coins);
}
