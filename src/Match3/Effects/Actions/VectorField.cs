namespace Quarrowfall.Match3.Effects.Actions;

/// <summary>A field that drives particles away from a point, or with a negative force draws them to it.</summary>
public sealed class CurveVectorFieldEffectActionSettings : BaseEffectActionSettings
{
    /// <summary>The speed that the field gives to a particle of one unit's width, over time; larger ones are slower.</summary>
    public Curve ForceCurve = Curve.Linear;
    public float ForcePower = 1;

    /// <summary>A factor over the distance: 0 is the point, 1 the field's edge.</summary>
    public Curve ForceCurveByDistance = Curve.Constant(1);

    /// <summary>How far the field reaches, over time. Particles outside keep their way.</summary>
    public Curve RadiusCurve = Curve.Constant(1);
    public float RadiusPower = 1000;

    /// <summary>So near to the point a particle comes to rest.</summary>
    public float MinRadius = 4;
}

/// <param name="center">The field goes where it goes.</param>
public sealed class CurveVectorFieldEffectAction(CurveVectorFieldEffectActionSettings settings, IReadOnlyList<ParticleSystem> systems, Node center)
    : BaseEffectAction(settings)
{
    protected override void Apply(float t)
    {
        if (center == null)
            return;
        float force = settings.ForceCurve.Evaluate(t) * settings.ForcePower, radius = settings.RadiusCurve.Evaluate(t) * settings.RadiusPower;
        foreach (ParticleSystem system in systems)
        {
            if (system == null)
                continue;
            Vector3 local = system.Node.ToLocal(center.WorldPosition);
            foreach (ref Particle particle in system.Living)
            {
                Vector2 way = particle.Position - new Vector2(local.X, local.Y);
                float distance = way.Length();
                if (distance < settings.MinRadius)
                    particle.Velocity = Vector2.Zero;
                else if (distance < radius)
                    particle.Velocity = way / distance * force * settings.ForceCurveByDistance.Evaluate(distance / radius) / particle.StartSize;
            }
        }
    }

    /// <summary>What still lives stays where it has come to.</summary>
    protected override void End()
    {
        foreach (ParticleSystem system in systems)
            if (system != null)
                foreach (ref Particle particle in system.Living)
                    particle.Velocity = Vector2.Zero;
    }
}
