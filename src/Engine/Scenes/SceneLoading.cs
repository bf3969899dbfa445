using System.Xml;
using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Engine.Scenes;

/// <summary>
/// A scene on its way. The templates that it includes are read one in a frame, so that a progress bar moves meanwhile.
/// Its progress climbs to 0.9 and stays there until <see cref="MayActivate"/> is set.
/// </summary>
public sealed class SceneLoading
{
    private const float Prepared = 0.9f;

    private readonly string name;
    private readonly Queue<string> included;
    private readonly int steps;
    private SceneObject? scene;

    internal SceneLoading(string name)
    {
        this.name = name;
        included = new(FindIncluded());
        steps = included.Count + 1;
        World.Current.ReadingInput += Step;
    }

    public bool MayActivate { get; set; }
    public float Progress { get; private set; }
    public bool IsDone { get; private set; }
    public bool HasFailed { get; private set; }

    private string Path => $"scenes/{name}";

    private void Step()
    {
        if (Progress < Prepared)
            Prepare();
        else if (MayActivate || HasFailed)
            Finish();
    }

    private void Prepare()
    {
        if (included.TryDequeue(out string? template))
        {
            Resources.Load<SceneObject>(template);
            Progress = Prepared * (steps - included.Count - 1) / steps;
            return;
        }
        scene = Resources.Load<SceneObject>(Path);
        HasFailed = scene is null;
        Progress = Prepared;
    }

    private void Finish()
    {
        World.Current.ReadingInput -= Step;
        if (scene is not null)
            SceneLoader.Replace(name, scene);
        Progress = 1;
        IsDone = true;
    }

    private IEnumerable<string> FindIncluded()
    {
        List<string> found = [];
        if (!Resources.Has<SceneObject>(Path) || Resources.Load<string>(Path) is not { } text)
            return found;
        try
        {
            using XmlReader xml = XmlReader.Create(new StringReader(text));
            while (xml.ReadToFollowing("include"))
                if (xml.GetAttribute("template") is { } template)
                    found.Add(template);
        }
        catch (XmlException)
        {
            // The scene itself is read next, and says what is wrong with it.
        }
        return found;
    }
}
