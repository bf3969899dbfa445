using System.Net;

namespace Quarrowfall.Engine.Tests.Net;

/// <summary>A web server on this machine for the length of a test.</summary>
public sealed class LocalServer : IDisposable
{
    private readonly HttpListener listener;

    public LocalServer(Func<HttpListenerContext, Task> answer)
    {
        // Another program may have the port; then the next one is tried, with a new listener: one that has failed can't be used again.
        for (int port = 41700; ; port++)
        {
            Address = $"http://127.0.0.1:{port}/";
            listener = new() { Prefixes = { Address } };
            try
            {
                listener.Start();
                break;
            }
            catch (HttpListenerException) when (port < 41800)
            {
            }
        }
        _ = Serve(answer);
    }

    public string Address { get; }

    public void Dispose() => listener.Close();

    private async Task Serve(Func<HttpListenerContext, Task> answer)
    {
        try
        {
            while (true)
                _ = answer(await listener.GetContextAsync());
        }
        catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }
    }
}
