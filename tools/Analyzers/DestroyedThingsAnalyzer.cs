using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Quarrowfall.Analyzers;

/// <summary>
/// A destroyed scene object, node or component equals null, but only where its own operators are asked.
/// This reports the tests that go past them and would let code work on with something destroyed.
/// What a look-up of the engine has just answered is alive, so there every test is fine.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedThingsAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "QF0001",
        "This test misses destroyed things",
        "{0} doesn't see that {1} may be destroyed; compare it by == or != with null{2}",
        "Quarrowfall",
        DiagnosticSeverity.Warning,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(static start =>
        {
            if (SceneTypes.Of(start.Compilation) is not { } types)
                return;
            start.RegisterOperationAction(at => ConditionalAccess(at, types), OperationKind.ConditionalAccess);
            start.RegisterOperationAction(at => Coalesce(at, types), OperationKind.Coalesce, OperationKind.CoalesceAssignment);
            start.RegisterOperationAction(at => Pattern(at, types), OperationKind.RecursivePattern, OperationKind.ConstantPattern);
            start.RegisterOperationAction(at => Comparison(at, types), OperationKind.Binary);
        });
    }

    private static void ConditionalAccess(OperationAnalysisContext context, SceneTypes types) =>
        Check(context, types, ((IConditionalAccessOperation)context.Operation).Operation, "\"?.\"");

    private static void Coalesce(OperationAnalysisContext context, SceneTypes types)
    {
        if (context.Operation is ICoalesceOperation coalesce)
            Check(context, types, coalesce.Value, "\"??\"");
        else if (context.Operation is ICoalesceAssignmentOperation assignment)
            Check(context, types, assignment.Target, "\"??=\"");
    }

    private static void Pattern(OperationAnalysisContext context, SceneTypes types)
    {
        IPatternOperation pattern = (IPatternOperation)context.Operation;
        if (pattern is IConstantPatternOperation { Value.ConstantValue: not { HasValue: true, Value: null } })
            return;
        IOperation outer = pattern;
        while (outer.Parent is INegatedPatternOperation or IBinaryPatternOperation)
            outer = outer.Parent;
        if (outer.Parent is IIsPatternOperation test)
            Check(context, types, test.Value, "A pattern");
        else
            Check(context, types, pattern.InputType, "A pattern");
    }

    private static void Comparison(OperationAnalysisContext context, SceneTypes types)
    {
        IBinaryOperation comparison = (IBinaryOperation)context.Operation;
        if (comparison.OperatorKind is not (BinaryOperatorKind.Equals or BinaryOperatorKind.NotEquals) || comparison.OperatorMethod is not null)
            return;
        if (IsNull(comparison.RightOperand))
            Check(context, types, comparison.LeftOperand, "A plain comparison");
        else if (IsNull(comparison.LeftOperand))
            Check(context, types, comparison.RightOperand, "A plain comparison");
    }

    private static bool IsNull(IOperation operation) => operation.ConstantValue is { HasValue: true, Value: null };

    private static void Check(OperationAnalysisContext context, SceneTypes types, IOperation value, string test)
    {
        while (value is IConversionOperation { IsImplicit: true } or IConversionOperation { Conversion.IsReference: true })
            value = ((IConversionOperation)value).Operand;
        if (value is IInvocationOperation call && types.IsEngine(call.TargetMethod))
            return;
        Check(context, types, value.Type, test);
    }

    private static void Check(OperationAnalysisContext context, SceneTypes types, ITypeSymbol? type, string test)
    {
        if (type is null || !types.MayBeDestroyed(type))
            return;
        string advice = type.TypeKind == TypeKind.Interface ? ", as its component, or ask Entity.Exists" : "";
        context.ReportDiagnostic(Diagnostic.Create(Rule, context.Operation.Syntax.GetLocation(), test, type.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat), advice));
    }
}
