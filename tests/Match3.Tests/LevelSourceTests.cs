using MatchGame;
using Quarrowfall.Engine.Hosting;

namespace Quarrowfall.Match3.Tests;

public class LevelSourceTests
{
    private const string Level = "loc00q01_1";

    [Fact]
    public void ATestLevelWinsUnlessItIsBroken()
    {
        using BoardStage stage = new("rgb");
        string folder = Directory.CreateDirectory(Path.Combine(Device.DataFolder, "ab_testing_LEVELs")).FullName, file = Path.Combine(folder, $"{Level}.json");
        File.WriteAllText(file, """{ "m_Cells": [] }""");
        Assert.True(BoardStage.Board.LoadLevel(Level));
        Assert.Equal(Level, GameControllerBase.Instance.m_levelID);
        Assert.Contains("missing", Assert.Single(stage.Faults));

        File.Copy(Path.Combine(Quarrowfall.Engine.Assets.FolderSource.FindBuiltIn(), "SarvikMatch3Levels", $"{Level}.json"), file, overwrite: true);
        Assert.True(BoardStage.Board.LoadLevel(Level));
        Assert.Equal($"{Level}.json", GameControllerBase.Instance.m_levelID);
    }

    [Theory]
    [InlineData("no such level")]
    [InlineData("../ab_testing_LEVELs/secret")]
    [InlineData("/etc/hostname")]
    public void WhatIsNoLevelLeavesTheBoardAsItWas(string name)
    {
        using BoardStage stage = new("rgb");
        Directory.CreateDirectory(Path.Combine(Device.DataFolder, "ab_testing_LEVELs"));
        File.WriteAllText(Path.Combine(Device.DataFolder, "ab_testing_LEVELs", "secret.json"), "{}");
        Assert.False(BoardStage.Board.LoadLevel(name));
        Assert.Contains("can't find level", Assert.Single(stage.Faults));
        Assert.Equal("rgb", BoardStage.Draw());
    }
}
