/*
 * Runs one of two operators' commands, chosen by the arguments, with its settings taken from the
 * environment. It ends with 0 when the work is done, 1 when it failed or the server refused a
 * configuration, and 2 with the usage text when the arguments fit no command.
 */
using System.Globalization;
using Quarrowfall.Operator;

const string usage = """
    Sends the configurations in resources/configs to the game's server:
      dotnet run --project tools/Operator -- configs
    The environment names the server, its access key and the operators' secret:
      QUARROWFALL_SERVER, QUARROWFALL_SERVER_KEY, QUARROWFALL_UPLOAD_SECRET

    Puts new term keys into the translators' online table:
      dotnet run --project tools/Operator -- terms KEY...
    The environment names the table, the number of its tab "ByClick" and an access token for it:
      QUARROWFALL_SHEET, QUARROWFALL_SHEET_TAB, QUARROWFALL_SHEET_TOKEN
    """;

try
{
    switch (args)
    {
        case ["configs"]:
            // The access key may be missing and is then sent empty; the address and the secret
            // must be set. The folder is relative, so the command has to start where resources
            // lies.
            return await ConfigUploader.Upload(new(Setting("QUARROWFALL_SERVER")), Environment.GetEnvironmentVariable("QUARROWFALL_SERVER_KEY") ?? "",
                Setting("QUARROWFALL_UPLOAD_SECRET"), Path.Combine("resources", "configs"), Console.WriteLine) ? 0 : 1;
        // At least one key must follow; "terms" alone shows the usage.
        case ["terms", _, ..]:
            using (OnlineSheet sheet = new(new("https://sheets.googleapis.com/"), Setting("QUARROWFALL_SHEET"),
                int.Parse(Setting("QUARROWFALL_SHEET_TAB"), CultureInfo.InvariantCulture), Setting("QUARROWFALL_SHEET_TOKEN")))
                foreach (string known in await TermKeys.Send(sheet, args[1..]))
                    Console.WriteLine($"{known} was there already");
            // Keys that were there already are only reported and don't count as a failure.
            return 0;
        default:
            Console.Error.WriteLine(usage);
            return 2;
    }
}
catch (Exception error) when (error is HttpRequestException or IOException or ArgumentException or FormatException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}

// An empty variable counts as unset; the exception ends in the catch above, as a message and code
// 1.
static string Setting(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : throw new ArgumentException($"{name} isn't set.");
