using System.Text.Json.Nodes;

namespace Zererizoz.Client;

/// <summary>Keeps what signs a player in out of the log.</summary>
static class Credentials
{
    static readonly string[] Keys = ["userSecret", "rirarovevPrivateKey", "userAccessToken", "accessToken", "gameAccessToken", "sendingData"];

    /// <returns>the JSON text, with a mask for every credential in it.</returns>
    public static string Mask(JsonObject content)
    {
        var shown = content.DeepClone();
        MaskIn(shown);
        return shown.ToJsonString(JsonDataUtil.Options);
    }

    static void MaskIn(JsonNode node)
    {
        if (node is JsonArray array)
            foreach (var element in array) MaskIn(element);
        if (node is not JsonObject o) return;
        foreach (var (key, value) in o.ToArray())
            if (Keys.Contains(key)) o[key] = "***";
            else MaskIn(value);
    }
}
