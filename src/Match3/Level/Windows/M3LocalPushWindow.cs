using Quarrowfall.Player.Reports;

namespace lGui.M3;

/// <summary>Asks the player what the game may remind of while it is closed. An answer is rewarded, once; who leaves will be asked again.</summary>
public sealed class M3LocalPushWindow : Component
{
    public const string WindowName = "M3LocalPushWindow";

    [Setting] private M3LocalPushWindowButtonSetting m_life = null!;
    [Setting] private M3LocalPushWindowButtonSetting m_resource = null!;
    [Setting] private M3LocalPushWindowButtonSetting m_event = null!;
    [Setting] private M3LocalPushWindowButtonSetting m_gift = null!;

    [Setting] private LumoUISimpleButton _exitButton = null!;
    [Setting] private LumoUISimpleButton _completeButton = null!;
    [Setting] private Sprite _activeButtonSprite = null!;
    [Setting] private Sprite _noneActiveButtonSprite = null!;
    [Setting] private Label _reward = null!;
    [Setting] private Label _question = null!;

    /// <summary>On the complete button: one word with the reward, or the word alone when the player has had it.</summary>
    [Setting] private SceneObject _rewarded = null!;
    [Setting] private SceneObject _plain = null!;
    [Setting] private int rewardAmount = 20;

    /// <summary>Runs when the player has confirmed. Any answer lets both be forgotten.</summary>
    public Action? OnCompleteButtonClick { get; set; }

    /// <summary>Runs when the player has left without the reward.</summary>
    public Action? OnExitButtonClick { get; set; }

    private static GamePushState Wishes => SaveDataAtapter.Player.Reminders!;

    private M3LocalPushWindowButtonSetting[] Switches => [m_life, m_resource, m_event, m_gift];

    protected override void OnCreated()
    {
        _reward.Text = $"+{rewardAmount}";
        Array.ForEach(Switches, one => one.Changed = ShowWhetherAnyIsOn);
        _completeButton.NotFsmAction = () =>
        {
            new Reward(RewardName.coin, Wishes.IsSettingsOn ? 0 : rewardAmount).Give(_completeButton.Node, () =>
            {
                (Wishes.IsLifePushOn, Wishes.IsResourcePushOn, Wishes.IsEventPushOn, Wishes.IsGiftPushOn) = (m_life.IsOn, m_resource.IsOn, m_event.IsOn, m_gift.IsOn);
                Wishes.IsSettingsOn = true;
            });
            Finish(OnCompleteButtonClick);
        };
        _exitButton.NotFsmAction = () =>
        {
            SaveDataAtapter.Player.SaveTogether(SwitchOff);
            Finish(OnExitButtonClick);
        };
    }

    /// <summary>Opened by the player himself, the window shows what he has chosen instead of suggesting all.</summary>
    public void ShowChoice()
    {
        m_life.Show(Wishes.IsLifePushOn);
        m_resource.Show(Wishes.IsResourcePushOn);
        m_event.Show(Wishes.IsEventPushOn);
        m_gift.Show(Wishes.IsGiftPushOn);
    }

    protected override void OnEnabled()
    {
        _rewarded.SetActive(!Wishes.IsSettingsOn);
        _plain.SetActive(Wishes.IsSettingsOn);
        _question.Term = Wishes.IsSettingsOn ? "match3.push.choice" : "match3.push.text";
    }

    /// <summary>Whoever has asked hears of this answer, and of no later one.</summary>
    private void Finish(Action? told)
    {
        CityReports.RemindersChosen();
        OnCompleteButtonClick = OnExitButtonClick = null;
        told?.Invoke();
    }

    /// <summary>Who wants to hear nothing can only leave.</summary>
    private void ShowWhetherAnyIsOn()
    {
        bool isAnyOn = Array.Exists(Switches, static one => one.IsOn);
        _completeButton.AttachedButton.Interactable = isAnyOn;
        _completeButton.Get<Image>()!.Sprite = isAnyOn ? _activeButtonSprite : _noneActiveButtonSprite;
    }

    /// <summary>Closing the window is no yes: it only switches off.</summary>
    private void SwitchOff()
    {
        Wishes.IsLifePushOn &= m_life.IsOn;
        Wishes.IsResourcePushOn &= m_resource.IsOn;
        Wishes.IsEventPushOn &= m_event.IsOn;
        Wishes.IsGiftPushOn &= m_gift.IsOn;
    }
}
