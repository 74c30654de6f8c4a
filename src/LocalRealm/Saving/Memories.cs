using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using Zererizoz.Wire;

namespace Zererizoz.LocalRealm;

/// <summary>Marks a class whose object a hero or the realm keeps. Saves know it by this name, whatever the class is called later.</summary>
[AttributeUsage(AttributeTargets.Class)]
sealed class SavedAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>What features remember of a hero or of the realm: at most one object of each class that is marked as saved.</summary>
[JsonConverter(typeof(ByName))]
sealed class Memories
{
    public static readonly IReadOnlyDictionary<string, Type> Classes =
        (from type in typeof(Memories).Assembly.GetTypes()
         let saved = type.GetCustomAttribute<SavedAttribute>()
         where saved != null
         select (saved.Name, type)).ToDictionary();

    static readonly Dictionary<Type, string> Names = Classes.ToDictionary(entry => entry.Value, entry => entry.Key);

    /// <summary>Older saves hold these, and nothing in them is needed any more.</summary>
    static readonly string[] Retired = ["DailyUses", "FreeRevivals", "HuntProgress"];

    readonly Dictionary<Type, object> kept = [];

    public T Of<T>() where T : class, new()
    {
        if (kept.TryGetValue(typeof(T), out object memory)) return (T)memory;
        if (!Names.ContainsKey(typeof(T))) throw new InvalidOperationException($"{typeof(T).Name} needs a name in the save: [Saved(\"{typeof(T).Name}\")]");
        return (T)(kept[typeof(T)] = new T());
    }

    /// <summary>All that are remembered, wherever they stand: whatever is written into the save is searched.</summary>
    public IEnumerable<Deadline> Deadlines => kept.Values.SelectMany(DeadlinesIn);

    static IEnumerable<Deadline> DeadlinesIn(object part) => part switch
    {
        Deadline deadline => [deadline],
        null or string or ValueType or WireRecord => [],
        IDictionary table => DeadlinesIn(table.Values),
        IEnumerable list => list.Cast<object>().SelectMany(DeadlinesIn),
        _ => SaveFormat.Tolerant.GetTypeInfo(part.GetType()).Properties.Where(member => member.Get != null).SelectMany(member => DeadlinesIn(member.Get(part))),
    };

    sealed class ByName : JsonConverter<Memories>
    {
        public override Memories Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var memories = new Memories();
            foreach (var (name, json) in JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(ref reader, options))
            {
                if (Retired.Contains(name)) continue;
                if (Classes.TryGetValue(name, out var known))
                    memories.kept[known] = json.Deserialize(known, options) ?? throw new JsonException($"{name} is null.");
                else if (options.UnmappedMemberHandling == JsonUnmappedMemberHandling.Disallow) throw new JsonException($"No class is saved as '{name}'.");
            }
            return memories;
        }

        public override void Write(Utf8JsonWriter writer, Memories memories, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (type, memory) in memories.kept)
            {
                writer.WritePropertyName(Names[type]);
                JsonSerializer.Serialize(writer, memory, type, options);
            }
            writer.WriteEndObject();
        }
    }
}
