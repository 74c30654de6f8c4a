using System.Reflection;
using Zererizoz.Wire;

namespace Zererizoz.Protocol;

/// <summary>
/// Writes a record down as one of another kind: heroes, gear and pets travel in several forms, whose fields have almost the
/// same names. What the other form lacks is left as <see cref="Blank"/> makes it.
/// </summary>
public static class Alike<TSource, TTarget> where TSource : class where TTarget : WireRecord, new()
{
    static readonly (FieldInfo From, FieldInfo To)[] pairs =
    [
        .. from to in typeof(TTarget).GetFields()
           join source in typeof(TSource).GetFields() on Plain(to.Name) equals Plain(source.Name)
           let code = Type.GetTypeCode(source.FieldType)
           where code != TypeCode.Object && (code == TypeCode.String) == (to.FieldType == typeof(string))
           select (source, to),
    ];

    static string Plain(string name) =>
        name.ToLowerInvariant().Replace("eq_", "").Replace("_", "").Replace("blessing", "bless").Replace("additional", "add").Replace("reflection", "reflex");

    public static TTarget Of(TSource source) => Into(Blank.Of<TTarget>(), source);

    static readonly (FieldInfo From, FieldInfo To)[] shared =
    [
        .. from to in typeof(TTarget).GetFields()
           let source = typeof(TSource).GetField(to.Name)
           where source?.FieldType == to.FieldType && Type.GetTypeCode(to.FieldType) == TypeCode.Object
           select (source, to),
    ];

    /// <summary>Also takes over times, points, records and arrays, which both forms then share.</summary>
    public static TTarget Whole(TSource source)
    {
        var target = Of(source);
        foreach (var (from, to) in shared) to.SetValue(target, from.GetValue(source));
        return target;
    }

    public static TTarget Into(TTarget target, TSource source)
    {
        foreach (var (from, to) in pairs) to.SetValue(target, Convert.ChangeType(from.GetValue(source), to.FieldType));
        return target;
    }
}
