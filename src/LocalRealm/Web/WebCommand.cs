using System.Text.Json;

namespace Zererizoz.LocalRealm;

/// <summary>A web command as it came: a JSON object whose values are read by kind.</summary>
public sealed class WebCommand(Dictionary<string, JsonElement> content)
{
    /// <summary>Of an id, a name or an address. Some are kept for ever, so none may be longer.</summary>
    const int LongestText = 255;

    public string Text(string key) => TextOrNone(key) ?? throw new BadCommandException($"\"{key}\" is missing or no text");

    public int Number(string key) =>
        content.TryGetValue(key, out var value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out int number)
            ? number
            : throw new BadCommandException($"\"{key}\" is missing or no whole number");

    internal string TextOrNone(string key)
    {
        if (!content.TryGetValue(key, out var value) || value.ValueKind != JsonValueKind.String) return null;
        string text = value.Deserialize<string>(); // which also refuses what is no Unicode
        return text.Length <= LongestText ? text : throw new BadCommandException($"\"{key}\" is too long");
    }
}

/// <summary>A web command that lacks what it needs.</summary>
public sealed class BadCommandException(string message) : Exception(message);

/// <summary>A web command's answer when it isn't success.</summary>
public sealed record Refusal(int Result, string Message = null);

/// <summary>A reply that was written once, since it is long and the same for all. <see cref="WebCommands.Write"/> makes it.</summary>
public sealed record WrittenReply(string Json);
