using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Engine.Scenes;

/// <summary>A scene on its way. Its progress climbs to 0.9 and stays there until <see cref="MayActivate"/> is set.</summary>
public sealed class SceneLoading
{
    private const float Prepared = 0.9f;

    private readonly string name;
    private SceneObject? scene;

    internal SceneLoading(string name)
    {
        this.name = name;
        World.Current.ReadingInput += Step;
    }

    public bool MayActivate { get; set; }
    public float Progress { get; private set; }
    public bool IsDone { get; private set; }
    public bool HasFailed { get; private set; }

    private void Step()
    {
        if (scene is null)
        {
            scene = Resources.Load<SceneObject>($"scenes/{name}");
            HasFailed = scene is null;
            Progress = Prepared;
        }
        if (HasFailed || MayActivate)
            Finish();
    }

    private void Finish()
    {
        World.Current.ReadingInput -= Step;
        if (scene is not null)
            SceneLoader.Replace(name, scene);
        Progress = 1;
        IsDone = true;
    }
}
