namespace Zererizoz.Client;

// The ladder of the field of honor: its lists, challenges and reward.
public partial class GameUIController
{
    public void SendFieldOfHonorMatchingRankerList() => SendGenericCommand(new FieldOfHonorMatchingRankerListCommandBody());
    public void SendFieldOfHonorTopRankerList() => SendGenericCommand(new FieldOfHonorTopRankerListCommandBody());
    public void SendFieldOfHonorBattleRecordList() => SendGenericCommand(new FieldOfHonorBattleRecordListCommandBody());
    public void SendFieldOfHonorWaitingTimeRemove() => SendGenericCommand(new FieldOfHonorWaitingTimeRemoveCommandBody());
    public void SendFieldOfHonorRankingRewardReceive() => SendGenericCommand(new FieldOfHonorRankingRewardReceiveCommandBody());

    public void SendFieldOfHonorChallenge(int accountHeroId, int ranking, bool isFree) =>
        SendGenericCommand(new FieldOfHonorChallengeCommandBody { targetRanking = ranking, targetAccountHeroId = accountHeroId, isFree = isFree });

    static void TakeRanking(int ranking) => Hero.FieldOfHonorRanking = ranking == 0 ? LadderRank.Unranked : ranking;

    public void ResponseFieldOfHonorMatchingRankerList(FieldOfHonorMatchingRankerListResponseBody body)
    {
        TakeRanking(body.myRanking);
        Ui.UpdateFieldOfHonorMatchingRankerList(body.rankers);
        Ui.UpdateAbnormalPlayLogRewarded(body.abnormalPlayLogRewarded);
    }

    public void ResponseFieldOfHonorTopRankerList(FieldOfHonorTopRankerListResponseBody body)
    {
        TakeRanking(body.myRanking);
        Ui.UpdateFieldOfHonorTopRankerList(body.rankers);
    }

    public void ResponseFieldOfHonorChallenge(FieldOfHonorChallengeResponseBody body)
    {
        Config.FieldOfHonor.TargetAccountHero = body.targetAccountHero;
        if (Ui.DayChange.Hear(body.date)) Config.FOH.UpdatePlayCount(Request<FieldOfHonorChallengeCommandBody>().isFree);
        Hero.SetDia(body.dia);
        Hero.Hp = Hero.HpBar = body.hp;
        Ui.UpdateFieldOfHonorChallenge();
    }

    public void ExceptionFieldOfHonorChallenge() => Ui.ExceptionFieldOfHonorChallenge();

    public void ResponseFieldOfHonorBattleRecordList(FieldOfHonorBattleRecordListResponseBody body) => Ui.UpdateFieldOfHonorBattleRecordList(body.records);

    public void ResponseFieldOfHonorWaitingTimeRemove(FieldOfHonorWaitingTimeRemoveResponseBody body)
    {
        Hero.SetDia(body.dia);
        Hero.SetFieldOfHonorWaitingTime(0);
        Ui.UpdateFieldOfHonorWaitingTimeRemove();
    }

    public void ResponseFieldOfHonorRankingRewardReceive(FieldOfHonorRankingRewardReceiveResponseBody body)
    {
        int totalLevel = Hero.TotalLevel;
        Hero.SetFieldOfHonorRewardRemainTime(Config.FOH.RankingRewardInterval);
        Ui.SaveCurrentBattlePower();
        BattlePay.Of(body).Apply();
        UpdateMyInfo(totalLevel);
        foreach (var change in MergeSlots(body.changedInventorySlots, new() { ItemsOnly = true, OffersItems = true }))
            if (change.Slot != null) Ui.OnDisplayMessage(Say("A07_TXT_121", change.Name, change.Gain));
        Ui.OfferCards.OpenMarblePopup();
        Ui.UpdateFieldOfHonorRankingRewardReceive();
    }
}

sealed class FieldOfHonorTopRankerListHandler(GameUIController ui) : ReplyHandler<FieldOfHonorTopRankerListResponseBody>(ui.ResponseFieldOfHonorTopRankerList);

sealed class FieldOfHonorMatchingRankerListHandler(GameUIController ui)
    : ReplyHandler<FieldOfHonorMatchingRankerListResponseBody>(ui.ResponseFieldOfHonorMatchingRankerList);

sealed class FieldOfHonorChallengeHandler(GameUIController ui)
    : ReplyHandler<FieldOfHonorChallengeResponseBody>(ui.ResponseFieldOfHonorChallenge, refused: Only(ui.ExceptionFieldOfHonorChallenge, 103));

sealed class FieldOfHonorBattleRecordListHandler(GameUIController ui)
    : ReplyHandler<FieldOfHonorBattleRecordListResponseBody>(ui.ResponseFieldOfHonorBattleRecordList);

sealed class FieldOfHonorWaitingTimeRemoveHandler(GameUIController ui)
    : ReplyHandler<FieldOfHonorWaitingTimeRemoveResponseBody>(ui.ResponseFieldOfHonorWaitingTimeRemove);

sealed class FieldOfHonorRankingRewardReceiveHandler(GameUIController ui) : ReplyHandler<FieldOfHonorRankingRewardReceiveResponseBody>(
    ui.ResponseFieldOfHonorRankingRewardReceive, refused: Toasts((101, "A09_TXT_093"), (102, "A07_TXT_127")));
