namespace Quests;

/// <summary>Holds up what a quest gives while the camera flies to its place. The player lets it go, and it drops into the town.</summary>
public sealed class QuestRewardWindow : Component
{
    public const string WindowName = "QuestRewardWindow";

    /// <summary>The town can be seen through it.</summary>
    private const float Shade = 0.24f;
    private const float DropTime = 0.5f;

    /// <summary>Seconds in which ribbon and button leave while the prize drops.</summary>
    private const float LeavingTime = 0.15f;

    [Setting] private OpacityGroup m_Title = null!;
    [Setting] private QuestPrize prize = null!;

    /// <summary>All that drops: the prize with its light.</summary>
    [Setting] private Node m_iconTransform = null!;

    /// <summary>Comes when the camera has arrived.</summary>
    [Setting] private OpacityGroup m_RewardButton = null!;

    private Vector2 place, home;
    private Action? take;
    private bool isDropping;

    /// <param name="place">Where in the town it will stand.</param>
    /// <param name="take">Runs when it has dropped there.</param>
    public static void Show(PuzzleQuest quest, Vector2 place, Action take)
    {
        QuestRewardWindow window = DialogsManager.GetWindowReference<QuestRewardWindow>(WindowName)!;
        (window.place, window.take) = (place, take);
        window.prize.Show(quest);
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show(Shade);
    }

    /// <summary>The player may also take it in his hand and let it go over the town. Before the camera is there it floats back.</summary>
    public void OnPrizeDropped(Vector2 finger)
    {
        if (m_RewardButton.Object.IsActive)
            OnGetRewardClick();
        else if (take != null && !isDropping)
            Tween.Value(DropTime).RealTime().Target(this).OnUpdate(progress => m_iconTransform.Rect!.AnchoredPosition = Vector2.Lerp(m_iconTransform.Rect.AnchoredPosition, home, progress)).Start();
    }

    public void OnGetRewardClick()
    {
        if (!m_RewardButton.Object.IsActive || isDropping)
            return;
        isDropping = true;
        m_RewardButton.ShowSoftly(false, LeavingTime);
        m_Title.ShowSoftly(false, LeavingTime);
        Vector2 start = m_iconTransform.Rect!.AnchoredPosition;
        Tween.Value(DropTime).RealTime().Target(this).OnUpdate(progress =>
        {
            // Slowly at first, and then all at once.
            float way = MathF.Pow(progress, 4);
            Vector3 end = m_iconTransform.Parent!.ToLocal(Main.Instance.cameraLGUI.ToWorld(Main.Instance.camera3D.ToScreen(new(place, 0))));
            m_iconTransform.Rect.AnchoredPosition = Vector2.Lerp(start, new(end.X, end.Y), way);
            m_iconTransform.LocalScale = new(1 - way, 1 - way, 1);
        }).OnComplete(() =>
        {
            DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
            m_iconTransform.Object.SetActive(false);
            Take();
        }).Start();
    }

    private void Take()
    {
        Action? taken = take;
        take = null;
        taken?.Invoke();
    }

    protected override void OnCreated()
    {
        m_RewardButton.Get<LumoUISimpleButton>()!.NotFsmAction = OnGetRewardClick;
        home = m_iconTransform.Rect!.AnchoredPosition;
    }

    protected override void OnEnabled()
    {
        isDropping = false;
        m_Title.Object.SetActive(true);
        m_iconTransform.Object.SetActive(true);
        m_iconTransform.Rect!.AnchoredPosition = home;
        m_iconTransform.LocalScale = Vector3.One;
        m_RewardButton.Object.SetActive(false);
        Tween.Delay(PuzzleQuest.RewardFlightTime, () => m_RewardButton.Object.SetActive(true)).RealTime().Target(this).Start();
    }

    /// <summary>The story waits for the reward, also when somebody else has closed the window.</summary>
    protected override void OnDisabled()
    {
        Tween.Stop(this);
        if (!World.Current.IsQuitting && Map.Instance != null && Map.Instance.Object.IsActiveInScene)
            Take();
    }
}
