namespace MatchGame;

/// <summary>A sand bank breaks, and its sand runs over the cell.</summary>
public sealed class KillSandBankTask(GameElementSandBankView bank, GameElementSandView sand) : HitTask(bank, "sandbank_melt", "SandBank")
{
    private const float RiseTime = 0.15f;

    /// <summary>As flat as the jar has sunk.</summary>
    private static readonly Vector3 Sunk = new(1, 0.2f, 1);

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
        sand.m_Background.Node.LocalScale = Sunk;
        Tween.Scale(sand.m_Background, RiseTime).To(Vector3.One).Ease(Easing.EaseOutQuad).OnComplete(SandController.ShowBorders).Start();
    }
}
