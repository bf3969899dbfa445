using System.Diagnostics;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Town.Tests.Start;

/// <summary>The program itself, where it can't begin. Without a screen it doesn't matter who else plays.</summary>
public sealed class ProgramTests
{
    [Theory]
    [InlineData("nowhere", "no_screen")]
    [InlineData("dummy", "already_open")]
    public void WhoeverCantPlayReadsWhyInTwoLines(string screen, string reason)
    {
        using DataFolder folder = new();
        using FolderLock played = new(folder.Path);

        // The number is what a Mac may add.
        using Process game = Process.Start(new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Quarrowfall.dll"), "-psn_0_1234567", folder.Path])
        {
            Environment = { ["SDL_VIDEO_DRIVER"] = screen },
            RedirectStandardError = true,
        })!;
        if (!game.WaitForExit(TimeSpan.FromMinutes(1)))
            game.Kill();
        string said = game.StandardError.ReadToEnd();
        Assert.Equal(1, game.ExitCode);
        Resources.AddBuiltIn();
        Assert.True(Localization.IsTextOf(reason, said.Split(": ")[0]), said);
        Assert.InRange(said.TrimEnd().Split('\n').Length, 1, 2);
    }
}
