using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;

namespace Citizens;

/// <summary>
/// The life of somebody in the town: he walks from place to place, stays there for a while, rests in a house and comes out again.
/// Whoever wants something else of him uses the commands; afterwards he goes on with his life.
/// </summary>
public sealed class MinionMoveLogic : Component
{
    /// <summary>Of the ground's depth, see <see cref="MapObject.SetPosition"/>.</summary>
    private const float DepthOfFront = 900, DepthStep = 1000;

    private const float AppearTime = 1;

    [Setting] private MinionMoveModel model = null!;
    [Setting] private SpriteRenderer picture = null!;

    private MapMinionNavigation ground = null!;
    private MapObjectNavigationGrid? house;
    private Routine? life;

    /// <summary>The cell of a step that has begun.</summary>
    private NavCell? ahead;

    /// <summary>The cell before the one on which he stands.</summary>
    private NavCell? cameFrom;

    /// <summary>Nobody can be stopped in a door, or on the way into the town.</summary>
    private bool canBeStopped = true;

    /// <summary>Whoever stands further down stands in front.</summary>
    internal static float DepthAt(Vector2 place) => -(DepthOfFront - 2 * Cell.DepthOf(place)) / DepthStep;

    public void Init(MapMinionNavigation navigation) => ground = navigation;

    /// <summary>Comes out of a house.</summary>
    public void Spawn(MapObjectNavigationGrid home) => Begin(SpawnInHouse(home));

    /// <summary>Walks into the town, from its edge to a first cell.</summary>
    public void EntryToCity(NavCell from, NavCell to)
    {
        if (canBeStopped)
            Begin(Enter(from, to));
    }

    /// <summary>Stands talking, unless he is in a door.</summary>
    public void Talk(float seconds)
    {
        if (canBeStopped)
            Begin(StandTalking(seconds));
    }

    /// <summary>Stops for a look at something, unless he has other things to do than to walk about.</summary>
    public void LookAt(Vector2 place, float seconds)
    {
        if (canBeStopped && model.State is MinionMoveModel.MoveState.Travel or MinionMoveModel.MoveState.Work)
            Begin(StandLooking(place, seconds));
    }

    public void ShutUp()
    {
        if (model.State == MinionMoveModel.MoveState.Talk)
            Begin(Live());
    }

    /// <summary>Appears on the first cell, walks to the last, turns to whom he meets and stays there until <see cref="WalkAway"/>.</summary>
    public void GoToMeeting(IReadOnlyList<NavCell> path, MinionDirection? finalDirection = null) => Begin(Meet(path, finalDirection));

    /// <summary>Ends a meeting, also for somebody who is still on the way there.</summary>
    public void WalkAway()
    {
        if (model.State is MinionMoveModel.MoveState.Stand or MinionMoveModel.MoveState.Meeting)
            Begin(Live());
    }

    /// <summary>Ends his life in the town and frees the ground under his feet.</summary>
    public void Leave()
    {
        Stop();
        ground.Leave(model.Cell);
    }

    private void Stop()
    {
        life?.Stop();
        if (ahead is { } abandoned)
            ground.Leave(abandoned);
        ahead = null;
    }

    private void Begin(IEnumerator<Wait> steps)
    {
        Stop();
        canBeStopped = true;
        model.TouchLock = false;
        life = Run(steps);
    }

    private IEnumerator<Wait> Live()
    {
        int passed = 0;
        while (true)
        {
            model.State = MinionMoveModel.MoveState.Travel;
            MapObjectNavigationGrid? place = ground.FindDestination(passed >= model.NumberTravelObjects && !model.LockGoHome, house);
            house = null;
            passed++;
            if (place != null && ground.GetTarget(place) is { } target)
            {
                HashSet<NavCell> way = [model.Cell];
                NavCell? next;
                while ((next = ground.FindStep(model.Cell, target, way)) is { } cell && cell != target)
                {
                    way.Add(cell);
                    yield return Wait.For(WalkTo(cell));
                }
                if (next is not null)
                {
                    if (place.HasDoor && !model.LockGoHome)
                    {
                        yield return Wait.For(VisitHouse(target));
                        passed = 0;
                    }
                    else
                    {
                        model.UpdateDirection(target.Column - model.Cell.Column, target.Row - model.Cell.Row);
                        model.State = MinionMoveModel.MoveState.Work;
                        yield return Wait.Seconds(model.RandomWork);
                    }
                    continue;
                }
            }
            model.State = MinionMoveModel.MoveState.Stand;
            yield return Wait.Seconds(model.RandomSleep);
        }
    }

    private void SetInside(bool isInside)
    {
        model.IsInside = isInside;
        picture.Enabled = !isInside;
    }

    private IEnumerator<Wait> SpawnInHouse(MapObjectNavigationGrid home)
    {
        house = home;
        PutOn(home.Door);
        SetInside(true);
        yield return Wait.For(ComeOut());
        yield return Wait.For(Live());
    }

    private IEnumerator<Wait> VisitHouse(NavCell door)
    {
        canBeStopped = false;
        model.TouchLock = true;
        yield return Wait.For(WalkTo(door, static way => 1 - way));
        ground.Leave(door);
        SetInside(true);
        model.State = MinionMoveModel.MoveState.Sleep;
        yield return Wait.Seconds(model.RandomSleep);
        yield return Wait.For(ComeOut());
    }

    /// <summary>Waits inside while nobody can step out.</summary>
    private IEnumerator<Wait> ComeOut()
    {
        canBeStopped = false;
        model.TouchLock = true;
        NavCell? next;
        while ((next = ground.FindStep(model.Cell, model.Cell)) is null)
            yield return Wait.Seconds(model.RandomSleep);
        model.State = MinionMoveModel.MoveState.Travel;
        SetInside(false);
        yield return Wait.For(WalkTo(next.Value, static way => way));
        canBeStopped = true;
        model.TouchLock = false;
    }

    private IEnumerator<Wait> Enter(NavCell from, NavCell to)
    {
        canBeStopped = false;
        model.State = MinionMoveModel.MoveState.Travel;
        PutOn(from);
        model.UpdateDirection(to.Column - from.Column, to.Row - from.Row);
        for (float way = 0; way < 1; way += Time.Delta / model.EntryToCitySpeed)
        {
            MoveTo(Vector2.Lerp(from.Position, to.Position, way));
            yield return Wait.Frame;
        }
        ground.Leave(from);
        PutOn(to);
        canBeStopped = true;
        yield return Wait.For(Live());
    }

    private IEnumerator<Wait> StandTalking(float seconds)
    {
        model.State = MinionMoveModel.MoveState.Talk;
        yield return Wait.Seconds(seconds);
        yield return Wait.For(Live());
    }

    private IEnumerator<Wait> StandLooking(Vector2 place, float seconds)
    {
        NavCell there = NavCell.Of(Cell.At(place));
        model.UpdateDirection(there.Column - model.Cell.Column, there.Row - model.Cell.Row);
        model.State = MinionMoveModel.MoveState.Stand;
        yield return Wait.Seconds(seconds);
        yield return Wait.For(Live());
    }

    private IEnumerator<Wait> Meet(IReadOnlyList<NavCell> path, MinionDirection? finalDirection)
    {
        model.State = MinionMoveModel.MoveState.Meeting;
        ground.Leave(model.Cell);
        PutOn(path[0]);
        SetInside(false);
        Tween.Value(AppearTime).Target(picture).OnUpdate(progress => picture.Alpha = progress).Start();
        foreach (NavCell cell in path.Skip(1))
            yield return Wait.For(WalkTo(cell));
        model.Direction = finalDirection ?? model.Direction;
        model.State = MinionMoveModel.MoveState.Stand;
    }

    /// <param name="alpha">How well he can be seen on the way; without it as before.</param>
    private IEnumerator<Wait> WalkTo(NavCell cell, Func<float, float>? alpha = null)
    {
        ground.Take(cell);
        ahead = cell;
        // On a slanting way he goes in turns along rows and columns: two steps together tell where he is heading.
        NavCell back = cameFrom is { } last && last.SquaredDistance(model.Cell) == 1 && last != cell ? last : model.Cell;
        model.UpdateDirection(cell.Column - back.Column, cell.Row - back.Row);
        cameFrom = model.Cell;
        Vector2 from = new(Node.LocalPosition.X, Node.LocalPosition.Y);
        for (float way = 0; way < 1;)
        {
            way = Math.Min(way + Time.Delta / model.TravelSpeed, 1);
            MoveTo(Vector2.Lerp(from, cell.Position, way));
            picture.Alpha = alpha?.Invoke(way) ?? picture.Alpha;
            yield return Wait.Frame;
        }
        ground.Leave(model.Cell);
        model.Cell = cell;
        ahead = null;
    }

    private void PutOn(NavCell cell)
    {
        ground.Take(cell);
        model.Cell = cell;
        MoveTo(cell.Position);
    }

    private void MoveTo(Vector2 place) => Node.LocalPosition = new(place, DepthAt(place));
}
