using Quarrowfall.Town.Land.Effects;
using Quarrowfall.Town.Land.Locations;

namespace Quarrowfall.Town.Land;

/// <summary>What the story and the player's own work bring to the town, and what the town gives for it.</summary>
public sealed partial class Map
{
    private const float StepAsideTime = 1.8f;

    /// <summary>Places something finished where there is room, near what the player looks at.</summary>
    public MapObject? AddObject(string identifier)
    {
        MapObject? template = MapObjectsController.FindObject(identifier);
        return template == null ? null
            : BuildReward(identifier, MapCellsController.FindFreeSpaceAroundCameraViewCenter(template), level: 1);
    }

    /// <summary>
    /// Places what a reward gives, finished, or raises what stands there already: by one level at most, and never down.
    /// The prestige that it brings is paid.
    /// </summary>
    /// <param name="isQuiet">Without any celebration; whoever gives it shows later what it is worth.</param>
    public MapObject? BuildReward(string identifier, Cell cell, int level, bool isQuiet = false)
    {
        // What the player carries takes no cells, and would be buried.
        MapObjectsController.CancelMovingAndSelection();

        // In some saves houses are built into each other, and others hold their cells. What the player can keep makes way for one more of its kind, too.
        MapObject? standing = MapObjectsController.Objects.FirstOrDefault(thing => thing.identifier == identifier && !thing.MakesWay && thing.Footprint.Contains(cell));
        int before = 0;
        if (standing != null)
        {
            // Whatever the player had begun to build is done by now. If it is just what he gets, he has what he paid back.
            if (standing.Upgrade.Upgrading && level == standing.CurrentLevel.level + 1)
                standing.Upgrade.Cancel();
            else
                standing.Upgrade.FinishNow();
            int current = standing.CurrentLevel.level;
            before = standing.CurrentLevel.Prestige;
            standing.SetActiveLevel(Math.Clamp(level, current, current + 1));
        }
        else
            standing = AddWithRoom(identifier, cell, level);
        if (standing == null)
            return null;
        int gain = standing.CurrentLevel.Prestige - before;
        if (isQuiet)
        {
            Colours.Spread(standing);
            BookPrestige(gain);
            ranks.CheckRank();
        }
        else
            standing.Celebrate(level > 1 ? BuildDoneEffect.EffectType.Upgrade : BuildDoneEffect.EffectType.Build, gain);
        OnDeedDone(standing.isDecoration ? TownDeed.Decorated : level > 1 ? TownDeed.Upgraded : TownDeed.Built, standing);
        TellOfBuilt(standing);
        return standing;
    }

    private void TellOfBuilt(MapObject built)
    {
        ObjectBuilt.Invoke(built);
        foreach (IMapObjectPart part in built.Object.GetAllInChildren<IMapObjectPart>())
            part.OnBuilt(built);
    }

    /// <summary>Places something that the story needs and the town has lost, or never had: as the plan has it, which may be as a ruin.</summary>
    public void AddMissing(string identifier)
    {
        TownPlan.Thing? planned = TownPlan.First.Things.FirstOrDefault(thing => thing.Id == identifier);
        if (planned is null)
        {
            AddObject(identifier);
            return;
        }
        MapObjectsController.CancelMovingAndSelection();
        AddWithRoom(identifier, planned.At, planned.Level);
    }

    /// <summary>What stands already of a reward's building, and only rises: the ruin in its place, or the building itself.</summary>
    public MapObject? FindStanding(BuildingDescription building)
    {
        if (building.IsUpgrade)
            return MapObjectsController.FindExistingObject(building.Id);
        MapObject? standing = MapCellsController.GetObject(building.Position);
        return standing != null && standing.identifier == building.Id && standing.CurrentLevel.level < building.Level ? standing : null;
    }

    /// <summary>Something new of the story with the place that it will get: its own, or one beside it where the player has built what stays.</summary>
    public BuildingDescription WithPlace(BuildingDescription building) =>
        FindStanding(building) != null ? building : building with { Position = FindRoom(building.Id, building.Position) };

    /// <summary>Of the cells that a reward clears only those with something that is overgrown or can be kept: nobody loses a house.</summary>
    public TerritoryDescription WithoutHouses(TerritoryDescription territory)
    {
        return territory with { Cells = [.. territory.Cells.Where(CanLeave)] };

        bool CanLeave(Cell cell)
        {
            MapObject? standing = MapCellsController.GetObject(cell);
            return standing != null && !standing.IsFlat && (standing.storable || standing.isGroundObject || !standing.selectable);
        }
    }

    /// <summary>Lets a house make room for a reward. It stays where it is when the player has built something at its new place.</summary>
    public void StepAside(HouseMoveDescription move)
    {
        (Cell start, Cell end) = (move.Start, move.End);
        MapObject? house = MapCellsController.GetObject(start);
        if (house == null || house.Cell != start || house.storable || house.IsFlat || house.isGroundObject || FindRoom(house.identifier, end) != end)
            return;
        MakeRoom(house.identifier, end);
        house.SetPosition(end);

        // The town has it there at once; the player sees it go.
        Node picture = house.CurrentLevel.Node;
        picture.LocalPosition = new(start.Position - end.Position, picture.LocalPosition.Z);
        Tween.Move(picture, StepAsideTime).To(Vector2.Zero).Ease(Easing.EaseInOutQuad).Start();
    }

    public void LayStreet(StreetDescription street)
    {
        foreach (Cell cell in street.Start.To(street.End).Where(MapCellsController.IsOpen))
            Lanes.Lay(this, "road", cell);
    }

    private MapObject? AddWithRoom(string identifier, Cell wanted, int level)
    {
        Cell place = FindRoom(identifier, wanted);
        MakeRoom(identifier, place);
        return MapObjectsController.AddObject(identifier, place, level);
    }

    /// <summary>The nearest place where nothing stands that stays. What should only have risen has none of its own, and comes near what the player looks at.</summary>
    private Cell FindRoom(string identifier, Cell wanted)
    {
        MapObject? template = MapObjectsController.FindObject(identifier);
        if (template != null && wanted == default)
            return MapCellsController.FindFreeSpaceAroundCameraViewCenter(template);
        return template != null && template.CellsAt(wanted).Select(MapCellsController.GetObject).Any(Stays) ? MapCellsController.FindFreeSpaceAround(wanted.Position, template) : wanted;

        static bool Stays(MapObject? standing) => standing != null && !standing.isGroundObject && !standing.IsFlat && !standing.MakesWay;
    }

    /// <summary>What the player may have put in a reward's place isn't lost: it goes into his stock, and then the path on which it stood.</summary>
    private void MakeRoom(string identifier, Cell cell)
    {
        MapObject? template = MapObjectsController.FindObject(identifier);
        if (template == null)
            return;
        foreach (Cell own in template.CellsAt(cell))
            while (MapCellsController.GetObject(own) is var standing && standing != null && standing.MakesWay)
                standing.Destroyable.MakeWay();
    }

    /// <summary>Pays prestige for something in the town, from where it flies to the player's counter.</summary>
    public void GivePrestige(MapObject from, int amount)
    {
        if (amount <= 0)
            return;
        BookPrestige(amount);
        ShowPrestige(from, amount);
        ranks.CheckRank();
    }

    /// <summary>Something that was worth it has left the town.</summary>
    public void TakePrestige(int amount)
    {
        if (amount <= 0)
            return;
        BookPrestige(-amount);
        ranks.CheckRank();
    }

    /// <summary>Whoever calls lets the town's rank follow, as soon as the player has seen the reason.</summary>
    private static void BookPrestige(int change)
    {
        if (!State.Current.IsAlien)
            State.Player.Prestige += change;
    }

    /// <summary>Lets what was booked be seen.</summary>
    internal static void ShowPrestige(MapObject from, int amount)
    {
        if (amount > 0 && !State.Current.IsAlien)
            new Reward(RewardName.Presige, amount).Fly(from.Node);
    }
}
