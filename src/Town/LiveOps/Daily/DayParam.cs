namespace Quarrowfall.Town.LiveOps.Daily;

/// <summary>The card of a day in the daily bonus.</summary>
public sealed class DayParam : Component
{
    [Setting] private Label title = null!;
    [Setting] private Node rewards = null!;
    [Setting] private RewardParams rewardTemplate = null!;

    /// <summary>The mark of a day that was taken, and the light behind today's.</summary>
    [Setting] private SceneObject taken = null!;
    [Setting] private SceneObject today = null!;

    public Node Cards => rewards;

    public void Open(int day, IReadOnlyList<Reward> content, bool isTaken, bool isToday)
    {
        title.OnTranslating = text => string.Format(text, day + 1);
        title.Term = "daily_day";
        taken.SetActive(isTaken);
        today.SetActive(isToday);
        rewards.DestroyChildren();
        foreach (Reward reward in content)
            rewardTemplate.Add(rewards, reward, hideAmount: reward.Quantity == 1);
    }
}
