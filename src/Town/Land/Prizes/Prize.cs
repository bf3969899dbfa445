namespace Quarrowfall.Town.Land.Prizes;

/// <summary>Something to pick up that lies in the town: it pays when it is tapped, and flies to where the player finds it. Each kind has a template in resources/town/prizes.</summary>
public abstract class Prize : Component, IPointerClick
{
    private const float DropTime = 1.1f, DropHeight = 1.2f, GrowTime = 0.15f;

    /// <summary>Seconds after which it comes to the player by itself; 0 for never.</summary>
    [Setting] public float autoCollectTime;

    private PrizesManager manager = null!;
    private bool isCollected;

    /// <summary>The part of its size that it has while it comes out of something.</summary>
    private float size = 1;

    /// <summary>The day since 1970, with its fraction.</summary>
    internal float CreatedOn { get; set; }

    /// <summary>The name of its template.</summary>
    public string Identifier { get; private set; } = "";

    /// <summary>What dropped it. Whoever selects that takes the prize too.</summary>
    public MapObject? Owner { get; internal set; }

    /// <summary>Where it lies when it has come to rest.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>Nothing for prizes that are no rewards.</summary>
    protected virtual Reward Content => default;

    /// <summary>Pays it. The save holds the payment only together with the note that the prize is gone.</summary>
    protected virtual void Give() => Content.Give();

    protected virtual string TapSound => "magic_07";

    /// <summary>Shows where it goes.</summary>
    protected virtual void Fly() => Content.Fly(Node);

    internal void Lay(PrizesManager owner, string identifier, Vector2 place)
    {
        (manager, Identifier, Place, CreatedOn) = (owner, identifier, place, (float)State.Player.Clock.Today);
        MoveTo(place);
    }

    /// <summary>Lets it hop out of something and fall to its place.</summary>
    internal void DropFrom(Vector2 start)
    {
        Sound.Play("building_watermelon_select");
        MoveTo(start);
        size = 0;
        Tween.Value(DropTime).Target(this).OnUpdate(progress =>
        {
            size = Math.Min(progress * DropTime / GrowTime, 1);
            MoveTo(new(float.Lerp(start.X, Place.X, Easing.EaseOutQuad(progress)), float.Lerp(start.Y + DropHeight, Place.Y, Easing.EaseOutBounce(progress))));
        }).Start();
    }

    public void Collect()
    {
        if (isCollected)
            return;
        isCollected = true;
        State.Player.SaveTogether(() =>
        {
            manager.Remove(this);
            Give();
        });
        Fly();
        Object.Destroy();
    }

    internal virtual void Write(Table record)
    {
        record["type"] = Identifier;
        record["position"] = new Vector3(Place, Node.LocalPosition.Z);
        record["curentPosition"] = Node.LocalPosition;
        record["createdon"] = CreatedOn;
        if (Owner != null)
            record["mapobject"] = Owner.UniqueIdentifier;
    }

    internal abstract void Read(Table record);

    void IPointerClick.OnPointerClick(Touch touch)
    {
        Sound.Play(TapSound);
        Collect();
    }

    protected override void OnStarted()
    {
        if (autoCollectTime > 0)
            Tween.Delay(autoCollectTime, Collect).Target(this).Start();
    }

    protected override void OnLateUpdate() => Node.LocalScale = size * Map.Instance!.mapPanZoom.ObjectsScale;

    protected override void OnDestroyed() => Tween.Stop(this);

    private void MoveTo(Vector2 place) => Node.LocalPosition = new(place, PrizesManager.Depth);
}
