using Citizens;

namespace Game.Cutscenes;

/// <summary>Three trees come to breakfast. They put down their branches, and are three hungry wanderers, who live in the town from now on.</summary>
internal sealed class BreakfastScene : StoryScene
{
    private const string Grove = "b_walkerGrove";
    private const string Table = "d_breakfast";

    /// <summary>Beside the beds of lettuce, and where the branches take root.</summary>
    private static readonly Cell TablePlace = new(25, 46), GrovePlace = new(28, 54);

    /// <summary>From the left end of the table to the right one, with the picture that hides each.</summary>
    private static readonly (CitizenName Name, string Disguise)[] Guests =
        [(CitizenName.GreenWalker1, "town/disguise_ash"), (CitizenName.GreenWalker2, "town/disguise_oak"), (CitizenName.GreenWalker3, "town/disguise_elm")];

    private const float FlightTime = 1.2f;

    /// <summary>Steps to the table, the seconds that they take, and those in which everybody waits for the trees to say something.</summary>
    private const int Steps = 7;
    private const float WalkTime = 3.4f, Silence = 0.8f;

    /// <summary>Seconds between the first and the second who gives himself away, and for the branches to fall.</summary>
    private const float Gap = 0.45f, FallTime = 0.9f, LeavesTime = 4;

    /// <summary>So much is seen when everybody looks at the trees, and when they speak.</summary>
    private const float NearTable = 3;

    private const int Hosts = 5, Hops = 2;
    private const float FallenAngle = -85;

    /// <summary>Where the hosts stand, seen from the table's first cell.</summary>
    private static readonly Vector2 BeforeTable = new(0.9f, -0.4f);

    /// <summary>Where the camera looks when they speak: they are over the words then.</summary>
    private static readonly Vector2 UnderTable = new(0, 0.3f);

    public override string Thing => Grove;

    /// <summary>What is promised is the table. Who will sit there nobody knows.</summary>
    public override string NameTerm => $"obj_{Table}_name";

    public override IReadOnlyList<BuildingDescription> Buildings => [new(Table) { Position = TablePlace }, new(Grove) { Position = GrovePlace }];

    /// <summary>First the guests have something to say.</summary>
    public override bool IsSeenLater => true;

    public override MapObject? Give(Map map)
    {
        MapObject? standing = StageIn(map);
        return standing != null ? standing : map.BuildReward(Grove, GrovePlace, level: 1, isQuiet: true);
    }

    public override IEnumerator<Wait> Play(Map map, Gift gift)
    {
        CitizensSpawner people = map.Get<SpecialCitizensController>()!.Citizens;
        MapObject? table = map.MapObjectsController.FindExistingObject(Table);
        if (table == null)
            State.Player.SaveTogether(() => table = map.BuildReward(Table, TablePlace, level: 1));
        Vector2 middle = table!.Cell.Position + table.Middle;
        map.mapPanZoom.ZoomTo(map.mapPanZoom.pinchMin, middle, FlightTime);

        // Behind the table, so that it hides their feet: then they sit.
        NavCell[] seats = [.. Guests.Select((_, index) => NavCell.Of(table.Cell.Plus(index, 1)).Plus(0, 2))];
        Crowd.Gather(map, table.Cell.Position + BeforeTable, Hosts, MinionDirection.NorthWest, free: seats);
        yield return Wait.Seconds(FlightTime);

        List<(ScenarioCitizen Guest, NavCell Seat)> guests = [];
        foreach (((CitizenName name, string disguise), NavCell seat) in Guests.Zip(seats))
        {
            ScenarioCitizen? guest = people.GetOrCreateCitizenByName(name);
            if (guest == null)
                continue;
            guest.DisguiseAs(Resources.Load<Sprite>(disguise));
            guest.MoveLogic.GoToMeeting([.. Enumerable.Range(0, Steps + 1).Select(step => seat.Plus(Steps - step, 0))], MinionDirection.South);
            guests.Add((guest, seat));
        }
        yield return Wait.Seconds(WalkTime);
        map.mapPanZoom.CloseUp(NearTable, middle, Silence);
        yield return Wait.Seconds(Silence);
        foreach ((ScenarioCitizen guest, NavCell seat) in guests)
        {
            Unmask(map, guest, seat);
            yield return Wait.Seconds(Gap);
        }
        gift.Give();
        map.mapPanZoom.CloseUp(NearTable, middle - UnderTable, FlightTime);
        yield return Wait.Seconds(FlightTime);
    }

    private static void Unmask(Map map, ScenarioCitizen guest, NavCell seat)
    {
        Sound.Play("building_bush_tree_2_select");
        SceneObject branches = new("branches", map.ObjectsRoot);
        branches.Node.LocalPosition = guest.Node.LocalPosition;
        SpriteRenderer picture = branches.Add<SpriteRenderer>();
        picture.Sprite = guest.DisguiseAs(null);
        Tween.Value(FallTime).Target(branches).OnUpdate(progress =>
        {
            branches.Node.LocalRotation = new(0, 0, FallenAngle * Easing.EaseInQuad(progress));
            picture.Alpha = 1 - progress * progress;
        }).OnComplete(branches.Destroy).Start();

        SceneObject leaves = Resources.Load<SceneObject>("town/effects/leaves")!.Clone(map.ObjectsRoot);
        leaves.Node.LocalPosition = guest.Node.LocalPosition;
        Tween.Delay(LeavesTime, leaves.Destroy).Target(leaves).Start();
        guest.MoveLogic.Rejoice(seat, Hops);
    }
}
