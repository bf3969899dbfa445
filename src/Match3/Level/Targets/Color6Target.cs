namespace MatchGame;

/// <summary>Chips of one colour.</summary>
public sealed class Color6Target(GameElementColor.Color color, int quantity)
    : TargetBase(Type.Color6, quantity, GameFieldControllerStatsKeyGenerator.GenerateKey(color))
{
    public GameElementColor.Color Color => color;

    /// <summary>A chip of the colour as it looks in this level.</summary>
    public override Sprite? Icon =>
        Resources.Load<Sprite>($"Textures/Targets/resource_color6_{color.ToString().ToLowerInvariant()}{(int)GameController.Level.LevelOf(color)}_target");
}
