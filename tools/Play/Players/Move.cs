using MatchGame;

namespace Quarrowfall.Play.Players;

/// <summary>What a player does with a turn: swaps an element with its neighbour, or taps a super element twice; then both cells are the same.</summary>
internal readonly record struct Move(CellView From, CellView To)
{
    public bool IsTap => From == To;

    /// <summary>How much it helps the level's goals at once, if the player has looked for that.</summary>
    public float Worth { get; init; }

    /// <summary>Everything that the board lets a player do now; a swap that makes no match may be among it.</summary>
    public static IEnumerable<Move> All()
    {
        foreach (CellView from in GameControllerBase.GameFieldController.FindCells(IsMovable))
        {
            if (from.Holds(GameElementBase.ElementType.Super))
                yield return new(from, from);
            foreach (CellView to in from.Neighbours().Where(to => IsAllowed(from, to)))
                yield return new(from, to);
        }
    }

    public void Make()
    {
        if (IsTap)
            MatchLogic.Instance.DoubleClickCell(From);
        else
            MatchLogic.Instance.Turn(From, To);
    }

    private static bool IsMovable(CellView cell) => cell.HasFreeElement() && cell.ElementView!.ElementModel.CanSelectable() && IsDry(cell);

    private static bool IsAllowed(CellView from, CellView to) => !to.CellModel.IsHole() && IsDry(to)
        && !GameControllerBase.BlockerController.IsCellUnderBlocker(to) && !GameControllerBase.FenceController.CheckFence(from, to)
        && from.ElementView!.ElementModel.CanSwapWith(to.HeldKind());

    private static bool IsDry(CellView cell) => GameControllerBase.TransporterController.IsCellWithLilyOrWithoutTransporter(cell);
}
