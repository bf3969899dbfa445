namespace Quarrowfall.Kit.Motion;

/// <summary>
/// Lets a template make sounds: a clip of its object's animator with <c>&lt;event at="0.3" call="PlaySound(FlyEnd)" /></c>,
/// a switch with <c>changed="PlaySound(click_toggle)"</c>.
/// </summary>
public sealed class SoundCues : Component
{
    public void PlaySound(string name) => Sound.Play(name);
}
