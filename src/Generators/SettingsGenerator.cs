/*
 * Generates code for the component classes of a compilation. Describe turns each class into a
 * ComponentSource, which holds texts instead of symbols, so that the build can compare it with the
 * last one and skip what is equal. One output reports the problems and adds the class's generated
 * part from ClassSource; another collects the visible classes and writes ComponentList by
 * ListSource. Member checks the annotated members and supplies the text for each.
 */
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Text;

namespace Zererizoz.Generators;

/// <summary>
/// Writes, for component classes, what [Setting] and [Child] promise: copying, setting by name, binding of children. Their
/// signals learn whose they are. Each assembly also gets a list of its component classes, by which templates name them.
/// </summary>
[Generator]
public sealed class SettingsGenerator : IIncrementalGenerator
{
    const string Engine = "global::Zererizoz.Engine.";

    static readonly DiagnosticDescriptor NotPartial = new(
        "ZE0002", "Not a partial class", "'{0}' has settings, children or signals, so it and what it is nested in must be partial",
        "Engine", DiagnosticSeverity.Error, isEnabledByDefault: true);

    static readonly DiagnosticDescriptor WrongMember = new(
        "ZE0003", "Not usable as setting or child", "'{0}' can't be a {1}: {2}",
        "Engine", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var classes = context.SyntaxProvider
            .CreateSyntaxProvider(static (node, _) => node is ClassDeclarationSyntax, static (c, _) => Describe(c))
            .Where(static c => c != null);

        // Problems are reported even when there is no source, and a class can have both: a wrong
        // member is left out while the others still get their code.
        context.RegisterSourceOutput(classes, static (output, c) =>
        {
            foreach (var problem in c.Problems) output.ReportDiagnostic(problem.ToDiagnostic());
            if (c.Source != null) output.AddSource(c.FileName, c.Source);
        });

        // Only these three texts pass on, so going from two settings to three changes the class's
        // own part but not the list.
        var all = classes.Where(static c => c.IsListed).Select(static (c, _) => (c.Name, c.FullName, c.Maker)).Collect();
        // Reduced to the name, because the compilation differs after each edit. Null stands for a
        // project that doesn't know the engine, and it gets no list.
        var assembly =
            context.CompilationProvider.Select(static (c, _) => c.GetTypeByMetadataName("Zererizoz.Engine.Component") == null ? null : c.AssemblyName);
        context.RegisterSourceOutput(all.Combine(assembly), static (output, x) =>
        {
            if (x.Right != null) output.AddSource("ComponentList.g.cs", ListSource(x.Right, x.Left));
        });
    }

    static ComponentSource Describe(GeneratorSyntaxContext context)
    {
        if (context.SemanticModel.GetDeclaredSymbol(context.Node) is not INamedTypeSymbol type || !IsComponent(type)) return null;
        // A partial class has several declarations: the first speaks for all.
        if (type.DeclaringSyntaxReferences[0].GetSyntax() != context.Node) return null;

        var problems = new List<Problem>();
        var settings = new List<Member>();
        var children = new List<Member>();
        foreach (var symbol in type.GetMembers())
            foreach (var attribute in symbol.GetAttributes())
            {
                var found = attribute.AttributeClass?.ToDisplayString() switch
                {
                    "Zererizoz.Engine.SettingAttribute" => settings,
                    "Zererizoz.Engine.ChildAttribute" => children,
                    _ => null,
                };
                if (found == null) continue;
                var member = new Member(symbol, attribute);
                // The member's own faults come first; only then is it asked whether the class can
                // have children at all.
                string wrong = member.Wrong(isChild: found == children)
                    ?? (found == children && !IsA(type, "Behaviour") ? "only behaviours have children bound" : null);
                if (wrong == null) found.Add(member);
                else problems.Add(new(WrongMember, symbol, symbol.Name, found == children ? "child" : "setting", wrong));
            }

        // The field behind an auto-property has a name that C# can't write, so the property's name
        // is taken instead.
        var signals = type.GetMembers().OfType<IFieldSymbol>().Where(f => !f.IsStatic && IsA(f.Type, "SignalBase"))
            .Select(f => (f.AssociatedSymbol ?? f).Name).ToList();
        bool hasOwn = settings.Count + children.Count + signals.Count > 0;
        if (hasOwn && !IsPartial(type))
        {
            problems.Add(new(NotPartial, type, type.Name));
            // Without partial no code can be added to the class. It is treated like one with
            // nothing of its own, so it stays in the list.
            hasOwn = false;
        }
        // One of source and maker is null. A class with source gets its own ComponentClass, so the
        // list needs no maker for it.
        return new ComponentSource(type, hasOwn ? ClassSource(type, settings, children, signals) : null, hasOwn ? null : Maker(type), problems);
    }

    static bool IsComponent(INamedTypeSymbol type) => type.ToDisplayString() != "Zererizoz.Engine.Component" && IsA(type, "Component");

    /// <summary>
    /// The type itself counts too, which is why IsComponent has to exclude Component.
    /// </summary>
    internal static bool IsA(ITypeSymbol type, string engineClass)
    {
        for (var t = type; t != null; t = t.BaseType)
            if (t.Name == engineClass && t.ContainingNamespace?.ToDisplayString() == "Zererizoz.Engine") return true;
        return false;
    }

    /// <summary>
    /// The containing types are checked as well, since ClassSource reopens each of them.
    /// </summary>
    static bool IsPartial(INamedTypeSymbol type)
    {
        for (var t = type; t != null; t = t.ContainingType)
            if (!t.DeclaringSyntaxReferences.All(r => r.GetSyntax() is TypeDeclarationSyntax d && d.Modifiers.Any(m => m.Text == "partial"))) return false;
        return true;
    }

    /// <summary>How a class is made from outside of it.</summary>
    static string Maker(INamedTypeSymbol type) => CanBeMade(type, fromOutside: true) ? $"static () => new {FullName(type)}()" : "null";

    /// <summary>
    /// Accessibility is ordered, with private and protected below Internal. Code inside the class
    /// can use a private constructor, the list can't. Maker then gives the text "null", which is
    /// written out as it stands, unlike a null maker.
    /// </summary>
    static bool CanBeMade(INamedTypeSymbol type, bool fromOutside) =>
        !type.IsAbstract && type.InstanceConstructors.Any(c => c.Parameters.Length == 0 && (!fromOutside || c.DeclaredAccessibility >= Accessibility.Internal));

    internal static string FullName(ITypeSymbol type) => type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    static string ClassSource(INamedTypeSymbol type, List<Member> settings, List<Member> children, List<string> signals)
    {
        var s = new StringBuilder("// Written by the build from the class's settings, children and signals.\n#pragma warning disable\n");
        if (!type.ContainingNamespace.IsGlobalNamespace) s.Append($"namespace {type.ContainingNamespace.ToDisplayString()};\n");
        // Pushed from the inside out, the stack is walked from the outermost type to the class
        // itself. Walking it removes nothing, so its count still gives the number of closing
        // braces at the end.
        var nesting = new Stack<INamedTypeSymbol>();
        for (var t = type; t != null; t = t.ContainingType) nesting.Push(t);
        foreach (var t in nesting)
            s.Append($"partial {(t.IsRecord ? "record " : "")}{(t.TypeKind == TypeKind.Struct ? "struct" : "class")} ")
                .Append($"{t.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat)}\n{{\n");

        string name = FullName(type);
        // Hides the inherited field of the same name and refers to it through the base type. If
        // the base has none of its own, C# finds the one of the nearest ancestor, so the chain
        // skips classes without generated parts.
        s.Append($"    public static new readonly {Engine}ComponentClass ComponentClass = new(typeof({name}), ")
            .Append(CanBeMade(type, fromOutside: false) ? $"static () => new {name}()" : "null")
            .Append($", {FullName(type.BaseType)}.ComponentClass,\n        [");
        // The lambdas stand inside the class, so private members work too. The @ allows members
        // named like a keyword.
        foreach (var m in settings)
            s.Append($"\n            new {Engine}Setting<{name}, {m.Type}>(\"{m.Name}\", ")
                .Append($"static c => c.@{m.Name}, static (c, v) => c.@{m.Name} = v, {m.Reader}),");
        s.Append("],\n        [");
        foreach (var m in children)
            s.Append($"\n            new({m.Path}, typeof({m.Type}), {m.Optional}),");
        s.Append("]);\n");

        // Each of the three overrides is written only if it has something to do, and calls its
        // base first so that inherited members are handled too.
        if (settings.Count > 0)
        {
            s.Append($"\n    protected override void CopySettings({Engine}Component from, {Engine}Copier copier)\n    {{\n");
            // The cast requires that the component copied from is of this class or derived from
            // it.
            s.Append($"        base.CopySettings(from, copier);\n        var other = ({name})from;\n");
            foreach (var m in settings) s.Append($"        this.@{m.Name} = {m.Copy($"other.@{m.Name}")};\n");
            s.Append("    }\n");
        }
        if (children.Count > 0)
        {
            s.Append("\n    protected override void BindChildren()\n    {\n        base.BindChildren();\n");
            foreach (var m in children) s.Append($"        @{m.Name} = BindChild<{m.Type}>({m.Path}, {m.Optional});\n");
            s.Append("    }\n");
        }
        if (signals.Count > 0)
        {
            s.Append("\n    protected override void OwnSignals()\n    {\n        base.OwnSignals();\n");
            foreach (string signal in signals) s.Append($"        Own(@{signal});\n");
            s.Append("    }\n");
        }
        return s.Append('}', nesting.Count).Append('\n').ToString();
    }

    static string ListSource(string assembly, IEnumerable<(string Name, string FullName, string Maker)> classes)
    {
        // Sorted by ordinal, the text doesn't depend on the order in which the classes arrive or
        // on the machine's culture.
        var sorted = classes.OrderBy(c => c.Name, StringComparer.Ordinal).ToList();
        var s = new StringBuilder($"// Written by the build.\n#pragma warning disable\nnamespace {assembly};\n\n");
        s.Append("/// <summary>This assembly's component classes, for templates.</summary>\n");
        s.Append($"public sealed class ComponentList : {Engine}IComponentList\n{{\n    public IReadOnlyList<string> Names {{ get; }} =\n    [\n");
        foreach (var c in sorted) s.Append($"        \"{c.Name}\",\n");
        s.Append($"    ];\n\n    public {Engine}ComponentClass Named(string name) => name switch\n    {{\n");
        // Names carry the nesting but no namespace, so they must be unique in the assembly: two
        // equal arms don't compile. A null maker leads to the class's own ComponentClass. For the
        // rest a new one is made, with no settings or children, on top of what the class inherits.
        foreach (var c in sorted)
            s.Append($"        \"{c.Name}\" => ")
                .Append(c.Maker == null ? $"{c.FullName}.ComponentClass" : $"new(typeof({c.FullName}), {c.Maker}, {c.FullName}.ComponentClass, [], [])")
                .Append(",\n");
        return s.Append("        _ => null,\n    };\n}\n").ToString();
    }

    /// <summary>What the build writes for one class. Equal sources are written only once.</summary>
    sealed record ComponentSource(string Name, string FullName, string FileName, bool IsListed, string Source, string Maker, string ProblemText)
    {
        /// <summary>
        /// Takes all it needs from the symbol here and doesn't keep it. The problems are also
        /// joined into a text, in which each record prints its values.
        /// </summary>
        public ComponentSource(INamedTypeSymbol type, string source, string maker, List<Problem> problems)
            : this(NestedName(type), SettingsGenerator.FullName(type), FileOf(type), IsVisible(type), source, maker, string.Join("\n", problems)) =>
            Problems = problems;

        public List<Problem> Problems { get; } = [];

        /// <summary>
        /// Lists compare by reference, so ProblemText stands in for Problems. Name and FileName
        /// come from the same symbol as FullName and are left out.
        /// </summary>
        public bool Equals(ComponentSource other) =>
            other != null && (FullName, IsListed, Source, Maker, ProblemText) == (other.FullName, other.IsListed, other.Source, other.Maker, other.ProblemText);

        public override int GetHashCode() => FullName.GetHashCode();

        static string NestedName(INamedTypeSymbol type) => type.ContainingType == null ? type.Name : $"{NestedName(type.ContainingType)}.{type.Name}";

        /// <summary>
        /// Names of generated files can't contain angle brackets: "Game.Pair&lt;A, B&gt;" becomes
        /// "Game.Pair(A,B).Settings.g.cs".
        /// </summary>
        static string FileOf(INamedTypeSymbol type) =>
            type.ToDisplayString().Replace('<', '(').Replace('>', ')').Replace(" ", "") + ".Settings.g.cs";

        /// <summary>
        /// Whether the list, which stands outside the class, can name it. One private, protected,
        /// generic or file-local type on the way out is enough to prevent that.
        /// </summary>
        static bool IsVisible(INamedTypeSymbol type)
        {
            for (var t = type; t != null; t = t.ContainingType)
                if (t.DeclaredAccessibility < Accessibility.Internal || t.IsGenericType || t.IsFileLocal) return false;
            return true;
        }
    }

    /// <summary>A mistake in the source, kept without the compiler's own objects.</summary>
    sealed record Problem(DiagnosticDescriptor Kind, string File, TextSpan Span, LinePositionSpan Lines, string Texts)
    {
        /// <summary>
        /// Takes the first location apart into path and spans, so the symbol must come from source.
        /// The texts are joined into one string because arrays would compare by reference.
        /// </summary>
        public Problem(DiagnosticDescriptor kind, ISymbol at, params string[] texts)
            : this(kind, at.Locations[0].SourceTree.FilePath, at.Locations[0].SourceSpan, at.Locations[0].GetLineSpan().Span, string.Join("\n", texts)) { }

        /// <summary>
        /// Splitting gives back one argument for each placeholder of the message, so no text may
        /// contain a line break.
        /// </summary>
        public Diagnostic ToDiagnostic() => Diagnostic.Create(Kind, Location.Create(File, Span, Lines), Texts.Split('\n'));
    }
}
