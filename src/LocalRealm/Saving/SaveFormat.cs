using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Zererizoz.Wire;

namespace Zererizoz.LocalRealm;

/// <summary>All that outlives the realm's process.</summary>
sealed class Save
{
    public const int CurrentVersion = 1;

    [JsonRequired]
    public int Version { get; init; } = CurrentVersion;

    /// <summary>The newest number of an account or a hero, perhaps of one that is gone.</summary>
    public int LastId { get; set; }

    [JsonRequired]
    public List<Account> Accounts { get; init; } = [];

    /// <summary>What belongs to no hero.</summary>
    public Memories Memories { get; init; } = new();
}

/// <summary>How a save is written down: as JSON, with every public field and every property that can be set.</summary>
static class SaveFormat
{
    /// <summary>Passes over names that it doesn't know.</summary>
    public static readonly JsonSerializerOptions Tolerant = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        RespectNullableAnnotations = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { ChooseMembers } },
    };

    public static readonly JsonSerializerOptions Strict = new(Tolerant) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    /// <summary>Has a <see cref="Gap"/> for each hero. Heroes are written down by themselves.</summary>
    public static readonly JsonSerializerOptions Outline = new(Tolerant) { Converters = { new HeroGap() } };

    /// <summary>Stands nowhere else: JSON writes it as an escape.</summary>
    public const byte Gap = 1;

    sealed class HeroGap : JsonConverter<Hero>
    {
        public override Hero Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => throw new NotSupportedException();
        public override void Write(Utf8JsonWriter writer, Hero hero, JsonSerializerOptions options) => writer.WriteRawValue([Gap], skipInputValidation: true);
    }

    static void ChooseMembers(JsonTypeInfo type)
    {
        if (type.Kind == JsonTypeInfoKind.Enumerable && type.Type.IsAssignableTo(typeof(IList))) type.OnDeserialized = RefuseNull; // lists and arrays
        foreach (var member in type.Properties.ToArray())
        {
            if (member.Set == null) LeaveOut(type, member);
            // Records of the wire begin with zeros, and are mostly zeros. Any other member may begin as true or as 1.
            else if (!type.Type.IsSubclassOf(typeof(WireRecord))) Keep(member);
        }
    }

    /// <summary>Collections and memories may be empty, but are never null.</summary>
    static void Keep(JsonPropertyInfo member)
    {
        member.ShouldSerialize = (_, _) => true;
        var kind = member.PropertyType;
        if (kind == typeof(Memories) || (kind != typeof(string) && kind.IsAssignableTo(typeof(IEnumerable)))) member.IsSetNullable = false;
    }

    static void RefuseNull(object list)
    {
        if (((IList)list).Contains(null)) throw new JsonException($"There is a null in a {list.GetType()}.");
    }

    static void LeaveOut(JsonTypeInfo type, JsonPropertyInfo member)
    {
        bool holdsState = member.Get != null
            && (member.AttributeProvider is not PropertyInfo property || property.GetMethod.IsDefined(typeof(CompilerGeneratedAttribute)));
        if (holdsState) throw new NotSupportedException($"{type.Type.Name}.{member.Name} can't be read back from a save: give it a setter or [JsonIgnore].");
        type.Properties.Remove(member);
    }
}
