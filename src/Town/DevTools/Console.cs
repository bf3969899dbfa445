/*
 * Draws the developer console and runs what is chosen in it. The opener, the closer and the escape
 * key lead to ToggleConsole, which stops or resumes time and, on opening, writes the info text and
 * makes the buttons from ConsoleCommands.All. A press goes to Choose: a command with choices puts
 * them in place of the buttons, while another one runs and the console closes.
 */
using MatchGame;
using Quarrowfall.Town.Reminders;
using Quarrowfall.Town.Server;
using Quarrowfall.Town.Server.Social;

namespace Quarrowfall.Town.DevTools;

/// <summary>
/// The developer console: a button for each command, and what is known of the running game. Once unlocked it can be opened everywhere;
/// the game stands still below it.
/// </summary>
public sealed class Console : Component
{
    [Setting] private Button opener = null!;
    [Setting] private Button closer = null!;

    /// <summary>Covers the game and keeps its touches from it.</summary>
    [Setting] private SceneObject background = null!;

    [Setting] private Node buttons = null!;
    [Setting] private SceneObject buttonTemplate = null!;
    [Setting] private Label info = null!;
    [Setting] private SavePanel savePanel = null!;

    /// <summary>
    /// The background's activity is the only record of being open, so there is no flag that could
    /// disagree with it.
    /// </summary>
    public bool IsOpen => background.IsActive;

    public void ToggleConsole()
    {
        background.SetActive(!IsOpen);
        // IsOpen already tells the new state here. Closing goes back to the game's own time scale,
        // which needn't be 1.
        Time.Scale = IsOpen ? 0 : Main.timeScale;
        if (!IsOpen)
            return;
        // A snapshot: the text isn't renewed until the console is opened again.
        info.Text = GetInfo();
        Show(ConsoleCommands.All);
    }

    protected override void OnCreated()
    {
        opener.Click.Add(ToggleConsole);
        closer.Click.Add(ToggleConsole);
        background.SetActive(false);
        // Taken out again in OnDestroyed, or the key would still call a console that is gone.
        EscapeKey.OverWindows.Add(CloseByKey);
        ConsoleCommands.AskForName = savePanel.ActivatePanel;
    }

    protected override void OnDestroyed() => EscapeKey.OverWindows.Remove(CloseByKey);

    /// <summary>
    /// True only when this press has closed the console; false tells that the key wasn't used here.
    /// </summary>
    private bool CloseByKey()
    {
        if (!IsOpen)
            return false;
        ToggleConsole();
        return true;
    }

    private void Show(IEnumerable<ConsoleCommand> commands)
    {
        buttons.DestroyChildren();
        foreach (ConsoleCommand command in commands)
            AddButton(command.Name, () => Choose(command), command.IsBlack);
    }

    private void AddButton(string name, Action chosen, bool isBlack = false)
    {
        SceneObject button = buttonTemplate.Clone(buttons);
        // "Add Win Counter" gives the object name "AddWinCounter", while the label keeps the
        // spaces.
        button.Name = name.Replace(" ", "");
        Label label = button.GetInChildren<Label>()!;
        label.Text = name;
        if (isBlack)
            (label.Color, button.Get<Image>()!.Color) = (Color.White, Color.Black);
        button.Get<Button>()!.Click.Add(chosen);
    }

    /// <summary>The console is gone when the command's effect can be seen.</summary>
    private void Choose(ConsoleCommand command)
    {
        if (command.Choices.Count > 0)
        {
            Show(command.Choices);
            // Has to follow Show, which clears away the buttons that are there.
            AddButton("Back", () => Show(ConsoleCommands.All));
            return;
        }
        try
        {
            // A command without choices must have something to run.
            command.Run!();
        }
        finally
        {
            // Reached also when the command throws, so that the game doesn't stay frozen. IsOpen
            // is asked because a command may have closed the console itself, and toggling would
            // open it again. A command that waits for the server may still be under way by now.
            if (IsOpen)
                ToggleConsole();
        }
    }

    private static string GetInfo()
    {
        GamePushState pushes = State.Player.GamePush;
        // Null without a server, which leaves its two lines blank after the colon. Of the access
        // key only its presence is shown, as three stars.
        ServerConfig? server = ServerIO.Current?.Config;
        return string.Join('\n',
            $"Game State ID: {State.Player.GameId}",
            $"Server URL: {server?.Server}",
            $"Server Access Key: {(string.IsNullOrEmpty(server?.AccessKey) ? "" : "***")}",
            $"Social Platform: {SocialService.CurrentSocial.SocialType}",
            $"AB Test Name: {ABTestingData.AbTestName}",
            $"AB Test ID: {ABTestingData.AbTestId}",
            $"Device Year Class: {Device.YearClass}",
            $"Is Low Device?: {DeviceAdapter.IsLowDevice()}",
            $"Is On Local Push: {pushes.IsSettingsOn}, Is offed push controller: {World.Current.FindAll<LocalPushNotificationController>().Exists(static controller => controller.IsOff)}",
            $"Pushes: L {pushes.IsLifePushOn} | R {pushes.IsResourcePushOn} | E {pushes.IsEventPushOn} | G {pushes.IsGiftPushOn}");
    }
}
