/*
 * Drives the message box by simulated time: a message is shown, a button is pressed, and the
 * actions are checked at chosen moments. An action runs some time after its button was pressed,
 * and both tests look into that gap.
 */
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Game.Ui.Messages;

namespace Quarrowfall.Game.Tests.Ui;

public sealed class MessageBoxTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public MessageBoxTests()
    {
        SceneLoader.Load("game");
        host.Step();
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Waits half a second first, so that the box has had time to open before its button is
    /// pressed.
    /// </summary>
    private void Press(string button)
    {
        host.Run(0.5);
        host.World.Find("MessageBoxWindow")!.FindDeep(button)!.Get<Button>()!.Press();
    }

    [Fact]
    public void AnErrorIsToldAndItsActionRunsOnceTheBoxHasGone()
    {
        int retries = 0;
        MessageBox.Show(MessageBox.Error.ServerError, () => retries++);
        host.Run(0.5);
        Assert.Equal(Localization.Translate("error_internal"), host.World.Find("description")!.Get<Label>()!.Text);
        Press("middle");
        host.Run(0.6);
        // At 0.6 seconds after the press the box is gone but its action has not run; at 0.9
        // seconds it has, once.
        Assert.Equal(0, retries);
        Assert.False(MessageBox.Visible);
        host.Run(0.3);
        Assert.Equal(1, retries);
        Assert.True(MessageBox.IsComplete);
    }

    [Fact]
    public void ANewerMessageTakesTheBoxOver()
    {
        List<string> answers = [];
        MessageBox.Show("attention_title", "error_no_internet", "okey", "okey", () => answers.Add("left"), () => answers.Add("right"), true, null, true);
        host.Run(0.5);
        Press("left");
        host.Run(0.4);
        // Comes 0.4 seconds after the press, while the first answer is still pending. The new
        // message drops that answer, so "left" is never added.
        MessageBox.Show(MessageBox.Error.ConnectionProblem, () => answers.Add("second"));
        host.Run(1);
        Assert.Empty(answers);
        Press("middle");
        host.Run(1);
        Assert.Equal(["second"], answers);
    }
}
