using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zererizoz.Client;

// --- Called by name only ---

public static partial class JsonDataUtil
{
    public static JsonObject CreateObject() => [];
    public static JsonArray CreateArray() => [];

    public static JsonNode Create(JsonValueKind type) => type switch
    {
        JsonValueKind.Object => CreateObject(),
        JsonValueKind.Array => CreateArray(),
        JsonValueKind.String => "",
        JsonValueKind.Number => 0,
        JsonValueKind.True or JsonValueKind.False => type == JsonValueKind.True,
        _ => null,
    };

    public static bool GetBooleanValue(JsonNode jo) => ValueOf<bool>(jo);
    public static int GetIntValue(JsonNode jo) => ValueOf<int>(jo);
    public static long GetLongValue(JsonNode jo) => ValueOf<long>(jo);
    public static double GetDoubleValue(JsonNode jo) => ValueOf<double>(jo);
    public static string GetStringValue(JsonNode jo) => ValueOf<string>(jo);

    public static bool TryGetBooleanValue(JsonNode jo, out bool value) => TryValueOf(jo, out value);
    public static bool TryGetIntValue(JsonNode jo, out int value) => TryValueOf(jo, out value);
    public static bool TryGetLongValue(JsonNode jo, out long value) => TryValueOf(jo, out value);
    public static bool TryGetDoubleValue(JsonNode jo, out double value) => TryValueOf(jo, out value);
    public static bool TryGetStringValue(JsonNode jo, out string value) => TryValueOf(jo, out value);

    public static bool GetBooleanProperty(JsonObject jo, string name) => jo.Get<bool>(name);
    public static int GetIntProperty(JsonObject jo, string name) => jo.Get<int>(name);
    public static long GetLongProperty(JsonObject jo, string name) => jo.Get<long>(name);
    public static double GetDoubleProperty(JsonObject jo, string name) => jo.Get<double>(name);
    public static string GetStringProperty(JsonObject jo, string name) => jo.Get<string>(name);
    public static JsonArray GetArrayProperty(JsonObject jo, string name) => jo.Get<JsonArray>(name);
    public static JsonObject GetObjectProperty(JsonObject jo, string name) => jo.Get<JsonObject>(name);

    public static bool TryGetBooleanProperty(JsonObject jo, string name, out bool value) => jo.TryGet(name, out value);
    public static bool TryGetIntProperty(JsonObject jo, string name, out int value) => jo.TryGet(name, out value);
    public static bool TryGetLongProperty(JsonObject jo, string name, out long value) => jo.TryGet(name, out value);
    public static bool TryGetDoubleProperty(JsonObject jo, string name, out double value) => jo.TryGet(name, out value);
    public static bool TryGetStringProperty(JsonObject jo, string name, out string value) => jo.TryGet(name, out value);
    public static bool TryGetArrayProperty(JsonObject jo, string name, out JsonArray value) => jo.TryGet(name, out value);
    public static bool TryGetObjectProperty(JsonObject jo, string name, out JsonObject value) => jo.TryGet(name, out value);

    public static bool TryGetProperty(JsonObject jo, string name, out JsonNode value) => jo.TryGetPropertyValue(name, out value);
    public static bool Contains(JsonObject jo, string name) => jo.ContainsKey(name);

    static T ValueOf<T>(JsonNode jo)
    {
        ArgumentNullException.ThrowIfNull(jo);
        return jo.As<T>();
    }

    static bool TryValueOf<T>(JsonNode jo, out T value)
    {
        ArgumentNullException.ThrowIfNull(jo);
        return new JsonObject { ["value"] = jo.DeepClone() }.TryGet("value", out value);
    }
}
