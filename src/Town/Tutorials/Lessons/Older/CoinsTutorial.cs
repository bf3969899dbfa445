using Quarrowfall.Town.Land.Prizes;

namespace Tutorials;

/// <summary>The first pile of coins falls from the sky, and lies there until the player has found out what to do with it.</summary>
public sealed class CoinsTutorial : Base
{
    private const string Prize = "coins", Quest = "loc00q03";
    private const int Count = 200;
    private const float DropHeight = 4, DropTime = 0.3f;

    protected override IEnumerator<Wait> Run()
    {
        yield return Wait.Until(() => Story.GetQuestCompleteTotalCount(Quest) > 0 && IsTownCalm);
        if (map.Prizes.HasPrizeOnMap(Prize))
            yield break;
        yield return Wait.For(SpeakUp(CitizenName.Councillor, "tutorial_coins_1", Resources.Load<Sprite>("ui/icon_coin")));
        Vector2 place = map.mapPanZoom.Position;
        CurrencyPrize coins = map.Prizes.CreatePrize<CurrencyPrize>(place + new Vector2(0, DropHeight), place, Prize);
        coins.SetCount(Count);
        coins.autoCollectTime = 0;
        yield return Wait.Seconds(DropTime);
    }
}
