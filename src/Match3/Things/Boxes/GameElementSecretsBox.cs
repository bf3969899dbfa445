namespace MatchGame;

/// <summary>A coloured box that is matched like a chip and then shows what it holds.</summary>
public sealed class GameElementSecretsBox(ElementDescription description) : GameElementBase(ElementType.SecretsBox)
{
    public GameElementColor.Color BoxColor => description.m_containerColour;

    public override GameElementColor.Color GetColorForMatch() => BoxColor;

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(ElementType.SecretsBox, BoxColor);

    public override ElementDescription GetDescription() => description;
}
