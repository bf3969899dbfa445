using System.Text;
using System.Text.Json;

namespace Game;

/// <summary>
/// What an operator of the game has, as "services.json" in the data folder names it. Every line may be missing; without the file nothing
/// leaves this machine.
/// </summary>
public sealed class ServiceConfig
{
    public const string FileName = "services.json";

    private readonly Table values = Read();

    public static ServiceConfig Current => World.Current.Part<ServiceConfig>();

    /// <summary>"publisher": "none" takes away all that is sold, shown or shared.</summary>
    public bool HasPublisher => !values.Text("publisher").Equals("none", StringComparison.OrdinalIgnoreCase);

    /// <summary>Under which name the game is given to its players.</summary>
    public string Channel => values.Text("channel");

    // Addresses; empty for what the operator doesn't have.

    /// <summary>Answers with the right time in its "Date" header.</summary>
    public string Time => Address("time");

    /// <summary>The folder with newer resources and their list.</summary>
    public string Downloads => Address("downloads");

    /// <summary>Takes the reports of what players do.</summary>
    public string Reports => Address("reports");

    /// <summary>The game's page in its store.</summary>
    public string Page => Address("page");

    public string PrivacyPolicy => Address("privacy");
    public string Terms => Address("terms");

    /// <summary>Where players write to when something is wrong; a mail address.</summary>
    public string Mail => values.Text("mail");

    /// <summary>Where they call, if their channel asks for such a number.</summary>
    public string Phone => values.Text("phone");

    /// <summary>The account with which developers sign in, and its friends: "social": {"user": "anna", "friends": ["bert"]}. Null for players.</summary>
    public Table? Social => values.Inner("social");

    /// <summary>"configs": "server" lets the configurations on the game's server count instead of its own.</summary>
    public bool UsesServerConfigs => values.Text("configs") == "server";

    /// <summary>An address at which others could listen or answer counts as missing.</summary>
    private string Address(string name)
    {
        string address = values.Text(name);
        if (address == "" || Http.IsSafe(address))
            return address;
        Log.Error($"{FileName}, {name}: \"{address}\" is no https address; plain http is for servers on this machine.");
        values.Remove(name);
        return "";
    }

    private static Table Read()
    {
        string file = Path.Combine(Device.DataFolder, FileName);
        try
        {
            if (File.Exists(file))
                return JsonHelper.Parse(File.ReadAllText(file, Encoding.UTF8)) as Table ?? throw new JsonException("it is no object");
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{FileName} can't be read: {error.Message}");
        }
        return [];
    }
}
