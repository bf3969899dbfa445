using Game;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Storage;
using Quarrowfall.Kit.Windows;

namespace Quarrowfall.Town.Tests.Ui;

public sealed class SettingsTests : IDisposable
{
    private readonly DataFolder folder = new();
    private HeadlessHost host;

    public SettingsTests()
    {
        Device.Language = "ru-RU";
        host = Start();
    }

    public void Dispose()
    {
        Device.Language = "";
        Localization.Language = "en";
        host.Dispose();
        folder.Dispose();
    }

    private HeadlessHost Start()
    {
        host?.Dispose();
        HeadlessHost started = new(folder.Path);
        SceneLoader.Load("game");
        started.Step();
        return started;
    }

    private SceneObject OpenSettings()
    {
        WindowAnimationController window = DialogsManager.GetWindowFSMLumoUI("SarvikSettingsWindow");
        window.Show();
        host.Run(0.5);
        return window.Object;
    }

    [Fact]
    public void WhatThePlayerChoosesStays()
    {
        Assert.Equal("ru-RU", Localization.Language);
        SceneObject settings = OpenSettings();
        settings.FindDeep("lang_zh")!.Get<Button>()!.Press();
        settings.FindDeep("music_switch")!.Get<Toggle>()!.IsOn = false;
        Assert.Equal(("zh-CN", true, false), (Localization.Language, SoundController.IsMusicMuted, SoundController.IsSfxMuted));

        host = Start();
        settings = OpenSettings();
        Assert.Equal(("zh-CN", false, true), (
            Localization.Language, settings.FindDeep("music_switch")!.Get<Toggle>()!.IsOn, settings.FindDeep("sound_switch")!.Get<Toggle>()!.IsOn));

        // Each of the two switches what stands beside it.
        foreach (string one in (string[])["music_switch", "sound_switch"])
            settings.FindDeep(one)!.Get<Toggle>()!.Press();
        Assert.Equal((false, true), (Sound.IsMusicMuted, Sound.AreEffectsMuted));
    }

    [Theory]
    [InlineData("my-store", "")]
    [InlineData("OPPO-cn", "555 0100")]
    [InlineData("vivo", "555 0100")]
    public void SomeChannelsShowANumberToCall(string channel, string shown)
    {
        File.WriteAllText(Path.Combine(folder.Path, "services.json"), $$"""{"channel": "{{channel}}", "phone": "555 0100"}""");
        host = Start();
        Assert.Equal(shown, OpenSettings().FindDeep("phone")!.Get<Label>()!.Text);
    }

    [Fact]
    public void AllButtonsHaveRoomAtOnce()
    {
        SceneObject settings = OpenSettings();
        List<Node> ways = [.. settings.FindDeep("ways")!.Node.Children];
        ways.ForEach(static way => way.Object.SetActive(true));
        host.Run(0.1);
        Assert.DoesNotContain(ways, way => Array.Exists(["languages", "version"], other => OnScreen.PlaceOf(way).Overlaps(OnScreen.PlaceOf(settings.FindDeep(other)!.Node))));
    }
}
