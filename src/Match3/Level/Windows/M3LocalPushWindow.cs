using Quarrowfall.Player.Reports;

namespace lGui.M3;

/// <summary>Asks the player what the game may remind of while it is closed. An answer is rewarded, once; who leaves will be asked again.</summary>
public sealed class M3LocalPushWindow : Component
{
    [Setting] private M3LocalPushWindowButtonSetting m_life = null!;
    [Setting] private M3LocalPushWindowButtonSetting m_resource = null!;
    [Setting] private M3LocalPushWindowButtonSetting m_event = null!;
    [Setting] private M3LocalPushWindowButtonSetting m_gift = null!;

    [Setting] private LumoUISimpleButton _exitButton = null!;
    [Setting] private LumoUISimpleButton _completeButton = null!;
    [Setting] private Sprite _activeButtonSprite = null!;
    [Setting] private Sprite _noneActiveButtonSprite = null!;
    [Setting] private Label _reward = null!;
    [Setting] private int rewardAmount = 20;

    /// <summary>Runs when the player has confirmed, and is forgotten then.</summary>
    public Action? OnCompleteButtonClick { get; set; }

    /// <summary>Runs when the player has left without the reward, and is forgotten then.</summary>
    public Action? OnExitButtonClick { get; set; }

    private M3LocalPushWindowButtonSetting[] Switches => [m_life, m_resource, m_event, m_gift];

    protected override void OnCreated()
    {
        _reward.Text = $"+{rewardAmount}";
        Array.ForEach(Switches, one => one.Changed = ShowWhetherAnyIsOn);
        _completeButton.NotFsmAction = () =>
        {
            State.Player.SaveTogether(() =>
            {
                Store();
                if (State.Player.GamePush.IsSettingsOn)
                    return;
                State.Player.GamePush.IsSettingsOn = true;
                State.Player.PremiumCurrency += rewardAmount;
            });
            CityReports.RemindersChosen();
            (Action? told, OnCompleteButtonClick) = (OnCompleteButtonClick, null);
            told?.Invoke();
        };
        _exitButton.NotFsmAction = () =>
        {
            State.Player.SaveTogether(Store);
            CityReports.RemindersChosen();
            (Action? told, OnExitButtonClick) = (OnExitButtonClick, null);
            told?.Invoke();
        };
    }

    /// <summary>Who wants to hear nothing can only leave.</summary>
    private void ShowWhetherAnyIsOn()
    {
        bool isAnyOn = Array.Exists(Switches, static one => one.IsOn);
        _completeButton.AttachedButton.Interactable = isAnyOn;
        _completeButton.Get<Image>()!.Sprite = isAnyOn ? _activeButtonSprite : _noneActiveButtonSprite;
    }

    private void Store()
    {
        GamePushState wishes = State.Player.GamePush;
        (wishes.IsLifePushOn, wishes.IsResourcePushOn, wishes.IsEventPushOn, wishes.IsGiftPushOn) = (m_life.IsOn, m_resource.IsOn, m_event.IsOn, m_gift.IsOn);
    }
}
