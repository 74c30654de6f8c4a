using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Zererizoz.Generators;

/// <summary>
/// A destroyed engine object equals null, but only through its own <c>==</c>. The operators that test the bare
/// reference would take it for alive, so they don't compile on engine objects.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class EngineObjectNullAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor Rule = new(
        "ZE0001", "Bare null test on an engine object",
        "'{0}' doesn't know that a destroyed {1} is null; write == null or != null",
        "Engine", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            if (start.Compilation.GetTypeByMetadataName("Zererizoz.Engine.EngineObject") is not { } root) return;

            start.RegisterOperationAction(c => Check(c, ((IConditionalAccessOperation)c.Operation).Operation, "?."), OperationKind.ConditionalAccess);
            start.RegisterOperationAction(c => Check(c, ((ICoalesceOperation)c.Operation).Value, "??"), OperationKind.Coalesce);
            start.RegisterOperationAction(c => Check(c, ((ICoalesceAssignmentOperation)c.Operation).Target, "??="), OperationKind.CoalesceAssignment);
            start.RegisterOperationAction(CheckPattern, OperationKind.IsPattern);

            void CheckPattern(OperationAnalysisContext c)
            {
                var test = (IIsPatternOperation)c.Operation;
                var pattern = test.Pattern is INegatedPatternOperation not ? not.Pattern : test.Pattern;
                if (pattern is IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } })
                    Check(c, test.Value, test.Pattern == pattern ? "is null" : "is not null");
                else if (pattern is IRecursivePatternOperation { DeclaredSymbol: null, DeconstructionSubpatterns.Length: 0, PropertySubpatterns.Length: 0 })
                    Check(c, test.Value, "is { }");
            }

            void Check(OperationAnalysisContext c, IOperation value, string sign)
            {
                if (value.Type is { } type && IsEngineObject(type))
                    c.ReportDiagnostic(Diagnostic.Create(Rule, c.Operation.Syntax.GetLocation(), sign, type.Name));
            }

            bool IsEngineObject(ITypeSymbol type)
            {
                if (type is ITypeParameterSymbol parameter) return parameter.ConstraintTypes.Any(IsEngineObject);
                for (var t = type; t != null; t = t.BaseType)
                    if (SymbolEqualityComparer.Default.Equals(t, root)) return true;
                return false;
            }
        });
    }
}
