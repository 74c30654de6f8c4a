namespace Zererizoz.LocalRealm;

/// <summary>Whom a hero likes, and whom he doesn't want to hear, the oldest first. His enemies are his <see cref="Feuds"/>.</summary>
[Saved("Acquaintances")]
sealed class Acquaintances
{
    public List<int> FriendIds { get; init; } = [];
    public List<int> BlockedIds { get; init; } = [];
}

/// <summary>A hero's three lists of other heroes. Nobody stands on more than one of them.</summary>
sealed class Friends : Feature
{
    const int NotPossible = 105, NoSuchName = 101;
    const int MostRecommended = 8;

    static readonly int[] Types = [FriendKind.Befriended, FriendKind.Blocked, FriendKind.Enemy];

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<FriendListCommandBody, FriendListResponseBody>((player, _) =>
            new FriendListResponseBody { friends = [.. Types.SelectMany(type => Records(player.Hero, type))] });
        commands.Play<FriendAddCommandBody, FriendAddResponseBody>(AddById);
        commands.Play<FriendAddToNameCommandBody, FriendAddToNameResponseBody>(AddByName);
        commands.Play<FriendRecommendListCommandBody, FriendRecommendListResponseBody>(Recommend);
        commands.Play<FriendAddRecommendCommandBody, FriendAddRecommendResponseBody>(AddRecommended);
        commands.Play<FriendDeleteCommandBody, FriendDeleteResponseBody>(Delete);
    }

    public static List<int> ListOf(Hero hero, int type) =>
        type == FriendKind.Befriended ? hero.Of<Acquaintances>().FriendIds
        : type == FriendKind.Blocked ? hero.Of<Acquaintances>().BlockedIds : hero.Of<Feuds>().EnemyIds;

    /// <returns>0 if the other is on no list.</returns>
    public static int TypeOf(Hero hero, int otherId) => Array.Find(Types, type => ListOf(hero, type).Contains(otherId));

    /// <summary>Heroes who were deleted leave the list here.</summary>
    PDFriend[] Records(Hero hero, int type)
    {
        var list = ListOf(hero, type);
        list.RemoveAll(id => Realm.FindHero(id) == null);
        return [.. list.Select((id, place) => Record(Realm.FindHero(id), type, place))];
    }

    /// <summary>Clients show no time of registration; they only sort by it.</summary>
    PDFriend Record(Hero other, int type, int place)
    {
        var record = Alike<PDAccountHero, PDFriend>.Of(HeroForms.ForOthers(Realm.Data, other));
        (record.type, record.regTime) = (type, DateTime.UnixEpoch.AddSeconds(place));
        (record.isOnline, record.locationId) = (Realm.IsOnline(other), Realm.LocationOf(other));
        return record;
    }

    /// <returns>0, or the code of the refusal.</returns>
    int Put(Hero hero, Hero other, int type)
    {
        if (other == null || other == hero || !Types.Contains(type)) return NotPossible;
        var (limit, full, already) = type switch
        {
            FriendKind.Befriended => (Rules.maxFriendCount, 101, 103),
            FriendKind.Blocked => (Rules.maxBlockFriendCount, 102, 104),
            _ => (Rules.maxEnemyFriendCount, NotPossible, NotPossible),
        };
        if (TypeOf(hero, other.Id) == type) return already;
        if (ListOf(hero, type).Count >= limit) return full;
        foreach (int each in Types) ListOf(hero, each).Remove(other.Id);
        ListOf(hero, type).Add(other.Id);
        if (type == FriendKind.Befriended) hero.Did(new Deed.Used(Facility.Friends));
        return 0;
    }

    Reply<FriendAddResponseBody> AddById(Player player, FriendAddCommandBody command) =>
        Put(player.Hero, Realm.FindHero(command.accountHeroId), command.type) is not 0 and var refusal
            ? refusal : new FriendAddResponseBody { friends = Records(player.Hero, command.type) };

    Reply<FriendAddToNameResponseBody> AddByName(Player player, FriendAddToNameCommandBody command)
    {
        if (Realm.HeroNamed(command.name) is not { } other || other == player.Hero) return NoSuchName;
        bool isListed = Put(player.Hero, other, command.type) == 0 || (command.type != 0 && TypeOf(player.Hero, other.Id) == command.type);
        return isListed ? new FriendAddToNameResponseBody { friends = Records(player.Hero, command.type) } : NotPossible;
    }

    /// <summary>Strangers who are in the world, the nearest in level first.</summary>
    Reply<FriendRecommendListResponseBody> Recommend(Player player, FriendRecommendListCommandBody command) => new FriendRecommendListResponseBody
    {
        recommendFriends =
        [
            .. Realm.Everybody().Where(other => other != player.Hero && TypeOf(player.Hero, other.Id) == 0 && Realm.IsOnline(other))
                .OrderBy(other => Math.Abs(other.TotalLevel - player.Hero.TotalLevel)).Take(MostRecommended)
                .Select(other => Alike<WPDAccountHero, PDFriendRecommendAccountHero>.Of(other.Self)),
        ],
    };

    Reply<FriendAddRecommendResponseBody> AddRecommended(Player player, FriendAddRecommendCommandBody command)
    {
        var hero = player.Hero;
        int[] added = [.. (command.friendAccountHeroIds ?? []).Where(id => TypeOf(hero, id) == 0 && Put(hero, Realm.FindHero(id), FriendKind.Befriended) == 0)];
        var friends = Records(hero, FriendKind.Befriended);
        return new FriendAddRecommendResponseBody { addedFriends = Array.FindAll(friends, friend => added.Contains(friend.accountHeroId)) };
    }

    Reply<FriendDeleteResponseBody> Delete(Player player, FriendDeleteCommandBody command)
    {
        int type = TypeOf(player.Hero, command.accountHeroId);
        if (type == 0) return NotPossible;
        ListOf(player.Hero, type).Remove(command.accountHeroId);
        return new FriendDeleteResponseBody { friends = Records(player.Hero, type) };
    }
}
