namespace Quarrowfall.Town.Ui.Hud;

/// <summary>What all others may ask of the town's screen.</summary>
public sealed partial class LguiHud : IGameScreen
{
    /// <summary>Seconds for a look at what has arrived.</summary>
    private const float LookTime = 1;

    bool IGameScreen.IsShown => IsHudShown;
    bool IGameScreen.IsMoving => IsHudMoving;

    void IGameScreen.Say(string term, params string[] values) => ShowAlertTranslate(term, strs: values);

    void IGameScreen.Tell(string text, bool isAlone) => ShowAlertTranslate(text, translate: false, clearOldAlerts: isAlone);

    Node? IGameScreen.PlaceOf(string part) =>
        part == HudPart.FirstForm ? GetFirstUpgradeButton()
        : Object.FindDeep(part) is var found && found != null ? found.Node : null;

    void IGameScreen.ShowCounters() => Stage.Current.Expect(HudPart.Counters, m_CoinsIndicatorAnimationTime);

    /// <summary>In a level there are no counters to fly to.</summary>
    void IGameScreen.Receive(RewardName kind, string picture, Node? from, int pieces, float delay)
    {
        if (!Object.IsActiveInScene)
            return;
        (Node to, string? part) = TargetOf(kind);
        if (part is not null)
            Stage.Current.Expect(part, delay + FlyingPrize.FlightTime + LookTime);
        Withhold(kind, delay);
        if (from != null && from.IsChildOf(Main.Instance.map.Node))
            FlyingPrize.Fly(picture, from.WorldPosition, to, pieces, delay, Welcome);
        else
            FlyingPrize.FlyOverScreen(picture, from == null ? FlyingPrize.Sky : from, to, delay, Welcome);

        void Welcome()
        {
            m_Arrival.Node.WorldPosition = to.WorldPosition;
            m_Arrival.Emit(SparksOfArrival);
        }
    }

    public void Withhold(RewardName kind, float seconds)
    {
        Counter? counter = TargetOf(kind).Place.Object.GetInParents<Counter>();
        if (counter != null && counter.RunsFrom < Time.RealNow)
            counter.RunsFrom = Time.RealNow + seconds + FlyingPrize.FlightTime;
    }
}
