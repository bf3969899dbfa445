namespace MatchGame;

/// <summary>Shows a gun's lower charge.</summary>
public sealed class ReduceGunTask : BlowUpSuperCellTask
{
    public override void Run()
    {
        if (!m_taskOnPause)
            ReportAndComplete();
    }

    public override void ForceStop() => ReportAndComplete();
}
