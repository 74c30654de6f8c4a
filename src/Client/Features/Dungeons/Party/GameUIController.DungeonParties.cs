using static Zererizoz.Protocol.ClientCommandName;

namespace Zererizoz.Client;

// Finding a party for a dungeon, and life in its room.
public partial class GameUIController
{
    /// <summary>What a sky dungeon's entry keeps for its reply, since the command names only the party.</summary>
    sealed record SkyEntry(long InstanceId, int DungeonId);

    static readonly ClientCommandName[] partyEntries =
    [
        kCommand_FallenCityCreate, kCommand_FallenCityEnter, kCommand_CursedDockCreate, kCommand_CursedDockEnter,
        kCommand_SecretChamberCreate, kCommand_SecretChamberEnter, kCommand_SkyDungeonCreate, kCommand_SkyDungeonEnter,
    ];

    /// <summary>While the hero is on his way into a room, no list may take the place of the one that has his party.</summary>
    public static bool CheckPartyDungeonEnterCommandSended() => Array.Exists(partyEntries, GameUI.IsUnanswered);

    // --- Lists ---

    public void SendCursedDockList() => AskForParties(new CursedDockListCommandBody());
    public void SendFallenCityList() => AskForParties(new FallenCityListCommandBody());
    public void SendSecretChamberList() => AskForParties(new SecretChamberListCommandBody());
    public void SendSkyDungeonList(int dungeonId) => AskForParties(new SkyDungeonListCommandBody { dungeonId = dungeonId });

    void AskForParties(CommandBody command)
    {
        if (!CheckPartyDungeonEnterCommandSended()) SendGenericCommand(command);
    }

    public void ResponseCursedDockList(CursedDockListResponseBody body) => ListParties(Config.CursedDock, body.items);
    public void ResponseSecretChamberList(SecretChamberListResponseBody body) => ListParties(Config.SecretChamber, body.items);

    public void ResponseFallenCityList(FallenCityListResponseBody body)
    {
        ListParties(Config.FallenCity, body.items);
        if (body.abnormalPlayRewarded) Toast("A07_TXT_116");
    }

    public void ResponseSkyDungeonList(SkyDungeonListResponseBody body) =>
        ListParties(Config.SkyDungeonList.Find(Request<SkyDungeonListCommandBody>().dungeonId), body.items);

    void ListParties(IPartyDungeon dungeon, PDPartyDungeonListItem[] items)
    {
        if (dungeon == null || CheckPartyDungeonEnterCommandSended() || DungeonParty.OwnIn(dungeon) != null) return;
        dungeon.DungeonPartyList.Clear();
        foreach (var item in items)
            dungeon.DungeonPartyList.Add(new(item.instanceId, item.masterId, item.masterName, item.requiredBattlePower, item.memberCount));
        Ui.UpdatePartyList(dungeon);
        if (dungeon is not SkyDungeon) Ui.ForcedJoin.SetForcedJoinPartyDungeon(true);
    }

    public void RefusePartyList(int _) => Ui.ForcedJoin.EndForcedJoin();

    // --- Founding ---

    public void SendCursedDockCreate(bool autoStart, int battlePower) =>
        SendGenericCommand(new CursedDockCreateCommandBody { requiredBattlePower = battlePower, autoStart = autoStart });

    public void SendFallenCityCreate(bool autoStart, int battlePower) =>
        SendGenericCommand(new FallenCityCreateCommandBody { requiredBattlePower = battlePower, autoStart = autoStart });

    public void SendSecretChamberCreate(bool autoStart, int battlePower) =>
        SendGenericCommand(new SecretChamberCreateCommandBody { requiredBattlePower = battlePower, autoStart = autoStart });

    public void SendSkyDungeonCreate(bool autoStart, int battlePower, int dungeonId) =>
        SendGenericCommand(new SkyDungeonCreateCommandBody { dungeonId = dungeonId, requiredBattlePower = battlePower, autoStart = autoStart });

    public void ResponseCursedDockCreate(CursedDockCreateResponseBody body)
    {
        int power = Request<CursedDockCreateCommandBody>().requiredBattlePower;
        NoteEscort(body.npc);
        TakeSeat(Config.CursedDock, body.instanceId, power, body.myAccountHero.accountHeroId, [body.myAccountHero], body.lastAdvertisementTime);
        Ui.UpdateCursedDockCreate(body.instanceId);
    }

    public void ResponseFallenCityCreate(FallenCityCreateResponseBody body) =>
        Found(Config.FallenCity, body.instanceId, Request<FallenCityCreateCommandBody>().requiredBattlePower, body.myAccountHero, body.lastAdvertisementTime);

    public void ResponseSecretChamberCreate(SecretChamberCreateResponseBody body) => Found(
        Config.SecretChamber, body.instanceId, Request<SecretChamberCreateCommandBody>().requiredBattlePower, body.myAccountHero, body.lastAdvertisementTime);

    public void ResponseSkyDungeonCreate(SkyDungeonCreateResponseBody body)
    {
        var asked = Request<SkyDungeonCreateCommandBody>();
        Found(Config.SkyDungeonList.Get(asked.dungeonId), body.instanceId, asked.requiredBattlePower, body.myAccountHero, null);
    }

    void Found(IPartyDungeon dungeon, long instanceId, int power, PDAccountHero own, DateTimeOffset? advertised) =>
        EnterRoom(dungeon, instanceId, power, own.accountHeroId, [own], advertised);

    public void RefusePartyCreation(int _) => RefuseParty("A07_TXT_125");

    void RefuseParty(string reason)
    {
        Hero.InDungeonInfo.PartyInstanceId = 0;
        Toast(reason);
        Ui.CloseCreatePartyDialog();
    }

    // --- Joining ---

    public void SendCursedDockEnter(long instanceId) => SendGenericCommand(new CursedDockEnterCommandBody { instanceId = instanceId });
    public void SendFallenCityEnter(long instanceId) => SendGenericCommand(new FallenCityEnterCommandBody { instanceId = instanceId });
    public void SendSecretChamberEnter(long instanceId) => SendGenericCommand(new SecretChamberEnterCommandBody { instanceId = instanceId });

    public void SendSkyDungeonEnter(long instanceId, int dungeonId) =>
        SendGenericCommand(new SkyDungeonEnterCommandBody { instanceId = instanceId }, new SkyEntry(instanceId, dungeonId));

    public void ResponseCursedDockEnter(CursedDockEnterResponseBody body)
    {
        NoteEscort(body.npc);
        EnterRoom(Config.CursedDock, Request<CursedDockEnterCommandBody>().instanceId,
            body.requiredBattlePower, body.masterId, [.. body.members, body.myAccountHero], body.lastAdvertisementTime);
    }

    /// <summary>The fight may have been going on for a while.</summary>
    static void NoteEscort(PDCursedDockNpcInstance escort)
    {
        if (Config.CursedDock.CursedDockNpc is { } npc) npc.Hp = escort?.hp ?? npc.MaxHp;
    }

    public void ResponseFallenCityEnter(FallenCityEnterResponseBody body) => EnterRoom(Config.FallenCity, Request<FallenCityEnterCommandBody>().instanceId,
        body.requiredBattlePower, body.masterId, [.. body.members, body.myAccountHero], body.lastAdvertisementTime);

    public void ResponseSecretChamberEnter(SecretChamberEnterResponseBody body) =>
        EnterRoom(Config.SecretChamber, Request<SecretChamberEnterCommandBody>().instanceId,
            body.requiredBattlePower, body.masterId, [.. body.members, body.myAccountHero], body.lastAdvertisementTime);

    public void ResponseSkyDungeonEnter(SkyDungeonEnterResponseBody body) =>
        EnterRoom(Config.SkyDungeonList.Get(Request<SkyEntry>().DungeonId), Request<SkyEntry>().InstanceId,
            body.requiredBattlePower, body.masterId, [.. body.members, body.myAccountHero], null);

    /// <summary>A server may have taken the hero out of the field before it refused him.</summary>
    public void RefusePartyEntry(int returnCode)
    {
        var sky = Config.ListSendedCommands.Answered is SkyEntry asked ? Config.SkyDungeonList.Find(asked.DungeonId) : null;
        string otherwise = Hero.Fp < sky?.RequiredConsumeFp ? "A07_TXT_144" : "A07_TXT_125";
        RefuseParty(returnCode switch { 101 => "A07_TXT_109", 102 => "A07_TXT_086", 103 => "A07_TXT_124", _ => otherwise });
        InGameController.Inst.SendEnterPrevPlaceCommand();
    }

    void EnterRoom(IPartyDungeon dungeon, long instanceId, int power, int masterId, PDAccountHero[] members, DateTimeOffset? advertised)
    {
        TakeSeat(dungeon, instanceId, power, masterId, members, advertised);
        Ui.UpdatePartyRoom(dungeon);
    }

    /// <param name="advertised">null if the reply doesn't tell.</param>
    static void TakeSeat(IPartyDungeon dungeon, long instanceId, int power, int masterId, PDAccountHero[] members, DateTimeOffset? advertised)
    {
        var party = new DungeonParty(instanceId, masterId, "", power, members.Length);
        party.MemberList.AddRange(members);
        party.SetMasterId(masterId);
        party.MoveToFront(masterId);
        dungeon.DungeonPartyList.RemoveAll(listed => listed.InstanceId == instanceId);
        dungeon.DungeonPartyList.Add(party);
        Hero.InDungeonInfo.Set(PlayerLocation.PartyDungeon, 1);
        (Hero.InDungeonInfo.PartyInstanceId, Hero.partyDungeonReady, Hero.SecretChamberFloor) = (instanceId, false, -1);
        if (dungeon is SkyDungeon sky) Hero.SkyDungeonId = sky.DungeonId;
        if (advertised is { } time) Hero.PartyDungeonAdvertiseTime = time.DateTime;
        InGameController.Inst.StopAutoPlay();
    }

    // --- Leaving ---

    public void SendCursedDockExit() => SendGenericCommand(new CursedDockExitCommandBody());
    public void SendFallenCityExit() => SendGenericCommand(new FallenCityExitCommandBody());
    public void SendSecretChamberExit() => SendGenericCommand(new SecretChamberExitCommandBody());
    public void SendSkyDungeonExit() => SendGenericCommand(new SkyDungeonExitCommandBody());

    public void UpdatePartyDungeonLeave(int continentId)
    {
        (Hero.InDungeonInfo.PartyInstanceId, Hero.partyDungeonReady) = (0, false);
        Ui.ReturnTo(continentId);
    }

    /// <summary>The cursed dock lets everybody go, whatever the server says.</summary>
    public void RefusePartyExit(int _) => UpdatePartyDungeonLeave(Hero.LastFieldId);

    /// <summary>Fallen city and secret chamber have codes by which the hero is still in his party. After any other, his room is gone.</summary>
    public void RefuseRoomExit(int returnCode)
    {
        if (returnCode is not (1 or 101)) RefusePartyExit(returnCode);
    }

    // --- In the room ---

    public void SendPartyDungeonMemberChangeReady() => SendGenericCommand(new PartyDungeonMemberChangeReadyCommandBody());
    public void SendPartyDungeonChangeMaster(int memberId) => SendGenericCommand(new PartyDungeonChangeMasterCommandBody { targetMemberId = memberId });
    public void SendPartyDungeonBanishMember(int memberId) => SendGenericCommand(new PartyDungeonBanishMemberCommandBody { targetMemberId = memberId });
    public void SendPartyDungeonAdvertise() => SendGenericCommand(new PartyDungeonAdvertiseCommandBody());

    public void ResponsePartyDungeonMemberChangeReady(PartyDungeonMemberChangeReadyResponseBody body) =>
        Ui.UpdatePartyDungeonMemberChangeReady(Hero.CharacterAccountId, Hero.partyDungeonReady = body.ready);

    public void EventPartyDungeonMemberReadyChanged(int memberId, bool isReady) => Ui.UpdatePartyDungeonMemberChangeReady(memberId, isReady);
    public void ResponsePartyDungeonChangeMaster() => Ui.HandOverParty(Request<PartyDungeonChangeMasterCommandBody>().targetMemberId);
    public void ResponsePartyDungeonBanishMember() => Ui.UpdatePartyDungeonBanishMember(Request<PartyDungeonBanishMemberCommandBody>().targetMemberId);

    public void EventPartyDungeonMasterChanged(int masterId)
    {
        if (CursedDockController.Inst is { } dock) dock.ChangeMasterId(masterId);
        else Ui.UpdatePartyDungeonChangeMaster(masterId);
    }

    public void ResponsePartyDungeonAdvertise(PartyDungeonAdvertiseResponseBody body)
    {
        Hero.PartyDungeonAdvertiseTime = body.time.DateTime;
        Ui.PartyAdvertising.UpdatePartyDungeonAdvertise();
    }

    public void RefusePartyDungeonAdvertise(int _) => Ui.PartyAdvertising.RefusePartyDungeonAdvertise();

    /// <summary>Whoever hears an advertisement waits with his own as if it were his. That of an unknown dungeon isn't shown.</summary>
    public void ResponsePartyDungeonAdvertisementEvent(SEBPartyDungeonAdvertisementEventBody body)
    {
        if (RunClock.In(body) is { } clock)
        {
            _view.TellMode(mode => mode.SetClock(clock));
            return;
        }
        if (FoeAnswer.In(body) is { } answer)
        {
            StoryVoices.Hear(answer);
            return;
        }
        if (RunCall.In(body) is { } call)
        {
            Ui.AskBackIntoFight(call);
            return;
        }
        Hero.PartyDungeonAdvertiseTime = body.time.DateTime;
        string message = body.dungeonType switch
        {
            >= PartyDungeonNo.CursedDock and <= PartyDungeonNo.SecretChamber
                => Say("INVITATION_DESC_0001", body.masterName, Say($"INVITATION_NAME_{body.dungeonType:0000}")),
            PartyDungeonNo.SkyDungeon when Config.SkyDungeonList.Find(body.dungoenId) is { } dungeon
                => Say("INVITATION_DESC_0002", body.masterName, dungeon.Name),
            _ => null,
        };
        if (message == null) return;
        EventChat(new()
        {
            ChatType = ChatType.World, SenderAccountHeroId = body.masterId, SenderNicName = body.masterName, Message = message,
            PartyAdvertisement = body.dungeonType != PartyDungeonNo.SkyDungeon, DungeonType = body.dungeonType, DungeonInstanceId = body.instanceId,
        });
    }

    // --- The master has started ---

    public void FollowMaster<T>(T dungeon) where T : PlayMode, IPartyDungeon
    {
        if (Whereabouts.ByServer != dungeon.Location) Ui.Run(Ui.SceneChanger.LoadScene, dungeon.SceneName);
        Hero.FightsAtOnce = true;
    }

    public void UpdateFallenCityStart(SEBFallenCityStartEventBody body)
    {
        bool isInside = Whereabouts.ByServer == PlayerLocation.FallenCity;
        Config.FallenCity.MonsterList = isInside ? [] : body.monsters;
        if (!isInside) FollowMaster(Config.FallenCity);
    }

    public void UpdateSkyDungeonStart(SEBSkyDungeonStartEventBody body)
    {
        Hero.Fp = body.fp;
        Ui.UpdateSkyDungeonStart();
        Hero.FightsAtOnce = true;
    }

    // --- Called by name only ---

    /// <param name="type">1 founds a party for the cursed dock; there is no other.</param>
    public void AutoEnterPartyDungeon(int type)
    {
        if (type == 1) SendCursedDockCreate(autoStart: true, Hero.BattlePower);
    }

    public void EventPartydungeonMemberBanished(int memberId)
    {
        Log.Info("Event Banished");
        Ui.UpdatePartyDungeonBanishMember(memberId);
    }
}
