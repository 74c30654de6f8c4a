using System.Collections.Concurrent;
using System.Reflection;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>Does otherwise whatever our realm only happens to do as it does. Chance decides what, and does so alike for the same seed.</summary>
sealed class WilfulRealm : ForeignRealm
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> Fields = [];

    /// <summary>Lists whose order means something: the shop front has a place for each store.</summary>
    static readonly HashSet<string> Ordered = ["stores"];

    readonly Realm realm;
    readonly int seed;
    readonly Random whim;

    /// <summary>What players hear only after the reply to their command.</summary>
    readonly Dictionary<Player, List<SEBServerEventBody>> held = [];

    public WilfulRealm(Realm realm, int seed)
    {
        (this.realm, this.seed, whim) = (realm, seed, new(seed));
        realm.Commands.Taken += (player, _) =>
        {
            if (Likes) held[player] = [];
        };
    }

    bool Likes => whim.Next(2) == 0;

    // --- Data and replies ---

    protected override void Change(WPDGameDatas data) => Change(data, new(seed)); // one version is always the same

    protected override void Change(WPDAccountHeroInfo snapshot) => Change(snapshot, whim);

    protected override void Change(ResponseBody reply) => Change(reply, whim);

    /// <summary>Lists are in any order, and the day of a reply is told by a time of that day.</summary>
    static void Change(WireRecord record, Random whim)
    {
        foreach (var field in FieldsOf(record.GetType()))
        {
            object value = field.GetValue(record);
            if (value is DateTime day) field.SetValue(record, day.Date.AddSeconds(whim.Next(24 * 60 * 60)));
            else if (value is WireRecord inner) Change(inner, whim);
            else if (value is WireRecord[] rows)
            {
                if (!Ordered.Contains(field.Name)) whim.Shuffle(rows);
                foreach (var row in rows) Change(row, whim);
            }
        }
    }

    static FieldInfo[] FieldsOf(Type type) => Fields.GetOrAdd(type, static type =>
        [.. from field in type.GetFields(BindingFlags.Instance | BindingFlags.Public)
            where field.FieldType == typeof(DateTime) && field.Name == "date"
                || field.FieldType.IsAssignableTo(typeof(WireRecord)) || field.FieldType.IsAssignableTo(typeof(WireRecord[]))
            select field]);

    // --- Events ---

    public override void Tell(Player player, SEBServerEventBody news)
    {
        if (FieldsOf(news.GetType()).Length > 0)
        {
            byte[] words = news.Serialize();
            news = news.Name.NewSEBServerEventBody();
            news.Deserialize(words);
            Change(news, whim);
        }
        if (held.TryGetValue(player, out var waiting)) waiting.Add(news);
        else base.Tell(player, news);
    }

    public override void Answer(Player player, LinkMessage operation, LinkParameters reply, short code)
    {
        base.Answer(player, operation, reply, code);
        if (held.Remove(player, out var waiting))
            foreach (var news in waiting) base.Tell(player, news);
        // Who comes into a place hears of it like everybody there.
        bool isArrival = (ClientCommandName)Envelope.NameOf(operation) is ClientCommandName.kCommand_HeroLogin or ClientCommandName.kCommand_EnterPortal
            or ClientCommandName.kCommand_TeleportOther or ClientCommandName.kCommand_TownRevival;
        if (code == 0 && isArrival && Likes) base.Tell(player, new SEBHeroEnterEventBody { accountHero = HeroForms.ForOthers(realm.Data, player.Hero) });
    }
}
