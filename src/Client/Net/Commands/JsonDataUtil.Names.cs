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

    public static bool GetBooleanProperty(JsonObject jo, string sName) => jo.Get<bool>(sName);
    public static int GetIntProperty(JsonObject jo, string sName) => jo.Get<int>(sName);
    public static long GetLongProperty(JsonObject jo, string sName) => jo.Get<long>(sName);
    public static double GetDoubleProperty(JsonObject jo, string sName) => jo.Get<double>(sName);
    public static string GetStringProperty(JsonObject jo, string sName) => jo.Get<string>(sName);
    public static JsonArray GetArrayProperty(JsonObject jo, string sName) => jo.Get<JsonArray>(sName);
    public static JsonObject GetObjectProperty(JsonObject jo, string sName) => jo.Get<JsonObject>(sName);

    public static bool TryGetBooleanProperty(JsonObject jo, string sName, out bool value) => jo.TryGet(sName, out value);
    public static bool TryGetIntProperty(JsonObject jo, string sName, out int value) => jo.TryGet(sName, out value);
    public static bool TryGetLongProperty(JsonObject jo, string sName, out long value) => jo.TryGet(sName, out value);
    public static bool TryGetDoubleProperty(JsonObject jo, string sName, out double value) => jo.TryGet(sName, out value);
    public static bool TryGetStringProperty(JsonObject jo, string sName, out string value) => jo.TryGet(sName, out value);
    public static bool TryGetArrayProperty(JsonObject jo, string sName, out JsonArray value) => jo.TryGet(sName, out value);
    public static bool TryGetObjectProperty(JsonObject jo, string sName, out JsonObject value) => jo.TryGet(sName, out value);

    public static bool TryGetProperty(JsonObject jo, string sName, out JsonNode value) => jo.TryGetPropertyValue(sName, out value);
    public static bool Contains(JsonObject jo, string sName) => jo.ContainsKey(sName);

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
