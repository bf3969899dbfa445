/*
 * Fills the window that presents a to-do list and brings it up. Show hands the list to SetDesire
 * before the window appears; SetDesire sets the texts, builds one line for each group from the
 * task prefab, and shows either the counters or the reward button, depending on whether the state
 * is Satisfied. That button leads back to the manager, which opens the chest.
 */
namespace Citizens;

/// <summary>The town's to-do list: what is done of it, what isn't, and the chest that waits at its end.</summary>
public sealed class CharacterLocationDesireInformationWindow : Component
{
    private const string WindowName = "CharacterLocationDesireInfoWindow";

    [Setting] private Image m_CharacterIcon = null!;
    [Setting] private Label m_About = null!;
    [Setting] private Label m_Description = null!;
    [Setting] private Label m_CurrentDecorNumberLabel = null!;
    [Setting] private Label m_TotalDecorNumberLabel = null!;
    [Setting] private SceneObject m_TaskCountersStuffGO = null!;
    [Setting] private LumoUISimpleButton m_TakeRewardButton = null!;
    [Setting] private CharacterLocationDesireTaskItem m_TaskItemPrefab = null!;
    [Setting] private Node m_TaskItemsContent = null!;
    [Setting] private ChestController _chestController = null!;

    public static void Show(CharacterLocationDesire desire, CharacterLocationDesiresManager manager)
    {
        DialogsManager.GetWindowReference<CharacterLocationDesireInformationWindow>(WindowName)!.SetDesire(desire, manager);
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
    }

    /// <summary>
    /// The same colour that the manager gives to the reward window, so the chest looks alike in
    /// both.
    /// </summary>
    protected override void OnEnabled() => _chestController.SetColor(ChestColor.Blue);

    private void SetDesire(CharacterLocationDesire desire, CharacterLocationDesiresManager manager)
    {
        bool isDone = desire.State == CharacterDesireState.Satisfied;
        m_CharacterIcon.Sprite = CitizenLooks.PortraitOf(desire.Character);
        m_CharacterIcon.UseNativeSize();
        m_About.Term = desire.GeneralPhrase;
        m_Description.Term = isDone ? "win_location_desire_info_tasks_completed" : "win_location_desire_info_tasks_left";
        m_CurrentDecorNumberLabel.Text = $"{desire.CompletedGroupsCount}";
        m_TotalDecorNumberLabel.Text = $"/{desire.Groups.Count}";
        m_TaskCountersStuffGO.SetActive(!isDone);
        m_TakeRewardButton.Object.SetActive(isDone);
        // Assigned anew for each list, so that a window shown again asks for the reward of its
        // present list.
        m_TakeRewardButton.NotFsmAction = () => manager.OnGatheredDesireReward(desire);
        // The lines of the list shown before go first, or the new ones would be added to them.
        m_TaskItemsContent.DestroyChildren();
        foreach (CharacterLocationDesire.BuildingsGroupToRestorateDescription group in desire.Groups)
            m_TaskItemPrefab.Object.Clone(m_TaskItemsContent).Get<CharacterLocationDesireTaskItem>()!.Init(group, WindowName);
    }
}
