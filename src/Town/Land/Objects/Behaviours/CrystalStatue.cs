namespace Quarrowfall.Town.Land.Objects.Behaviours;

/// <summary>The great statue in its clouds. They leave it once, in the story or soon after it, and never come back.</summary>
public sealed class CrystalStatue : Component, IMapObjectPart
{
    /// <summary>Seconds until the last cloud has gone.</summary>
    private const float LeavingTime = 2;

    /// <summary>Seconds that clouds hang on when the story is over already.</summary>
    private const float AfterStory = 5;

    /// <summary>How much the cover swells and rises as it goes.</summary>
    private const float Swelling = 0.3f, Rise = 0.5f;

    [Setting] private SceneObject clouds = null!;

    /// <summary>The clouds that stand still, and those that rise among them.</summary>
    [Setting] private SpriteRenderer cover = null!;
    [Setting] private ParticleSystem puffs = null!;

    /// <summary>Those that fly aside at the end, and the light that falls on who stands there.</summary>
    [Setting] private ParticleSystem parting = null!;
    [Setting] private ParticleSystem glory = null!;

    private MapObject statue = null!;

    void IMapObjectPart.OnPlace(MapObject mapObject)
    {
        statue = mapObject;
        clouds.SetActive(State.Current.IsStatueInClouds);
        statue.Disguise = State.Current.IsStatueInClouds ? "_clouds" : "";

        Tween.Delay(AfterStory, RemoveUntoldClouds).Target(this).Start();
    }

    /// <summary>In some towns the story is over, and has never led here. In the dark nobody would see the clouds go.</summary>
    private void RemoveUntoldClouds()
    {
        if (State.Current.IsStatueInClouds && !State.Current.IsAlien && statue.Map.MapCellsController.IsOpen(statue.Cell) && GameQuestsSingleton.Instance.QuestsManager.IsMainGameComplete)
            RemoveClouds();
    }

    public void RemoveClouds()
    {
        State.Player.IsStatueInClouds = false;
        statue.Disguise = "";
        puffs.Stop();
        parting.Play();
        glory.Play();
        Tween.Value(LeavingTime).Target(cover).OnUpdate(progress =>
        {
            cover.Alpha = 1 - progress;
            cover.Node.LocalScale = new(1 + Swelling * progress, 1 + Swelling * progress, 1);
            cover.Node.LocalPosition = new(0, Rise * progress, 0);
        }).OnComplete(() => clouds.SetActive(false)).Start();
    }

    /// <summary>The player may leave the town while they go.</summary>
    protected override void OnDisabled()
    {
        Tween.Stop(this);
        Tween.Stop(cover);
    }
}
