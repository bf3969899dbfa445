namespace Quarrowfall.Kit.Motion;

/// <summary>Lets what has an opacity group come and go softly, in real time. On its way out it takes no touches.</summary>
public static class Fading
{
    private const string Leaving = "leaving";

    /// <summary>Nobody sees that much of what begins to come, but whatever looks for free room on the screen keeps clear of it.</summary>
    private const float Faintest = 0.01f;

    /// <summary>What is on its way out: its place is free for others.</summary>
    public static IEnumerable<Node> PartsLeaving =>
        TweenRunner.Current.FindAll(static tween => tween.IsRunning && tween.Tags.Contains(Leaving)).Select(static tween => tween.TargetNode!);

    public static bool IsLeaving(this OpacityGroup part) => PartsLeaving.Contains(part.Node);

    /// <summary>Switches the group's object on and fades it in, or fades it out and then switches it off. Called in the middle, it goes on from there.</summary>
    public static void ShowSoftly(this OpacityGroup part, bool isShown, float time = 0.2f)
    {
        SceneObject shown = part.Object;
        if (isShown == (shown.IsActive && !part.IsLeaving()))
            return;
        if (!isShown)
        {
            part.Leave(time, () => shown.SetActive(false));
            return;
        }
        if (!shown.IsActive)
            part.Alpha = Faintest;
        Fade(part, 1, time);
        shown.SetActive(true);
    }

    /// <summary>For a part that others switch: fades it out, and then <paramref name="gone"/> has to switch it off or destroy it.</summary>
    /// <param name="delay">Seconds for which it is still seen as it was.</param>
    public static void Leave(this OpacityGroup part, float time, Action gone, float delay = 0)
    {
        Tween fading = Fade(part, 0, time, delay).Tags(Leaving);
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
        Tween.Stop(part);
        part.Alpha = 1;
    }

    private static Tween Fade(OpacityGroup part, float alpha, float time, float delay = 0)
    {
        Tween.Stop(part);
        return Tween.Number(() => part.Alpha, value => part.Alpha = value, time, delay).To(alpha).RealTime().Target(part).Start();
    }
}
