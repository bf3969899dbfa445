namespace Quarrowfall.Engine.Net;

/// <summary>
/// Requests to servers, http and https only. They go on without the frame loop, several at a time.
/// Time-outs are in seconds and cover the whole answer; 0 means none.
/// </summary>
public static class Http
{
    private const string Form = "application/x-www-form-urlencoded", Bytes = "application/octet-stream";

    /// <summary>Answers longer than this are refused: a server could fill the memory otherwise.</summary>
    public const int LongestAnswer = 4 << 20;

    private static HttpClient client = MakeClient(null);

    /// <summary>Nobody on the way can read or change what goes there: it is encrypted, or stays on this machine.</summary>
    public static bool IsSafe(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback);

    /// <summary>Answers all requests from now on in place of the network, for tests and for playing without a server; null for the network.</summary>
    public static void Use(HttpMessageHandler? handler) => client = MakeClient(handler);

    public static HttpCall Get(string address, float timeout = 0, params (string Name, string Value)[] headers) =>
        Send(HttpMethod.Get, address, null, timeout, headers);

    /// <summary>For files that may be longer than usual answers.</summary>
    public static HttpCall GetLarge(string address, int longest) => Send(HttpMethod.Get, address, null, 0, [], longest);

    /// <summary>Asks only for the answer's headers.</summary>
    public static HttpCall Head(string address, float timeout = 0, params (string Name, string Value)[] headers) =>
        Send(HttpMethod.Head, address, null, timeout, headers);

    public static HttpCall PostForm(string address, IEnumerable<KeyValuePair<string, string>> fields, float timeout = 0, params (string Name, string Value)[] headers) =>
        Send(HttpMethod.Post, address, new FormUrlEncodedContent(fields), timeout, headers);

    /// <summary>Sends a body as it stands; a server takes it for a form unless a header says otherwise.</summary>
    public static HttpCall Post(string address, byte[] body, float timeout = 0, params (string Name, string Value)[] headers) =>
        Send(HttpMethod.Post, address, Raw(body, Form), timeout, headers);

    public static HttpCall Put(string address, byte[] body, float timeout = 0, params (string Name, string Value)[] headers) =>
        Send(HttpMethod.Put, address, Raw(body, Bytes), timeout, headers);

    private static ByteArrayContent Raw(byte[] body, string kind) => new(body) { Headers = { { "Content-Type", kind } } };

    /// <summary>Nothing is sent on to where a server points: what was meant for it alone could go to anybody.</summary>
    private static HttpClient MakeClient(HttpMessageHandler? handler) =>
        new(handler ?? new SocketsHttpHandler { AllowAutoRedirect = false }) { Timeout = Timeout.InfiniteTimeSpan };

    private static HttpCall Send(HttpMethod method, string address, HttpContent? body, float timeout, (string Name, string Value)[] headers, int longest = LongestAnswer)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) || uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps)
            return new($"\"{address}\" is no http address");

        HttpRequestMessage request = new(method, uri) { Content = body };
        foreach ((string name, string value) in headers)
        {
            if (request.Headers.TryAddWithoutValidation(name, value) || body == null)
                continue;
            body.Headers.Remove(name);
            body.Headers.TryAddWithoutValidation(name, value);
        }
        return new(client, request, timeout, longest);
    }
}
