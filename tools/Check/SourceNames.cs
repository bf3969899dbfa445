using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Quarrowfall.Check;

/// <summary>The names that the game's code writes down. One with a hole is given in all the ways in which it can come out, "*" for what can't be known.</summary>
internal sealed class SourceNames
{
    private static readonly string[] Colors = [.. Enum.GetNames<MatchGame.GameElementColor.Color>().Skip(1).Select(static name => name.ToLowerInvariant())];

    private readonly List<SyntaxNode> code = [];

    /// <summary>The parameters of everything that can be called, by its class and name; "new" makes an object.</summary>
    private readonly ILookup<(string Class, string Method), ParameterSyntax[]> parameters;

    /// <summary>What the properties of all classes hold, by their names.</summary>
    private readonly ILookup<string, string> held;

    private readonly HashSet<string> classes;
    private readonly ILookup<(string Class, string Name), ExpressionSyntax> constants;

    public sealed record Name(string Text, string Place);

    /// <param name="folder">The one that holds the game's projects.</param>
    public SourceNames(string folder)
    {
        string[] files = [.. Directory.GetDirectories(folder).Order().SelectMany(SourcesOf)];
        foreach (SyntaxNode[] nodes in files.AsParallel().AsOrdered().Select(file =>
            CSharpSyntaxTree.ParseText(File.ReadAllText(file), path: $"src/{Path.GetRelativePath(folder, file).Replace('\\', '/')}").GetRoot().DescendantNodes().ToArray()))
            code.AddRange(nodes);
        parameters = All<ParameterListSyntax>()
            .Where(static list => list.Parent is BaseMethodDeclarationSyntax or TypeDeclarationSyntax)
            .ToLookup(
                static list => (ClassOf(list), list.Parent is MethodDeclarationSyntax method ? method.Identifier.Text : "new"),
                static list => list.Parameters.ToArray());
        held = All<PropertyDeclarationSyntax>().ToLookup(static property => property.Identifier.Text, static property => ClassIn(property.Type));
        constants = All<VariableDeclaratorSyntax>()
            .Where(static field => field is { Parent.Parent: FieldDeclarationSyntax, Initializer: not null })
            .ToLookup(static field => (ClassOf(field), field.Identifier.Text), static field => field.Initializer!.Value);
        classes = [.. parameters.Select(static called => called.Key.Class)];
    }

    private static IEnumerable<string> SourcesOf(string project) => Directory.EnumerateFiles(project, "*.cs", SearchOption.AllDirectories)
        .Where(file => !Path.GetRelativePath(project, file).StartsWith("obj", StringComparison.Ordinal));

    /// <summary>Every text in the code.</summary>
    public IEnumerable<Name> All() => All<ExpressionSyntax>().SelectMany(TextsOf);

    /// <summary>What is handed to the parameters, or kept in the members, whose names end in a certain way.</summary>
    public IEnumerable<Name> GivenTo(string ending)
    {
        bool Fits(string name) => name.EndsWith(ending, StringComparison.OrdinalIgnoreCase);

        foreach (ArgumentSyntax argument in All<ArgumentSyntax>())
            if (argument.Parent is ArgumentListSyntax { Parent: { } call } list)
            {
                int at = list.Arguments.IndexOf(argument);
                if (argument.NameColon is { } named ? Fits(named.Name.Identifier.Text) : ParametersOf(call).Any(all => at < all.Length && Fits(all[at].Identifier.Text)))
                    foreach (Name name in In(argument.Expression))
                        yield return name;
            }
        foreach (EqualsValueClauseSyntax value in All<EqualsValueClauseSyntax>())
            if (value.Parent is VariableDeclaratorSyntax variable && Fits(variable.Identifier.Text) || value.Parent is PropertyDeclarationSyntax property && Fits(property.Identifier.Text))
                foreach (Name name in In(value.Value))
                    yield return name;
    }

    /// <summary>What a member is set to, of whatever class: "title.Term = …".</summary>
    public IEnumerable<Name> SetAs(string member) => All<AssignmentExpressionSyntax>().Where(set => MemberIn(set) == member).SelectMany(set => In(set.Right));

    /// <summary>What a method of some class gets first: "Sound.Play".</summary>
    public IEnumerable<Name> GivenToMethod(string method) => All<InvocationExpressionSyntax>()
        .Where(call => call.ArgumentList.Arguments.Count > 0 && $".{WithoutTypes(call.Expression)}".EndsWith($".{method}", StringComparison.Ordinal))
        .SelectMany(call => In(call.ArgumentList.Arguments[0].Expression));

    /// <summary>The members of an enum that don't say their number.</summary>
    public IEnumerable<Name> WithoutNumber(Type choice) => All<EnumMemberDeclarationSyntax>()
        .Where(member => member.EqualsValue is null && FullNameOf(member.Parent!) == choice.FullName)
        .Select(static member => new Name(member.Identifier.Text, PlaceOf(member)));

    private IEnumerable<T> All<T>() where T : SyntaxNode => code.OfType<T>();

    private IEnumerable<ParameterSyntax[]> ParametersOf(SyntaxNode call) => call switch
    {
        InvocationExpressionSyntax invocation => WithoutTypes(invocation.Expression).Split('.') switch
        {
            [var method] => parameters[(ClassOf(call), method)],
            [.., var owner, var method] when classes.Contains(owner) => parameters[(owner, method)],
            _ => [],
        },
        ImplicitObjectCreationExpressionSyntax made => ExpectedAt(made).SelectMany(type => parameters[(type, "new")]),
        ObjectCreationExpressionSyntax made => parameters[(made.Type.ToString(), "new")],
        PrimaryConstructorBaseTypeSyntax made => parameters[(made.Type.ToString(), "new")],
        _ => [],
    };

    /// <summary>The classes of which "new(…)" can make an object where it stands: as an argument, or in the list that a member gets.</summary>
    private IEnumerable<string> ExpectedAt(SyntaxNode made) => made.Parent switch
    {
        ArgumentSyntax { Parent: ArgumentListSyntax { Parent: { } call } list } argument =>
            ParametersOf(call).Select(all => all.ElementAtOrDefault(list.Arguments.IndexOf(argument))?.Type).OfType<TypeSyntax>().Select(ClassIn),
        ExpressionElementSyntax { Parent.Parent: AssignmentExpressionSyntax set } => held[MemberIn(set)],
        _ => [],
    };

    /// <summary>The class itself, or the one of which a list is full.</summary>
    private static string ClassIn(TypeSyntax type) => type.DescendantNodesAndSelf().OfType<IdentifierNameSyntax>().LastOrDefault()?.Identifier.Text ?? "";

    private static string MemberIn(AssignmentExpressionSyntax set) => set.Left.ToString().Split('.')[^1];

    private static string ClassOf(SyntaxNode node) => node.FirstAncestorOrSelf<TypeDeclarationSyntax>()?.Identifier.Text ?? "";

    /// <summary>As <see cref="Type.FullName"/> writes it.</summary>
    private static string FullNameOf(SyntaxNode type) => type.Parent switch
    {
        BaseNamespaceDeclarationSyntax space => $"{space.Name}.",
        TypeDeclarationSyntax around => $"{FullNameOf(around)}+",
        _ => "",
    } + ((BaseTypeDeclarationSyntax)type).Identifier.Text;

    private static string PlaceOf(SyntaxNode node) => $"{node.SyntaxTree.FilePath}({node.GetLocation().GetLineSpan().StartLinePosition.Line + 1})";

    private static string WithoutTypes(ExpressionSyntax called) => called.ToString().Split('<')[0].Replace("?", "");

    /// <summary>The texts that an expression can come to: both of "a ? b : c", those of a switch, and what a constant holds.</summary>
    private IEnumerable<Name> In(ExpressionSyntax value) => value switch
    {
        ConditionalExpressionSyntax choice => In(choice.WhenTrue).Concat(In(choice.WhenFalse)),
        SwitchExpressionSyntax choice => choice.Arms.SelectMany(arm => In(arm.Expression)),
        CollectionExpressionSyntax many => many.Elements.OfType<ExpressionElementSyntax>().SelectMany(one => In(one.Expression)),
        IdentifierNameSyntax constant => constants[(ClassOf(value), constant.Identifier.Text)].SelectMany(In),
        _ => TextsOf(value),
    };

    private IEnumerable<Name> TextsOf(ExpressionSyntax value)
    {
        IEnumerable<string> texts = value switch
        {
            LiteralExpressionSyntax { Token.Value: string text } => [text],
            InterpolatedStringExpressionSyntax text => text.Contents.Aggregate((string[])[""], (all, part) => [.. all.SelectMany(so => PartsOf(part).Select(next => so + next))]),
            _ => [],
        };
        return texts.Where(static text => text != "").Select(text => new Name(text, PlaceOf(value)));
    }

    /// <summary>A hole for a colour can hold any of them, and a constant what it is.</summary>
    private string[] PartsOf(InterpolatedStringContentSyntax part) => part switch
    {
        InterpolatedStringTextSyntax text => [text.TextToken.ValueText],
        InterpolationSyntax hole when hole.Expression.ToString().EndsWith("olor.ToString().ToLowerInvariant()", StringComparison.OrdinalIgnoreCase) => Colors,
        InterpolationSyntax { Expression: IdentifierNameSyntax constant } when constants[(ClassOf(part), constant.Identifier.Text)].FirstOrDefault() is LiteralExpressionSyntax { Token.Value: string text } => [text],
        _ => ["*"],
    };
}
