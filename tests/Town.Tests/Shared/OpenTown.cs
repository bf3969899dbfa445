using System.Diagnostics;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Ui.Dialogues;
using Quarrowfall.Town.Ui.Hud;
using Tutorial = Tutorials.Tutorial;

namespace Quarrowfall.Town.Tests;

/// <summary>Brings the running game to where the player can do what he likes in the town.</summary>
internal static class OpenTown
{
    private const double Longest = 60, Step = 0.5;

    /// <summary>Of the real time, in which a server answers: the game's runs much faster here.</summary>
    private static readonly TimeSpan LongestAnswer = TimeSpan.FromSeconds(10);

    /// <summary>Starts the game and listens to what the story has to say first.</summary>
    public static void Start(HeadlessHost host)
    {
        Assert.True(SceneLoader.Load("game"));
        SkipOpening();
        WaitFor(host);
    }

    /// <summary>The player knows how the curse came over the town.</summary>
    public static void SkipOpening() => Tutorial.CompleteSomeTutorials(Tutorial.Type.MapIntro, Tutorial.Type.MapFlashback);

    public static void WaitFor(HeadlessHost host)
    {
        // Long enough for the daily bonus to offer itself.
        const int longEnough = 4;
        int quiet = 0;
        Stopwatch time = Stopwatch.StartNew();
        for (double left = Longest; quiet < longEnough; left -= Step)
        {
            Assert.True(left > 0 || time.Elapsed < LongestAnswer, $"The town doesn't open; {Cover}.");
            host.Run(Step);
            if (Stage.Current.IsSpeaking)
                CutSceneManager.Instance.ShowNextDialogBox();
            ClosePopups();
            quiet = IsQuiet ? quiet + 1 : 0;
        }
    }

    /// <summary>Closes whatever is open, and what comes after it.</summary>
    public static void CloseWindows(HeadlessHost host)
    {
        for (; Stage.Current.IsTaken || Stage.Current.IsWindowOpen; host.Run(Step))
            if (Stage.Current.IsWindowOpen)
                DialogsManager.GetActiveWindow()!.Hide();
    }

    public static void ClosePopups() => StoryPlayer.ClosePopups();

    private static string Cover => World.Current.FindAll<WindowAnimationController>().FirstOrDefault(static window => window.IsActiveWindow) is { } open
        ? $"over it lies {open.Object.Path}" : $"the stage belongs to {Stage.Current.Present?.Act.ToString() ?? "nobody"}";

    private static bool IsQuiet => Stage.Current.IsFree && LguiHud.Current is { IsHudMoving: false };
}
