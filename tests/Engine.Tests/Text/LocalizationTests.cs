using System.Text;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Logging;
using Quarrowfall.Engine.Scenes;
using Quarrowfall.Engine.Text;

namespace Quarrowfall.Engine.Tests.Text;

public sealed class LocalizationTests : IDisposable
{
    private readonly Table table = new("""
        term,en,ru-RU,zh-CN,de,note
        t_left,{0} left,Осталось {0},还剩{0},Noch {0},turns
        "t_step/1.10","Look, a ""star""!
        Tap it.",Смотри,看

        t_english,Only here,,
        """);

    private sealed class Table(string text, string name = "of_the_tests") : IAssetSource
    {
        public IEnumerable<string> Files => [$"texts/{name}.csv"];
        public byte[] Read(string file) => Encoding.UTF8.GetBytes(text);
    }

    public LocalizationTests()
    {
        _ = new World();
        Resources.AddSource(table);
        Localization.Reload();
        Localization.Language = "en";
    }

    public void Dispose()
    {
        Localization.Language = "en";
        Resources.RemoveSource(table);
        Localization.Reload();
    }

    [Fact]
    public void TermsAreTranslatedIntoTheChosenLanguage()
    {
        Assert.Equal("Look, a \"star\"!\nTap it.", Localization.Translate("t_step/1.10"));
        Localization.Language = "ru";
        Assert.Equal(("ru-RU", "Смотри"), (Localization.Language, Localization.Translate("t_step/1.10")));
        Localization.Language = "zh-TW";
        Assert.Equal(("zh-CN", "还剩{0}"), (Localization.Language, Localization.Translate("t_left")));
        Localization.Language = "xx";
        Assert.Equal("en", Localization.Language);
    }

    /// <summary>Configurations from a server name terms or say what they mean themselves.</summary>
    [Theory]
    [InlineData("t_english", "Only here")]
    [InlineData("A pile of coins", "A pile of coins")]
    [InlineData("", "")]
    [InlineData(null, "")]
    public void AFinishedTextIsShownAsItIs(string? given, string shown) => Assert.Equal(shown, Localization.TranslateOrShow(given));

    [Fact]
    public void MissingTermIsToldOnceAndShownInEnglish()
    {
        List<string> told = [];
        Log.Written += Note;
        Localization.Language = "ru-RU";
        Assert.False(Localization.Has("t_english"));
        Assert.Equal(("Only here", "Only here"), (Localization.Translate("t_english"), Localization.Translate("t_english")));
        Log.Written -= Note;
        Assert.Contains("t_english", Assert.Single(told));

        // The game's own tables know these languages wholly, so one forgotten line takes them from nobody. No player is led into one that has only begun.
        Assert.Equal(["en", "ru-RU", "zh-CN"], Localization.Languages);
        Assert.Equal(("ru-RU", "en"), (Localization.NearestOffered("ru-RU"), Localization.NearestOffered("de")));

        void Note(string message, string trace, LogKind kind) => told.Add(message);
    }

    [Fact]
    public void WhatAnOlderDownloadLacksIsReadAsItCameWithTheGame()
    {
        const string term = "match3.targets.descriptions.Chest.one";
        Localization.Language = "ru-RU";
        string text = Localization.Translate(term);
        Table older = new("term,en,ru-RU\nt_older,Older,Старше", "match3");
        Resources.AddSource(older);
        Localization.Reload();
        (bool, string, string) read = (Localization.Has(term), Localization.Translate(term), Localization.Translate("t_older"));
        Resources.RemoveSource(older);
        Assert.Equal((false, text, "Старше"), read);
    }

    [Fact]
    public void LabelFollowsTheLanguageUntilCodeSetsItsText()
    {
        Label label = new SceneObject("label").Add<Label>();
        label.OnTranslating = translation => string.Format(translation, 3);
        label.Term = "t_left";
        Assert.Equal("3 left", label.Text);

        // Whoever hears of the new language finds the labels changed.
        string? heard = null;
        Localization.LanguageChanged += Hear;
        Localization.Language = "zh-CN";
        Localization.LanguageChanged -= Hear;
        Assert.Equal("还剩3", heard);

        label.Text = "7";
        Localization.Language = "en";
        Assert.Equal("7", label.Text);

        // Finished texts are handed over as terms too, and nobody misses those.
        label.OnTranslating = null;
        Localization.Missing += Fail;
        label.Term = "12:30";
        Assert.Equal("12:30", label.Text);
        Localization.Missing -= Fail;

        void Hear() => heard = label.Text;
        static void Fail(string term) => Assert.Fail(term);
    }
}
