using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>A closer look at another hero, and at what he wears.</summary>
sealed class Inquiries : Feature
{
    const int NotFound = 101;

    public override void Add(RealtimeCommands commands) => commands.Play<AccountHeroInfoCommandBody, AccountHeroInfoResponseBody>(Show);

    Reply<AccountHeroInfoResponseBody> Show(Player player, AccountHeroInfoCommandBody command)
    {
        var hero = Realm.World.Find(command.accountHeroId)?.Hero ?? Realm.Accounts.Heroes.FirstOrDefault(hero => hero.Id == command.accountHeroId);
        if (hero == null) return NotFound;
        var form = HeroForms.ForOthers(Realm.Data, hero);
        form.equippedGearExs = [.. hero.Worn];
        return new AccountHeroInfoResponseBody { accountHeroInfo = form, vipLevel = hero.Self.vipLevel, enemyCount = player.Hero.Of<Feuds>().EnemyIds.Count };
    }
}
