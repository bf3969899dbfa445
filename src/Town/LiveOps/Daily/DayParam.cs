namespace Quarrowfall.Town.LiveOps.Daily;

/// <summary>The card of a day in the daily bonus.</summary>
public sealed class DayParam : Component
{
    /// <summary>How large one thing alone is shown, and two, so that no card looks empty.</summary>
    private const float Single = 1.65f, Pair = 1.35f;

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
        rewards.LocalScale = new Vector3(content.Count switch { 1 => Single, 2 => Pair, _ => 1 });
        foreach (Reward reward in content)
            rewardTemplate.Add(rewards, reward, hideAmount: reward.Quantity == 1);
    }
}
