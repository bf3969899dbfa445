namespace MatchGame;

/// <summary>The hammer booster strikes one cell.</summary>
public sealed class HummerBonusCommand(CellView cell) : BaseCommand(isNeedRunTasks: true)
{
    private readonly BlockerController blockers = GameControllerBase.BlockerController;

    protected override void OnPlay()
    {
        bool isUnderBlocker = blockers.IsCellUnderBlocker(cell);
        switch (cell.HeldKind())
        {
            case ElementType.Super:
                blockers.ChangeBlockersLevelsByBomb(cell, true);
                if (!isUnderBlocker)
                    GameControllerBase.StarBonusController.CalculateReward(cell, null);
                break;
            case ElementType.Weight or ElementType.StarBonus or ElementType.Bear when !isUnderBlocker:
                cell.TryKillCarpet(new(cell.CellModel.m_row, cell.CellModel.m_column));
                break;
            case ElementType.Granite or ElementType.Diamond or ElementType.MultilevelStone or ElementType.Crowd:
                blockers.ChangeBlockersLevels(cell, KillBy.BombBonus, false);
                break;
            default:
                if (IsMatchable(cell))
                    TouchNeighbours();
                blockers.ChangeBlockersLevelsByBomb(cell, false);
                break;
        }
        GameControllerBase.FenceController.TryKillFence(cell);
        ShowChanges(() =>
        {
            GameControllerBase.GameFieldController.DeleteAllVisualStates();
            Complete();
        });
    }

    private static bool IsMatchable(CellView cell) => cell.IsColoredCrystalBall()
        || cell.HeldKind() is ElementType.Color6 or ElementType.Paw or ElementType.ChipMoves or ElementType.Flower;

    /// <summary>What stands beside the cell feels the blow as it feels a match.</summary>
    private void TouchNeighbours()
    {
        TouchController touches = GameControllerBase.TouchController;
        touches.CreateWaitTouchesAroundCells(cell, TouchController.TouchType.TouchByBombBonus, []);
        touches.StartWaitTouches();
    }
}
