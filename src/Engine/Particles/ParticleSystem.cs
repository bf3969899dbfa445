using Quarrowfall.Engine.Animation;

namespace Quarrowfall.Engine.Particles;

/// <summary>
/// Many small pictures that are born, move and fade: sparks, dust, snow. It plays by itself when its object is switched on,
/// and anew each time. Lengths are in the units of its node.
/// </summary>
public sealed class ParticleSystem : Drawable, IAnimated
{
    /// <summary>Long frames are lived through in steps of at most so many seconds.</summary>
    private const float LongestStep = 0.1f;

    private readonly ParticleSwarm swarm;
    private float time, dueBirths;
    private bool isEmitting, isNew;
    private Matrix3x2 lastPlace;

    public ParticleSystem() => swarm = new(this);

    // When they are born

    /// <summary>Seconds of one round of emission.</summary>
    [Setting] public float Duration { get; set; } = 1;

    /// <summary>Begins a new round at the end of each.</summary>
    [Setting] public bool Loop { get; set; }

    /// <summary>Begins as if a whole round had passed.</summary>
    [Setting] public bool Prewarm { get; set; }

    /// <summary>Starts whenever its object is switched on; otherwise only <see cref="Play"/> starts it.</summary>
    [Setting] public bool PlaysAtOnce { get; set; } = true;

    /// <summary>Seconds before the first round.</summary>
    [Setting] public float Delay { get; set; }

    /// <summary>Births a second.</summary>
    [Setting] public float Rate { get; set; }

    [Setting] public List<Burst> Bursts { get; set; } = [];

    /// <summary>How many may live at once.</summary>
    [Setting] public int MaxCount { get; set; } = 100;

    // Where, and how they set out

    [Setting] public EmissionShape Shape { get; set; }

    /// <summary>Width and height of the shape.</summary>
    [Setting] public Vector2 ShapeSize { get; set; }

    /// <summary>Degrees in which they may set out: 90 is up.</summary>
    [Setting] public FloatRange Direction { get; set; } = new(0, 360);

    [Setting] public FloatRange Lifetime { get; set; } = 1;
    [Setting] public FloatRange StartSpeed { get; set; }
    [Setting] public FloatRange StartSize { get; set; } = 20;
    [Setting] public FloatRange StartTurn { get; set; }
    [Setting] public FloatRange Spin { get; set; }

    /// <summary>Each gets a colour between these two.</summary>
    [Setting] public Color StartColor { get; set; } = Color.White;
    [Setting] public Color? StartColorMax { get; set; }

    /// <summary>Pictures, of which each particle has one by chance.</summary>
    [Setting] public Sprite[] Sprites { get; set; } = [];

    // How they live

    [Setting] public Vector2 Gravity { get; set; }

    /// <summary>How fast the speed is lost: at 1 about two thirds of it go in a second.</summary>
    [Setting] public float Drag { get; set; }

    /// <summary>Factors over the life, from 0 to 1.</summary>
    [Setting] public Curve? SizeOverLife { get; set; }
    [Setting] public Gradient? ColorOverLife { get; set; }

    /// <summary>They stay where they are in the world while the system moves on.</summary>
    [Setting] public bool InWorld { get; set; }

    [Setting] public Blend Blend { get; set; }

    /// <summary>Rounds still run, or particles still live.</summary>
    public bool IsPlaying => isEmitting || !swarm.Living.IsEmpty;

    /// <summary>The living particles, to read and to change; valid until the next frame.</summary>
    public Span<Particle> Living => swarm.Living;

    public override Rect LocalBounds => InWorld && Matrix3x2.Invert(Node.WorldMatrix, out Matrix3x2 toLocal) ? swarm.Area.Transform(toLocal) : swarm.Area;

    /// <summary>Starts this system and all below it; one that is still in its rounds goes on with them.</summary>
    public void Play()
    {
        foreach (ParticleSystem system in Object.GetAllInChildren<ParticleSystem>())
            system.Begin();
    }

    /// <summary>Ends the births, on this system and all below it; what lives finishes its life.</summary>
    public void Stop()
    {
        foreach (ParticleSystem system in Object.GetAllInChildren<ParticleSystem>())
            system.isEmitting = false;
    }

    /// <summary>Ends everything at once, on this system and all below it.</summary>
    public void Clear()
    {
        foreach (ParticleSystem system in Object.GetAllInChildren<ParticleSystem>())
        {
            system.isEmitting = false;
            system.swarm.Clear();
        }
    }

    /// <summary>Births outside the plan.</summary>
    public void Emit(int births)
    {
        for (int i = 0; i < births; i++)
            swarm.GiveBirth(Node.WorldMatrix, 0);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Object.World!.Part<AnimationPhase>().Add(this);
        if (PlaysAtOnce)
            Begin();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Object.World!.Part<AnimationPhase>().Remove(this);
        isEmitting = false;
        swarm.Clear();
    }

    void IAnimated.Animate(float seconds)
    {
        if (!IsPlaying)
            return;
        // Whoever switches a system on may only then put it in its place, so its first frame begins where it is by now.
        if (isNew)
            BeginRounds();
        Matrix3x2 from = lastPlace, to = lastPlace = Node.WorldMatrix;
        int steps = Math.Max(1, (int)MathF.Ceiling(seconds / LongestStep));
        for (int i = 0; i < steps; i++)
            Live(seconds / steps, Matrix3x2.Lerp(from, to, (float)i / steps), Matrix3x2.Lerp(from, to, (i + 1f) / steps));
        swarm.Measure();
    }

    private void Begin()
    {
        if (!isEmitting)
            isEmitting = isNew = true;
    }

    private void BeginRounds()
    {
        isNew = false;
        time = -Delay;
        dueBirths = 0;
        lastPlace = Node.WorldMatrix;
        if (!Prewarm || !Loop)
            return;
        time = 0;
        for (float left = Math.Max(Duration, Lifetime.Max); left > 0; left -= LongestStep)
            Live(Math.Min(left, LongestStep), lastPlace, lastPlace);
    }

    /// <summary>Moves all on by some seconds in which the system itself went from one place to another.</summary>
    private void Live(float seconds, in Matrix3x2 from, in Matrix3x2 to)
    {
        swarm.Age(seconds);
        if (!isEmitting)
            return;
        float start = time;
        time += seconds;
        if (time < 0)
            return;
        dueBirths += Rate * (Math.Min(time, Duration) - Math.Max(start, 0));
        int births = (int)dueBirths;
        dueBirths -= births;
        for (int i = 0; i < births; i++)
        {
            float moment = (i + 1f) / births;
            swarm.GiveBirth(Matrix3x2.Lerp(from, to, moment), seconds * (1 - moment));
        }
        foreach (Burst burst in Bursts)
            if (burst.Time >= start && burst.Time < time)
                for (int i = (int)Math.Min(MathF.Round(burst.Count.Pick()), MaxCount); i > 0; i--)
                    swarm.GiveBirth(to, time - burst.Time);
        if (time < Duration)
            return;
        time = Loop ? 0 : time;
        isEmitting = Loop;
    }

    protected internal override void Draw(DrawList list) => swarm.Draw(list);
}
