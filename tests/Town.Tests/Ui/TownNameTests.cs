using Quarrowfall.Engine.Assets;
using Quarrowfall.Town.Ui.Names;

namespace Quarrowfall.Town.Tests.Ui;

public sealed class TownNameTests
{
    /// <summary>The words that no name may hold stand in a file of the game.</summary>
    public TownNameTests() => Resources.AddBuiltIn();

    [Theory]
    [InlineData("Oak7 dale!", "Oakdale", "")]
    [InlineData("Oak", "Oak", "enter_name_alert")]
    [InlineData("Дубрава", "Дубрава", "")]
    [InlineData("Köln", "Köln", "")]
    [InlineData("Київ", "Київ", "")]
    [InlineData("Oakдол", "Oakдол", "name_one_script")]
    [InlineData("Kиїв", "Kиїв", "name_one_script")]
    [InlineData("镇", "镇", "enter_name_alert")]
    [InlineData("橡树镇", "橡树镇", "")]
    [InlineData("一二三四五六七", "一二三四五六", "enter_name_max_length_name_alert")]
    [InlineData("Abcdefghijklmno", "Abcdefghijkl", "enter_name_max_length_name_alert")]
    [InlineData("Idiotville", "Idiotville", "alert_sensitive_word")]
    public void ANameIsCleanedAndJudged(string typed, string name, string alert)
    {
        using GameRun run = new();
        Assert.Equal(name, TownName.Clean(typed));
        Assert.Equal((alert, alert is "" or "enter_name_max_length_name_alert"), (TownName.Check(name).AlertTerm, TownName.Check(name).IsAccepted));
    }
}
