namespace MatchGame;

/// <summary>Sand runs into a cell from the sand around it.</summary>
public sealed class SpawnSandTask(GameElementSandView sand, SandAnimationController.AnimationType type) : TaskBase
{
    private const float Seconds = 0.35f;

    /// <summary>Toward where the sand comes from, for each way in the order of the animations. From all sides it grows out of the middle.</summary>
    private static readonly Vector2[] Sources =
    [
        new(0, -1), new(-1, -1), new(1, -1), new(-1, 0), new(1, 0), new(0, 1), new(1, 1), new(-1, 1), new(0, 1), new(1, 0), new(-1, 0), new(0, -1), Vector2.Zero,
    ];

    /// <summary>How wide the sand comes in, for the four forms of a way: the more corners it joins, the wider.</summary>
    private static readonly float[] Fronts = [0.65f, 1, 0.65f, 0.3f];

    private readonly Vector2 flow = Sources[(int)type / Fronts.Length];
    private readonly float front = type < SandAnimationController.AnimationType.SandFullFill ? Fronts[(int)type % Fronts.Length] : 0;

    public override void Run()
    {
        GameControllerBase.EffectController.Show("sand_spread", sand.Node.WorldPosition);
        sand.ShowElement();

        // Over what it covers, whose layer is above its own.
        Node layer = sand.Node.Parent!;
        sand.Node.SetParent(GameControllerBase.EffectManager.m_effectsFieldRoot);
        Fill(0);
        m_currentLeg = Tween.Leg(sand, Seconds).OnUpdate(Fill).OnComplete(() =>
        {
            sand.Node.SetParent(layer);
            sand.HideContent();
            SandController.ShowBorders();
            Report();
        }).Start();
    }

    /// <summary>The sand's picture grows from the edge or the corner at which it comes in.</summary>
    private void Fill(float progress)
    {
        float grown = Easing.EaseOutQuad(progress), width = float.Lerp(front, 1, grown);
        Node picture = sand.m_Background.Node;
        picture.LocalPosition = new(flow * GameConfig.m_CellSpaceX / 2 * (1 - grown), 0);
        picture.LocalScale = new(flow.X == 0 ? width : grown, flow.Y == 0 ? width : grown, 1);
    }
}
