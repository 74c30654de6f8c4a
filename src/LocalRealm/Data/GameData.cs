using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Zererizoz.LocalRealm;

/// <summary>All that the client downloads about the game: its tables and its texts, and both packed for the way.</summary>
public sealed class GameData
{
    readonly Dictionary<int, WrittenReply> packedTexts = [];
    readonly ConcurrentDictionary<Delegate, object> indexes = [];
    readonly Lazy<string> serialized;
    readonly Lazy<WrittenReply> packed;

    public GameData(DateTimeOffset now, IEnumerable<string> textFiles)
    {
        Fill(new(now));
        Blank.Complete(Tables);
        foreach (string path in textFiles) Texts.Read(path);
        serialized = new(Tables.SerializeBase64String);
        packed = new(() => WebCommands.Write(new { gameDatas = PackedText.ZipToBase64(serialized.Value) }));
    }

    public WPDGameDatas Tables { get; } = Blank.Of<WPDGameDatas>();
    public Texts Texts { get; } = new();

    /// <summary>A table's rows by a key, for what is looked up in every blow. It is made once for each place that asks, whose lambdas are static.</summary>
    internal ILookup<TKey, TRow> Index<TRow, TKey>(Func<WPDGameDatas, TRow[]> table, Func<TRow, TKey> key) =>
        (ILookup<TKey, TRow>)indexes.GetOrAdd(key, static (_, from) => from.table(from.Tables).ToLookup(from.key), (Tables, table, key));

    /// <summary>Differs whenever the tables do, so that clients know when theirs are old.</summary>
    internal int Version => Fingerprint(serialized.Value);

    internal int TextVersion => Fingerprint(string.Join('\n', Texts.All));

    /// <summary>The tables as the web sends them.</summary>
    internal WrittenReply Packed => packed.Value;

    internal WrittenReply PackedTexts(int languageId)
    {
        if (!packedTexts.TryGetValue(languageId, out var reply))
            packedTexts.Add(languageId, reply = WebCommands.Write(new { clientTexts = PackedText.ZipToBase64(Texts.In(languageId).SerializeBase64String()) }));
        return reply;
    }

    /// <summary>Later files build on what earlier ones have written.</summary>
    void Fill(Season season)
    {
        Attributes.Fill(Tables, Texts);
        ItemData.Fill(Tables, Texts);
        Classes.Fill(Tables, Texts);
        Skills.Fill(Tables, Texts);
        Gears.Fill(Tables, Texts);
        Enhancement.Fill(Tables);
        UltimateGear.Fill(Tables);
        Continents.Fill(Tables, Texts);
        Monsters.Fill(Tables, Texts);
        Quests.Fill(Tables, Texts);
        Pets.Fill(Tables, Texts);
        Mounts.Fill(Tables, Texts);
        Constellations.Fill(Tables, Texts);
        Costumes.Fill(Tables, Texts);
        Honors.Fill(Tables, Texts);
        SoloDungeons.Fill(Tables, Texts);
        TrainingGrounds.Fill(Tables, Texts);
        PartyDungeons.Fill(Tables, Texts);
        Battles.Fill(Tables, Texts, season);
        Guilds.Fill(Tables, Texts);
        Shops.Fill(Tables, Texts);
        Draws.Fill(Tables, Texts, season);
        Sales.Fill(Tables, Texts);
        Events.Fill(Tables, Texts, season);
        Pass.Fill(Tables, Texts, season);
        Bounties.Fill(Tables);
        Guidance.Fill(Tables, Texts);
        Rewards.AddTexts(Texts);
        Tables.gameConfig = Constants.Make(season);
    }

    static int Fingerprint(string content) => BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes(content))) & int.MaxValue;
}
