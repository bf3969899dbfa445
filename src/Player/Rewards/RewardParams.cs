namespace Quarrowfall.Player.Rewards;

/// <summary>A reward as windows show it: its picture and how much of it there is.</summary>
public sealed class RewardParams : Component
{
    [Setting] private Image icon = null!;
    [Setting] private Label amount = null!;

    public Node Icon => icon.Node;

    public void SetParam(Reward reward, bool hideAmount = false)
    {
        icon.Sprite = Resources.Load<Sprite>(reward.Picture);
        amount.Text = hideAmount ? "" : reward.Amount;

        // The picture stands alone then, in the middle.
        if (hideAmount)
            icon.Node.Rect!.AnchoredPosition = icon.Node.Rect.AnchoredPosition with { X = 0 };
    }
}
