namespace Quarrowfall.Kit.Transitions;

/// <summary>What the transitions ask of the town's camera while they cover and uncover the screen. All times are real seconds.</summary>
public interface ITownView
{
    /// <summary>Draws back until the whole town is seen. Whatever else leads the camera ends the flight, so nobody can wait for it.</summary>
    void ZoomOut(float seconds);

    /// <summary>Flies from there to the place where the story goes on.</summary>
    void FlyToQuest(float seconds);

    /// <summary>Shows a cell of the map; <paramref name="zoom"/> is half the height of what is then seen.</summary>
    void ZoomToCell(int x, int y, float zoom, float seconds);
}

/// <summary>The town that the transitions look at.</summary>
public static class TownView
{
    public static ITownView Current { get => Remembered<ITownView>.Value ??= new NoTown(); set => Remembered<ITownView>.Value = value; }

    private sealed class NoTown : ITownView
    {
        public void ZoomOut(float seconds)
        {
        }

        public void FlyToQuest(float seconds)
        {
        }

        public void ZoomToCell(int x, int y, float zoom, float seconds)
        {
        }
    }
}
