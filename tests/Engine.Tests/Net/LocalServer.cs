using System.Net;

namespace Quarrowfall.Engine.Tests.Net;

/// <summary>A web server on this machine for the length of a test.</summary>
public sealed class LocalServer : IDisposable
{
    private readonly HttpListener listener = new();

    public LocalServer(Func<HttpListenerContext, Task> answer)
    {
        // Another program may have taken the port between the two lines; then the next one is tried.
        for (int port = 41700; ; port++)
        {
            Address = $"http://127.0.0.1:{port}/";
            try
            {
                listener.Prefixes.Clear();
                listener.Prefixes.Add(Address);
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
