namespace Quarrowfall.Kit.Messages;

/// <summary>A short line over the screen, above or below what else there is to see, that fades when it has been read. Three at most are there at a time.</summary>
public sealed class AlertMessage : Component
{
    /// <summary>Seconds for which even the shortest can be read before it begins to fade.</summary>
    public const float AlertDelay = 0.7f;

    private const int Most = 3;
    private const float FadeTime = 1, LineHeight = 40;

    /// <summary>From the screen's middle to where the lines like to stand, and between the heights that are tried.</summary>
    private const float UsualHeight = 170, Step = 20;

    /// <summary>What is wider, as a part of the screen, is the shade behind a window and not the window.</summary>
    private const float WidestWindow = 0.98f;

    /// <summary>The band's two ends, where it fades out.</summary>
    private const float Ends = 150;

    private static List<AlertMessage> m_alerts => Remembered<List<AlertMessage>>.Value ??= [];

    [Setting] private Label m_text = null!;
    [Setting] private OpacityGroup group = null!;

    public static AlertMessage CreateAlert(string text, SceneObject root, bool clearOldAlerts)
    {
        AlertMessage template = Resources.Load<AlertMessage>("Prefabs/AlertPrefab") ?? throw new FileNotFoundException("There is no template for alerts.");
        m_alerts.RemoveAll(static gone => gone == null);

        // Whoever taps again and again reads the same line once. Beside a window there is room for one.
        if (clearOldAlerts || DialogsManager.IsAnyWindowActive() || m_alerts is [.., var newest] && newest.m_text.Text == text)
            DeleteAllAlerts();
        while (m_alerts.Count >= Most)
        {
            DeleteAlert(m_alerts[0]);
            m_alerts.RemoveAt(0);
        }

        // Those that can still be read make room.
        Vector3? place = m_alerts is [.., var last] ? last.Node.LocalPosition : null;
        foreach (AlertMessage older in m_alerts)
            older.Node.LocalPosition += new Vector3(0, LineHeight, 0);
        AlertMessage alert = template.Clone(root.Node, Vector3.Zero);
        alert.m_text.Text = text;
        UiRect band = alert.Node.Rect!;
        band.Width = Math.Min(alert.m_text.Measure().X + Ends, root.Node.UseRect().Width);
        alert.Node.LocalPosition = place ?? FindPlace(root.Node, band.Size);
        m_alerts.Add(alert);
        Tween.Delay(Math.Max(AlertDelay, ReadingTime.Of(text)), alert.FadeOut).Target(alert).Start();
        return alert;
    }

    public static void DeleteAlert(AlertMessage alert)
    {
        if (alert == null)
            return;
        Tween.Stop(alert);
        alert.Object.Destroy();
    }

    public static void DeleteAllAlerts()
    {
        m_alerts.ForEach(DeleteAlert);
        m_alerts.Clear();
    }

    private static Vector3 FindPlace(Node root, Vector2 size)
    {
        FreeRoom room = new(root, [root]);
        KeepOffWindow(room);
        float highest = room.Whole.Height / 2 - size.Y;
        IEnumerable<float> heights = Enumerable.Range(0, (int)(2 * highest / Step) + 1).Select(row => highest - row * Step).Append(-highest);
        return new(0, room.Choose(heights.OrderBy(static height => Math.Abs(height - UsualHeight)), height => [new(-size.X / 2, height - size.Y / 2, size.X, size.Y)]), 0);
    }

    /// <summary>On its parchment a line would look like a part of it. The window may only be opening: what counts is the size that it will have.</summary>
    private static void KeepOffWindow(FreeRoom room)
    {
        WindowAnimationController? window = DialogsManager.GetActiveWindow();
        if (window == null || !Matrix3x2.Invert(window.GetWindowTransform().WorldMatrix, out Matrix3x2 toWindow))
            return;
        foreach (Graphic graphic in window.GetWindowTransform().Object.GetAllInChildren<Graphic>(false))
        {
            Rect place = graphic.LocalBounds.Transform(graphic.Node.WorldMatrix * toWindow);
            if ((graphic.CatchesTouches || graphic is Label) && place.Width < room.Whole.Width * WidestWindow && graphic.Object.GetInParents<ClipArea>() == null)
                room.Keep(place);
        }
    }

    private void FadeOut() => Tween.Value(FadeTime).From(1).To(0).OnUpdate(alpha => group.Alpha = alpha).OnComplete(() => DeleteAlert(this)).Target(this).Start();
}
