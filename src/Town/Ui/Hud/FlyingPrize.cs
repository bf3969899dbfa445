namespace Quarrowfall.Town.Ui.Hud;

/// <summary>Pictures that fly between the town and the counters on the screen.</summary>
public static class FlyingPrize
{
    /// <summary>Seconds from the start to the counter.</summary>
    public const float FlightTime = 0.75f;

    private const float Gap = 0.06f, Spread = 70, Size = 46;

    /// <summary>Seconds in which a large picture pops up: it comes out of nothing, and not out of a heap.</summary>
    private const float PopTime = 0.2f;

    /// <summary>Over the town and its screen.</summary>
    public static Node Sky => World.Current.Find("LumoGUI/Canvas/Effects")!.Node;

    /// <summary>Where in the sky a place of the town is seen.</summary>
    public static Vector3 FromTown(Vector3 world) => Sky.ToLocal(OverTown(world));

    /// <summary>The place of the interface that lies over one of the town.</summary>
    public static Vector3 OverTown(Vector3 world) => Main.Instance.cameraLGUI.ToWorld(Main.Instance.camera3D.ToScreen(world));

    /// <summary>From a place of the town to a counter.</summary>
    /// <param name="arrived">Runs for each of them.</param>
    public static void Fly(string sprite, Vector3 from, Node to, int count, float delay = 0, Action? arrived = null)
    {
        Vector3 start = FromTown(from);
        for (int i = 0; i < count; i++)
            Fly(sprite, start, () => Sky.ToLocal(to.WorldPosition), delay + i * Gap, arrived);
    }

    /// <summary>From a counter to something that stands in the town.</summary>
    public static void FlyToTown(string sprite, Node from, Node to, Action arrived) =>
        Fly(sprite, Sky.ToLocal(from.WorldPosition), () => FromTown(to.WorldPosition), 0, arrived);

    /// <summary>From one place of the town to another.</summary>
    public static void FlyThroughTown(string sprite, Vector3 from, Node to) => Fly(sprite, FromTown(from), () => FromTown(to.WorldPosition), 0);

    /// <summary>From one thing on the screen to another.</summary>
    /// <param name="size">At the start; on the way it shrinks to the usual size.</param>
    public static void FlyOverScreen(string sprite, Node from, Node to, float delay, Action? arrived = null, float size = Size) =>
        Fly(sprite, Sky.ToLocal(from.WorldPosition), () => Sky.ToLocal(to.WorldPosition), delay, arrived, size);

    private static void Fly(string sprite, Vector3 from, Func<Vector3> to, float delay, Action? arrived = null, float size = Size)
    {
        SceneObject prize = new("prize", Sky);
        Vector2 start = new(from.X, from.Y);
        UiRect rect = prize.Node.UseRect();
        rect.Size = new(size);
        rect.AnchoredPosition = start;
        Image image = prize.Add<Image>();
        image.Sprite = Resources.Load<Sprite>(sprite);
        image.CatchesTouches = false;

        // Out of the heap first, and then all to the same place.
        Vector2 side = start + new Vector2(Chance.Range(-Spread, Spread), Chance.Range(0, Spread));
        Tween.Value(FlightTime, delay).RealTime().Target(prize).OnStart(static () => Sound.Play("FlyToIntefaceButton")).OnUpdate(progress =>
        {
            Vector3 end = to();
            Vector2 first = Vector2.Lerp(start, side, Easing.EaseOutQuad(progress)), second = Vector2.Lerp(side, new(end.X, end.Y), Easing.EaseInQuad(progress));
            rect.AnchoredPosition = Vector2.Lerp(first, second, progress);
            rect.Size = new(float.Lerp(size, Size, progress));
        }).OnComplete(() =>
        {
            Sound.Play("FlyEnd");
            prize.Destroy();
            arrived?.Invoke();
        }).Start();
        if (size > Size)
        {
            prize.Node.LocalScale = Vector3.Zero;
            Tween.Scale(prize, PopTime, delay).To(1, 1).Ease(Easing.EaseOutBack).RealTime().Start();
        }
    }
}
