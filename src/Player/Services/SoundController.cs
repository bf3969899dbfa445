namespace Game;

/// <summary>What the player wants to hear, and the music of each place.</summary>
public static class SoundController
{
    private const string Day = "Map", Night = "Night", Dance = "Shadows";
    private const string MusicKey = "isMusicMuted", EffectsKey = "isSoundMuted", VibrationKey = "isVibrationDisable";

    public static bool IsMusicMuted { get => Prefs.Defaults.Get(MusicKey, false); set => Change(MusicKey, value); }

    public static bool IsSfxMuted { get => Prefs.Defaults.Get(EffectsKey, false); set => Change(EffectsKey, value); }

    public static bool IsVibrationDisabled { get => Prefs.Defaults.Get(VibrationKey, true); set => Change(VibrationKey, value); }

    /// <summary>Brings what is heard in line with the settings; needed once at the start.</summary>
    public static void Apply()
    {
        Sound.IsMusicMuted = IsMusicMuted;
        Sound.AreEffectsMuted = IsSfxMuted;
    }

    public static void SwitchSoundEnvirounmentToTown() => Play(Day, crossFade: 4);

    /// <summary>Takes as long as the last change did.</summary>
    public static void SwitchSoundEnvirounmentToMatch3() => Play("Puzzle", Sound.CrossFade);

    public static void SwitchSoundMatch3ToVictory() => Play("VictoryCreateSuperCell", crossFade: 1);

    public static void SwitchSoundEnvironmentToTownDestroy() => Play("DestroyTown", crossFade: 1);

    /// <summary>The town's music while its night lasts; by day the usual one.</summary>
    public static void SwitchSoundEnvironmentToNight(bool isNight) => Exchange(isNight ? Day : Night, isNight ? Night : Day, crossFade: 4);

    /// <summary>A tune for a dance in the town, or the end of it.</summary>
    public static void SwitchSoundEnvironmentToDance(bool isDancing) => Exchange(isDancing ? Day : Dance, isDancing ? Dance : Day, crossFade: 1);

    /// <summary>Leaves the music alone that others have begun meanwhile.</summary>
    private static void Exchange(string old, string next, float crossFade)
    {
        if (Sound.Music == old)
            Play(next, crossFade);
    }

    private static void Play(string music, float crossFade)
    {
        Sound.CrossFade = crossFade;
        Sound.PlayMusic(music);
    }

    private static void Change(string key, bool isOff)
    {
        Prefs.Defaults.Set(key, isOff);
        Prefs.Defaults.Save();
        Apply();
    }
}
