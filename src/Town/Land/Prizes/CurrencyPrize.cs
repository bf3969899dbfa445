/*
 * Holds an amount of one currency, which SetCount stores and shows, and which Content turns into
 * the reward that the base class pays on collection.
 */
namespace Quarrowfall.Town.Land.Prizes;

/// <summary>Coins or dust that lie in the town.</summary>
public sealed class CurrencyPrize : Prize
{
    private const int UsualCount = 5;

    [Setting] private CurrencyType m_CurrencyType;
    [Setting] private Label currencyCountLabel = null!;

    private SafeInt count = UsualCount;

    public void SetCount(int amount)
    {
        count = amount;
        currencyCountLabel.Text = CountText.CountToString(amount);
    }

    protected override string TapSound => "magic_02";

    protected override Reward Content => Reward.Money(m_CurrencyType, count);

    internal override void Write(Table record)
    {
        base.Write(record);
        record["countSafe"] = count.ToString();
    }

    /// <summary>
    /// When countSafe doesn't parse, the number under count is taken, or 5 without one. Going
    /// through SetCount keeps the label in step.
    /// </summary>
    internal override void Read(Table record) => SetCount(SafeInt.TryParse(record.Text("countSafe"), out SafeInt saved) ? saved : record.Int("count", UsualCount));
}
