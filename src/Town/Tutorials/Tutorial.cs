namespace Tutorials;

/// <summary>
/// Runs the lessons of the town, one at a time, and remembers which the player has had. It stands on the layer on which they show themselves.
/// A lesson that the end of the game cuts short begins anew with the next start.
/// </summary>
public sealed partial class Tutorial : Singleton<Tutorial>
{
    /// <summary>Seconds in which a lesson's last hints fade before their layer goes.</summary>
    private const float HidingTime = TutorialMessage.AppearTime + 0.1f;

    /// <summary>A lesson, the one that follows it at once, and the hints with which it comes again when the player has passed them by.</summary>
    private sealed record Lesson(Func<SceneObject, Base> Add, Type Next, Hint[] Hints);

    private static readonly Dictionary<Type, Lesson> Lessons = new()
    {
        [Type.MapIntro] = Of<MapIntro>(),
        [Type.MapFlashback] = Of<MapFlashback>(next: Type.FirstQuestNew),
        [Type.FirstQuestNew] = Of<FirstQuestNew>(next: Type.Puzzle),
        [Type.Puzzle] = Of<Puzzle>(next: Type.SecondQuestNew),
        [Type.SecondQuestNew] = Of<SecondQuestNew>(),
        [Type.ThirdQuestNew] = Of<ThirdQuestNew>(Type.None, ThirdQuestNew.Invitation),
        [Type.Decoration] = Of<Decoration>(Type.Prestige, Decoration.Invitation),
        [Type.Prestige] = Of<Prestige>(Type.ThirdQuestNew, Prestige.Invitation, Prestige.BoardInvitation),
        [Type.RewardHouses] = Of<RewardHouses>(Type.None, RewardHouses.Invitation),
        [Type.DailyBonus] = Of<DailyBonusTutorial>(),
        [Type.EnterName] = Of<EnterName>(Type.None, EnterName.Invitation),
        [Type.Stock] = Of<StockTutorial>(Type.None, StockTutorial.Invitation),
        [Type.PuzzleCompleted] = Of<PuzzleCompleted>(),
        [Type.RestoreAllDecoration] = Of<RestoreAllDecoration>(),
        [Type.NewLocationStart] = Of<NewLocationStart>(),
        [Type.ToDoList] = Of<ToDoList>(Type.None, ToDoList.Invitation),
        [Type.StarAlert] = Of<AlertTutorial>(),

        // Older ones, which only developers start.
        [Type.FirstQuest] = Of<FirstQuest>(next: Type.SecondQuest),
        [Type.SecondQuest] = Of<SecondQuest>(),
        [Type.ThirdQuest] = Of<ThirdQuest>(next: Type.Restoration),
        [Type.FourthQuest] = Of<FourthQuest>(next: Type.FifthQuest),
        [Type.FifthQuest] = Of<FifthQuest>(next: Type.Digging),
        [Type.Coins] = Of<CoinsTutorial>(next: Type.FifthQuest),
        [Type.Dust] = Of<Dust>(next: Type.Decoration),
        [Type.Watermill] = Of<Watermill>(),
        [Type.Digging] = Of<Digging>(),
        [Type.Restoration] = Of<Restoration>(next: Type.Prestige),
        [Type.DragObject] = Of<DragObject>(),
        [Type.GoddessHide] = Of<GoddessHide>(),
    };

    /// <summary>Everything that lessons show; off while there is none.</summary>
    [Setting] private SceneObject tutorialHud = null!;
    [Setting] public TutorialArrow arrow = null!;
    [Setting] public TutorialMessage message = null!;
    [Setting] public TutorialFade fade = null!;

    /// <summary>Takes every tap while a lesson waits for one.</summary>
    [Setting] public Button tapCatcher = null!;

    private Base? currentTutorial;
    private Type currentTutorialType;

    /// <summary>What can be started.</summary>
    public static IEnumerable<Type> All => Lessons.Keys;

    /// <summary>Somebody has said something, and waits for a tap.</summary>
    public static bool WaitsForTap => Running != null && Instance.tapCatcher.Object.IsActiveInScene;

    private static Base? Running => Instance != null ? Instance.currentTutorial : null;

    /// <summary>Whether a lesson runs; any of them for <see cref="Type.None"/>.</summary>
    public static bool IsTutorialActive(Type type = Type.None) => Running != null && (type == Type.None || type == Instance.currentTutorialType);

    /// <summary>A lesson that runs counts as had.</summary>
    public static bool IsTutorialPlayed(Type type) => type == Type.None || State.Player.Tutorials.Contains((int)type) || IsTutorialActive(type);

    /// <summary>Starts a lesson that the player hasn't had, or that has a hint left for him. A hint gives way to it, but not a lesson that he follows.</summary>
    public static bool StartTutorial(Type type) => (!IsTutorialPlayed(type) || ComesAgain(type)) && Instance.Start(type);

    /// <summary>Starts one that may come again and again.</summary>
    public static bool StartInfinityTutorial(Type type) => Instance.Start(type);

    /// <summary>Marks lessons as had: the player has come so far without them.</summary>
    public static void CompleteSomeTutorials(params ReadOnlySpan<Type> types)
    {
        int[] played = State.Player.Tutorials;
        foreach (Type type in types)
            if (!played.Contains((int)type))
                played = [.. played, (int)type];
        State.Player.Tutorials = played;
    }

    public static void CompleteAllTutorials() => CompleteSomeTutorials(Enum.GetValues<Type>());

    /// <summary>Ends the running lesson early; it counts as learnt.</summary>
    public static void SkipTutorial()
    {
        if (Running != null)
            Instance.Complete();
    }

    /// <summary>Breaks the running lesson off if it only gives a hint: what the player has read of it stays read.</summary>
    public static void Postpone()
    {
        if (Running != null && Running.IsWaiting)
            CancelTutorial();
    }

    /// <summary>Breaks the running lesson off, as if it had never begun: the state that it taught about is exchanged.</summary>
    public static void CancelTutorial()
    {
        if (Running == null)
            return;
        Instance.End();
        Instance.tutorialHud.SetActive(false);

        // Nothing may be left for the next lesson to show.
        foreach (Component hint in (Component[])[Instance.arrow, Instance.message, Instance.fade])
            hint.Object.SetActive(false);
    }

    /// <summary>The lesson has come to its end, also to an early one.</summary>
    internal void Complete()
    {
        Base ended = currentTutorial!;
        (_, Type next, Hint[] hints) = Lessons[currentTutorialType];
        End();
        NoteBegun();

        // Those that he has passed by come once more, on another day.
        foreach (Hint hint in hints)
            if (!hint.IsRead)
                hint.Settle();
        State.Player.Save();
        Tween.Delay(HidingTime, () => tutorialHud.SetActive(false)).RealTime().Target(tutorialHud).Start();
        ended.Complete();
        StartTutorial(next);
    }

    /// <summary>Whoever has heard of a thing may use it, also when he goes in the middle of the lesson.</summary>
    internal void NoteBegun() => CompleteSomeTutorials(currentTutorialType);

    private static Lesson Of<T>(Type next = Type.None, params string[] hints) where T : Base, new() =>
        new(static layer => layer.Add<T>(), next, [.. hints.Select(static term => new Hint(term))]);

    private static bool ComesAgain(Type type) => Lessons.TryGetValue(type, out Lesson? lesson) && lesson.Hints.Any(static hint => hint is { IsKnown: true, IsDue: true });

    private bool Start(Type type)
    {
        if (State.Current.IsAlien || IsTutorialActive(type) || !Lessons.TryGetValue(type, out Lesson? lesson))
            return false;

        // What it has shown fades, or turns into the first words of the new one.
        if (Running != null && Running.IsWaiting)
            End();
        if (currentTutorial != null)
            return false;
        Tween.Stop(tutorialHud);
        tutorialHud.SetActive(true);
        currentTutorialType = type;
        currentTutorial = lesson.Add(Object);
        currentTutorial.Begin(this, Map.Instance!);
        return true;
    }

    private void End()
    {
        // Whoever makes way for another lesson goes on with nothing in this frame.
        currentTutorial!.StopRoutines();
        arrow.Hide();
        message.Hide();
        fade.Hide();
        tapCatcher.Object.SetActive(false);
        currentTutorial.Destroy();
        currentTutorial = null;
    }
}
