using Quarrowfall.Town.Reports;
using Quarrowfall.Town.Ui.Dialogues;

namespace Tutorials;

/// <summary>
/// A lesson: its steps in <see cref="Run"/>, and what these are made of. Lessons look at the game itself to see whether the player
/// has followed, so they can begin at any point of it.
/// </summary>
public abstract class Base : Component
{
    protected Tutorial tutorial { get; private set; } = null!;
    protected Map map { get; private set; } = null!;

    private MapObject? pointedAt;

    /// <summary>It only gives a hint, or will when there is time for it. Others may come first.</summary>
    internal bool IsWaiting { get; private protected set; }

    protected static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    /// <summary>The player can do in his town what he likes; only then a hint may ask something of him.</summary>
    protected static bool IsTownFree => Stage.Current.IsFree && !State.Current.IsAlien;

    /// <summary>Besides, the player wants nothing: neither something that he has selected nor a look into the dark.</summary>
    protected bool IsPlayerIdle => IsTownFree && Selected == null && map.LocationsManager.SelectedLocation == null;

    /// <summary>Besides, the camera rests, and no finger holds the town. A hint that leads the camera somewhere must not take it from anybody.</summary>
    protected bool IsTownCalm => IsPlayerIdle && !map.mapPanZoom.IsZooming && !map.mapPanZoom.IsFollowing && !Input.Touches.Any(static touch => touch.IsDown);

    /// <summary>What the player has chosen in the town.</summary>
    protected MapObject? Selected => map.MapObjectsController.SelectedObject;

    protected static bool IsPictureOpen => DialogsManager.IsWindowActive(PuzzleWindowLGUI.WindowName);

    /// <summary>A part of the screen, to point at.</summary>
    protected static Node PartOf(string name) =>
        GameScreen.Current.PlaceOf(name) is var part && part != null ? part : throw new InvalidOperationException($"The screen has no {name}.");

    internal void Begin(Tutorial manager, Map town)
    {
        (tutorial, map) = (manager, town);
        Run(Live());
    }

    protected abstract IEnumerator<Wait> Run();

    /// <summary>Runs after the end, for what else follows than the next lesson.</summary>
    protected internal virtual void Complete()
    {
    }

    /// <summary>Shows a hint without which he might not get on whenever the player could follow it, until it isn't needed any more. Windows, levels and dialogues come first.</summary>
    protected IEnumerator<Wait> Lead(Func<bool> isNeeded, Func<bool> isOver, Action show)
    {
        while (!isOver())
        {
            yield return Wait.Until(() => isOver() || isNeeded() && IsTownCalm);
            if (isOver())
                yield break;
            show();
            yield return Wait.Until(() => isOver() || !isNeeded() || !IsPlayerIdle);
            HideHint();
        }
    }

    /// <summary>Somebody explains something; both the words and the arrow find a place where they cover nothing. Of what he has heard too often only the arrow is left.</summary>
    /// <param name="toTap">An arrow points at it.</param>
    /// <param name="about">Has to be seen, too: what the player moves, or a part of a window.</param>
    /// <param name="distance">So much around that stays free, too.</param>
    protected void Explain(CitizenName speaker, string term, Node? toTap = null, Node? about = null, float distance = TutorialMessage.Around)
    {
        if (toTap != null)
            tutorial.arrow.Highlight(toTap);
        Hint hint = new(term);
        if (!hint.MayBeSaid)
            return;
        hint.Begin();
        tutorial.message.Show(speaker, term, about != null ? about : toTap != null ? toTap : pointedAt != null ? PictureOf(pointedAt) : null, distance);
    }

    protected static Node PictureOf(MapObject thing) => thing.CurrentLevel.Picture.Node;

    /// <summary>Shows an arrow over a thing of the town; it goes with the hint.</summary>
    protected void PointAt(MapObject thing)
    {
        pointedAt = thing;
        thing.Popups.GetOrCreatePopup<InformerHelperArrow>().Show();
    }

    private void StopPointing()
    {
        if (pointedAt != null)
            pointedAt.Popups.RemovePopup<InformerHelperArrow>();
        pointedAt = null;
    }

    protected override void OnDestroyed() => StopPointing();

    protected void HideHint()
    {
        StopPointing();
        tutorial.message.Hide();
        tutorial.arrow.Hide();
    }

    /// <summary>Plays a scene for which the lesson needs the player's whole attention. When the town is left in the middle, it is played anew in the next stay.</summary>
    /// <param name="clearsScreen">The town's screen makes way for it.</param>
    protected IEnumerator<Wait> Perform(Func<Turn, IEnumerator<Wait>> scene, bool clearsScreen = true)
    {
        bool isLeft;
        do
        {
            using Turn turn = Stage.Current.Ask(Act.Lesson, static () => !State.Current.IsAlien);
            turn.ClearsScreen = clearsScreen;
            yield return turn.Begin;
            Routine playing = map.Run(scene(turn));
            try
            {
                yield return playing;
            }
            finally
            {
                playing.Stop();
                HideHint();
            }
            isLeft = turn.IsOver;
        }
        while (isLeft);
    }

    /// <summary>Plays a dialogue in a scene.</summary>
    protected static IEnumerator<Wait> Say(params DialogMessage[] lines)
    {
        yield return Wait.For(CutSceneManager.Instance.Play(DialogType.CutScene, new(lines), showSkip: false));
        foreach (DialogMessage line in lines)
            TownReports.LessonStep(line.Message);
    }

    /// <summary>One of the town's people says something in a scene, and goes with the next tap.</summary>
    /// <param name="thing">What it is about, if that can be shown.</param>
    protected IEnumerator<Wait> Speak(CitizenName speaker, string term, Sprite? thing = null)
    {
        tutorial.message.Show(speaker, term, thing: thing);
        yield return Wait.For(WaitForTap(TutorialMessage.AppearTime));
        HideHint();
    }

    /// <summary>One of the town's people says something between hints, over the town's screen, and goes with the next tap.</summary>
    protected IEnumerator<Wait> SpeakUp(CitizenName speaker, string term, Sprite? thing = null) => Perform(_ => Speak(speaker, term, thing), clearsScreen: false);

    /// <summary>Ends with a tap anywhere; not before the words can be read.</summary>
    /// <param name="makesSense">It ends without a tap when what the words are about has gone.</param>
    protected IEnumerator<Wait> WaitForTap(float delay, Func<bool>? makesSense = null)
    {
        bool isTapped = false;
        try
        {
            tutorial.tapCatcher.Object.SetActive(true);
            yield return Wait.Seconds(delay);
            tutorial.tapCatcher.Click.Add(OnTap);
            tutorial.message.goOn.SetActive(true);
            yield return Wait.Until(() => isTapped || makesSense?.Invoke() == false);
        }
        finally
        {
            tutorial.tapCatcher.Click.Remove(OnTap);
            tutorial.message.goOn.SetActive(false);
            tutorial.tapCatcher.Object.SetActive(false);
        }

        void OnTap() => isTapped = true;
    }

    /// <summary>A fault in a lesson ends the lesson and nothing else.</summary>
    private IEnumerator<Wait> Live()
    {
        yield return Wait.For(Run(Run()));
        tutorial.Complete();
    }
}
