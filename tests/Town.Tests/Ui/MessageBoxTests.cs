using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;

namespace Quarrowfall.Town.Tests.Ui;

public sealed class MessageBoxTests : PlayedGame
{
    public MessageBoxTests() => Host.Step();

    private void Press(string button)
    {
        Host.Run(0.5);
        Finger.Press(Host, Host.World.Find("MessageBoxWindow")!.FindDeep(button)!);
    }

    [Fact]
    public void AnErrorIsToldAndItsActionRunsOnceTheBoxHasGone()
    {
        int retries = 0;
        MessageBox.Show(MessageBox.Error.ServerError, () => retries++);
        Host.Run(0.5);
        Assert.Equal(Localization.Translate("error_internal"), Host.World.Find("description")!.Get<Label>()!.Text);
        Press("middle");
        Host.Run(0.6);
        Assert.Equal(0, retries);
        Assert.False(MessageBox.Visible);
        Host.Run(0.3);
        Assert.Equal(1, retries);
        Assert.True(MessageBox.IsComplete);
    }

    [Fact]
    public void AnAnswerCountsWhateverComesAfterIt()
    {
        List<string> answers = [];
        MessageBox.Show("attention_title", "error_no_internet", "okey", "okey", () => answers.Add("left"), () => answers.Add("right"), true, null, true);
        Host.Run(0.5);
        Press("left");

        // A quick finger finds another button before the box has gone.
        Host.World.Find("MessageBoxWindow")!.FindDeep("right")!.Get<Button>()!.Press();
        Host.Run(0.4);
        MessageBox.Show(MessageBox.Error.ConnectionProblem, () => answers.Add("second"));
        Host.Run(1);
        Assert.Equal(["left"], answers);
        Press("middle");
        Host.Run(1);
        Assert.Equal(["left", "second"], answers);
    }
}
