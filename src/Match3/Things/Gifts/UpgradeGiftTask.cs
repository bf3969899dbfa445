namespace MatchGame;

/// <summary>A gift has its turn in a batch: it changes when the task completes, and nothing waits for how that looks.</summary>
public sealed class UpgradeGiftTask : KillGameElementTask
{
    public override void Run() => Complete();
}
