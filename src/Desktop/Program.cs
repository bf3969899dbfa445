using Quarrowfall.Engine.Hosting;
using Quarrowfall.Town.Server;

// The game's data stand in the user's own folder, or where the first argument or the environment says.
string folder = args.Length > 0 ? args[0] : Environment.GetEnvironmentVariable("QUARROWFALL_DATA") ?? Device.UserFolder("Quarrowfall");

using GameHost host = new("Quarrowfall", folder) { Icon = "ui/app_icon" };
ServerIO.Connect(Environment.GetEnvironmentVariable("QUARROWFALL_SERVER"), Environment.GetEnvironmentVariable("QUARROWFALL_SERVER_KEY"));
host.Run(Game.Main.Begin);
