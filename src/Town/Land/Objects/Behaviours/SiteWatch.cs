namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>Stands on a building site and tells when its time is up.</summary>
internal sealed class SiteWatch : Component
{
    public MapObject Site { get; set; } = null!;

    protected override void OnUpdate()
    {
        if (!Site.Upgrade.IsReady)
            return;
        InformerReady sign = Site.Popups.GetOrCreatePopup<InformerReady>();
        sign.SetCallback(Site.Upgrade.FinishNow);
        sign.Show();
        Enabled = false;
    }
}
