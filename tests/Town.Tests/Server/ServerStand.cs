using System.Collections.Concurrent;
using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Text;
using Game;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Tests.Net;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Messages;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.Server;

namespace Quarrowfall.Town.Tests.Server;

/// <summary>A player beside a server that answers what the test says. The server speaks over the network, so here real time passes.</summary>
public abstract class ServerStand : IDisposable
{
    protected const string Key = "0123456789abcdef0123456789abcdef";

    private readonly DataFolder folder = new();
    private readonly LocalServer server;

    protected ServerStand()
    {
        server = new(Answer);
        Host = new(folder.Path);
        Connect(longestAnswer: 10);
    }

    protected HeadlessHost Host { get; }
    protected ServerIO Server { get; private set; }

    /// <summary>The answer of each method; where there is none, the server knows no such page.</summary>
    protected ConcurrentDictionary<string, Func<Request, string?>> Answers { get; } = new()
    {
        // A new player, whose state may come.
        ["load"] = static _ => """{"error":"nobody knows this player", "unknown":true}""",
    };

    private ConcurrentQueue<Request> Heard { get; } = [];

    protected Request[] HeardBy(string method) => [.. Heard.Where(request => request.Method == method)];

    protected sealed record Request(string Method, Table Query, Table Form);

    public void Dispose()
    {
        Host.Dispose();
        server.Dispose();
        folder.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <param name="longestAnswer">Seconds; whoever wants an answer on a busy machine gives it time.</param>
    [MemberNotNull(nameof(Server))]
    protected void Connect(float longestAnswer) => Services.Server = Server = new(new(new(server.Address, Key) { TimeWait = longestAnswer }));

    /// <summary>Has something done within the game, where what it awaits can go on. Buttons that ask the server are pressed so, too: else the answer would change the town while a frame is made.</summary>
    protected void Do(Action action)
    {
        Host.World.Post(action);
        Host.Step();
    }

    /// <summary>Presses a button of the message box by its words, and has them read by then.</summary>
    protected void Reply(string words)
    {
        WaitUntil(static () => MessageBox.Visible);
        Host.Run(1);
        DialogsManager.GetWindowFSMLumoUI("MessageBoxWindow").Object.GetAllInChildren<Button>().Single(button => button.Object.GetInChildren<Label>()?.Text == words).Press();
    }

    protected void Press(string window, string button)
    {
        // The one that he has just left may still be on its way out.
        do
        {
            WaitUntil(() => DialogsManager.IsWindowActive(window));
            Host.Run(1);
        }
        while (!DialogsManager.IsWindowActive(window));
        Do(Host.World.Find(window)!.Find($"window/box/{button}")!.Get<Button>()!.Press);
    }

    /// <summary>Says that a town really is to make way.</summary>
    protected void Confirm(string word = "confirm")
    {
        const string window = "ReplaceProfileConfirmWindow";
        WaitUntil(static () => DialogsManager.IsWindowActive(window));
        Host.World.Find(window)!.Find("window/box/field")!.Get<InputField>()!.Text = word;
        Press(window, "load");
    }

    /// <summary>Nothing can be written there, as on a full disk.</summary>
    protected static string Block(string file) => Directory.CreateDirectory(Path.Combine(Device.DataFolder, $"{file}.new")).FullName;

    protected void WaitUntil(Func<bool> condition)
    {
        for (Stopwatch time = Stopwatch.StartNew(); !condition(); Thread.Sleep(2))
        {
            Assert.True(time.Elapsed.TotalSeconds < 20, "It never comes to that.");
            Host.Step();
        }
    }

    /// <summary>The kind of error that asking for something ends in; null for none.</summary>
    protected Type? ErrorOf(Func<Task> ask)
    {
        Task? asked = null;
        Do(() => asked = ask());
        WaitUntil(() => asked!.IsCompleted);
        return asked!.Exception?.InnerException!.GetType();
    }

    private async Task Answer(HttpListenerContext context)
    {
        using StreamReader body = new(context.Request.InputStream);
        Request request = new(context.Request.Url!.AbsolutePath[1..], Read(context.Request.Url.Query.TrimStart('?')), Read(await body.ReadToEndAsync()));
        Heard.Enqueue(request);
        string? answer = Answers.TryGetValue(request.Method, out Func<Request, string?>? known) ? known(request) : null;
        context.Response.StatusCode = answer == null ? 404 : 200;
        byte[] content = Encoding.UTF8.GetBytes(answer ?? "");
        context.Response.ContentLength64 = content.Length;
        if (Cut(request) is { } part)
        {
            context.Response.OutputStream.Write(content, 0, (int)(content.Length * part));
            context.Response.OutputStream.Flush();
            context.Response.Abort();
            return;
        }
        context.Response.OutputStream.Write(content);
        context.Response.Close();
    }

    /// <summary>How much of an answer comes before the connection breaks; null when it doesn't.</summary>
    protected virtual double? Cut(Request request) => null;

    private static Table Read(string form) => new(form.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(static pair => pair.Split('='))
        .Select(static pair => KeyValuePair.Create<object, object?>(pair[0], WebUtility.UrlDecode(pair[1]))));
}
