namespace Citizens;

/// <summary>Lets the statue speak, like anybody else of the town.</summary>
public sealed class GoddessTalk : Component, IMapObjectPart, ITalkingObject
{
    private TalkController? talk;

    public CitizenName CharName => CitizenName.Goddess;
    public MapObject Building { get; private set; } = null!;
    public TalkController Talk => talk ??= new(this, Building.Popups.GetOrCreatePopup<PopupTalkTouch>());
    public bool CanTalk => Building.Map.Loaded;
    public Vector2 Place => Building.Cell.Position + Building.Middle;
    public float Foot => Building.PictureAt(Building.Cell).Y;

    void IMapObjectPart.OnPlace(MapObject mapObject) => Building = mapObject;
}
