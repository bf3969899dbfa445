namespace Quests;

/// <summary>The window of a chain of levels: for whom they are played, how far the player is, and what they pay.</summary>
public abstract class LevelChainWindow : Component
{
    [Setting] private Image _characterIcon = null!;
    [Setting] private Node levels = null!;
    [Setting] private BaseQuestLevelItem levelTemplate = null!;
    [Setting] private Node rewards = null!;
    [Setting] private RewardParams rewardTemplate = null!;

    /// <summary>The picture of what the town gets.</summary>
    [Setting] private Image prize = null!;

    /// <summary>Not in every window.</summary>
    [Setting] private Label? prizeName;

    /// <summary>One of them is shown: the way into the next level, or to the reward, where that doesn't come by itself.</summary>
    [Setting] private SceneObject playButton = null!;
    [Setting] private SceneObject? takeButton;

    protected abstract string Window { get; }
    protected abstract ILevelChain Chain { get; }

    /// <summary>What the town gets, if anything.</summary>
    protected abstract BuildingDescription? Prize { get; }

    /// <summary>What the pictures of its levels are called: "ui/field_NAME_1" and so on, grey ones with "_off".</summary>
    protected abstract string Fields { get; }

    protected abstract bool IsWon(string level);
    protected abstract void StartLevel(string level);
    protected abstract void TakeReward();

    public void OnPlayClick() => Start(Chain.Levels.First(level => !IsWon(level)));

    public void OnTakeClick()
    {
        DialogsManager.GetWindowFSMLumoUI(Window).Hide();
        TakeReward();
    }

    /// <summary>Puts a level into its place; without this they stand in a row.</summary>
    protected virtual void Place(Node level, int index)
    {
    }

    protected override void OnEnabled()
    {
        _characterIcon.Sprite = Resources.Load<Sprite>($"Characters/{Chain.Character}");
        _characterIcon.UseNativeSize();
        levels.DestroyChildren();
        bool isReached = true;
        for (int i = 0; i < Chain.Levels.Count; i++)
        {
            string level = Chain.Levels[i];
            bool isWon = IsWon(level);
            BaseQuestLevelItem item = levelTemplate.Object.Clone(levels).Get<BaseQuestLevelItem>()!;
            item.Init(level, i + 1, isWon, isReached && !isWon ? () => Start(level) : null, Fields);
            Place(item.Node, i);
            isReached = isWon;
        }
        rewardTemplate.Fill(rewards, Chain.GetChestRewards().Rewards.Where(static reward => reward.Quantity > 0).OrderBy(static reward => reward.OrderPlace));
        BuildingDescription? won = Prize;
        prize.Node.Parent!.Object.SetActive(won is not null);
        prize.Sprite = won?.Picture;
        if (prizeName != null)
            prizeName.Term = won is null ? "" : $"obj_{won.Id}_name";
        bool isComplete = Chain.Levels.All(IsWon);
        playButton.SetActive(!isComplete);
        if (takeButton != null)
            takeButton.SetActive(isComplete);
    }

    private void Start(string level)
    {
        DialogsManager.GetWindowFSMLumoUI(Window).Hide();
        StartLevel(level);
    }
}
