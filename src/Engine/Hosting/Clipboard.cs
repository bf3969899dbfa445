namespace Quarrowfall.Engine.Hosting;

public static class Clipboard
{
    public static string Text { get; set; } = "";
}
