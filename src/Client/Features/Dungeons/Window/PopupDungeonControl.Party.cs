namespace Zererizoz.Client;

// The party and the sky page, as long as the hero has no party: the dungeons, their open parties, and the ways into one.
public sealed partial class PopupDungeonControl
{
    public readonly Signal CursedDockListEvent = new(), FallenCityListEvent = new(), SecretChamberListEvent = new(), CursedDockExitEvent = new(),
        FallenCityExitEvent = new(), SecretChamberExitEvent = new(), SkyDungeonExitEvent = new(), PartyDungeonMemberChangeReadyEvent = new();

    /// <summary>Whether the party starts by itself, and the battle power that it asks for.</summary>
    public readonly Signal<bool, int> CursedDockCreateEvent = new(), FallenCityCreateEvent = new(), SecretChamberCreateEvent = new();

    /// <summary>With the party.</summary>
    public readonly Signal<long> CursedDockEnterEvent = new(), FallenCityEnterEvent = new(), SecretChamberEnterEvent = new();

    /// <summary>With the member.</summary>
    public readonly Signal<int> PartyDungeonBanishMemberEvent = new(), PartyDungeonChangeMasterEvent = new();

    // The sky dungeons' name their dungeon last.
    public readonly Signal<int> SkyDungeonListEvent = new();
    public readonly Signal<bool, int, int> SkyDungeonCreateEvent = new();
    public readonly Signal<long, int> SkyDungeonEnterEvent = new();

    readonly WindowPart<CreatePartyDialog> createPartyDialog = new(Bundle, "PopupParty");

    /// <summary>The one of the two pages that was shown last.</summary>
    PartyPageView partyPage;

    /// <summary>In the order of <see cref="DungeonType"/>. One that the server doesn't have is null.</summary>
    static IPartyDungeon[] PartyDungeons => [Config.FallenCity, Config.CursedDock, Config.SecretChamber];

    static IEnumerable<SkyDungeon> SkyDungeons =>
        Config.ContinentList.Select(land => Config.SkyDungeonList.Find(sky => sky.ContinentId == land.ContinentId)).OfType<SkyDungeon>();

    IPartyDungeon Chosen => ChosenSky ?? PartyDungeons[(int)_selectDungeon];
    bool IsSky => ChosenSky != null;
    bool LacksFp => Hero.Fp < ChosenSky?.RequiredConsumeFp;
    bool IsUsedUp => Chosen is PlayMode { IsUsedUp: true }; // the sky has no limit

    // --- The dungeons ---

    void WirePartyPage(PartyPageView page)
    {
        page.Advertise.Does(Ui.PartyAdvertising.SendPartyDungeonAdvertise);
        page.Chat.Does(Ui.OpenChatPopup);
        page.Menu.On((int)BUTTONTYPE.INQUIRY, this, () => Ui.InquiryCharacter(chosenHeroId));
        page.Menu.On((int)BUTTONTYPE.BANISH, this, () => PartyDungeonBanishMemberEvent.Raise(chosenHeroId));
        page.Menu.On((int)BUTTONTYPE.APPOINT_MASTER, this, () => PartyDungeonChangeMasterEvent.Raise(chosenHeroId));
    }

    /// <param name="sky">null on the party page.</param>
    void OpenPartyPage(PartyPageView page, SkyDungeon sky)
    {
        (partyPage, ChosenSky) = (page, sky);
        if (!hasParty) Choose(sky ?? PartyDungeons[0]);
    }

    /// <param name="dungeonType">as an advertisement tells it.</param>
    public void SelectPartDungeon(int dungeonType)
    {
        DungeonType? advertised = dungeonType switch
        {
            PartyDungeonNo.CursedDock => DungeonType.CursedDock, PartyDungeonNo.FallenCity => DungeonType.FallenCity,
            PartyDungeonNo.SecretChamber => DungeonType.SecretChamber, _ => null,
        };
        if (CurrentPage == PartyPage && advertised is { } type && PartyDungeons[(int)type] is { } dungeon) ChooseDungeon(dungeon);
    }

    void ChooseDungeon(IPartyDungeon dungeon)
    {
        if (Hero.MainQuestId < dungeon.RequiredMainQuestId) Ui.Tell("A07_TXT_128", dungeon.RequiredMainQuestId);
        else if (!Hero.IsDungeonParty) Choose(dungeon);
        else if (dungeon != Chosen) OpenExitPopup(IsSky ? ExitType.SKYDUNGEON : ExitType.DUNGEON);
    }

    /// <summary>The parties that were listed last are shown until the new list is there.</summary>
    void Choose(IPartyDungeon dungeon)
    {
        Mark(dungeon);
        UpdatePartyList(dungeon);
        partyPage.AwaitParties();
        AskForParties();
    }

    void Mark(IPartyDungeon dungeon)
    {
        if ((ChosenSky = dungeon as SkyDungeon) == null) _selectDungeon = (DungeonType)Array.IndexOf(PartyDungeons, dungeon);
        partyPage.Dungeons.Show(IsSky ? SkyDungeons : PartyDungeons.Where(known => known != null),
            (PartyDungeonCard card, IPartyDungeon shown) => card.Show(shown, shown == dungeon, () => ChooseDungeon(shown)));
    }

    // --- Their parties ---

    IEnumerator<Wait> RefreshPartyList()
    {
        while (true)
        {
            yield return Wait.Seconds(3);
            bool isCreating = createPartyDialog.IsShown;
            if (CurrentPage is PartyPage or SkyPage && Hero.InDungeonInfo.PartyInstanceId == 0 && !isCreating && ChosenSky?.isOpen != false) AskForParties();
        }
    }

    void AskForParties()
    {
        if (IsSky) SkyDungeonListEvent.Raise(ChosenSky.DungeonId);
        else OfChosen(FallenCityListEvent, CursedDockListEvent, SecretChamberListEvent).Raise();
    }

    /// <summary>A page that isn't in view is filled when it is shown again.</summary>
    public void UpdatePartyList(IPartyDungeon dungeon)
    {
        if (hasParty || partyPage == null || !partyPage.Object.IsActiveInTree || dungeon != Chosen) return;
        bool mayPlay = !IsUsedUp && Hero.MainQuestId >= dungeon.RequiredMainQuestId;
        partyPage.ShowParties(dungeon.DungeonPartyList, TryToJoin);
        PartyPageView.Offer(partyPage.Main, IsSky ? "A07_BTN_105" : "A07_BTN_075", JoinAnyParty, mayPlay && dungeon.DungeonPartyList.Count > 0);
        if (LacksFp && Advertisement.IsOffered(VideoPlace.Dungeons)) PartyPageView.Offer(partyPage.Other, "A10_BTN_057", OpenViewAddPopup);
        else PartyPageView.Offer(partyPage.Other, IsSky ? "A07_BTN_106" : "A07_BTN_076", OfferToFound, mayPlay);
    }

    /// <summary>Videos have brought the hero flight points. Their dialog stays, since he may need more.</summary>
    public void UpdateViewAdvertisementRewardReceive()
    {
        if (!IsSky) return;
        Mark(ChosenSky);
        UpdatePartyList(ChosenSky);
    }

    // --- Joining ---

    void JoinAnyParty()
    {
        var fitting = Chosen.DungeonPartyList.Find(party => party.MemberCount < DungeonParty.MemberMaxCount && party.RequiredBattlePower <= Hero.BattlePower);
        if (Hero.MountTier == null) Ui.Tell("A02_TXT_106");
        else if (Hero.MountTierId < Chosen.RequiredMountTier) Ui.Tell("A02_TXT_137");
        else if (Chosen.DungeonPartyList.Count == 0) Ui.Tell("A07_TXT_085");
        else if (fitting == null) Ui.Tell("A07_TXT_109");
        else Join(fitting);
    }

    void TryToJoin(DungeonParty party)
    {
        if (IsUsedUp) Ui.Tell("A07_TXT_127");
        else if (LacksFp && !HasPaidFor(party)) Ui.Tell("A07_TXT_144");
        else if (party.MemberCount >= DungeonParty.MemberMaxCount) Ui.Tell(IsSky ? "A07_TXT_145" : "A07_TXT_086");
        else if (Hero.BattlePower < party.RequiredBattlePower) Ui.Tell(IsSky ? "A07_TXT_143" : "A07_TXT_109");
        else if (Hero.MountTierId < Chosen.RequiredMountTier) Ui.Tell("A07_TXT_161");
        else Join(party);
    }

    /// <summary>Who comes back to a fight after a lost link pays no flight points again.</summary>
    bool HasPaidFor(DungeonParty party) => App.Part<PartyClock>().IsRunningFor(Chosen, party.InstanceId);

    void Join(DungeonParty party)
    {
        if (GameUIController.CheckPartyDungeonEnterCommandSended()) return;
        Hero.InDungeonInfo.PartyInstanceId = party.InstanceId;
        if (IsSky) SkyDungeonEnterEvent.Raise(party.InstanceId, ChosenSky.DungeonId);
        else OfChosen(FallenCityEnterEvent, CursedDockEnterEvent, SecretChamberEnterEvent).Raise(party.InstanceId);
    }

    // --- Founding ---

    void OfferToFound()
    {
        if (Hero.MountTier == null) Ui.Tell("A02_TXT_106");
        else if (Hero.MountTierId < Chosen.RequiredMountTier) Ui.Tell(IsSky ? "A07_TXT_142" : "A02_TXT_137");
        else if (LacksFp) Ui.Tell("A07_TXT_141");
        else createPartyDialog.Show(dialogs, dialog => dialog.Create.Does(() => Found(dialog))).Begin();
    }

    /// <summary>The dialog stays until the reply.</summary>
    void Found(CreatePartyDialog dialog)
    {
        if (hasParty || GameUIController.CheckPartyDungeonEnterCommandSended()) return;
        startsByItself = dialog.StartsByItself;
        if (IsSky) SkyDungeonCreateEvent.Raise(startsByItself, dialog.RequiredPower, ChosenSky.DungeonId);
        else OfChosen(FallenCityCreateEvent, CursedDockCreateEvent, SecretChamberCreateEvent).Raise(startsByItself, dialog.RequiredPower);
    }

    public void ClosePartyPopup() => createPartyDialog.Hide();
}
