namespace Quarrowfall.Player.Rewards;

/// <summary>A reward as windows show it: its picture and how much of it there is.</summary>
public sealed class RewardParams : Component
{
    [Setting] private Image icon = null!;
    [Setting] private Label amount = null!;

    /// <summary>All that drops into the card's place, when it is time for it; in most templates it is there from the start.</summary>
    [Setting] private SceneObject? landing;

    public Node Icon => icon.Node;

    /// <summary>Lays a copy of this template into a place for each reward, instead of what was there.</summary>
    public RewardParams[] Fill(Node place, IEnumerable<Reward> rewards)
    {
        place.DestroyChildren();
        return [.. rewards.Select(reward => Add(place, reward))];
    }

    /// <summary>The card has had its place from the start, so that no other moves aside now.</summary>
    public void Land() => landing!.SetActive(true);

    /// <summary>Makes the picture larger; it still stands where those of the other cards stand.</summary>
    public void Enlarge(float scale)
    {
        UiRect rect = icon.Node.Rect!;
        rect.AnchoredPosition += new Vector2(0, rect.Height * (scale - 1) / 2);
        rect.Size *= scale;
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
