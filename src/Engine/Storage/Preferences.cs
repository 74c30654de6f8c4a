using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Zererizoz.Engine;

/// <summary>The player's settings: whole numbers and texts by name. They are written at the end of the frame that changed them.</summary>
public sealed class Preferences
{
    static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    static readonly JsonDocumentOptions Tolerant = new() { AllowTrailingCommas = true };

    readonly string path;
    readonly Preferences device;
    readonly SortedDictionary<string, object> values = new(StringComparer.Ordinal);
    bool isChanged, hasFailed;

    /// <param name="device">keeps what <see cref="OfDevice"/> names; null if these do.</param>
    internal Preferences(string path, Preferences device = null)
    {
        (this.path, this.device) = (path, device);
        Read();
    }

    /// <summary>The settings that stay the same wherever the player plays.</summary>
    public IReadOnlyCollection<string> OfDevice { get; set; } = [];

    public bool Has(string name) => KeeperOf(name).values.ContainsKey(name);

    public int GetInt(string name, int fallback = 0) => KeeperOf(name).values.GetValueOrDefault(name) is int number ? number : fallback;

    public string GetText(string name, string fallback = "") => KeeperOf(name).values.GetValueOrDefault(name) as string ?? fallback;

    public void Set(string name, int value) => KeeperOf(name).Put(name, value);

    public void Set(string name, string value) => KeeperOf(name).Put(name, value ?? "");

    public void Delete(string name)
    {
        var keeper = KeeperOf(name);
        keeper.isChanged |= keeper.values.Remove(name);
    }

    Preferences KeeperOf(string name) => device != null && OfDevice.Contains(name) ? device : this;

    /// <summary>After a failure, for example on a full disk, the old file stands and the next call tries again.</summary>
    public void Save()
    {
        device?.Save();
        if (!isChanged) return;
        // One entry a line, each closed by a comma: what is left of a damaged file can still be read.
        var text = new StringBuilder("{\n");
        foreach (var (name, value) in values)
            text.Append(JsonSerializer.Serialize(name, Readable)).Append(": ").Append(JsonSerializer.Serialize(value, Readable)).Append(",\n");
        try
        {
            WholeFile.Write(path, Encoding.UTF8.GetBytes(text.Append("}\n").ToString()));
            isChanged = hasFailed = false;
        }
        catch (Exception e) when (WholeFile.IsTrouble(e))
        {
            if (!hasFailed) Log.Error($"The settings can't be saved: {e.Message}");
            hasFailed = true;
        }
    }

    /// <summary>A disk that has failed isn't tried again in every frame.</summary>
    internal void Service()
    {
        if (!hasFailed && device is not { hasFailed: true }) Save();
    }

    void Put(string name, object value)
    {
        if (Equals(values.GetValueOrDefault(name), value)) return;
        values[name] = value;
        isChanged = true;
    }

    void Read()
    {
        try
        {
            if (!File.Exists(path)) return;
            string text = File.ReadAllText(path);
            if (TryTake(text)) return;
            foreach (string line in text.Split('\n'))
                if (line.EndsWith(',')) TryTake($"{{{line}}}");
            isChanged = true;
            Log.Error($"The settings file {path} is damaged; {values.Count} settings could be read from it");
        }
        catch (Exception e) when (WholeFile.IsTrouble(e))
        {
            Log.Error($"The settings can't be read: {e.Message}");
        }
    }

    bool TryTake(string json)
    {
        try
        {
            using var document = JsonDocument.Parse(json, Tolerant);
            if (document.RootElement.ValueKind != JsonValueKind.Object) return false;
            foreach (var entry in document.RootElement.EnumerateObject())
                if (entry.Value.ValueKind == JsonValueKind.String) values[entry.Name] = entry.Value.GetString();
                else if (entry.Value.ValueKind == JsonValueKind.Number && entry.Value.TryGetInt32(out int number)) values[entry.Name] = number;
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
