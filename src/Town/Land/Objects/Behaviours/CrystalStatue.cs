using Quests;

namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>The great statue in its clouds. They leave it once, in the story or soon after it, and never come back.</summary>
public sealed class CrystalStatue : Component, IMapObjectPart
{
    /// <summary>Seconds until the last cloud has gone.</summary>
    private const float LeavingTime = 2;

    /// <summary>Seconds that clouds hang on when the story is over already.</summary>
    private const float AfterStory = 5;

    [Setting] private SceneObject clouds = null!;

    /// <summary>The clouds that stand still, and those that rise among them.</summary>
    [Setting] private SpriteRenderer cover = null!;
    [Setting] private ParticleSystem puffs = null!;

    void IMapObjectPart.OnPlace(MapObject mapObject)
    {
        clouds.SetActive(State.Current.IsStatueInClouds);

        // In the dark nobody would see them go.
        if (State.Current.IsStatueInClouds && !State.Current.IsAlien && mapObject.Map.MapCellsController.IsOpen(mapObject.Cell)
            && GameQuestsSingleton.Instance.QuestsManager.CurrentPuzzle == null)
            Tween.Delay(AfterStory, RemoveClouds).Target(this).Start();
    }

    public void RemoveClouds()
    {
        State.Player.IsStatueInClouds = false;
        puffs.Stop();
        Tween.Value(LeavingTime).Target(cover).OnUpdate(progress => cover.Alpha = 1 - progress).OnComplete(() => clouds.SetActive(false)).Start();
    }
}
