namespace MatchGame;

/// <summary>The place of one starting booster in the start window: a click chooses it, puts it back, or leads to the store.</summary>
public sealed class Match3StartingBonusItemView : Component
{
    private enum Match3StartingBonusState
    {
        /// <summary>The level doesn't allow the booster.</summary>
        Blocked,

        /// <summary>The player has none.</summary>
        NeedToAdd,
        InStock,
        Chosen,

        /// <summary>Not looked at yet, or just taken along.</summary>
        None,
    }

    [Setting] private Match3StartingBonusType m_BonusType;
    [Setting] private SceneObject m_IconAvailable = null!;
    [Setting] private SceneObject m_IconUnavailable = null!;
    [Setting] private Button m_BonusButton = null!;
    [Setting] private Image m_slot = null!;
    [Setting] private Sprite m_slotSprite = null!;
    [Setting] private Sprite m_chosenSprite = null!;
    [Setting] private Sprite m_blockedSprite = null!;
    [Setting] private SceneObject m_ActiveBadge = null!;
    [Setting] private SceneObject m_InStockBadge = null!;
    [Setting] private SceneObject m_AddBadge = null!;
    [Setting] private Label m_InStockCountLabel = null!;

    private Match3StartingBonusState m_State = Match3StartingBonusState.None;

    /// <summary>The player has gone to the store for this booster.</summary>
    private bool isWanted;

    public Match3StartingBonusType BonusType => m_BonusType;

    /// <summary>The name under which level files speak of the booster.</summary>
    public BonusActivityModel.BonusType ActivityType => BonusActivityModel.BonusType.FirstInroductoryBonus + (int)m_BonusType;

    public bool IsAllowed => GameControllerBase.TutorialController.IsBonusAvailable(ActivityType);

    /// <summary>The player has touched the booster.</summary>
    public Action? Clicked { get; set; }

    private int Owned => SaveDataAtapter.Player.GetStartingBoosters(m_BonusType);

    /// <summary>Chooses the booster for the player, if there is one.</summary>
    public void Choose() => Set(IsAllowed && Owned > 0 ? Match3StartingBonusState.Chosen : m_State);

    /// <summary>Whether the player takes the booster along; the next level begins without a choice.</summary>
    public bool TakeChoice()
    {
        bool isChosen = m_State == Match3StartingBonusState.Chosen;
        if (isChosen)
            m_State = Match3StartingBonusState.None;
        return isChosen;
    }

    public void OnBonusClicked()
    {
        Clicked?.Invoke();
        switch (m_State)
        {
            case Match3StartingBonusState.Chosen:
                Tick(Match3StartingBonusState.InStock);
                break;
            case Match3StartingBonusState.InStock:
                Tick(Match3StartingBonusState.Chosen);
                break;
            case Match3StartingBonusState.NeedToAdd:
                isWanted = true;
                DialogAdapter.ShowBonusStoreDialog(Match3PurchaseableBonusItem.Of(m_BonusType));
                break;
        }
    }

    protected override void OnEnabled()
    {
        bool isAllowed = IsAllowed;
        m_IconAvailable.SetActive(isAllowed);
        m_IconUnavailable.SetActive(!isAllowed);
        m_BonusButton.Interactable = isAllowed;
        Set(!isAllowed ? Match3StartingBonusState.Blocked
            : Owned <= 0 ? Match3StartingBonusState.NeedToAdd

            // What was bought for this level is also meant to be used; what came along with it isn't.
            : isWanted || m_State == Match3StartingBonusState.Chosen ? Match3StartingBonusState.Chosen
            : Match3StartingBonusState.InStock);
        isWanted = false;
    }

    private void Tick(Match3StartingBonusState state)
    {
        Sound.Play("click_toggle");
        Set(state);
    }

    private void Set(Match3StartingBonusState state)
    {
        m_State = state;
        m_slot.Sprite = state switch
        {
            Match3StartingBonusState.Chosen => m_chosenSprite,
            Match3StartingBonusState.Blocked => m_blockedSprite,
            _ => m_slotSprite,
        };
        m_ActiveBadge.SetActive(state == Match3StartingBonusState.Chosen);
        m_InStockBadge.SetActive(state == Match3StartingBonusState.InStock);
        m_AddBadge.SetActive(state == Match3StartingBonusState.NeedToAdd);
        m_InStockCountLabel.Text = Owned.ToString();
    }
}
