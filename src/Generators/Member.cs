/*
 * Describes one annotated field or property and gives the pieces of C# text that SettingsGenerator
 * puts into the class's generated part. Wrong has to be asked first: the generator keeps only
 * members for which it returns null, and for settings this also ensures that Reader isn't null.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Zererizoz.Generators;

/// <summary>A field or property with [Setting] or [Child].</summary>
sealed class Member(ISymbol symbol, AttributeData attribute)
{
    const string Readers = "global::Zererizoz.Engine.SettingText.";

    readonly ITypeSymbol type = symbol is IFieldSymbol field ? field.Type : ((IPropertySymbol)symbol).Type;

    public string Name => symbol.Name;
    public string Type => SettingsGenerator.FullName(type);
    public string Path => SymbolDisplay.FormatLiteral(attribute.ConstructorArguments[0].Value as string ?? "", quote: true);
    /// <summary>
    /// Text rather than a bool, because a formatted bool would give "True", which isn't C#.
    /// </summary>
    public string Optional => attribute.NamedArguments.Any(a => a.Key == "Optional" && a.Value.Value is true) ? "true" : "false";

    /// <returns>why the attribute can't stand here; none if all is well.</returns>
    public string Wrong(bool isChild)
    {
        if (symbol.IsStatic) return "it is static";
        // Generated code assigns to the member long after construction, which rules out readonly
        // fields and init setters.
        if (symbol is IFieldSymbol { IsReadOnly: true } or IPropertySymbol { SetMethod: null or { IsInitOnly: true } }) return "it can't be written";
        if (isChild) return type.TypeKind is TypeKind.Class or TypeKind.Interface ? null : "a child is an object or a component";
        return ReaderOf(type) == null ? $"no text is a {type.Name}" : null;
    }

    /// <summary>The function that reads the member's value from a template's text.</summary>
    public string Reader => ReaderOf(type);

    /// <summary>The value for a copy: references lead into the copy, arrays are its own.</summary>
    public string Copy(string value) => type.IsValueType || type.SpecialType == SpecialType.System_String ? value : $"copier.Map({value})";

    /// <summary>
    /// The order of the tests matters: string also implements IParsable and is a class, so it has
    /// to be caught before both of those tests. The result is null if nothing fits, as for int[,].
    /// </summary>
    static string ReaderOf(ITypeSymbol type)
    {
        string name = SettingsGenerator.FullName(type);
        // An array is readable if its elements are: int[] gives a lambda that calls List with
        // Parsed<int>.
        if (type is IArrayTypeSymbol { Rank: 1 } array)
            return ReaderOf(array.ElementType) is { } element ? $"static (text, references) => {Readers}List(text, references, {element})" : null;
        if (type.SpecialType == SpecialType.System_String) return Readers + "Text";
        if (type.TypeKind == TypeKind.Enum) return $"{Readers}Choice<{name}>";
        if (name is "global::System.Numerics.Vector2" or "global::System.Numerics.Vector3" or "global::System.Numerics.Vector4"
            or "global::Zererizoz.Engine.Color")
            return Readers + type.Name;
        // The type must parse to itself. A class that only inherits IParsable of its base goes on
        // to the tests below.
        if (type.AllInterfaces.Any(i => i.MetadataName == "IParsable`1" && SymbolEqualityComparer.Default.Equals(i.TypeArguments[0], type)))
            return $"{Readers}Parsed<{name}>";
        if (type.GetMembers("Read").OfType<IMethodSymbol>().Any(m => m.IsStatic && m.Parameters.Length == 2 && m.Parameters[1].Type.Name == "IReferences"))
            return $"{name}.Read";
        return type.TypeKind is TypeKind.Class or TypeKind.Interface ? $"{Readers}Reference<{name}>" : null;
    }
}
