using System.Text;
using System.Text.Json.Nodes;
using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.WindowTests;

/// <summary>
/// Stands between a game and its realm, and makes another server of it: the game gets other data and other lists, while the realm plays by
/// its own. <c>FOREIGN_DATA=plenty</c> gives that to every tour and to chance, <c>bare</c> likewise.
/// </summary>
sealed class ForeignRealm
{
    /// <summary>
    /// The kinds of foreign data: everything three times, with long names and large numbers, or nothing that the game can do without. Any other
    /// kind names the tables that are absent, with commas between them.
    /// </summary>
    public const string Plenty = "plenty", Bare = "bare";

    /// <summary>Texts that only our realm has: its rules and its story, and what screens of ours say beyond the protocol, by numbers from 900 on.</summary>
    static readonly HashSet<string> OwnTexts =
        [.. from text in TextTable.ReadBuiltIn("en", forOthers: true) where text.Value == "" || text.Key[..^2].EndsWith("_9", StringComparison.Ordinal) select text.Key];

    readonly Realm realm;
    readonly string kind;
    readonly Lazy<(WPDGameDatas Data, ForeignTables Tables)> game;

    /// <summary>What everybody gets in a run by hand; null in others.</summary>
    public static string AskedKind => Environment.GetEnvironmentVariable("FOREIGN_DATA");

    ForeignRealm(Realm realm, string kind) => (this.realm, this.kind, game) = (realm, kind, new(MakeGameData));

    public static void Settle(App app, Realm realm, string kind)
    {
        var foreign = new ForeignRealm(realm, kind);
        foreach (string server in (string[])[realm.Web.AuthAddress, realm.Web.GameAddress]) app.Web.Serve(server, foreign.Answer);
        realm.Commands.Retold = foreign.Retell;
    }

    (WPDGameDatas, ForeignTables) MakeGameData()
    {
        var data = new WPDGameDatas();
        data.DeserializeFromBase64String(realm.Data.Tables.SerializeBase64String());
        var tables = new ForeignTables(data);
        if (kind == Plenty)
        {
            tables.Grow();
            tables.Enlarge();
        }
        else tables.Strip(kind == Bare ? null : kind);
        return (data, tables);
    }

    // --- The web ---

    void Answer(WebCall call)
    {
        var answer = realm.Handle(call.Url, call.IsPost ? call.Body : null);
        string text = Encoding.UTF8.GetString(answer.Data);
        // Replies with secrets are enciphered, and have no game data.
        if (text.StartsWith('{') && JsonNode.Parse(text) is JsonObject reply && Translate(reply)) call.Answer(reply.ToJsonString(), answer.Status);
        else call.Answer(answer.Data, answer.Status);
    }

    bool Translate(JsonObject reply)
    {
        if (reply.ContainsKey("gameDatas")) reply["gameDatas"] = PackedText.ZipToBase64(game.Value.Data.SerializeBase64String());
        else if (kind is Plenty or Bare && (string)reply["clientTexts"] is { } packed) reply["clientTexts"] = Reword(packed);
        else if ((string)reply["accountHeroInfo"] is { } snapshot) reply["accountHeroInfo"] = Restock(snapshot);
        else return false;
        return true;
    }

    string Reword(string packed)
    {
        var texts = new WPDClientTexts();
        texts.DeserializeFromBase64String(PackedText.UnZipFromBase64(packed));
        if (kind == Plenty) game.Value.Tables.LengthenNames(texts);
        else texts.clientTexts = Array.FindAll(texts.clientTexts, text => !OwnTexts.Contains(text.name));
        return PackedText.ZipToBase64(texts.SerializeBase64String());
    }

    /// <summary>A hero's snapshot also lists what shops and exchanges have.</summary>
    string Restock(string snapshot)
    {
        var info = new WPDAccountHeroInfo();
        info.DeserializeFromBase64String(snapshot);
        if (kind == Plenty) new ForeignTables(info, table => table.Contains("roduct", StringComparison.Ordinal) && !table.Contains("Slot", StringComparison.Ordinal)).Grow();
        else LeaveOutEmptyLists(info);
        return info.SerializeBase64String();
    }

    // --- The link ---

    ResponseBody Retell(ResponseBody reply)
    {
        var other = reply.Name.NewResponseBody();
        other.Deserialize(reply.Serialize());
        if (kind != Plenty) LeaveOutEmptyLists(other);
        else if (other.GetType().Name.EndsWith("ListResponseBody", StringComparison.Ordinal)) new ForeignTables(other).Grow();
        return other;
    }

    /// <summary>To a server, an empty list and none may be the same.</summary>
    static void LeaveOutEmptyLists(WireRecord record)
    {
        foreach (var field in record.GetType().GetFields().Where(field => !field.IsStatic))
        {
            object value = field.GetValue(record);
            if (value is Array { Length: 0 }) field.SetValue(record, null);
            else if (value is WireRecord inner) LeaveOutEmptyLists(inner);
            else if (value is WireRecord[] many)
                foreach (var one in many.Where(one => one != null)) LeaveOutEmptyLists(one);
        }
    }
}
