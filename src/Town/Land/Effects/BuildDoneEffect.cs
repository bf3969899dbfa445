namespace Quarrowfall.Town.Land.Effects;

/// <summary>A short firework over something that has just been finished; what the building has to say waits until it is over.</summary>
public sealed class BuildDoneEffect : Component
{
    public enum EffectType
    {
        Build,
        Upgrade,

        /// <summary>A road has just joined it to the player's house.</summary>
        RoadConnect,
    }

    private const float FireworkTime = 5, FadeTime = 1.5f;

    /// <summary>Seconds until the firework begins.</summary>
    [Setting] private float delay;

    /// <summary>Switched on over the roof.</summary>
    [Setting] private SceneObject firework = null!;

    public static void Show(MapObject mapObject, EffectType type)
    {
        BuildDoneEffect effect = Resources.Load<BuildDoneEffect>($"town/effects/{type}")!.Object.Clone(mapObject.Node).Get<BuildDoneEffect>()!;
        effect.Run(effect.Play(mapObject));
    }

    private IEnumerator<Wait> Play(MapObject mapObject)
    {
        Node.LocalPosition = new(mapObject.Middle, 0);
        yield return Wait.Seconds(delay);
        Sound.Play("salute_new");
        firework.Node.LocalPosition = mapObject.Popups.HudsTransform.LocalPosition - Node.LocalPosition;
        firework.SetActive(true);
        yield return Wait.Seconds(FireworkTime);
        foreach (BuildDoneSalute salute in firework.GetAllInChildren<BuildDoneSalute>())
            salute.Enabled = false;
        yield return Wait.Seconds(FadeTime);
        Object.Destroy();
    }
}
