namespace Quarrowfall.Player.Rewards;

/// <summary>A reward as windows show it: its picture and how much of it there is.</summary>
public sealed class RewardParams : Component
{
    [Setting] private Image icon = null!;
    [Setting] private Label amount = null!;

    public Node Icon => icon.Node;

    /// <summary>Lays a copy of this template into a place for each reward, instead of what was there.</summary>
    public void Fill(Node place, IEnumerable<Reward> rewards)
    {
        place.DestroyChildren();
        foreach (Reward reward in rewards)
            Add(place, reward);
    }

    public RewardParams Add(Node place, Reward reward, bool hideAmount = false)
    {
        RewardParams card = Object.Clone(place).Get<RewardParams>()!;
        card.SetParam(reward, hideAmount);
        return card;
    }

    private void SetParam(Reward reward, bool hideAmount)
    {
        icon.Sprite = Resources.Load<Sprite>(reward.Picture);
        amount.Text = hideAmount ? "" : reward.Amount;

        // The picture stands alone then, in the middle.
        if (hideAmount)
            icon.Node.Rect!.AnchoredPosition = icon.Node.Rect.AnchoredPosition with { X = 0 };
    }
}
