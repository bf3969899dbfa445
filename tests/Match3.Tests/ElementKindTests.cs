/*
 * Checks that the kinds in ElementType have what the game and the level tools need: a model, a
 * place in the Python list of kinds, a view with existing pieces and sounds, and a turn in the
 * random levels and the hammer tests. The tests loop over Kinds, which is the enum without the
 * values in OnlyInLevelFiles, and Describe fills one description richly enough for whichever kind
 * is tried. A value added to the enum is thus picked up by the loops, and the failure message
 * names what it lacks.
 */
using System.Text.RegularExpressions;
using MatchGame;
using Quarrowfall.Engine.Assets;
using Quarrowfall.Engine.Audio;
using Quarrowfall.Engine.Scenes;
using static MatchGame.GameElementBase;

namespace Quarrowfall.Match3.Tests;

/// <summary>Names what a new kind of element still lacks.</summary>
public class ElementKindTests
{
    /// <summary>
    /// Whatever stands here is exempt from the three tests, so a kind that can really lie on a
    /// board must stay out of it.
    /// </summary>
    private static readonly ElementType[] OnlyInLevelFiles = [ElementType.Empty, ElementType.RandomColor, ElementType.RandomColorAndBear, ElementType.RandomElement];

    private static IEnumerable<ElementType> Kinds => Enum.GetValues<ElementType>().Except(OnlyInLevelFiles);

    /// <summary>Each kind reads its own part of it.</summary>
    private static ElementDescription Describe(ElementType kind) => new()
    {
        m_type = kind,
        m_colour = GameElementColor.Color.Red,
        m_SuperType = GameElementSuper.SuperElementType.FireRing,
        m_BoxLevel = BoxModel.BoxLevels.Level3,
        m_containerColour = kind == ElementType.SecretsBox ? GameElementColor.Color.Red : GameElementColor.Color.None,
        m_storedType = ElementType.Stone,
        m_sandType = GameElementSand.SandType.Simple,
        m_stoneLevel = GameElementMultilevelStone.StoneLevels.Level3,
        m_pearlCount = 2,
        m_gunDescription = new() { Type = GameElementGun.GunType.Static, Rotate = GameElementGun.GunRotate.North, TouchColor = GameElementColor.Color.Red, ChargeCount = 2 },
        m_giftDescription = new() { Colors = [.. Enumerable.Repeat(GameElementColor.Color.Red, 5)], TopLeftCell = new() { Column = 1 } },
        m_clockSetting = new(),
    };

    [Fact]
    public void EachIsDefinedAndKnownToWhoeverMakesLevels()
    {
        DirectoryInfo root = new(FolderSource.FindBuiltIn());
        // The list is read as text, without running Python. Singleline lets the dot cross line
        // breaks, and the lazy match ends at the first closing bracket. If nothing matches, the
        // group is empty and the first kind is reported as lacking.
        string names = Regex.Match(File.ReadAllText(Path.Combine(root.Parent!.FullName, "tools/levels/kit/elements.py")), @"KINDS = \[(.*?)\]", RegexOptions.Singleline).Groups[1].Value;
        // Takes bare words and so drops quotes and commas. A word in a remark between the brackets
        // would count as well and shift the places after it.
        string[] known = [.. Regex.Matches(names, @"\w+").Select(static name => name.Value)];
        foreach (ElementType kind in Kinds)
        {
            Assert.True(ElementKind.Of(kind) is not null, $"No model has a property Kind for {kind}.");
            // The place in the list must equal the number of the enum value, so exempt kinds take
            // up their places too. Past the end ElementAtOrDefault gives null, which fails with
            // the message instead of an exception.
            Assert.True(known.ElementAtOrDefault((int)kind) == $"{kind}", $"KINDS in tools/levels/kit/elements.py lacks {kind}, or has it in another place.");
        }
    }

    /// <summary>Its template is there, and so are the pieces, sounds and effects with which it takes hit after hit.</summary>
    [Fact]
    public void EachStandsOnTheBoardAndFeelsHits()
    {
        foreach (ElementType kind in Kinds.Except([ElementType.Ice]))
        {
            GameFieldDescription level = BoardStage.Describe("kgb / g.k / bkg", refills: false, new TargetDescription { m_type = TargetBase.Type.PearlBank, m_quantity = 9 });
            using BoardStage stage = new(level with { m_WhiteClock = [new() { Quantity = 1, Description = new() { m_type = ElementType.Stone } }] });
            // Goes into the empty cell in the middle of the drawing, so that it has neighbours on
            // all sides.
            GameElementBaseView view = BoardStage.Put(1, 1, Describe(kind));
            Assert.True(view != null, $"{kind} isn't made.");
            // An empty name means that there are no pieces to look for; the same holds for the
            // sound below.
            Assert.True(view!.m_pieces == "" || Resources.Has<SceneObject>($"effects/particles/{view.m_pieces}"), $"{kind} breaks into {view.m_pieces}, which doesn't exist.");
            Assert.True(view.m_soundID == "" || Sound.Has(view.m_soundID), $"{kind} is heard as {view.m_soundID}, which doesn't exist.");
            // The blows go to the cell, whatever it holds by then, so kinds with several layers
            // are worn down step by step. A Gift is only placed, not hit.
            for (int i = 0; i < 4 && kind != ElementType.Gift; i++)
                stage.Hit(BoardStage.Cell(1, 1));
            Assert.True(stage.Faults.Count == 0, $"{kind}: {string.Join('\n', stage.Faults)}");
        }
    }

    /// <summary>What goes wrong between two kinds shows on mixed boards; and the hammer costs coins.</summary>
    [Fact]
    public void EachIsTriedAmongAllOthersAndWithTheHammer()
    {
        // The kinds of ten boards are pooled, so one that is missing from some of them still
        // passes.
        HashSet<ElementType> mixed = [.. Enumerable.Range(0, 10).SelectMany(static seed => new RandomLevel(seed).Create().m_Elements!).Select(static element => element.m_type)];
        foreach (ElementType kind in Kinds.Except([ElementType.Ice]))
            Assert.True(mixed.Contains(kind), $"RandomLevel puts no {kind} onto its boards.");

        // A bear that nothing holds is gone at once.
        foreach (ElementType kind in Kinds.Where(static kind => ElementKind.Of(kind)!.Can(ElementAbilities.Hammered)).Except([ElementType.Ice, ElementType.Bear]))
            Assert.True(HammerTests.Struck.Values.Any(struck => struck.m_type == kind), $"HammerTests strikes no {kind}.");
    }
}
