using Quarrowfall.Player.Rewards;

namespace Quarrowfall.Town.Land.Prizes;

/// <summary>Coins or dust that lie in the town.</summary>
public sealed class CurrencyPrize : Prize
{
    private const int MostPieces = 5, UsualCount = 5;

    [Setting] private CurrencyType m_CurrencyType;
    [Setting] private Label currencyCountLabel = null!;

    private SafeInt count = UsualCount;

    public void SetCount(int amount)
    {
        count = amount;
        currencyCountLabel.Text = CountText.CountToString(amount);
    }

    protected override void Give() => State.Player.AddMoney(m_CurrencyType, count);

    protected override void Fly()
    {
        (RewardName kind, string picture) = m_CurrencyType == CurrencyType.Premium ? (RewardName.coin, "ui/icon_coin") : (RewardName.dust, "ui/icon_dust");
        GameScreen.Current.Receive(kind.ToString(), picture, Node, Math.Min(count, MostPieces));
    }

    internal override void Write(Table record)
    {
        base.Write(record);
        record["countSafe"] = count.ToString();
    }

    internal override void Read(Table record) => SetCount(SafeInt.TryParse(record.Text("countSafe"), out SafeInt saved) ? saved : record.Int("count", UsualCount));
}
