using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Text;
using Quarrowfall.Town.Server;

// The game's data stand in the user's own folder, or where the first argument or the environment says.
// A Mac may add "-psn_0_1234567" when it first opens a downloaded program.
string? named = Array.Find(args, static word => !word.StartsWith("-psn_", StringComparison.Ordinal)) ?? Environment.GetEnvironmentVariable("QUARROWFALL_DATA");
string folder = string.IsNullOrWhiteSpace(named) ? Device.UserFolder("Quarrowfall") : named;

GameHost.Prepare(Game.Main.FirstScene);
if (!GameHost.FindScreen("Quarrowfall"))
{
    string needs = Localization.Translate("no_screen_text");
    SystemMessage.Show(Localization.Translate("no_screen"), OperatingSystem.IsLinux() ? $"{needs}\n{Localization.Translate("no_screen_linux")}" : needs);
    return 1;
}

Device.UseDataFolder(folder);
using FolderLock ownFolder = new(Device.DataFolder);
if (ownFolder.IsTaken)
{
    SystemMessage.Show(Localization.Translate("already_open"), Localization.Translate("already_open_text"));
    return 1;
}
if (!SafeFile.ReadAhead(Device.DataFolder))
{
    // To go on without it would be to begin anew, and to write over what the player has.
    SystemMessage.Show(Localization.Translate("save_held"), Localization.Translate("save_held_text"));
    return 1;
}

using GameHost host = new("Quarrowfall") { Icon = "ui/app_icon" };
ServerIO.Connect(Environment.GetEnvironmentVariable("QUARROWFALL_SERVER"), Environment.GetEnvironmentVariable("QUARROWFALL_SERVER_KEY"));
host.Run(Game.Main.Begin);
return 0;
