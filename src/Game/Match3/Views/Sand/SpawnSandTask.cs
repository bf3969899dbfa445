namespace MatchGame;

/// <summary>Sand runs into a cell from the sand around it.</summary>
/// <param name="flow">Toward where the sand comes from; none when it comes from all sides.</param>
public sealed class SpawnSandTask(GameElementSandView sand, Vector2 flow) : TaskBase
{
    private const float Seconds = 0.35f;

    public override void Run()
    {
        if (m_taskOnPause)
            return;
        GameControllerBase.EffectController.Show("sand_spread", sand.Node.WorldPosition);
        sand.ShowElement();
        Fill(Vector2.Zero);
        BoardTween.Start(sand.Object, ID, Vector2.Zero, Vector2.One, Seconds, Fill, () =>
        {
            sand.HideContent();
            SandController.ShowBorders();
            Report();
        });
    }

    /// <summary>The sand's picture grows from the edge or the corner at which it comes in.</summary>
    private void Fill(Vector2 progress)
    {
        float grown = Easing.EaseOutQuad(progress.X);
        Node picture = sand.m_Background.Node;
        picture.LocalPosition = new(flow * GameConfig.m_CellSpaceX / 2 * (1 - grown), 0);
        picture.LocalScale = new(flow.X == 0 && flow.Y != 0 ? 1 : grown, flow.Y == 0 && flow.X != 0 ? 1 : grown, 1);
    }

    public override void ForceStop() => BoardTween.Complete(ID);
}
