using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Quarrowfall.Analyzers;

/// <summary>A tween does nothing before its Start. This reports a statement that makes one and leaves it at that.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class UnstartedTweenAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "QF0002", "This tween never starts", "Nothing moves before somebody calls Start on what {0} has made", "Quarrowfall", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(static start =>
        {
            if (start.Compilation.GetTypeByMetadataName("Quarrowfall.Kit.Tweens.Tween") is { } tween)
                start.RegisterOperationAction(at => Check(at, tween), OperationKind.ExpressionStatement);
        });
    }

    private static void Check(OperationAnalysisContext context, INamedTypeSymbol tween)
    {
        IOperation? made = ((IExpressionStatementOperation)context.Operation).Operation;
        while (made is IInvocationOperation { TargetMethod: var method } call && method.Name != "Start")
        {
            if (SymbolEqualityComparer.Default.Equals(method.ContainingType, tween) && method is { IsStatic: true, ReturnsVoid: false })
            {
                context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), method.Name));
                return;
            }

            // Settings are extensions: each gets the tween from the call before it.
            made = call.Instance ?? (method.IsExtensionMethod ? call.Arguments.FirstOrDefault()?.Value : null);
        }
    }
}
