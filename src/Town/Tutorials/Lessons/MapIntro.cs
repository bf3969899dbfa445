namespace Tutorials;

/// <summary>The first words of the game; then clouds lead back to the town as it was.</summary>
public sealed class MapIntro : Base
{
    internal static CloudsTransition Clouds => Main.Instance.synchronizer.CloudsTransition!;

    protected override IEnumerator<Wait> Run() => Perform(_ => LeadBack(map));

    /// <summary>Ends under the clouds, where the dance begins: when they open nobody has to come to it.</summary>
    internal static IEnumerator<Wait> LeadBack(Map map)
    {
        yield return Wait.For(Say(new DialogMessage(CitizenName.Councillor, "Tutorial/tutorial_step_20.10")));
        yield return Wait.Call(static covered => Clouds.CloudsIn(covered, applyTouchLocker: true, applyWindowsLocker: true));
        map.MapArrangementActionsController.LoadTownFlashback();
        MapFlashback.BeginDance(map);
    }

    protected internal override void Complete()
    {
        // Who has had it before sees his own town again.
        if (!Tutorial.StartTutorial(Tutorial.Type.MapFlashback))
            map.MapArrangementActionsController.ShowPlayersTown();
        Clouds.CloudsOut(null, applyTouchLocker: true, applyWindowsLocker: true);
    }
}
