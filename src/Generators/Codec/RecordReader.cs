/*
 * Turns the declaration of a protocol class into the text of its generated members, together with
 * its family, kind, root and number. Read finds the nearest root among the base classes, adds
 * overrides for the kind and the number where the class has them, and lets AppendCodec add
 * Serialize, Deserialize and CompleteLists from the lines that FieldCode gives for each field. A
 * class outside the namespace or without a root yields the default record.
 */
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Zererizoz.Generators;

// What one declared class needs. It is plain text, so an unchanged class compares equal and its code is not written anew.
// Family and Kind are set on members of a family with a kind, Root and Number on bodies with a number of their own.
using Record = (string Name, string Members, string Family, int Kind, string Root, string Number);

static class RecordReader
{
    const string Namespace = "Zererizoz.Protocol";

    public static Record Read(ClassDeclarationSyntax declaration, SemanticModel model, CancellationToken cancel)
    {
        if (model.GetDeclaredSymbol(declaration, cancel) is not { } type || type.ContainingNamespace.ToString() != Namespace) return default;

        // Bases climbs from the direct base, so where one root derives from another, the nearer
        // one counts.
        var root = Bases(type).FirstOrDefault(IsRoot);
        if (root == null || IsRoot(type)) return default;

        var code = new StringBuilder();
        var family = Bases(type).FirstOrDefault(FieldCode.IsFamily);
        var kind = family == null ? null : Attribute(type, "KindAttribute")?.Value as int?;
        if (kind != null) code.Append($"    public override int {KindProperty(family)} => {kind};\n\n");

        var number = Number(type, root);
        if (number != null) code.Append($"    public override {number.Split('.')[0]} Name => {number};\n\n");

        AppendCodec(code, type);
        // Family stays null without a kind. That tells a class with no kind from one whose kind is
        // 0.
        return (type.Name, code.ToString(), kind == null ? null : family.Name, kind ?? 0, root.Name, number);
    }

    static void AppendCodec(StringBuilder code, INamedTypeSymbol type)
    {
        var fields = type.GetMembers().OfType<IFieldSymbol>()
            .Where(field => field is { DeclaredAccessibility: Accessibility.Public, IsStatic: false, IsConst: false })
            .ToList();
        var tagged = FieldCode.IsFamily(type);
        if (tagged) code.Append($"    public abstract int {KindProperty(type)} {{ get; }}\n\n");
        // GetMembers gives only the class's own fields, so a class that adds none simply inherits
        // the methods of its base. A family still needs Serialize, because its kind has to be
        // written.
        if (fields.Count == 0 && !tagged) return;

        code.Append("    public override void Serialize(PacketWriter writer)\n    {\n");
        // Inherited fields come first, here and in Deserialize, so that both go through the data
        // in the same order. A direct child of a root has no base call.
        if (!IsRoot(type.BaseType)) code.Append("        base.Serialize(writer);\n");
        // The kind stands between the inherited fields and the family's own. It is taken from the
        // abstract property, so the subclass's value is written. Deserialize has no line that
        // reads it.
        if (tagged) code.Append($"        writer.Write({KindProperty(type)});\n");
        foreach (var field in fields) code.Append("        ").Append(FieldCode.Write(field)).Append('\n');
        code.Append("    }\n");
        if (fields.Count == 0) return;

        code.Append("\n    public override void Deserialize(PacketReader reader)\n    {\n");
        if (!IsRoot(type.BaseType)) code.Append("        base.Deserialize(reader);\n");
        foreach (var field in fields) code.Append("        ").Append(FieldCode.Read(field)).Append('\n');
        code.Append("    }\n");

        // Complete gives null for a field that needs no such line, and OfType drops the nulls.
        string[] lists = [.. fields.Select(FieldCode.Complete).OfType<string>()];
        if (lists.Length == 0) return;

        code.Append("\n    public override void CompleteLists()\n    {\n");
        if (!IsRoot(type.BaseType)) code.Append("        base.CompleteLists();\n");
        foreach (var line in lists) code.Append("        ").Append(line).Append('\n');
        code.Append("    }\n");
    }

    static IEnumerable<INamedTypeSymbol> Bases(INamedTypeSymbol type)
    {
        for (var b = type.BaseType; b != null; b = b.BaseType) yield return b;
    }

    static bool IsRoot(INamedTypeSymbol type) =>
        type.Name is "Body" or "CommandBody" or "ResponseBody" or "SEBServerEventBody" or "CEBClientEventBody" or "PDPacketData" or "WPDPacketData";

    static string KindProperty(INamedTypeSymbol family) => Attribute(family, "KindTaggedAttribute")?.Value as string ?? "type";

    /// <summary>
    /// Compares the simple name only, and doesn't see attributes on base classes. The result is
    /// null without the attribute.
    /// </summary>
    static TypedConstant? Attribute(INamedTypeSymbol type, string name) =>
        type.GetAttributes().FirstOrDefault(a => a.AttributeClass?.Name == name)?.ConstructorArguments.FirstOrDefault();

    /// <summary>The enumeration value that a body travels with: the one it names itself, else the one it is named after.</summary>
    static string Number(INamedTypeSymbol type, INamedTypeSymbol root)
    {
        // The type of the root's own Name property tells which enumeration applies; a root that
        // doesn't declare one gives its bodies no number.
        if (type.IsAbstract || root.GetMembers("Name").OfType<IPropertySymbol>().FirstOrDefault()?.Type is not INamedTypeSymbol enumeration) return null;

        var values = enumeration.GetMembers().OfType<IFieldSymbol>();
        // The attribute decides alone: if its value matches nothing, the result is null and the
        // class name isn't tried.
        var value = Attribute(type, "CarriedByAttribute") is { } named
            ? values.FirstOrDefault(v => Equals(v.ConstantValue, named.Value))
            : Stem(type.Name, root.Name) is { } stem ? enumeration.GetMembers(stem).FirstOrDefault() : null;
        return value == null ? null : $"{enumeration.Name}.{value.Name}";
    }

    static string Stem(string name, string root)
    {
        var (prefix, suffix, value) = root switch
        {
            "SEBServerEventBody" => ("SEB", "EventBody", "kEvent_"),
            "CEBClientEventBody" => ("CEB", "EventBody", "kEvent_"),
            _ => ("", root, "kCommand_"),
        };
        // Under SEBServerEventBody, "SEBFooEventBody" has 15 - 3 - 9 = 3 letters left and gives
        // "kEvent_Foo". Under CommandBody, "FooCommandBody" gives "kCommand_Foo", and
        // "FooResponseBody" under ResponseBody gives the same.
        return name.StartsWith(prefix) && name.EndsWith(suffix) ? value + name.Substring(prefix.Length, name.Length - prefix.Length - suffix.Length) : null;
    }
}
