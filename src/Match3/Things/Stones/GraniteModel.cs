/*
 * Models granite that starts at Level2 and takes two drops to reach Level_Kill, where its view
 * refuses further hits.
 */
using static MatchGame.ElementAbilities;

namespace MatchGame;

public sealed class GraniteModel() : GameElementBase(Kind)
{
    public static ElementKind Kind { get; } = new(ElementType.Granite, static _ => new GraniteModel(), Touches | Hammered | Shakes)
    {
        Hammer = HammerBlow.HitsLikeBlast,
    };

    /// <summary>
    /// The view subtracts Level1 to get the picture's index, so Level1 gives 0 and Level2 gives 1.
    /// </summary>
    public enum GraniteLevels
    {
        Level_Kill,
        Level1,
        Level2,
    }

    public GraniteLevels Level { get; private set; } = GraniteLevels.Level2;

    public override string StatisticsKey => GameFieldControllerStatsKeyGenerator.GenerateKey(Level);

    public override bool FeelsMatch(GameElementColor.Color color) => Level == GraniteLevels.Level1;

    public void DropDownGraniteLevel()
    {
        if (Level > GraniteLevels.Level_Kill)
            Level--;
    }
}
