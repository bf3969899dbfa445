namespace Quarrowfall.Town.Land.Buildings;

/// <summary>When the library has got its shelves all overdue books fly home like pigeons, for as long as people talk about it.</summary>
public sealed class OverdueBooks : Component, IMapObjectPart
{
    /// <summary>Seconds until the first comes, between two of them, and of the way; and after which no more come however long people talk.</summary>
    private const float First = 1, Gap = 0.18f, FlightTime = 3.4f, Longest = 60;

    /// <summary>They come from everywhere but from below, where people speak: each from so many degrees beside the last one.</summary>
    private const float Lowest = -15, Reach = 210, Turn = 77;

    /// <summary>Where they come from, in halves of the view, and how high they flutter on the way.</summary>
    private const float Outside = 1.25f, Flutter = 0.12f;
    private const float FarSize = 1.3f, HomeSize = 0.45f;

    /// <summary>Those that circle over the roof. The others look like them.</summary>
    [Setting] private Node flock = null!;

    void IMapObjectPart.OnBuilt(MapObject mapObject) => Run(ComeHome());

    private IEnumerator<Wait> ComeHome()
    {
        yield return Wait.Seconds(First);
        float end = Time.Now + Longest;
        for (int number = 0; Stage.Current.IsTaken && Time.Now < end; number++)
        {
            Fly(number);
            yield return Wait.Seconds(Gap);
        }
    }

    private void Fly(int number)
    {
        Map map = Map.Instance!;
        SceneObject book = flock.Child(number % flock.ChildCount).Object.Clone(map.ObjectsRoot);
        Rect view = map.mapPanZoom.mapCamera.WorldArea;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(Lowest + number * Turn % Reach));
        Vector2 from = view.Center + new Vector2(cos, sin) * view.Size / 2 * Outside;

        // A player who goes on to a level takes the library with its flock from under those that are on their way.
        Vector3 home = flock.WorldPosition;
        Tween.Value(FlightTime).Target(book).OnUpdate(progress =>
        {
            Vector2 place = Vector2.Lerp(from, new(home.X, home.Y), Easing.EaseOutSine(progress)) + new Vector2(0, Flutter * MathF.Sin(progress * 20 + number));
            book.Node.WorldPosition = new(place, home.Z);
            book.Node.LocalScale = new(float.Lerp(FarSize, HomeSize, progress));
        }).OnComplete(book.Destroy).Start();
    }
}
