namespace MatchGame;

/// <summary>An element falls into one portal and comes out of the other.</summary>
/// <param name="to">The cell to which the element already belongs.</param>
public sealed class TeleportObjectTask(PortalsController.TeleportDirection direction, CellView to, CellView from) : TaskBase
{
    /// <summary>Seconds for each half of the way.</summary>
    private const float Half = 0.029f;

    private readonly GameElementBaseView m_from = to.ElementView!;
    private readonly Node layer = to.ElementView!.Node.Parent!;
    private readonly Vector2 way = new(0, direction == PortalsController.TeleportDirection.FromInToOut ? -GameConfig.m_CellSpaceY : GameConfig.m_CellSpaceY);
    private readonly PortalView outOf = GameControllerBase.PortalsController.GetPortal(to.CellModel.m_row, to.CellModel.m_column)!;
    private readonly PortalView into = GameControllerBase.PortalsController.GetPortal(from.CellModel.m_row, from.CellModel.m_column)!;

    public override void Run()
    {
        SoundsAdapter.PlaySound("Teleport");
        m_from.Node.SetParent(into.m_root.Node);
        m_from.SwitchMovePreset("teleportIn");
        Vector2 start = new(m_from.Node.LocalPosition.X, m_from.Node.LocalPosition.Y);
        m_currentLeg = Tween.Leg(m_from, Half).OnUpdate(progress => MoveTo(start + way * progress)).OnComplete(ComeOut).Start();
    }

    private void ComeOut()
    {
        m_from.Node.SetParent(outOf.m_root.Node);
        MoveOut(0);
        m_currentLeg = Tween.Leg(m_from, Half).OnUpdate(MoveOut).OnComplete(() =>
        {
            m_from.Node.SetParent(layer);
            m_from.SwitchMovePreset("default");
            m_from.StartElasticMove();
            Report();
        }).Start();
    }

    /// <summary>The picture keeps up with its element: one that trails behind would be seen above the portal.</summary>
    private void MoveOut(float progress)
    {
        MoveTo(way * (progress - 1));
        m_from.StopElasticMove(isForce: true);
    }

    private void MoveTo(Vector2 point) => m_from.Node.LocalPosition = new(point, 0);
}
