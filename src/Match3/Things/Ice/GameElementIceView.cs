namespace MatchGame;

/// <summary>Ice around an element, which stays in it until the last layer has melted.</summary>
public sealed class GameElementIceView : LayeredElementView
{
    /// <summary>Where the frozen element is, under the ice's own picture.</summary>
    [Setting] public Node m_viewRoot = null!;

    private GameElementBaseView m_controlledObject = null!;
    private Node m_controlledObjectRoot = null!;

    public IceModel IceModel => (IceModel)ElementModel;

    public override void Init() => ShowLevel(IceModel.Level);

    public void ShowLevel(IceModel.IceLevels level) => ShowLevel(level - IceModel.IceLevels.Level1);

    /// <summary>Freezes the element of a cell and takes its place.</summary>
    public void ControlObject(CellView cell)
    {
        m_controlledObject = cell.ElementView!;
        IceModel.ControlColor = m_controlledObject.ElementModel.GetColorForMatch();
        cell.ElementView = this;
        m_controlledObjectRoot = m_controlledObject.Node.Parent!;
        m_controlledObject.Node.SetParent(m_viewRoot);
        m_controlledObject.StopElasticMove(isForce: true);
        m_controlledObject.OnObjectAcquired();
    }

    public override bool TryKill(CellView.KillEnemyParams request)
    {
        CountAsDestroyed();
        IceModel.DropDownLevel();
        if (IceModel.Level == IceModel.IceLevels.Kill)
        {
            CellOf(request).ElementView = m_controlledObject;
            m_controlledObject.OnObjectReleased(request.Row, request.Column);
        }
        else
        {
            CountOnBoard();
        }
        ShowOnlyHit(new DowngradeIceTask(this), request);
        return false;
    }

    /// <summary>Puts the element back where it was before it froze. The board's rules had it back with the last hit.</summary>
    public void ReleaseObject()
    {
        if (m_controlledObject == null)
            return;

        Vector3 seen = m_controlledObject.Node.WorldPosition;

        // The ice may still be trembling from an earlier hit, which the element must not take along.
        m_controlledObject.Node.SetParent(m_controlledObjectRoot, keepWorldPlace: false);
        m_controlledObject.Node.WorldPosition = Node.WorldPosition;
        if (m_controlledObject.m_ElementMove != null)
            m_controlledObject.m_ElementMove.StartMoveFrom(seen);
    }
}
