using System.Net.Http.Headers;
using System.Runtime.CompilerServices;
using System.Text;

namespace Quarrowfall.Engine.Net;

/// <summary>A request on its way, and then its answer. Whoever awaits it in a frame goes on in the frame after the answer has come.</summary>
public sealed class HttpCall
{
    private readonly CancellationTokenSource cancel = new();
    private readonly int longest;
    private readonly Task<HttpCall> work;
    private HttpResponseHeaders? headers;
    private HttpContentHeaders? contentHeaders;

    /// <summary>A request that can't be sent.</summary>
    internal HttpCall(string error)
    {
        Error = error;
        work = Task.FromResult(this);
    }

    internal HttpCall(HttpClient client, HttpRequestMessage request, float timeout, int longest)
    {
        this.longest = longest;
        if (timeout > 0)
            cancel.CancelAfter(TimeSpan.FromSeconds(timeout));
        work = Task.Run(() => Run(client, request));
    }

    /// <summary>The answer is complete, or there won't be any; all else can be read only then.</summary>
    public bool IsDone => work.IsCompleted;

    /// <summary>What went wrong; empty for a good answer. A status outside 200 to 299 is an error too.</summary>
    public string Error { get; private set; } = "";

    /// <summary>The server's status; 0 when it didn't answer.</summary>
    public int Status { get; private set; }

    public byte[] Body { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Body);

    /// <summary>A header of the answer; empty when there is none.</summary>
    public string Header(string name) =>
        headers?.TryGetValues(name, out IEnumerable<string>? values) == true || contentHeaders?.TryGetValues(name, out values) == true
            ? string.Join(", ", values) : "";

    public TaskAwaiter<HttpCall> GetAwaiter() => work.GetAwaiter();

    /// <summary>Blocks until the answer is there, at most so many seconds; false when it isn't.</summary>
    public bool Wait(float seconds) => work.Wait(TimeSpan.FromSeconds(seconds));

    private async Task<HttpCall> Run(HttpClient client, HttpRequestMessage request)
    {
        try
        {
            using HttpResponseMessage response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancel.Token);
            headers = response.Headers;
            contentHeaders = response.Content.Headers;
            Body = await Read(response.Content);
            Status = (int)response.StatusCode;
            if (!response.IsSuccessStatusCode)
                Error = $"{Status} {response.ReasonPhrase}";
        }
        catch (OperationCanceledException)
        {
            Error = "the answer didn't come in time";
        }
        catch (Exception error) when (error is HttpRequestException or IOException or InvalidOperationException or FormatException)
        {
            Error = error.Message;
        }
        finally
        {
            request.Dispose();
            cancel.Dispose();
        }
        return this;
    }

    private async Task<byte[]> Read(HttpContent content)
    {
        using MemoryStream body = new();
        using Stream stream = await content.ReadAsStreamAsync(cancel.Token);
        byte[] part = new byte[32 * 1024];
        for (int count; (count = await stream.ReadAsync(part, cancel.Token)) > 0;)
        {
            if (body.Length + count > longest)
                throw new IOException("the answer is too long");
            body.Write(part, 0, count);
        }
        return body.ToArray();
    }
}
