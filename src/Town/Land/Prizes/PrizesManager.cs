namespace Quarrowfall.Town.Land.Prizes;

/// <summary>What lies in the town to be picked up. It stays there until somebody takes it, also over night.</summary>
public sealed class PrizesManager(Map map)
{
    /// <summary>In front of everything that stands in the town.</summary>
    internal const float Depth = -2;

    private const string Folder = "town/prizes/";

    /// <summary>From the foot of a building to where its prizes come to rest.</summary>
    private static readonly Vector2 BesideOwner = new(1, -0.4f);

    private readonly List<Prize> prizes = [];

    /// <summary>Lets something drop a prize, which then lies in front of it.</summary>
    public T CreatePrize<T>(MapObject owner, string identifier) where T : Prize
    {
        Vector2 start = owner.Node.LocalPosition.AsVector2();
        T prize = CreatePrize<T>(start, start + BesideOwner, identifier);
        prize.Owner = owner;
        return prize;
    }

    /// <summary>Lets a prize fall to a place of the town.</summary>
    public T CreatePrize<T>(Vector2 start, Vector2 place, string identifier) where T : Prize
    {
        T prize = (T)Create(identifier, place)!;
        prize.DropFrom(start);
        map.SetDirty();
        return prize;
    }

    public bool HasPrizeOnMap(string identifier) => FindPrizeOnMap(identifier) != null;

    /// <summary>The one that has lain there longest.</summary>
    public Prize? FindPrizeOnMap(string identifier) => prizes.Find(prize => prize.Identifier == identifier);

    public Prize? Of(MapObject owner) => prizes.Find(prize => prize.Owner == owner);

    /// <summary>Takes all that a thing of the town has dropped.</summary>
    public void Collect(MapObject owner)
    {
        foreach (Prize prize in prizes.FindAll(prize => prize.Owner == owner))
            prize.Collect();
    }

    public void SwitchPrizes(bool shown) => prizes.ForEach(prize => prize.Object.SetActive(shown));

    internal void Remove(Prize prize)
    {
        prizes.Remove(prize);
        map.SetDirty();
    }

    internal void DestroyAll()
    {
        prizes.ForEach(static prize => prize.Object.Destroy());
        prizes.Clear();
    }

    internal List<object?> ToList() => [.. prizes.Select(static prize =>
    {
        Table record = [];
        prize.Write(record);
        return record;
    })];

    internal void Load(List<object?> records)
    {
        foreach (Table record in records.OfType<Table>())
        {
            Prize? prize = Create(record.Text("type"), record.Get("position", Vector3.Zero).AsVector2());
            if (prize == null)
                continue;
            prize.Owner = map.MapObjectsController.Objects.FirstOrDefault(known => known.UniqueIdentifier == record.Text("mapobject"));
            prize.CreatedOn = record.Get("createdon", prize.CreatedOn);
            prize.Read(record);
        }
    }

    private Prize? Create(string identifier, Vector2 place)
    {
        if (!Resources.Has<SceneObject>(Folder + identifier))
            return null;
        Prize prize = Resources.Load<Prize>(Folder + identifier)!.Object.Clone(map.ObjectsRoot).Get<Prize>()!;
        prize.Lay(this, identifier, place);
        prizes.Add(prize);
        return prize;
    }
}
