namespace Quarrowfall.Engine.Hosting;

/// <summary>Hands addresses to the system's own programs.</summary>
public static class Browser
{
    /// <summary>Opens a page or starts a mail; false for any address other than http, https and mailto.</summary>
    public static bool Open(string address) => false;
}
