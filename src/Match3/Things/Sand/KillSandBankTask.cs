namespace MatchGame;

/// <summary>A sand bank breaks, and its sand runs over the cell.</summary>
public sealed class KillSandBankTask(GameElementSandBankView bank, GameElementSandView sand) : HitTask(bank, "sandbank_melt", "SandBank")
{
    protected override void ShowResult()
    {
        bank.DestroyGameObject();
        OnTaskCompleted += ShowSand;
    }

    private void ShowSand()
    {
        if (sand == null || sand.IsGameObjectDestroy)
            return;
        sand.ShowElement();
        SandController.ShowBorders();
    }
}
