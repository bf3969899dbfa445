using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quarrowfall.Analyzers;

/// <summary>Templates fill the members marked [Setting], which the compiler can't see: it needn't warn that nobody assigns them.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class SettingSuppressor : DiagnosticSuppressor
{
    private const string Why = "A template sets this member.";

    private static readonly ImmutableArray<SuppressionDescriptor> Rules =
    [
        new("QFS001", "CS0649", Why), // never assigned
        new("QFS002", "CS8618", Why), // non-nullable and uninitialised
        new("QFS003", "IDE0044", Why), // could be readonly
        new("QFS004", "CS0169", Why), // never used
    ];

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions => Rules;

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (Diagnostic diagnostic in context.ReportedDiagnostics)
        {
            if (diagnostic.Location.SourceTree is not { } tree)
                continue;
            SyntaxNode node = tree.GetRoot(context.CancellationToken).FindNode(diagnostic.Location.SourceSpan);
            ISymbol? member = context.GetSemanticModel(tree).GetDeclaredSymbol(node, context.CancellationToken);
            if (member is not null && member.GetAttributes().Any(static mark => mark.AttributeClass?.Name == "SettingAttribute"))
                context.ReportSuppression(Suppression.Create(Rules.First(rule => rule.SuppressedDiagnosticId == diagnostic.Id), diagnostic));
        }
    }
}
