using System.Text.Json.Nodes;
using MatchGame;

namespace Quarrowfall.Match3.Tests;

public class LevelReaderTests
{
    /// <summary>A small sound level: six playable cells in the bottom row, the rest holes.</summary>
    private static JsonNode Level() => JsonNode.Parse($$"""
        {
          "m_Cells": [{{string.Join(',', Enumerable.Range(0, 108).Select(static i => $$"""{ "m_row": {{i / 12}}, "m_column": {{i % 12}}, "m_type": {{(i < 6 ? 2 : 1)}} }"""))}}],
          "m_Elements": [{{string.Join(',', Enumerable.Range(0, 108).Select(static i => $$"""{ "m_Row": {{i / 12}}, "m_Column": {{i % 12}}, "m_type": {{(i < 6 ? 1 : 0)}}, "m_colour": {{i % 6 + 1}} }"""))}}],
          "m_Generators": [{ "m_Row": 0, "m_Column": 5, "m_StepElements": [{ "m_DropElements": [{ "m_Weight": 1, "m_ElementType": 1, "m_ElementColor": 3 }] }] }],
          "m_GlobalGeneratorsSettings": [],
          "m_levelSettings": { "m_Turns": 20, "m_targets": [{ "m_type": 4, "m_color": 3, "m_quantity": 5 }] },
          "m_Catchers": null,
          "m_Portals": [{ "m_EntryColumn": 1, "m_ExitColumn": 3 }],
          "a member of a later version": {}
        }
        """)!;

    [Fact]
    public void ASoundLevelIsRead()
    {
        GameFieldDescription level = LevelReader.Read(Level().ToJsonString());
        Assert.Equal(GameElementColor.Color.Yellow, level.m_Elements![3].m_colour);
        Assert.Equal(3, level.m_Portals![0].m_ExitColumn);
        Assert.Null(level.m_Catchers);
    }

    [Theory]
    [InlineData("m_Cells/107", null, "108 cells")]
    [InlineData("m_Cells/3/m_row", "1", "cell 3 says")]
    [InlineData("m_Cells/3/m_type", "77", "77 is no CellType")]
    [InlineData("m_Cells/3", "null", "holds nothing")]
    [InlineData("m_Elements", null, "missing")]
    [InlineData("m_Elements/2/m_Column", "12", "stands in no cell")]
    [InlineData("m_Elements/2/m_Column", "6", "stands in no cell")]
    [InlineData("m_Elements/2/m_Column", "3", "shares its cell")]
    [InlineData("m_Elements/107/m_Row", "9", "outside the board")]
    [InlineData("m_Elements/2/m_type", "3", "has no kind")]
    [InlineData("m_Elements/2/m_type", "9", "no weights")]
    [InlineData("m_Elements/2/m_type", "27", "pool of 0")]
    [InlineData("m_Elements/2/m_type", "32", "needs exactly one kind")]
    [InlineData("m_Elements/2/m_type", "15", "needs a colour, a direction and a charge")]
    [InlineData("m_Elements/2", """{ "m_Column": 2, "m_type": 8, "m_BoxLevel": 1, "m_storedType": 3 }""", "holds a Super that has no kind")]
    [InlineData("m_Elements/2", """{ "m_Column": 2, "m_type": 23, "m_giftDescription": { "Colors": [1, 2, 3, 4, 5] } }""", "in each of its four cells")]
    [InlineData("m_WhiteClock", """[{ "Quantity": 1, "Description": { "m_type": 9 } }]""", "can't put a RandomColor")]
    [InlineData("m_Generators/0/m_Column", "6", "generator")]
    [InlineData("m_Generators/0/m_StepElements", "null", "m_StepElements")]
    [InlineData("m_Generators/0/m_StepElements/0/m_DropElements/0/MinDropSteps", "3", "every 3 to 0 steps")]
    [InlineData("m_Generators/0/m_StepElements/0/m_DropElements/0/m_ElementColor", "0", "drops a Color6 that has no colour")]
    [InlineData("m_Portals/0/m_ExitRow", "-1", "misses one of its cells")]
    [InlineData("m_Chains", """[{ "m_Level": 1, "m_SecondElementColumn": 2 }]""", "joins no neighbours")]
    [InlineData("m_Conveyors", """[{ "_column": 2 }, { "_column": 3 }]""", "without a lily")]
    [InlineData("m_Ice", """[{ "m_Level": 1, "m_row": 40 }]""", "outside the board")]
    [InlineData("m_RandomElements", """[{ "Quantity": 2000000000 }]""", "no sensible number")]
    [InlineData("m_levelSettings/m_Turns", "0", "no turns")]
    [InlineData("m_levelSettings/m_IndexOfTier", "10", "star energy")]
    [InlineData("m_levelSettings/m_targets/0/m_quantity", "0", "asks for 0")]
    public void AWrongLevelIsRefusedWithTheReason(string path, string? value, string reason)
    {
        JsonNode level = Level();
        string[] steps = path.Split('/');
        JsonNode at = steps[..^1].Aggregate(level, static (node, step) => int.TryParse(step, out int index) ? node[index]! : node[step]!);
        if (at is JsonArray list)
        {
            int index = int.Parse(steps[^1]);
            list.RemoveAt(index);
            if (value is not null)
                list.Insert(index, JsonNode.Parse(value));
        }
        else if (value is null)
        {
            at.AsObject().Remove(steps[^1]);
        }
        else
        {
            at[steps[^1]] = JsonNode.Parse(value);
        }
        Assert.Contains(reason, Assert.Throws<BadLevelException>(() => LevelReader.Read(level.ToJsonString())).Message);
    }

    [Fact]
    public void WhatIsNoLevelAtAllIsRefused()
    {
        foreach (string text in (string[])["", "null", "[]", "{ \"m_Cells\": ", new string('[', 100_000)])
            Assert.Throws<BadLevelException>(() => LevelReader.Read(text));
    }
}
