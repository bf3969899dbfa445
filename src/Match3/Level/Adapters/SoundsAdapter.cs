using Game;
using Quarrowfall.Engine.Audio;

namespace MatchGame;

/// <summary>The board's way to its sounds. Names that the game has no sound for are silence.</summary>
public static class SoundsAdapter
{
    public static void PlaySound(string key)
    {
        // The finale of a won level has music of its own.
        if (key == "VictoryCreateSuperCell")
            SoundController.SwitchSoundMatch3ToVictory();
        else if (Sound.Has(key))
            Sound.Play(key);
    }

    /// <summary>Chooses the step of a sound that climbs, from 0; beyond the last it stays there.</summary>
    public static void SetStep(string key, int step) => Sound.SetStep(key, step);

    /// <summary>Something flies to a counter; some kinds have a sound of their own.</summary>
    /// <param name="key">The model's full class name, or another name for what flies.</param>
    public static void PlayFlyTargetSound(string key) => PlaySound(key switch
    {
        "MatchGame.GameElementCrystalBall" => "fly jar",
        "GameElementChipMoves" => "chip_moves",
        "butterfly" => "butterfly",
        _ => "FlyToTargetSound",
    });
}
