namespace MatchGame;

/// <summary>The board's way to its sounds. Names that the game has no sound for are silence.</summary>
public static class SoundsAdapter
{
    /// <summary>More at once are only noise.</summary>
    private const int MostSounds = 6;

    /// <summary>The board's sounds that can be heard now, the oldest first.</summary>
    private sealed class Heard
    {
        public readonly List<Voice> Voices = [];
    }

    public static void PlaySound(string key)
    {
        // The finale of a won level has music of its own.
        if (key == "VictoryCreateSuperCell")
            SoundController.SwitchSoundMatch3ToVictory();
        else if (Sound.Has(key))
            MakeRoomFor(Sound.Play(key));
    }

    /// <summary>How many of the board's sounds play.</summary>
    public static int GetCountSound() => World.Current.Part<Heard>().Voices.Count(static voice => voice.IsPlaying);

    /// <summary>Chooses the step of a sound that climbs, from 0; beyond the last it stays there.</summary>
    public static void SetStep(string key, int step) => Sound.SetStep(key, step);

    /// <summary>Something flies to a counter; some kinds have a sound of their own.</summary>
    /// <param name="key">The name of what flies; an element's kind says its own.</param>
    public static void PlayFlyTargetSound(string key) => PlaySound(key switch
    {
        "MatchGame.GameElementCrystalBall" => "fly jar",
        "GameElementChipMoves" => "chip_moves",
        "butterfly" => "butterfly",
        _ => "FlyToTargetSound",
    });

    private static void MakeRoomFor(Voice latest)
    {
        List<Voice> playing = World.Current.Part<Heard>().Voices;
        playing.RemoveAll(static voice => !voice.IsPlaying);
        if (!latest.IsPlaying)
            return;
        playing.Add(latest);
        if (playing.Count <= MostSounds)
            return;
        playing[0].FadeOut();
        playing.RemoveAt(0);
    }
}
