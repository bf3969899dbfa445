namespace Quarrowfall.Town.Land.Ambience;

/// <summary>Eagles that cross the town, beating their wings for a while and then gliding.</summary>
public sealed class EagleController : Component
{
    [Setting] private int eaglesCount = 2;

    /// <summary>Within so many seconds they come one after the other.</summary>
    [Setting] private float flyTime = 40;
    [Setting] private Sprite[] wings = [];

    protected override void OnCreated()
    {
        for (int i = 0; i < eaglesCount; i++)
            new SceneObject("eagle", Node).Add<Eagle>().Init(wings, flyTime * i / eaglesCount);
    }
}
