using Quarrowfall.Town.Land.Effects;

namespace Citizens;

/// <summary>People who come together to look at something great, and go their way again when everything about it is said.</summary>
public static class Crowd
{
    /// <summary>Steps between two of them, and to a seat that stays free.</summary>
    private const int Gap = 5, Elbows = 3;

    /// <summary>So far around they look for a place, in steps.</summary>
    private const int Farthest = 16;

    private const int MostDancers = 20, Hops = 60;

    /// <summary>Half the width and the depth of the ground before a thing on which people hide it, in the town's units.</summary>
    private const float ViewWidth = 0.8f, ViewDepth = 0.9f;

    /// <summary>How much wider the ground has to be for each step of the way there.</summary>
    private const float Detour = 1;

    /// <summary>Seconds for which they stay at least: by then somebody speaks.</summary>
    private const float StayTime = 10;

    /// <summary>Brings so many of the town's people to the free ground around a place, where the player sees them and they him.</summary>
    /// <param name="looking">Where to: at first at the player.</param>
    /// <param name="star">Whom it is all about: he comes besides, and stands nearest to the place.</param>
    /// <param name="witness">Who has something to say about it: he stands beside the star.</param>
    /// <param name="free">Seats for others, who are still to come.</param>
    /// <returns>Where the star stands, or else the first of the others; null without room.</returns>
    public static NavCell? Gather(
        Map map, Vector2 place, int most, MinionDirection looking = MinionDirection.South, ScenarioCitizen? star = null, ScenarioCitizen? witness = null, NavCell[]? free = null)
    {
        CitizensSpawner people = map.Get<SpecialCitizensController>()!.Citizens;
        ScenarioCitizen[] asked = [.. new[] { star, witness }.OfType<ScenarioCitizen>()], coming = [.. asked, .. people.Citizens.Except(asked).Take(most)];
        List<NavCell> taken = [];
        foreach (NavCell cell in NavCell.Of(Cell.At(place)).Around(Farthest).OrderBy(cell => Vector2.DistanceSquared(cell.Position, place)))
            if (taken.Count < coming.Length && taken.TrueForAll(other => cell.SquaredDistance(other) >= Gap * Gap)
                && !Array.Exists(free ?? [], seat => cell.SquaredDistance(seat) < Elbows * Elbows) && people.Ground.IsInSight(cell))
                taken.Add(cell);
        foreach ((ScenarioCitizen citizen, NavCell cell) in coming.Zip(taken))
            citizen.MoveLogic.GoToMeeting([cell], looking);
        map.Run(SendHome(coming));
        return taken.Count == 0 ? null : taken[0];
    }

    /// <summary>The middle of the widest ground near a place on which the player sees people from head to foot, and their shadows.</summary>
    public static Vector2 FindOpenGround(Map map, Vector2 place)
    {
        MapMinionNavigation ground = map.Get<SpecialCitizensController>()!.Citizens.Ground;
        NavCell wished = NavCell.Of(Cell.At(place));
        HashSet<NavCell> open = [.. wished.Around(Farthest).Where(ground.IsInSight)];
        return open.Count == 0 ? place : open.MaxBy(cell => cell.Around(Gap).Count(open.Contains) - Detour * MathF.Sqrt(cell.SquaredDistance(wished))).Position;
    }

    /// <summary>Everybody comes to a place and hops for joy, until it is over or nobody feels like it any more. Fireworks rise over what stands there.</summary>
    public static void Dance(Map map, Vector2 place)
    {
        MapObject? middle = map.MapCellsController.GetObject(Cell.At(place));
        if (middle != null)
            BuildDoneEffect.Show(middle, BuildDoneEffect.EffectType.Upgrade);
        Gather(map, place, MostDancers);
        foreach (ScenarioCitizen dancer in map.Get<SpecialCitizensController>()!.Citizens.Citizens)
            dancer.MoveLogic.Rejoice(dancer.MoveModel.Cell, Hops);
    }

    /// <summary>Brings one of the story's people to the free ground nearest to a place.</summary>
    public static void Bring(Map map, CitizenName who, Vector2 place, MinionDirection looking)
    {
        ScenarioCitizen? guest = map.Get<SpecialCitizensController>()!.Citizens.GetOrCreateCitizenByName(who);
        if (guest != null)
            Gather(map, place, most: 0, looking, guest);
    }

    /// <summary>Somebody speaks of what stands there: whoever only happens to walk before it looks on from the side.</summary>
    public static void MakeWay(Map map, Vector2 place)
    {
        CitizensSpawner people = map.Get<SpecialCitizensController>()!.Citizens;
        ScenarioCitizen[] passing = [.. people.Citizens.Where(citizen => IsPassing(citizen.MoveModel) && IsBefore(citizen.MoveModel.Cell))];
        foreach (ScenarioCitizen citizen in passing)
            if (citizen.MoveModel.Cell.Around(Farthest).Where(cell => !IsBefore(cell) && people.Ground.IsInSight(cell)).Take(1).ToArray() is [var aside])
                citizen.MoveLogic.GoToMeeting([aside]);
        map.Run(SendHome(passing));

        static bool IsPassing(MinionMoveModel model) => !model.IsInside && model.State is (MinionMoveModel.MoveState.Travel or MinionMoveModel.MoveState.Work);

        bool IsBefore(NavCell cell) => place - cell.Position is var way && Math.Abs(way.X) < ViewWidth && way.Y is >= 0 and < ViewDepth;
    }

    private static IEnumerator<Wait> SendHome(ScenarioCitizen[] guests)
    {
        yield return Wait.Seconds(StayTime);
        yield return Wait.Until(static () => !Stage.Current.IsTaken);
        foreach (ScenarioCitizen guest in guests)
            if (guest != null)
                guest.MoveLogic.WalkAway();
    }
}
