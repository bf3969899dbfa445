namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>Stands on a building site and tells when its time is up.</summary>
internal sealed class SiteWatch : Component
{
    public MapObject Site { get; set; } = null!;

    protected override void OnUpdate()
    {
        if (!Site.Upgrade.IsReady)
            return;

        // There is nothing left to hurry, or to give up.
        if (Site.Selectable.Selected)
            Site.Map.MapObjectsController.UnselectCurrent();
        InformerReady sign = Site.Popups.GetOrCreatePopup<InformerReady>();
        sign.SetCallback(Site.Upgrade.FinishNow);
        sign.Show();
        Enabled = false;
    }
}
