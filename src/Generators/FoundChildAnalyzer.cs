using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Zererizoz.Generators;

/// <summary>
/// <c>Find</c> is for children that may be missing. Whoever goes on from its result at once counts on the child, and
/// has to ask by <c>Need</c>, which names the path that a template lacks.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class FoundChildAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor Rule = new(
        "ZE0004", "A child that must exist is asked for by Find",
        "Find gives null for a missing child; declare it by [Child], or write Need, which fails with its path",
        "Engine", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            var owners = new[] { "SceneObject", "Component" }.Select(name => start.Compilation.GetTypeByMetadataName($"Zererizoz.Engine.{name}")).ToArray();
            if (owners.Any(type => type == null)) return;

            start.RegisterOperationAction(c =>
            {
                var call = (IInvocationOperation)c.Operation;
                if (call.TargetMethod.Name != "Find" || !owners.Contains(call.TargetMethod.ContainingType, SymbolEqualityComparer.Default)) return;
                if (IsUsedAtOnce(call)) c.ReportDiagnostic(Diagnostic.Create(Rule, NameIn(call.Syntax).GetLocation()));
            }, OperationKind.Invocation);
        });
    }

    /// <summary>Whether a member of the result follows: a property, a method, or an extension method.</summary>
    static bool IsUsedAtOnce(IInvocationOperation call) => call.Parent switch
    {
        IMemberReferenceOperation member => member.Instance == call,
        IInvocationOperation next => next.Instance == call,
        IArgumentOperation { Parent: IInvocationOperation { TargetMethod.IsExtensionMethod: true } next } first => next.Arguments[0] == first,
        _ => false,
    };

    static SyntaxNode NameIn(SyntaxNode call) => call is InvocationExpressionSyntax { Expression: var called }
        ? called is MemberAccessExpressionSyntax access ? access.Name : called
        : call;
}
