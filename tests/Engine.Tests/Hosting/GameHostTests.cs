using Quarrowfall.Engine.Graphics;
using Quarrowfall.Engine.Hosting;
using static SDL.SDL3;

namespace Quarrowfall.Engine.Tests.Hosting;

/// <summary>The real window, on a display that nobody sees.</summary>
public sealed class GameHostTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("quarrowfall-test-").FullName;
    private readonly float density = Device.PixelsAnInch;
    private readonly GameHost host;

    public GameHostTests()
    {
        Device.UseDataFolder(folder);
        Preferences.Set("window", "0 0 800 450");
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        host = new("Test");
    }

    public void Dispose()
    {
        host.Dispose();
        SDL_ResetHints();
        Screen.Size = Screen.ReferenceSize;
        Device.PixelsAnInch = density;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void TheScreenMayGoDark() => Assert.True(SDL_ScreenSaverEnabled());
}
