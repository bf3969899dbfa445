namespace Quarrowfall.Kit.Motion;

/// <summary>Plays a sound while its object is switched on.</summary>
public sealed class PlaySFX : Component
{
    [Setting] private string clip = "";
    [Setting] private float volume = 1;
    [Setting] private bool looping;

    private Voice? voice;

    protected override void OnEnabled() => voice = Sound.Play(clip, volume, loop: looping, on: Object);

    protected override void OnDisabled()
    {
        voice?.Stop();
        voice = null;
    }
}
