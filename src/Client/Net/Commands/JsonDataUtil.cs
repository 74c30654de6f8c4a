using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Zererizoz.Client;

/// <summary>
/// Typed reads out of parsed JSON: plain values, <see cref="JsonObject"/>, <see cref="JsonArray"/>, and records with arrays
/// of them, whose properties are the keys with a small first letter. A missing key and a value of another kind are errors;
/// only texts, arrays and objects may be null. Numbers of every kind fit each other as far as they go, and halves round to
/// the even neighbour.
/// </summary>
public static partial class JsonDataUtil
{
    internal static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new NumberConverter<int>(), new NumberConverter<long>(), new NumberConverter<double>() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RequireAll } },
    };

    public static JsonObject Parse(string text) => JsonNode.Parse(text) as JsonObject ?? throw WrongKind("Object");

    public static T Get<T>(this JsonObject jo, string name)
    {
        ArgumentNullException.ThrowIfNull(jo);
        if (!jo.TryGetPropertyValue(name, out var node)) throw new KeyNotFoundException($"There is no \"{name}\".");
        return (T)Convert(node, typeof(T));
    }

    /// <returns>false where <see cref="Get"/> is an error.</returns>
    public static bool TryGet<T>(this JsonObject jo, string name, out T value)
    {
        ArgumentNullException.ThrowIfNull(jo);
        value = default;
        try
        {
            if (!jo.TryGetPropertyValue(name, out var node)) return false;
            value = (T)Convert(node, typeof(T));
            return true;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or OverflowException)
        {
            return false;
        }
    }

    /// <summary>The value itself, for example an array's element.</summary>
    public static T As<T>(this JsonNode node) => (T)Convert(node, typeof(T));

    internal static object Convert(JsonNode node, Type type) => node switch
    {
        null => type.IsValueType ? throw WrongKind(type.Name) : null,
        _ when type == typeof(JsonArray) => node as JsonArray ?? throw WrongKind("Array"),
        _ when type == typeof(JsonObject) => node as JsonObject ?? throw WrongKind("Object"),
        _ when type == typeof(string) => node.GetValue<string>(),
        _ => node.Deserialize(type, Options),
    };

    static InvalidOperationException WrongKind(string wanted) => new($"JsonData 인스턴스가 {wanted}형식이 아닙니다.");

    static void RequireAll(JsonTypeInfo type)
    {
        foreach (var property in type.Properties) property.IsRequired = property.Set != null;
    }

    sealed class NumberConverter<T> : JsonConverter<T> where T : struct
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.Number) throw WrongKind("숫자");
            object number = reader.TryGetInt64(out long whole) ? whole : reader.GetDouble();
            return (T)System.Convert.ChangeType(number, typeof(T));
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteRawValue(((IFormattable)value).ToString(null, null));
    }
}
