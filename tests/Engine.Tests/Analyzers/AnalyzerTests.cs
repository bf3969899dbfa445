/*
 * Runs the project's analyzers over small pieces of code and compares the diagnostics that remain.
 * Each test hands class members to Check, which sets them into a fixed source text, compiles it in
 * memory and returns the ids. Two theories cover what is reported, and the last test covers what
 * is suppressed.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Quarrowfall.Analyzers;

namespace Quarrowfall.Engine.Tests.Analyzers;

public class AnalyzerTests
{
    /// <summary>
    /// The runtime lists here the paths of the assemblies that the test process can load, so the
    /// compiled text can use the engine's types as well.
    /// </summary>
    private static readonly MetadataReference[] References =
        [.. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(file => MetadataReference.CreateFromFile(file))];

    private static async Task<string[]> Check(string members)
    {
        // With two dollar signs only double braces are filled in, so the single ones stay plain
        // C#. Door is a component and implements IOpens, while no component here implements
        // IPlain; the cases below rest on that difference.
        string code = $$"""
            #nullable enable
            using Quarrowfall.Engine.Scenes;
            using Quarrowfall.Kit.Tweens;
            public interface IOpens { int Count { get; } }
            public interface IPlain { int Count { get; } }
            public class Door : Component, IOpens
            {
                public int Count => 1;
                public Door? Next;
                public IOpens? Opener;
                public IPlain? Plain;
                {{members}}
            }
            namespace Quarrowfall.Kit.Tweens
            {
                public class Tween { public static Tween Move() => new(); public static void Stop() { } }
                public static class TweenSettings { public static Tween Loop(this Tween tween) => tween; public static Tween Start(this Tween tween) => tween; }
            }
            """;
        CSharpCompilation compilation = CSharpCompilation.Create("test", [CSharpSyntaxTree.ParseText(code)], References, new(OutputKind.DynamicallyLinkedLibrary));
        ImmutableArray<DiagnosticAnalyzer> analyzers = [new DestroyedThingsAnalyzer(), new UnstartedTweenAnalyzer(), new SettingSuppressor()];
        ImmutableArray<Diagnostic> found = await compilation.WithAnalyzers(analyzers).GetAllDiagnosticsAsync();
        // The compiler's own errors and warnings are in this list, too, so a snippet that doesn't
        // compile fails even where nothing is expected.
        return [.. found.Where(one => !one.IsSuppressed && one.Severity != DiagnosticSeverity.Hidden).Select(one => one.Id)];
    }

    /// <summary>
    /// Reported are "?.", "??" and null or property patterns on a field that may hold a component,
    /// also through IOpens, and "==" once the operand is an object or interface. Plain "==" on a
    /// Door, the type test, Entity.Exists and a pattern on a fresh Get pass.
    /// </summary>
    [Theory]
    [InlineData("Next?.Count == 1", true)]
    [InlineData("(Next ?? this).Count == 1", true)]
    [InlineData("Next is null", true)]
    [InlineData("Next is not null", true)]
    [InlineData("Next is { Count: 1 }", true)]
    [InlineData("(object?)Next == null", true)]
    [InlineData("Opener == null", true)]
    [InlineData("Opener?.Count == 1", true)]
    [InlineData("Next == null", false)]
    [InlineData("Next != null && Next.Count == 1", false)]
    [InlineData("Next is Door", false)]
    [InlineData("Plain?.Count == 1 || Plain is null", false)]
    [InlineData("Entity.Exists(Opener) && Opener.Count == 1", false)]
    [InlineData("Get<Door>() is { Count: 1 }", false)]
    public async Task TestsThatMissDestroyedThingsAreReported(string test, bool isReported) =>
        Assert.Equal(isReported ? ["QF0001"] : [], await Check($"bool Test() => {test};"));

    /// <summary>
    /// Start counts anywhere in the chain, even before Loop. Stop returns no tween, so there is
    /// nothing to start.
    /// </summary>
    [Theory]
    [InlineData("Tween.Move()", true)]
    [InlineData("Tween.Move().Loop()", true)]
    [InlineData("Tween.Move().Loop().Start()", false)]
    [InlineData("Tween.Move().Start().Loop()", false)]
    [InlineData("Tween.Stop()", false)]
    public async Task TweensThatNobodyStartsAreReported(string statement, bool isReported) =>
        Assert.Equal(isReported ? ["QF0002"] : [], await Check($"void Test() => {statement};"));

    [Fact]
    public async Task WhatTemplatesSetNeedsNoOtherValue()
    {
        Assert.Empty(await Check("[Setting] private Door title; [Setting] public Door Other { get; set; } int Test() => title.Count;"));
        // The same field without the attribute must still bring a warning, which proves that the
        // empty result above comes from [Setting].
        Assert.NotEmpty(await Check("private Door title; int Test() => title.Count;"));
    }
}
