using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Tests.Text;

public class RichTextTests
{
    public RichTextTests() => _ = new World();

    private static string Shown(string text, bool plain = false)
    {
        Label label = new SceneObject("label").Add<Label>();
        label.Plain = plain;
        label.Text = text;
        return string.Concat(label.Characters.Select(character => character.Value));
    }

    [Theory]
    [InlineData("<color=red>5</color> left", "5 left")]
    [InlineData("<color=white><size=30><material=heading><b>go</color></size></material></b>!", "go!")]
    [InlineData("[FFcc00]12[-] levels", "12 levels")]
    [InlineData("take <sprite=0>3", "take \uFFFC3")]
    [InlineData("an open <b>tag", "an open tag")]
    // What isn't a whole and known tag stands as it is.
    [InlineData("1 < 2 > 0", "1 < 2 > 0")]
    [InlineData("<colour=red>5", "<colour=red>5")]
    [InlineData("<color=reddish>5</color>", "<color=reddish>5</color>")]
    [InlineData("<size=big> <size=", "<size=big> <size=")]
    [InlineData("</b> [-] [cc00] [12345g]", "</b> [-] [cc00] [12345g]")]
    public void TagsAreReadAndAllElseIsShown(string text, string shown) => Assert.Equal(shown, Shown(text));

    [Theory]
    [InlineData("<b>Bob</b>")]
    [InlineData("[FFcc00]Bob[-]")]
    [InlineData("Bob</color><sprite=0>")]
    public void NamesThatPlayersTypeAreNeverTags(string name)
    {
        Assert.Equal(name, Shown(name, plain: true));
        Assert.Equal($"Hello {name}, hello", Shown($"<color=red>Hello {RichText.Escape(name)}, hello</color>"));
    }
}
