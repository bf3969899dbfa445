namespace Game;

/// <summary>What the player wants to hear, and the music of each place.</summary>
public static class SoundController
{
    private const string MusicKey = "isMusicMuted", EffectsKey = "isSoundMuted", VibrationKey = "isVibrationDisable";

    public static bool IsMusicMuted
    {
        get => Prefs.Defaults.Get(MusicKey, false);
        set => Change(MusicKey, value);
    }

    public static bool IsSfxMuted
    {
        get => Prefs.Defaults.Get(EffectsKey, false);
        set => Change(EffectsKey, value);
    }

    public static bool IsVibrationDisabled
    {
        get => Prefs.Defaults.Get(VibrationKey, true);
        set => Change(VibrationKey, value);
    }

    /// <summary>Brings what is heard in line with the settings; needed once at the start.</summary>
    public static void Apply()
    {
        Sound.IsMusicMuted = IsMusicMuted;
        Sound.AreEffectsMuted = IsSfxMuted;
    }

    public static void SwitchSoundEnvirounmentToTown() => Play("Map", crossFade: 4);

    /// <summary>Takes as long as the last change did.</summary>
    public static void SwitchSoundEnvirounmentToMatch3() => Play("Puzzle", Sound.CrossFade);

    public static void SwitchSoundMatch3ToVictory() => Play("VictoryCreateSuperCell", crossFade: 1);

    public static void SwitchSoundEnvironmentToTownDestroy() => Play("DestroyTown", crossFade: 1);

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
