using Quarrowfall.Town.Land.Effects;

namespace Game.Cutscenes;

/// <summary>Magic fills the screen; what stood there fades away, and the earned building appears.</summary>
internal static class CreateBuildingScene
{
    /// <summary>Seconds in which something fades, and for which the player can only watch.</summary>
    private const float FadeTime = 0.6f, AppearTime = 0.15f, WatchTime = 3;

    /// <summary>Seconds from one to the next of a row.</summary>
    private const float NextInRow = 0.45f;

    public static IEnumerator<Wait> Play(BuildingSite site, Gift gift)
    {
        SceneObject magic = Resources.Load<SceneObject>("Prefabs/build_upgrade_effect")!.Clone(FlyingPrize.Sky);
        magic.Get<Animator>()!.Play("HightStar");
        Sound.Play("building_complete");
        try
        {
            foreach (MapObject thing in site.Leaving)
                thing.FadeAway(FadeTime);
            if (site.Old != null && site.Leaving.Count == 0)
                site.Old.FadeAway(FadeTime);
            yield return Wait.Seconds(FadeTime);
            gift.Give();
            if (gift.Built != null)
                gift.Built.Fade(0, 1, AppearTime);
            foreach (MapObject next in site.Row)
                next.SetAlpha(0);

            // The counters come back alone, to take in what the building is worth.
            GameScreen.Current.ShowCounters();
            foreach (MapObject next in site.Row)
            {
                yield return Wait.Seconds(NextInRow);
                next.Fade(0, 1, AppearTime);
                BuildDoneEffect.Show(next, BuildDoneEffect.EffectType.Build);
                Map.ShowPrestige(next, next.CurrentLevel.Prestige);
            }
            yield return Wait.Seconds(WatchTime);
        }
        finally
        {
            magic.Destroy();
        }
    }
}
