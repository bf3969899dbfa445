/*
 * Turns a list of commands into buttons, beginning with the full list whenever the window is
 * enabled. Choosing a command with choices puts those in place of the buttons; any other hides the
 * window and runs.
 */
using Game;

namespace Quarrowfall.Town.DevTools.Console;

/// <summary>The developer console: a button for each command, and what is known of the running game.</summary>
public sealed class ConsoleWindow : WindowLumoUI
{
    public const string WindowName = "ConsoleWindow";

    [Setting] private Label info = null!;

    protected override void OnEnabled()
    {
        info.Text = $"Game State ID: {State.Player.GameId}\nAB Test Name: {ABTestingData.AbTestName}\nAB Test ID: {ABTestingData.AbTestId}";
        Show(ConsoleCommands.All);
    }

    private void Show(IEnumerable<ConsoleCommand> commands)
    {
        ScrollContent!.Node.DestroyChildren();
        foreach (ConsoleCommand command in commands)
        {
            SceneObject button = CreateItem();
            button.Name = command.Name.Replace(" ", "");
            button.GetInChildren<Label>()!.Text = command.Name;
            button.Get<Button>()!.Click.Add(() => Choose(command));
        }
    }

    private void Choose(ConsoleCommand command)
    {
        if (command.Choices.Count > 0)
        {
            Show(command.Choices);
            return;
        }
        // Hidden before the command runs, so the console is gone even if the command fails. A
        // command without choices must have an action, or Run is null here.
        DialogsManager.GetWindowFSMLumoUI(WindowName).Hide();
        command.Run!();
    }
}
