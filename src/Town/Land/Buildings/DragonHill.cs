using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Land.View;

namespace Quarrowfall.Town.Land.Buildings;

/// <summary>
/// The hill that snores: somebody's grandmother. The story's scenes lead her out of her sleep; until the last of them she opens one eye, half, for whoever taps her.
/// </summary>
public sealed class DragonHill : Component, IMapObjectPart
{
    /// <summary>The level at which she can be seen, still asleep.</summary>
    private const int Asleep = 1;

    /// <summary>Seconds of turning over, in degrees from side to side.</summary>
    private const float TurningTime = 2;
    private const float Tilt = 4;
    private const int Rolls = 3;

    /// <summary>How far her head rises when she wakes, and the seconds for that.</summary>
    public const float RisingTime = 2.4f;
    private static readonly Vector2 Rise = new(0, 0.82f);

    /// <summary>How far in front her old face is drawn: her lids are closed from the first moment on, and would cover it.</summary>
    private const float BeforeLids = 0.0002f;

    /// <summary>Her nose, before she has raised her head.</summary>
    private static readonly Vector2 Nose = new(-0.34f, 0.62f);

    /// <summary>Seconds in which her eyes open when the whole town waits for it, and when somebody has only tapped her; and for which they stay open then.</summary>
    private const float SlowOpening = 2.4f, QuickOpening = 0.5f, ShortLook = 1.6f;

    /// <summary>Seconds of a blink, and after which the eye closes again however long people talk.</summary>
    private const float BlinkTime = 0.14f, LongestLook = 60;

    /// <summary>Each letter of her snore comes so many seconds after the one before.</summary>
    private const float LetterGap = 0.5f;
    private const int Letters = 3;

    /// <summary>Heard from so far, in the town's units, with the height of the view as part of the way.</summary>
    private const float Loudest = 2.4f, Silent = 5.4f;

    /// <summary>One lies over the closed eyes of the one who sleeps, the other over the open ones of the one who is awake.</summary>
    [Setting] private Eyelids peeping = null!, waking = null!;
    [Setting] private ParticleSystem letters = null!;

    /// <summary>What falls off her when she moves.</summary>
    [Setting] private ParticleSystem leaves = null!;

    private MapObject hill = null!;
    private bool isStirring;

    private bool IsOpen => hill.Map.MapCellsController.IsOpen(hill.Cell);

    /// <summary>The middle of her face, for the camera.</summary>
    public Vector2 Face => hill.Cell.Position + Nose + (hill.CurrentLevel.level > Asleep ? Rise : Vector2.Zero);

    protected override void OnCreated()
    {
        hill = Get<MapObject>()!;
        foreach (Breath breath in Object.GetAllInChildren<Breath>(includeInactive: true))
            breath.BreathesOut += () => Run(Snore());
    }

    void IMapObjectPart.OnTapped(MapObject mapObject)
    {
        if (hill.CurrentLevel.level == Asleep && !isStirring)
            Run(Peep());
    }

    private IEnumerator<Wait> Peep()
    {
        isStirring = true;
        yield return peeping.Move(1, QuickOpening);
        yield return Wait.Seconds(ShortLook);
        yield return peeping.Move(0, QuickOpening);
        isStirring = false;
    }

    /// <summary>What has grown over her falls off, and she turns to the other side.</summary>
    /// <param name="before">How she looked until now.</param>
    public IEnumerator<Wait> TurnOver(Afterimage before)
    {
        HoldBreath();
        Node body = hill.CurrentLevel.Node;
        Shed(before, TurningTime, progress => body.LocalRotation = new(0, 0, Tilt * (1 - progress) * MathF.Sin(progress * MathF.Tau * Rolls / 2)));
        yield return Wait.Seconds(TurningTime);
    }

    /// <summary>One eye opens, half. It closes again when nobody talks to her any more.</summary>
    public IEnumerator<Wait> OpenOneEye()
    {
        yield return peeping.Move(1, SlowOpening);
        Run(FallAsleep());
    }

    /// <summary>No more snoring: something is about to happen.</summary>
    public void HoldBreath()
    {
        isStirring = true;
        letters.Clear();
    }

    /// <summary>She raises her head, and a thousand years of grass fall off. Her eyes are still closed.</summary>
    /// <param name="before">How she looked until now.</param>
    public IEnumerator<Wait> RaiseHead(Afterimage before)
    {
        waking.Way = 1;
        Node body = hill.CurrentLevel.Node, old = before.Node;
        Vector3 start = old.LocalPosition - new Vector3(0, 0, BeforeLids);
        Shed(before, RisingTime, progress =>
        {
            float way = Easing.EaseInOutQuad(progress);
            body.LocalPosition = new(Rise * (way - 1), body.LocalPosition.Z);
            old.LocalPosition = start + new Vector3(Rise * way, 0);
        });
        yield return Wait.Seconds(RisingTime);
    }

    public Wait OpenEyes() => waking.Move(0, SlowOpening);

    /// <summary>The old picture gives way while she moves.</summary>
    private void Shed(Afterimage old, float seconds, Action<float> move)
    {
        leaves.Play();
        Sound.Play("hill_turns");
        Tween.Value(seconds).Target(this).OnUpdate(progress =>
        {
            move(progress);
            hill.CurrentLevel.Picture.Alpha = Math.Min(progress * 4, 1);
            old.Alpha = Math.Clamp(2 - progress * 4, 0, 1);
        }).OnFinal(() =>
        {
            move(1);
            old.Object.Destroy();
        }).Start();
    }

    private IEnumerator<Wait> FallAsleep()
    {
        yield return Wait.Seconds(ShortLook);
        yield return peeping.Move(0, BlinkTime);
        yield return peeping.Move(1, BlinkTime);
        yield return Wait.Until(static () => !Stage.Current.IsTaken, LongestLook);
        yield return peeping.Move(0, SlowOpening);
        isStirring = false;
    }

    private IEnumerator<Wait> Snore()
    {
        if (hill.CurrentLevel.level > Asleep || isStirring || !IsOpen)
            yield break;
        float volume = Math.Clamp((Silent - DistanceOfView()) / (Silent - Loudest), 0, 1);
        if (volume > 0)
            Sound.Play("snore", volume);
        for (int i = 0; i < Letters; i++)
        {
            if (!isStirring)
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
