using Quarrowfall.Check;
using Quarrowfall.Engine.Assets;

namespace Quarrowfall.Town.Tests.DevTools;

public class DataTests
{
    [Fact]
    public void TheDataFilesFitTogether()
    {
        string[] mistakes = [.. Checker.Run()];
        Assert.True(mistakes.Length == 0, string.Join('\n', mistakes));
    }

    [Fact]
    public void AMistakeInAFileIsNamedWithItsLine()
    {
        Resources.AddBuiltIn();
        using MemoryAssets wrong = new(new()
        {
            ["town/plan.xml"] = """
                <TownPlan>
                  <things>
                    <item id="b_tavern" at="40 40" />
                    <item id="b_tavren" at="50 50" />
                    <item id="b_bakery" at="41 41" />
                  </things>
                </TownPlan>
                """,
        });
        string mistakes = string.Join('\n', Checker.Run());
        Assert.Contains("there is no \"b_tavren\"", mistakes);
        Assert.Contains("\"b_bakery\" stands on the ground of \"b_tavern\"", mistakes);
    }
}
