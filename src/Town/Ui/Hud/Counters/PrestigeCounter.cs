using System.Globalization;
using Quarrowfall.Town.Land.Prestige;

namespace Quarrowfall.Town.Ui.Hud.Counters;

/// <summary>The town's rank, its prestige on the way to the next one, and its name.</summary>
public sealed class PrestigeCounter : Counter
{
    [Setting] private Slider m_ProgressBar = null!;
    [Setting] private Label m_Rank = null!;
    [Setting] private Label m_VillageName = null!;

    public void UpdateName()
    {
        string name = State.Current.Name;
        if (name == "" || Localization.IsTextOf("quarrowfall", name))
            m_VillageName.Term = "quarrowfall";
        else
            m_VillageName.Text = RichText.Escape(name);
    }

    protected override int GetValue() => State.Current.Prestige;

    protected override void OnUpdate(int value, bool onEnabled)
    {
        base.OnUpdate(value, onEnabled);
        UpdateName();
        PrestigeRanksConfig ranks = PrestigeRanksConfig.Instance;
        float progress = ranks.GetRankProgress(value);
        if (ranks.GetWayToNextRank(value) is { } way)
            m_label.Text = $"{CountText.Grouped(way.Done)} / {CountText.Grouped(way.Whole)}";
        m_Rank.Text = ((int)progress).ToString(CultureInfo.InvariantCulture);
        m_ProgressBar.Value = progress % 1;
    }
}
