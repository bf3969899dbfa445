using Quarrowfall.Engine.Assets;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Operator;
using Quarrowfall.Server;

namespace Quarrowfall.Town.Tests.Server;

public sealed class ConfigUploaderTests
{
    private static readonly string Configs = Path.Combine(FolderSource.FindBuiltIn(), "configs");

    [Fact]
    public async Task GamesGetWhatTheOperatorHasSent()
    {
        using DataFolder folder = new();
        using GameServer server = new(folder.Path, "key", 41900, "secret");
        Assert.True(await ConfigUploader.Upload(new(server.Address), "key", "secret", Configs, static _ => { }));
        using HttpClient game = new();
        foreach (string name in ConfigUploader.LoadConfigs)
            Assert.Equal(File.ReadAllText(Path.Combine(Configs, $"{name}.json")), CompressData.UnZip(await game.GetByteArrayAsync($"{server.Address}loadConfig?name={name}&key=key")));
        Assert.False(await ConfigUploader.Upload(new(server.Address), "another key", "secret", Configs, static _ => { }));
        Assert.False(await ConfigUploader.Upload(new(server.Address), "key", "another secret", Configs, static _ => { }));
    }

    [Fact]
    public async Task TheSecretLeavesTheMachineOnlyByHttps() =>
        await Assert.ThrowsAsync<ArgumentException>(static () => ConfigUploader.Upload(new("http://example.com/"), "key", "secret", Configs, static _ => { }));
}
