using Game.Cutscenes;
using Quarrowfall.Town.Land.Objects;
using Quests;

namespace Tutorials;

/// <summary>
/// Everything broken becomes whole before the player's eyes. That is in the newest district, unless other lessons have kept him until the next one opened.
/// Towns from before there was anything broken hear nothing of it.
/// </summary>
public sealed class RestoreAllDecoration : Base
{
    private const float Closeness = 3.4f, FlightTime = 2, LookTime = 3.4f;

    private bool isRestoring;

    protected internal override bool HoldsStory => isRestoring;

    /// <summary>What appears only by the story is left for the player.</summary>
    private IEnumerable<MapObject> Broken => map.MapObjectsController.Objects.Where(thing =>
        thing.broken && !thing.isAppearing && thing.possibleUpgrades.Length > 0 && thing.LocationId <= map.LocationsManager.CurrentLocationId);

    protected override IEnumerator<Wait> Run()
    {
        if (!Broken.Any())
            yield break;
        yield return Wait.Until(() => IsTownCalm);
        isRestoring = true;
        map.MapObjectsController.CancelMovingAndSelection();
        yield return GameScreen.Current.Hide();
        yield return Wait.For(Speak("Tutorial/tutorial_step_100.10"));
        map.mapPanZoom.ZoomTo(Closeness, map.LocationsManager.GetCameraPoint(Broken.Max(static thing => thing.LocationId)).Position, FlightTime);
        yield return Wait.Seconds(FlightTime);
        GameScreen.Current.SlideCounters(isShown: true);
        yield return CutsceneCaller.Restore(map, Broken);

        // With that the colours come back around the old tower.
        MapObject? ruins = map.MapObjectsController.FindExistingObject(ToDoList.Ruins);
        if (ruins != null)
            map.BuildReward(ruins.identifier, ruins.Cell, 1);
        yield return Wait.Seconds(LookTime);
        yield return GameScreen.Current.SlideCounters(isShown: false);
        yield return Wait.For(Speak("Tutorial/tutorial_step_100.30"));
    }

    protected internal override void Complete()
    {
        if (isRestoring)
            Tutorial.StartTutorial(Tutorial.Type.NewLocationStart);
    }

    private IEnumerator<Wait> Speak(string term) => Speak(CitizenName.Councillor, term);
}
