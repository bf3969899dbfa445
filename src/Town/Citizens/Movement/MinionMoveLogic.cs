using Quarrowfall.Town.Land.Effects;

namespace Citizens;

/// <summary>
/// The life of somebody in the town: he walks from place to place, stays there for a while, rests in a house and comes out again.
/// Whoever wants something else of him uses the commands; afterwards he goes on with his life.
/// </summary>
public sealed class MinionMoveLogic : Component
{
    private const float AppearTime = 1;
    private const int StepsToTurn = 4;

    private const float HopHeight = 0.16f, HopTime = 0.4f;

    [Setting] private MinionMoveModel model = null!;
    [Setting] private SpriteRenderer picture = null!;
    [Setting] private DancingShadow shadow = null!;

    private MapMinionNavigation ground = null!;
    private MapObjectNavigationGrid? house;
    private Routine? life;

    /// <summary>The cell of a step that has begun.</summary>
    private NavCell? ahead;

    /// <summary>The last cells of his way, the oldest first: only together they tell where he is heading.</summary>
    private readonly Queue<NavCell> trail = [];

    /// <summary>Nobody can be stopped in a door, or on the way into the town.</summary>
    private bool canBeStopped = true;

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
            Begin(Pause(MinionMoveModel.MoveState.Talk, seconds));
    }

    /// <summary>Stops for a look at something, unless he has other things to do than to walk about.</summary>
    public void LookAt(Vector2 place, float seconds)
    {
        if (!canBeStopped || model.State is not (MinionMoveModel.MoveState.Travel or MinionMoveModel.MoveState.Work))
            return;
        NavCell there = NavCell.Of(Cell.At(place));
        model.UpdateDirection(there.Column - model.Cell.Column, there.Row - model.Cell.Row);
        Begin(Pause(MinionMoveModel.MoveState.Stand, seconds));
    }

    public void ShutUp()
    {
        if (model.State == MinionMoveModel.MoveState.Talk)
            Begin(Live());
    }

    /// <summary>Appears on the first cell, walks to the last, turns to whom he meets and stays there until <see cref="WalkAway"/>.</summary>
    public void GoToMeeting(IReadOnlyList<NavCell> path, MinionDirection? finalDirection = null) => Begin(Meet(path, finalDirection));

    /// <summary>Appears on a cell, hops for joy, and stays there until <see cref="WalkAway"/>.</summary>
    public void Rejoice(NavCell cell, int hops) => Begin(Hop(cell, hops));

    /// <summary>Ends a meeting or a dance, also for somebody who is still on the way there.</summary>
    public void WalkAway()
    {
        if (model.State is MinionMoveModel.MoveState.Stand or MinionMoveModel.MoveState.Meeting or MinionMoveModel.MoveState.Talk)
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

        // Only now is a hop over: what he leaves where he was hangs in the air.
        picture.Node.LocalPosition = Vector3.Zero;
    }

    private IEnumerator<Wait> Live()
    {
        int passed = 0;
        while (true)
        {
            model.State = MinionMoveModel.MoveState.Travel;
            if (!ground.IsMainland(model.Cell) && ground.FindWayOut(model.Cell) is { } wayOut)
            {
                // Something has been built where he stood, or all around him.
                AppearOn(wayOut);
                yield return Wait.Seconds(AppearTime);
            }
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
                        yield return Wait.For(Arrive());
                        model.UpdateDirection(target.Column - model.Cell.Column, target.Row - model.Cell.Row);
                        model.State = MinionMoveModel.MoveState.Work;
                        yield return Stay(model.RandomWork);
                    }
                    continue;
                }
            }
            yield return Wait.For(Arrive());
            model.State = MinionMoveModel.MoveState.Stand;
            yield return Stay(model.RandomSleep);
        }
    }

    /// <summary>As long as he has the ground to stand on.</summary>
    private Wait Stay(float seconds) => Wait.Until(() => !ground.IsGround(model.Cell), seconds);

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
        trail.Clear();
        ground.Leave(door);
        SetInside(true);
        model.State = MinionMoveModel.MoveState.Sleep;
        yield return Wait.Seconds(model.RandomSleep);
        yield return Wait.For(ComeOut());
    }

    /// <summary>
    /// Steps out of the door. Where that is built up, or leads only into a yard, he appears beside whatever stands there; in the yard only if there is nothing else near.
    /// He waits inside while nothing at all is free.
    /// </summary>
    private IEnumerator<Wait> ComeOut()
    {
        canBeStopped = false;
        model.TouchLock = true;
        NavCell? beforeDoor, wayOut = null;
        while (((beforeDoor = ground.FindStep(model.Cell, model.Cell)) is not { } next || !ground.IsMainland(next)) && (wayOut = ground.FindWayOut(model.Cell)) is null && beforeDoor is null)
            yield return Wait.Seconds(model.RandomSleep);
        model.State = MinionMoveModel.MoveState.Travel;
        if (wayOut is { } free)
        {
            AppearOn(free);
            yield return Wait.Seconds(AppearTime);
        }
        else
        {
            SetInside(false);
            yield return Wait.For(WalkTo(beforeDoor!.Value, static way => way));
        }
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

    private IEnumerator<Wait> Pause(MinionMoveModel.MoveState state, float seconds)
    {
        model.State = state;
        yield return Wait.Seconds(seconds);
        yield return Wait.For(Live());
    }

    private IEnumerator<Wait> Meet(IReadOnlyList<NavCell> path, MinionDirection? finalDirection)
    {
        model.State = MinionMoveModel.MoveState.Meeting;
        AppearOn(path[0]);
        foreach (NavCell cell in path.Skip(1))
            yield return Wait.For(WalkTo(cell));
        yield return Wait.For(Arrive());
        model.Direction = finalDirection ?? model.Direction;
        model.State = MinionMoveModel.MoveState.Stand;
    }

    private void AppearOn(NavCell cell)
    {
        if (!PutElsewhere(cell))
            return;
        picture.Alpha = 0;
        Tween.Value(AppearTime).Target(picture).OnUpdate(progress => picture.Alpha = progress).Start();
    }

    /// <summary>Takes him from wherever he is to a cell. Whoever sees him go there sees him fade. False when he stands on it already.</summary>
    private bool PutElsewhere(NavCell cell)
    {
        if (!model.IsInside && Place == cell.Position)
            return false;
        if (picture.IsVisible)
            LeavePicture();
        ground.Leave(model.Cell);
        PutOn(cell);
        SetInside(false);
        return true;
    }

    private void LeavePicture()
    {
        Afterimage left = Afterimage.Of(Object.GetInParents<Map>()!, Node, [picture]);
        shadow.StayWith(left);
        left.FadeOut();
    }

    private IEnumerator<Wait> Hop(NavCell cell, int hops)
    {
        PutElsewhere(cell);
        picture.Alpha = 1;
        model.Direction = MinionDirection.South;
        model.State = MinionMoveModel.MoveState.Talk;
        for (float way = 0; way < hops; way += Time.Delta / HopTime)
        {
            picture.Node.LocalPosition = new(0, HopHeight * MathF.Abs(MathF.Sin(way * MathF.PI)), 0);
            yield return Wait.Frame;
        }
        picture.Node.LocalPosition = Vector3.Zero;
        model.State = MinionMoveModel.MoveState.Stand;
    }

    /// <param name="alpha">How well he can be seen on the way; without it as before.</param>
    private IEnumerator<Wait> WalkTo(NavCell cell, Func<float, float>? alpha = null)
    {
        ground.Take(cell);
        ahead = cell;
        TurnTo(cell);

        // From the middle of one step to that of the next: so a slanting way, which goes in turns along rows and columns, becomes a straight line.
        Vector2 from = Place, corner = model.Cell.Position, to = (corner + cell.Position) / 2;
        for (float way = 0; way < 1;)
        {
            way = Math.Min(way + Time.Delta / model.TravelSpeed, 1);
            MoveTo(Vector2.Lerp(Vector2.Lerp(from, corner, way), Vector2.Lerp(corner, to, way), way));
            picture.Alpha = alpha?.Invoke(way) ?? picture.Alpha;
            yield return Wait.Frame;
        }
        ground.Leave(model.Cell);
        model.Cell = cell;
        ahead = null;
    }

    /// <summary>Half a step is left at the end of every way.</summary>
    private IEnumerator<Wait> Arrive()
    {
        trail.Clear();
        Vector2 from = Place, to = model.Cell.Position;
        for (float way = 0; way < 1 && from != to;)
        {
            way = Math.Min(way + 2 * Time.Delta / model.TravelSpeed, 1);
            MoveTo(Vector2.Lerp(from, to, way));
            yield return Wait.Frame;
        }
    }

    /// <summary>Looks along the last few steps. One step aside doesn't turn him.</summary>
    private void TurnTo(NavCell cell)
    {
        trail.Enqueue(model.Cell);
        if (trail.Count > StepsToTurn)
            trail.Dequeue();
        NavCell back = trail.Peek();
        int columns = cell.Column - back.Column, rows = cell.Row - back.Row;
        if (2 * Math.Abs(columns) < Math.Abs(rows))
            columns = 0;
        else if (2 * Math.Abs(rows) < Math.Abs(columns))
            rows = 0;
        model.UpdateDirection(columns, rows);
    }

    private void PutOn(NavCell cell)
    {
        ground.Take(cell);
        model.Cell = cell;
        MoveTo(cell.Position);
    }

    private Vector2 Place => new(Node.LocalPosition.X, Node.LocalPosition.Y);

    private void MoveTo(Vector2 place) => Node.LocalPosition = new(place, Cell.LayerAt(place));
}
