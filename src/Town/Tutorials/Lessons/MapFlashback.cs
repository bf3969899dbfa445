using Citizens;
using Quarrowfall.Town.Land.Locations;

namespace Tutorials;

/// <summary>How the curse came over the town. Who was interrupted here only hears the end of it, or all if he hasn't met the warlock yet.</summary>
public sealed class MapFlashback : Base
{
    /// <summary>Seconds in which the haze covers the town, and in which it clears again.</summary>
    private const float HazeTime = 4.25f;

    private const float DarknessStep = 0.3f, NearZoom = 2.8f, WideZoom = 4.6f;

    /// <summary>How loud other sounds are while the warlock is there, and his own beside them.</summary>
    private const float Hush = 0.1f, OverHush = 4;

    /// <summary>Seconds for which smoke and sparks stay where he has appeared.</summary>
    private const float AppearanceTime = 5;

    /// <summary>Seconds after which nobody waits any more for him to arrive.</summary>
    private const float LongestWalk = 8;

    /// <summary>The mark in the player's state that he knows who it was.</summary>
    private const string WarlockKnown = "warlock";

    private static readonly Cell Square = new(49, 47);

    /// <summary>Over the square, towards the fountain.</summary>
    private static readonly NavCell[] WayOfTheWarlock = [.. Enumerable.Range(0, 6).Select(static step => new NavCell(93, 103 - step))];

    /// <summary>Where the councillor awaits him, before the fountain.</summary>
    private static readonly NavCell PlaceOfTheCouncillor = new(95, 96);

    /// <summary>Everybody else dances behind the fountain.</summary>
    private static readonly Vector2 DanceFloor = new Cell(53, 52).Position;

    protected override IEnumerator<Wait> Run() => Perform(_ => LookBack());

    private IEnumerator<Wait> LookBack()
    {
        if (!map.MapArrangementActionsController.IsFlashback && !State.Player.GetFlagValues(WarlockKnown))
        {
            yield return Wait.For(MapIntro.LeadBack(map));
            yield return Wait.Call(static open => MapIntro.Clouds.CloudsOut(open, applyTouchLocker: true, applyWindowsLocker: true));
        }
        if (map.MapArrangementActionsController.IsFlashback)
        {
            try
            {
                yield return Wait.For(DialogWithWarlock());
                State.Player.SetFlagValue(WarlockKnown, true);
                State.Player.Save();
                yield return Wait.For(DarkCaseAnimation());
            }
            finally
            {
                Sound.EffectsVolume = 1;
                SoundController.SwitchSoundEnvirounmentToTown();
            }
        }
        Cell darkness = map.LocationsManager.GetCameraPoint((byte)(map.LocationsManager.CurrentLocationId + GameLocationsManager.LocationStep));
        yield return Wait.For(Say(
            new(CitizenName.Councillor, "Tutorial/tutorial_step_20.50") { Zoom = new(Square.X, Square.Y, NearZoom, 1) },
            new(CitizenName.Councillor, "Tutorial/tutorial_step_20.60") { HidePreviousMessages = true, Zoom = new(darkness.X, darkness.Y, WideZoom, 1) },
            new(CitizenName.Councillor, "Tutorial/tutorial_step_20.70") { HidePreviousMessages = true }));
    }

    /// <summary>The whole town dances, and the councillor waits before the fountain.</summary>
    internal static void BeginDance(Map map)
    {
        ScenarioCitizen? councillor = map.Get<SpecialCitizensController>()!.Citizens.GetOrCreateCitizenByName(CitizenName.Councillor);
        Crowd.Dance(map, DanceFloor);
        if (councillor != null)
            councillor.MoveLogic.GoToMeeting([PlaceOfTheCouncillor], MinionDirection.SouthEast);
    }

    private IEnumerator<Wait> DialogWithWarlock()
    {
        yield return Wait.For(Say(new DialogMessage(CitizenName.Councillor, "Tutorial/tutorial_step_20.20") { Zoom = new(Square.X, Square.Y, NearZoom, 1) }));
        ScenarioCitizen? warlock = map.Get<SpecialCitizensController>()!.Citizens.GetOrCreateCitizenByName(CitizenName.Warlock);

        // Everything holds its breath until the haze has gone; only he is heard.
        Sound.EffectsVolume = Hush;
        SoundController.SwitchSoundEnvironmentToTownDestroy();
        Sound.Play("antagonist", OverHush);
        if (warlock != null)
        {
            ShowAppearance(WayOfTheWarlock[0]);
            warlock.MoveLogic.GoToMeeting(WayOfTheWarlock, MinionDirection.SouthWest);
            yield return Wait.Until(() => warlock == null || warlock.MoveModel.State != MinionMoveModel.MoveState.Meeting, LongestWalk);
        }
        yield return Wait.For(Say(
            new(CitizenName.Councillor, "Tutorial/tutorial_step_20.30"),
            new(CitizenName.Warlock, "Tutorial/tutorial_step_20.40")));
    }

    private void ShowAppearance(NavCell place)
    {
        SceneObject smoke = Resources.Load<SceneObject>("town/effects/warlock")!.Clone(map.Node);
        smoke.Node.WorldPosition = new(place.Position, 0);
        Tween.Delay(AppearanceTime, smoke.Destroy).Target(smoke).Start();
    }

    /// <summary>Purple haze covers the town; when it clears the houses are ruins, and the darkness takes what lies around them.</summary>
    private IEnumerator<Wait> DarkCaseAnimation()
    {
        SceneObject haze = Resources.Load<SceneObject>("Prefabs/DarkCase")!.Clone(FlyingPrize.Sky);
        try
        {
            map.mapPanZoom.ZoomTo(WideZoom, Square.Position, 2);
            Sound.Play("purple_haze", OverHush);
            yield return Wait.Seconds(HazeTime);
            map.MapArrangementActionsController.LoadTownDestruction();
            yield return Wait.Seconds(HazeTime);
            Sound.EffectsVolume = 1;
            for (int closed = 1; map.MapArrangementActionsController.CloseLocation(closed); closed++)
            {
                Sound.Play("evil_spread");
                yield return Wait.Seconds(DarknessStep);
            }
        }
        finally
        {
            haze.Destroy();
        }
    }
}
