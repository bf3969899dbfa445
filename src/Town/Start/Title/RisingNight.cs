namespace Quarrowfall.Town.Start.Title;

/// <summary>The night over the title's town is a quilt. As the game gets ready balloons lift it, and the morning comes in below.</summary>
public sealed class RisingNight : Component
{
    /// <summary>Real seconds for the whole way: however fast the game is, the player sees it rise.</summary>
    private const float RisingTime = 1.5f;

    /// <summary>The first frames take long, and the player must not miss the rising for it.</summary>
    private const float LongestStep = 0.04f;

    private const float SwayHeight = 5, SwayTime = 5;

    [Setting] private Node quilt = null!;

    /// <summary>By far the largest picture of the first screen.</summary>
    [Setting] private Image cloth = null!;

    /// <summary>What only the rising quilt uncovers: the first picture is there sooner without it.</summary>
    [Setting] private SceneObject[] behind = [];

    /// <summary>Lies over the land as long as it is dark.</summary>
    [Setting] private Image gloom = null!;

    /// <summary>How much lower the quilt hangs at first, where it is long enough for that.</summary>
    [Setting] private float drop;

    /// <summary>How far it is off the town, from 0 to 1.</summary>
    [Setting] private float lifted;

    private float gloomAtNight;

    /// <summary>Where it is to go, from 0 to 1.</summary>
    public float Lifted { get; set; }

    /// <summary>How far the cloth reaches beyond the window's upper edge, which lies higher in narrow windows.</summary>
    private float Overhang
    {
        get
        {
            Node picture = quilt.Parent!;
            return picture.Rect!.Height + cloth.Node.Rect!.AnchoredPosition.Y - picture.Parent!.Rect!.Height / picture.LocalScale.Y;
        }
    }

    protected override void OnCreated()
    {
        // It is painted while the rest is still laid out.
        cloth.Sprite?.Prepare(Screen.InterfaceScale);
        gloomAtNight = gloom.Alpha;
        OnUpdate();
    }

    protected override void OnStarted() => Run(ShowBehind());

    private IEnumerator<Wait> ShowBehind()
    {
        yield return Wait.EndOfFrame;
        foreach (SceneObject hidden in behind)
            hidden.SetActive(true);
    }

    protected override void OnUpdate()
    {
        lifted = Math.Min(lifted + Math.Min(Time.RealDelta, LongestStep) / RisingTime, Math.Max(Lifted, lifted));

        // In real time, too: behind this picture the town settles twenty times as fast.
        float height = Easing.EaseInOutSine(lifted), sway = MathF.Sin(Time.RealNow * MathF.Tau / SwayTime) * SwayHeight * height;
        quilt.Rect!.AnchoredPosition = new(0, Math.Min(drop, Overhang) * (height - 1) + sway);
        gloom.Alpha = gloomAtNight * (1 - height);
    }
}
