using Quarrowfall.Engine.Hosting;
using SDL;

namespace Quarrowfall.Engine.Tests.Hosting;

public sealed class WindowPlaceTests
{
    [Theory]
    [InlineData("100 50 800 600", true, "100 50 800 600")]
    [InlineData("2500 900 800 600", true, "1120 480 800 600")] // the second display has gone
    [InlineData("-300 -20 800 600", true, "0 0 800 600")]
    [InlineData("0 0 3840 2160", true, "0 0 1920 1080")]
    [InlineData("0 0 1334 750", false, "293 165 1334 750")]
    public void AWindowOpensWhollyOnTheDisplay(string area, bool keepsPlace, string expected)
    {
        SDL_Rect fitted = WindowPlace.Fit(Rect(area), Rect("0 0 1920 1080"), keepsPlace);
        Assert.Equal(expected, $"{fitted.x} {fitted.y} {fitted.w} {fitted.h}");
    }

    private static SDL_Rect Rect(string text)
    {
        int[] numbers = [.. text.Split(' ').Select(int.Parse)];
        return new() { x = numbers[0], y = numbers[1], w = numbers[2], h = numbers[3] };
    }
}
