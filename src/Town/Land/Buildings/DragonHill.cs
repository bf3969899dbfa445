using Quarrowfall.Town.Land.View;

namespace Quarrowfall.Town.Land.Buildings;

/// <summary>
/// The hill that snores. Once the story has raked it, it turns over and opens one eye, half: it is somebody's grandmother.
/// She does so again for whoever taps her, but nothing wakes her before the story does.
/// </summary>
public sealed class DragonHill : Component, IMapObjectPart
{
    /// <summary>The level at which she can be seen, still asleep.</summary>
    private const int Asleep = 1;

    /// <summary>Seconds from her appearance to the first movement, and those of turning over, in degrees from side to side.</summary>
    private const float BeforeTurning = 1.1f, TurningTime = 2;
    private const float Tilt = 4;
    private const int Rolls = 3;

    /// <summary>Seconds for which the eye stays open, at least, and when a dialogue goes on forever.</summary>
    private const float ShortLook = 1.6f, LongLook = 7, LongestLook = 60;
    private const float BeforeBlink = 1.2f, BlinkTime = 0.12f;

    /// <summary>Each letter of her snore comes so many seconds after the one before.</summary>
    private const float LetterGap = 0.5f;
    private const int Letters = 3;

    /// <summary>Heard from so far, in the town's units, with the height of the view as part of the way.</summary>
    private const float Loudest = 2.4f, Silent = 5.4f;

    /// <summary>Lies over the closed eye.</summary>
    [Setting] private SpriteRenderer eye = null!;
    [Setting] private ParticleSystem letters = null!;

    /// <summary>What falls off her when she moves.</summary>
    [Setting] private ParticleSystem leaves = null!;

    private MapObject hill = null!;
    /// <summary>Kept, because the hill's object is destroyed together with this.</summary>
    private Map map = null!;

    private bool isPeeping;

    private bool IsOpen => hill.Map.MapCellsController.IsOpen(hill.Cell);

    void IMapObjectPart.OnPlace(MapObject mapObject)
    {
        if (hill == mapObject)
            return;
        hill = mapObject;
        map = hill.Map;
        map.ObjectBuilt.Add(OnBuilt);
        map.ObjectTapped += OnTapped;
    }

    protected override void OnCreated()
    {
        eye.Enabled = false;
        foreach (Breath breath in Object.GetAllInChildren<Breath>(includeInactive: true))
            breath.BreathesOut += () => Run(Snore());
    }

    protected override void OnDestroyed()
    {
        if (map == null)
            return;
        map.ObjectBuilt.Remove(OnBuilt);
        map.ObjectTapped -= OnTapped;
    }

    private void OnBuilt(MapObject built)
    {
        if (built == hill && hill.CurrentLevel.level == Asleep)
            Run(TurnOver());
    }

    private void OnTapped(MapObject tapped)
    {
        if (tapped == hill && hill.CurrentLevel.level == Asleep && !isPeeping)
            Run(Peep(ShortLook));
    }

    private IEnumerator<Wait> TurnOver()
    {
        isPeeping = true;
        yield return Wait.Seconds(BeforeTurning);
        Node body = hill.CurrentLevel.Node;
        leaves.Play();
        Sound.Play("hill_turns");
        Tween.Value(TurningTime).Target(this)
            .OnUpdate(progress => body.LocalRotation = new(0, 0, Tilt * (1 - progress) * MathF.Sin(progress * MathF.Tau * Rolls / 2)))
            .OnFinal(() => body.LocalRotation = Vector3.Zero).Start();
        yield return Wait.Seconds(TurningTime);
        yield return Wait.For(Peep(LongLook));
    }

    /// <summary>The eye closes again when nobody talks to her any more.</summary>
    private IEnumerator<Wait> Peep(float seconds)
    {
        isPeeping = true;
        eye.Enabled = true;
        yield return Wait.Seconds(BeforeBlink);
        eye.Enabled = false;
        yield return Wait.Seconds(BlinkTime);
        eye.Enabled = true;
        yield return Wait.Seconds(seconds - BeforeBlink);
        yield return Wait.Until(static () => !Stage.Current.IsSpeaking, LongestLook);
        eye.Enabled = isPeeping = false;
    }

    private IEnumerator<Wait> Snore()
    {
        if (hill.CurrentLevel.level > Asleep || isPeeping || !IsOpen)
            yield break;
        float volume = Math.Clamp((Silent - DistanceOfView()) / (Silent - Loudest), 0, 1);
        if (volume > 0)
            Sound.Play("snore", volume);
        for (int i = 0; i < Letters; i++)
        {
            letters.Emit(1);
            yield return Wait.Seconds(LetterGap);
        }
    }

    private float DistanceOfView()
    {
        MapPanZoom view = hill.Map.mapPanZoom;
        return new Vector3(view.Position - hill.Cell.Position - hill.Middle, view.Pinch).Length();
    }
}
