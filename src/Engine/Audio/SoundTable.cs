namespace Quarrowfall.Engine.Audio;

/// <summary>All sounds by the names that the game uses for them: "sounds/sounds.xml". Their files lie in "sounds/music" and "sounds/effects".</summary>
public sealed class SoundTable : DataAsset
{
    [Setting] public List<SoundEntry> Music { get; set; } = [];
    [Setting] public List<SoundEntry> Effects { get; set; } = [];
}
