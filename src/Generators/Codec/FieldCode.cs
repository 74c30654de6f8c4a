/*
 * Turns a field's type into lines of C# source for a generated reader and writer. Read looks up a
 * method through Reader, Write leaves types other than vectors and enumerations to the overloads
 * of writer.Write, and Complete fills in absent lists. Write and Read have to treat the same types
 * alike, or the bytes written wouldn't match those read.
 */
using Microsoft.CodeAnalysis;

namespace Zererizoz.Generators;

/// <summary>The line that writes a field, and the line that reads it.</summary>
static class FieldCode
{
    /// <summary>
    /// The keys are the exact text of ToDisplayString: keywords for built-in types, full names for
    /// others, with ? or [] at the end.
    /// </summary>
    static readonly Dictionary<string, string> Readers = new()
    {
        ["bool"] = "ReadBoolean",
        ["byte"] = "ReadByte",
        ["short"] = "ReadInt16",
        ["int"] = "ReadInt32",
        ["long"] = "ReadInt64",
        ["float"] = "ReadSingle",
        ["double"] = "ReadDouble",
        ["string"] = "ReadString",
        ["System.Guid"] = "ReadGuid",
        ["System.DateTime"] = "ReadDateTime",
        ["System.TimeSpan"] = "ReadTimeSpan",
        ["System.DateTimeOffset"] = "ReadDateTimeOffset",
        ["byte?"] = "ReadNullableByte",
        ["short?"] = "ReadNullableShort",
        ["int?"] = "ReadNullableInt",
        ["long?"] = "ReadNullableLong",
        ["System.Guid?"] = "ReadNullableGuid",
        ["System.DateTime?"] = "ReadNullableDateTime",
        ["System.TimeSpan?"] = "ReadNullableTimeSpan",
        ["System.DateTimeOffset?"] = "ReadNullableDateTimeOffset",
        ["byte[]"] = "ReadBytes",
        ["short[]"] = "ReadShorts",
        ["int[]"] = "ReadInts",
        ["long[]"] = "ReadLongs",
        ["string[]"] = "ReadStrings",
        ["System.Guid[]"] = "ReadGuids",
    };

    public static string Write(IFieldSymbol field)
    {
        if (IsVector(field.Type)) return $"{field.Name}.Serialize(writer);";

        // Enumerations go to a method named after their underlying type: an array of a byte
        // enumeration gives WriteEnumBytes.
        var method = EnumWord(field.Type) is { } word ? $"WriteEnum{word}" : "Write";
        return $"writer.{method}({field.Name});";
    }

    public static string Read(IFieldSymbol field)
    {
        if (IsVector(field.Type)) return $"{field.Name}.Deserialize(reader);";

        // An unreadable type stops the build with the field's name. The caller must put this on a
        // line of its own, as a directive needs one.
        return Reader(field.Type) is { } reader
            ? $"{field.Name} = reader.{reader}();"
            : $"#error {field.ContainingType.Name}.{field.Name}: nothing can read or write {field.Type}";
    }

    /// <summary>The line that leaves no list absent, or null for a field without lists.</summary>
    public static string Complete(IFieldSymbol field) => field.Type switch
    {
        IArrayTypeSymbol { ElementType: { TypeKind: TypeKind.Class, SpecialType: SpecialType.None } } => $"{field.Name} = Completed({field.Name});",
        IArrayTypeSymbol => $"{field.Name} ??= [];",
        { TypeKind: TypeKind.Class, SpecialType: SpecialType.None } => $"{field.Name}?.CompleteLists();",
        _ => null,
    };

    static string Reader(ITypeSymbol type)
    {
        // The table comes first because string is a class too and would otherwise be read as a
        // record.
        if (Readers.TryGetValue(type.ToDisplayString(), out var reader)) return reader;

        var (element, s) = type is IArrayTypeSymbol array ? (array.ElementType, "s") : (type, "");
        if (EnumWord(type) is { } word) return $"ReadEnum{word}<{element}>";
        // Nullable enumerations and arrays of arrays end here with null, which Read turns into the
        // error.
        if (element is not INamedTypeSymbol { TypeKind: TypeKind.Class } record) return null;

        return Family(record) is { } family ? $"ReadTagged{s}<{family}, {record}>" : $"ReadPDPacketData{s}<{record}>";
    }

    /// <summary>The end of the codec's method names for an enumeration, or null for other types.</summary>
    static string EnumWord(ITypeSymbol type)
    {
        var (element, s) = type is IArrayTypeSymbol array ? (array.ElementType, "s") : (type, "");
        return (element as INamedTypeSymbol)?.EnumUnderlyingType?.SpecialType switch
        {
            SpecialType.System_Int32 => "Int" + s,
            SpecialType.System_Byte => "Byte" + s,
            _ => null,
        };
    }

    static bool IsVector(ITypeSymbol type) => type.Name == "PDVector3";

    /// <summary>
    /// Starts at the type itself, so a field declared as the family's base counts as well.
    /// </summary>
    static INamedTypeSymbol Family(INamedTypeSymbol type)
    {
        while (type != null && !IsFamily(type)) type = type.BaseType;
        return type;
    }

    /// <summary>
    /// GetAttributes leaves out inherited attributes, which is why Family walks up the base types.
    /// </summary>
    public static bool IsFamily(INamedTypeSymbol type) => type.GetAttributes().Any(a => a.AttributeClass?.Name == "KindTaggedAttribute");
}
