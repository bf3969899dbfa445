using Quarrowfall.Town.Land.Prizes;

namespace Tutorials;

/// <summary>A heap of magic dust falls beside the tower, so that the player can look around in the shop.</summary>
public sealed class Dust : Base
{
    private const string Prize = "dust";
    private const int Least = 1000, Count = 250;
    private const float DropHeight = 4;

    /// <summary>From the middle of what the player sees when there is no tower.</summary>
    private static readonly Vector2 BesideTower = new(-1.5f, 0);

    protected override IEnumerator<Wait> Run()
    {
        yield return Wait.Until(() => IsTownCalm);
        new Reward(RewardName.dust, Least - State.Player.GameCurrency).Give();
        if (!map.Prizes.HasPrizeOnMap(Prize))
        {
            MapObject? tower = map.MapObjectsController.FindExistingObject("b_wonderTower");
            Vector2 place = (tower == null ? map.mapPanZoom.Position : tower.Cell.Position) + BesideTower;
            map.Prizes.CreatePrize<CurrencyPrize>(place + new Vector2(0, DropHeight), place, Prize).SetCount(Count);
        }
        yield return Wait.Until(() => !map.Prizes.HasPrizeOnMap(Prize));
    }
}
