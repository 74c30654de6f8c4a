using Zererizoz.Wire;

namespace Zererizoz.LocalRealm;

/// <summary>Says what the realm has to say to its players. A test may put another one in its place, who says it as another server would.</summary>
class Mouthpiece
{
    public virtual ResponseBody Reword(ResponseBody reply) => reply;

    /// <param name="name">the web command's; null if the request had none.</param>
    /// <param name="reply">a JSON object.</param>
    public virtual string Reword(string name, string reply) => reply;

    /// <summary>Puts a player's request into the realm's own words.</summary>
    public virtual void Understand(CommandBody request) { }

    public virtual void Answer(Player player, LinkMessage operation, LinkParameters reply, short code) => player.Connection.Respond(operation, reply, code);

    public virtual void Tell(Player player, SEBServerEventBody news)
    {
        // Clients hear of field bosses only in events without a code.
        bool lacksCode = news is SEBContinentBossMonsterSpawnedEventBody or SEBContinentBossMonsterDeadEventBody;
        var message = Envelope.ServerEvent(news);
        player.Connection.Send(lacksCode ? message with { Code = default } : message);
    }
}
