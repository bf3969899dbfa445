namespace Quarrowfall.Match3.Effects.Flights;

/// <summary>The shadow of something that flies over the board. Beside the board's cells there is only sky, and nothing that it could fall on.</summary>
public sealed class FlightShadow : Component
{
    [Setting] private OpacityGroup shade = null!;

    /// <summary>None in the scene in which effects are made; there the ground has no end.</summary>
    private GameFieldController? board;

    protected override void OnEnabled() => board = GameControllerBase.GameFieldController;

    protected override void OnLateUpdate() => shade.Alpha = board == null ? 1 : board.GroundAt(Node.WorldPosition);
}
