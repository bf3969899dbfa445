using System.Numerics;
using MatchGame;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Town.Land;
using Quarrowfall.Town.Land.Grid;
using Quarrowfall.Town.Land.Objects;
using Quarrowfall.Town.Land.View;

namespace Quarrowfall.Play;

/// <summary>
/// Two fingers and the Escape key, which do at any moment whatever comes to them, on the board or in the town. The hand knows what each finger has done, and
/// so whether the game has made something else of it: a move is drawn by one finger or made of two taps, and a thing goes where one finger carries it.
/// </summary>
internal sealed class TwoFingers
{
    private const int MostFrames = 45;

    /// <summary>Of so many things that the hand does, one is the Escape key; and of so many places that it touches, one is a booster.</summary>
    private const int EscapeEvery = 15, BoosterEvery = 12;

    private readonly Session session;
    private readonly Finger[] fingers = [new(1), new(2)];

    /// <summary>What was tapped since the last move, and who was lifted in this frame.</summary>
    private readonly List<CellView?> taps = [];
    private Finger? lifted;
    private bool isTap;

    /// <summary>What may begin on the board in this frame; while it is busy, what has begun. A move is told of only when it has proved good.</summary>
    private Func<CellView, CellView?, bool> mayMove = static (_, _) => false;

    private int moves;
    private string? fault;

    private TwoFingers(Session session) => this.session = session;

    private sealed class Finger(int number)
    {
        public int Number => number;
        public bool IsDown { get; set; }

        /// <summary>It has left its cell, was taken away or has used what it was for: it is no tap, and perhaps nothing at all.</summary>
        public bool HasLeft { get; set; }
        public bool IsOver { get; set; }

        public Vector2 Start { get; set; }
        public Vector2 Place { get; set; }

        public CellView? Cell { get; set; }
        public bool HadHammer { get; set; }

        /// <summary>What was in the player's hand already, and where, when the finger went down.</summary>
        public MapObject? Carried { get; set; }
        public Cell CarriedFrom { get; set; }

        /// <summary>Where in the town it has taken hold of what it carries.</summary>
        public Vector2 Grip { get; set; }
    }

    /// <summary>Does so many things: fingers COUNT</summary>
    public static string Play(Session session, string[] words)
    {
        TwoFingers hand = new(session);
        Action<CellView, CellView?> onTurn = hand.CheckMove;
        Action<CellView> onBlow = hand.CheckBlow;
        TestAdapter.OnTurnStartAction += onTurn;
        TestAdapter.OnBombActiviateAction += onBlow;
        try
        {
            for (int i = int.Parse(words[0]); i > 0; i--)
                hand.DoSomething();
        }
        finally
        {
            TestAdapter.OnTurnStartAction -= onTurn;
            TestAdapter.OnBombActiviateAction -= onBlow;
        }
        foreach (Finger finger in hand.fingers)
            hand.Lift(finger);
        return $"{hand.moves} moves";
    }

    private static bool IsOnBoard => GameController.IsActiceMatchGame;

    private Random Chance => session.Chance;

    private void DoSomething()
    {
        Finger finger = fingers[Chance.Next(fingers.Length)];
        if (Chance.Next(EscapeEvery) == 0)
            Escape();
        else if (!finger.IsDown)
            Press(finger);
        else if (Chance.Next(2) == 0)
            Lift(finger);
        else
            Move(finger);
        for (int frames = Chance.Next(4) == 0 ? Chance.Next(MostFrames) : Chance.Next(4); frames > 0; frames--)
            Step();
    }

    private void Escape()
    {
        Input.Queue.KeyDown(Key.Escape);
        Step();
        Input.Queue.KeyUp(Key.Escape);
    }

    private void Press(Finger finger)
    {
        // What it is after may lie beyond the screen's edge.
        finger.Start = finger.Place = Vector2.Clamp(FindPlace(), Vector2.Zero, Screen.Size);
        (finger.IsDown, finger.HasLeft, finger.IsOver) = (true, false, false);
        if (IsOnBoard)
        {
            finger.Cell = CellAt(finger.Place);
            finger.HadHammer = GameControllerBase.BonusController.IsActiveBonus(BonusController.BonusType.BombBonus);
        }
        else if (Map.Instance != null)
        {
            finger.Carried = Map.Instance.MapObjectsController.MovingObject;
            finger.CarriedFrom = finger.Carried != null ? finger.Carried.Moveable.Candidate : default;
            finger.Grip = Below(finger.Place, Map.Instance.mapPanZoom.mapCamera.WorldArea);
        }
        Input.Queue.TouchDown(finger.Number, finger.Place);
        Step();
    }

    private void Move(Finger finger)
    {
        // Often only by a hair, as fingers do that rest.
        float reach = Chance.Next(3) == 0 ? 3 : 110;
        if (IsOnBoard && MatchHelperController.FindMove() is { } move && move.PossibleCell == finger.Cell)
            finger.Place = session.PlaceOf(move.MissingCell.Object);
        else
            finger.Place += new Vector2(Chance.NextSingle() - 0.5f, Chance.NextSingle() - 0.5f) * 2 * reach;
        if (IsOnBoard && finger.Cell != CellAt(finger.Place))
            finger.HasLeft = true;
        Input.Queue.TouchMove(finger.Number, finger.Place);
        Step();
    }

    private void Lift(Finger finger)
    {
        if (!finger.IsDown)
            return;

        // Held on a charged charm it may have been only a look: that depends on how long the hand's taps take.
        isTap = !finger.IsOver && !finger.HasLeft;
        if (isTap)
            taps.Add(finger.Cell);
        lifted = finger;
        Input.Queue.TouchUp(finger.Number, finger.Place);
        Step();
        (finger.IsDown, lifted, isTap) = (false, null, false);
    }

    private void Step()
    {
        Dictionary<MapObject, Cell> places = Map.Instance == null ? [] : Map.Instance.MapObjectsController.Objects.ToDictionary(static thing => thing, static thing => thing.Cell);
        MapObject? carried = Map.Instance == null ? null : Map.Instance.MapObjectsController.MovingObject;
        Cell over = carried != null ? carried.Moveable.Candidate : default;

        // The town may still be moving: a finger is over what it was over when the frame began.
        Rect seen = Map.Instance == null ? default : Map.Instance.mapPanZoom.mapCamera.WorldArea;
        bool wasBusy = IsOnBoard && MatchLogic.Instance.IsActive;
        if (!wasBusy)
            mayMove = FindMoves();
        session.Step();
        bool hasBegun = !wasBusy && IsOnBoard && MatchLogic.Instance.IsActive;
        if (hasBegun)
            taps.Clear();
        foreach (Finger finger in fingers)
        {
            // A window or the Escape key takes them away. Whatever begins on the board ends what the fingers were about to do.
            finger.IsOver |= hasBegun;
            finger.IsOver |= finger.IsDown && finger != lifted && !Input.Touches.Any(touch => touch.Id == finger.Number);
        }
        if (Map.Instance != null && !IsOnBoard)
            CheckTown(Map.Instance, places, carried, over, seen);
        if (fault is not null)
            throw new PlayException(fault);
    }

    /// <summary>Mostly something that can be touched, and often something from which a move may come.</summary>
    private Vector2 FindPlace()
    {
        Vector2 beside = new(Chance.Next(-20, 20), Chance.Next(-20, 20));
        if (IsOnBoard)
        {
            if (Chance.Next(BoosterEvery) == 0 && session.Find("hammer") is { } hammer)
                return session.PlaceOf(hammer);
            if (Chance.Next(3) > 0 && MatchHelperController.FindMove() is { } move)
                return session.PlaceOf((Chance.Next(2) == 0 ? move.PossibleCell : move.MissingCell).Object) + beside;
            List<CellView> cells = GameControllerBase.GameFieldController.FindCells(static cell => !cell.CellModel.IsHole());
            return session.PlaceOf(cells[Chance.Next(cells.Count)].Object) + beside;
        }
        MapObjectsController town = Map.Instance!.MapObjectsController;
        MapObject? taken = town.MovingObject != null ? town.MovingObject : town.SelectedObject;
        if (taken != null && Chance.Next(2) == 0)
            return PlaceOf(taken) + beside;
        Vector2 middle = Engine.Graphics.Screen.Size / 2;
        MapObject[] things = [.. town.Objects.Where(thing => thing.moveable && Vector2.Distance(PlaceOf(thing), middle) < middle.Y / 2)];
        return things.Length > 0 && Chance.Next(4) > 0 ? PlaceOf(things[Chance.Next(things.Length)]) + beside : middle + beside * 8;

        static Vector2 PlaceOf(MapObject thing) => thing.Map.mapPanZoom.mapCamera.ToScreen(thing.Node.WorldPosition + new Vector3(thing.Middle, 0));
    }

    private CellView? CellAt(Vector2 place) => GameControllerBase.GameFieldController.FindCells(static _ => true).Find(cell =>
    {
        Vector3 point = cell.Node.ToLocal(session.CameraOf(cell.Object).ToWorld(place));
        return Math.Max(Math.Abs(point.X), Math.Abs(point.Y)) <= GameConfig.m_CellSpaceX / 2f;
    });

    private void CheckMove(CellView from, CellView? to)
    {
        moves++;
        if (!mayMove(from, to))
            fault ??= $"nobody has made the move from {from.Name} to {(to != null ? to.Name : "itself")}";
    }

    /// <summary>The moves that the fingers have drawn out of a cell by now, or made with the tap that has just ended.</summary>
    private Func<CellView, CellView?, bool> FindMoves()
    {
        CellView?[] drawn = [.. fingers.Where(static finger => finger is { IsDown: true, IsOver: false, HasLeft: true }).Select(static finger => finger.Cell)];
        CellView?[] before = isTap ? [.. taps.SkipLast(1)] : [];
        CellView? last = isTap ? taps[^1] : null;
        return (from, to) => to != null && drawn.Contains(from) || before.Contains(from) && last == (to != null ? to : from);
    }

    private void CheckBlow(CellView cell)
    {
        if (!isTap || lifted is not { HadHammer: true } || taps[^1] != cell)
            fault ??= $"nobody has struck {cell.Name}";
    }

    /// <summary>The place of the town below a point of the screen, or below the screen's edge.</summary>
    private static Vector2 Below(Vector2 point, Rect seen) => seen.Min + Vector2.Clamp(point, Vector2.Zero, Screen.Size) / Screen.Size * seen.Size;

    private void CheckTown(Map map, Dictionary<MapObject, Cell> places, MapObject? carriedBefore, Cell before, Rect seen)
    {
        if (lifted is null && places.FirstOrDefault(static place => place.Key != null && place.Key.Cell != place.Value) is { Key: { } moved })
            fault ??= $"nobody has put {moved.identifier} down";
        MapObject? carried = map.MapObjectsController.MovingObject;
        if (carried == null || carried == carriedBefore && carried.Moveable.Candidate == before)
            return;
        if (carried != carriedBefore)
        {
            moves++;
            foreach (Finger finger in fingers)
                finger.Grip = Below(finger.Start, seen);
        }
        Rect bounds = map.mapPanZoom.PanObjectsBounds;
        if (!Array.Exists(fingers, finger => finger is { IsDown: true, IsOver: false } && carried.Moveable.Candidate == PlaceBy(finger)))
            fault ??= $"nobody has carried {carried.identifier} to {carried.Moveable.Candidate}";

        Cell PlaceBy(Finger finger)
        {
            Cell start = finger.Carried == carried ? finger.CarriedFrom : carried.Cell;
            return Town.Land.Grid.Cell.At(Vector2.Clamp(start.Position + Below(finger.Place, seen) - finger.Grip, bounds.Min, bounds.Max));
        }
    }
}
