namespace MatchGame;

/// <summary>A chip that gives extra turns, and flies to their counter with them.</summary>
public sealed class GameElementChipMovesView : GameElementBaseView
{
    [Setting] public Label m_levelText = null!;

    public GameElementChipMoves ChipMovesModel => (GameElementChipMoves)ElementModel;

    /// <summary>How many turns it gives.</summary>
    public int GetTurn => GameElementChipMoves.GetTurnCountByLevel(ChipMovesModel.Level);

    public override void Init()
    {
        m_Background.Sprite = ColorPictures.Of("chip_moves", ChipMovesModel.Color);
        m_levelText.Text = $"+{GetTurn}";
    }

    /// <summary>The turns count at once; the player sees them when the chip has landed. After the end of the level they are worth nothing.</summary>
    public override void Kill(CellView.KillEnemyParams request)
    {
        base.Kill(request);
        GameController level = GameControllerBase.Instance;
        if (level.State == GameController.GameState.FinishGame)
            return;
        int turns = GetTurn;
        TargetController counters = GameControllerBase.TargetController;
        level.AddBonusLogicTurn(turns);
        counters.AddChip(this);
        ReplaceKillTask(new(counters.GetChipTarget(), this, request, ElementModel.StatisticsKey, KillGameElementTaskType.FlyToTurn)
        {
            OnLanded = () =>
            {
                level.TurnLeftView += turns;
                counters.RemoveChip(this);
            },
        });
    }
}
