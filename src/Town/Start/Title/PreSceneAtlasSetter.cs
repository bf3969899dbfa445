namespace Quarrowfall.Town.Start.Title;

/// <summary>The title screen: shows how far the start is, lets the player in, and loads the town behind its picture.</summary>
public sealed class PreSceneAtlasSetter : Component
{
    /// <summary>The part of what is left that the bar goes in each frame.</summary>
    private const float Nearing = 0.5f;

    /// <summary>How full the bar is when the town takes over.</summary>
    private const float TownTakesOver = 0.5f;

    /// <summary>Real seconds in which the way in closes behind the player: the title may not be there much longer.</summary>
    private const float ClosingTime = 0.1f;

    [Setting] private string nextSceneName = "game";
    [Setting] private SplashScreen picture = null!;

    /// <summary>Says under the picture's bar what it stands for.</summary>
    [Setting] private Label loadingLabel = null!;

    /// <summary>What can be pressed here, as soon as the player may come in.</summary>
    [Setting] private OpacityGroup entrance = null!;

    [Setting] private LumoUISimpleButton btnStart = null!;
    [Setting] private LumoUISimpleButton btnShowCadpa = null!;
    [Setting] private SceneObject refusal = null!;

    private SceneLoading? asyncLoad;
    private bool isLoggingIn, isLoading;

    protected override void OnCreated()
    {
        Main.ApplySettings();
        SoundController.SwitchSoundEnvirounmentToTown();
        picture.Bar = 0;
        btnStart.NotFsmAction = LogIn;
        btnShowCadpa.NotFsmAction = static () => DialogsManager.GetWindowFSMLumoUI("AgeRatingWindow").Show();
    }

    protected override void OnStarted()
    {
        picture.ShowsWork = true;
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
        entrance.ShowSoftly(true);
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
            refusal.SetActive(true);
    }

    private void SkipToLoading()
    {
        isLoading = true;
        entrance.ShowSoftly(false, ClosingTime);
        loadingLabel.Term = "title_loading";
        picture.ShowsWork = true;
        picture.Stay();
        asyncLoad = SceneLoader.LoadInBackground(nextSceneName);
    }
}
