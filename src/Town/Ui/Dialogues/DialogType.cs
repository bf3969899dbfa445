namespace Quarrowfall.Town.Ui.Dialogues;

/// <summary>What a dialogue belongs to. Who skips one skips the next of its kind too.</summary>
public enum DialogType
{
    None,
    PlayLine,
    Console,
    Event,
    Tutorial,
    CutScene,
    Finisher,
}
