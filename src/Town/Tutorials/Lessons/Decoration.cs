using Quarrowfall.Town.Land.Shop;

namespace Tutorials;

/// <summary>The decorations shop opens. The player sees how a thing from it comes into the town; who takes none is reminded of it once, on another day.</summary>
public sealed class Decoration : Suggestion
{
    public const string Invitation = "Tutorial/tutorial_step_140.10";

    /// <summary>Seconds in which the shop's button comes, and in which its window does.</summary>
    private const float ButtonTime = 0.4f, WindowTime = 0.5f;

    /// <summary>Something from the shop stands in the town.</summary>
    private static bool IsPlaced => State.Player.Tutorials.Contains((int)Tutorial.Type.DragObject);

    private static int LeastPrice => DecorationDescription.ForSale(ShopGroup.Bushes_Trees).Min(static offer => offer.Price.Cost.Val);

    private static bool IsShopKnown => State.Player.Tutorials.Contains((int)Tutorial.Type.Decoration);

    /// <summary>Whoever has passed the shop by, or left it again, still sees how the first thing that he takes from it comes into the town.</summary>
    public static void GoOn()
    {
        // Older saves tell neither of the hint nor of what he has placed. Those players need no help.
        if (new Hint(Invitation).IsKnown && !IsPlaced)
            Tutorial.StartInfinityTutorial(Tutorial.Type.Decoration);
    }

    protected override IEnumerator<Wait> Run()
    {
        // Who gives the first thing back is led to the shop again.
        bool isGivenBack = true;
        while (isGivenBack)
        {
            if (!IsPlacing)
                yield return Wait.For(LeadToShop());
            isGivenBack = IsPlacing && !IsPlaced;
            yield return Wait.For(HintWhile(() => IsPlacing && !IsPlaced, () => ExplainPlacing(CitizenName.GirlAssistant)));
            isGivenBack &= !IsPlaced;
        }
        Hint invitation = new(Invitation);
        if (IsPlaced)
            invitation.Settle();
        else
            invitation.PassBy();
    }

    private IEnumerator<Wait> LeadToShop()
    {
        if (IsShopKnown && State.Player.GameCurrency < LeastPrice)
            yield break;
        yield return Wait.For(Suggest(Invitation, PointAtShop, static () => IsShopOpen || IsPlaced));
        if (!IsShopOpen)
            yield break;
        yield return Wait.Seconds(WindowTime);
        DecorationsWindow shop = DialogsManager.GetWindowReference<DecorationsWindow>(DecorationsWindow.WindowName)!;

        // A chest may have led him to his gifts, which cost nothing.
        Node? offer = shop.GetTab(ShopTab.Event).IsOn ? null : shop.FirstToBuy;
        yield return Wait.For(HintWhile(() => IsShopOpen && !IsPlacing && offer != null && offer.Object.IsActiveInScene, () =>
            Explain(CitizenName.GirlAssistant, "Tutorial/tutorial_step_140.20", offer), DecorationsWindow.WindowName));
        yield return WhenShopIsLeft;
    }

    private void PointAtShop()
    {
        Node shop = PartOf(HudPart.Shop);
        if (!IsShopKnown)
        {
            // Nobody should be led to a shop and find that he can buy nothing.
            new Reward(RewardName.dust, LeastPrice - State.Player.GameCurrency).Give();
            shop.Object.SetActive(true);
            shop.LocalScale = new(0, 0, 1);
            Tween.Scale(shop, ButtonTime).To(1, 1).Ease(Easing.EaseOutBack).Start();
        }
        Explain(CitizenName.GirlAssistant, Invitation, shop);
    }
}
