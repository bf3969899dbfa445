/*
 * Lets the goddess speak twice, flies to her statue, fades it out, rebuilds it in its own cell and
 * fades it in again; without a statue on the map nothing is said or shown.
 */
namespace Tutorials;

/// <summary>The goddess has had enough of being looked at, and puts on a disguise.</summary>
public sealed class GoddessHide : Base
{
    private const string Statue = "goddess";
    private const int Disguised = 2;
    private const float FlightTime = 2, FadeTime = 1.3f, LookTime = 2.3f;

    protected override IEnumerator<Wait> Run() => Perform(_ => Hide());

    private IEnumerator<Wait> Hide()
    {
        MapObject? goddess = map.MapObjectsController.FindExistingObject(Statue);
        if (goddess == null)
            yield break;
        yield return Wait.For(Speak(CitizenName.Goddess, "tutorial_goddess_1"));
        yield return Wait.For(Speak(CitizenName.Goddess, "tutorial_goddess_2"));
        map.mapPanZoom.ZoomTo(map.mapPanZoom.pinchMin, goddess.Cell.Position + goddess.Middle, FlightTime);
        yield return Wait.Seconds(FlightTime);
        // The waits let frames pass in which the statue can go, so it is checked again before each
        // use.
        if (goddess == null)
            yield break;
        goddess.Fade(1, 0, FadeTime);
        yield return Wait.Seconds(FadeTime);
        if (goddess == null)
            yield break;
        map.BuildReward(Statue, goddess.Cell, Disguised);
        goddess.Fade(0, 1, FadeTime);
        // The 2.3 seconds cover the 1.3 of the fade and leave one to look at the result.
        yield return Wait.Seconds(LookTime);
    }
}
