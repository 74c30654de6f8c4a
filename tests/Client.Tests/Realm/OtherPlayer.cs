using System.Numerics;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>A second player, without a game of his own, whose hero comes to stand beside the played one.</summary>
sealed class OtherPlayer : IDisposable
{
    readonly PlayedGame game;
    readonly Visitor visitor;

    /// <param name="prepare">changes his hero before he enters.</param>
    public OtherPlayer(PlayedGame game, string name = "Rowan", Action<Hero> prepare = null)
    {
        (this.game, visitor) = (game, new(game.Realm));
        Id = visitor.Play(name).HeroId;
        Saved = game.Realm.Accounts.Heroes.First(hero => hero.Id == Id);
        (Saved.ContinentId, Saved.Position) = (game.Saved.ContinentId, PlayedGame.Player.Position + Vector3.UnitX);
        prepare?.Invoke(Saved);
        visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody());
        game.Until(() => Body != null);
    }

    public int Id { get; }
    public Hero Saved { get; }

    /// <summary>His hero in the played game.</summary>
    public CPlayerObject Body => Scene.FindHero(Id);

    public (short Code, T Body) Ask<T>(CommandBody command) where T : ResponseBody, new()
    {
        var reply = visitor.Send<T>(command);
        game.Settle();
        return reply;
    }

    public void Tell(CEBClientEventBody what)
    {
        visitor.Tell(what);
        game.Settle();
    }

    /// <summary>What he has heard since he was asked last.</summary>
    public T[] Heard<T>() where T : SEBServerEventBody, new()
    {
        game.Settle();
        visitor.Frame();
        var heard = visitor.Heard<T>();
        visitor.Events.RemoveAll(message => Envelope.NameOf(message) == (short)new T().Name);
        return heard;
    }

    /// <summary>What the realm told him before it closed.</summary>
    public T[] HeardLast<T>() where T : SEBServerEventBody, new()
    {
        visitor.Listen();
        return visitor.Heard<T>();
    }

    /// <summary>The player invites him, and he says yes.</summary>
    public void JoinParty()
    {
        Requests.SendPartyInvite(Id);
        Ask<PartyInvitationAcceptResponseBody>(new PartyInvitationAcceptCommandBody
        {
            partyInstanceId = Heard<SEBPartyInviteEventBody>().Single().partyInstanceId,
        });
    }

    public void Dispose() => visitor.Dispose();
}
