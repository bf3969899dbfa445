/*
 * Checks the animations of the "animation" gallery scene in two ways. Draws freezes copies of the
 * window at evenly spaced moments of its showing and hiding, lets copies of the walker run for
 * different times, adds a chart of easing curves and compares the whole with the kept picture. The
 * other test runs the window in the scene's host and reads from WindowListener which calls its
 * animation made, and in which order.
 */
using System.Numerics;
using Quarrowfall.Engine.Animation;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Tests.Gallery;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Tests.Animation;

/// <summary>Hears what a window's animation tells.</summary>
public sealed class WindowListener : Component
{
    public readonly List<string> Heard = [];

    public void StartShowWindowAnimation() => Heard.Add("start show");
    public void EndShowWindowAnimation() => Heard.Add("end show");
    public void StartHideWindowAnimation() => Heard.Add("start hide");
    public void EndHideWindowAnimation() => Heard.Add("end hide");
}

public sealed class AnimationGalleryTests
{
    /// <summary>
    /// Eleven copies make ten equal steps, so i / (Moments - 1) runs from 0 to 1 with both ends
    /// shown. The middle copy, i = 5, stands 0.15 s into the showing and 0.1 s into the hiding.
    /// </summary>
    private const int Moments = 11;

    [Fact]
    public void Draws()
    {
        using GalleryScene scene = new("animation");
        SceneObject screen = scene.Root.FindDeep("screen")!, walker = scene.Root.FindDeep("walker")!;
        SceneObject[] shown = Row("showing", screen), hidden = Row("hiding", screen), walking = Row("walking", walker);
        for (int i = 0; i < Moments; i++)
        {
            Animator showing = shown[i].Get<Animator>()!, hiding = hidden[i].Get<Animator>()!;
            Begin(showing, "ShowWindow");
            showing.Advance(0.3f * i / (Moments - 1));
            // A window can only hide once it is shown, so the showing is played out for a whole
            // second before the hiding is triggered.
            Begin(hiding, "ShowWindow");
            hiding.Advance(1);
            Begin(hiding, "HideWindow");
            hiding.Advance(0.2f * i / (Moments - 1));
            // The host is still stepped for the walkers and the drawing. Animators left on would
            // move the windows away from the moments set here.
            showing.Enabled = hiding.Enabled = false;
        }
        // Each walker is switched on one step later than the one before, so the first has walked
        // for eleven steps of 0.08 s and the last for one.
        foreach (SceneObject figure in walking)
        {
            figure.SetActive(true);
            scene.Host.Step(0.08);
        }
        Chart(scene);
        scene.DrawAsKept();

        static void Begin(Animator animator, string trigger)
        {
            animator.SetTrigger(trigger);
            // Advancing by nothing takes the trigger and enters the state, so the next Advance
            // counts from the state's beginning.
            animator.Advance(0);
        }

        SceneObject[] Row(string name, SceneObject original)
        {
            SceneObject[] row = new SceneObject[Moments];
            for (int i = 0; i < Moments; i++)
            {
                row[i] = original.Clone(scene.Root.FindDeep(name)!.Node);
                row[i].Node.LocalPosition = new(i * 118, 0, 0);
                // Copies of the screen are needed at once, while walkers wait for the loop that
                // starts them one by one.
                row[i].SetActive(original == screen);
            }
            return row;
        }
    }

    private static void Chart(GalleryScene scene)
    {
        Node chart = scene.Root.FindDeep("chart")!.Node;
        SceneObject dot = scene.Root.FindDeep("dot")!, title = scene.Root.FindDeep("title")!;
        string[] names = ["easeInQuad", "easeOutCubic", "easeInOutSine", "easeOutExpo", "easeOutBack", "easeInOutBack", "easeOutElastic", "easeOutBounce", "spring"];
        for (int i = 0; i < names.Length; i++)
        {
            Curve curve = Curve.Parse(names[i]);
            Vector2 corner = new(40 + i * 142, 60);
            // Fifty-one dots cover the times 0 to 1, spread over 110 units, and the value 1 lies
            // 130 above the corner. Curves that overshoot go beyond that.
            for (int t = 0; t <= 50; t++)
                Put(dot, corner + new Vector2(t * 2.2f, curve.Evaluate(t / 50f) * 130));
            Put(title, corner + new Vector2(55, -30)).Get<Label>()!.Text = names[i];
        }

        SceneObject Put(SceneObject what, Vector2 at)
        {
            SceneObject copy = what.Clone(chart);
            copy.Node.Rect!.AnchoredPosition = at;
            copy.SetActive(true);
            return copy;
        }
    }

    [Fact]
    public void EveryWindowTellsWhenItHasComeAndGone()
    {
        using GalleryScene scene = new("animation");
        SceneObject screen = scene.Root.FindDeep("screen")!;
        WindowListener listener = screen.Get<WindowListener>()!;
        screen.SetActive(true);
        screen.Get<Animator>()!.SetTrigger("ShowWindow");
        scene.Host.Run(0.5);
        Assert.Equal(["start show", "end show"], listener.Heard);
        Assert.Equal(Vector3.One, screen.Find("window")!.Node.LocalScale);

        // The hiding is cut short by a new showing after 0.1 s. Its end is still told, before the
        // new start, and the window must come back to full size.
        screen.Get<Animator>()!.SetTrigger("HideWindow");
        scene.Host.Run(0.1);
        screen.Get<Animator>()!.SetTrigger("ShowWindow");
        scene.Host.Run(0.5);
        Assert.Equal(["start hide", "end hide", "start show", "end show"], listener.Heard[2..]);
        Assert.Equal(Vector3.One, screen.Find("window")!.Node.LocalScale);
    }
}
