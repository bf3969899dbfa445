using Quarrowfall.Town.Land.Shop;

namespace Quarrowfall.Town.LiveOps.LutBoxes;

/// <summary>A box opens and shows the one thing that was in it. The player has it already.</summary>
public sealed class LutBoxWindow : Component
{
    public const string WindowName = "LutBoxWindow";

    /// <summary>Seconds until the box opens.</summary>
    private const float Pause = 0.5f;

    /// <summary>Seconds until the reward has dropped into its place.</summary>
    private const float LandingTime = 0.2f;

    [Setting] private ChestController chest = null!;
    [Setting] private Node place = null!;
    [Setting] private RewardParams rewardTemplate = null!;
    [Setting] private Label _rewardName = null!;
    [Setting] private SceneObject _tapToContinueButton = null!;

    private Reward reward;

    private static WindowAnimationController Window => DialogsManager.GetWindowFSMLumoUI(WindowName);

    public static void Show(Reward reward)
    {
        DialogsManager.GetWindowReference<LutBoxWindow>(WindowName)!.reward = reward;
        Window.Show(0.6f);
    }

    /// <summary>Of the button that covers the screen.</summary>
    public void OnTap()
    {
        if (!_tapToContinueButton.IsActive)
            return;
        _tapToContinueButton.SetActive(false);
        Window.Hide();
        if (reward.Name == RewardName.decoration)
            DecorationsWindow.ShowEventItem(reward.Decoration);
        else
            reward.Fly(place);
    }

    protected override void OnEnabled()
    {
        chest.SetColor(ChestColor.Green);
        place.DestroyChildren();
        _rewardName.Object.SetActive(false);
        _tapToContinueButton.SetActive(false);
        Run(Present());
    }

    private IEnumerator<Wait> Present()
    {
        yield return Wait.For(Run(chest.Open(Pause)));
        rewardTemplate.Add(place, reward).Land();
        yield return Wait.Seconds(LandingTime);
        _rewardName.Text = Localization.Translate(reward.Name switch
        {
            RewardName.decoration => $"obj_{reward.Decoration}_name",
            RewardName.coin => "ds_extra_coins",
            _ => "hud_no_gamecurrency_caption",
        });
        _rewardName.Object.SetActive(true);
        _tapToContinueButton.SetActive(true);
    }
}
