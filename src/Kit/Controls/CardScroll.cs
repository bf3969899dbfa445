namespace Quarrowfall.Kit.Controls;

/// <summary>A row of cards under a scroll view: it comes to rest with whole cards, and where more follow a button says so and leads to them.</summary>
public sealed class CardScroll : Component
{
    private const float GlideTime = 0.3f, SlowSpeed = 60, Close = 0.5f;

    [Setting] private ScrollView scroll = null!;
    [Setting] private LumoUISimpleButton previous = null!;
    [Setting] private LumoUISimpleButton next = null!;

    /// <summary>From one card to the next, and how many are seen at once.</summary>
    [Setting] private float step = 1;
    [Setting] private int shown = 1;

    private UiRect Row => scroll.Content!.Rect!;

    /// <summary>How far the row can be moved.</summary>
    private float Room => Math.Max(Row.Width - scroll.Content!.Parent!.Rect!.Width, 0);

    /// <summary>Where the row is, or will be in a moment.</summary>
    private float Destination => -scroll.Destination.X;

    protected override void OnCreated()
    {
        scroll.WheelStep = step;
        previous.NotFsmAction = () => Turn(-1);
        next.NotFsmAction = () => Turn(1);
    }

    /// <summary>After the scroll view has moved.</summary>
    protected override void OnLateUpdate()
    {
        float place = -Row.AnchoredPosition.X;
        previous.Object.SetActive(place > step / 2);
        next.Object.SetActive(place < Room - step / 2);
        if (scroll.IsInHand || Input.Touches.Any(static touch => touch.IsDown) || Math.Abs(scroll.Velocity.X) > SlowSpeed)
            return;
        float whole = Math.Clamp(MathF.Round(Destination / step) * step, 0, Room);
        if (Math.Abs(whole - Destination) > Close)
            GlideTo(whole);
    }

    /// <summary>Brings a card into the middle, as far as the row reaches.</summary>
    public void ShowCard(int card) => GlideTo(Math.Clamp((card - shown / 2) * step, 0, Room));

    private void Turn(int pages) => GlideTo(Math.Clamp(Destination + pages * shown * step, 0, Room));

    private void GlideTo(float place) => scroll.GlideTo(new(-place, Row.AnchoredPosition.Y), GlideTime);
}
