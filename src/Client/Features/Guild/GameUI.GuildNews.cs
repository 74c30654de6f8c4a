namespace Zererizoz.Client;

// What the server says of guilds. The hero's own is up to date already; the hub may be closed, or show another page.
public sealed partial class GameUI
{
    /// <typeparam name="T">a page of the hub, or one of its displays.</typeparam>
    void TellGuild<T>(Action<T> news) where T : Behaviour => WhenOpen(GuildWindow, hub => hub.Tell(news));

    // --- Coming and going ---

    public void UpdateGuildApply(bool isMember)
    {
        if (isMember) ShowMembership();
        else TellGuild<PopupNonGuildManagementControl>(_ => Tell("A27_TXT_215"));
    }

    public void UpdateGuildApplicationAcceptEvent()
    {
        ShowMembership();
        Log.Info("길드 가입 신청 수락");
    }

    public void UpdateGuildInvitedEvent(bool isMember, string guildName)
    {
        if (isMember) ShowMembership();
        else MenuMarks.TurnBottomGridButton(ContentsNotice.Guild, true);
        Tell("A27_TXT_220", guildName);
    }

    public void UpdateGuildDisbandedEvent()
    {
        ShowMembership();
        WhenOpen(GuildWindow, hub => hub.OpenNoticePopup(Say("A27_TXT_104")));
    }

    public void GuildException()
    {
        WhenOpen(GuildWindow, hub => hub.GuildException());
        Overheads.UpdatePlayerHUD();
    }

    internal void ShowMembership()
    {
        WhenOpen(GuildWindow, hub => hub.SwitchGuild(PopupGuildControl.Management));
        Overheads.UpdatePlayerHUD();
    }

    public static void UpdateHeroGuildJoinedEvent(int accountHeroId)
    {
        var hero = InGameController.Inst.FindHero(accountHeroId);
        if (hero != null) hero.UpdateHud();
    }

    /// <summary>Somebody has joined the hero's guild or left it.</summary>
    public void UpdateGuildMembership() => TellGuild<GuildPage>(page => page.Refresh());

    /// <summary>The server has refused something: whom or what the player has chosen may be gone.</summary>
    internal void RelistGuild() => TellGuild<GuildPage>(page => page.Relist());

    // --- The guild and its members ---

    public void UpdateGuildInfo() => TellGuild<MyGuildDisplay>(display => display.UpdateMyGuild());
    public void UpdateGuildMessageRegister() => TellGuild<MyGuildDisplay>(display => display.GuildMessageApply());

    internal void ShowDisbanding()
    {
        TellGuild<MyGuildDisplay>(display => display.ShowDisbanding());
        WhenOpen(GuildWindow, hub => hub.CloseAlertPopup());
    }

    public void UpdateGuildRequestGuildMemberList() => TellGuild<GuildMemberDisplay>(display => display.UpdateGuildMemberCardList());
    public void UpdateGuildChangeMemberGrade() => TellGuild<GuildMemberDisplay>(_ => Requests.SendGuildRequestGuildMemberList());

    public void UpdateGuildMandate()
    {
        UpdateGuildInfo();
        UpdateGuildChangeMemberGrade();
    }

    public void UpdateGuildMemberGradeChanged()
    {
        UpdateGuildInfo();
        UpdateGuildRequestGuildMemberList();
    }

    public void UpdateGuildActiveJournal(PDGuildActiveLog[] activeLogs) => TellGuild<GuildHistoryDisplay>(display => display.Fill(activeLogs));

    // --- Other guilds ---

    public void UpdateGuildRequestGuildList(PDGuild[] guilds) =>
        TellGuild<GuildListDisplay>(display => display.Fill(guilds.Select(guild => new GuildCard(guild))));

    public void UpdateGuildSearchByName(GuildCard guildCard) =>
        TellGuild<GuildListDisplay>(display => display.Fill(guildCard.GuildId == "" ? [] : [guildCard]));

    public void UpdateGuildInfoOther(Guild guild)
    {
        if (!HasTurnedAway) TellGuild<GuildBrowsingPage>(page => page.UpdateGuildInfoOther(guild));
    }

    // --- Applications and invitations ---

    public void UpdateGuildRequestApplyUserList(PDGuildApplyUser[] applicants) => TellGuild<GuildApplicationDisplay>(display => display.Fill(applicants));
    public void UpdateGuildApplyAccept(int accountHeroId) => TellGuild<GuildApplicationDisplay>(display => display.RemoveGuildApplication(accountHeroId));
    public void UpdateGuildApplyRefuseAll() => UpdateGuildRequestApplyUserList([]);
    public void UpdateGuildChangeAutoJoin() => TellGuild<GuildApplicationDisplay>(display => display.ChangeGuildAutoJoinState());
    public void UpdateGuildChangeAutoJoinRefused() => TellGuild<PopupNonGuildManagementControl>(_ => Log.Info("변경 성공"));

    public void UpdateGuildApplicationReceivedEvent()
    {
        if (Hero.Guild?.MasterId == Hero.CharacterAccountId) TellGuild<PopupGuildManagementControl>(_ => Log.Info("Receive Guild Application"));
    }

    public void UpdateGuildInvite() => Tell("A27_TXT_199");

    public void UpdateGuildInviteByName()
    {
        UpdateGuildInvite();
        TellGuild<PopupGuildManagementControl>(_ => Log.Info("Receive Guild Inviteeeeeeeeeeeeeeeeeeeeeeeeee"));
    }

    public void UpdateGuildRequestGuildInviteList(PDGuild[] guilds) => TellGuild<GuildInvitationDisplay>(display => display.Fill(guilds));
    public void UpdateGuildInviteRefuse(string guildId) => TellGuild<GuildInvitationDisplay>(display => display.RemoveInvitationCard(guildId));
    public void UpdateGuildInviteRefuseAll() => UpdateGuildRequestGuildInviteList([]);

    // --- House, shop and dungeon ---

    public void UpdateGuildDonationInfo() => TellGuild<GuildDonationDisplay>(display => display.UpdateGuildDonationDisplay());
    public void UpdateGuildDonationWaterOfLife() => TellGuild<GuildDonationDisplay>(display => display.Conclude());
    public void UpdateGuildDonationUnOwnGold() => TellGuild<GuildDonationDisplay>(display => display.Conclude());
    public void UpdateGuildOwnBuffInfo() => TellGuild<GuildBuffDisplay>(display => display.CreateGuildBuffList());
    public void UpdateGuildOwnBuffLevelUp() => TellGuild<GuildBuffDisplay>(display => display.UpdateGuildBuffDisplay());

    public void UpdateGuildOwnBuffReceive()
    {
        UpdateBuffs();
        UpdateGuildOwnBuffLevelUp();
    }

    public void UpdateGuildProductList() => TellGuild<GuildShopDisplay>(display => display.CreateGuildProductList());

    public void UpdateGuildProductBuy(int productId)
    {
        TellGuild<GuildShopDisplay>(display => display.UpdateGuildProduct(productId));
        OfferNewItems();
    }

    public void UpdateGuildDungeonList(GuildDungeonListResponseBody body, int returnCode) =>
        WhenOpen(GuildWindow, hub => hub.UpdateGuildDungeonList(body, returnCode));

    public void UpdateGuildDungeonInfo(GuildDungeonInfoResponseBody body, int returnCode, int dungeonId) =>
        WhenOpen(GuildWindow, hub => hub.UpdateGuildDungeonInfo(body, returnCode, dungeonId));

    // --- Called by name only ---

    public void UpdateGuildCreate() => ShowMembership();
    public void UpdateGuildInviteAccept() => ShowMembership();
    public void UpdateGuildExit() => ShowMembership();
    public void UpdateGuildBanishedEvent() => GuildException();
    public static void UpdateHeroGuildExitedEvent(int accountHeroId) => UpdateHeroGuildJoinedEvent(accountHeroId);
    public void UpdateGuildDisband() => ShowDisbanding();
    public void UpdateGuildDisbandCancellation() => ShowDisbanding();
    public void UpdateGuildBanish() => UpdateGuildRequestGuildMemberList();
    public void UpdateGuildApplyRefuse(int accountHeroId) => UpdateGuildApplyAccept(accountHeroId);
}
