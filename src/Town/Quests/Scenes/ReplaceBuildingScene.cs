using Quarrowfall.Town.Land.Effects;

namespace Game.Cutscenes;

/// <summary>Magic plays around a thing, and another form of it stands there.</summary>
internal static class ReplaceBuildingScene
{
    private const string Effect = "Prefabs/decoration_upgrade_effect_";

    /// <summary>Seconds until the old one begins to fade, those after the new one has come, and those in which all sparks are gone.</summary>
    private const float MagicTime = 0.5f, EndTime = 0.3f, SparksTime = 3;

    /// <summary>Seconds between two of many: the first ones take their time.</summary>
    private const float Gap = 0.1f, GapGrowth = 0.01f;

    private const int LargestEffect = 4;

    /// <param name="delay">Seconds before the magic.</param>
    public static IEnumerator<Wait> Play(Map map, ObjectChange change, float delay)
    {
        GameScreen.Current.Withhold(RewardName.Presige, delay + MagicTime + ObjectChange.FadeTime);
        try
        {
            yield return Wait.Seconds(delay);
            int size = (int)MathF.Ceiling(MathF.Sqrt(change.Made.columns * change.Made.rows));
            ShowMagic(map, change.Made, $"{Math.Min(size, LargestEffect)}x{Math.Min(size, LargestEffect)}");
            Sound.Play("magic_02");
            yield return Wait.Seconds(MagicTime);
            change.FadeOut();
            yield return Wait.Seconds(ObjectChange.FadeTime);
            change.FadeIn();
            map.OnReplaced(change);
            yield return Wait.Seconds(EndTime);
        }
        finally
        {
            change.End();
        }
    }

    /// <summary>One after another; meanwhile the player can only watch.</summary>
    public static IEnumerator<Wait> PlayAll(Map map, IReadOnlyList<ObjectChange> changes)
    {
        using IDisposable hold = TouchLocker.Hold();
        try
        {
            for (int i = changes.Count - 1; i >= 0; i--)
            {
                ShowMagic(map, changes[i].Made, "2x2_mass");
                Sound.Play("magic_02");
                yield return Wait.Seconds(Gap);
                changes[i].FadeOut();
                changes[i].FadeIn();
                map.OnReplaced(changes[i]);
                yield return Wait.Seconds(Gap + i * GapGrowth);
            }
            yield return Wait.Seconds(ObjectChange.FadeTime);
        }
        finally
        {
            foreach (ObjectChange change in changes)
                change.End();
        }
    }

    /// <param name="size">In cells, as the effects are named.</param>
    internal static void ShowMagic(Map map, MapObject around, string size)
    {
        SceneObject magic = Resources.Load<SceneObject>(Effect + size)!.Clone(map.ObjectsRoot);
        magic.Node.LocalPosition = around.Node.LocalPosition + new System.Numerics.Vector3(around.Middle, -0.001f);
        Tween.Delay(SparksTime, magic.Destroy).Target(magic).Start();
    }
}
