/*
 * Fills one cloned row with a pack's texts and picture; what a press does is decided by
 * MagicDustLumoUI, which hands in the action.
 */
namespace Quarrowfall.Player.Store;

/// <summary>A pack of dust in the shop.</summary>
public sealed class MagicDustItemLumoUI : Component
{
    [Setting] private Label Title = null!;
    [Setting] private Label Amount = null!;
    [Setting] private Label Cost = null!;
    [Setting] private Image Icon = null!;
    [Setting] private Button BuyButton = null!;

    public void Show(DustPack pack, Action buy)
    {
        Title.Term = pack.Title;
        Amount.Text = CountText.Grouped(pack.Amount);
        Cost.Text = $"{pack.Cost}";
        Icon.Sprite = Resources.Load<Sprite>($"ui/{pack.SpriteName}");
        // Each clone gets its action once, right after it is made.
        BuyButton.Click.Add(buy);
    }
}
