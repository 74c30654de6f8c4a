namespace Zererizoz.LocalRealm;

/// <summary>The game web: the account's heroes, the game data, and new heroes.</summary>
sealed class GameEntrance : Feature
{
    public override void Add(WebServers web)
    {
        web.Game.Add("GameLogin", (command, account) =>
        {
            account.ServerId = GameServers.Known(command.Number("virtualGameServerId"));
            return Enter(account, account.HeroesOnServer(), command.Text("userAccessToken"));
        });
        web.Game.Add("GameMetaDatas", (_, _) => Realm.Data.Packed);
        web.Game.Add("AccountHeroPacketInfo", Snapshot);
    }

    object Enter(Account account, List<Hero> heroes, string accessToken) => new
    {
        isMaintenance = false, gameAccessToken = accessToken, accountId = $"{account.Id}",
        lastAccountHeroId = heroes.Find(hero => hero.Id == account.LastHeroId)?.Id ?? 0, serverTime = Season.Write(Realm.Now),
        gameEnvSetting = new { metaDataVersion = Realm.Data.Version },
        accountHeros = from hero in heroes
                       let self = hero.Self
                       select new
                       {
                           accountHeroId = hero.Id, self.heroId, self.faceId, self.name, self.tradition, self.level,
                           costumeId = hero.CostumeId, costumeVisible = hero.CostumeVisible, mountTier = hero.MountTier,
                       },
        accountHeroEquipedGears = from hero in heroes
                                  from gear in hero.Worn
                                  select new
                                  {
                                      accountHeroId = hero.Id, slotId = gear.equippedGearSlotId, accountHeroGearId = $"{gear.id}",
                                      gear.gearId, gear.enchantLevel, gear.elemental, gear.elementalLevel,
                                  },
        accountHeroBlocks = Array.Empty<object>(),
    };

    object Snapshot(WebCommand command, Account account)
    {
        const int unknownHero = 101;
        int id = command.Number("accountHeroId");
        var hero = account.Heroes.Find(hero => hero.Id == id);
        if (hero == null) return new Refusal(unknownHero, "The hero isn't the account's.");
        hero.Player?.MakeWay();
        return new { accountHeroInfo = Realm.Describe(hero).SerializeBase64String() };
    }
}
