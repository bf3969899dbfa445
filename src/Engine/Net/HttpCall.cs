namespace Quarrowfall.Engine.Net;

/// <summary>A request on its way, and then its answer.</summary>
public sealed class HttpCall
{
    internal HttpCall()
    {
    }

    public bool IsDone => false;

    /// <summary>What went wrong; empty for a good answer. A status outside 200 to 299 is an error too.</summary>
    public string Error => "";

    /// <summary>The server's status; 0 when it didn't answer.</summary>
    public int Status => 0;

    public byte[] Body => [];
    public string Text => "";

    /// <summary>From 0 to 1, as far as the server says how much comes.</summary>
    public float Progress => 0;

    /// <summary>A header of the answer; empty when there is none.</summary>
    public string Header(string name) => "";

    /// <summary>Calls back in the frame after the answer has come.</summary>
    public HttpCall Then(Action<HttpCall> done) => this;

    /// <summary>Blocks until the answer is there, at most so many seconds; false when it isn't.</summary>
    public bool Wait(float seconds) => false;

    public void Cancel()
    {
    }
}
