namespace Quarrowfall.Town.Start.Title;

/// <summary>The title screen: shows how far the start is, lets the player in, and loads the town behind its picture.</summary>
public sealed class PreSceneAtlasSetter : Component
{
    /// <summary>The part of what is left that the bar goes in each frame.</summary>
    private const float Nearing = 0.5f;

    /// <summary>How full the bar is when the town takes over.</summary>
    private const float TownTakesOver = 0.5f;

    [Setting] private string nextSceneName = "game";
    [Setting] private SplashScreen picture = null!;
    [Setting] private Label loadingLabel = null!;
    [Setting] private SceneObject loadingTimer = null!;
    [Setting] private LumoUISimpleButton btnStart = null!;
    [Setting] private LumoUISimpleButton btnShowCadpa = null!;

    private SceneLoading? asyncLoad;
    private bool isLoggingIn, isLoading;

    protected override void OnCreated()
    {
        Main.ApplySettings();
        SoundController.SwitchSoundEnvirounmentToTown();
        picture.Bar = 0;
        btnStart.NotFsmAction = LogIn;
        btnShowCadpa.NotFsmAction = static () => DialogsManager.GetWindowFSMLumoUI("AgeRatingWindow").Show();
        LumoUISimpleBase.SetActiveButtons(false, btnStart, btnShowCadpa);
    }

    protected override void OnStarted()
    {
        loadingLabel.Term = "title_updating";
        Enter();
    }

    protected override void OnUpdate()
    {
        if (!isLoading)
        {
            float reached = (float)ResourceLoadHelper.Instance.LoadingStep / ResourceLoadHelper.LastStep;
            picture.Bar += (reached - picture.Bar) * Nearing;
            picture.Morning = reached;
        }
        else if (asyncLoad is { IsDone: false } town)
        {
            picture.Bar = Math.Min(town.Progress, TownTakesOver);
        }
    }

    private async void Enter()
    {
        await ResourceLoadHelper.Instance.GameEntry();
        LumoUISimpleBase.SetActiveButtons(true, btnStart, btnShowCadpa);
        loadingTimer.SetActive(false);
        loadingLabel.Text = "";
        Sound.Play("night_rises");
        picture.ShowsWork = false;

        // What the chain has brought is there now, and the player looks at the picture.
        Object.Add<TownPreparation>();
    }

    private async void LogIn()
    {
        if (isLoggingIn || isLoading)
            return;
        isLoggingIn = true;
        Task<bool> answer = Services.Publisher.Login();
        bool isIn = await SarvikManagerHint.WaitFor(answer) && await answer;
        isLoggingIn = false;
        if (isIn)
            SkipToLoading();
        else
            loadingLabel.Term = "title_login_failed";
    }

    private void SkipToLoading()
    {
        isLoading = true;
        LumoUISimpleBase.SetActiveButtons(false, btnStart, btnShowCadpa);
        loadingTimer.SetActive(true);
        loadingLabel.Term = "title_loading";
        picture.ShowsWork = true;
        picture.Stay();
        asyncLoad = SceneLoader.LoadInBackground(nextSceneName);
    }
}
