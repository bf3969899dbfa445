using System.Text;
using Quarrowfall.Check;
using Quarrowfall.Check.Rules;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Hosting;
using Quarrowfall.Engine.Text;
using Quarrowfall.Kit.Storage;
using Quests;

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
            ["town/objects/b_hermitage.xml"] = """
                <object>
                  <MapObject columns="4" rows="4" />
                  <object name="level1" active="false"><MapObjectLevel citizens="RubyMaster" /><TownPicture sprite="town/tavern_1" /></object>
                </object>
                """,
            ["configs/default_quests.json"] = """
                {"quest": [{"id": "loc00", "cols": 2, "rows": 1, "quests": [
                  {"id": "loc00q01", "rc": 0},
                  {"id": "loc00q02", "rc": 1024},
                  {"id": "loc00q03", "rc": 2},
                  {"id": "loc00q03", "rc": 2048}
                ]}, {"id": "loc01", "cols": 2, "rows": 1, "quests": [
                  {"id": "loc01q01", "rc": 0},
                  {"id": "loc01q02", "puzzlePiece": false}
                ]}]}
                """,
            ["configs/default_finisher.json"] = """{"Items": [{"_finisherId": "fin01", "_character": 77}]}""",
            ["configs/ultimate_events.json"] = """{"Items": [{"_eventId": "fair", "_repeatDays": 7, "_repeatDays": 14}]}""",
            ["configs/CfgWinCounterEvent.json"] = """{"calendar": {"first": "1/8/2024", "days": 5, "repeatDays": 14}}""",

            // What can't be read mustn't keep any rule from going on.
            ["town/objects/b_open.xml"] = """
                <object>
                  <MapObject columns="4" rows="4">
                </object>
                """,
            ["town/objects/b_narrow.xml"] = """
                <object>
                  <MapObject colums="4" rows="4" />
                </object>
                """,
            ["SarvikMatch3Levels/empty.json"] = "",
        });
        string mistakes = string.Join('\n', Checker.Run());
        Assert.Contains("there is no \"b_tavren\"", mistakes);
        Assert.Contains("\"b_bakery\" stands on the ground of \"b_tavern\"", mistakes);
        Assert.Contains("RubyMaster lives here, but nobody sees him", mistakes);
        Assert.Contains("2 quests are called loc00q03", mistakes);
        Assert.Contains("loc00q02 pays the same piece of the picture as loc00q01", mistakes);
        Assert.Contains("the piece of loc00q03 lies beside the picture", mistakes);
        Assert.Contains("loc01 has 2 pieces, and its quests pay only 1", mistakes);
        Assert.Contains("nobody comes to loc01q02", mistakes);
        Assert.Contains("77 is no CitizenName", mistakes);
        Assert.Contains("Duplicate property '_repeatDays'", mistakes);
        Assert.Contains("\"1/8/2024\" is no time", mistakes);
        Assert.Contains("town/objects/b_open.xml can't be read: The 'MapObject' start tag on line 2", mistakes);
        Assert.Contains("town/objects/b_narrow.xml(2): MapObject, colums", mistakes);
        Assert.Contains("resources/SarvikMatch3Levels/empty.json(1): ", mistakes);
        Assert.DoesNotContain("can't go on", mistakes);
    }

    [Fact]
    public void ACommaTooManyIsNamedWhereItStandsAndOnlyOnce()
    {
        Resources.AddBuiltIn();
        using DataFolder resources = new();
        Write(resources, "animations/comma.xml", """
            <animatorController>
              <state name="Open">
                <clip><track of="scale" keys="0 0 0, 0.2 1 1," /></clip>
              </state>
            </animatorController>
            """);
        foreach (string window in (string[])["first", "second"])
            Write(resources, $"Windows/{window}.xml", """<object><animator use="animations/comma" /></object>""");
        FolderSource source = new(resources.Path);
        Resources.AddSource(source);
        try
        {
            Assert.Equal(["""resources/animations/comma.xml(3): comma, Open: in "0 0 0, 0.2 1 1,": there is a comma too many"""], new TemplatesRule(new(resources.Path)).Check().Distinct());
        }
        finally
        {
            Resources.RemoveSource(source);
        }
    }

    /// <summary>The brackets at the end are missing: what stands before them counts all the same.</summary>
    [Fact]
    public void WhatAConfigurationNamesIsThere()
    {
        using DataFolder resources = new();
        using HeadlessHost host = new(resources.Path);
        Write(resources, "configs/names.json", """
            {"data": [
              {"buildingId": "d_well", "_levelName": "fair_1", "titleId": "okey", "_titleText": "Merry Christmas!", "iconId": "town/flowerpot", "decorid": ""}, // "decorid": "none"
              {"buildingId": "d_wall"},
              {"buildingID": "D_well"},
              {"decorid": "b_wall"},
              {"mapObject": "wall"},
              {"_decorationId": "d_wall_2"},
              {"_levelName": "fair_0"},
              {"localization": "say_1"}, {"taskLocalization": "say_2"},
              {"titleId": "say_3", "infoId": "say_4"},
              {"_titleText": "say_5", "_headlineText": "say_6", "_descriptionText": "say_7"},
              {"_eventId": "feast", "_resourceId": "fair", "_startQuestId": "loc00q01", "_levelRewardLutBox": "pocket"}, {"id": "loc00q01", "LutBoxName": "pocket"}, {"_finisherId": "fin01", "rqi": "fin01"},
              {"_eventId": "night", "_resourceId": "night", "_startQuestId": "loc00q00", "rqi": "loc00q99"},
              {"_eventId": "feast", "_dependencyEvent": "feats", "_levelRewardLutBox": "basket"},
              {"_localizationDialogId": "say_8", "spriteName": "icon_dusk", "name": "treet", "cutscene": "loc99"},
              {"iconId": "flowerpot"
            """);
        Write(resources, "configs/LinkNodesIcon1.json", """
            [
              {"id": "oven", "interval": 0},
              {"id": "owen", "interval": 3}
            ]
            """);
        ResourceFiles files = new(resources.Path);
        Assert.Equal(
            [
                "resources/configs/LinkNodesIcon1.json(3): there is no product \"owen\"",
                "resources/configs/names.json(10): there is no text for \"say_3\"",
                "resources/configs/names.json(10): there is no text for \"say_4\"",
                "resources/configs/names.json(11): there is no text for \"say_5\"",
                "resources/configs/names.json(11): there is no text for \"say_6\"",
                "resources/configs/names.json(11): there is no text for \"say_7\"",
                "resources/configs/names.json(13): there is no picture ui/icon_event_… for \"night\"",
                "resources/configs/names.json(13): there is no quest or chapter \"loc00q00\"",
                "resources/configs/names.json(13): there is no quest or chapter \"loc00q99\"",
                "resources/configs/names.json(14): nobody comes to this \"feast\", because there is another one at resources/configs/names.json(12)",
                "resources/configs/names.json(14): there is no box \"basket\"",
                "resources/configs/names.json(14): there is no event \"feats\"",
                "resources/configs/names.json(15): there is no comic \"loc99\"",
                "resources/configs/names.json(15): there is no picture ui/… for \"icon_dusk\"",
                "resources/configs/names.json(15): there is no text for \"say_8\"",
                "resources/configs/names.json(15): there is no text or picture store/… for \"treet\"",
                "resources/configs/names.json(16): there is no picture \"flowerpot\"",
                "resources/configs/names.json(3): there is no thing of the town \"d_wall\"",
                "resources/configs/names.json(4): there is no thing of the town \"D_well\"",
                "resources/configs/names.json(5): there is no thing of the town \"b_wall\"",
                "resources/configs/names.json(6): there is no thing of the town \"wall\"",
                "resources/configs/names.json(7): there is no thing of the town \"d_wall_2\"",
                "resources/configs/names.json(8): there is no level \"fair_0\"",
                "resources/configs/names.json(9): there is no text for \"say_1\"",
                "resources/configs/names.json(9): there is no text for \"say_2\"",
            ],
            new ConfigurationNamesRule(files).Check().Concat(new OffersRule(files).Check()).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void FilesThatDifferOnlyInCaseAreNamed() => Assert.Equal(
        ["resources/board/chain.xml(1): on Windows and Macs this is the same file as board/Chain.xml"],
        new FileNamesRule(["board/Chain.xml", "board/chain.svg", "board/chain.xml", "town/chain.xml"]).Check());

    [Fact]
    public void ATableOfTextsIsWrittenInUtf8AndHoldsSomething()
    {
        using DataFolder resources = new();
        Write(resources, "texts/hud.csv", "term,en,ru-RU\nyes,Yes,Да\n");
        Write(resources, "texts/old.csv", "term,en,de-DE\nyes,Yes,Ja\nback,Back,Zur\u00FCck\n", Encoding.Latin1);
        Write(resources, "texts/wide.csv", "term,en,ru-RU\nyes,Yes,Да\n", Encoding.Unicode);
        Write(resources, "texts/none.csv", "");
        ResourceFiles files = new(resources.Path);
        Assert.Equal(["resources/texts/old.csv(3): this isn't written in UTF-8", "resources/texts/wide.csv(1): this isn't written in UTF-8"], new TextTablesRule(files).Check());
        Assert.Equal(["resources/texts/none.csv(1): this file is empty"], new EmptyFilesRule(files).Check());
    }

    [Theory]
    [InlineData("""title.Term = isAlone ? "okey" : "okay";""")]
    [InlineData("""MessageBox.Show(new("error_title", "okay"));""")]
    [InlineData("""MessageBox.Show(new("error_title", "error_internal") { Answers = [new("okey"), new("okay", Leave)] });""")]
    public void AMisspeltTermInTheCodeIsNamed(string line)
    {
        Resources.AddBuiltIn();
        string resources = FolderSource.FindBuiltIn();
        using DataFolder sources = new();
        Directory.CreateDirectory(Path.Combine(sources.Path, "Town"));
        foreach (string name in (string[])["Message.cs", "MessageBox.cs"])
            File.Copy(Path.Combine(resources, "../src/Kit/Messages", name), Path.Combine(sources.Path, "Town", name));
        File.WriteAllText(Path.Combine(sources.Path, "Town/Question.cs"), $"class Question {{ void Ask() {{ {line} }} }}");
        Assert.Equal(
            Localization.Languages.Select(static language => $"src/Town/Question.cs(1): there is no text in {language} for \"okay\""),
            new TermsRule(new(sources.Path), new(resources)).Check());
    }

    /// <summary>Numbers may come in another order, and a text may go over several lines.</summary>
    [Fact]
    public void AMistakeInALineOfTextsIsNamed()
    {
        using DataFolder resources = new();
        Directory.CreateDirectory(Path.Combine(resources.Path, "texts"));
        File.WriteAllText(Path.Combine(resources.Path, "texts/hud.csv"), """
            term,en,ru-RU,zh-CN,note
            report,"Level {0},
            device {1}","{1}: {0}",{0},
            level,Level {0},Уровень,第{1}关,{0} is a number
            offer_discount,−{0}%,− %,{1}折,
            day,Day {0},"День {0},第{0}天,
            no,"No, never",Нет,不,
            well,Well, yes,Ну да,好吧,
            so,So, then,Итак,那么
            level,Stage,Этап,关,
            """);
        Assert.Equal(
            [
                "resources/texts/hud.csv(2): \"report\" has {0}, {1} in en, and {0} in zh-CN",
                "resources/texts/hud.csv(4): \"level\" has {0} in en, and nothing in ru-RU",
                "resources/texts/hud.csv(4): \"level\" has {0} in en, and {1} in zh-CN",
                "resources/texts/hud.csv(5): \"offer_discount\" has {0} in en, and nothing in ru-RU",
                "resources/texts/hud.csv(6): the quotes don't match",
                "resources/texts/hud.csv(8): \"well\" has a comma too many; a text with a comma needs quotes around it",
                "resources/texts/hud.csv(9): \"so\" has a comma too many; a text with a comma needs quotes around it",
                "resources/texts/hud.csv(10): the term \"level\" stands in the texts twice",
            ],
            new TextLinesRule(new(resources.Path)).Check());
    }

    [Fact]
    public void AnEnumInAConfigurationNeedsItsNumbers()
    {
        using DataFolder sources = new();
        Directory.CreateDirectory(Path.Combine(sources.Path, "Town"));
        File.WriteAllText(Path.Combine(sources.Path, "Town/DialogMessage.cs"), """
            namespace Quests;
            public sealed record DialogMessage
            {
                public enum MessageEmotion
                {
                    Narrative = 0,
                    Surprise,
                    Exclamation = 1,
                }
            }
            """);
        ConfigReader.Read<DialogMessage>("{}");
        Assert.Equal(["src/Town/DialogMessage.cs(7): MessageEmotion stands in data files, so Surprise needs its number"], new EnumNumbersRule(new SourceNames(sources.Path)).Check());
    }

    private static void Write(DataFolder folder, string file, string text, Encoding? encoding = null)
    {
        string path = Path.Combine(folder.Path, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text, encoding ?? new UTF8Encoding(false));
    }
}
