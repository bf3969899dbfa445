namespace Quests;

/// <summary>Wishes come by mail: a star falls out of the night and into the letter box.</summary>
internal static class WishStar
{
    /// <summary>Seconds until it is seen, and of its fall; so long after that its last sparks are gone.</summary>
    private const float Delay = 1.7f, FallTime = 1.4f, SparksTime = 1.4f;

    /// <summary>From where it comes, and the letter box's mouth; from the middle of the post office.</summary>
    private static readonly Vector2 Sky = new(-3.4f, 3.4f), Mouth = new(0.75f, 0.05f);

    /// <summary>How far its way bends upwards.</summary>
    private const float Bend = 0.7f;

    /// <summary>The camera is nearly there when it comes.</summary>
    public static void Fall(Map map, MapObject office) => Tween.Delay(Delay, () => FallNow(map, office.Cell.Position + office.Middle)).Target(office).Start();

    private static void FallNow(Map map, Vector2 office)
    {
        Sound.Play("event_star_fly");
        SceneObject star = Resources.Load<SceneObject>("town/effects/wish_star")!.Clone(map.ObjectsRoot);
        Move(0);
        Tween.Value(FallTime).Target(star).OnUpdate(Move).OnComplete(() =>
        {
            Sound.Play("magic_01");
            star.Find("star")!.SetActive(false);
            star.GetInChildren<ParticleSystem>()!.Stop();
            Tween.Delay(SparksTime, star.Destroy).Target(star).Start();
        }).Start();

        void Move(float progress)
        {
            float way = Easing.EaseInQuad(progress);
            star.Node.LocalPosition = new(office + Vector2.Lerp(Sky, Mouth, way) + new Vector2(0, Bend * MathF.Sin(MathF.PI * way)), 0);
        }
    }
}
