/*
 * Runs a GameServer with the folder and port of the command line and two secrets from the
 * environment, and prints how games can join. It ends with 2 for wrong arguments, 1 when an
 * IOException stops it, such as for a folder that another server has, and 0 after Enter.
 */
using Quarrowfall.Server;

const string usage = "Usage: dotnet run --project tools/Server -- [FOLDER] [PORT]";
const int usualPort = 41700;

string folder = args.Length > 0 ? args[0] : Path.Combine(Path.GetTempPath(), "quarrowfall-server");
// The first argument is the folder even when it looks like a port: "41800" alone names a folder,
// and the port stays 41700.
if (args.Length > 2 || args.Length == 2 && !int.TryParse(args[1], out _))
{
    Console.Error.WriteLine(usage);
    return 2;
}
string key = Environment.GetEnvironmentVariable("QUARROWFALL_SERVER_KEY") ?? "", uploadSecret = Environment.GetEnvironmentVariable("QUARROWFALL_UPLOAD_SECRET") ?? "";
try
{
    using GameServer server = new(folder, key, args.Length > 1 ? int.Parse(args[1]) : usualPort, uploadSecret) { Heard = Console.WriteLine };

    // On Windows as PowerShell knows it.
    string named = OperatingSystem.IsWindows() ? $"$env:QUARROWFALL_SERVER=\"{server.Address}\";" : $"QUARROWFALL_SERVER={server.Address}";
    Console.WriteLine($"""
        What players leave here lies in {folder}; the gift code is WELCOME.
        Let games join in with another folder each:
          {named} dotnet run --project src/Desktop -- FOLDER
        To sign in there, write a "services.json" into that folder: {"{"}"social": {"{"}"user": "anna", "friends": ["bert"]{"}}"}
        Nobody vouches for accounts here: whoever names one gets its town, and may give it another.
        Configurations can be replaced by whoever knows the QUARROWFALL_UPLOAD_SECRET with which the server was started; without one, by nobody.
        Enter ends the server.
        """);
    // The server answers in the background meanwhile; leaving the block disposes it, which closes
    // the listener and frees the folder.
    Console.ReadLine();
    return 0;
}
catch (IOException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
