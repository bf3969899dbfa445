namespace Quarrowfall.Town.Land.Effects;

/// <summary>Fires a particle system again and again, each time at another place by chance.</summary>
public sealed class BuildDoneSalute : Component
{
    private const float ShortestWait = 0.1f, LongestWait = 1;

    /// <summary>How far from its middle it fires.</summary>
    [Setting] private float deltaX = 500;
    [Setting] private float deltaY = 1000;
    [Setting] private ParticleSystem particlesystem = null!;

    protected override void OnEnabled() => Run(Fire());

    protected override void OnDisabled()
    {
        StopRoutines();
        particlesystem.Stop();
    }

    private IEnumerator<Wait> Fire()
    {
        while (true)
        {
            Node.LocalPosition = new(Chance.Range(-deltaX, deltaX), Chance.Range(-deltaY, deltaY), 0);
            yield return Wait.Seconds(Chance.Range(ShortestWait, LongestWait));
            particlesystem.Play();
            yield return Wait.Until(() => !particlesystem.IsPlaying);
        }
    }
}
