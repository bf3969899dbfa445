using System.Net;

namespace Quarrowfall.Engine.Tests.Net;

/// <summary>A web server on this machine for the length of a test.</summary>
public sealed class LocalServer : IDisposable
{
    private const int FirstPort = 20000, PortsOfProcess = 100, Processes = 100;

    /// <summary>No port serves twice: a game that has ended may still send something to where its server was.</summary>
    private static int lastPort = FirstPort + Environment.ProcessId % Processes * PortsOfProcess;

    private readonly HttpListener listener;

    public LocalServer(Func<HttpListenerContext, Task> answer)
    {
        // Another program may have the port; then the next one is tried, with a new listener: one that has failed can't be used again.
        for (int tries = PortsOfProcess; ; tries--)
        {
            Address = $"http://127.0.0.1:{++lastPort}/";
            listener = new() { Prefixes = { Address } };
            try
            {
                listener.Start();
                break;
            }
            catch (HttpListenerException) when (tries > 0)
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
