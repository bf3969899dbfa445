using Quarrowfall.Town.Land;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Quests;
using Tutorials;

namespace Quarrowfall.Town.LiveOps.Daily;

/// <summary>Stands on the town's root and offers the daily bonus, once in each stay in the town, as soon as the player has nothing else to do.</summary>
public sealed class DailyBonusSynchronizer : Component
{
    /// <summary>Seconds without anything else on the screen.</summary>
    private const float Quiet = 1.5f;

    private static bool IsQuiet => GameScreen.Current is { IsShown: true, IsMoving: false } && !CutSceneManager.Instance.IsDialogPlaying
        && !DialogsManager.IsAnyWindowActive() && !TouchLocker.Locked && !Services.IsTutorialActive()
        && Map.Instance!.MapObjectsController.MovingObject == null && !GameQuestsSingleton.Instance.QuestsManager.IsRewardDue;

    /// <summary>The first one comes with a lesson.</summary>
    protected override void OnEnabled()
    {
        if (Tutorial.IsTutorialPlayed(Tutorial.Type.DailyBonus))
            Run(Offer());
    }

    private static IEnumerator<Wait> Offer()
    {
        for (float quiet = 0; quiet < Quiet; quiet = IsQuiet ? quiet + Time.Delta : 0)
            yield return Wait.Frame;
        if (!State.Current.IsAlien && new DailyController(State.Player).IsDue)
            DialogsManager.GetWindowFSMLumoUI(DailyBonusWindow.WindowName).Show();
    }
}
