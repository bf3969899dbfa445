namespace Quarrowfall.Kit.Messages;

/// <summary>A short line over the screen that fades by itself. Three at most are there at a time.</summary>
public sealed class AlertMessage : Component
{
    /// <summary>Seconds for which it can be read before it begins to fade.</summary>
    public const float AlertDelay = 0.7f;

    private const int Most = 3;
    private const float FadeTime = 1, LineHeight = 40;
    private const string MoveTag = "alert-tween-text-move", OpacityTag = "alert-tween-text-opacity";

    private static List<AlertMessage> m_alerts => Remembered<List<AlertMessage>>.Value ??= [];

    [Setting] private Label m_text = null!;

    public static AlertMessage CreateAlert(string text, SceneObject root, float posX, float posY, bool clearOldAlerts)
    {
        AlertMessage template = Resources.Load<AlertMessage>("Prefabs/AlertPrefab") ?? throw new FileNotFoundException("There is no template for alerts.");

        // Whoever taps again and again reads the same line once.
        if (clearOldAlerts || m_alerts is [.., var newest] && newest != null && newest.m_text.Text == text)
            DeleteAllAlerts();
        while (m_alerts.Count >= Most)
        {
            DeleteAlert(m_alerts[0]);
            m_alerts.RemoveAt(0);
        }

        // Those that can still be read make room.
        foreach (AlertMessage older in m_alerts)
            if (older != null)
                older.Node.LocalPosition += new Vector3(0, LineHeight, 0);
        AlertMessage alert = template.Clone(root.Node, new(posX, posY, 0));
        alert.m_text.Text = text;
        m_alerts.Add(alert);
        Tween.Delay(AlertDelay, alert.FadeOut).Target(alert).Tags(MoveTag).Start();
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

    private void FadeOut()
    {
        if (this == null)
            return;
        Tween.Value(FadeTime).From(1).To(0).OnUpdate(alpha => m_text.Alpha = alpha).Target(this).Tags(OpacityTag).Start();
    }
}
