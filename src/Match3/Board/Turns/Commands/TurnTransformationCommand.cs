namespace MatchGame;

/// <summary>After a won level: each turn left over turns an element into a super element. The counter counts them down, faster and faster.</summary>
public sealed class TurnTransformationCommand : BaseCommand
{
    /// <summary>Seconds between the first two, how much shorter each further pause is, and the shortest.</summary>
    private const float FirstPause = 0.24f, Hurry = 0.9f, ShortestPause = 0.07f;

    protected override void OnPlay()
    {
        GenerateSuperCells(GameControllerBase.Instance.TurnsLeftLogic);
        FinishCommand();
    }

    private static void GenerateSuperCells(int count)
    {
        float delay = 0, pause = FirstPause;
        for (int i = 0; i < count; i++)
        {
            CellView? cell = FindCellToPlaceSuperCell();
            if (cell == null)
                continue;
            GameElementBaseView old = cell.ElementView!;
            cell.EmptyCell(KillBy.TurnTransform, false);
            if (old.KillTask is { } killTask)
                GameControllerBase.TaskManager.RemoveTask(killTask.ID);

            SuperElementType type = GameConfig.SuperCellsTypes[Rand.Logic.Next(0, GameConfig.SuperCellsTypes.Length)];
            GameElementBaseView super = SuperCells.Make(type, cell.CellModel.m_row, cell.CellModel.m_column);
            super.HideElement();
            cell.ElementView = super;
            GameControllerBase.TaskManager.AddTask(new SpawnSuperCellOnEndTask(old, super, i, delay));
            delay += pause;
            pause = MathF.Max(pause * Hurry, ShortestPause);
        }
    }

    /// <summary>Draws places until one fits; gives up after as many draws as there are places.</summary>
    private static CellView? FindCellToPlaceSuperCell()
    {
        GameFieldController board = GameControllerBase.GameFieldController;
        for (int tries = board.m_rows * board.m_columns; tries >= 0; tries--)
        {
            CellView cell = board[Rand.Logic.Next(0, board.m_rows), Rand.Logic.Next(0, board.m_columns)];
            if (cell.HasFreeElement() && cell.TakesStar())
                return cell;
        }
        return null;
    }
}
