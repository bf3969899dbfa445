using System.Net;
using System.Text;
using Quarrowfall.Engine.Net;
using Quarrowfall.Engine.Scenes;

namespace Quarrowfall.Engine.Tests.Net;

public sealed class HttpTests : IDisposable
{
    private readonly World world = new();
    private readonly LocalServer server = new(Answer);

    private string Address => server.Address;

    public void Dispose() => server.Dispose();

    /// <summary>Answers with what it was asked, in the way that the path says.</summary>
    private static async Task Answer(HttpListenerContext context)
    {
        HttpListenerRequest request = context.Request;
        using StreamReader body = new(request.InputStream);
        string heard = $"{request.HttpMethod} {request.Headers["id"]} {await body.ReadToEndAsync()}";
        if (request.Url!.AbsolutePath == "/silent")
            await Task.Delay(Timeout.Infinite);
        context.Response.StatusCode = request.Url.AbsolutePath switch
        {
            "/missing" => 404,
            "/elsewhere" => 307,
            _ => 200,
        };
        context.Response.Headers["Location"] = "/stolen";
        context.Response.Headers["Kind"] = "echo";
        for (int parts = 0; request.Url.AbsolutePath == "/endless" && parts < 1000; parts++)
            await context.Response.OutputStream.WriteAsync(new byte[1 << 20]);
        if (request.HttpMethod != "HEAD")
            context.Response.OutputStream.Write(Encoding.UTF8.GetBytes(heard));
        context.Response.Close();
    }

    [Fact]
    public void EveryMethodSendsItsBodyAndHeadersWhileTheFramesStandStill()
    {
        HttpCall[] calls =
        [
            Http.Get(Address, 5, ("id", "7")),
            Http.PostForm(Address, [new("a b", "ü&"), new("c", "")]),
            Http.Post(Address, "x=1"u8.ToArray(), headers: ("id", "8")),
            Http.Put(Address, "raw"u8.ToArray()),
            Http.Head(Address),
        ];
        Assert.All(calls, call => Assert.True(call.Wait(10)));
        Assert.Equal(["GET 7 ", "POST  a+b=%C3%BC%26&c=", "POST 8 x=1", "PUT  raw", ""], calls.Select(call => call.Text));
        Assert.All(calls, call => Assert.Equal(("", 200, "echo"), (call.Error, call.Status, call.Header("kind"))));
    }

    [Fact]
    public void FailuresAreToldApartAndNeverThrown()
    {
        HttpCall missing = Http.Get(Address + "missing"), silent = Http.Get(Address + "silent", 0.2f), nobody = Http.Get("http://127.0.0.1:1/", 5);
        Assert.False(Http.Get(Address + "silent").Wait(0.05f));
        Assert.True(missing.Wait(10) && silent.Wait(10) && nobody.Wait(10));
        Assert.Equal((404, "GET  "), (missing.Status, missing.Text));
        Assert.Equal((0, 0), (silent.Status, nobody.Status));
        Assert.All([missing, silent, nobody, Http.Get("file:///etc/passwd"), Http.Get("")], call => Assert.True(call.IsDone && call.Error != ""));
    }

    [Fact]
    public void AHostileServerNeitherFillsTheMemoryNorSendsTheRequestOn()
    {
        HttpCall endless = Http.Get(Address + "endless", 20), elsewhere = Http.Post(Address + "elsewhere", "secret"u8.ToArray());
        Assert.True(endless.Wait(20) && elsewhere.Wait(10));
        Assert.Equal(("the answer is too long", 0), (endless.Error, endless.Body.Length));
        Assert.Equal((307, "POST  secret"), (elsewhere.Status, elsewhere.Text));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheAnswerArrivesOnTheMainThread(bool isAwaitedWhileMinimising)
    {
        int thread = 0;
        HttpCall call = Http.Get(Address);
        if (isAwaitedWhileMinimising)
        {
            world.Paused += _ => Await();
            world.Pause(true);
        }
        else
        {
            world.Post(Await);
            world.Step(0);
        }
        call.Wait(10);
        for (int i = 0; i < 2000 && thread == 0; i++)
        {
            Thread.Sleep(5);
            world.Step(0);
        }
        Assert.Equal(Environment.CurrentManagedThreadId, thread);

        async void Await()
        {
            await call;
            thread = Environment.CurrentManagedThreadId;
        }
    }
}
