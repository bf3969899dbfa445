using Quarrowfall.Town.Land.Prestige;

namespace Quarrowfall.Town.Ui.Hud.Counters;

/// <summary>The town's rank, its prestige on the way to the next one, and its name.</summary>
public sealed class PrestigeCounter : TownCounter
{
    /// <summary>Seconds until the last burst has gone.</summary>
    private const float SaluteTime = 3.8f;

    [Setting] private Slider m_ProgressBar = null!;
    [Setting] private Label m_Rank = null!;
    [Setting] private Label m_VillageName = null!;

    /// <summary>One after the other, each with a delay of its own.</summary>
    [Setting] private ParticleSystem[] m_salutes = [];

    /// <summary>None while the town isn't there.</summary>
    public static PrestigeCounter? OnScreen => GameScreen.Current.PlaceOf(HudPart.Prestige) is var place && place != null ? place.Object.Get<PrestigeCounter>() : null;

    /// <summary>Celebrates a rank that the town has never had.</summary>
    public void PlaySalute()
    {
        Stage.Current.Expect(HudPart.Prestige, SaluteTime);
        foreach (ParticleSystem salute in m_salutes)
        {
            // Those for the last rank may still be on their way.
            salute.Clear();
            salute.Play();
        }
    }

    public void UpdateName()
    {
        if (State.Current.HasOwnName)
            m_VillageName.Text = RichText.Escape(State.Current.Name);
        else
            m_VillageName.Term = "quarrowfall";
    }

    protected override int GetValue() => State.Current.Prestige;

    protected override void OnUpdate(int value, bool onEnabled)
    {
        base.OnUpdate(value, onEnabled);
        UpdateName();
        PrestigeRanksConfig ranks = PrestigeRanksConfig.Instance;
        float progress = ranks.GetRankProgress(value);
        (int Done, int Whole)? way = ranks.GetWayToNextRank(value);
        if (way is (var done, var whole))
            m_label.Text = $"{CountText.Grouped(done)} / {CountText.Grouped(whole)}";
        m_Rank.Text = CountText.Roman((int)progress);

        // Whoever has the last rank has filled it.
        m_ProgressBar.Value = way is null ? 1 : progress % 1;
    }
}
