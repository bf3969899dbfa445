using System.Numerics;
using Game;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quests;

namespace Quarrowfall.Town.Tests.Quests;

public sealed class LibraryTests : PlayedTown
{
    [Fact]
    public void AComicsWithoutPicturesCanBeClosed()
    {
        ComicsWindowLGUI.Show(GameQuestsSingleton.Instance.QuestsManager.Config.Puzzles[0] with { CutsceneID = "unknown" });
        Host.Run(1);
        Button end = DialogsManager.GetWindowFSMLumoUI("ComicsWindow").Object.FindDeep("on")!.Get<Button>()!;
        Assert.Equal(Localization.Translate("comics_end"), end.Object.GetInChildren<Label>()!.Text);
        end.Press();
        Host.Run(1);
        Assert.False(DialogsManager.IsWindowActive("ComicsWindow"));
    }

    /// <summary>One that only leads to the pages turns none.</summary>
    [Fact]
    public void ADoubleClickTurnsOnePage()
    {
        PuzzleCompleteWindow.Show(GameQuestsSingleton.Instance.QuestsManager.Config.Puzzles[0]);
        Host.Run(1);
        DoubleClick(DialogsManager.GetWindowFSMLumoUI(PuzzleCompleteWindow.WindowName).Object.FindDeep("read")!);
        SceneObject window = DialogsManager.GetWindowFSMLumoUI("ComicsWindow").Object;
        Assert.Equal([true, false], Pages());
        DoubleClick(window.FindDeep("on")!);
        Assert.Equal([false, true], Pages());

        IEnumerable<bool> Pages() => window.FindDeep("page")!.Node.Children.Single().Children.Take(2).Select(static picture => picture.Object.IsActive);

        void DoubleClick(SceneObject button)
        {
            Vector2 place = Main.Instance.cameraLGUI.ToScreen(button.Node.WorldPosition);
            for (int click = 0; click < 2; click++)
            {
                Tap(place);
                Host.Run(0.4);
            }
        }
    }

    [Fact]
    public void EveryEntryOpensSomethingToReadAndNothingTellsOfChaptersToCome()
    {
        WindowAnimationController library = DialogsManager.GetWindowFSMLumoUI(LibraryWindow.WindowName);
        library.Show();
        Host.Run(1);
        Assert.DoesNotContain(library.Object.GetAllInChildren<Label>(), static label => label.Text == Localization.Translate("loc00_scroll"));
        library.Hide();
        Host.Run(1);
        GameQuestsManager story = GameQuestsSingleton.Instance.QuestsManager;
        Table finished = [];
        foreach (Puzzle chapter in story.Config.Puzzles)
            finished[chapter.ID] = "1";
        State.Player.UsedQuests = finished;
        story.LoadUsed();
        library.Show();
        Host.Run(1);
        int opened = 0;
        foreach (Toggle tab in library.Object.GetAllInChildren<Toggle>())
        {
            tab.IsOn = true;
            foreach (LibraryItemLumoUI entry in library.Object.GetAllInChildren<LibraryItemLumoUI>())
            {
                entry.Object.FindDeep("read")!.Get<Button>()!.Press();
                Host.Run(0.5);
                WindowAnimationController reading = Assert.Single(DialogsManager.WindowsLgui.GetAllInChildren<WindowAnimationController>(), window => window != library && window.IsActiveWindow);
                Assert.DoesNotContain(reading.Object.GetAllInChildren<Label>(), static label => label.Text == "" || label.Text.Contains('_'));
                if (reading.Object.FindDeep("on") is { } on)
                {
                    string said = "";
                    for (; reading.IsActiveWindow; Host.Run(0.5))
                    {
                        said = on.GetInChildren<Label>()!.Text;
                        on.Get<Button>()!.Press();
                    }
                    Assert.Equal(Localization.Translate("comics_end"), said);
                }
                reading.Hide();
                Host.Run(0.5);
                opened++;
            }
        }
        Assert.True(opened >= 12, $"{opened} entries");
    }
}
