namespace MatchGame;

/// <summary>A few words about something that the player can see for himself, as near to it as there is room. They don't stop play.</summary>
public sealed class TutorialNote : Component
{
    private const float FadeTime = 0.25f;

    /// <summary>The strip's two ends, where it fades out.</summary>
    private const float Ends = 130;

    /// <summary>Above and below the words.</summary>
    private const float Margins = 18;

    /// <summary>Long words may take so many lines where that brings them nearer.</summary>
    private const int MostLines = 3;

    /// <summary>At the strip's sides, above and below so much has nearly faded out and covers nothing.</summary>
    private static readonly Vector2 Faded = new(Ends / 4, 7);

    /// <summary>So far it keeps from everything where there is room, and from the cells' wooden frame with it.</summary>
    private const float Distance = 12;

    /// <summary>So many places are tried in each direction.</summary>
    private const int Tries = 12, CloserTries = 40;

    [Setting] private Label words = null!;
    [Setting] private OpacityGroup group = null!;

    /// <summary>Comes when the present words have gone.</summary>
    private Action? next;

    private float age;
    private bool mayLeave;

    /// <summary>However soon the player goes on, the words stay until they have been read.</summary>
    private float readingTime;

    /// <param name="subjects">What the words speak of.</param>
    /// <param name="kept">What they may not cover.</param>
    public void Show(string message, IEnumerable<Node> subjects, IEnumerable<Node> kept)
    {
        next = Begin;
        mayLeave = false;
        if (!Object.IsActive)
            Begin();

        void Begin()
        {
            next = null;
            Object.SetActive(true);
            words.Text = message;
            readingTime = ReadingTime.Of(message);
            Place([.. subjects], kept);
            group.Alpha = age = 0;
            Sound.Play("text");
        }
    }

    /// <summary>The player goes on.</summary>
    public void LetGo() => mayLeave = true;

    /// <summary>Something else is shown, whether the words have been read or not.</summary>
    public void Hide()
    {
        next = null;
        mayLeave = true;
        readingTime = 0;
    }

    private void Place(Node[] subjects, IEnumerable<Node> kept)
    {
        Node plane = Node.Parent!;
        FreeRoom room = new(plane, [Node]);
        foreach (Node other in kept)
            room.Keep(other);
        Rect about = subjects.Select(subject => OnScreen.PlaceOf(subject, plane)).DefaultIfEmpty(room.Whole).Aggregate(static (all, place) => all.Union(place));
        Rect chosen = room.Choose(Places(Tries), static place => [Seen(place, Distance)]);

        // Beside a large board a closer look may find a gap that the strip just fills.
        if (!room.IsFree(Seen(chosen, Distance)))
            chosen = room.Choose(Places(CloserTries), static place => [Seen(place), Seen(place, Distance)]);
        Node.UseRect().Size = chosen.Size;
        Node.LocalPosition = new(chosen.Center, 0);

        IEnumerable<Rect> Places(int tries) => Enumerable.Range(1, MostLines).Select(SizeOf)
            .SelectMany(size => room.PlacesNear(new Rect(0, 0, size.X, size.Y).MovedTo(about.Center - size / 2), tries))
            .OrderBy(place => Vector2.Distance(place.Center, about.Center));
    }

    /// <summary>What a strip covers, and so much around it.</summary>
    private static Rect Seen(Rect strip, float around = 0) => Rect.FromCorners(strip.Min + Faded - new Vector2(around), strip.Max - Faded + new Vector2(around));

    private Vector2 SizeOf(int lines) => words.Measure(words.Measure().X / lines + (lines - 1) * words.Size) + new Vector2(Ends, Margins);

    protected override void OnUpdate()
    {
        age += Time.Delta;
        bool isWon = GameControllerBase.TargetController.IsLogicStatesTargetsCompleted(), leaves = isWon || next is not null || mayLeave && age > readingTime;
        group.Alpha = Math.Clamp(group.Alpha + (leaves ? -1 : 1) * Time.Delta / FadeTime, 0, 1);
        if (!leaves || group.Alpha > 0)
            return;
        if (next is null || isWon)
            Object.SetActive(false);
        else
            next();
    }
}
