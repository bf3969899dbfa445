using Game;
using MatchGame;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Ui;
using Quarrowfall.Kit.Windows;
using Quarrowfall.Town.LiveOps.Events;
using Quests;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Town.Tests.Quests;

/// <summary>What the player meets for the first time on the board, and what he is told about it.</summary>
public sealed class NoveltyTests : PlayedGame
{
    private static GameQuestsManager Story => GameQuestsSingleton.Instance.QuestsManager;

    /// <summary>In the story, and in a festival for whoever plays it as soon as it opens. What a lesson points at is explained.</summary>
    [Fact]
    public void WhateverIsNewIsExplainedWhereItComes()
    {
        Host.Run(4);
        List<string> unexplained = [];

        // What the player knows after each quest and festival.
        Dictionary<string, string[]> known = new() { [""] = [] };
        string last = "";
        foreach (PuzzleQuest quest in Story.Config.Quests)
        {
            Play(quest.Levels.Select(static level => level.ID), last, quest.ID);
            last = quest.ID;
        }
        foreach (GameEventModel festival in GameEventsConfig.Instance.Events.SelectMany(static known => (GameEventModel[])[known, known.Next(known.StartDate).ThisTime]))
            Play(festival.Levels, festival.DependencyEvent == "" ? festival.StartQuestId : festival.DependencyEvent, festival.EventId);
        Assert.True(unexplained.Count == 0, $"Nobody explains {string.Join(", ", unexplained)}.");

        void Play(IEnumerable<string> levels, string after, string chain)
        {
            HashSet<string> met = [.. known[after]];
            foreach (string name in levels)
            {
                GameFieldDescription level = LevelReader.Read(Resources.Load<string>($"SarvikMatch3Levels/{name}")!);
                ILookup<(int, int), string> things = ThingsOf(level);
                met.UnionWith(ExplainedIn(level, things));
                unexplained.AddRange(things.SelectMany(static cell => cell).Where(met.Add).Select(thing => $"{name}: {thing}"));
            }
            known[chain] = [.. met];
        }
    }

    /// <summary>By then the story has explained all that festivals show.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFestivalExplainsNothingAfterTheFirstChapter(bool isAfter)
    {
        StartInTown();
        if (isAfter)
        {
            State.Player.UsedQuests = new() { ["loc00"] = "1" };
            Story.LoadUsed();
        }
        Story.Events.StartLevel(GameEventsConfig.Instance.Events[0], "fair_3");
        Host.Run(6);
        DialogsManager.GetWindowFSMLumoUI("M3GameTaskWindow").Object.FindDeep("play")!.Get<Button>()!.Press();
        Host.Run(4);
        Assert.Equal((GameController.GameState.Playing, !isAfter), (GameControllerBase.Instance.State, GameControllerBase.TutorialController.Object.FindDeep("note")!.IsActive));
    }

    private static IEnumerable<string> ExplainedIn(GameFieldDescription level, ILookup<(int, int), string> things) => (level.m_Tutorial?.m_Steps ?? [])
        .SelectMany(static step => step.m_HighlightedCells ?? [])
        .SelectMany(cell => cell.m_CellType == HighlightedCellType.Charged ? [nameof(ElementType.Super)] : things[(cell.m_CellRow, cell.m_CellColumn)])
        .Concat(level.m_Tutorial?.m_Monitors is { Length: > 0 } ? [nameof(ElementType.StarBonus)] : []);

    /// <summary>All that the level shows, by its cells. What clocks strike isn't among it: their dials show it.</summary>
    private static ILookup<(int, int), string> ThingsOf(GameFieldDescription level)
    {
        // What falls in, and what is drawn for a surprise, has no cell yet.
        (int, int) later = (-1, -1);
        IEnumerable<((int, int) Cell, string Name)> things =
        [
            .. (level.m_Elements ?? []).SelectMany(static element => NamesOf(element).Select(name => ((element.m_Row, element.m_Column), name))),
            .. (level.m_Generators ?? []).SelectMany(static source => source.m_StepElements).SelectMany(static step => step.m_DropElements).SelectMany(static drop => NamesOf(drop.ToElement()))
                .Concat((level.m_RandomElements ?? []).SelectMany(static drawn => NamesOf(drawn.Description))).Select(name => (later, name)),
            .. (level.m_Cells ?? []).Where(static cell => cell.m_CarpetDescription is { m_Level: not CarpetModel.CarpetLevels.None }).Select(static cell => ((cell.m_row, cell.m_column), "carpet")),
            .. (level.m_Ice ?? []).Where(static ice => ice.m_Level != IceModel.IceLevels.Kill).Select(static ice => ((ice.m_row, ice.m_column), "ice")),
            .. (level.m_Chains ?? []).Select(static chain => ((chain.m_FirstElementRow, chain.m_FirstElementColumn), "chain")),
            .. (level.m_Fences ?? []).Select(static fence => ((fence.m_FirstElementRow, fence.m_FirstElementColumn), "fence")),
            .. (level.m_Portals ?? []).Select(static portal => ((portal.m_EntryRow, portal.m_EntryColumn), "portal")),
            .. (level.m_Conveyors ?? []).Select(static water => ((water.Row, water.Column), "water")),
            .. (level.m_FoxCarpets ?? []).Select(static path => ((path.Row, path.Column), "path")),
        ];
        return things.ToLookup(static thing => thing.Cell, static thing => thing.Name);
    }

    /// <summary>The element and what it holds. Painted boxes and the two clocks have rules of their own.</summary>
    private static string[] NamesOf(ElementDescription element) => element.m_type switch
    {
        ElementType.Empty or ElementType.RandomElement => [],
        ElementType.RandomColor => [nameof(ElementType.Color6)],
        ElementType.RandomColorAndBear => [nameof(ElementType.Color6), nameof(ElementType.Bear)],
        ElementType.Clock => [$"{element.m_clockSetting?.Type} clock"],
        ElementType.Box when element.m_containerColour != GameElementColor.Color.None => ["painted box", .. NamesOf(element.GetStoredElement())],
        _ => [$"{element.m_type}", .. NamesOf(element.GetStoredElement())],
    };
}
