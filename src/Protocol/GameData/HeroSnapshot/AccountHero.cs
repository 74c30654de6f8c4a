namespace Zererizoz.Protocol;

/// <summary>The hero's own values.</summary>
public sealed partial class WPDAccountHero : WPDPacketData
{
    public int accountHeroId;
    public string accountId;
    public int heroId;
    public int faceId;
    public string name;
    public int level;
    public long exp;
    public int achieveId;
    public string achieveTitleKey;
    public int achievePoint;
    public int fameId;
    public string fameTitleKey;
    public int famePoint;
    public int tradition;
    public int vipLevel;
    public int dia;
    public int totalPurchasedDia;
    public int ownDia;
    public long gold;
    public long ownGold;
    public long warehouseGold;
    public long warehouseOwnGold;
    public int inventorySlotCount;
    public string extraInventorySlotsEndTime; // "yyyy-MM-dd HH:mm:ss zzz"; null or empty: no extra slots
    public int warehouseSlotCount;
    public int petEquipSlotCount;
    public int beadSocketCount;
    public int inventoryExtendLoginDuration;
    public int warehouseExtendLoginDuration;
    public long magicPowder;
    public long starEssense;
    public long heart;
    public long beadPowder;
    public int hp;
    public int mp;
    public string hpUpdateTime; // "yyyy-MM-dd HH:mm:ss"
    public string mpUpdateTime; // "yyyy-MM-dd HH:mm:ss"
    public int fp;
    public int strength;
    public int agility;
    public int intelligence;
    public int stamina;
    public int maxHp;
    public int maxMp;
    public int hpRecovery;
    public int mpRecovery;
    public int physicalOffense;
    public int magicalOffense;
    public int physicalDefense;
    public int magicalDefense;
    public int accuracy;
    public int dodge;
    public int critical;
    public int block;
    public double attackSpeed;
    public double moveSpeed;
    public int statStrength;
    public int statStamina;
    public int statAgility;
    public int statIntelligence;
    public int statPoint;
    public bool statAutoDistribution;
    public int lastCompletedMainChapterId;
    public int openedContinentId;
    public long monsterKillCount;
    public int bossMonsterKillCount;
    public int composeSuccessCount;
    public int transcendSuccessCount;
    public int difficulty1DungeonClearCount;
    public int difficulty2DungeonClearCount;
    public int difficulty3DungeonClearCount;
    public int hpPotionAutoRate;
    public string freeItemPickTime;
    public string freePetPickTime; // "yyyy-MM-dd HH:mm:ss zzz"; null or the year 1: not set
    public int pickPoint;
    public int receivedCheerCount;
    public bool isLootGearGrade1;
    public bool isLootGearGrade2;
    public bool isLootGearGrade3;
    public bool isLootGearGrade4;
    public bool isLootGearGrade5;
    public bool isLootJewel;
    public bool isLootPotion;
    public bool isLootGold;
    public bool isLootMonsterEssense;
    public bool isLootEtc;
    public bool partyInviteRefused;
    public bool whisperRefused;
    public bool tradeRequestRefused;
    public bool dualRequestRefused;
    public bool pushEnabled;
    public bool trainingTimePushEnabled;
    public bool fieldOfHonorRankingChangePushEnabled;
    public bool receiveMailPushEnabled;
    public string activatedAccountHeroPetId; // the pet that is out
    public int fieldOfHonorRanking;
    public int currentFieldOfHonorSuccessiveVictories;
    public int bestFieldOfHonorSuccessiveVictories;
    public string fieldOfHonorRankingRewardTime;
    public int pkPoint;
}

/// <summary>A level whose reward the hero has taken.</summary>
public sealed partial class WPDAccountHeroVipLevelReward : WPDPacketData
{
    public int vipLevel;
}
