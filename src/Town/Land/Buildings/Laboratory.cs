namespace Quarrowfall.Town.Land.Buildings;

/// <summary>Makes boosters, one after the other, and shows how far it is. While it is rebuilt the work lies still.</summary>
public class Laboratory : Component
{
    private const float FadeTime = 0.5f;

    private bool isAtWork;

    /// <summary>The orders of the laboratory with this number.</summary>
    protected virtual IReadOnlyList<BonusesCrafting> Queues => State.Current.Bonuses.Craftings;

    /// <summary>What is heard of the work; none for a quiet one.</summary>
    protected virtual string? Noise => "laboratory_building_tesla";

    private MapObject Building => Get<MapObject>()!;
    private BonusesCrafting? Queue => Building.Instance < Queues.Count ? Queues[Building.Instance] : null;

    /// <summary>Something is made, and nobody rebuilds the house meanwhile.</summary>
    public bool IsCrafting => Building.CurrentLevel.level > 0 && !Building.newCreated && !Building.Upgrade.Upgrading && Queue is { } queue && queue.IsCrafting();

    protected override void OnUpdate()
    {
        if (Queue is { } queue && !State.Current.IsAlien)
            Rest(queue);
        if (IsCrafting != isAtWork)
            SetAtWork(IsCrafting);
        if (!isAtWork)
            return;
        Craft craft = Queue!.Craftings[0];
        Building.Popups.GetOrCreatePopup<ProgressBar>().SetProgress((int)craft.CurentLeftTime + 1, craft.CraftTime);
    }

    private void SetAtWork(bool isAtWork)
    {
        this.isAtWork = isAtWork;
        if (!isAtWork)
        {
            Building.Popups.RemovePopup<ProgressBar>();
            Sound.FadeOut(Object, FadeTime);
            return;
        }
        Building.Popups.GetOrCreatePopup<ProgressBar>().Show();
        if (Noise is { } noise)
            Sound.Play(noise, loop: true, on: Object);
    }

    /// <summary>If the rebuilding ended while nobody looked, the work has gone on since then.</summary>
    private void Rest(BonusesCrafting queue)
    {
        if (Building.Upgrade.Upgrading)
            queue.PauseCraft();
        else
            queue.ResuseCarft(Building.Upgrade.EndTime);
    }
}
