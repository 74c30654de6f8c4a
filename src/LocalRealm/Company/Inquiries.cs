namespace Zererizoz.LocalRealm;

/// <summary>A closer look at another hero, and at what he wears.</summary>
sealed class Inquiries : Feature
{
    const int NotFound = 101;

    public override void Add(RealtimeCommands commands) => commands.Play<AccountHeroInfoCommandBody, AccountHeroInfoResponseBody>(Show);

    Reply<AccountHeroInfoResponseBody> Show(Player player, AccountHeroInfoCommandBody command)
    {
        if (Realm.FindHero(command.accountHeroId) is not { } hero) return NotFound;
        var form = HeroForms.ForOthers(Realm.Data, hero);
        form.equippedGearExs = [.. hero.Worn];
        return new AccountHeroInfoResponseBody
        {
            accountHeroInfo = form, vipLevel = hero.Self.vipLevel, friendType = Friends.TypeOf(player.Hero, hero.Id),
            friendCount = CountOf(FriendKind.Befriended), blockCount = CountOf(FriendKind.Blocked), enemyCount = CountOf(FriendKind.Enemy),
        };

        int CountOf(int type) => Friends.ListOf(player.Hero, type).Count;
    }
}
