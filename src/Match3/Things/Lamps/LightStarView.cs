namespace MatchGame;

/// <summary>The light that a full lamp has put on an element. When the element dies, it flies to the level's target for light stars.</summary>
public sealed class LightStarView : Component, IHasTrailForFlyEffect
{
    public Sprite? TrailSprite => Get<Image>()!.Sprite;

    /// <summary>The flight to the target; none while the light lies on its element, and when no target wants it.</summary>
    public MoveObjectFromLampToTargetsTask? FlyLightStarTask { get; private set; }

    /// <summary>Puts a light behind an element's picture, with which it moves.</summary>
    public static void PutOn(GameElementBaseView element)
    {
        LightStarView star = GameControllerBase.GameObjectsFactory.CreateLightStarGameElement(Vector2.Zero);
        star.Node.SetParent(element.Node, keepWorldPlace: false);
        star.Node.MoveToBack();
        element.AddControlledMoveObject(star.Object);
        element.LigthStartView = star;
    }

    /// <summary>The element under the light dies.</summary>
    public void Kill()
    {
        if (!GameControllerBase.TargetController.TryFindOpenTarget(MoveObjectFromLampToTargetsTask.Key, out TargetController.TargetType slot))
            return;
        FlyLightStarTask = new(this, slot);
        GameControllerBase.TaskManager.AddTask(FlyLightStarTask);
    }
}
