namespace MatchGame;

/// <summary>One booster of the board's panel: a button with a count. A click arms it, another one puts it away.</summary>
public abstract class BonusBase : Component, IPointerClick
{
    [Setting] public Label m_countText = null!;

    /// <summary>The badge with the count, and the one that takes its place when a click buys more.</summary>
    [Setting] private SceneObject count = null!, add = null!;

    /// <summary>Shines while the booster is armed.</summary>
    [Setting] public OpacityGroup m_IconEffect = null!;

    public abstract BonusController.BonusType Type { get; }

    /// <summary>The name under which level files say whether a level has the booster.</summary>
    public abstract BonusActivityModel.BonusType ActivityType { get; }

    /// <summary>How many the player has at least in a level that gives some of the booster.</summary>
    protected const int LeastInLesson = 3;

    /// <summary>What the store calls the booster; null when it can't be bought.</summary>
    protected virtual Match3PurchaseableBonusType? StoreType => null;

    /// <summary>Where the count is kept.</summary>
    protected abstract int Owned { get; set; }

    public int Count
    {
        get => Owned;
        set
        {
            Owned = value;
            ShowCount();
        }
    }

    public bool IsArmed { get; private set; }

    /// <summary>A level begins.</summary>
    public virtual void Init()
    {
        Object.SetActive(GameControllerBase.TutorialController.IsBonusAvailable(ActivityType));
        Deactivate();
        ShowCount();
    }

    /// <summary>Whoever is in a hurry clicks while the board is still busy, and at once again.</summary>
    void IPointerClick.OnPointerClick(Touch touch)
    {
        if (SwapElementsController.IsLocked)
            touch.ForgoClick();
        else if (!touch.IsSecondClick)
            Activate();
    }

    /// <summary>Takes it in hand, or puts it away.</summary>
    public void Activate()
    {
        if (SwapElementsController.IsLocked)
            return;
        if (IsArmed)
        {
            PutAway();
            return;
        }
        if (Count <= 0)
        {
            if (StoreType is { } offer)
                DialogAdapter.ShowBonusStoreDialog(offer);
            return;
        }
        GameControllerBase.BonusController.Activate(this);
        SetArmed(true);
        SayWhatToDo();
    }

    /// <summary>The player has it in hand now.</summary>
    protected abstract void SayWhatToDo();

    /// <summary>The player doesn't want to use it after all.</summary>
    public void PutAway()
    {
        SoundsAdapter.PlaySound("ClickAllButton");
        Deactivate();
    }

    public virtual void Deactivate()
    {
        if (IsArmed)
            GameControllerBase.BonusController.UpdateMessageBox("");
        SetArmed(false);
    }

    /// <summary>Uses the armed booster on a cell.</summary>
    public abstract void Do(CellView cell);

    /// <summary>An empty booster invites to buy more.</summary>
    public void ShowCount()
    {
        bool sells = Count <= 0 && StoreType is not null;
        m_countText.Text = Count.ToString();
        count.SetActive(!sells);
        add.SetActive(sells);
    }

    private void SetArmed(bool armed)
    {
        IsArmed = armed;
        m_IconEffect.ShowSoftly(armed);
    }
}
