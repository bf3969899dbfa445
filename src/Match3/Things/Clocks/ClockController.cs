using static MatchGame.GameElementClock;

namespace MatchGame;

/// <summary>Lets clocks that have come to twelve put their elements on the board, in place of chips, and start again.</summary>
public sealed class ClockController : Component, IEndOfTurnMove
{
    private ElementQuantity[] whiteSpawns = [], blackSpawns = [];

    private static List<CellView> Clocks => GameControllerBase.GameFieldController.FindCells(static cell => cell.Holds(ElementType.Clock));

    private static List<CellView> FullClocks => Clocks.FindAll(static cell => ViewOf(cell).ClockModel.LogicState == ClockState.Twelve);

    public bool CanMove => FullClocks.Count > 0;

    public void Init(ElementQuantity[]? white, ElementQuantity[]? black) => (whiteSpawns, blackSpawns) = (white ?? [], black ?? []);

    /// <summary>What a clock makes; it shows it in the middle of its dial.</summary>
    public ElementQuantity SpawnOf(ClockType type) => (type == ClockType.White ? whiteSpawns : blackSpawns)[0];

    /// <summary>The black clocks go on by themselves.</summary>
    public static void MoveArrows() => Clocks.ForEach(static cell => ViewOf(cell).MoveArrow());

    public void Move(Action onComplete)
    {
        List<CellView> chips = ChipConversion.FindChips();
        foreach (CellView cell in FullClocks)
        {
            ElementQuantity spawn = SpawnOf(ViewOf(cell).ClockModel.Type);
            for (int i = Math.Min(spawn.Quantity, chips.Count); i > 0; i--)
            {
                (GameElementBaseView old, GameElementBaseView created) = ChipConversion.Replace(cell, chips.TakeRandom()!, spawn.Description);
                GameControllerBase.TaskManager.AddTask(new ClockConvertTask(cell, old, created));
            }
            ViewOf(cell).ResetClock();
        }
        GameControllerBase.TaskManager.ProcessTask(onComplete);
    }

    private static GameElementClockView ViewOf(CellView cell) => (GameElementClockView)cell.ElementView!;
}
