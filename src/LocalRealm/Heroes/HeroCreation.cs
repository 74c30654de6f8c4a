using System.Text.RegularExpressions;

namespace Zererizoz.LocalRealm;

/// <summary>New heroes, what they begin with, and their names.</summary>
sealed class HeroCreation : Feature
{
    /// <summary>The time of what a hero hasn't done yet.</summary>
    public const string Never = "0001-01-01 00:00:00 +00:00";

    const int MostHeroes = 3;
    const int NoRoom = 101, NameTaken = 102, NameNotAllowed = 103;
    const int NotNow = 102;
    const int FirstGrade = 1, Potions = 20;

    public override void Add(WebServers web)
    {
        web.Game.Add("CreateAccountHero", Create);
        web.Game.Add("DeleteAccountHero", Delete);
    }

    public override void Add(RealtimeCommands commands) => commands.Play<UseExchangeNameTicketCommandBody, UseExchangeNameTicketResponseBody>(Rename);

    object Create(WebCommand command, Account account)
    {
        int heroId = command.Number("heroId"), faceId = command.Number("faceId");
        string name = command.Text("name");
        if (heroId is < HeroClass.Mercenary or > HeroClass.Magician || faceId is < 1 or > Classes.FacesPerClass)
            return new Refusal(Refused, "There is no such class or face.");
        if (account.HeroesOnServer().Count >= MostHeroes) return new Refusal(NoRoom);
        if (!IsAllowed(name)) return new Refusal(NameNotAllowed);
        if (IsTaken(name)) return new Refusal(NameTaken);

        var hero = Make(account, heroId, faceId, name);
        Realm.Accounts.Add(account, hero);
        return new { accountHero = new { accountHeroId = hero.Id, heroId, faceId, name, hero.Self.tradition, hero.Self.level } };
    }

    Reply<UseExchangeNameTicketResponseBody> Rename(Player player, UseExchangeNameTicketCommandBody command)
    {
        if (!IsAllowed(command.changeName ?? "")) return NameNotAllowed;
        if (IsTaken(command.changeName)) return NameTaken;
        if (Realm.Use(player.Hero, command, ItemKind.NameTicket) == null) return Refused;
        player.Hero.Self.name = command.changeName;
        return new UseExchangeNameTicketResponseBody();
    }

    bool IsTaken(string name) => Realm.HeroNamed(name) != null;

    bool IsAllowed(string name) => Regex.IsMatch(name, Rules.nameRegex) && !Realm.Data.Bans(name);

    Hero Make(Account account, int heroId, int faceId, string name)
    {
        var town = Tables.continents[Continents.Town];
        var fame = Tables.fames[0];
        var achieve = Tables.heroAchieves.First(achieve => achieve.heroId == heroId);
        string now = $"{Realm.Now:yyyy-MM-dd HH:mm:ss}";
        var hero = new Hero
        {
            Self = new()
            {
                accountHeroId = Realm.Accounts.NewId(), accountId = $"{account.Id}", heroId = heroId, faceId = faceId, name = name,
                level = 1, achieveId = achieve.achieveId, achieveTitleKey = achieve.titleKey, fameId = fame.fameId,
                fameTitleKey = fame.titleKey,
                inventorySlotCount = Constants.BaseInventorySlots, warehouseSlotCount = Constants.BaseWarehouseSlots,
                petEquipSlotCount = 1, beadSocketCount = 1, openedContinentId = 1, ownGold = 1_000, fp = 100,
                strength = 10, agility = 10, intelligence = 10, stamina = 10, statAutoDistribution = true, hpPotionAutoRate = 50,
                hpUpdateTime = now, mpUpdateTime = now, freeItemPickTime = Never, freePetPickTime = Never,
                isLootGearGrade1 = true, isLootGearGrade2 = true, isLootGearGrade3 = true, isLootGearGrade4 = true, isLootGearGrade5 = true,
                isLootJewel = true, isLootPotion = true, isLootGold = true, isLootMonsterEssense = true, isLootEtc = true,
            },
            ServerId = account.ServerId,
            Position = new((float)town.startXPosition, 0, (float)town.startZPosition),
        };
        NewGear.Wear(Realm.Data, hero, tier: 1, FirstGrade);
        hero.Bag.Add(new()
        {
            inventoryItemType = PDInventorySlot.kInventoryItemType_Item, cm_itemId = Items.SmallPotion, cm_owned = true, cm_count = Potions,
        });
        hero.Skills.AddRange(Skills.FirstOnes(heroId));
        if (hero.ServerId == GameServers.ForVeterans) Realm.Outfit(hero);
        (hero.Self.hp, hero.Self.mp) = (HeroValues.MaxHp(Realm.Data, hero), HeroValues.MaxMp(Realm.Data, hero));
        return hero;
    }

    object Delete(WebCommand command, Account account)
    {
        int id = command.Number("accountHeroId");
        if (Realm.Players.Exists(player => player.Hero?.Id == id)) return new Refusal(NotNow, "The hero is in play.");
        if (account.Heroes.Find(hero => hero.Id == id) is not { } deleted) return new Refusal(Refused, "The hero isn't the account's.");
        Realm.World.ForgetWaysBack(deleted);
        account.Heroes.Remove(deleted);
        if (account.LastHeroId == id) account.LastHeroId = 0;
        Realm.Accounts.Save();
        return new { deletedAccountHeroId = id };
    }
}
