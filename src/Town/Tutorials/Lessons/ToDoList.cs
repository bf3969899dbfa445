using Quarrowfall.Town.Land.Prices;

namespace Tutorials;

/// <summary>The player makes something broken whole himself. Who lacks the dust or the statues isn't bothered.</summary>
public sealed class ToDoList : Suggestion
{
    public const string Ruins = "b_wonderTower_ruins";

    public const string Invitation = "Tutorial/tutorial_step_135.10";

    private const string Statue = "d_statue_stone_broken";
    private const int LeastStatues = 2;
    private const float Closeness = 2.8f, FlightTime = 2;

    protected override IEnumerator<Wait> Run()
    {
        MapObject? ruins = map.MapObjectsController.FindExistingObject(Ruins);
        MapObject[] statues = [.. map.MapObjectsController.Objects.Where(thing => thing.identifier == Statue && thing.LocationId <= map.LocationsManager.CurrentLocationId)];
        if (ruins == null || statues.Length < LeastStatues)
            yield break;
        MapObject statue = statues.MinBy(thing => Vector2.Distance(thing.Cell.Position, ruins.Cell.Position))!;
        if (State.Player.GameCurrency < GameMapObjectsConfig.Instance.GetCost(statue.possibleUpgrades[0], 1, CostType.Build)!.Currency.Cost)
            yield break;
        while (map.MapObjectsController.Objects.Contains(statue))
        {
            yield return Wait.For(Suggest(Invitation, () =>
            {
                map.mapPanZoom.ZoomTo(Closeness, statue.Cell.Position, FlightTime);
                PointAt(statue);
                Explain(CitizenName.Councillor, Invitation);
            }, () => statue == null || Selected == statue));
            if (statue == null || Selected != statue)
                yield break;
            yield return Wait.For(HintWhile(() => statue != null && Selected == statue, () =>
                Explain(CitizenName.Councillor, "Tutorial/tutorial_step_135.20", GameScreen.Current.PlaceOf(HudPart.FirstForm), PictureOf(statue))));
        }
        yield return Wait.Seconds(FlightTime);
        yield return Wait.For(SpeakUp(CitizenName.Councillor, "Tutorial/tutorial_step_135.04"));
    }
}
