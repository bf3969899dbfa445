namespace Quarrowfall.Engine.Net;

/// <summary>Requests to servers, http and https only. They go on without the frame loop; answers arrive on the main thread.</summary>
public static class Http
{
    public static HttpCall Get(string address, float timeout = 0, params (string Name, string Value)[] headers) => new();
    public static HttpCall Head(string address, float timeout = 0, params (string Name, string Value)[] headers) => new();
    public static HttpCall PostForm(string address, IEnumerable<KeyValuePair<string, string>> fields, float timeout = 0, params (string Name, string Value)[] headers) => new();
    public static HttpCall Post(string address, byte[] body, float timeout = 0, params (string Name, string Value)[] headers) => new();
    public static HttpCall Put(string address, byte[] body, float timeout = 0, params (string Name, string Value)[] headers) => new();
}
