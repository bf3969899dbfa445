namespace Quarrowfall.Game.Foundation.Motion;

/// <summary>Lets the clips of its object's animator make sounds: <c>&lt;event at="0.3" call="PlaySound(FlyEnd)" /></c>.</summary>
public sealed class SoundCues : Component
{
    public void PlaySound(string name) => Sound.Play(name);
}
