namespace Quarrowfall.Town.Land.Prizes;

/// <summary>A scroll with decorations. Whoever takes it finds them in the shop, where they are his already.</summary>
public sealed class ScrollReward : Prize
{
    [Setting] private Label m_count = null!;

    private string decorationId = "";
    private int count;

    public void SetDecorations(string id, int amount)
    {
        (decorationId, count) = (id, Math.Max(amount, 1));
        m_count.Text = CountText.Times(count);
    }

    protected override Reward Content => new(RewardName.decoration, count) { Decoration = decorationId };

    internal override void Write(Table record)
    {
        base.Write(record);
        (record["decoration"], record["count"]) = (decorationId, count);
    }

    internal override void Read(Table record) => SetDecorations(WonDecorations.Of(record.Text("decoration")), record.Int("count"));
}
