/*
 * Reports an error wherever a bare null test is applied to an engine object. At the start of a
 * compilation it looks up the engine's root class and registers one action for each kind of test:
 * three operators, the null pattern and the empty braces. Each action picks out the type of the
 * tested value and hands it to CheckType, which reports if that type leads to the root class. The
 * actions share nothing but this root, which they don't change.
 */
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
        // Actions may run at the same time from here on, so they must not write to shared state.
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            // A compilation that doesn't know the engine registers no action and costs nothing
            // more.
            if (start.Compilation.GetTypeByMetadataName("Zererizoz.Engine.EngineObject") is not { } root) return;

            // The outer Operation is the whole "a?.b", the inner one the "a" that is tested.
            start.RegisterOperationAction(c => Check(c, ((IConditionalAccessOperation)c.Operation).Operation, "?."), OperationKind.ConditionalAccess);
            start.RegisterOperationAction(c => Check(c, ((ICoalesceOperation)c.Operation).Value, "??"), OperationKind.Coalesce);
            start.RegisterOperationAction(c => Check(c, ((ICoalesceAssignmentOperation)c.Operation).Target, "??="), OperationKind.CoalesceAssignment);
            start.RegisterOperationAction(CheckConstant, OperationKind.ConstantPattern);
            start.RegisterOperationAction(CheckBraces, OperationKind.RecursivePattern);

            // Wherever it stands: after "is", in a switch, for a property inside another pattern.
            void CheckConstant(OperationAnalysisContext c)
            {
                // "is not null" is caught as well, since the constant pattern sits inside the
                // negation.
                var pattern = (IConstantPatternOperation)c.Operation;
                if (pattern.Value.ConstantValue is { HasValue: true, Value: null }) CheckType(c, pattern.InputType, "a null pattern");
            }

            // The exemption asks for the "is" as direct parent, so "Get<Button>() is not { }
            // button" is still reported.
            void CheckBraces(OperationAnalysisContext c)
            {
                // Look-ups never give a destroyed object, so "Get<Button>() is { } button" is fine.
                if (c.Operation.Parent is IIsPatternOperation
                    { Value: IInvocationOperation or IConditionalAccessOperation { WhenNotNull: IInvocationOperation } }) return;
                var pattern = (IRecursivePatternOperation)c.Operation;
                // Braces with something in them, such as { Name: "x" }, ask for more than non-null
                // and pass.
                if (pattern.DeconstructionSubpatterns.Length + pattern.PropertySubpatterns.Length == 0) CheckType(c, pattern.InputType, "{ }");
            }

            void Check(OperationAnalysisContext c, IOperation value, string sign) => CheckType(c, value.Type, sign);

            void CheckType(OperationAnalysisContext c, ITypeSymbol type, string sign)
            {
                // Expressions such as a bare null have no type. The error covers the whole tested
                // operation, and names the static type.
                if (type != null && IsEngineObject(type))
                    c.ReportDiagnostic(Diagnostic.Create(Rule, c.Operation.Syntax.GetLocation(), sign, type.Name));
            }

            bool IsEngineObject(ITypeSymbol type)
            {
                // A type parameter counts by its constraints, also through others: with T : U and
                // U : Button, T is an engine object.
                if (type is ITypeParameterSymbol parameter) return parameter.ConstraintTypes.Any(IsEngineObject);
                for (var t = type; t != null; t = t.BaseType)
                    if (SymbolEqualityComparer.Default.Equals(t, root)) return true;
                return false;
            }
        });
    }
}
