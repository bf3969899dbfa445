namespace Quarrowfall.Player.Publishing;

/// <summary>
/// Plays the game's own films: short scenes of a puppet theatre, told in pictures. Each is a template in "films/" whose animator plays once.
/// Only who stays to the end has watched it.
/// </summary>
public sealed class FilmTheatre : Component
{
    private const string WindowName = "FilmWindow", Folder = "films/", LastKey = "last_film";

    /// <summary>Seconds that the curtain needs.</summary>
    private const float CurtainTime = 0.9f;

    /// <summary>Holds the film, inside the stage.</summary>
    [Setting] private Node scene = null!;
    [Setting] private Animator curtain = null!;

    /// <summary>How much of the film is over.</summary>
    [Setting] private Slider time = null!;

    private TaskCompletionSource<bool>? answer;
    private string film = "";
    private bool isWatched;

    public static IEnumerable<string> Films => Resources.List<SceneObject>(Folder).Select(static path => path[Folder.Length..]).Where(static name => !name.Contains('/'));

    private static WindowAnimationController Window => DialogsManager.GetWindowFSMLumoUI(WindowName);

    /// <summary>Shows a film, and never the last one again.</summary>
    public static Task<bool> Play()
    {
        string last = Preferences.GetText(LastKey);
        string[] others = [.. Films.Where(name => name != last)];
        return Play(others[Chance.Range(0, others.Length)]);
    }

    public static Task<bool> Play(string name)
    {
        FilmTheatre theatre = DialogsManager.GetWindowReference<FilmTheatre>(WindowName)!;
        if (theatre.answer is { Task.IsCompleted: false })
            return Task.FromResult(false);
        Preferences.Set(LastKey, name);
        (theatre.film, theatre.isWatched, theatre.answer) = (name, false, new());
        Window.Show(-1);
        return theatre.answer.Task;
    }

    protected override void OnEnabled()
    {
        SarvikManagerHint.IsPlayerAsked = true;
        time.Value = 0;
        Run(Show());
    }

    /// <summary>Closed before the end, in whatever way, it wasn't watched.</summary>
    protected override void OnDisabled()
    {
        SarvikManagerHint.IsPlayerAsked = false;
        scene.DestroyChildren();
        answer?.TrySetResult(isWatched);
    }

    private IEnumerator<Wait> Show()
    {
        Animator players = Resources.Load<SceneObject>(Folder + film)!.Clone(scene).Get<Animator>()!;
        float length = players.Use!.States[0].Clip!.Length;
        curtain.SetTrigger("Open");
        for (float passed = 0; passed < length; passed += Time.Delta)
        {
            time.Value = passed / length;
            yield return Wait.Frame;
        }
        curtain.SetTrigger("Close");
        yield return Wait.Seconds(CurtainTime);
        isWatched = true;
        Window.Hide();
    }
}
