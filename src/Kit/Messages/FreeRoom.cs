using System.Runtime.CompilerServices;

namespace Quarrowfall.Kit.Messages;

/// <summary>
/// Where something more fits on the screen: beside all that can be read or tapped there now, and clear of what it is about.
/// Speech bubbles, arrows, signs and short lines ask here for their places, so that none of them has to know the others. All places are on one node's plane.
/// </summary>
public sealed class FreeRoom
{
    /// <summary>What a covered unit of area costs.</summary>
    private const float OfButton = 1, OfText = 3, OfSubject = 10, BeyondScreen = 100;

    /// <summary>So much may be covered without being missed: shadows and the air around letters.</summary>
    private const float Unnoticed = 150;

    /// <summary>What is larger, as a part of the screen, is no button, although a tap on it does something.</summary>
    private const float LargestButton = 0.3f;

    /// <summary>What stays free at the screen's edges.</summary>
    private const float Edge = 14;

    private readonly Node plane;
    private readonly List<(Rect Place, float Cost)> taken = [];

    /// <summary>An empty screen.</summary>
    /// <param name="plane">Stands on it.</param>
    public FreeRoom(Node plane)
    {
        this.plane = plane;
        Whole = OnScreen.ToPlane(new(0, 0, Screen.Width, Screen.Height), plane);
    }

    /// <summary>The screen as it is now.</summary>
    /// <param name="own">What looks for a place; it isn't in its own way. Neither is what leaves.</param>
    /// <param name="among">Only what belongs to it counts; everything without it.</param>
    public FreeRoom(Node plane, ReadOnlySpan<Node> own, Node? among = null) : this(plane)
    {
        Node[] ignored = [.. own, .. Fading.PartsLeaving];
        foreach ((Graphic graphic, Rect pixels) in OnScreen.Find(IsNeeded))
        {
            Rect place = OnScreen.ToPlane(pixels, plane);
            if (graphic is Label)
                taken.Add((place, OfText));
            else if (AreaOf(place) < AreaOf(Whole) * LargestButton)
                taken.Add((place, OfButton));
        }

        bool IsNeeded(Graphic graphic) => (among == null || graphic.Node.IsChildOf(among)) && !Array.Exists(ignored, graphic.Node.IsChildOf)
            && (graphic is Label || graphic.Object.GetInParents<IPointerClick>() is not null);
    }

    /// <summary>The whole screen.</summary>
    public Rect Whole { get; }

    /// <summary>This has to stay in sight above all.</summary>
    public void Keep(Rect place) => taken.Add((place, OfSubject));

    /// <param name="around">So much of what is beside it, too.</param>
    public void Keep(Node subject, float around = 0)
    {
        Rect place = OnScreen.PlaceOf(subject, plane);
        Keep(Rect.FromCorners(place.Min - new Vector2(around), place.Max + new Vector2(around)));
    }

    /// <summary>Where on the screen something fits, the nearest to where it is wished first.</summary>
    /// <param name="tries">So many places are tried in each direction.</param>
    public IEnumerable<Rect> PlacesNear(Rect wished, int tries = 12)
    {
        Vector2 least = Whole.Min + new Vector2(Edge), room = Vector2.Max(Whole.Size - new Vector2(2 * Edge) - wished.Size, Vector2.Zero);
        IEnumerable<Rect> places =
            from column in Enumerable.Range(0, tries)
            from row in Enumerable.Range(0, tries)
            select wished.MovedTo(least + room * new Vector2(column, row) / (tries - 1));
        return places.Append(wished).OrderBy(place => Vector2.Distance(place.Min, wished.Min));
    }

    /// <summary>The choice that covers the least; among equals the first.</summary>
    /// <param name="placesOf">What it takes on the screen.</param>
    public T Choose<T>(IEnumerable<T> choices, Func<T, IEnumerable<Rect>> placesOf)
    {
        (T Choice, float Cost)[] known = [.. choices.Select(choice => (choice, placesOf(choice).Sum(CostOf)))];
        float least = known.Min(static choice => choice.Cost);
        return known.First(choice => choice.Cost <= least + Unnoticed).Choice;
    }

    /// <summary>Whether anything would be covered there that the player may miss.</summary>
    public bool IsFree(Rect place) => CostOf(place) < Unnoticed;

    /// <summary>Asked thousands of times in the one frame in which something appears, which is over before .NET notices that it should be quick.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private float CostOf(Rect place)
    {
        float cost = BeyondScreen * (AreaOf(place) - AreaOf(place.Intersect(Whole)));
        foreach ((Rect other, float each) in taken)
            cost += each * AreaOf(place.Intersect(other));
        return cost;
    }

    private static float AreaOf(Rect place) => place.Width * place.Height;
}
