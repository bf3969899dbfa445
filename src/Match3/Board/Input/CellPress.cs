namespace MatchGame;

/// <summary>
/// A finger on a cell of the board, from when it goes down until it is lifted or something happens on the board. It begins as a tap, and is none any more
/// once it has left its cell or has looked at a super element.
/// </summary>
/// <param name="inHand">The booster that the player had armed when it began; it is meant for that one and for no other.</param>
/// <param name="mayDrag">The cell held something then that can be pulled out of it.</param>
internal sealed class CellPress(Touch touch, CellView cell, BonusBase? inHand, bool mayDrag)
{
    /// <summary>Sixtieths never add up exactly; without the margin the marks would come a step late.</summary>
    private const float Margin = 0.001f;

    public Touch Touch => touch;
    public CellView Cell => cell;

    /// <summary>The finger may still pull what the cell holds to a neighbour.</summary>
    public bool MayDrag => mayDrag && inHand == null && !GameControllerBase.BonusController.IsAnyBonusActive() && !cell.IsCellEmpty;

    /// <summary>For how long the finger has rested on a free board, in seconds.</summary>
    public float Duration { get; private set; }

    /// <summary>Whether it is a tap on the cell, lifted now.</summary>
    /// <param name="usual">How long the player's taps take. Slow hands hold everything as long as others do to see what a super element would reach.</param>
    public bool IsTap(float usual) => !HasLeft && !HasOnlyLooked(usual) && inHand == GameControllerBase.BonusController.Armed;

    /// <summary>While a lesson waits for a move, it is a tap all the same: slow hands couldn't go on otherwise.</summary>
    private bool HasOnlyLooked(float usual) => IsLooking && Duration > Math.Max(GameConfig.TimeToLook, 2 * usual) && !GameControllerBase.TutorialController.IsActivate;

    /// <summary>The finger was outside its cell.</summary>
    public bool HasLeft { get; private set; }

    /// <summary>The cell's super element shows what it would reach.</summary>
    public bool IsLooking { get; private set; }

    /// <summary>How far the finger is from the cell's centre.</summary>
    public Vector2 Offset => OffsetOf(touch, cell);

    /// <summary>How far the finger was from the cell's centre when it was last seen in the cell.</summary>
    public Vector2 LastInside { get; set; } = OffsetOf(touch, cell);

    public void Leave()
    {
        HasLeft = true;
        EndLook();
    }

    /// <summary>The finger rests for so much longer.</summary>
    public void Hold(float seconds)
    {
        Duration += seconds;
        if (!IsLooking && !HasLeft && Duration >= GameConfig.m_longTapTimer - Margin)
            IsLooking = GameControllerBase.SelectElementController.ShowReach(cell);
    }

    public void EndLook()
    {
        if (IsLooking)
            GameControllerBase.SelectElementController.HideReach();
        IsLooking = false;
    }

    private static Vector2 OffsetOf(Touch touch, CellView cell) => touch.PointIn(cell.Node.Parent!) - cell.Node.LocalPosition.AsVector2();
}
