namespace Quarrowfall.Match3.Effects.Particles;

/// <summary>Lets the particles on its object be born as turned and as large as the object above it is by then.</summary>
public sealed class ParticleTransformDuplicate : Component
{
    [Setting] public bool m_Rotate = true;
    [Setting] public bool m_Scale = true;

    private ParticleSystem m_particleSystem = null!;
    private FloatRange m_startSize;

    protected override void OnCreated()
    {
        m_particleSystem = Get<ParticleSystem>()!;
        m_startSize = m_particleSystem.StartSize;
    }

    protected override void OnUpdate()
    {
        Node parent = Node.Parent!;
        if (m_Rotate)
            m_particleSystem.StartTurn = parent.WorldRotation.Z;
        if (m_Scale)
        {
            float scale = (parent.LocalScale.X + parent.LocalScale.Y) / 2;
            m_particleSystem.StartSize = new(m_startSize.Min * scale, m_startSize.Max * scale);
        }
    }
}
