namespace Quarrowfall.Town.Land.Objects;

/// <summary>Lets an object be touched where it is painted, and answer at once: it yields to the finger, and bounces with its sound when tapped.</summary>
public sealed class MapObjectTouch : Collider, IPointerDown, IPointerUp, IPointerClick
{
    private const float PressTime = 0.05f, BounceTime = 0.075f, ReturnTime = 0.14f;

    private static readonly Vector3 Pressed = new(1.03f, 0.96f, 1), Stretched = new(0.93f, 1.07f, 1);

    private MapObject mapObject = null!;

    public override bool Contains(Vector2 point)
    {
        // A tap on the darkness is meant for the whole district.
        if (mapObject.LocationId > mapObject.Map.LocationsManager.CurrentLocationId)
            return false;
        SpriteRenderer picture = mapObject.CurrentLevel.Picture;
        Rect bounds = picture.LocalBounds;
        return bounds.Contains(point) && SpriteShape.Of(picture.Sprite!).Contains((point - bounds.Min) / bounds.Size);
    }

    protected override void OnCreated() => mapObject = Get<MapObject>()!;

    void IPointerDown.OnPointerDown(Touch touch) => Scale(Pressed, PressTime);

    void IPointerUp.OnPointerUp(Touch touch) => Scale(Vector3.One, ReturnTime);

    void IPointerClick.OnPointerClick(Touch touch)
    {
        mapObject.Map.OnObjectTapped(mapObject);
        foreach (IMapObjectPart part in mapObject.Object.GetAllInChildren<IMapObjectPart>())
            part.OnTapped(mapObject);
        if (!mapObject.Selectable.OnClick())
            return;
        Sound.Play(mapObject.SelectSound);
        Scale(Stretched, BounceTime).OnComplete(() => Scale(Vector3.One, ReturnTime).Ease(Easing.EaseOutBack));
        DropLeaves();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Tween.Stop(this);
    }

    /// <summary>Under the curse and under snow a tree has none to lose.</summary>
    private void DropLeaves()
    {
        ParticleSystem? leaves = mapObject.CurrentLevel.selectParticles;
        if (leaves != null && !mapObject.Map.Colours.IsWinter && mapObject.Map.Colours.ColourOf(mapObject) == 1)
            leaves.Play();
    }

    private TweenVector3 Scale(Vector3 size, float time)
    {
        Tween.Stop(this);
        return Tween.Scale(mapObject.CurrentLevel, time).To(size).Target(this).Start();
    }
}
