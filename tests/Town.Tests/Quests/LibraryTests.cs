using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quests;

namespace Quarrowfall.Town.Tests.Quests;

public sealed class LibraryTests : PlayedTown
{
    [Fact]
    public void EveryEntryOpensSomethingToRead()
    {
        WindowAnimationController library = DialogsManager.GetWindowFSMLumoUI(LibraryWindow.WindowName);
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
                reading.Hide();
                Host.Run(0.5);
                opened++;
            }
        }
        Assert.True(opened >= 12, $"{opened} entries");
    }
}
