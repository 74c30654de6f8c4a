/*
 * Carries the player's settings to the server: automatic potion use, looting, potion preference,
 * push messages and refusals. The answers have no fields, so the sender keeps the values it sent.
 */
namespace Zererizoz.Protocol;

public sealed partial class PotionAutoRateBattleSettingCommandBody : CommandBody
{
    public int hpPotionAutoRate; // percent
}

public sealed partial class PotionAutoRateBattleSettingResponseBody : ResponseBody;

public sealed partial class LootingBattleSettingCommandBody : CommandBody
{
    /// <summary>
    /// The ten loot flags travel as one set. A flag left unset goes out as false, the C# default,
    /// so fill in all of them even when just one has changed.
    /// </summary>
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
}

public sealed partial class LootingBattleSettingResponseBody : ResponseBody;

public sealed partial class SmallPotionPreferenceBattleSettingCommandBody : CommandBody
{
    public bool smallPotionPrefered;
}

public sealed partial class SmallPotionPreferenceBattleSettingResponseBody : ResponseBody;

public sealed partial class AccountPreferencesSettingCommandBody : CommandBody
{
    public bool pushEnabled;
    public bool trainingTimePushEnabled;
    public bool arenaRankingChangePushEnabled;
    public bool receiveMailPushEnabled;
}

public sealed partial class AccountPreferencesSettingResponseBody : ResponseBody;

public sealed partial class GamePreferencesSettingCommandBody : CommandBody
{
    /// <summary>
    /// True means refused here, the reverse of the push flags above, where true switches something
    /// on.
    /// </summary>
    public bool partyInviteRefused;
    public bool whisperRefused;
    public bool tradeRequestRefused;
    public bool dualRequestRefused;
}

public sealed partial class GamePreferencesSettingResponseBody : ResponseBody;
