using Quarrowfall.Town.Land.Gardens;
using Quarrowfall.Town.Land.Prizes;

namespace Tutorials;

/// <summary>A building has made something for the first time: how the player comes by it.</summary>
public sealed class RewardHouses : Suggestion
{
    public const string Invitation = "Tutorial/tutorial_step_130.10";

    private const string Praise = "Tutorial/tutorial_step_130.30";

    private const float FlightTime = 1;

    protected override IEnumerator<Wait> Run()
    {
        MapObject? building = map.MapObjectsController.Objects.FirstOrDefault(static known => known.Popups.IsPopupVisible<InformerGarden>());
        if (building == null)
            yield break;
        PrizeBuilding garden = building.Object.Get<PrizeBuilding>()!;
        yield return Wait.For(Suggest(Invitation, () =>
        {
            // Another one each time: the bubble comes and goes.
            Node bubble = building.Popups.GetOrCreatePopup<InformerGarden>().Node;
            map.mapPanZoom.ZoomTo(map.mapPanZoom.Pinch, new(bubble.WorldPosition.X, bubble.WorldPosition.Y), FlightTime);
            Explain(CitizenName.Councillor, Invitation, bubble);
        }, () => building == null || !garden.IsReadyToDrop, building.Popups.IsPopupVisible<InformerGarden>));
        Prize? prize = map.Prizes.Of(building);

        // He knows now, even if he leaves before he has read the praise.
        if (prize != null)
            new Hint(Invitation).Settle();
        yield return Wait.For(Suggest(Praise, () => Explain(CitizenName.Councillor, Praise, prize!.Node), () => prize == null));
    }
}
