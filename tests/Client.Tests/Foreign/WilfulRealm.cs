using System.Text.Json.Nodes;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>Does otherwise whatever our realm only happens to do as it does. Chance decides what, and does so alike for the same seed.</summary>
sealed class WilfulRealm : ForeignRealm
{
    readonly Realm realm;
    readonly int seed;
    readonly bool keepsOrder;
    readonly Random whim;
    readonly Habits habits;

    /// <summary>What players hear only after the reply to their command.</summary>
    readonly Dictionary<Player, List<SEBServerEventBody>> held = [];

    /// <param name="keepsOrder">lists stay in our order.</param>
    public WilfulRealm(Realm realm, int seed, bool keepsOrder)
    {
        (this.realm, this.seed, this.keepsOrder, whim) = (realm, seed, keepsOrder, new(seed));
        habits = new(whim, keepsOrder);
        realm.Commands.Taken += (player, _) =>
        {
            if (Likes) held[player] = [];
        };
    }

    bool Likes => whim.Next(2) == 0;

    // --- Data and replies ---

    protected override void Change(WPDGameDatas data) => new Habits(new(seed), keepsOrder).Change(data); // one version is always the same

    protected override void Change(WPDAccountHeroInfo snapshot) => habits.Change(snapshot);

    protected override void Change(ResponseBody reply) => habits.Change(reply);

    public override string Reword(string name, string reply)
    {
        if (name is not ("SystemSettings" or "Login")) return base.Reword(name, reply);
        var answer = JsonNode.Parse(reply);
        // What is switched off may have no value at all.
        if (answer["systemSettings"] is JsonArray settings)
            foreach (var setting in settings.Where(setting => (string)setting["value"] == "N" && Likes)) setting["value"] = null;
        // Of a group that is named twice, the later entry holds.
        if (answer["userGameServerLasts"] is JsonArray { Count: > 0 } lasts)
            lasts.Insert(0, new JsonObject { ["groupId"] = (int)lasts[0]["groupId"], ["virtualGameServerId"] = 0 });
        return answer.ToJsonString();
    }

    // --- Events ---

    public override void Tell(Player player, SEBServerEventBody news)
    {
        if (Habits.Concern(news.GetType()))
        {
            byte[] words = news.Serialize();
            news = news.Name.NewSEBServerEventBody();
            news.Deserialize(words);
            habits.Change(news);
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
