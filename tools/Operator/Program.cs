using Quarrowfall.Operator;

const string usage = """
    Sends the configurations in resources/configs to the game's server:
      dotnet run --project tools/Operator
    The environment names the server, its access key and the operators' secret:
      QUARROWFALL_SERVER, QUARROWFALL_SERVER_KEY, QUARROWFALL_UPLOAD_SECRET
    """;

string? secret = Environment.GetEnvironmentVariable("QUARROWFALL_UPLOAD_SECRET");
if (args.Length > 0 || string.IsNullOrEmpty(secret) || !Uri.TryCreate(Environment.GetEnvironmentVariable("QUARROWFALL_SERVER"), UriKind.Absolute, out Uri? server))
{
    Console.Error.WriteLine(usage);
    return 2;
}
string key = Environment.GetEnvironmentVariable("QUARROWFALL_SERVER_KEY") ?? "";
try
{
    return await ConfigUploader.Upload(server, key, secret, Path.Combine("resources", "configs"), Console.WriteLine) ? 0 : 1;
}
catch (Exception error) when (error is HttpRequestException or IOException or ArgumentException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
