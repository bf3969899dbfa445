namespace Quarrowfall.Town.Ui.Hud;

/// <summary>When the screen comes and goes, and what of it comes alone.</summary>
public sealed partial class LguiHud
{
    /// <summary>What is there while the rest is away.</summary>
    private readonly HashSet<string> alone = [];

    private Routine? slide;
    private float countersUntil;
    private bool makesWay;

    /// <summary>The part of the screen's height that the counters take.</summary>
    public float CountersShare => m_TopPanelController.Node.Rect!.Height / Node.Rect!.Height;

    public (float Left, float Right) FindRoomBetweenButtons(float bottom, float top)
    {
        (float left, float right) = (0, Screen.Width);
        foreach ((SceneObject button, HudSide side) in Sliding)
            if (button.IsActiveInScene && OnScreen.PlaceOf(button.Node) is var place && place.Y < top && place.Top > bottom)
                (left, right) = side == HudSide.Left ? (Math.Max(left, place.Right), right) : (left, Math.Min(right, place.X));
        return (left, right);
    }

    protected override void OnUpdate()
    {
        Stage stage = Stage.Current;
        stage.Update(IsActivated && !Main.Instance.synchronizer.IsTownCovered);
        if (stage.IsScreenWanted is { } isWanted && isWanted != IsHudShown)
        {
            slide?.Stop();
            slide = Run(SmoothSwitchAllHUDButtons(isWanted));
        }
        BringParts(stage);
        MakeWay();
    }

    /// <summary>Somebody on the stage may need a part of the screen while the rest is away. When all of it is back, it is one of the others.</summary>
    private void BringParts(Stage stage)
    {
        if (IsHudShown)
        {
            if (alone.Count > 0)
                ShowOtherAmounts(true);
            alone.Clear();
            return;
        }
        HashSet<string> wanted = [.. stage.Present?.Parts ?? []];
        if (Time.Now < countersUntil)
            wanted.Add(HudPart.Counters);
        foreach (string part in wanted.Except(alone).ToArray())
        {
            alone.Add(part);
            Slide(part, isShown: true);
        }
        if (stage.IsGathering)
            return;
        foreach (string part in alone.Except(wanted).ToArray())
        {
            alone.Remove(part);
            Slide(part, isShown: false);
        }
    }

    private void Slide(string part, bool isShown)
    {
        if (part is HudPart.Counters or HudPart.AllCounters)
        {
            bool isAll = part == HudPart.AllCounters;
            Run(isShown ? m_HudElementSmoothSwitcher.SmoothlyRevealHudElement(m_TopPanelController.Object, HudSide.TopRoot, () => ShowOtherAmounts(isAll))
                : m_HudElementSmoothSwitcher.SmoothlyHideHudElement(m_TopPanelController.Object, HudSide.TopRoot, null, () => ShowOtherAmounts(true)));
            return;
        }
        (SceneObject element, HudSide side) = Array.Find(Sliding, sliding => sliding.Element.Name == part);
        Run(isShown ? m_HudElementSmoothSwitcher.SmoothlyRevealHudElement(element, side) : m_HudElementSmoothSwitcher.SmoothlyHideHudElement(element, side));
    }

    private void ShowOtherAmounts(bool areShown)
    {
        m_LifeAreaButton.Object.SetActive(areShown);
        m_QuestStars.SetActive(areShown);
        m_DustAreaButton.Object.SetActive(areShown && ShowDustArea(isAlien: false));
    }

    /// <summary>While something new waits for its place, the buttons make way for it. The counters stay, but only to be looked at: a tap beside the thing must not lose it.</summary>
    private void MakeWay()
    {
        bool isPlacing = Map.Instance != null && Map.Instance.IsPlacing;

        // Again and again: the counters may be on their way, and take touches when they have come.
        if (makesWay || isPlacing)
            m_TopPanelController.Object.Get<OpacityGroup>()!.TakesTouches = !isPlacing;
        if (makesWay == isPlacing)
            return;
        makesWay = isPlacing;

        // A hidden screen is without its buttons anyway, and brings them when it comes.
        if (!IsHudShown)
            return;
        if (!IsHudMoving)
            SwitchHUDButtons(!makesWay);
        foreach ((SceneObject element, HudSide side) in Sliding)
            Run(makesWay ? m_HudElementSmoothSwitcher.SmoothlyHideHudElement(element, side) : m_HudElementSmoothSwitcher.SmoothlyRevealHudElement(element, side, despiteHud: true));
    }
}
