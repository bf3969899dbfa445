/*
 * Tests how a generator chooses its drops: by weight, forced order, period, limits and the phase
 * of the level. Most tests need no board: they build a table of chips, and Fall asks it for one
 * drop after another and writes the colours as letters. Limits keep their counts between calls of
 * Fall, so one test can go on where the last call ended. The ice test puts such a table into the
 * generators of a real stage.
 */
using MatchGame;

namespace Quarrowfall.Match3.Tests;

public class GeneratorTests
{
    private static GeneratorDropElementDescription Chip(GameElementColor.Color color, int weight = 1) =>
        new() { m_ElementType = GameElementBase.ElementType.Color6, m_ElementColor = color, m_Weight = weight };

    /// <summary>
    /// The table holds a single phase made of the given drops.
    /// </summary>
    private static GeneratorSlotSettings Table(params GeneratorDropElementDescription[] drops) => new(new() { m_DropElements = drops });

    /// <summary>What a generator drops in one fall, one letter a drop and a line for nothing.</summary>
    private static string Fall(GeneratorSlotSettings table, GeneratorLimits? limits = null, int drops = 6)
    {
        // Periods begin anew with each call, before the first drop is asked for.
        foreach (GeneratorSlotSettingsElement element in table.m_DropElements)
            element.InitPeriod();
        limits ??= new([], new());
        // Steps count from 1, which forced places and periods refer to.
        return string.Concat(Enumerable.Range(1, drops).Select(step =>
        {
            if (table.GetWeightedRandomObjectType(step, limits) is not { } drop)
                return '-';
            // Without this the limits wouldn't know what has been dropped, and none for the whole
            // level would ever be reached.
            limits.Count(drop);
            // Colours are told apart by their first letter, so a table shouldn't mix two that
            // share it.
            return drop.m_ElementColor.ToString()[0];
        }));
    }

    [Fact]
    public void WeightsDecide()
    {
        // Weights of 3 and 1 let about 3000 of the 4000 drops be red. The range leaves 200 on
        // either side, some seven standard deviations, so chance hardly ever fails it.
        string drops = Fall(Table(Chip(GameElementColor.Color.Red, 3), Chip(GameElementColor.Color.Green), Chip(GameElementColor.Color.Yellow, 0)), drops: 4000);
        Assert.InRange(drops.Count(static drop => drop == 'R'), 2800, 3200);
        Assert.DoesNotContain('Y', drops);
    }

    /// <summary>
    /// Green has no weight and would never be drawn, yet it comes as the third drop, once.
    /// </summary>
    [Fact]
    public void AForcedElementComesInItsTurnWhateverItsWeight() => Assert.Equal(
        "RRGRRR", Fall(Table(Chip(GameElementColor.Color.Red), Chip(GameElementColor.Color.Green, 0) with { ForceOrderId = 3 })));

    /// <summary>
    /// Equal bounds make the period exactly 2, so red comes at steps 2, 4 and 6. Nothing else is in
    /// the table, and the steps between stay empty.
    /// </summary>
    [Fact]
    public void ARareElementComesOnlyAtItsPeriod() => Assert.Equal(
        "-R-R-R", Fall(Table(Chip(GameElementColor.Color.Red) with { MinDropSteps = 2, MaxDropSteps = 2 })));

    [Fact]
    public void LimitsHoldForAllDropsOfTheLevelAndForWhatStandsOnTheBoard()
    {
        GameFieldControllerStats board = new();
        GeneratorLimits limits = new(
        [
            new() { m_turnToApply = 0, m_DropElements = [Limit(GameElementColor.Color.Red, max: -1, inLevel: 4)] },
            new() { m_turnToApply = 5, m_DropElements = [Limit(GameElementColor.Color.Green, max: 2, inLevel: -1)] },
        ], board);
        // At turn 4 the limits from turn 0 hold: four red ones in the level, then nothing.
        limits.StartTurn(4);
        Assert.Equal("RRRR--", Fall(Table(Chip(GameElementColor.Color.Red)), limits));

        // From turn 5 on the second set replaces the first.
        limits.StartTurn(7);
        GeneratorSlotSettings green = Table(Chip(GameElementColor.Color.Green));
        // One green on the board leaves room for one more, as two are allowed.
        board.AddFieldElementStats("Color6_Green");
        Assert.Equal("G", Fall(green, limits, 1));
        // Fall doesn't touch the board, so the green that just dropped is entered by hand. Now
        // there are two, and no more may come.
        board.AddFieldElementStats("Color6_Green");
        Assert.Equal("-", Fall(green, limits, 1));
        // Red comes again although its four are used up, because the set now in force doesn't
        // limit it.
        Assert.Equal("R", Fall(Table(Chip(GameElementColor.Color.Red)), limits, 1));
    }

    [Fact]
    public void ANewPhaseBeginsAtItsTurn()
    {
        // The phases are given out of order; the earliest, turn 3, is current at first.
        GeneratorModel model = new([Phase(10), Phase(3), Phase(20)]);
        Assert.Equal(3, model.CurrentSettings!.m_turnToApply);
        // Turn 9 is still before the phase of turn 10. Turn 25 then goes straight to the latest
        // one that has begun, 20.
        model.UpdateSettings(9);
        Assert.Equal(3, model.CurrentSettings!.m_turnToApply);
        model.UpdateSettings(25);
        Assert.Equal(20, model.CurrentSettings!.m_turnToApply);

        static GeneratorSlotSettings Phase(int turn) => new(new() { m_Turn = turn });
    }

    /// <summary>The ice falls with what is in it, and lets it go at the next hit.</summary>
    [Fact]
    public void WhatComesInIceStaysInItUntilItBreaks()
    {
        GameFieldDescription level = BoardStage.Describe("./.", refills: true);
        using BoardStage stage = new(level with
        {
            m_Generators = [.. level.m_Generators!.Select(static generator => generator with
            {
                m_StepElements = [new() { m_DropElements = [Chip(GameElementColor.Color.Red) with { ContainerDescription = new() { ContainerType = GameElementBase.ElementType.Ice } }] }],
            })],
        });
        // A drop may be seen at most a tenth above the top cell, or it would show outside the
        // board.
        Assert.InRange(stage.HighestSeenAbove(BoardStage.Cell(1, 0)), 0, 0.1f);
        stage.Fall();
        Assert.Equal("Ice Ice", $"{BoardStage.Cell(0, 0).HeldKind()} {BoardStage.Cell(1, 0).HeldKind()}");
        BoardStage.AssertSeen(BoardStage.Cell(0, 0));
        // The match breaks the ice only; the chip stays in the cell and is checked below.
        BoardStage.Cell(0, 0).EmptyCell(KillBy.Match, false);
        GameControllerBase.TaskManager.ProcessTask(null);
        stage.Run(1);
        Assert.Equal("Color6_Red", BoardStage.Held(BoardStage.Cell(0, 0)));
        BoardStage.AssertSeen(BoardStage.Cell(0, 0));
        Assert.Empty(stage.Faults);
    }

    /// <summary>
    /// A limit of -1 doesn't bind, so a test can set either one alone.
    /// </summary>
    private static GlobalGeneratorSlotSettingsElement Limit(GameElementColor.Color color, int max, int inLevel) =>
        new() { m_type = GameElementBase.ElementType.Color6, m_colour = color, m_Max = max, m_GameMaxDrop = inLevel };
}
