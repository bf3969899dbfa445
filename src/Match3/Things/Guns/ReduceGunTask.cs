namespace MatchGame;

/// <summary>Shows a gun's lower charge.</summary>
public sealed class ReduceGunTask : BlowUpSuperCellTask
{
    public override void Run() => ReportAndComplete();

    public override void ForceStop() => ReportAndComplete();
}
