using Quarrowfall.Engine.Graphics.Pictures;

namespace Quarrowfall.Town.Start.Title;

/// <summary>Reads and paints what the town will show, a little in each frame, while the player looks at the title.</summary>
public sealed class TownPreparation : Component
{
    private const string Scene = "game";

    private static readonly string[] Pictures = ["town/", "people/", "hud/", "ui/"], Templates = ["town/objects/", "town/popups/", "town/town", "hud/", "dialogues/window", "board/board"];

    /// <summary>Seconds for which the title's first movements have the machine for themselves.</summary>
    private const float Patience = 1.6f;

    protected override void OnStarted()
    {
        Run(Paint());
        Run(Read());
    }

    private static IEnumerator<Wait> Paint()
    {
        yield return Wait.Seconds(Patience);
        const int picturesInAFrame = 4;
        (string, float)[] known = [.. SceneMemory.Recall(Scene)];
        int painted = 0;
        foreach ((string picture, float pixelsAUnit) in known.Length > 0 ? known : Everything())
        {
            Resources.Load<Sprite>(picture)?.Prepare(pixelsAUnit);
            if (++painted % picturesInAFrame == 0)
                yield return Wait.Frame;
        }
    }

    private static IEnumerator<Wait> Read()
    {
        yield return Wait.Seconds(Patience);
        foreach (string template in Templates.SelectMany(Resources.List<SceneObject>))
        {
            Resources.Load<SceneObject>(template);
            yield return Wait.Frame;
        }
        foreach (string sound in Resources.List<Recording>("sounds/effects/"))
        {
            Resources.Load<Recording>(sound);
            yield return Wait.Frame;
        }
    }

    /// <summary>Before the first town nobody knows what it will show: all that a town can have, at about the scale in which it is seen at first.</summary>
    private static IEnumerable<(string Picture, float PixelsAUnit)> Everything()
    {
        float townScale = Screen.Height / 820;
        return Pictures.SelectMany(Resources.List<Sprite>).Select(picture => (picture, picture.StartsWith("ui/", StringComparison.Ordinal) ? Screen.InterfaceScale : townScale));
    }
}
