/*
 * Runs in the compiler and emits source text in three outputs. RecordReader.Read describes each
 * class that has a base list, and results without a name are dropped. From the rest come a partial
 * class for each record with members, one file with the Create of the families, and one file that
 * maps numbers to new bodies. Wrap puts them all in one namespace, so the partial classes must be
 * declared there too.
 */
using System.Collections.Immutable;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Zererizoz.Generators;

/// <summary>
/// Writes the reader and the writer of every message body and record from its public fields, the <c>Create</c> of the
/// families with a kind, and the pairing of bodies with the numbers that travel beside them.
/// </summary>
[Generator]
public sealed class CodecGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var records = context.SyntaxProvider
            .CreateSyntaxProvider(
                static (node, _) => node is ClassDeclarationSyntax { BaseList: not null },
                static (c, cancel) => RecordReader.Read((ClassDeclarationSyntax)c.Node, c.SemanticModel, cancel))
            .Where(static record => record.Name != null);

        // The file name has to be unique within a run, so two records may not share a name.
        context.RegisterSourceOutput(
            records.Where(static record => record.Members != ""),
            static (c, record) => c.AddSource($"{record.Name}.g.cs", Wrap($"partial class {record.Name}\n{{\n{record.Members}}}\n")));

        // Only what Families uses is picked before Collect, so a change to a record's members
        // alone leaves these values equal and the earlier output can be reused.
        context.RegisterSourceOutput(
            records.Where(static record => record.Family != null).Select(static (record, _) => (record.Name, record.Family, record.Kind)).Collect(),
            static (c, members) => { if (members.Length > 0) c.AddSource("Families.g.cs", Wrap(Families(members))); });

        context.RegisterSourceOutput(
            records.Where(static record => record.Number != null).Select(static (record, _) => (record.Name, record.Root, record.Number)).Collect(),
            static (c, bodies) => { if (bodies.Length > 0) c.AddSource("Numbers.g.cs", Wrap(Numbers(bodies))); });
    }

    static string Wrap(string code) => $"using Zererizoz.Wire;\n\nnamespace Zererizoz.Protocol;\n\n{code}";

    static string Families(ImmutableArray<(string Name, string Family, int Kind)> members)
    {
        var code = new StringBuilder();
        foreach (var family in members.GroupBy(member => member.Family))
        {
            code.Append($"partial class {family.Key} : IKindTagged<{family.Key}>\n{{\n");
            code.Append($"    public static {family.Key} Create(int nType) => nType switch\n    {{\n");
            // Kinds must differ within a family, as a repeated one makes a switch arm that doesn't
            // compile. A kind without a member gives null.
            foreach (var member in family) code.Append($"        {member.Kind} => new {member.Name}(),\n");
            code.Append("        _ => null,\n    };\n}\n\n");
        }
        return code.ToString();
    }

    static string Numbers(ImmutableArray<(string Name, string Root, string Number)> bodies)
    {
        var code = new StringBuilder("/// <summary>Makes the empty body that belongs to a number, or null where there is none.</summary>\n")
            .Append("public static class BodiesByNumber\n{\n");
        foreach (var root in bodies.GroupBy(body => body.Root))
        {
            // The first body speaks for its whole root: "E.Start" gives E, so the numbers of a
            // root must come from one enumeration and carry no namespace.
            var enumeration = root.First().Number.Split('.')[0];
            code.Append($"    public static {root.Key} New{root.Key}(this {enumeration} name) => name switch\n    {{\n");
            foreach (var body in root) code.Append($"        {body.Number} => new {body.Name}(),\n");
            code.Append("        _ => null,\n    };\n\n");
        }
        return code.Append("}\n").ToString();
    }
}
