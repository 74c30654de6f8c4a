using System.Globalization;
using System.Text.Json.Nodes;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>
/// Stands between games and their realm, and makes another server of it: the games get other data, other lists and other habits, while
/// the realm plays by its own. <c>FOREIGN_DATA=seed:3</c> gives that to every game of the tests, and so do the other kinds.
/// </summary>
abstract class ForeignRealm : Mouthpiece
{
    /// <summary>
    /// The kinds of foreign data: everything three times, with long names and large numbers; nothing that the game can do without; or whatever
    /// else a server may do, drawn from the number behind it. Ours stays as it is. Any other kind names the tables that are absent, with commas
    /// between them.
    /// </summary>
    public const string Plenty = "plenty", Bare = "bare", Seed = "seed:", Ours = "ours";

    static readonly AsyncLocal<string> CurrentTest = new();

    /// <summary>The name of the test that is about to run. Each has another server.</summary>
    public static string Test { set => CurrentTest.Value = value; }

    static string KindOfTest => CurrentTest.Value is { } name ? Seed + name.Aggregate(0, static (sum, letter) => (sum * 31 + letter) % 1000) : Ours;

    /// <param name="kind">null is what a run by hand asks for. Without that, each played game of the client's tests has a server of its own.</param>
    public static void Settle(Realm realm, string kind = null)
    {
        kind ??= Environment.GetEnvironmentVariable("FOREIGN_DATA") ?? KindOfTest;
        if (kind != Ours) realm.Options.Mouthpiece = Make(realm, kind);
    }

    static ForeignRealm Make(Realm realm, string kind) => kind switch
    {
        Plenty => new PlentifulRealm(realm),
        _ when kind.StartsWith(Seed, StringComparison.Ordinal) => new WilfulRealm(realm, int.Parse(kind[Seed.Length..], CultureInfo.InvariantCulture)),
        _ => new ScantyRealm(kind == Bare ? null : kind),
    };

    public override string Reword(string name, string reply)
    {
        if (name is not ("GameMetaDatas" or "ClientTextMetaDatas" or "AccountHeroPacketInfo")) return reply;
        var answer = (JsonObject)JsonNode.Parse(reply);
        Reword<WPDGameDatas>("gameDatas", Change, isZipped: true);
        Reword<WPDClientTexts>("clientTexts", Change, isZipped: true);
        Reword<WPDAccountHeroInfo>("accountHeroInfo", Change, isZipped: false);
        return answer.ToJsonString();

        void Reword<T>(string key, Action<T> change, bool isZipped) where T : WPDPacketData, new()
        {
            if ((string)answer[key] is not { } packed) return;
            var record = new T();
            record.DeserializeFromBase64String(isZipped ? PackedText.UnZipFromBase64(packed) : packed);
            change(record);
            string changed = record.SerializeBase64String();
            answer[key] = isZipped ? PackedText.ZipToBase64(changed) : changed;
        }
    }

    public override ResponseBody Reword(ResponseBody reply)
    {
        var other = reply.Name.NewResponseBody();
        other.Deserialize(reply.Serialize());
        Change(other);
        return other;
    }

    /// <returns>how this server numbers one of our products or events.</returns>
    public virtual int NumberOf(int ours) => ours;

    protected virtual void Change(WPDGameDatas data) { }
    protected virtual void Change(WPDClientTexts texts) { }

    /// <summary>A hero's snapshot also lists what shops and exchanges have.</summary>
    protected virtual void Change(WPDAccountHeroInfo snapshot) { }

    protected virtual void Change(ResponseBody reply) { }
}
