using Quarrowfall.Player.Store;

namespace Quarrowfall.Player.Publishing;

/// <summary>Asks whether the player pays for a product from the purse. What the purse doesn't hold can't be paid.</summary>
public sealed class PaymentWindow : Component
{
    public const string WindowName = "PaymentWindow";

    [Setting] private Image picture = null!;
    [Setting] private Label product = null!;
    [Setting] private Label price = null!;
    [Setting] private Label amount = null!;
    [Setting] private LumoUISimpleButton pay = null!;

    /// <summary>Takes the pay button's place.</summary>
    [Setting] private Label tooDear = null!;

    private TaskCompletionSource<bool>? answer;
    private Coins.Item item = null!;
    private Purse purse = null!;
    private int money;

    internal static Task<bool> Ask(Coins.Item product, Purse purse)
    {
        PaymentWindow window = DialogsManager.GetWindowReference<PaymentWindow>(WindowName)!;
        (window.item, window.purse, window.answer) = (product, purse, new());
        window.Fill();
        DialogsManager.GetWindowFSMLumoUI(WindowName).Show();
        return window.answer!.Task;
    }

    private void Fill()
    {
        money = purse.Money;
        int missing = item.Price - money;
        picture.Sprite = Resources.Load<Sprite>(item.DetailPicture);
        product.Term = item.Name;
        price.Text = $"{item.Price}";
        amount.Text = $"{money}";
        pay.Object.SetActive(missing <= 0);
        tooDear.Object.SetActive(missing > 0);
        tooDear.OnTranslating = text => string.Format(text, missing, Purse.PerDay);
        tooDear.Term = "payment_too_dear";
    }

    protected override void OnCreated() => pay.NotFsmAction = () => answer?.TrySetResult(true);

    protected override void OnEnabled() => SarvikManagerHint.IsPlayerAsked = true;

    /// <summary>It may stay open over midnight, and each day brings some money. Less is there only when he has paid and the window goes.</summary>
    protected override void OnUpdate()
    {
        if (purse.Money > money)
            Fill();
    }

    /// <summary>Closed in any other way it means no.</summary>
    protected override void OnDisabled()
    {
        SarvikManagerHint.IsPlayerAsked = false;
        answer?.TrySetResult(false);
    }
}
