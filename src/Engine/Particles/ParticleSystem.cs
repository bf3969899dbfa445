using Quarrowfall.Engine.Animation;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using System.Numerics;

namespace Quarrowfall.Engine.Particles;

/// <summary>
/// Many small pictures that are born, move and fade: sparks, dust, snow. It plays by itself when its object is switched on,
/// and anew each time. Lengths are in the units of its node.
/// </summary>
public sealed class ParticleSystem : Drawable
{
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

    /// <summary>Off: the system goes on, but nothing is born.</summary>
    [Setting] public bool Emits { get; set; } = true;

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

    /// <summary>Pictures; each particle keeps one by chance, or runs through all in its life.</summary>
    [Setting] public Sprite[] Sprites { get; set; } = [];
    [Setting] public bool AnimatesSprites { get; set; }

    // How they live

    [Setting] public Vector2 Gravity { get; set; }

    /// <summary>The part of the speed that is lost in a second.</summary>
    [Setting] public float Drag { get; set; }

    /// <summary>Factors over the life, from 0 to 1.</summary>
    [Setting] public Curve? SizeOverLife { get; set; }
    [Setting] public Curve? SpinOverLife { get; set; }
    [Setting] public Gradient? ColorOverLife { get; set; }

    /// <summary>They stay where they are in the world while the system moves on.</summary>
    [Setting] public bool InWorld { get; set; }

    /// <summary>Adds light instead of covering what is behind.</summary>
    [Setting] public bool Additive { get; set; }

    /// <summary>Rounds still run, or particles still live.</summary>
    public bool IsPlaying => false;

    /// <summary>The living particles, to read and to change; valid until the next frame.</summary>
    public Span<Particle> Living => default;

    public override Rect LocalBounds => default;

    /// <summary>Begins the first round anew, on this system and all below it.</summary>
    public void Play()
    {
    }

    /// <summary>Ends the births, on this system and all below it; what lives finishes its life.</summary>
    public void Stop()
    {
    }

    /// <summary>Ends everything at once.</summary>
    public void Clear()
    {
    }

    /// <summary>Births outside the plan.</summary>
    public void Emit(int count)
    {
    }

    protected internal override void Draw(DrawList list)
    {
    }
}
