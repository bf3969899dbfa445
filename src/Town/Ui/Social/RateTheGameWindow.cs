namespace Quarrowfall.Town.Ui.Social;

/// <summary>The player gives the game its stars; with many of them he is led to its page, where others can see them.</summary>
public sealed class RateTheGameWindow : Component
{
    public const string WindowName = "RateTheGameWindow";

    private const int m_minimalGoodMark = 4;

    /// <summary>The stars, each a button with its light as a child.</summary>
    [Setting] private LumoUISimpleButton[] stars = [];
    [Setting] private SceneObject[] m_rateCheckmarks = [];
    [Setting] private LumoUISimpleButton m_applyRateButton = null!;

    /// <summary>Without a page there is nowhere to go.</summary>
    public static bool IsOffered => ServiceConfig.Current.Page != "";

    protected override void OnCreated()
    {
        m_applyRateButton.NotFsmAction = OnGameRate;
        foreach ((int before, LumoUISimpleButton star) in stars.Index())
            star.NotFsmAction = () => Show(before + 1);
    }

    protected override void OnEnabled() => Show(m_rateCheckmarks.Length);

    private void Show(int mark)
    {
        for (int i = 0; i < m_rateCheckmarks.Length; i++)
            m_rateCheckmarks[i].SetActive(i < mark);
    }

    private void OnGameRate()
    {
        State.Player.RatedApp = true;
        State.Player.Save();
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
        if (m_rateCheckmarks.Count(static star => star.IsActive) >= m_minimalGoodMark)
            Browser.Open(ServiceConfig.Current.Page);
        else
            GameScreen.Current.Say("rate_thanks");
    }
}
