namespace Quarrowfall.Match3.Effects.Particles;

/// <summary>Lets particles go as a field drives them, for as long as it is there. Those outside the field stand still.</summary>
public sealed class VectorFieldParticleMover : Component
{
    [Setting] public ParticleSystem? Particles;
    [Setting] public VectorFieldComponent VectorField = null!;

    protected override void OnUpdate()
    {
        if (Particles == null)
            return;
        foreach (ref Particle particle in Particles.Living)
        {
            Vector3 place = new(particle.Position, 0);
            particle.Velocity = VectorField.GetVector(Particles.InWorld ? place : Particles.Node.ToWorld(place)) ?? Vector2.Zero;
        }
    }
}
