namespace Quarrowfall.Town.Land.Buildings;

/// <summary>Makes boosters, one after the other, and shows how far it is. While it is rebuilt the work lies still.</summary>
public class Laboratory : Component, IMapObjectPart
{
    private const string WorkSound = "laboratory_building_tesla";
    private const float FadeTime = 0.5f;

    private MapObject building = null!;
    private bool isAtWork;

    /// <summary>The orders of the laboratory with this number.</summary>
    protected virtual IReadOnlyList<BonusesCrafting> Queues => State.Current.Bonuses.Craftings;

    /// <summary>What is heard of the work; none for a quiet one.</summary>
    protected virtual string? Noise => WorkSound;

    private BonusesCrafting? Queue => building.Instance < Queues.Count ? Queues[building.Instance] : null;

    /// <summary>Something is made, and nobody rebuilds the house meanwhile.</summary>
    public bool IsCrafting => building.CurrentLevel.level > 0 && !building.newCreated && !building.Upgrade.Upgrading && Queue is { } queue && queue.IsCrafting();

    void IMapObjectPart.OnPlace(MapObject mapObject) => building = mapObject;

    protected override void OnUpdate()
    {
        if (Queue is { } queue && !State.Current.IsAlien)
            Rest(queue);
        if (IsCrafting != isAtWork)
            SetAtWork(IsCrafting);
        if (!isAtWork)
            return;
        Craft craft = Queue!.Craftings[0];
        building.Popups.GetOrCreatePopup<ProgressBar>().SetProgress((int)craft.CurentLeftTime + 1, craft.CraftTime);
    }

    private void SetAtWork(bool isAtWork)
    {
        this.isAtWork = isAtWork;
        if (!isAtWork)
        {
            building.Popups.RemovePopup<ProgressBar>();
            Sound.FadeOut(Object, FadeTime);
            return;
        }
        building.Popups.GetOrCreatePopup<ProgressBar>().Show();
        if (Noise is { } noise)
            Sound.Play(noise, loop: true, on: Object);
    }

    /// <summary>If the rebuilding ended while nobody looked, the work has gone on since then.</summary>
    private void Rest(BonusesCrafting queue)
    {
        if (building.Upgrade.Upgrading)
            queue.PauseCraft();
        else
            queue.ResuseCarft(building.Upgrade.EndTime);
    }
}
