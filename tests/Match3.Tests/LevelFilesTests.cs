using System.Text.RegularExpressions;
using MatchGame;
using Quarrowfall.Engine.Assets;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

public class LevelFilesTests
{
    private const string Folder = "SarvikMatch3Levels/";

    /// <summary>Levels of this name show one family of elements each and belong to no quest.</summary>
    private const string TestLevel = "test_";

    [Fact]
    public void EveryLevelLoadsAndIsPlayedSomewhere()
    {
        using BoardStage stage = new("rgb");
        string quests = Resources.Load<string>("configs/default_quests")!, events = Resources.Load<string>("configs/ultimate_events")!, rounds = Resources.Load<string>("configs/default_finisher")!;
        string[] levels = [.. Resources.List<string>(Folder).Select(static path => path[Folder.Length..])];
        string[] played = [.. LevelsIn(quests + events + rounds).Distinct().Order(StringComparer.Ordinal)];

        Assert.Equal(played, levels.Where(name => !name.StartsWith(TestLevel, StringComparison.Ordinal) && !IsOfChapterToCome(name, quests)));
        foreach (string name in levels)
            Assert.True(BoardStage.Board.LoadLevel(name) && stage.Faults.Count == 0, $"{name}: {string.Join(", ", stage.Faults)}");
    }

    /// <summary>Levels are made before the chapter that plays them.</summary>
    private static bool IsOfChapterToCome(string level, string quests) => level.StartsWith("loc", StringComparison.Ordinal) && !quests.Contains($"\"{level[..5]}q", StringComparison.Ordinal);

    private static IEnumerable<string> LevelsIn(string config) => Regex.Matches(config, "\"([a-z0-9]+_[0-9]+)\"").Select(static name => name.Groups[1].Value);

    [Fact]
    public void ThePlayerMeetsEveryKindOfElement()
    {
        Resources.AddBuiltIn();
        HashSet<ElementType> met = [];
        foreach (string path in Resources.List<string>(Folder + "loc"))
        {
            GameFieldDescription level = LevelReader.Read(Resources.Load<string>(path)!);
            met.UnionWith(level.m_Elements!.SelectMany(static element => (ElementType[])[element.m_type, element.m_storedType]));
            if (level.m_Ice is { Length: > 0 })
                met.Add(ElementType.Ice);
        }
        foreach (ElementType kind in Enum.GetValues<ElementType>())
            Assert.True(met.Contains(kind), $"The player meets no {kind}: put one into a level of the story.");
    }
}
