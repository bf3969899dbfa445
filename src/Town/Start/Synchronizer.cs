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
    private const string BoardWaitTag = "waiting-match-game", TouchWaitTag = "synchronize-delay";

    /// <summary>Real seconds for which the splash screen can be seen before anything else begins, if nobody has seen it on the title.</summary>
    private const float StartDelay = 0.7f;

    /// <summary>The town's first movements run by at this speed, for some real seconds, while the splash screen still covers them.</summary>
    private const float SettlingSpeed = 20, SettlingTime = 0.1f;

    /// <summary>The roots of the town and of the board.</summary>
    [Setting] private SceneObject map = null!;
    [Setting] private SceneObject matchGame = null!;

    /// <summary>There until the game has started.</summary>
    [Setting] private SplashScreen? splashScreen;

    [Setting] private SceneObject cloudsTransitionPrefab = null!;
    [Setting] private Node m_cloudsRoot = null!;

    /// <summary>Both are made at the end of the first loading.</summary>
    public CloudsTransition? CloudsTransition { get; private set; }
    public CaseTransition? CaseTransition { get; private set; }

    public bool IsSynchronizing { get; private set; }

    /// <summary>Clouds or the case lie over the town, or are on their way.</summary>
    public bool IsTownCovered =>
        CloudsTransition == null || IsSynchronizing || IsSynchronizeStarted || CloudsTransition.AreMoving || CaseTransition!.State != CaseTransition.CaseState.Hidden;

    /// <summary>Another state has to be shown as soon as the present work is done.</summary>
    public bool SynchronizationRequired { get; set; }

    /// <summary>Shows the current state, once the board and whatever holds the touches have ended.</summary>
    public void Synchronize()
    {
        if (IsSynchronizing)
            return;
        Tween.StopTagged(BoardWaitTag);
        if (matchGame.IsActiveInScene)
        {
            Tween.Delay(0.2f, Synchronize).Tags(BoardWaitTag).Start();
            return;
        }
        Tween.StopTagged(TouchWaitTag);

        // What has opened while the clouds were closing lies behind them, where nobody else could close it.
        bool isCovered = CloudsTransition != null && CloudsTransition.AreMoving;
        WindowAnimationController? window = isCovered ? DialogsManager.GetActiveWindow() : null;
        if (window != null)
            window.Hide();
        if (Stage.Current.AreTouchesHeld)
        {
            Tween.Delay(0.1f, Synchronize).Tags(TouchWaitTag).Start();
            return;
        }
        StartSynchronization();
    }

    /// <summary>The same without waiting, for the way from the board to another state.</summary>
    public void SynchronizeFromMatchGame()
    {
        if (IsSynchronizing)
            return;
        Tween.StopTagged(TouchWaitTag);
        StartSynchronization();
    }

    /// <summary>Covers the screen, so that the state may be replaced.</summary>
    public void ShowSync(Action onComplete)
    {
        if (CloudsTransition == null)
        {
            map.SetActive(false);
            onComplete();
            return;
        }
        CloudsTransition.CloudsIn(() =>
        {
            map.SetActive(false);
            matchGame.SetActive(false);
            onComplete();
        }, applyTouchLocker: true, applyWindowsLocker: true);
    }

    /// <summary>Uncovers the town.</summary>
    public void HideSync(Action? onComplete) => Tween.Delay(0.03f, () =>
    {
        map.SetActive(true);
        if (splashScreen == null)
        {
            MoveCloudsOut(onComplete);
            return;
        }
        TouchLocker.Lock();
        Time.Scale = SettlingSpeed;
        Tween.Delay(SettlingTime, () =>
        {
            Time.Scale = Main.timeScale;
            TouchLocker.Unlock();
            splashScreen.SelfDelete();
            splashScreen = null;
            MoveCloudsOut(onComplete);
        }).RealTime().Start();
    }).RealTime().Start();

    protected override void OnCreated()
    {
        if (splashScreen != null)
            splashScreen = SplashScreen.TakeOver(splashScreen);
        Tween.Delay(ResourceLoadHelper.Instance.HasEnded ? 0 : StartDelay, Synchronize).RealTime().Start();
    }

    private void StartSynchronization()
    {
        Tutorial.CancelTutorial();
        SynchronizationRequired = false;
        IsSynchronizing = true;
        State.Current.Synchronized = false;
        TouchLocker.Lock();
        ShowProgress(0.1f);
        ShowSync(LoadState);
    }

    private async void LoadState()
    {
        // Only when the game starts, if that hasn't asked yet: later a state may be behind the server's copy on purpose.
        if (CloudsTransition == null && !ResourceLoadHelper.Instance.HasEnded)
            await Services.Server.UpdateGameState();
        State.Current.Synchronize(OnLoaded, OnFailed, progress => ShowProgress(0.1f + 0.6f * progress));
    }

    private void OnLoaded()
    {
        if (!State.Current.IsAlien)
            _ = Services.Server.CheckAddBonusResources();
        if (CloudsTransition != null)
            OpenTown();
        else
            Run(WarmUp());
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
        OpenTown();
    }

    private void OpenTown()
    {
        SoundController.SwitchSoundEnvirounmentToTown();
        HideSync(OnTownOpened);
    }

    private void OnTownOpened()
    {
        IsSynchronizing = false;
        TouchLocker.Unlock();
        RefreshTown();
        if (!State.Current.IsAlien)
            SocialService.Init();
        if (SynchronizationRequired)
            Synchronize();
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
        IsSynchronizing = false;

        // Played on elsewhere, the state there is newer than this one.
        if (error != MessageBox.Error.AnotherDeviceConnected)
            State.Player.Save();

        // Whoever can't visit another town comes home.
        State.SwitchToPlayer();
        TouchLocker.Unlock();
        MessageBox.Show(error, Synchronize);
    }

    private void MoveCloudsOut(Action? onComplete) => CloudsTransition!.CloudsOut(() =>
    {
        ShowHud();
        onComplete?.Invoke();
    }, applyTouchLocker: true, applyWindowsLocker: true);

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
