namespace Zererizoz.LocalRealm;

/// <summary>What the herald has for somebody who can't hear it yet.</summary>
sealed record Tiding(Hero For, Words News);

/// <summary>Brings players the news that waits for them, as soon as their heroes stand in the field again.</summary>
sealed class Tidings : Feature
{
    readonly Pulse looks = new(every: 1);

    public override void Service()
    {
        if (looks.IsDue(Realm.World)) Realm.World.Tidings.RemoveAll(Deliver);
    }

    bool Deliver(Tiding tiding)
    {
        if (tiding.For.Player is not { HasEntered: true } player || Realm.World.Find(player) is not { Place: not null, Member: null }) return false;
        Chats.Tell(player, ChatType.Surroundings, tiding.For, tiding.News);
        return true;
    }
}
