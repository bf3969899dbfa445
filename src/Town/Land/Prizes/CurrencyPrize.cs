using Quarrowfall.Player.Rewards;

namespace Quarrowfall.Town.Land.Prizes;

/// <summary>Coins or dust that lie in the town.</summary>
public sealed class CurrencyPrize : Prize
{
    private const int MostPieces = 5, UsualCount = 5;

    [Setting] private CurrencyType m_CurrencyType;
    [Setting] private Label currencyCountLabel = null!;

    private SafeInt count = UsualCount;

    protected override string Picture => m_CurrencyType == CurrencyType.Premium ? "ui/icon_coin" : "ui/icon_dust";
    protected override RewardName Kind => m_CurrencyType == CurrencyType.Premium ? RewardName.coin : RewardName.dust;
    protected override int Pieces => Math.Min(count, MostPieces);

    public void SetCount(int amount)
    {
        count = amount;
        currencyCountLabel.Text = CountText.CountToString(amount);
    }

    protected override void Give() => State.Player.AddMoney(m_CurrencyType, count);

    internal override void Write(Table record)
    {
        base.Write(record);
        record["countSafe"] = count.ToString();
    }

    internal override void Read(Table record) => SetCount(SafeInt.TryParse(record.Text("countSafe"), out SafeInt saved) ? saved : record.Int("count", UsualCount));
}
