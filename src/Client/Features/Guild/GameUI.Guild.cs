namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupGuildControl> GuildWindow = new(PopupGuildControl.Bundle, "PanelPopupGuild", Popup.Guild);

    /// <param name="nGuildIndex">one of the pages of <see cref="PopupGuildControl"/>.</param>
    public void OpenGuildPopup(int nGuildIndex) => Open(GuildWindow, hub =>
    {
        Log.Info("OpenGuildPopup");
        Listen(hub);
        MenuMarks.TurnBottomGridButton(ContentsNotice.Guild, false);
        hub.OpenGuild(nGuildIndex, 0);
    });

    /// <summary>Opens the guild's window, or turns the open one, to a page.</summary>
    public void ShortCutGuild(int nIndex)
    {
        OpenGuildPopup(PopupGuildControl.Management);
        WhenOpen(GuildWindow, hub => hub.OpenGuild(nIndex, 0));
    }

    public void CloseGuildPopup() => Close(GuildWindow);

    void Listen(PopupGuildControl hub)
    {
        hub.GuildCreateEvent.On(this, SendGuildCreate);
        hub.GuildMessageRegisterEvent.On(this, SendGuildMessageRegister);
        hub.GuildDisbandCancellationEvent.On(this, SendGuildDisbandCancellation);
        hub.GuildDisbandEvent.On(this, SendGuildDisband);
        hub.GuildExitEvent.On(this, SendGuildExit);
        hub.GuildBanishEvent.On(this, SendGuildBanish);
        hub.GuildInfoEvent.On(this, SendGuildInfo);
        hub.GuildInfoOtherEvent.On(this, SendGuildInfoOther);
        hub.GuildSearchByNameEvent.On(this, SendGuildSearchByName);
        hub.GuildRequestGuildListEvent.On(this, SendGuildRequestGuildList);
        hub.GuildRequestGuildMemberListEvent.On(this, SendGuildRequestGuildMemberList);
        hub.GuildRequestApplyUserListEvent.On(this, SendGuildRequestApplyUserList);
        hub.GuildRequestGuildInviteListEvent.On(this, SendGuildRequestGuildInviteList);
        hub.GuildApplyEvent.On(this, SendGuildApply);
        hub.GuildApplyAcceptEvent.On(this, SendGuildApplyAccept);
        hub.GuildApplyRefuseEvent.On(this, SendGuildApplyRefuse);
        hub.GuildApplyRefuseAllEvent.On(this, SendGuildApplyRefuseAll);
        hub.GuildInviteEvent.On(this, SendGuildInvite);
        hub.GuildInviteByNameEvent.On(this, SendGuildInviteByName);
        hub.GuildInviteAcceptEvent.On(this, SendGuildInviteAccept);
        hub.GuildInviteRefuseEvent.On(this, SendGuildInviteRefuse);
        hub.GuildInviteRefuseAllEvent.On(this, SendGuildInviteRefuseAll);
        hub.GuildActiveJournalEvent.On(this, SendGuildActiveJournal);
        hub.GuildChangeAutoJoinEvent.On(this, SendGuildChangeAutoJoin);
        hub.GuildChangeAutoJoinRefusedEvent.On(this, SendGuildChangeAutoJoinRefused);
        hub.GuildChangeMemberGradeEvent.On(this, SendGuildChangeMemberGrade);
        hub.GuildMandateEvent.On(this, SendGuildMandate);
        hub.GuildDonationInfoEvent.On(this, SendGuildDonationInfo);
        hub.GuildDonationWaterOfLifeEvent.On(this, SendGuildDonationWaterOfLife);
        hub.GuildDonationUnOwnGoldEvent.On(this, SendGuildDonationUnOwnGold);
        hub.GuildOwnBuffInfoEvent.On(this, SendGuildOwnBuffInfo);
        hub.GuildOwnBuffReceiveEvent.On(this, SendGuildOwnBuffReceive);
        hub.GuildOwnBuffLevelUpEvent.On(this, SendGuildOwnBuffLevelUp);
        hub.GuildDungeonListEvent.On(this, SendGuildDungeonList);
        hub.GuildDungeonInfoEvent.On(this, SendGuildDungeonInfo);
        hub.GuildDungeonEnterEvent.On(this, SendGuildDungeonEnter);
        hub.GuildProductListEvent.On(this, SendGuildProductList);
        hub.GuildProductBuyEvent.On(this, SendGuildProductBuy);
        hub.ToastingEvent.On(this, DisplayToastMessage);
        hub.InquiryCharacterEvent.On(this, InquiryCharacter);
        hub.GoWhisperEvent.On(this, GoWhisper);
    }

    // --- Requests ---

    public static bool ContainsBanWord(IEnumerable<BanWord> list, string sWord) =>
        list.Any(ban => sWord.Contains(ban.Word, StringComparison.OrdinalIgnoreCase));

    public void SendGuildCreate(string sGuildName, bool bAutoAcceptApplication)
    {
        if (ContainsBanWord(Config.NameBanWordList, sGuildName)) Tell("A27_TXT_222");
        else _controller.SendGuildCreate(sGuildName, bAutoAcceptApplication);
    }

    public void SendGuildMessageRegister(string sMessage) => _controller.SendGuildMessageRegister(sMessage);
    public void SendGuildDisbandCancellation() => _controller.SendGuildDisbandCancellation();
    public void SendGuildDisband() => _controller.SendGuildDisband();
    public void SendGuildExit() => _controller.SendGuildExit();
    public void SendGuildBanish(int nAccountHeroId) => _controller.SendGuildBanish(nAccountHeroId);
    public void SendGuildInfo() => _controller.SendGuildInfo();
    public void SendGuildInfoOther(string sGuildId) => _controller.SendGuildInfoOther(sGuildId);
    public void SendGuildSearchByName(string sGuildName) => _controller.SendGuildSearchByName(sGuildName);
    public void SendGuildRequestGuildList(bool bOnlyAutoJoinGuild) => _controller.SendGuildRequestGuildList(bOnlyAutoJoinGuild);
    public void SendGuildRequestApplyUserList() => _controller.SendGuildRequestApplyUserList();
    public void SendGuildRequestGuildInviteList() => _controller.SendGuildRequestGuildInviteList();
    public void SendGuildApply(string sGuildId) => _controller.SendGuildApply(sGuildId);
    public void SendGuildApplyAccept(int nAccountHeroId) => _controller.SendGuildApplyAccept(nAccountHeroId);
    public void SendGuildApplyRefuse(int nAccountHeroId) => _controller.SendGuildApplyRefuse(nAccountHeroId);
    public void SendGuildApplyRefuseAll() => _controller.SendGuildApplyRefuseAll();
    public void SendGuildInvite(int nAccountHeroId) => _controller.SendGuildInvite(nAccountHeroId);
    public void SendGuildInviteByName(string sHeroName) => _controller.SendGuildInviteByName(sHeroName);
    public void SendGuildInviteAccept(string sGuildId) => _controller.SendGuildInviteAccept(sGuildId);
    public void SendGuildInviteRefuse(string sGuildId) => _controller.SendGuildInviteRefuse(sGuildId);
    public void SendGuildInviteRefuseAll() => _controller.SendGuildInviteRefuseAll();
    public void SendGuildActiveJournal() => _controller.SendGuildActiveJournal();
    public void SendGuildChangeAutoJoin() => _controller.SendGuildChangeAutoJoin();
    public void SendGuildChangeAutoJoinRefused() => _controller.SendGuildChangeAutoJoinRefused();
    public void SendGuildChangeMemberGrade(int nAccountHeroId, int nGrade) => _controller.SendGuildChangeMemberGrade(nAccountHeroId, nGrade);
    public void SendGuildMandate(int nAccountHeroId) => _controller.SendGuildMandate(nAccountHeroId);
    public void SendGuildDonationInfo() => _controller.SendGuildDonationInfo();
    public void SendGuildDonationWaterOfLife(int nCount) => _controller.SendGuildDonationWaterOfLife(nCount);
    public void SendGuildDonationUnOwnGold(int nCount) => _controller.SendGuildDonationUnOwnGold(nCount);
    public void SendGuildOwnBuffInfo() => _controller.SendGuildOwnBuffInfo();
    public void SendGuildOwnBuffReceive(int nBuffId, int nLevel) => _controller.SendGuildOwnBuffReceive(nBuffId, nLevel);
    public void SendGuildOwnBuffLevelUp(int nBuffId) => _controller.SendGuildOwnBuffLevelUp(nBuffId);
    public void SendGuildDungeonList() => _controller.SendGuildDungeonList();
    public void SendGuildDungeonInfo(int dungeonId) => _controller.SendGuildDungeonInfo(dungeonId);
    public void SendGuildDungeonEnter(int dungeonId) => _controller.SendGuildDungeonEnter(dungeonId);
    public void SendGuildProductList() => _controller.SendGuildProductList();
    public void SendGuildProductBuy(int nProductId) => _controller.SendGuildProductBuy(nProductId);

    public void SendGuildRequestGuildMemberList() => _controller.SendGuildRequestGuildMemberList();
}
