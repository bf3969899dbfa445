namespace Quarrowfall.Town.Land.Buildings;

/// <summary>The first star that is back from the night. It has a cold: it sneezes now and then, and whenever somebody taps what it sits in.</summary>
public sealed class WetStar : Component, IMapObjectPart
{
    /// <summary>Seconds in which it draws breath, sneezes, and gets over it.</summary>
    private const float BreathTime = 0.5f, SneezeTime = 0.1f, RestTime = 0.9f;

    /// <summary>Half the height of the town that is seen then.</summary>
    private const float FarthestHeard = 3.8f;

    private const float DeepBreath = 1.25f, Shrunk = 0.82f;

    [Setting] private SpriteRenderer picture = null!;

    /// <summary>None where the picture of its home shows it.</summary>
    [Setting] private Sprite? calm;
    [Setting] private Sprite sneezing = null!;
    [Setting] private ParticleSystem sparks = null!;

    /// <summary>Seconds between two sneezes.</summary>
    [Setting] private FloatRange pause = new(12, 28);

    /// <summary>Seconds until the first one.</summary>
    [Setting] private float firstPause = 6;

    /// <summary>It only waits here for the lighthouse.</summary>
    [Setting] private bool isGuest;

    private MapObject home = null!;
    private Vector3 size;
    private bool isSneezing;

    public event Action? Sneezed;

    /// <summary>From far away it would only be a noise that comes again and again.</summary>
    private bool IsHeard => home.Map.mapPanZoom.Pinch < FarthestHeard && home.Map.mapPanZoom.mapCamera.WorldArea.Contains(Node.WorldPosition.AsVector2());

    public void Sneeze()
    {
        if (!isSneezing)
            Run(DrawBreathAndSneeze());
    }

    protected override void OnCreated()
    {
        home = Object.GetInParents<MapObject>()!;
        size = Node.LocalScale;
    }

    protected override void OnEnabled()
    {
        isSneezing = false;
        Node.LocalScale = size;
        picture.Sprite = calm;
        Run(Live());
    }

    protected override void OnDisabled() => Tween.Stop(this);

    void IMapObjectPart.OnTapped(MapObject mapObject) => Sneeze();

    private IEnumerator<Wait> Live()
    {
        yield return Wait.Until(() => home.Map.Loaded);
        if (isGuest && Lighthouse.IsFinished(home.Map))
        {
            Object.SetActive(false);
            yield break;
        }
        for (float seconds = firstPause; ; seconds = pause.Pick())
        {
            yield return Wait.Seconds(seconds);
            Sneeze();
        }
    }

    private IEnumerator<Wait> DrawBreathAndSneeze()
    {
        isSneezing = true;
        Grow(DeepBreath, BreathTime, Easing.EaseInOutQuad);
        yield return Wait.Seconds(BreathTime);
        picture.Sprite = sneezing;
        sparks.Play();
        if (IsHeard)
            Sound.Play("star_sneeze");
        Sneezed?.Invoke();
        Grow(Shrunk, SneezeTime, Easing.EaseOutQuad);
        yield return Wait.Seconds(SneezeTime);
        Grow(1, RestTime, Easing.EaseOutElastic);
        yield return Wait.Seconds(RestTime);
        picture.Sprite = calm;
        isSneezing = false;
    }

    private void Grow(float factor, float seconds, Func<float, float> easing) => Tween.Scale(this, seconds).To(size * factor).Ease(easing).Start();
}
