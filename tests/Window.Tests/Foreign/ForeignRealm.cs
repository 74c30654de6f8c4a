using System.Text;
using System.Text.Json.Nodes;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

/// <summary>
/// Stands between a game and its realm, and makes another server of it: the game downloads other data, while the realm plays by its own.
/// <c>FOREIGN_DATA=plenty</c> gives it to every tour and to chance, <c>bare</c> likewise: see <see cref="ForeignTables"/>.
/// </summary>
sealed class ForeignRealm
{
    readonly Realm realm;
    readonly Lazy<ForeignTables> tables;

    /// <summary>What everybody gets in a run by hand; null in others.</summary>
    public static string AskedKind => Environment.GetEnvironmentVariable("FOREIGN_DATA");

    ForeignRealm(Realm realm, string kind) => (this.realm, tables) = (realm, new(() => new(realm.Data, kind)));

    public static void Settle(App app, Realm realm, string kind)
    {
        var foreign = new ForeignRealm(realm, kind);
        foreach (string server in (string[])[realm.Web.AuthAddress, realm.Web.GameAddress]) app.Web.Serve(server, foreign.Answer);
    }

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
        if (reply.ContainsKey("gameDatas")) reply["gameDatas"] = PackedText.ZipToBase64(tables.Value.Data.SerializeBase64String());
        else if ((string)reply["clientTexts"] is { } packed) reply["clientTexts"] = Lengthen(packed);
        else return false;
        return true;
    }

    string Lengthen(string packed)
    {
        var texts = new WPDClientTexts();
        texts.DeserializeFromBase64String(PackedText.UnZipFromBase64(packed));
        tables.Value.LengthenNames(texts);
        return PackedText.ZipToBase64(texts.SerializeBase64String());
    }
}
