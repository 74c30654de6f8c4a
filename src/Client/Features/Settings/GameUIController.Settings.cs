namespace Zererizoz.Client;

// What the player chose to pick up, to refuse and to be told. A setting counts once the server has taken it.
public partial class GameUIController
{
    /// <param name="picksUp">gear by its five grades, gems, potions, gold, monster essences, and the rest.</param>
    public void SendLootingBattleSetting(IReadOnlyList<bool> picksUp) => SendGenericCommand(
        new LootingBattleSettingCommandBody
        {
            isLootGearGrade1 = picksUp[0], isLootGearGrade2 = picksUp[1], isLootGearGrade3 = picksUp[2], isLootGearGrade4 = picksUp[3],
            isLootGearGrade5 = picksUp[4], isLootJewel = picksUp[5], isLootPotion = picksUp[6], isLootGold = picksUp[7],
            isLootMonsterEssense = picksUp[8], isLootEtc = picksUp[9],
        }, picksUp);

    public void ResponseLootingBattleSetting()
    {
        var picksUp = Request<IReadOnlyList<bool>>();
        (Hero.IsLootGearGrade1, Hero.IsLootGearGrade2, Hero.IsLootGearGrade3) = (picksUp[0], picksUp[1], picksUp[2]);
        (Hero.IsLootGearGrade4, Hero.IsLootGearGrade5, Hero.IsLootJewel) = (picksUp[3], picksUp[4], picksUp[5]);
        (Hero.IsLootPotion, Hero.IsLootGold, Hero.IsLootMonsterEssense, Hero.IsLootEtc) = (picksUp[6], picksUp[7], picksUp[8], picksUp[9]);
    }

    public void SendSmallPotionPreferenceBattleSetting() =>
        SendGenericCommand(new SmallPotionPreferenceBattleSettingCommandBody { smallPotionPrefered = Hero.SmallPotionPrefered });

    /// <param name="request">what to refuse: 0 parties, 1 whispers, 2 trades, 3 duels.</param>
    public void SendGamePreferencesSetting(int request, bool isRefused)
    {
        var asked = Config.ListSendedCommands.Last<GamePreferencesSettingCommandBody>();
        SendGenericCommand(new GamePreferencesSettingCommandBody
        {
            partyInviteRefused = request == 0 ? isRefused : asked?.partyInviteRefused ?? Hero.PartyInviteRefused,
            whisperRefused = request == 1 ? isRefused : asked?.whisperRefused ?? Hero.WhisperRefused,
            tradeRequestRefused = request == 2 ? isRefused : asked?.tradeRequestRefused ?? Hero.TradeRequestRefused,
            dualRequestRefused = request == 3 ? isRefused : asked?.dualRequestRefused ?? Hero.DualRequestRefused,
        });
    }

    public void ResponseGamePreferencesSetting()
    {
        var request = Request<GamePreferencesSettingCommandBody>();
        (Hero.PartyInviteRefused, Hero.WhisperRefused) = (request.partyInviteRefused, request.whisperRefused);
        (Hero.TradeRequestRefused, Hero.DualRequestRefused) = (request.tradeRequestRefused, request.dualRequestRefused);
    }

    /// <param name="notices">pushed at all, for training time, for the ranking, for mail.</param>
    public void SendAccountPreferencesSetting(IReadOnlyList<bool> notices) => SendGenericCommand(
        new AccountPreferencesSettingCommandBody
        {
            pushEnabled = notices[0], trainingTimePushEnabled = notices[1], arenaRankingChangePushEnabled = notices[2], receiveMailPushEnabled = notices[3],
        }, notices);

    public void ResponseAccountPreferencesSetting()
    {
        var notices = Request<IReadOnlyList<bool>>();
        (Hero.PushEnabled, Hero.TrainingTimePushEnabled) = (notices[0], notices[1]);
        (Hero.FieldOfHonorRankingChangePushEnabled, Hero.ReceiveMailPushEnabled) = (notices[2], notices[3]);
    }

    // --- Statistics ---

    public void UpdatePingLogAdd(PingLogAddResponseBody body) => Log.Info("UpdatePingLogAdd");

    // --- Called by name only ---

    public void SendPingLogAdd(int max, int min, float average) =>
        SendGenericCommand(new PingLogAddCommandBody { pingMin = min, pingMax = max, pingAvg = average });
}

sealed class PingLogAddHandler(GameUIController ui) : ReplyHandler<PingLogAddResponseBody>(ui.UpdatePingLogAdd);
