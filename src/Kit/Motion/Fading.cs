namespace Quarrowfall.Kit.Motion;

/// <summary>Lets what has an opacity group come and go softly, in real time. On its way out it takes no touches.</summary>
public static class Fading
{
    private const string Coming = "coming", Leaving = "leaving";

    /// <summary>Nobody sees that much of what begins to come, but whatever looks for free room on the screen keeps clear of it.</summary>
    private const float Faintest = 0.01f;

    /// <summary>What is on its way out: its place is free for others.</summary>
    public static IEnumerable<Node> PartsLeaving =>
        TweenRunner.Current.FindAll(static tween => tween.IsRunning && tween.Tags.Contains(Leaving)).Select(static tween => tween.TargetNode!);

    /// <summary>Switches the group's object on and fades it in, or fades it out and then switches it off. Called in the middle, it goes on from there.</summary>
    public static void ShowSoftly(this OpacityGroup part, bool isShown, float time = 0.2f)
    {
        SceneObject shown = part.Object;
        bool isLeaving = TweenRunner.Current.Find(tween => tween.IsRunning && ReferenceEquals(tween.Target, part) && tween.Tags.Contains(Leaving)) is not null;
        if (isShown == (shown.IsActive && !isLeaving))
            return;
        if (!isShown)
        {
            if (!isLeaving)
                part.Leave(time, () => shown.SetActive(false));
            return;
        }
        if (!shown.IsActive)
            part.Alpha = Faintest;
        Fade(part, 1, time, Coming);
        shown.SetActive(true);
    }

    /// <summary>For a part that others switch: fades it out, and then <paramref name="gone"/> has to switch it off or destroy it.</summary>
    /// <param name="delay">Seconds for which it is still seen as it was.</param>
    public static void Leave(this OpacityGroup part, float time, Action gone, float delay = 0)
    {
        Tween fading = Fade(part, 0, time, Leaving, delay);
        bool tookTouches = part.TakesTouches;
        part.TakesTouches = false;
        fading.OnFinal(() => part.TakesTouches = tookTouches).OnComplete(() =>
        {
            if (part == null)
                return;
            gone();
            part.Alpha = 1;
        });
    }

    /// <summary>Brings back at once what is leaving.</summary>
    public static void Return(this OpacityGroup part)
    {
        Stop(part);
        part.Alpha = 1;
    }

    private static Tween Fade(OpacityGroup part, float alpha, float time, string way, float delay = 0)
    {
        Stop(part);
        return Tween.Number(() => part.Alpha, value => part.Alpha = value, time, delay).To(alpha).RealTime().Target(part).Tags(way).Start();
    }

    private static void Stop(OpacityGroup part)
    {
        Tween.Stop(part, Coming);
        Tween.Stop(part, Leaving);
    }
}
