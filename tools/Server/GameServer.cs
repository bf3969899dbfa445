using System.Net;
using System.Text;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Kit.Storage;

namespace Quarrowfall.Server;

/// <summary>
/// A small server for the game, to try out on one machine what several players do with each other. It answers on this machine only,
/// and keeps everything in one file.
/// </summary>
public sealed class GameServer : IDisposable
{
    private const int PortsToTry = 100;

    /// <summary>Bytes of the longest question; a town of the whole story has some hundred thousand.</summary>
    private const int LongestBody = 8 << 20;

    private readonly FolderLock folderLock;
    private readonly HttpListener listener;
    private readonly ServerMethods methods;
    private readonly string key;
    private readonly Lock gate = new();

    /// <summary>Throws an <see cref="IOException"/> for a folder that another server has: each would wipe out what the other keeps.</summary>
    /// <param name="key">What games have to know to be answered; empty for none.</param>
    /// <param name="port">The first one to try; another program may have it.</param>
    /// <param name="uploadSecret">What operators have to know to replace configurations; empty when nobody may.</param>
    public GameServer(string folder, string key, int port, string uploadSecret = "")
    {
        this.key = key;
        methods = new(new(folder), uploadSecret);
        folderLock = new(folder);
        if (folderLock.IsTaken)
            throw new IOException($"Another server keeps its players in {folder}.");
        for (int last = port + PortsToTry; ; port++)
        {
            // One that has failed can't be used again.
            Address = $"http://127.0.0.1:{port}/";
            listener = new() { Prefixes = { Address } };
            try
            {
                listener.Start();
                break;
            }
            catch (HttpListenerException) when (port < last)
            {
            }
        }
        _ = Serve();
    }

    public string Address { get; }

    /// <summary>Gets a line for each question.</summary>
    public Action<string> Heard { get; init; } = static _ => { };

    public void Dispose()
    {
        listener.Close();
        folderLock.Dispose();
    }

    private async Task Serve()
    {
        try
        {
            while (true)
                _ = Answer(await listener.GetContextAsync());
        }
        catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
        {
            // The server was closed.
        }
    }

    private static async Task<byte[]> ReadBody(Stream stream)
    {
        using MemoryStream body = new();
        byte[] part = new byte[64 << 10];
        for (int read; (read = await stream.ReadAsync(part)) > 0; body.Write(part, 0, read))
            if (body.Length + read > LongestBody)
                throw new RefusedException("the question is too long");
        return body.ToArray();
    }

    private async Task Answer(HttpListenerContext context)
    {
        string method = context.Request.Url!.AbsolutePath.Trim('/');
        byte[] answer;
        try
        {
            ServerRequest request = new(method, ServerRequest.Read(context.Request.Url.Query.TrimStart('?')), await ReadBody(context.Request.InputStream));
            if (key != "" && request.Query.Text("key") != key)
                throw new RefusedException("the key is wrong");
            lock (gate)
                answer = methods.Answer(request);
            Heard(method);
        }
        catch (RefusedException refused)
        {
            Heard($"{method}: refused, {refused.Message}");
            answer = Encoding.UTF8.GetBytes(JsonHelper.Write(new Table { ["error"] = refused.Message, ["stranger"] = refused.IsStranger, ["unknown"] = refused.IsUnknown }));
        }
        catch (Exception error)
        {
            Heard($"{method}: {error}");
            context.Response.StatusCode = 500;
            answer = [];
        }
        try
        {
            await context.Response.OutputStream.WriteAsync(answer);
            context.Response.Close();
        }
        catch (HttpListenerException)
        {
            // Whoever has asked doesn't listen any more.
        }
    }
}
