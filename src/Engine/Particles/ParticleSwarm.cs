namespace Quarrowfall.Engine.Particles;

/// <summary>The living particles of a system: how each is born, moves, looks and ends.</summary>
internal sealed class ParticleSwarm(ParticleSystem system)
{
    private Particle[] particles = [];
    private int count;

    public Span<Particle> Living => particles.AsSpan(0, count);

    /// <summary>What they covered when they were last measured.</summary>
    public Rect Area { get; private set; }

    public void Clear() => count = 0;

    /// <summary>Moves all on, and ends those whose time is over.</summary>
    public void Age(float seconds)
    {
        Vector2 pull = system.Gravity * (system.InWorld ? system.Node.WorldScale : Vector2.One) * seconds;
        float kept = system.Drag == 0 ? 1 : MathF.Exp(-system.Drag * seconds);
        int living = 0;
        for (int i = 0; i < count; i++)
        {
            ref Particle particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime)
                continue;
            particle.Velocity = (particle.Velocity + pull) * kept;
            particle.Position += particle.Velocity * seconds;
            particle.Turn += particle.Spin * seconds;
            particles[living++] = particle;
        }
        count = living;
    }

    /// <summary>Adds one that was born so many seconds ago, while the system was in a certain place.</summary>
    public void GiveBirth(in Matrix3x2 place, float age)
    {
        if (count >= system.MaxCount)
            return;
        if (count == particles.Length)
            Array.Resize(ref particles, Math.Min(system.MaxCount, Math.Max(16, count * 2)));

        float direction = system.Direction.Pick() * MathF.PI / 180;
        Vector2 at = default, way = new(MathF.Cos(direction), MathF.Sin(direction));
        switch (system.Shape)
        {
            case EmissionShape.Circle:
                at = way * MathF.Sqrt(Chance.Value) * system.ShapeSize / 2;
                break;
            case EmissionShape.Ring:
                at = way * system.ShapeSize / 2;
                break;
            case EmissionShape.Box:
                at = new Vector2(Chance.Value - 0.5f, Chance.Value - 0.5f) * system.ShapeSize;
                break;
        }

        Particle born = new()
        {
            Position = at,
            Velocity = way * system.StartSpeed.Pick(),
            StartSize = system.StartSize.Pick(),
            StartColor = system.StartColorMax is { } max ? Color.Lerp(system.StartColor, max, Chance.Value) : system.StartColor,
            Turn = system.StartTurn.Pick(),
            Spin = system.Spin.Pick(),
            Lifetime = system.Lifetime.Pick(),
            Age = age,
            Sprite = Chance.Range(0, system.Sprites.Length),
        };
        if (system.InWorld)
        {
            born.Position = Vector2.Transform(born.Position, place);
            born.Velocity = Vector2.TransformNormal(born.Velocity, place);
            born.StartSize *= MathF.Abs(system.Node.WorldScale.X);
            born.Turn += system.Node.WorldRotation.Z;
        }
        born.Position += born.Velocity * age;
        particles[count++] = born;
    }

    private float SizeOf(in Particle particle) => particle.StartSize * (system.SizeOverLife?.Evaluate(particle.Age / particle.Lifetime) ?? 1);

    /// <summary>Notes what the living ones cover.</summary>
    public void Measure()
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly Particle particle in Living)
        {
            Vector2 half = new(SizeOf(particle) / 2);
            min = Vector2.Min(min, particle.Position - half);
            max = Vector2.Max(max, particle.Position + half);
        }
        Area = count == 0 ? default : Rect.FromCorners(min, max);
    }

    public void Draw(DrawList list)
    {
        Sprite[] sprites = system.Sprites;
        if (sprites.Length == 0)
            return;
        Matrix3x2 toWorld = system.InWorld ? Matrix3x2.Identity : system.Node.WorldMatrix;
        foreach (ref readonly Particle particle in Living)
        {
            float life = particle.Age / particle.Lifetime, size = SizeOf(particle);
            Color color = particle.StartColor * system.Color * (system.ColorOverLife?.Evaluate(life) ?? Color.White);
            if (size <= 0)
                continue;
            Sprite sprite = sprites[particle.Sprite % sprites.Length];
            Matrix3x2 place = Matrix3x2.CreateRotation(particle.Turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(particle.Position) * toWorld;
            list.AddSprite(sprite, Rect.Around(Vector2.Zero, new(size, size * sprite.Size.Y / sprite.Size.X)), place, color, system.Blend);
        }
    }
}
