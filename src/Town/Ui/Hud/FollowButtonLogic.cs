using Quarrowfall.Town.Land.View;
using Tutorials;

namespace Quarrowfall.Town.Ui.Hud;

/// <summary>Points from the screen's edge to a bubble that the camera has lost, the quest's first, and brings the camera back to it.</summary>
public sealed class FollowButtonLogic : Component
{
    private const float FlightTime = 0.5f;

    [Setting] private SceneObject _followButton = null!;

    /// <summary>Turned towards the bubble; at rest it points to the right.</summary>
    [Setting] private Node _arrowImage = null!;
    [Setting] private Image sign = null!;

    /// <summary>Below the sign: how far the quest is.</summary>
    [Setting] private Label _starProgressText = null!;

    /// <summary>What stays free between the button and the edges, where the other buttons are. It also keeps clear of what somebody says.</summary>
    [Setting] private Vector4 margins;

    private readonly List<TouchPopup> followed = [];

    /// <summary>The one to which the button leads now.</summary>
    private TouchPopup? lost;

    /// <summary>None where there is no town's screen.</summary>
    public static FollowButtonLogic? Current { get => Remembered<FollowButtonLogic>.Value; private set => Remembered<FollowButtonLogic>.Value = value; }

    public void StartFollowing(TouchPopup bubble)
    {
        if (!followed.Contains(bubble))
            followed.Add(bubble);
    }

    public void OnClick()
    {
        if (lost == null)
            return;
        LguiHud.StopMapInteractions();
        MapPanZoom view = Map.Instance!.mapPanZoom;
        Vector3 place = lost.Node.WorldPosition;
        view.Run(view.Visit(view.Pinch, new(place.X, place.Y), FlightTime));
    }

    protected override void OnCreated() => Current = this;

    protected override void OnLateUpdate()
    {
        followed.RemoveAll(static bubble => bubble == null);
        lost = GameScreen.Current is { IsShown: true, IsMoving: false } ? followed.Where(IsLost).OrderByDescending(static bubble => bubble is PopupQuestTouch).FirstOrDefault() : null;
        _followButton.SetActive(lost != null);
        if (lost == null)
            return;
        Vector2 place = OnScreen(lost);
        sign.Sprite = Resources.Load<Sprite>(lost.FollowSign!);
        _starProgressText.Text = lost.FollowText;
        Rect screen = Node.Rect!.Local;
        Vector2 wanted = screen.Min + place * screen.Size;
        float lowest = Math.Max(margins.Y, Tutorial.HeightOfWords + _followButton.Node.Rect!.Height / 2);
        Vector2 stand = Vector2.Clamp(wanted, screen.Min + new Vector2(margins.X, lowest), new Vector2(screen.Right, screen.Top) - new Vector2(margins.Z, margins.W));
        _followButton.Node.Rect!.AnchoredPosition = stand - screen.Center;
        _arrowImage.LocalRotation = new(0, 0, MathF.Atan2(wanted.Y - stand.Y, wanted.X - stand.X) * 180 / MathF.PI);
    }

    private static bool IsLost(TouchPopup bubble) => bubble.IsShown && OnScreen(bubble) is { X: < 0 or > 1 } or { Y: < 0 or > 1 };

    /// <summary>From 0 to 1 for what the camera sees.</summary>
    private static Vector2 OnScreen(TouchPopup bubble) => Main.Instance.camera3D.ToScreen(bubble.Node.WorldPosition) / Screen.Size;
}
