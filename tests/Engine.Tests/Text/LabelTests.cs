using System.Numerics;
using Quarrowfall.Engine.Maths;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Tests.Text;

public class LabelTests
{
    public LabelTests() => _ = new World();

    private static Label Make(string text, float width = 0, float height = 0)
    {
        SceneObject made = new("label");
        made.Node.UseRect().Size = new(width, height);
        Label label = made.Add<Label>();
        label.Text = text;
        return label;
    }

    private static string[] Lines(Label label) =>
        [.. label.Characters.GroupBy(character => character.Line).Select(line => string.Concat(line.Select(character => character.Value)).Trim())];

    [Fact]
    public void LinesBreakBetweenWordsAndBetweenChineseCharacters()
    {
        Label label = Make("Match three stones to open the old gate", 180, 400);
        Assert.InRange(label.LineCount, 2, 4);
        Assert.Equal("Match three stones to open the old gate", string.Join(' ', Lines(label)));

        // No line begins with a comma or full stop.
        label.Text = "把三块石头连在一起，打开古老的大门。然后，修好它。";
        for (int width = 60; width < 300; width += 7)
        {
            label.Node.Rect!.Width = width;
            Assert.True(label.LineCount > 1);
            Assert.DoesNotContain(Lines(label), line => line[0] is '，' or '。');
        }
    }

    [Fact]
    public void AShortEndingAndADashStayWithTheirWord()
    {
        Label label = Make("Посередине дыра. У кого-то соскользнули ножницы. Соберём все — узнаем.", 0, 400);
        for (int width = 120; width < 300; width += 3)
        {
            label.Node.Rect!.Width = width;
            Assert.Contains(Lines(label), static line => line.Contains("кого-то", StringComparison.Ordinal));
            Assert.Contains(Lines(label), static line => line.Contains("все —", StringComparison.Ordinal));
        }
    }

    [Fact]
    public void NoWordStandsAloneBelowCentredLines()
    {
        const string text = "A town that wakes up deserves a name of its own.";
        Label label = Make(text, Make(text).Measure().X - 20, 400);
        Assert.Equal(["A town that wakes up", "deserves a name of its own."], Lines(label));
        label.Align = TextAlign.Left;
        Assert.Equal(["A town that wakes up deserves a name of its", "own."], Lines(label));
    }

    [Fact]
    public void TheEmptyHalfOfAChineseSignMovesNoLineFromItsMiddle()
    {
        float character = Make("过").TextBounds.Width;
        Label label = Make("过关啦！\n太好了。 \n（真棒）", 400, 200);
        label.Align = TextAlign.Center;
        Assert.Equal([-1.75f, -1.75f, -1.75f], label.Characters.GroupBy(static sign => sign.Line).Select(line => MathF.Round(line.First().Left.X / character, 2)));

        // In the middle of a line it is as wide as any other, also of one that ended with it before it was cut.
        label.Text = "好，好。好";
        Assert.Equal(5 * character, label.TextBounds.Width, 0.01f);
        (label.MaxLines, label.Fit, label.Node.Rect!.Width) = (1, false, 4.5f * character);
        Assert.Equal(["好，好"], Lines(label));
        Assert.Equal(0, label.TextBounds.Center.X, 0.01f);
    }

    /// <summary>Whoever makes room for a text by its measure gets it as it was measured.</summary>
    [Theory]
    [InlineData("三颗宝石连在一起，就会消失。")]
    [InlineData("他说：「太好了！」 ")]
    [InlineData("（快来看！）\n修好了？")]
    public void ATextFitsIntoTheWidthThatItTakes(string text)
    {
        Label label = Make(text, Make(text).Measure().X, 400);
        Assert.Equal((label.Measure(), text.Count(static character => character == '\n') + 1), (label.TextBounds.Size, label.LineCount));
    }

    [Fact]
    public void TextIsMadeSmallerUntilItFits()
    {
        Label label = Make("Restore the enchanted bakery", 150, 20);
        Assert.Equal(1, label.LineCount);
        Assert.InRange(label.TextBounds.Width, 75, 150);

        // A word is rather made smaller than cut, and what doesn't need to shrink stays.
        label.Text = "Verschönerungsverein";
        Assert.Equal(1, label.LineCount);
        label.Text = "Bakery";
        Assert.Equal(label.Measure(), label.TextBounds.Size);
        label.Text = "Restore the enchanted bakery";
        label.Fit = false;
        Assert.Equal(label.Measure(150), label.TextBounds.Size);
    }

    [Fact]
    public void VeryLongTextKeepsItsSize()
    {
        Label label = Make(string.Concat(Enumerable.Repeat("ten chars.\n", 100)) + string.Concat(Enumerable.Repeat("all on one line ", 600)), 500, 10);
        label.Fit = false;
        Assert.Equal(10700, label.Characters.Count);
        Assert.Equal(label.Measure(500), label.TextBounds.Size);
        Assert.InRange(label.LineCount, 200, 400);
    }

    [Fact]
    public void FurtherLinesAreLeftOut()
    {
        Label label = Make("one two three four five six seven eight nine ten", 100, 30);
        (label.MaxLines, label.Fit) = (2, false);
        Assert.Equal(2, label.LineCount);
        Assert.StartsWith("one two", Lines(label)[0]);
        Assert.InRange(label.Characters.Count, 10, 25);
        Assert.InRange(label.TextBounds.Width, 50, 100);

        // Of a text that begins with an empty line, nothing else is left.
        (label.MaxLines, label.Text) = (1, "\none");
        Assert.Equal(Make("…").TextBounds.Width, label.TextBounds.Width);
        Assert.Empty(label.Characters);
    }

    [Theory]
    [InlineData(TextAlign.Center, 0, 0)]
    [InlineData(TextAlign.Left | TextAlign.Top, -1, 1)]
    [InlineData(TextAlign.Right | TextAlign.Bottom, 1, -1)]
    public void TextStandsWhereItIsAligned(TextAlign align, int x, int y)
    {
        Label label = Make("Start", 300, 100);
        label.Align = align;
        Rect text = label.TextBounds, area = label.Node.Rect!.Local;
        Vector2 free = (area.Size - text.Size) / 2;
        Assert.Equal(free.X * x, text.Center.X, 0.01f);
        Assert.Equal(free.Y * y, text.Center.Y, 0.01f);
    }

    [Fact]
    public void CharactersTellWhereTheyStand()
    {
        Label label = Make("I [<sprite=0>3] 😀 iW");
        IReadOnlyList<TextCharacter> characters = label.Characters;

        // A picture counts as one character; a blank and the second half of an emoji are invisible.
        Assert.Equal("I [\uFFFC3] 😀 iW", string.Concat(characters.Select(character => character.Value)));
        Assert.Equal([1, 6, 8, 9], Enumerable.Range(0, characters.Count).Where(i => !characters[i].IsVisible));
        for (int i = 1; i < characters.Count; i++)
            Assert.Equal(characters[i - 1].Right.X, characters[i].Left.X, 0.01f);
        Assert.True(characters[^1].Right.X - characters[^1].Left.X > 2 * (characters[^2].Right.X - characters[^2].Left.X));
        Assert.Equal(label.TextBounds.Width, characters[^1].Right.X - characters[0].Left.X, 0.01f);

        // In the town the same text is a hundredth as large: its node counts in world units.
        Label inTown = new SceneObject("sign").Add<Label>();
        inTown.Text = label.Text;
        Assert.Equal(label.TextBounds.Width / 100, inTown.TextBounds.Width, 0.001f);
    }

    [Fact]
    public void SizeTagsAreKeptAndMixedLinesShareTheirBase()
    {
        Label label = Make("a<size=40>a</size>");
        Assert.Equal(2, (label.Characters[1].TopRight.Y - label.Characters[1].BottomLeft.Y) / (label.Characters[0].TopRight.Y - label.Characters[0].BottomLeft.Y), 0.01f);
        Assert.True(label.Characters[1].BottomLeft.Y < label.Characters[0].BottomLeft.Y);
    }

    [Fact]
    public void WhatALabelSetsItselfStaysWhenItsStyleChanges()
    {
        Label label = Make("12");
        label.Size = 30;
        label.Style = "number";
        TextStyle number = TextStyles.Find("number"), few = TextStyles.Find("not enough");
        Assert.Equal((30, number.Color, number.OutlineColor), (label.Size, label.Color, label.OutlineColor));

        Label copy = label.Object.Clone().Get<Label>()!;
        copy.Style = "not enough";
        Assert.NotEqual(number.OutlineColor, few.OutlineColor);
        Assert.Equal((30, few.Color, few.OutlineColor), (copy.Size, copy.Color, copy.OutlineColor));
    }
}
