/*
 * Spends a hammer on the touched cell and keeps the booster armed until the blow has ended. Do
 * lowers the count first and then hands MatchLogic a callback, through which Strike plays the
 * effect. When the effect is over, the booster is put away before MatchLogic hears that the strike
 * is done.
 */
using Quarrowfall.Match3.Effects.Blasts;

namespace MatchGame;

/// <summary>The hammer: destroys what one cell holds, without a turn. The player owns hammers beyond the level.</summary>
public sealed class BombBonus : BonusBase
{
    public override BonusController.BonusType Type => BonusController.BonusType.BombBonus;
    public override BonusActivityModel.BonusType ActivityType => BonusActivityModel.BonusType.SecondLevelBonus;
    protected override Match3PurchaseableBonusType? StoreType => Match3PurchaseableBonusType.Bomb;

    protected override int Owned { get => SaveDataAtapter.Player.Hammers; set => SaveDataAtapter.Player.Hammers = value; }

    /// <summary>Levels that teach the hammer see to it that the player has some.</summary>
    public override void Init()
    {
        // Raises the count but never lowers it: a player with 1 hammer gets 3, one with 5 keeps 5.
        if (GameControllerBase.TutorialController.IsRestoringBonusEveryLaunch(ActivityType))
            Count = Math.Max(Count, LeastInLesson);
        base.Init();
    }

    protected override void SayWhatToDo()
    {
        SoundsAdapter.PlaySound("TapHammer");
        GameControllerBase.BonusController.UpdateMessageBox("match3.bonuses.bomb_bonus.msg");
        GameControllerBase.TutorialController.ShowHammerTargets();
    }

    public override void Deactivate()
    {
        // Must be asked before the base call, which clears IsArmed; base.Init also comes through
        // here.
        if (IsArmed)
            GameControllerBase.TutorialController.ClearBombEffect();
        base.Deactivate();
    }

    public override void Do(CellView cell)
    {
        // A refused touch costs nothing and leaves the hammer armed.
        if (!cell.FeelsHammer() || SwapElementsController.IsLocked)
            return;
        Count--;
        TestAdapter.OnBombActiviateAction?.Invoke(cell);
        MatchLogic.Instance.BombActivate(cell, struck => Strike(cell, struck));
    }

    private void Strike(CellView cell, Action onStruck) => GameControllerBase.EffectManager.GetEffect<HammerEffect>()
        .Configuration(cell.Node, cell.CellModel.m_column, cell.CellModel.m_row, (column, row, power, _) =>
        {
            // The effect names the column first, GetCellView wants the row first. A missing or
            // empty cell is passed over.
            CellView? reached = GameControllerBase.GameFieldController.GetCellView(row, column);
            if (reached == cell)
                SoundsAdapter.PlaySound("BonusHammer");
            else if (reached != null && !reached.IsCellEmpty)
                reached.ElementView.PushAway(cell.Node.WorldPosition, power);
        }).Play(() =>
        {
            Deactivate();
            AnalyticsAdapter.AddUseBombBonys();
            onStruck();
        });
}
