using Quarrowfall.Town.Land.Gardens;

namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>What a tap on an object leads to, and how a selected one shows itself.</summary>
public sealed class Selectable(MapObject mapObject)
{
    private const string BlinkTag = "blink";
    private const float BlinkTime = 0.75f, BlinkDepth = 0.3f, ReturnTime = 0.2f;

    private static readonly string[] WithoutTitle = ["goddess"];

    private MapObjectsController Controller => mapObject.Map.MapObjectsController;

    public bool Selected => Controller.SelectedObject == mapObject;

    /// <summary>Answers whether the tap is heard at all: everything keeps still while something new is being placed, and in a town that is only a memory, and when somebody has the stage.</summary>
    public bool OnClick()
    {
        if (!mapObject.Map.Loaded || Stage.Current.IsTaken || !mapObject.selectable || Controller.IsPlacing)
            return false;
        if (mapObject.Upgrade.IsReady)
        {
            mapObject.Upgrade.FinishNow();
            return true;
        }
        PrizeBuilding? garden = mapObject.Object.Get<PrizeBuilding>();
        if (garden != null && garden.TakeTap())
            return true;
        if (Controller.MovingObject != mapObject)
            Controller.Select(mapObject);
        return true;
    }

    internal void Select()
    {
        SetBlinking(true);
        mapObject.Popups.UpdateContainer();
        if (!mapObject.newCreated && !WithoutTitle.Contains(mapObject.identifier))
            mapObject.Popups.GetOrCreatePopup<BuildingTitlePopup>().Show(mapObject);
    }

    internal void Unselect()
    {
        SetBlinking(false);
        mapObject.Popups.UpdateContainer();
        mapObject.Popups.RemovePopup<BuildingTitlePopup>();
    }

    private void SetBlinking(bool on)
    {
        Tween.Stop(mapObject, BlinkTag);
        TweenValue blink = Tween.Value(on ? BlinkTime : ReturnTime).Ease(Easing.EaseInOutQuad).Target(mapObject).Tags(BlinkTag);
        if (on)
            blink.From(0).To(BlinkDepth).PingPong();
        else
            blink.From(mapObject.Dimming).To(0);
        blink.OnUpdate(value => mapObject.Dimming = value).Start();
    }
}
