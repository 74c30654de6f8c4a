using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Zererizoz.Client;

/// <summary>
/// Commands and their replies are declarations: their public fields travel, in their order, and nothing else. A field's key
/// is its name with a small first letter, unless <see cref="JsonPropertyNameAttribute"/> says otherwise.
/// </summary>
static class JsonFields
{
    public static void Write(object from, JsonObject into)
    {
        foreach (var field in FieldsOf(from))
            into.Add(KeyOf(field), JsonSerializer.SerializeToNode(field.GetValue(from), field.FieldType, JsonDataUtil.Options));
    }

    /// <summary>Every key must be there. After an error the fields before it are filled.</summary>
    public static void Read(JsonObject from, object into)
    {
        foreach (var field in FieldsOf(into))
        {
            string key = KeyOf(field);
            if (!from.TryGetPropertyValue(key, out var node)) throw new KeyNotFoundException($"There is no \"{key}\".");
            field.SetValue(into, JsonDataUtil.Convert(node, field.FieldType));
        }
    }

    static FieldInfo[] FieldsOf(object declaration) => declaration.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance);

    static string KeyOf(FieldInfo field) =>
        field.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? JsonNamingPolicy.CamelCase.ConvertName(field.Name);
}
