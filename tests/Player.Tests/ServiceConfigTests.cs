/*
 * Writes an operator's file into an empty folder, starts a host there and reads what ServiceConfig
 * makes of it. Plain http passes only for localhost, and unreadable files leave the defaults.
 */
using Game;
using Quarrowfall.Engine.Hosting;

namespace Quarrowfall.Player.Tests;

public sealed class ServiceConfigTests
{
    /// <summary>An address that others could listen to, or answer in its place, counts as missing.</summary>
    [Theory]
    [InlineData("{\"time\":\"https://time.example\",\"channel\":\"shop\"}", "https://time.example", "shop", true)]
    [InlineData("{\"time\":\"http://localhost:80/\",\"publisher\":\"none\"}", "http://localhost:80/", "", false)]
    [InlineData("{\"time\":\"http://time.example\"}", "", "", true)]
    [InlineData("no json", "", "", true)]
    [InlineData("[1]", "", "", true)]
    public void TheOperatorNamesHisServices(string file, string time, string channel, bool hasPublisher)
    {
        using DataFolder folder = new();
        // Has to lie there before the host starts and Current is read. Only "none" switches the
        // publisher off; a missing entry leaves it on.
        File.WriteAllText(Path.Combine(folder.Path, ServiceConfig.FileName), file);
        using HeadlessHost host = new(folder.Path);
        ServiceConfig config = ServiceConfig.Current;
        Assert.Equal((time, channel, hasPublisher), (config.Time, config.Channel, config.HasPublisher));
    }
}
