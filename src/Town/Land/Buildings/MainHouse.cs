using Quarrowfall.Town.LiveOps.Daily;
using Tutorials;

namespace Quarrowfall.Town.Land.Buildings;

/// <summary>The player's own house. When a new day begins, or he has left today's bonus for later, it waits there for him.</summary>
public sealed class MainHouse : BuildingBubble<InformerDaily>
{
    /// <summary>Seconds until the bonus waits at the house; before, it may still offer itself.</summary>
    private const float FirstLook = 5;

    private float enabledAt;

    private bool IsDue => Building.CurrentLevel.level > 0 && !Building.IsBusy && !State.Current.IsAlien && !Building.Popups.Wears<PopupQuestTouch>()
        && Tutorial.IsTutorialPlayed(Tutorial.Type.DailyBonus) && new DailyController(State.Player).IsDue;

    protected override void OnEnabled() => enabledAt = Time.Now;

    protected override void OnUpdate()
    {
        if (Time.Now < enabledAt + FirstLook)
            return;
        if (!IsDue)
            Withdraw();
        else if (!Bubble.Object.IsActive)
            Prepare(static () => DialogsManager.GetWindowFSMLumoUI(DailyBonusWindow.WindowName).Show());
        base.OnUpdate();
    }
}
