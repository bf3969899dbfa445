namespace MatchGame;

/// <summary>The boosters that the player can use during the level.</summary>
public sealed class BonusController : Component
{
    public enum BonusType
    {
        BombBonus,
        SwapBonus,
    }

    private BonusType? active;

    public void Activate(BonusType? type) => active = type;

    public bool IsActiveBonus(BonusType type) => active == type;

    /// <summary>Uses the active booster on a cell.</summary>
    public void SelectCell(CellView cell)
    {
        if (active == BonusType.BombBonus)
            MatchLogic.Instance.BombActivate(cell);
        active = null;
    }
}
