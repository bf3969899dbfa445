using Game.Cutscenes;

namespace Tutorials;

/// <summary>
/// Everything broken becomes whole before the player's eyes. That is in the newest district, unless other lessons have kept him until the next one opened.
/// Towns from before there was anything broken hear nothing of it.
/// </summary>
public sealed class RestoreAllDecoration : Base
{
    private const float Closeness = 3.4f, FlightTime = 2, LookTime = 3.4f;

    private bool wasDue;

    /// <summary>What appears only by the story is left for the player.</summary>
    private IEnumerable<MapObject> Broken => map.MapObjectsController.Objects.Where(thing =>
        thing.broken && !thing.isAppearing && thing.possibleUpgrades.Length > 0 && thing.LocationId <= map.LocationsManager.CurrentLocationId);

    /// <summary>With it the colours come back around the old tower. As long as it is grey, something is still to be done.</summary>
    private MapObject? GreyRuins => map.MapObjectsController.Objects.FirstOrDefault(static thing => thing.identifier == ToDoList.Ruins && thing.CurrentLevel.level == 0);

    protected override IEnumerator<Wait> Run()
    {
        wasDue = Broken.Any() || GreyRuins != null;
        if (wasDue)
            yield return Wait.For(Perform(Restore));
    }

    private IEnumerator<Wait> Restore(Turn turn)
    {
        map.MapObjectsController.CancelMovingAndSelection();
        byte district = map.LocationsManager.CurrentLocationId;
        if (Broken.MaxBy(static thing => thing.LocationId) is var example && example != null)
        {
            yield return Wait.For(Speak(CitizenName.Councillor, "Tutorial/tutorial_step_100.10", example.CurrentLevel.Portrait));
            district = example.LocationId;
        }
        map.mapPanZoom.ZoomTo(Closeness, map.LocationsManager.GetCameraPoint(district).Position, FlightTime);
        yield return Wait.Seconds(FlightTime);
        turn.Bring(HudPart.Prestige);
        yield return CutsceneCaller.Restore(map, Broken);
        MapObject? ruins = GreyRuins;
        if (ruins != null)
            State.Player.SaveTogether(() =>
            {
                map.BuildReward(ruins.identifier, ruins.Cell, 1);

                // From now on nothing tells any more that something was to be done.
                Tutorial.CompleteSomeTutorials(Tutorial.Type.RestoreAllDecoration);
            });
        yield return Wait.Seconds(LookTime);
        turn.PutAway(HudPart.Prestige);
        yield return Wait.For(Speak(CitizenName.Councillor, "Tutorial/tutorial_step_100.30"));
    }

    protected internal override void Complete()
    {
        if (wasDue)
            Tutorial.StartTutorial(Tutorial.Type.NewLocationStart);
        else
            Tutorial.CompleteSomeTutorials(Tutorial.Type.NewLocationStart);
    }
}
