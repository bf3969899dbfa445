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

    [Theory]
    [InlineData("0 0 1920 1040", "174 78 1572 884")]
    [InlineData("0 0 1366 728", "36 0 1294 728")] // a small laptop: all of it
    [InlineData("1920 0 3840 2100", "2253 157 3174 1785")] // beside another display
    [InlineData("0 0 1080 1880", "0 636 1080 607")] // on end
    public void TheFirstWindowFillsMostOfTheDisplaysHeight(string room, string expected)
    {
        SDL_Rect display = Rect(room), first = WindowPlace.Fit(WindowPlace.FirstSize(display.h), display, keepsPlace: false);
        Assert.Equal(expected, $"{first.x} {first.y} {first.w} {first.h}");
    }

    private static SDL_Rect Rect(string text)
    {
        int[] numbers = [.. text.Split(' ').Select(int.Parse)];
        return new() { x = numbers[0], y = numbers[1], w = numbers[2], h = numbers[3] };
    }
}
