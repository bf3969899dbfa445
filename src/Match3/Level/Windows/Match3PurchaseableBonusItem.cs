using Quarrowfall.Player.Payments;

namespace MatchGame;

/// <summary>The boosters that the level's windows sell.</summary>
public enum Match3PurchaseableBonusType
{
    Bomb,
    FirstIntroductory,
    SecondIntroductory,
    ThirdIntroductory,
}

/// <summary>An offer: a pack of one kind of booster for coins.</summary>
public sealed class Match3PurchaseableBonusItem
{
    public Match3PurchaseableBonusType Type { get; set; }
    public int CountInPack { get; set; } = 1;
    public int Price { get; set; }
    public Sprite? Icon { get; set; }
    public string Term { get; set; } = "";

    /// <summary>Starting boosters are bought on the way into the level, to whose start window the player returns.</summary>
    public bool ShouldReturnToTaskWindow => Type != Match3PurchaseableBonusType.Bomb;

    public static Match3PurchaseableBonusType Of(Match3StartingBonusType type) =>
        Match3PurchaseableBonusType.FirstIntroductory + (int)type;

    /// <summary>Sells the pack, or leads back to a window of the level when the player has too few coins.</summary>
    /// <param name="again">The whole purchase, for the second try after coins were bought.</param>
    public bool TryBuy(string window, Action again)
    {
        if (!PurchaseManager.TryBuy(Price, IncrementInState, again, DialogAdapter.Get(window)))
            return false;
        AnalyticsAdapter.AddBuyBonuses(Type.ToString());
        return true;
    }

    private void IncrementInState()
    {
        ILevelPlayer player = SaveDataAtapter.Player;
        if (Type == Match3PurchaseableBonusType.Bomb)
        {
            player.Hammers += CountInPack;
            return;
        }
        var kind = (Match3StartingBonusType)(Type - Match3PurchaseableBonusType.FirstIntroductory);
        player.SetStartingBoosters(kind, player.GetStartingBoosters(kind) + CountInPack);
    }
}
