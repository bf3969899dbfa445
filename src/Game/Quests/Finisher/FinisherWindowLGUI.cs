/*
 * Fills the window from the current round each time it is enabled, cloning one item per level and
 * one per paid reward. A level starts from its own item or from the play button, and both ways go
 * through Start, which hides the window before the controller takes over.
 */
using Quarrowfall.Game.Ui.Rewards;

namespace Quests;

/// <summary>The round that is played after the story: who wishes what, its levels, and what it pays.</summary>
public sealed class FinisherWindowLGUI : Component
{
    public const string WindowName = "FinisherWindow";

    [Setting] private Image _characterIcon = null!;
    [Setting] private Label _finisherDescription = null!;
    [Setting] private Node levels = null!;
    [Setting] private FinisherLevelItem levelTemplate = null!;
    [Setting] private Node rewards = null!;
    [Setting] private RewardParams rewardTemplate = null!;

    /// <summary>One of them is shown: the way into the next level, or to the reward.</summary>
    [Setting] private SceneObject playButton = null!;
    [Setting] private SceneObject takeButton = null!;

    private static GameFinisherController Finisher => GameQuestsSingleton.Instance.QuestsManager.Finisher;

    /// <summary>
    /// First throws when all levels are won, so this needs at least one that isn't.
    /// </summary>
    public void OnPlayClick() => Start(Finisher.Current.Levels.First(static level => !Finisher.IsWon(level)));

    public void OnTakeClick()
    {
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
        Finisher.TakeReward();
    }

    protected override void OnEnabled()
    {
        GameFinisherModel round = Finisher.Current;
        _characterIcon.Sprite = Resources.Load<Sprite>($"Characters/{round.Character}");
        _characterIcon.UseNativeSize();
        _finisherDescription.Term = round.InfoId;
        Clear(levels);
        // Tells whether the level before was won; the first needs none. With wins yes, no, no,
        // only the second item gets an action: the first is won, the third not reached.
        bool isReached = true;
        for (int i = 0; i < round.Levels.Count; i++)
        {
            string level = round.Levels[i];
            bool isWon = Finisher.IsWon(level);
            levelTemplate.Object.Clone(levels).Get<FinisherLevelItem>()!.Init(level, i + 1, isWon, isReached && !isWon ? () => Start(level) : null);
            isReached = isWon;
        }
        Clear(rewards);
        foreach (Reward reward in round.GetChestRewards().Rewards.Where(static reward => reward.Quantity > 0))
            rewardTemplate.Object.Clone(rewards).Get<RewardParams>()!.SetParam(reward);
        playButton.SetActive(!Finisher.IsCurrentFinisherComplete);
        takeButton.SetActive(Finisher.IsCurrentFinisherComplete);
    }

    private static void Start(string level)
    {
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
        Finisher.StartLevel(level);
    }

    /// <summary>
    /// Without this, items of an earlier showing would stay beside the new ones. The templates must
    /// not lie under these holders, or they would go too.
    /// </summary>
    private static void Clear(Node holder)
    {
        holder.DestroyChildren();
    }
}
