namespace Zererizoz.Client;

// The essence exchange. Its replies name no continent: each belongs to the one of its request.
public partial class GameUIController
{
    public void SendEssenceExchangeSubmit(EssenceExchangeRound round) => SendGenericCommand(new EssenceExchangeSubmitCommandBody
    {
        continentId = round.ContinentId, turn = Config.ContinentList.Get(round.ContinentId).EssenceExchangeTurn, round = round.Round,
    });

    public void ResponseEssenceExchangeSubmit(EssenceExchangeSubmitResponseBody body)
    {
        MergeEssenceSlots(body.changedInventorySlots, ToastType.Normal, GameUI.ToastPosition.Center);
        Config.ContinentList.Get(Request<EssenceExchangeSubmitCommandBody>().continentId).GetCurrentEssenceExchangeRound().Update(body.changedEntries);
        Ui.UpdateEssenceExchangeSubmit();
    }

    /// <summary>Tells what was handed in, and in the given way what has come for it.</summary>
    void MergeEssenceSlots(PDInventorySlot[] entries, ToastType toastType, GameUI.ToastPosition position)
    {
        foreach (var change in MergeSlots(entries, new() { ItemsOnly = true, OffersItems = true, BookDelay = 5 }))
        {
            if (change.Gone is { SlotItem: HeroItem gone }) Toast("A19_TXT_037", gone.Item?.Name, change.Gone.Count);
            if (change.Slot == null) continue;
            if (change.Gain < 0) Toast("A19_TXT_037", change.Name, -change.Gain);
            else Ui.DisplayToastMessage(Say("A19_TXT_054", change.Name, change.Gain), toastType, position);
        }
    }

    public void SendEssenceExchangeRoundRewardReceive(int continentId, int round) => SendGenericCommand(new EssenceExchangeRoundRewardReceiveCommandBody
    {
        continentId = continentId, turn = Config.ContinentList.Get(continentId).EssenceExchangeTurn, round = round,
    });

    public void ResponseEssenceExchangeRoundRewardReceive(EssenceExchangeRoundRewardReceiveResponseBody body)
    {
        MergeEssenceSlots(body.changedInventorySlots, ToastType.Gain, GameUI.ToastPosition.Top);
        int lastLevel = Hero.TotalLevel;
        (Hero.Experience, Hero.Level, Hero.MyAccountHero.Level, Hero.StatPoint) = (body.exp, body.level, body.level, body.statPoint);
        (Hero.StatStrength, Hero.StatAgility) = (body.statStrength, body.statAgility);
        (Hero.StatIntelligence, Hero.StatStamina) = (body.statIntelligence, body.statStamina);
        UpdateMyInfo(lastLevel);
        Config.ContinentList.Get(Request<EssenceExchangeRoundRewardReceiveCommandBody>().continentId).GetCurrentEssenceExchangeRound().Received = true;
        Ui.UpdateEssenceExchange();
    }

    public void SendEssenceExchangeNextRound(int continentId) => SendGenericCommand(new EssenceExchangeNextRoundCommandBody { continentId = continentId });

    public void ResponseEssenceExchangeNextRound(EssenceExchangeNextRoundResponseBody body)
    {
        (Hero.OwnGold, Hero.Gold) = (body.ownGold, body.unOwnGold);
        foreach (var round in Config.ContinentList.Get(Request<EssenceExchangeNextRoundCommandBody>().continentId).EssenceExchangeRoundList)
            round.IsCurrent = round.Round == body.nextRound;
        Ui.UpdateEssenceExchangeNextRound();
    }

    public void SendEssenceExchangeContinentInit(int continentId) =>
        SendGenericCommand(new EssenceExchangeContinentInitCommandBody { continentId = continentId });

    public void ResponseEssenceExchangeContinentInit(EssenceExchangeContinentInitResponseBody body)
    {
        Hero.SetDia(body.dia);
        Config.ContinentList.Get(Request<EssenceExchangeContinentInitCommandBody>().continentId)
            .SetEssenceExchange(new() { turn = body.turn, turnRemainingTime = body.turnRemainingTime, round = new() { no = 1 } }, Clock.RealNow);
        Ui.UpdateEssenceExchange();
    }

    public void UpdateEssenceExchangeInit(SEBEssenceExchangeInitEventBody body)
    {
        foreach (var row in body.essenceExchangeContinents) Config.ContinentList.Find(row.continentId)?.SetEssenceExchange(row, Clock.RealNow);
        Ui.UpdateEssenceExchange();
    }

    public void EssenceExchangeFail(int returnCode) => Toast(returnCode switch { 101 => "A19_TXT_060", 102 => "A19_TXT_059", _ => "A19_TXT_061" });
}

sealed class EssenceExchangeSubmitHandler(GameUIController ui)
    : ReplyHandler<EssenceExchangeSubmitResponseBody>(ui.ResponseEssenceExchangeSubmit, refused: ui.EssenceExchangeFail);

sealed class EssenceExchangeRoundRewardReceiveHandler(GameUIController ui)
    : ReplyHandler<EssenceExchangeRoundRewardReceiveResponseBody>(ui.ResponseEssenceExchangeRoundRewardReceive, refused: ui.EssenceExchangeFail);

sealed class EssenceExchangeNextRoundHandler(GameUIController ui) : ReplyHandler<EssenceExchangeNextRoundResponseBody>(ui.ResponseEssenceExchangeNextRound);

sealed class EssenceExchangeContinentInitHandler(GameUIController ui)
    : ReplyHandler<EssenceExchangeContinentInitResponseBody>(ui.ResponseEssenceExchangeContinentInit, refused: ui.EssenceExchangeFail);

sealed class EssenceExchangeInitEventHandler(GameUIController ui) : ServerEventHandler<SEBEssenceExchangeInitEventBody>(ui.UpdateEssenceExchangeInit);
