namespace Zererizoz.Client;

// Founding, finding, joining, running and leaving a guild. A reply may come when the hero is in none any more.
public partial class GameUIController
{
    /// <summary>The reply to an acceptance doesn't name the guild.</summary>
    readonly Dictionary<Guid, string> invitingGuilds = [];

    public void SendGuildCreate(string guildName, bool acceptsAutomatically) =>
        SendGenericCommand(new GuildCreateCommandBody { guildName = guildName, isAutoJoin = acceptsAutomatically });
    public void SendGuildMessageRegister(string message) => SendGenericCommand(new GuildMessageRegisterCommandBody { message = message });
    public void SendGuildDisbandCancellation() => SendGenericCommand(new GuildDisbandCancelCommandBody());
    public void SendGuildDisband() => SendGenericCommand(new GuildDisbandCommandBody());
    public void SendGuildExit() => SendGenericCommand(new GuildExitCommandBody());
    public void SendGuildBanish(int accountHeroId) => SendGenericCommand(new GuildBanishCommandBody { accountHeroId = accountHeroId });
    public void SendGuildInfo() => SendGenericCommand(new GuildInfoCommandBody());
    public void SendGuildInfoOther(string guildId) => SendGenericCommand(new GuildInfoOtherCommandBody { guildId = new(guildId) });
    public void SendGuildSearchByName(string guildName) => SendGenericCommand(new GuildSearchByNameCommandBody { guildName = guildName });
    public void SendGuildRequestGuildList(bool onlyAutoJoin) =>
        SendGenericCommand(new GuildRequestGuildListCommandBody { isOnlyAutoJoinGuild = onlyAutoJoin });
    public void SendGuildRequestGuildMemberList() => SendGenericCommand(new GuildRequestGuildMemberListCommandBody());
    public void SendGuildRequestApplyUserList() => SendGenericCommand(new GuildRequestApplyUserListCommandBody());
    public void SendGuildRequestGuildInviteList() => SendGenericCommand(new GuildRequestGuildInviteListCommandBody());
    public void SendGuildApply(string guildId) => SendGenericCommand(new GuildApplyCommandBody { guildId = new(guildId) });
    public void SendGuildApplyAccept(int accountHeroId) => SendOnce(new GuildApplyAcceptCommandBody { accountHeroId = accountHeroId });
    public void SendGuildApplyRefuse(int accountHeroId) => SendOnce(new GuildApplyRefuseCommandBody { accountHeroId = accountHeroId });
    public void SendGuildApplyRefuseAll() => SendGenericCommand(new GuildApplyRefuseAllCommandBody());
    public void SendGuildInvite(int accountHeroId) => SendGenericCommand(new GuildInviteCommandBody { accountHeroId = accountHeroId });
    public void SendGuildInviteByName(string heroName) => SendGenericCommand(new GuildInviteByNameCommandBody { accountHeroName = heroName });
    public void SendGuildInviteAccept(string guildId) => SendOnce(new GuildInviteAcceptCommandBody { guildId = new(guildId) });
    public void SendGuildInviteRefuse(string guildId) => SendOnce(new GuildInviteRefuseCommandBody { guildId = new(guildId) });
    public void SendGuildInviteRefuseAll() => SendGenericCommand(new GuildInviteRefuseAllCommandBody());
    public void SendGuildActiveJournal() => SendGenericCommand(new GuildActiveJournalCommandBody());
    public void SendGuildChangeAutoJoin() => SendGenericCommand(new GuildChangeAutoJoinCommandBody());
    public void SendGuildChangeAutoJoinRefused() => SendGenericCommand(new GuildChangeAutoJoinRefusedCommandBody());
    public void SendGuildChangeMemberGrade(int accountHeroId, int grade) =>
        SendGenericCommand(new GuildChangeMemberGradeCommandBody { accountHeroId = accountHeroId, guildMemberGrade = grade });
    public void SendGuildMandate(int accountHeroId) => SendGenericCommand(new GuildMandateCommandBody { accountHeroId = accountHeroId });

    // --- Coming and going ---

    public void ResponseGuildCreate(GuildCreateResponseBody body)
    {
        Hero.OwnGold -= Config.GameConfig.GuildMakeRequiredOwnGold;
        JoinGuild(body.guildId, Request<GuildCreateCommandBody>().guildName, GuildGrade.Master, winnerSeconds: 0);
        (Hero.Guild.MasterId, Hero.Guild.MasterName, Hero.Guild.MemberCount, Hero.Guild.Message) = (Hero.CharacterAccountId, Hero.Name, 1, "");
        Ui.ShowMembership();
    }

    public void ResponseGuildApply(GuildApplyResponseBody body)
    {
        if (body.isMember)
        {
            JoinGuild(body.guildId, body.guildName, body.guildMemberGrade, body.guildBattlefieldWinnerBuffRemainingTime);
            Hero.Guild.GuildPoint = body.guildPoint;
        }
        Ui.UpdateGuildApply(body.isMember);
    }

    public void ResponseGuildApplicationAcceptEvent(SEBGuildApplicationAcceptedEventBody body)
    {
        JoinGuild(body.guildId, body.guildName, GuildGrade.Plain, body.guildBattlefieldWinnerBuffRemainingTime);
        Ui.UpdateGuildApplicationAcceptEvent();
    }

    public void ResponseGuildInvitedEvent(SEBGuildInvitedEventBody body)
    {
        if (body.isMember) JoinGuild(body.guildId, body.guildName, GuildGrade.Plain, body.guildBattlefieldWinnerBuffRemainingTime);
        Ui.UpdateGuildInvitedEvent(body.isMember, body.guildName);
    }

    public void ResponseGuildInviteAccept(GuildInviteAcceptResponseBody body)
    {
        var id = Request<GuildInviteAcceptCommandBody>().guildId;
        JoinGuild(id, invitingGuilds.GetValueOrDefault(id, ""), grade: 0, body.guildBattlefieldWinnerBuffRemainingTime);
        Ui.ShowMembership();
    }

    void JoinGuild(Guid id, string name, int grade, float winnerSeconds)
    {
        Hero.Guild = new($"{id}") { Name = name, GuildMemberGrade = grade };
        InGameController.Inst.MarkCompanions();
        if (winnerSeconds <= 0) return;
        Config.GuildBattlefield?.SetBuff(Clock.RealNow + winnerSeconds);
        Ui.UpdateBuffs();
    }

    public void ResponseGuildExit()
    {
        Log.Info($"Config.instance.SelectedPlayCharacter.Guild : {Hero.Guild}");
        LoseGuild();
        Ui.ShowMembership();
    }

    public void ResponseGuildBanishedEvent()
    {
        LoseGuild();
        Ui.GuildException();
    }

    public void ResponseGuildDisbandedEvent()
    {
        LoseGuild();
        TellOfDisbanding(messageId: 45, chatKey: null);
        Ui.UpdateGuildDisbandedEvent();
    }

    /// <summary>The server knows of no guild that the hero is in.</summary>
    public void GuildException()
    {
        if (Hero.Guild != null) LoseGuild();
        Ui.GuildException();
    }

    void LoseGuild()
    {
        Hero.Guild = null;
        InGameController.Inst.MarkCompanions();
        if (Config.GuildBattlefield?.GuildBattlefieldWinnerBuffList is not [{ IsLive: true }, ..]) return;
        Config.GuildBattlefield.ClearBuff();
        Ui.UpdateBuffs();
    }

    public void ResponseHeroGuildJoinedEvent(SEBHeroGuildJoinedEventBody body)
    {
        ChangeGuildOf(body.accountHeroId, $"{body.guildId}", body.guildName);
        GameUI.UpdateHeroGuildJoinedEvent(body.accountHeroId);
        if (Hero.Guild?.GuildId == $"{body.guildId}") Ui.UpdateGuildMembership();
    }

    public void ResponseHeroGuildExitedEvent(SEBHeroGuildExitedEventBody body)
    {
        bool wasMember = Hero.Guild?.GuildMemberList.RemoveAll(member => member.AccountHeroId == body.accountHeroId) > 0;
        ChangeGuildOf(body.accountHeroId, "", "");
        GameUI.UpdateHeroGuildExitedEvent(body.accountHeroId);
        if (wasMember) Ui.UpdateGuildMembership();
    }

    static void ChangeGuildOf(int accountHeroId, string guildId, string name)
    {
        if (InGameController.Inst.FindHeroData(accountHeroId) is not { } other) return;
        (other.GuildId, other.GuildName) = (guildId, name);
        InGameController.Inst.MarkCompanion(accountHeroId);
    }

    // --- What guilds show ---

    public void ResponseGuildInfo(GuildInfoResponseBody body)
    {
        if (Hero.Guild is not { } guild) return;
        (guild.GuildId, guild.Name, guild.Level, guild.MasterId, guild.MasterName) = ($"{body.id}", body.name, body.level, body.masterId, body.masterName);
        (guild.MemberCount, guild.Message, guild.Gold, guild.Water) = (body.memberCount, body.message, body.unOwnGold, body.waterOfLife);
        (guild.IsDisbanding, guild.DisbandRemainingTime) = (body.isDisbanding, Clock.RealNow + body.disbandRemainingTime);
        Ui.UpdateGuildInfo();
    }

    public void ResponseGuildInfoOther(GuildInfoOtherResponseBody body) => Ui.UpdateGuildInfoOther(new($"{body.id}")
    {
        Name = body.name, Level = body.level, MasterId = body.masterId, MasterName = body.masterName, MemberCount = body.memberCount, Message = body.message,
        Gold = body.unOwnGold, Water = body.waterOfLife, IsDisbanding = body.isDisbanding, DisbandRemainingTime = Clock.RealNow + body.disbandRemainingTime,
    });

    public void ResponseGuildSearchByName(GuildSearchByNameResponseBody body) => Ui.UpdateGuildSearchByName(body.id is { } id
        ? new($"{id}", body.name, body.masterName, body.masterId, body.level, body.memberCount, body.battlePower)
        : new() { GuildId = "" });

    public void ResponseGuildRequestGuildList(GuildRequestGuildListResponseBody body) => Ui.UpdateGuildRequestGuildList(body.guilds);
    public void ResponseGuildActiveJournal(GuildActiveJournalResponseBody body) => Ui.UpdateGuildActiveJournal(body.guildActiveLogs);
    public void ResponseGuildMessageRegister() => Ui.UpdateGuildMessageRegister();

    // --- Members ---

    public void ResponseGuildRequestGuildMemberList(GuildRequestGuildMemberListResponseBody body)
    {
        if (Hero.Guild is not { } guild) return;
        guild.GuildMemberList = [.. body.guildMembers.Select(member => new GuildMember(member))];
        // The members' page can be reached without asking for the guild's own.
        if (guild.GuildMemberList.Find(member => member.Grade == GuildGrade.Master) is { } master)
            (guild.MasterId, guild.MasterName) = (master.AccountHeroId, master.Name);
        if (guild.GuildMemberGrade == 0 && guild.GetMember(Hero.CharacterAccountId) is { } own)
        {
            guild.GuildMemberGrade = own.Grade;
            Log.Info($"GuildMemberGrade : {own.Grade}");
        }
        Ui.UpdateGuildRequestGuildMemberList();
    }

    public void ResponseGuildBanish()
    {
        int id = Request<GuildBanishCommandBody>().accountHeroId;
        Hero.Guild?.GuildMemberList.RemoveAll(member => member.AccountHeroId == id);
        Ui.UpdateGuildRequestGuildMemberList();
    }

    public void ResponseGuildChangeMemberGrade()
    {
        var asked = Request<GuildChangeMemberGradeCommandBody>();
        Hero.Guild?.SetGrade(asked.accountHeroId, asked.guildMemberGrade);
        Ui.UpdateGuildChangeMemberGrade();
    }

    public void ResponseGuildMandate()
    {
        Hero.Guild?.SetGrade(Hero.CharacterAccountId, GuildGrade.Plain);
        Hero.Guild?.SetGrade(Request<GuildMandateCommandBody>().accountHeroId, GuildGrade.Master);
        Ui.UpdateGuildMandate();
    }

    public void ResponseGuildMemberGradeChangedEvent(SEBGuildMemberGradeChangedEventBody body)
    {
        Hero.Guild?.SetGrade(Hero.CharacterAccountId, body.guildMemberGrade);
        Ui.UpdateGuildMemberGradeChanged();
    }

    // --- Applications and invitations ---

    public void ResponseGuildRequestApplyUserList(GuildRequestApplyUserListResponseBody body)
    {
        Hero.Guild?.GuildAutoJoin = body.isAutoJoin;
        Ui.UpdateGuildRequestApplyUserList(body.appUsers);
    }

    public void ResponseGuildApplicationReceivedEvent() => Ui.UpdateGuildApplicationReceivedEvent();
    public void ResponseGuildApplyAccept() => Ui.UpdateGuildApplyAccept(Request<GuildApplyAcceptCommandBody>().accountHeroId);
    public void ResponseGuildApplyRefuse() => Ui.UpdateGuildApplyAccept(Request<GuildApplyRefuseCommandBody>().accountHeroId);
    public void ResponseGuildApplyRefuseAll() => Ui.UpdateGuildApplyRefuseAll();

    /// <summary>The command carries no value: the server has switched the setting over.</summary>
    public void ResponseGuildChangeAutoJoin()
    {
        Hero.Guild?.GuildAutoJoin ^= true;
        Ui.UpdateGuildChangeAutoJoin();
    }

    /// <inheritdoc cref="ResponseGuildChangeAutoJoin"/>
    public void ResponseGuildChangeAutoJoinRefused()
    {
        Hero.GuildAutoJoinRefused ^= true;
        Ui.UpdateGuildChangeAutoJoinRefused();
    }

    public void ResponseGuildRequestGuildinviteList(GuildRequestGuildInviteListResponseBody body)
    {
        foreach (var guild in body.guilds) invitingGuilds[guild.id] = guild.name;
        Ui.UpdateGuildRequestGuildInviteList(body.guilds);
    }

    public void ResponseGuildInvite() => Ui.UpdateGuildInvite();
    public void ResponseGuildInviteByName() => Ui.UpdateGuildInviteByName();
    public void ResponseGuildInviteRefuse() => Ui.UpdateGuildInviteRefuse($"{Request<GuildInviteRefuseCommandBody>().guildId}");
    public void ResponseGuildInviteRefuseAll() => Ui.UpdateGuildInviteRefuseAll();

    // --- Disbanding ---

    public void ResponseGuildDisband(GuildDisbandResponseBody body)
    {
        Hero.Guild?.DisbandIn(body.disbandRemainingTime);
        Ui.ShowDisbanding();
    }

    public void ResponseGuildDisbandStartEvent(SEBGuildDisbandStartEventBody body)
    {
        Hero.Guild?.DisbandIn(body.disbandRemainingTime);
        TellOfDisbanding(messageId: 43, "A27_TXT_237");
        Ui.ShowDisbanding();
    }

    public void ResponseGuildDisbandCancellation()
    {
        Hero.Guild?.IsDisbanding = false;
        Ui.ShowDisbanding();
        Ui.Alert(Say("A27_TXT_243"), Say("A27_BTN_074"), null);
    }

    public void ResponseGuildDisbandCancelEvent()
    {
        Hero.Guild?.IsDisbanding = false;
        TellOfDisbanding(messageId: 46, "A27_TXT_244");
        Ui.ShowDisbanding();
    }

    /// <param name="chatKey">null for news that only the ticker shows.</param>
    void TellOfDisbanding(int messageId, string chatKey)
    {
        if (chatKey != null) EventChat(Chat.Notice(Config.Dic[chatKey]));
        if (Config.SystemMessageList.Find(messageId) is { } message) Ui.EventSystemMessage(message.Description);
    }

    // --- Refusals ---

    public void GuildCreateFail(int returnCode) => ToastFrom101(returnCode, "A27_TXT_010", "A27_TXT_228", "A27_TXT_234", null, "A27_TXT_231");

    public void GuildApplyFail(int returnCode) =>
        ToastFrom101(returnCode, "A27_TXT_211", "A27_TXT_055", "A27_TXT_052", "A27_TXT_212", "A27_TXT_053", "A27_TXT_231", "A27_TXT_240");

    public void GuildApplyAcceptFail(int returnCode) => ToastFrom101(returnCode, "A27_TXT_213", "A27_TXT_099", "A27_TXT_042", "A27_TXT_232", "A27_TXT_238");

    public void GuildInviteFail(int returnCode) =>
        ToastFrom101(returnCode, "A27_TXT_201", "A27_TXT_200", "A27_TXT_099", "A27_TXT_202", "A27_TXT_203", "A27_TXT_233", "A27_TXT_238");

    public void GuildInviteAcceptFail(int returnCode) =>
        ToastFrom101(returnCode, "A27_TXT_033", "A27_TXT_032", "A27_TXT_053", null, "A27_TXT_233", "A27_TXT_240");

    public void GuildChangeMemberGradeFail(int returnCode) => ToastFrom101(returnCode, "A27_TXT_106", "A27_TXT_214");
    public void GuildTargetException() => ToastFrom101(101, "A27_TXT_033");
    public void GuildTargetCharacterException() => ToastFrom101(101, "A27_TXT_106");
    public void RelistGuild(int _) => Ui.RelistGuild();

    public void GuildChangeAutoJoinFail(int returnCode)
    {
        if (returnCode == 101) GuildException();
        else Ui.UpdateGuildChangeAutoJoin();
    }

    /// <param name="keys">of the codes 101, 102 and so on; null for one that shows nothing.</param>
    void ToastFrom101(int code, params string[] keys)
    {
        if (keys.ElementAtOrDefault(code - 101) is { } key) Toast(key);
        Ui.RelistGuild();
    }
}
