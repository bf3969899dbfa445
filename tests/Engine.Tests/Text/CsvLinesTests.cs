using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Tests.Text;

public class CsvLinesTests
{
    /// <summary>A translator's slip costs one text and not the rest of the file, and the line that is told is where it stands.</summary>
    [Fact]
    public void QuotesMayHoldAnythingAndAWrongOneCostsItsLineOnly()
    {
        CsvLines lines = new("term,en\r\n\r\na,\"one, \"\"two\"\"\nthree\",\nb,\"open\nc,d\n");
        Assert.Equal(["term", "en"], lines.Read());
        Assert.Equal(["a", "one, \"two\"\nthree", ""], lines.Read());
        Assert.Equal(3, lines.Number);
        Assert.Throws<FormatException>(lines.Read);
        Assert.Equal(5, lines.Number);
        Assert.Equal(["c", "d"], lines.Read());
        Assert.Null(lines.Read());
    }
}
