/*
 * Turns the server's records into a hero. The short constructor sets the identity and prepares the
 * buff and elixir entries; the one for the played hero runs it first, then passes a converted
 * record to Update, and last copies what only the full record holds. Update also serves later
 * records and refreshes identity, growth, currencies and stats, but not Dia, the slot counts, the
 * kill counts or the preferences. Creating a hero needs Config loaded, as the elixir values come
 * from its item list.
 */
namespace Zererizoz.Client;

// The hero as the server describes it. Every entry into the game makes a new one.
public partial class Character
{
    /// <summary>
    /// The ItemType under which ValueOfElixir looks for elixirs.
    /// </summary>
    const int ElixirItem = 16;

    /// <summary>
    /// Leaves everything at its initial value and adds no elixir or guild buff entries.
    /// </summary>
    public Character() { }

    /// <summary>A hero as the list of heroes shows it.</summary>
    public Character(int accountHeroId, int classId, int faceId, string name, int tradition, int level)
    {
        CharacterAccountId = accountHeroId;
        CharacterId = classId;
        FaceId = faceId;
        Name = name;
        // Has to come before Level, whose setter works the tradition into OldLevel. As the level
        // is still 0 there, OldLevel starts as the hero's own total and not as a lower one.
        Tradition = tradition;
        Level = level;
        WorldBuff = new(0, 0);
        // What each elixir gives and whether it works at all is told at the entry and when one is drunk.
        for (int elixir = 1; elixir <= 5; elixir++) ElixirList.Add(new(elixir < 5 ? elixir : -1, ValueOfElixir(elixir)));
        // One entry for each id from 1 to 4, starting at 0.
        for (int buffId = 1; buffId <= 4; buffId++) GuildBuffList.Add(new(buffId, 0));
    }

    /// <summary>The hero that the player plays. Its lists are filled afterwards.</summary>
    public Character(WPDAccountHero hero) : this(hero.accountHeroId, hero.heroId, hero.faceId, hero.name, hero.tradition, hero.level)
    {
        // Passes the id check in Update because the short constructor has already set
        // CharacterAccountId.
        Update(Alike<WPDAccountHero, PDAccountHero>.Of(hero));

        // Has to follow Update, which sets OwnGold from the other record and would overwrite this.
        OwnGold = hero.ownGold; // by another name in the other record
        WarehouseGold = hero.warehouseGold;
        WarehouseOwnGold = hero.warehouseOwnGold;
        // The balance rises from 0 here, so the setter counts no spending.
        Dia = hero.dia;
        TotalPurchasedDia = hero.totalPurchasedDia;
        VIPLevel = hero.vipLevel;
        PickPoint = hero.pickPoint;

        InventorySlotCount = hero.inventorySlotCount;
        // The setter turns the seconds left into an end on the running clock, so 600 becomes now
        // plus 600. Null stays null and means no extra bag.
        ExtraInventoryRemainingTime = SecondsUntil(hero.extraInventorySlotsEndTime);
        WarehouseSlotCount = hero.warehouseSlotCount;
        InventoryExtendLoginDuration = hero.inventoryExtendLoginDuration;
        WarehouseExtendLoginDuration = hero.warehouseExtendLoginDuration;
        // One reading for both, taken as the durations above are stored, because those cover only
        // the time before it.
        RealtimeSinceStartup = WarehouseRealtimeSinceStartup = Clock.RealNow;
        PetEquipSlotCount = hero.petEquipSlotCount;
        BeadSocketCount = hero.beadSocketCount;
        ActivatedAccountHeroPetId = hero.activatedAccountHeroPetId;

        Fp = hero.fp;
        HpPotionAutoRate = hero.hpPotionAutoRate;

        LastCompletedMainChapterId = hero.lastCompletedMainChapterId;
        OpenedContinentId = hero.openedContinentId;
        Log.Info($"OpenedContinentId : {OpenedContinentId}");
        MonsterKillCount = hero.monsterKillCount;
        BossMonsterKillCount = hero.bossMonsterKillCount;
        ComposeSuccessCount = hero.composeSuccessCount;
        TranscendSuccessCount = hero.transcendSuccessCount;
        Difficulty1DungeonClearCount = hero.difficulty1DungeonClearCount;
        Difficulty2DungeonClearCount = hero.difficulty2DungeonClearCount;
        Difficulty3DungeonClearCount = hero.difficulty3DungeonClearCount;
        FreeItemPickTime = hero.freeItemPickTime;
        FreePetPickTime = hero.freePetPickTime;
        ReceivedCheerCount = hero.receivedCheerCount;
        FieldOfHonorRanking = hero.fieldOfHonorRanking;
        CurrentFieldOfHonorSuccessiveVictories = hero.currentFieldOfHonorSuccessiveVictories;
        BestFieldOfHonorSuccessiveVictories = hero.bestFieldOfHonorSuccessiveVictories;

        IsLootGearGrade1 = hero.isLootGearGrade1;
        IsLootGearGrade2 = hero.isLootGearGrade2;
        IsLootGearGrade3 = hero.isLootGearGrade3;
        IsLootGearGrade4 = hero.isLootGearGrade4;
        IsLootGearGrade5 = hero.isLootGearGrade5;
        IsLootJewel = hero.isLootJewel;
        IsLootPotion = hero.isLootPotion;
        IsLootGold = hero.isLootGold;
        IsLootMonsterEssense = hero.isLootMonsterEssense;
        IsLootEtc = hero.isLootEtc;
        PartyInviteRefused = hero.partyInviteRefused;
        WhisperRefused = hero.whisperRefused;
        TradeRequestRefused = hero.tradeRequestRefused;
        DualRequestRefused = hero.dualRequestRefused;
        PushEnabled = hero.pushEnabled;
        TrainingTimePushEnabled = hero.trainingTimePushEnabled;
        FieldOfHonorRankingChangePushEnabled = hero.fieldOfHonorRankingChangePushEnabled;
        ReceiveMailPushEnabled = hero.receiveMailPushEnabled;
    }

    /// <summary>Takes over what the record says, if it is this hero's.</summary>
    public void Update(PDAccountHero hero)
    {
        // A record of another hero is dropped without a word.
        if (hero.accountHeroId != CharacterAccountId) return;
        CharacterId = hero.heroId;
        FaceId = hero.faceId;
        Name = hero.name;
        Level = hero.level; // before the tradition: the level until now belongs to the old one
        // Going from level 40 of tradition 1 to tradition 2, OldLevel comes out as 40 plus one
        // tradition's levels; in the other order it would be 40 plus two.
        Tradition = hero.tradition;
        Experience = hero.exp;
        AchievePoint = hero.achievePoint;
        AchieveId = hero.achieveId;
        AchieveTitleKey = hero.achieveTitleKey;
        FamePoint = hero.famePoint;
        FameId = hero.fameId;
        FameTitleKey = hero.fameTitleKey;
        PkPoint = hero.pkPoint;

        Gold = hero.gold;
        OwnGold = hero.owndGold;
        // Dia isn't taken over here; it changes through its own setter or SetDia.
        OwnDia = hero.ownDia;
        MagicPowder = hero.magicPowder;
        StarEssense = hero.starEssense;
        Heart = hero.heart;
        BeadPowder = hero.beadPowder;

        // The HUD's bar is set along with the real value, so the two agree after each record.
        Hp = HpBar = hero.hp;
        Strength = hero.strength;
        Agility = hero.agility;
        Intelligence = hero.intelligence;
        Stamina = hero.stamina;
        MaxHp = hero.maxHP;
        MaxMp = hero.maxMP;
        HpRecovery = hero.hpRecovery;
        MpRecovery = hero.mpRecovery;
        PhysicalOffense = hero.physicalOffense;
        MagicalOffense = hero.magicalOffense;
        PhysicalDefense = hero.physicalDefense;
        MagicalDefense = hero.magicalDefense;
        Accuracy = hero.accuracy;
        Dodge = hero.dodge;
        Critical = hero.critical;
        Block = hero.block;
        AttackSpeed = hero.attackSpeed;
        MoveSpeed = hero.moveSpeed;
        StatStrength = hero.statStrength;
        StatAgility = hero.statAgility;
        StatIntelligence = hero.statIntelligence;
        StatStamina = hero.statStamina;
        StatPoint = hero.statPoint;
        StatAutoDistribution = hero.statAutoDistribution;
    }

    /// <summary>
    /// For elixir 3 this finds the item of type 16 whose Value1 is 3 and gives its Value2, or 0 if
    /// there is none. The fifth elixir is looked up as 5, although its entry in the list carries
    /// the id -1.
    /// </summary>
    static float ValueOfElixir(int elixir) =>
        Config.ItemList.Find(static item => (item.ItemType, item.Value1), (ElixirItem, elixir))?.Value2 ?? 0;

    /// <summary>
    /// Measured against the server's clock. An end ten minutes ahead gives 600, a past one a
    /// negative number, which IsExtraInventoryUseable takes as over, and no time gives null.
    /// </summary>
    static float? SecondsUntil(string time) =>
        (float?)(ServerDate.ParseOrNone(time) - Config.GameConfig.GetCurrentServerTime())?.TotalSeconds;
}
