namespace Quarrowfall.Town.Land.Prizes;

/// <summary>Something for the player's album. The collector, who keeps it, takes it in.</summary>
public sealed class CollectionReward : Prize
{
    private const string Keeper = "b_collectorHouse", ItemKey = "collectionid";

    [Setting] private Image m_icon = null!;

    private string itemId = "";

    public void SetItem(string id)
    {
        itemId = id;
        m_icon.Sprite = GameCollectionsConfig.Instance.SingleItems.FirstOrDefault(item => item.Id == id)?.Picture;
    }

    protected override void Give() => new GameCollectionsManager(State.Player).RevealNewCollectionItem(itemId);

    /// <summary>Before the collector has come home the album is only on the screen.</summary>
    protected override void Fly()
    {
        if (m_icon.Sprite is not { } picture)
            return;
        MapObject? house = Map.Instance!.MapObjectsController.FindExistingObject(Keeper);
        if (house == null)
            FlyingPrize.Fly(picture.Path, Node.WorldPosition, GameScreen.Current.PlaceOf(HudPart.Picture)!, 1);
        else
            FlyingPrize.FlyThroughTown(picture.Path, Node.WorldPosition, house.Popups.HudsTransform);
    }

    internal override void Write(Table record)
    {
        base.Write(record);
        record[ItemKey] = itemId;
    }

    internal override void Read(Table record) => SetItem(record.Text(ItemKey));
}
