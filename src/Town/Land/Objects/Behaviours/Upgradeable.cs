using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Reports;

namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>An object's way to its next level, behind a scaffold. It goes by the game's clock, which doesn't stand still while nobody plays.</summary>
public sealed class Upgradeable(MapObject mapObject)
{
    private const int SmallestScaffold = 3, LargestScaffold = 5;
    private const float RiseTime = 0.4f;

    private static readonly string[] DoneSounds = ["building_complete", "mine_bonus_level_up_2"];

    /// <summary>Hides the work while that lasts.</summary>
    internal SpriteRenderer? Scaffold { get; private set; }

    public bool Upgrading { get; private set; }
    public double StartTime { get; private set; }
    public double EndTime { get; private set; }

    /// <summary>What the player gets back if he gives the work up.</summary>
    public Payback Paid { get; private set; }

    /// <summary>The time is up, and the player may see how the work ends. A start of the game ends it by itself.</summary>
    public bool IsReady => Upgrading && EndTime <= Now && !State.Current.IsAlien;

    private static double Now => State.Current.RealTime;

    /// <summary>Builds something new: at once, or on a site of its own that takes its time.</summary>
    internal void Build(Payback paid)
    {
        if (mapObject.CurrentLevel.Cost.CreateTime > 0 && mapObject.GetLevel(0) != null)
        {
            mapObject.SetActiveLevel(0);
            Upgrade(paid);
            return;
        }
        mapObject.Celebrate(BuildDoneEffect.EffectType.Build, mapObject.CurrentLevel.Prestige);
    }

    /// <summary>Gives the work up for what was paid. A site on which nothing stood before goes with it, and the player sees it shrink with its scaffold.</summary>
    public void Cancel()
    {
        Upgrading = false;
        Paid.Return(mapObject.identifier);
        if (mapObject.Selectable.Selected)
            mapObject.Map.MapObjectsController.UnselectCurrent();
        if (mapObject.isDecoration && mapObject.CurrentLevel.level == 0)
            mapObject.Map.MapObjectsController.Remove(mapObject);
        else
            EndWork();
        mapObject.Map.SetDirty();
    }

    /// <summary>Starts the way to the next level, if there is one. Whoever calls has had it paid.</summary>
    public void Upgrade(Payback paid = default)
    {
        MapObjectLevel? next = mapObject.GetNextLevel();
        if (next == null)
            return;
        Paid = paid;
        if (mapObject.Selectable.Selected)
            mapObject.Map.MapObjectsController.UnselectCurrent();
        Continue(Now, Now + next.Cost.WorkTime);
        TownReports.UpgradeBegins(mapObject);
    }

    /// <summary>For developers, who don't want to wait.</summary>
    public void EndIn(int seconds)
    {
        if (Upgrading)
            Continue(StartTime, Now + seconds);
    }

    public void FinishNow()
    {
        if (Upgrading)
            Done();
    }

    /// <summary>Goes on with what was begun in an earlier run.</summary>
    /// <param name="paid">Null where the save doesn't tell.</param>
    internal void Continue(WorkTime work, Payback? paid)
    {
        MapObjectLevel? next = mapObject.GetNextLevel();
        Paid = paid ?? (next == null ? default : Payback.Of(next.Cost.Currency));
        Continue(work.Start, work.End);
    }

    private void Continue(double startTime, double endTime)
    {
        (StartTime, EndTime, Upgrading) = (startTime, endTime, true);
        if (endTime <= Now)
            Done();
        else
            ShowWork();
    }

    private void Done()
    {
        EndWork();
        MapObjectLevel? next = mapObject.GetNextLevel();
        if (next == null)
            return;
        int gain = next.Prestige - mapObject.CurrentLevel.Prestige;
        mapObject.SetActiveLevel(next.level);
        if (!mapObject.isDecoration)
            mapObject.Map.OnDeedDone(next.level == 1 ? TownDeed.Built : TownDeed.Upgraded, mapObject);
        else if (next.level == 1)
            mapObject.Map.OnDeedDone(TownDeed.Decorated, mapObject);

        // While the town is being built its prestige isn't counted yet.
        if (!mapObject.Map.Loaded)
            return;
        if (mapObject.Selectable.Selected)
            mapObject.Map.MapObjectsController.UnselectCurrent();
        mapObject.Celebrate(next.level == 1 ? BuildDoneEffect.EffectType.Build : BuildDoneEffect.EffectType.Upgrade, gain);
        Sound.Play(Chance.Pick(DoneSounds)!);
    }

    private void EndWork()
    {
        Upgrading = false;
        mapObject.Popups.RemovePopup<InformerReady>();
        RemoveScaffold();
    }

    private void ShowWork()
    {
        RemoveScaffold();
        SceneObject scaffold = new("scaffold", mapObject.CurrentLevel.Node);
        scaffold.Node.LocalPosition = new(0, 0, -0.0009f);
        int size = Math.Clamp(Math.Max(mapObject.columns, mapObject.rows), SmallestScaffold, LargestScaffold);
        scaffold.Add<SiteWatch>().Site = mapObject;
        Scaffold = scaffold.Add<SpriteRenderer>();
        Scaffold.Sprite = Resources.Load<Sprite>($"town/scaffold_{size}");
        mapObject.Map.SetDirty();
        if (!mapObject.Map.IsSeen)
            return;
        scaffold.Node.LocalScale = new(1, 0, 1);
        Tween.Scale(scaffold, RiseTime).ToY(1).Ease(Easing.EaseOutQuad).Start();
    }

    private void RemoveScaffold()
    {
        if (Scaffold == null)
            return;
        Tween.Stop(Scaffold.Object);
        Scaffold.Object.Destroy();
    }
}
