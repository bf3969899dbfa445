/*
 * Tests how windows are created, shown, hidden and destroyed, and how touches are locked
 * meanwhile. DialogsManager loads a window's prefab by name, puts it into the scene that the
 * constructor builds, and hands out its WindowAnimationController. Show and Hide start a change
 * that is over when the window's clip reports its end; the tests play the clip's part by calling
 * EndShowWindowAnimation and EndHideWindowAnimation. TouchLocker darkens the scene and counts who
 * holds touches, while WindowsLocker keeps touches off the windows themselves.
 */
using System.Numerics;
using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Inputs;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;

namespace Quarrowfall.Kit.Tests;

public sealed class WindowTests : IDisposable
{
    /// <summary>
    /// ShopWindow has an animator with a controller, so its changes wait for a reported end.
    /// PlainWindow's animator has none, and its changes end at once. NoWindow lacks the controller
    /// component and serves the error case.
    /// </summary>
    private readonly MemoryAssets assets = new(new()
    {
        ["animations/window.xml"] = """<animatorController><state name="Idle" /></animatorController>""",
        ["Windows/LUI/ShopWindow.xml"] = """
            <object>
              <animator use="animations/window" />
              <WindowAnimationController window="#window" />
              <object name="window" />
            </object>
            """,
        ["Windows/LUI/Match3/PlainWindow.xml"] = """
            <object><animator /><WindowAnimationController window="#window" /><object name="window"><image /></object></object>
            """,
        ["Windows/LUI/NoWindow.xml"] = "<object />",
    });

    private readonly World world = new();
    private readonly TouchCamera camera;
    private readonly Image shade;
    private readonly List<string> told = [];

    /// <summary>
    /// Builds the hierarchy LumoGUI/Canvas with Windows and TouchLocker below it, which has to
    /// stand before the first window is asked for. The image sits on the locker's own object, where
    /// its opacity shows the shade.
    /// </summary>
    public WindowTests()
    {
        SceneObject canvas = new("Canvas", new SceneObject("LumoGUI").Node);
        _ = new SceneObject("Windows", canvas.Node);
        SceneObject locker = new("TouchLocker", canvas.Node);
        shade = locker.Add<Image>();
        locker.Add<TouchLocker>();
        camera = new SceneObject("Town camera").Add<TouchCamera>();
    }

    public void Dispose() => assets.Dispose();

    private void Step(double seconds)
    {
        // Counts down in floating point, so a tiny remainder can add one more frame; tests leave
        // room for that around their limits.
        for (; seconds > 0; seconds -= 0.05)
            world.Step(0.05);
    }

    private WindowAnimationController Telling(WindowAnimationController window)
    {
        window.OnStartShowWindow = () => told.Add("start show");
        window.OnEndShowWindow = () => told.Add("end show");
        window.OnStartHideWindow = () => told.Add("start hide");
        // Records the state at the time of the call: the window still counts as active while its
        // end is being told.
        window.OnEndHideWindow = () => told.Add($"end hide {window.IsActiveWindow}");
        return window;
    }

    [Fact]
    public void AWindowIsMadeOnceAndShownAndHiddenByItsClips()
    {
        // Named functions, so that the Remove calls at the end pass delegates equal to the ones
        // added. Both lists are static and outlast the test.
        void Opened(string name) => told.Add($"{name} opened");
        void Closed(string name) => told.Add($"{name} closed");
        DialogsManager.SomeWindowOpened.Add(Opened);
        DialogsManager.SomeWindowClosed.Add(Closed);

        WindowAnimationController window = Telling(DialogsManager.GetWindowFSMLumoUI("ShopWindow"));
        // A second request returns the same window, and loading alone doesn't show it.
        Assert.True(window == DialogsManager.GetWindowFSMLumoUI("ShopWindow"));
        Assert.False(DialogsManager.IsAnyWindowActive());
        window.Show();
        // Showing a window that is already coming does nothing, as the single "start show" below
        // proves.
        window.Show();
        Assert.True(DialogsManager.GetActiveWindow() == window && TouchLocker.Locked);
        // An end that doesn't fit the current phase is ignored: here the end of hiding while the
        // window comes, further down the end of showing while it goes.
        window.EndHideWindowAnimation();
        window.EndShowWindowAnimation();
        window.Hide();
        // Touches on the scene are free as soon as hiding begins, but the window stays active
        // until its clip has ended.
        Assert.True(window.IsActiveWindow);
        Assert.False(TouchLocker.Locked);
        window.EndShowWindowAnimation();
        window.EndHideWindowAnimation();
        Assert.False(window.IsActiveWindow);
        Assert.Equal(["start show", "ShopWindow opened", "end show", "start hide", "end hide True", "ShopWindow closed"], told);

        DialogsManager.SomeWindowOpened.Remove(Opened);
        DialogsManager.SomeWindowClosed.Remove(Closed);
    }

    [Fact]
    public void AWindowWithoutClipsShowsAndHidesAtOnce()
    {
        WindowAnimationController window = Telling(DialogsManager.GetWindowFSMLumoUI("PlainWindow", "Match3/"));
        window.Show();
        window.Hide();
        Assert.Equal(["start show", "end show", "start hide", "end hide True"], told);
        // The image is not on the prefab's root but on its child, so the search has to go down to
        // it.
        Assert.True(DialogsManager.GetWindowReference<Image>("PlainWindow")!.Name == "window");
    }

    /// <summary>Nobody chooses in a window that isn't there yet, and a double click doesn't buy twice. Some windows lie over all others, and over their lock.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AWindowTakesTouchesOnlyWhileItStandsThere(int order)
    {
        // With order 0 the window lies under the windows' lock, with order 1 above it. Touches
        // must be refused during its coming and going in both cases.
        SceneObject locker = LetTouchesReachWindows();
        WindowAnimationController shop = DialogsManager.GetWindowFSMLumoUI("ShopWindow");
        shop.Object.Add<SortingGroup>().Order = order;
        Button buy = AddButton(shop);
        InputField field = new SceneObject("field", shop.GetWindowTransform()).Add<InputField>();
        int bought = 0;
        buy.Click.Add(() =>
        {
            bought++;
            shop.Hide();
        });

        shop.Show();
        Tap();
        Assert.Equal(0, bought);
        shop.EndShowWindowAnimation();
        // Being locked while it came must not cost the window's input field its focus.
        Assert.True(field.HasFocus);
        Tap();
        // The tap before has bought and started hiding; this one meets a window on its way out and
        // must do nothing.
        Tap();
        Assert.Equal(1, bought);
        shop.EndHideWindowAnimation();

        // One that goes in the middle of its coming leaves nothing locked.
        shop.Show();
        // Neither clip will ever report its end now, so the destruction itself has to release the
        // lock.
        shop.Object.DestroyNow();
        Assert.False(locker.Get<Image>()!.Enabled);
    }

    /// <summary>The windows have come in the middle of his first click. The one that asks lies over the windows' lock, and the one below it sells as well.</summary>
    [Fact]
    public void ADoubleClickPaysInNoWindowThoughTheGameRunsFasterThanItsClock()
    {
        LetTouchesReachWindows();
        // The finger goes down before either window is there and comes up over their buttons,
        // which must not count as a click on them.
        Input.Queue.TouchDown(0, Screen.Size / 2);
        Step(0.05);
        List<string> paid = [];
        WindowAnimationController below = Sell("PlainWindow", "Match3/"), payment = Sell("ShopWindow", "");
        payment.Object.Add<SortingGroup>().Order = 1;
        below.Show();
        payment.Show();
        payment.EndShowWindowAnimation();
        // Game time now runs twice as fast. A hold measured by it would end in half the real time
        // and let the taps through.
        world.Clock.Scale = 2;
        WindowAnimationController.HoldUntilRead();
        Input.Queue.TouchUp(0, Screen.Size / 2);
        for (int taps = 0; taps < 3; taps++)
            Tap();
        Assert.Empty(paid);

        // Whoever knows the window has gone on to another place, and is heard at once.
        Tap(90);
        Assert.Equal(["ShopWindow"], paid);
        Step(0.1);
        Tap();
        Assert.Equal(["ShopWindow", "ShopWindow"], paid);

        WindowAnimationController Sell(string name, string folder)
        {
            WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI(name, folder);
            AddButton(window).Click.Add(() => paid.Add(name));
            return window;
        }
    }

    /// <summary>The last life has come back behind another window, and the one that waits for it comes back with nothing to say.</summary>
    [Fact]
    public void AWindowThatHidesItselfAsItComesLeavesNothingLocked()
    {
        WindowAnimationController shop = DialogsManager.GetWindowFSMLumoUI("ShopWindow");
        // Show enables this component along with the window, so Hide is called while Show is still
        // at work. Whatever Show does afterwards must not lock anything again.
        shop.GetWindowTransform().Object.Add<Late>();
        shop.Show();
        Assert.False(TouchLocker.Locked || WindowsLocker.Locked || shop.IsActiveWindow);
    }

    private sealed class Late : Component
    {
        protected override void OnEnabled() => Object.GetInParents<WindowAnimationController>()!.Hide();
    }

    /// <summary>Answers with the lock that keeps them off all windows.</summary>
    private SceneObject LetTouchesReachWindows()
    {
        // The new lock comes after Windows among the canvas's children and so lies over them.
        // Camera and stretched rects are needed for a tap at the screen's centre to find its
        // target.
        Node canvas = world.Find("LumoGUI/Canvas")!.Node;
        canvas.Object.Add<Canvas>().Camera = new SceneObject("Interface camera").Add<Camera>();
        SceneObject locker = new("WindowsLock", canvas);
        locker.Node.UseRect().Stretch();
        locker.Add<WindowsLocker>();
        DialogsManager.WindowsLgui.Node.UseRect().Stretch();
        return locker;
    }

    private static Button AddButton(WindowAnimationController window)
    {
        // The button sits at the window's centre, so those of two open windows lie exactly on top
        // of each other.
        SceneObject button = new("buy", window.GetWindowTransform());
        button.Node.UseRect().Size = new(200, 80);
        button.Add<Image>();
        return button.Add<Button>();
    }

    /// <summary>
    /// Press and release fall into separate frames, so one tap takes about 0.1 s. The place is the
    /// screen's centre, moved to the right by the given amount.
    /// </summary>
    private void Tap(float right = 0)
    {
        Vector2 place = Screen.Size / 2 + new Vector2(right, 0);
        Input.Queue.TouchDown(0, place);
        Step(0.05);
        Input.Queue.TouchUp(0, place);
        Step(0.05);
    }

    [Fact]
    public void AWindowSwitchedOffWhileItHidesIsHiddenWhenItComesBack()
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI("ShopWindow");
        window.Show();
        window.Hide();
        SceneObject canvas = world.Find("LumoGUI")!;
        // Switching the whole interface off interrupts the clip, whose end then won't be reported.
        // The window must not return half hidden and still active.
        canvas.SetActive(false);
        canvas.SetActive(true);
        Assert.False(window.IsActiveWindow);
    }

    [Fact]
    public void MissingWindowsAreToldApartAndNotKept()
    {
        // An unknown path and a prefab without its controller give different messages. After the
        // second failure the name must not be registered, or later requests would get a broken
        // window.
        Assert.Contains("путь", Assert.Throws<ArgumentException>(() => DialogsManager.GetWindowFSMLumoUI("NoSuchWindow")).Message);
        Assert.Contains("FSM", Assert.Throws<ArgumentException>(() => DialogsManager.GetWindowFSMLumoUI("NoWindow")).Message);
        Assert.False(DialogsManager.IsWindowFSMInstantiated("NoWindow"));
    }

    [Fact]
    public void AfterASwitchWindowsAreMadeAnew()
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI("ShopWindow");
        window.Show();
        DialogsManager.DestroyAllWindows();
        // The manager forgets its windows at once, while the objects themselves go with the next
        // frame; hence the step before the checks below.
        Assert.False(DialogsManager.IsAnyWindowActive());
        Assert.False(DialogsManager.GetWindowFSMLumoUI("ShopWindow") == window);
        Step(0.05);
        // The variable still holds a reference; the comparison is true because a destroyed
        // component counts as equal to null. Only the new window remains as a child.
        Assert.True(window == null);
        Assert.Equal(1, DialogsManager.WindowsLgui.Node.ChildCount);
    }

    /// <summary>A scene in which the player can only watch goes on in full light when a window of it closes.</summary>
    [Fact]
    public void AWindowTakesItsShadeAlongThoughSomebodyElseHoldsTouches()
    {
        using (TouchLocker.Hold())
        {
            WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI("ShopWindow"), over = DialogsManager.GetWindowFSMLumoUI("PlainWindow", "Match3/");
            window.Show(0.6f);
            over.Show(0.2f);
            Step(1);
            over.Hide();
            Step(1);
            // When the upper window goes, the shade returns from 0.2 to the 0.6 of the window
            // still open.
            Assert.Equal(0.6f, shade.Alpha, 3);
            window.EndShowWindowAnimation();
            window.Hide();
            Step(1);
            // The last window takes the shade with it although the hold of the using block keeps
            // touches locked.
            Assert.Equal((true, 0), (TouchLocker.Locked, shade.Alpha));
        }
        Assert.False(TouchLocker.Locked);
    }

    [Fact]
    public void TouchesComeBackWithTheEndOfTheShade()
    {
        TouchLocker.Lock(0.43f);
        // A lock without a shade of its own leaves the one of 0.43 in place. Two locks need two
        // unlocks, so the first Unlock frees nothing.
        TouchLocker.Lock();
        Step(1);
        TouchLocker.Unlock();
        Assert.True(TouchLocker.Locked && shade.Enabled);
        Assert.Equal(0.43f, shade.Alpha, 3);

        TouchLocker.Unlock();
        Step(0.2);
        // The lock is gone from the count at once, but the town camera stays off while the shade
        // still fades.
        Assert.False(TouchLocker.Locked || camera.Enabled);
        // Locking again during the fade must win over the fade's end, which would otherwise switch
        // the camera on. The image stays enabled though invisible.
        TouchLocker.Lock();
        Step(1);
        Assert.True(shade is { Enabled: true, Alpha: 0 } && !camera.Enabled);

        TouchLocker.Lock();
        // Force drops all locks that are held, here two, in one call.
        TouchLocker.Unlock(force: true);
        Step(0.6);
        Assert.True(!shade.Enabled && camera.Enabled);
        // One unlock too many must not push the count below zero; the next Lock would then only
        // bring it back to zero and lock nothing.
        TouchLocker.Unlock();
        TouchLocker.Lock();
        Assert.True(TouchLocker.Locked);
    }

    [Fact]
    public void ATownThatIsOffWhileTouchesComeBackHearsThemLater()
    {
        TouchLocker.Lock();
        // The camera's object is inactive at the moment touches are given back, and still has to
        // be usable once it is switched on.
        camera.Object.SetActive(false);
        TouchLocker.Unlock();
        Step(1);
        camera.Object.SetActive(true);
        Assert.True(camera.IsActive);
    }
}
