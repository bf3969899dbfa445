using System.Text;
using System.Text.Json;

namespace Quarrowfall.Town.Server;

/// <summary>Calls the server's methods and looks through what comes back. All that fails throws a <see cref="ServerException"/>.</summary>
public sealed class ServerConnection(ServerConfig config)
{
    /// <summary>Seconds for what goes on in the background, where nobody waits.</summary>
    private const float LongestSending = 60;

    public ServerConfig Config => config;

    public async Task<Table> Get(string method, Table parameters, bool isWaitedFor = true) => Read(await Load(method, parameters, isWaitedFor));

    /// <summary>The answer as it comes, for files.</summary>
    public async Task<byte[]> Load(string method, Table parameters, bool isWaitedFor = true) =>
        Check(await Http.Get(GetUrl(method, parameters), isWaitedFor ? config.TimeWait : LongestSending));

    public async Task<Table> Post(string method, Table parameters, string form, params (string Name, string Value)[] headers) =>
        Read(Check(await Http.Post(GetUrl(method, parameters), Encoding.ASCII.GetBytes(form), LongestSending, headers)));

    /// <summary>For methods whose answer says nothing, unless the server refuses.</summary>
    public async Task Send(string method, Table parameters, string form)
    {
        byte[] answer = Check(await Http.Post(GetUrl(method, parameters), Encoding.ASCII.GetBytes(form), LongestSending));
        if (answer is [(byte)'{', ..])
            Read(answer);
    }

    /// <summary>
    /// The key is the same for all players and their ids are known to everybody; the secret tells the server that it is the player himself who asks.
    /// One that doesn't know it ignores it.
    /// </summary>
    private string GetUrl(string method, Table parameters) =>
        $"{config.Server}{method}?{ServerUtils.BuildQueryString(new(parameters) { ["key"] = config.AccessKey, ["secret"] = Device.Secret })}";

    private static byte[] Check(HttpCall answer) => answer.Error == "" ? answer.Body : throw new ServerConnectionProblemException(answer.Error);

    /// <summary>An object in JSON that came from the server.</summary>
    public static Table Read(string json)
    {
        try
        {
            return JsonHelper.Parse(json) as Table ?? throw new ServerErrorException("the server's answer isn't an object");
        }
        catch (JsonException error)
        {
            throw new ServerErrorException("the server's answer can't be read", error);
        }
    }

    private static Table Read(byte[] body)
    {
        Table answer = Read(Encoding.UTF8.GetString(body));
        if (answer["error"] == null)
            return answer;
        string reason = $"the server refuses: {answer.Text("error")}";
        throw answer.Bool("stranger") ? new ServerStrangerException(reason)
            : answer.Bool("unknown") ? new ServerUnknownPlayerException(reason)
            : new ServerErrorException(reason);
    }
}
