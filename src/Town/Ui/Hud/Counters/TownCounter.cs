namespace Quarrowfall.Town.Ui.Hud.Counters;

/// <summary>An amount to which things fly. What the player gets while the town's screen is away is counted when it has come back.</summary>
public abstract class TownCounter : Counter
{
    protected override bool IsSeen => m_label.IsVisible;

    /// <summary>A long number must not run under the signs beside it.</summary>
    protected override float MostScale => Math.Clamp(m_label.Node.Rect!.Width / m_label.TextBounds.Width, 1, base.MostScale);
}
