namespace Tutorials;

/// <summary>
/// Runs the lessons of the town, one at a time, and remembers which the player has had. It stands on the layer on which they show themselves.
/// A lesson that the end of the game cuts short begins anew with the next start.
/// </summary>
public sealed partial class Tutorial : Singleton<Tutorial>
{
    /// <summary>Seconds in which a lesson's last hints fade before their layer goes.</summary>
    private const float HidingTime = 0.5f;

    /// <summary>Each with the one that follows it at once.</summary>
    private static readonly Dictionary<Type, (Func<SceneObject, Base> Add, Type Next)> Lessons = new()
    {
        [Type.MapIntro] = Of<MapIntro>(),
        [Type.MapFlashback] = Of<MapFlashback>(next: Type.FirstQuestNew),
        [Type.FirstQuestNew] = Of<FirstQuestNew>(next: Type.Puzzle),
        [Type.Puzzle] = Of<Puzzle>(next: Type.SecondQuestNew),
        [Type.SecondQuestNew] = Of<SecondQuestNew>(),
        [Type.ThirdQuestNew] = Of<ThirdQuestNew>(),
        [Type.Decoration] = Of<Decoration>(next: Type.Prestige),
        [Type.Prestige] = Of<Prestige>(next: Type.ThirdQuestNew),
        [Type.RewardHouses] = Of<RewardHouses>(),
        [Type.DailyBonus] = Of<DailyBonusTutorial>(),
        [Type.EnterName] = Of<EnterName>(),
        [Type.Stock] = Of<StockTutorial>(),
        [Type.PuzzleCompleted] = Of<PuzzleCompleted>(),
        [Type.RestoreAllDecoration] = Of<RestoreAllDecoration>(),
        [Type.NewLocationStart] = Of<NewLocationStart>(),
        [Type.ToDoList] = Of<ToDoList>(),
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

    private static Base? Running => World.Current.IsQuitting ? null : Instance.currentTutorial;

    /// <summary>Whether a lesson runs; any of them for <see cref="Type.None"/>.</summary>
    public static bool IsTutorialActive(Type type = Type.None) => Running != null && (type == Type.None || type == Instance.currentTutorialType);

    /// <summary>A lesson that runs counts as had.</summary>
    public static bool IsTutorialPlayed(Type type) => type == Type.None || State.Player.Tutorials.Contains((int)type) || IsTutorialActive(type);

    /// <summary>Starts a lesson that the player hasn't had, unless another one runs. The alert about missing stars gives way to any.</summary>
    public static bool StartTutorial(Type type)
    {
        if (IsTutorialPlayed(type))
            return false;
        if (IsTutorialActive(Type.StarAlert))
            Instance.Complete();
        return Instance.Start(type);
    }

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

    /// <summary>Breaks the running lesson off if it still waits for its time. Answers whether it did.</summary>
    public static bool Postpone()
    {
        if (Running == null || !Running.IsWaiting)
            return false;
        CancelTutorial();
        return true;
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
        Type next = Lessons[currentTutorialType].Next;
        End();
        CompleteSomeTutorials(currentTutorialType);
        State.Player.Save();
        Tween.Delay(HidingTime, () => tutorialHud.SetActive(false)).RealTime().Target(tutorialHud).Start();
        ended.Complete();
        StartTutorial(next);
    }

    private static (Func<SceneObject, Base> Add, Type Next) Of<T>(Type next = Type.None) where T : Base, new() => (static layer => layer.Add<T>(), next);

    protected override void OnCreated() => Services.IsTutorialActive = static () => IsTutorialActive();

    private bool Start(Type type)
    {
        if (currentTutorial != null || State.Current.IsAlien || !Lessons.TryGetValue(type, out (Func<SceneObject, Base> Add, Type Next) lesson))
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
        arrow.Hide();
        message.Hide();
        fade.Hide();
        tapCatcher.Object.SetActive(false);
        currentTutorial!.Destroy();
        currentTutorial = null;
    }
}
