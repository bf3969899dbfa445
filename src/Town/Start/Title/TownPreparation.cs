namespace Quarrowfall.Town.Start.Title;

/// <summary>Reads and paints what the town will show, a little in each frame, while the player looks at the title.</summary>
public sealed class TownPreparation : Component
{
    private static readonly string[] Pictures = ["town/", "people/", "hud/", "ui/"], Templates = ["town/objects/", "town/popups/", "town/town", "hud/", "dialogues/window", "board/board"];

    /// <summary>The town is seen at about this scale at first.</summary>
    private static float TownScale => Screen.Height / 820;

    /// <summary>Seconds for which the title's first movements have the machine for themselves.</summary>
    private const float Patience = 1.6f;

    protected override void OnStarted() => Run(Prepare());

    private static IEnumerator<Wait> Prepare()
    {
        yield return Wait.Seconds(Patience);
        foreach (string template in Templates.SelectMany(Resources.List<SceneObject>))
        {
            Resources.Load<SceneObject>(template);
            yield return Wait.Frame;
        }
        const int picturesInAFrame = 4;
        int read = 0;
        foreach (string picture in Pictures.SelectMany(Resources.List<Sprite>))
        {
            Resources.Load<Sprite>(picture)?.Prepare(picture.StartsWith("ui/", StringComparison.Ordinal) ? Screen.InterfaceScale : TownScale);
            if (++read % picturesInAFrame == 0)
                yield return Wait.Frame;
        }
        foreach (string sound in Resources.List<Recording>("sounds/effects/"))
        {
            Resources.Load<Recording>(sound);
            yield return Wait.Frame;
        }
    }
}
