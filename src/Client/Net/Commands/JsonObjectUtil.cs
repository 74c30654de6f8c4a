using System.Text.Json;

namespace Zererizoz.Client;

/// <summary>
/// The reads of <see cref="JsonDataUtil"/> for documents that were parsed into dictionaries. Objects are dictionaries too,
/// and arrays of objects are arrays of them.
/// </summary>
public static class JsonObjectUtil
{
    public static T Get<T>(this IReadOnlyDictionary<string, object> jo, string name) => As<T>(jo[name]);

    /// <returns>false where <see cref="Get"/> is an error.</returns>
    public static bool TryGet<T>(this IReadOnlyDictionary<string, object> jo, string name, out T value)
    {
        value = default;
        try
        {
            if (!jo.TryGetValue(name, out object found)) return false;
            value = As<T>(found);
            return true;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or OverflowException)
        {
            return false;
        }
    }

    static T As<T>(object value) => value switch
    {
        T fitting => fitting,
        // An array of anything: what isn't an object is left out.
        object[] mixed when typeof(T) == typeof(Dictionary<string, object>[]) => (T)(object)mixed.OfType<Dictionary<string, object>>().ToArray(),
        _ => JsonSerializer.SerializeToNode(value, JsonDataUtil.Options).As<T>(),
    };
}
