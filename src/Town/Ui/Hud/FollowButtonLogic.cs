using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Popups;
using Quarrowfall.Town.Land.View;
using Tutorials;

namespace Quarrowfall.Town.Ui.Hud;

/// <summary>Points from the screen's edge to a bubble that the camera has lost, and brings the camera back to it.</summary>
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

    private TouchPopup? followed;

    /// <summary>None where there is no town's screen.</summary>
    public static FollowButtonLogic? Current { get => Remembered<FollowButtonLogic>.Value; private set => Remembered<FollowButtonLogic>.Value = value; }

    public void StartFollowing(TouchPopup bubble, string picture)
    {
        followed = bubble;
        sign.Sprite = Resources.Load<Sprite>(picture);
    }

    public void OnClick()
    {
        if (followed == null)
            return;
        LguiHud.StopMapInteractions();
        TouchLocker.Lock();
        MapPanZoom view = Map.Instance!.mapPanZoom;
        Vector3 place = followed.Node.WorldPosition;
        view.ZoomTo(view.Pinch, new(place.X, place.Y), FlightTime, complete: static () => TouchLocker.Unlock());
    }

    protected override void OnCreated() => Current = this;

    protected override void OnLateUpdate()
    {
        Vector2 place = followed == null || !followed.IsShown ? Vector2.Zero : Main.Instance.camera3D.ToScreen(followed.Node.WorldPosition) / Screen.Size;
        bool isLost = followed != null && followed.IsShown && GameScreen.Current is { IsShown: true, IsMoving: false } && (place.X is < 0 or > 1 || place.Y is < 0 or > 1);
        _followButton.SetActive(isLost);
        if (!isLost)
            return;
        _starProgressText.Text = followed!.FollowText;
        Rect screen = Node.Rect!.Local;
        Vector2 wanted = screen.Min + place * screen.Size;
        float lowest = Math.Max(margins.Y, Tutorial.HeightOfWords + _followButton.Node.Rect!.Height / 2);
        Vector2 stand = Vector2.Clamp(wanted, screen.Min + new Vector2(margins.X, lowest), new Vector2(screen.Right, screen.Top) - new Vector2(margins.Z, margins.W));
        _followButton.Node.Rect!.AnchoredPosition = stand - screen.Center;
        _arrowImage.LocalRotation = new(0, 0, MathF.Atan2(wanted.Y - stand.Y, wanted.X - stand.X) * 180 / MathF.PI);
    }
}
