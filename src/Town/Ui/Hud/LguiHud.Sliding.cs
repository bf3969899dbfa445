namespace Quarrowfall.Town.Ui.Hud;

/// <summary>When the screen comes and goes, and what of it comes alone.</summary>
public sealed partial class LguiHud
{
    /// <summary>Seconds in which an amount grows beside others.</summary>
    private const float GrowTime = 0.25f;

    /// <summary>So far above and below a button words begin to step aside for it, so that they don't leap when the town is dragged.</summary>
    private const float Approach = 60;

    /// <summary>Some buttons for a selected thing say on their upper edge how long the work takes. That reaches so far over their panel.</summary>
    private const float OverDeeds = 18;

    /// <summary>What is there while the rest is away.</summary>
    private readonly HashSet<string> alone = [];

    /// <summary>They come on one panel.</summary>
    private static readonly string[] Amounts = [HudPart.Prestige, HudPart.Counters, HudPart.AllCounters];

    private Routine? slide;
    private bool makesWay;

    /// <summary>The part of the screen's height that the counters take.</summary>
    public float CountersShare => m_TopPanelController.Node.Rect!.Height / Node.Rect!.Height;

    public float GetDeedsShare(float left, float right)
    {
        Rect[] deeds = m_BottomPanelController.Places;
        if (deeds.Length == 0)
            return 0;
        float distance = Math.Max(deeds.Min(static deed => deed.X) - right, left - deeds.Max(static deed => deed.Right)), share = 1 - Math.Clamp(distance / (Approach * Screen.InterfaceScale), 0, 1);
        return share * (OnScreen.PlaceOf(m_BottomPanelController.Node).Top + OverDeeds * Screen.InterfaceScale) / Screen.Height;
    }

    public (float Left, float Right) FindRoomBetweenButtons(float bottom, float top)
    {
        (float left, float right) = (0, Screen.Width);
        foreach ((SceneObject button, HudSide side) in Sliding)
        {
            if (!button.IsActiveInScene)
                continue;
            Rect place = OnScreen.PlaceOf(button.Node);
            float distance = Math.Max(place.Y - top, bottom - place.Top), share = 1 - Math.Clamp(distance / (Approach * Screen.InterfaceScale), 0, 1);
            (left, right) = side == HudSide.Left ? (Math.Max(left, place.Right * share), right) : (left, Math.Min(right, float.Lerp(Screen.Width, place.X, share)));
        }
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

    /// <summary>A part of the screen may be needed while the rest is away. When all of it is back, it is one of the others.</summary>
    private void BringParts(Stage stage)
    {
        if (IsHudShown)
        {
            if (alone.Count == 0)
                return;
            alone.Clear();
            ShowAmounts();
            return;
        }
        HashSet<string> wanted = [.. stage.Parts];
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
        if (Amounts.Contains(part))
        {
            if (isShown)
                Run(m_HudElementSmoothSwitcher.SmoothlyRevealHudElement(m_TopPanelController.Object, HudSide.TopRoot, ShowAmounts));
            else if (!alone.Overlaps(Amounts))
                Run(m_HudElementSmoothSwitcher.SmoothlyHideHudElement(m_TopPanelController.Object, HudSide.TopRoot, null, ShowAmounts));
            return;
        }
        (SceneObject element, HudSide side) = Array.Find(Sliding, sliding => sliding.Element.Name == part);
        Run(isShown ? m_HudElementSmoothSwitcher.SmoothlyRevealHudElement(element, side) : m_HudElementSmoothSwitcher.SmoothlyHideHudElement(element, side));
    }

    /// <summary>The counters come with all amounts, unless somebody wants only some of them. Another's town has none.</summary>
    private void ShowAmounts()
    {
        if (State.Current.IsAlien)
            return;
        bool areAllShown = !alone.Overlaps(Amounts) || alone.Contains(HudPart.AllCounters);
        ShowAmount(m_CoinsAreaButton.Object, areAllShown || alone.Contains(HudPart.Counters));
        ShowAmount(m_LifeAreaButton.Object, areAllShown);
        ShowAmount(m_QuestStars, areAllShown);
        ShowAmount(m_DustAreaButton.Object, areAllShown && ShowDustArea(isAlien: false));
    }

    /// <summary>What joins others that are on the screen already grows there.</summary>
    private void ShowAmount(SceneObject amount, bool isShown)
    {
        if (amount.IsActive == isShown)
            return;
        amount.SetActive(isShown);
        Tween.Stop(amount);
        amount.Node.LocalScale = Vector3.One;
        if (!isShown || m_TopPanelController.Node.Rect!.AnchoredPosition.Y >= GetHUDPosition(m_TopPanelController.Object, hidePos: true))
            return;
        amount.Node.LocalScale = new(0, 0, 1);
        Tween.Scale(amount, GrowTime).To(1, 1).Ease(Easing.EaseOutBack).RealTime().Start();
    }

    /// <summary>While something new waits for its place, the buttons make way for it. The counters stay, but only to be looked at: a tap beside the thing must not lose it.</summary>
    private void MakeWay()
    {
        bool isPlacing = Map.Instance != null && Map.Instance.IsPlacing;
        if (makesWay == isPlacing)
            return;
        makesWay = isPlacing;
        m_TopPanelController.Object.Get<OpacityGroup>()!.TakesTouches = !isPlacing;

        // A hidden screen is without its buttons anyway, and brings them when it comes.
        if (!IsHudShown)
            return;
        SwitchHUDButtons(!makesWay);
        foreach ((SceneObject element, HudSide side) in Sliding)
            Run(makesWay ? m_HudElementSmoothSwitcher.SmoothlyHideHudElement(element, side) : m_HudElementSmoothSwitcher.SmoothlyRevealHudElement(element, side, despiteHud: true));
    }
}
