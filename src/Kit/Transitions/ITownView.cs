namespace Quarrowfall.Kit.Transitions;

/// <summary>What the transitions ask of the town's camera while they cover and uncover the screen. All times are real seconds.</summary>
public interface ITownView
{
    /// <summary>Draws back until the whole town is seen. <paramref name="ended"/> also runs when another movement of the camera stops this one.</summary>
    void ZoomOut(float seconds, Action? ended, Action? completed);

    /// <summary>Flies from there to the place where the story goes on.</summary>
    void FlyToQuest(float seconds, Action? ended, Action? completed);

    /// <summary>Shows a cell of the map; <paramref name="zoom"/> is half the height of what is then seen.</summary>
    void ZoomToCell(int x, int y, float zoom, float seconds);
}

/// <summary>The town that the transitions look at.</summary>
public static class TownView
{
    public static ITownView Current { get; set; } = new NoTown();

    /// <summary>Where there is no town the camera's flights only take their time.</summary>
    private sealed class NoTown : ITownView
    {
        public void ZoomOut(float seconds, Action? ended, Action? completed) => FlyToQuest(seconds, ended, completed);

        public void FlyToQuest(float seconds, Action? ended, Action? completed) =>
            Tween.Delay(seconds).RealTime().OnFinal(ended).OnComplete(completed).Start();

        public void ZoomToCell(int x, int y, float zoom, float seconds)
        {
        }
    }
}
