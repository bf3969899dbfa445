using Quarrowfall.Player.Publishing;
using Quarrowfall.Player.Reports;
using Quarrowfall.Town.Server.Social;
using Tutorials;

namespace Game;

/// <summary>
/// Loads the state that the town is to show, behind the splash screen or the clouds, and then uncovers the town.
/// How it leads to the board and back stands in the other part.
/// </summary>
public sealed partial class Synchronizer : Component
{
    /// <summary>Real seconds for which the splash screen can be seen before anything else begins, if nobody has seen it on the title.</summary>
    private const float StartDelay = 0.7f;

    /// <summary>Real seconds for which the clouds stay closed over a town that is ready.</summary>
    private const float PauseBeforeOpening = 0.03f;

    /// <summary>The town's first movements run by at this speed, for some real seconds, while the splash screen still covers them.</summary>
    private const float SettlingSpeed = 20, SettlingTime = 0.1f;

    /// <summary>The roots of the town and of the board.</summary>
    [Setting] private SceneObject map = null!;
    [Setting] private SceneObject matchGame = null!;

    /// <summary>There until the game has started.</summary>
    [Setting] private SplashScreen? splashScreen;

    [Setting] private SceneObject cloudsTransitionPrefab = null!;
    [Setting] private Node m_cloudsRoot = null!;

    private Routine? showing;

    /// <summary>What has to be done as soon as the screen is covered.</summary>
    private Action? replacing;

    /// <summary>Both are made at the end of the first loading.</summary>
    public CloudsTransition? CloudsTransition { get; private set; }
    public CaseTransition? CaseTransition { get; private set; }

    public bool IsSynchronizing { get; private set; }

    /// <summary>Clouds or the case lie over the town, or are on their way.</summary>
    public bool IsTownCovered =>
        CloudsTransition == null || IsSynchronizing || IsSynchronizeStarted || CloudsTransition.AreMoving || CaseTransition!.State != CaseTransition.CaseState.Hidden;

    /// <summary>Another state has to be shown as soon as the present work is done.</summary>
    public bool SynchronizationRequired { get; set; }

    /// <summary>What lies over the town is closing or opening.</summary>
    private bool IsCoverMoving => IsSynchronizeStarted || CloudsTransition != null && (CloudsTransition.AreMovingIn || CloudsTransition.AreMovingOut);

    /// <summary>Nobody is interrupted: he has left the board and whatever holds the touches, or sees nothing but clouds.</summary>
    private bool IsPlayerReady => CloudsTransition != null && CloudsTransition.AreMoving || !matchGame.IsActiveInScene && !Stage.Current.AreTouchesHeld;

    /// <summary>Shows the current state as soon as the player is ready for it.</summary>
    public void Synchronize()
    {
        if (!IsSynchronizing && showing is not { IsRunning: true })
            showing = Run(ShowStates());
    }

    /// <summary>Shows another state without waiting for the player.</summary>
    /// <param name="replace">Puts it in the present one's place, when the screen is covered.</param>
    public void ShowSync(Action replace)
    {
        replacing += replace;
        Synchronize();
    }

    /// <summary>Shows a state that has taken the place of the last one already, also from the board.</summary>
    public void SynchronizeFromMatchGame() => ShowSync(static () => { });

    protected override void OnCreated()
    {
        if (splashScreen != null)
            splashScreen = SplashScreen.TakeOver(splashScreen);
        Tween.Delay(ResourceLoadHelper.Instance.HasEnded ? 0 : StartDelay, Synchronize).RealTime().Start();
    }

    /// <summary>One state after the other, in case another one is wanted meanwhile.</summary>
    private IEnumerator<Wait> ShowStates()
    {
        do
        {
            while (IsCoverMoving || replacing is null && !IsPlayerReady)
                yield return Wait.Frame;
            yield return Wait.For(ShowState());
        }
        while (SynchronizationRequired || replacing is not null);
    }

    /// <summary>Whatever fails before the town is open is told to the player, who can touch everything again by then.</summary>
    private IEnumerator<Wait> ShowState()
    {
        bool isLoaded = false, isOpen = false;
        MessageBox.Error failure = MessageBox.Error.Unkown;
        IsSynchronizing = true;
        try
        {
            // Only when the game starts, if that hasn't asked yet: later a state may be behind the server's copy on purpose.
            if (CloudsTransition == null && !ResourceLoadHelper.Instance.HasEnded)
            {
                Task asked = Services.Server.UpdateGameState();
                yield return Wait.Until(() => asked.IsCompleted);
            }
            using IDisposable touches = TouchLocker.Hold();
            Tutorial.CancelTutorial();
            SynchronizationRequired = false;
            ShowProgress(0.1f);
            if (CloudsTransition != null)
            {
                yield return Wait.Call(covered => CloudsTransition.CloudsIn(covered, applyTouchLocker: true, applyWindowsLocker: true));
                DialogsManager.DestroyAllWindows();
            }
            map.SetActive(false);
            matchGame.SetActive(false);

            // Until the screen was covered the town has gone on, and may have begun the next lesson.
            Tutorial.CancelTutorial();
            (Action? replace, replacing) = (replacing, null);
            replace?.Invoke();

            State.Current.Synchronized = false;
            yield return Wait.Call(answered => State.Current.Synchronize(
                () =>
                {
                    isLoaded = true;
                    answered();
                },
                error =>
                {
                    failure = error;
                    answered();
                },
                progress => ShowProgress(0.1f + 0.6f * progress)));
            if (!isLoaded)
                yield break;
            if (!State.Current.IsAlien)
                _ = Services.Server.CheckAddBonusResources();
            if (CloudsTransition == null)
                yield return Wait.For(WarmUp());
            SoundController.SwitchSoundEnvirounmentToTown();
            yield return Wait.For(HideSync());
            isOpen = true;
            RefreshTown();
            if (!State.Current.IsAlien)
                SocialService.Init();
        }
        finally
        {
            IsSynchronizing = false;
            if (!isOpen && IsActive)
                OnFailed(failure);
        }
    }

    /// <summary>Makes what later changes of the screen need, a piece in each frame, so that the bar keeps moving.</summary>
    private IEnumerator<Wait> WarmUp()
    {
        ShowProgress(0.7f);
        yield return Wait.Frame;
        SceneObject transitions = cloudsTransitionPrefab.Clone(m_cloudsRoot);
        CloudsTransition = transitions.Get<CloudsTransition>();
        CaseTransition = transitions.Get<CaseTransition>();
        ShowProgress(0.8f);
        yield return Wait.Frame;
        ShowProgress(0.9f);
        yield return Wait.Frame;
        ShowProgress(1);
        yield return Wait.Frame;
        CityReports.StateLoaded();
        new UserBehavior(State.Player).CountStart();
    }

    /// <summary>Uncovers the town.</summary>
    private IEnumerator<Wait> HideSync()
    {
        yield return Tween.Delay(PauseBeforeOpening).RealTime().Start().End;
        SwitchTownOn();
        if (splashScreen != null)
        {
            Time.Scale = SettlingSpeed;
            yield return Tween.Delay(SettlingTime).RealTime().Start().End;
            Time.Scale = Main.timeScale;
            splashScreen.SelfDelete();
            splashScreen = null;
        }
        yield return Wait.Call(opened => CloudsTransition!.CloudsOut(opened, applyTouchLocker: true, applyWindowsLocker: true));
        ShowHud();
    }

    /// <summary>What has to be looked at anew whenever the town has come back.</summary>
    private static void RefreshTown()
    {
        // A new player's first save, too: without it a full disk would show only when it is too late.
        if (!State.Player.Save())
            GameScreen.Current.Say("check_memory");
    }

    private void OnFailed(MessageBox.Error error)
    {
        // Played on elsewhere, the state there is newer than this one.
        if (error != MessageBox.Error.AnotherDeviceConnected)
            State.Player.Save();

        // Whoever can't visit another town comes home.
        State.SwitchToPlayer();
        MessageBox.Show(error, Synchronize);
    }

    private static void ShowHud()
    {
        if (LguiHud.Current != null)
            LguiHud.Current.Activate();
    }

    private void ShowProgress(float progress)
    {
        if (splashScreen != null)
            splashScreen.Progress = progress;
    }
}
