namespace Tutorials;

/// <summary>The first words of the game; then clouds lead back to the town as it was.</summary>
public sealed class MapIntro : Base
{
    private static CloudsTransition Clouds => Main.Instance.synchronizer.CloudsTransition!;

    protected override IEnumerator<Wait> Run() => Perform(_ => Introduce());

    private IEnumerator<Wait> Introduce()
    {
        yield return Wait.For(Say(new DialogMessage(CitizenName.Councillor, "Tutorial/tutorial_step_20.10")));
        bool isCovered = false;
        Clouds.CloudsIn(() => isCovered = true, applyTouchLocker: true, applyWindowsLocker: true);
        yield return Wait.Until(() => isCovered);
        map.MapArrangementActionsController.LoadTownFlashback();
    }

    protected internal override void Complete()
    {
        // Who has had it before sees his own town again.
        if (!Tutorial.StartTutorial(Tutorial.Type.MapFlashback))
            map.MapArrangementActionsController.ShowPlayersTown();
        Clouds.CloudsOut(null, applyTouchLocker: true, applyWindowsLocker: true);
    }
}
