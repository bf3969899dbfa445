using Citizens;
using Quarrowfall.Player.Reports;
using Quarrowfall.Town.Ui.Lives;

namespace Quests;

/// <summary>The current quest to read: who asks for what, its levels, and what it gives.</summary>
public sealed class QuestWindowLGUI : Component
{
    public const string WindowName = "QuestWindow";

    [Setting] private Image m_characterIcon = null!;
    [Setting] private Label m_questTitle = null!;
    [Setting] private Label m_questDescription = null!;
    [Setting] private QuestPrize prize = null!;
    [Setting] private Node levels = null!;
    [Setting] private BaseQuestLevelItem levelTemplate = null!;

    /// <summary>Takes the reward when all levels are won.</summary>
    [Setting] private LumoUISimpleButton _finishQuestButton = null!;
    [Setting] private LumoUISimpleButton m_CloseButton = null!;

    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;
    private static WindowAnimationController Window => DialogsManager.GetWindowFSMLumoUI(WindowName);

    /// <summary>The button of the quest's level of that number, from 0.</summary>
    public BaseQuestLevelItem? GetQuestLevelItem(int index) => index < levels.ChildCount ? levels.Child(index).Object.Get<BaseQuestLevelItem>() : null;

    protected override void OnCreated()
    {
        _finishQuestButton.NotFsmAction = static () =>
        {
            Window.Hide();
            Story.QuestObjectsManager.TakeReward();
        };
        m_CloseButton.NotFsmAction = static () => CityReports.Window("Quest", "close");
    }

    protected override void OnEnabled()
    {
        levels.DestroyChildren();
        _finishQuestButton.Object.SetActive(false);
        if (Story.CurrentQuest is not { } quest)
            return;
        m_characterIcon.Sprite = CitizenLooks.PortraitOf(quest.InitCharacter);
        m_characterIcon.UseNativeSize();
        m_questTitle.Term = quest.TitleID;
        m_questDescription.Term = quest.InfoID;
        prize.Show(quest);
        foreach (QuestLevel level in quest.Levels)
            levelTemplate.Object.Clone(levels).Get<BaseQuestLevelItem>()!.Init(level.ID, Story.GetLevelNumber(level.ID), level.IsDone, level.IsDone ? null : () => Start(level));
        _finishQuestButton.Object.SetActive(Story.QuestObjectsManager.CanTakeReward);
    }

    private static void Start(QuestLevel level)
    {
        Window.Hide();
        if (State.Player.Energy.IsEnergyOver)
            DialogsManager.GetWindowFSMLumoUI(LifesLumoUI.WindowName).Show();
        else
            Story.StartMatch3(level);
    }
}
