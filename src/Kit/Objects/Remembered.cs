namespace Quarrowfall.Kit.Objects;

/// <summary>The one thing of its kind in this run of the game, such as the town or its screen. The next run begins without it.</summary>
public sealed class Remembered<T> where T : class
{
    private T? thing;

    public static T? Value { get => World.Current.Part<Remembered<T>>().thing; set => World.Current.Part<Remembered<T>>().thing = value; }
}
