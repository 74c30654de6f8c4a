namespace Zererizoz.Client;

/// <summary>The essence exchange: a card for each continent, and behind each its present round.</summary>
public sealed partial class PopupExchangeEssenceControl : Behaviour
{
    const string Grid = "PopupBackground/DisplayExchangeEssence", Detail = "PopupBackground/DisplayExchangeEssenceDetail";

    [Child("PopupBackground/ButtonClose")] Button close;
    [Child(Grid)] SceneObject overview;
    [Child(Grid + "/Panel/Continents")] PagedView continents;
    [Child(Grid + "/ButtonContinent")] Button openBook;
    [Child(Detail)] SceneObject detail;
    [Child(Detail + "/Display0")] SceneObject header;
    [Child(Detail + "/Display0/TextRound")] Text roundNumber;
    [Child(Detail + "/Display0/List")] Rows rewards;
    [Child(Detail + "/Display0/Exp/Text")] Text exp;
    [Child(Detail + "/Display0/ButtonSend")] Button send;
    [Child(Detail + "/Display0/ButtonSend/Text")] Text sendLabel;
    [Child(Detail + "/Display1/Scroll View")] Rows monsters;
    [Child(Detail + "/Text")] Countdown timeLeft;
    [Child(Detail + "/ButtonBack")] Button back;
    [Child(Detail + "/ButtonAllReset")] Button restart;
    [Child(Detail + "/Button")] Button handIn;
    [Child(Detail + "/Button/Image")] SceneObject handInMark;

    Continent[] lands;

    /// <summary>Null while the continents are shown.</summary>
    Continent continent;

    EssenceExchangeRound CurrentRound => continent?.GetCurrentEssenceExchangeRound();

    protected override void Wake()
    {
        close.Does(() => (continent == null ? Ui.OnCloseExchangeEssencePopup : (Action)CloseDetailed)());
        back.Does(CloseDetailed);
        openBook.Does(Ui.OpenIllustedPopup);
        handIn.Does(() => Ui.SendEssenceExchangeSubmit(CurrentRound));
        send.Does(ClaimOrGoOn);
        restart.Does(AskForRestart);
        timeLeft.Format = left => Say("A19_TXT_046") + " " + Say("A19_TXT_047", (int)left.TotalHours, left.Minutes, left.Seconds);
        lands = [.. LandCard.Lands.Where(land => land.EssenceExchangeRoundList.Count > 0)];
        continents.Show(lands, (Button card, Continent land) => card.Does(() => OpenDetailed(land)));
        CloseDetailed();
        this.Follow(() => Hero.BagMark, UpdateDetail);
    }

    void CloseDetailed() => OpenDetailed(null);

    void OpenDetailed(Continent land)
    {
        (continent, overview.Active, detail.Active) = (land, land == null, land != null);
        UpdateDetail();
        if (land != null) monsters.ScrollToTop();
    }

    /// <summary>Draws anew what is shown, the continents or a round.</summary>
    public void UpdateDetail()
    {
        if (continent == null) UpdateContinent();
        else FillRound(continent, CurrentRound);
    }

    static string Progress(EssenceExchangeRound round) =>
        Say("A19_TXT_045", round.EssenceExchangeRoundEntryList.Count(entry => entry.Received), round.EssenceExchangeRoundEntryList.Count);

    void UpdateContinent()
    {
        foreach (var (index, land) in lands.Index())
        {
            var (card, round) = (continents[index], land.GetCurrentEssenceExchangeRound());
            LandCard.Head(card, land, $"{Say("A19_TXT_044", round.Round, land.EssenceExchangeRoundList.Count)} ({Progress(round)})");
            LandCard.Mark(card, land, round.IsNoticeMark());
        }
    }

    void FillRound(Continent land, EssenceExchangeRound round)
    {
        LandCard.Head(header, land, Progress(round));
        (roundNumber.Content, exp.Content, handInMark.Active) = (Say("A19_TXT_049", round.Round), $"{round.Exp:#,###}", round.IsNoticeMark());
        bool hasNext = land.EssenceExchangeRoundList.Exists(other => other.Round > round.Round);
        (send.Object.Active, sendLabel.Content) = (!round.Received || hasNext, Say(round.Received ? "A19_BTN_016" : "A19_BTN_015"));
        timeLeft.Follow(() => land.EssenceExchangeTurnRemainingTime - Clock.RealNow);
        monsters.Show(round.EssenceExchangeRoundEntryList, (SceneObject card, EssenceExchangeRoundEntry entry) => FillMonster(card, entry));
        rewards.Show(CellFills.Items(round.EssenceExchangeRoundRewardEntryList.OrderBy(reward => reward.RewardNo)), areTaken: round.Received);
    }

    static void FillMonster(SceneObject card, EssenceExchangeRoundEntry entry)
    {
        card.Need<ThingCell>("BackgroundIcon").ShowItem(entry.EssenceItemId, Hero.GetItemCount(entry.EssenceItemId));
        card.Need<ThingCell>("Props").ShowItem(entry.ItemId, entry.Count, entry.Owned);
        card.Need<ThingCell>("Props").IsTicked = entry.Received;
        card.Need<Text>("TextName").Content = entry.Name;
        card.Need<Text>("TextReward").Content = Say("A19_TXT_055", Config.ItemList.Find(entry.ItemId)?.Name);
        card.Need<Text>("ImageBg/Text").Content = entry.Received ? "" : Say("A19_TXT_030", entry.UseEssenceCount, entry.EssenceCount);
        card.Need<Image>("ImageBg/Fill").FillAmount = entry.Received ? 1 : (float)entry.UseEssenceCount / entry.EssenceCount;
        card.Need<Button>("Button").Does(() => LandCard.GetThisIllust(entry.ContinentId, entry.MonsterCharacterId, Ui.OnCloseExchangeEssencePopup));
        (card.Need("Button").Active, card.Need("TextResult").Active) = (!entry.Received, entry.Received);
    }

    void ClaimOrGoOn()
    {
        var round = CurrentRound;
        if (round.Received)
            Confirm(Say("A19_TXT_053", round.RequiredGold), () => Ui.SendEssenceExchangeNextRound(round.ContinentId));
        else Ui.SendEssenceExchangeRoundRewardReceive(round.ContinentId, round.Round);
    }

    void AskForRestart()
    {
        var land = continent;
        Confirm(Say("A19_TXT_048", land.EssenceExchangeResetUnOwnDia), () => Ui.SendEssenceExchangeContinentInit(land));
    }

    static void Confirm(string question, Action act) => Ui.Confirm(question, Say("A19_BTN_013"), Say("A19_BTN_014"), act, null);

    public void ToastStageFinish()
    {
        if (CurrentRound is { IsComplete: true }) Ui.Tell("A19_TXT_039");
    }
}
