namespace MatchGame;

/// <summary>The boosters that the player can use during the level. At most one of them is armed; it gets the cells that the player touches.</summary>
public sealed class BonusController : Component
{
    public enum BonusType
    {
        BombBonus,
        SwapBonus,
    }

    [Setting] public BonusBase[] m_bonuses = [];

    /// <summary>Says what the armed booster waits for.</summary>
    [Setting] public Label m_messageBox = null!;

    /// <summary>The strip on which it stands.</summary>
    [Setting] private OpacityGroup message = null!;

    /// <summary>The booster in the player's hand; none most of the time.</summary>
    public BonusBase? Armed => Array.Find(m_bonuses, static bonus => bonus.IsArmed);

    /// <summary>A level begins: its settings say which boosters it has.</summary>
    public void Prepare() => Array.ForEach(m_bonuses, static bonus => bonus.Init());

    /// <summary>A booster is taken in hand: all others are put away.</summary>
    public void Activate(BonusBase armed)
    {
        GameControllerBase.SwapElementsController.CancelClick();
        foreach (BonusBase bonus in m_bonuses)
            if (bonus != armed && bonus.IsArmed)
                bonus.Deactivate();
    }

    public bool IsAnyBonusActive() => Armed != null;

    public bool IsActiveBonus(BonusType type) => Armed != null && Armed.Type == type;

    /// <summary>Puts the armed booster away, unless it strikes already. Answers whether there was one.</summary>
    public bool PutAway()
    {
        bool wasArmed = Armed != null;
        if (Armed != null && !MatchLogic.Instance.IsActive)
            Armed.PutAway();
        return wasArmed;
    }

    /// <summary>The player has touched a cell while a booster is armed.</summary>
    public void SelectCell(CellView cell)
    {
        if (Armed != null && !cell.CellModel.IsHole())
            Armed.Do(cell);
    }

    /// <summary>Shows a term's text; none hides the line, which keeps its words until it has gone.</summary>
    public void UpdateMessageBox(string term)
    {
        if (term != "")
            m_messageBox.Term = term;
        message.ShowSoftly(term != "");
    }

    /// <summary>Whatever window it was: it may have sold or given some.</summary>
    protected override void OnEnabled() => DialogsManager.SomeWindowClosed.Add(ShowCounts);

    protected override void OnDisabled() => DialogsManager.SomeWindowClosed.Remove(ShowCounts);

    private void ShowCounts(string closedWindow) => Array.ForEach(m_bonuses, static bonus => bonus.ShowCount());

    public void Clear() => Array.ForEach(m_bonuses, static bonus => bonus.Deactivate());
}
