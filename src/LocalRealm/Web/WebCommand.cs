using System.Text.Json;

namespace Zererizoz.LocalRealm;

/// <summary>A web command as it came: a JSON object whose values are read by kind.</summary>
public sealed class WebCommand(JsonElement content)
{
    public string Text(string key) => Value(key, JsonValueKind.String).GetString();

    public int Number(string key) =>
        Value(key, JsonValueKind.Number).TryGetInt32(out int number)
            ? number
            : throw new BadCommandException($"\"{key}\" is no whole number");

    internal string TextOrNone(string key) =>
        content.TryGetProperty(key, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString() : null;

    JsonElement Value(string key, JsonValueKind kind) =>
        content.TryGetProperty(key, out var value) && value.ValueKind == kind
            ? value
            : throw new BadCommandException($"\"{key}\" is missing or no {kind}");
}

/// <summary>A web command that lacks what it needs.</summary>
public sealed class BadCommandException(string message) : Exception(message);

/// <summary>A web command's answer when it isn't success.</summary>
public sealed record Refusal(int Result, string Message = null);
