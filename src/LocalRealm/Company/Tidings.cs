using System.Text.Json.Serialization;

namespace Zererizoz.LocalRealm;

/// <summary>News for somebody who can't hear it yet.</summary>
[method: JsonConstructor]
sealed record Tiding(int HeroId, Words News)
{
    public Tiding(Hero hero, Words news) : this(hero.Id, news) { }
}

[Saved("WaitingNews")]
sealed class WaitingNews
{
    public List<Tiding> Tidings { get; init; } = [];
}

/// <summary>
/// Brings players the news that waits for them. It runs across the screen, since a line in the chat is soon gone; and it comes with a hero's first step,
/// since until then windows may lie over it. In a fight it would seem to be about that one.
/// </summary>
sealed class Tidings : Feature
{
    readonly Pulse looks = new(every: 1);

    public override void Service()
    {
        if (looks.IsDue(Realm.World)) Realm.World.Tidings.RemoveAll(Deliver);
    }

    /// <returns>whether nobody waits for it any more.</returns>
    bool Deliver(Tiding tiding)
    {
        if (Realm.Accounts.Heroes.FirstOrDefault(hero => hero.Id == tiding.HeroId) is not { } hero) return true;
        if (hero.Player is not { HasEntered: true } player || Realm.World.Find(player) is not { Place: not null, ArrivedAt: null, Member: null }) return false;
        player.Send(Guidance.Tell(hero, Guidance.News, new PDSystemMessageValue(SentText.Literal, tiding.News.In(player.Account.LanguageId))));
        return true;
    }
}
