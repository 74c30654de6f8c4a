namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupGuildControl> GuildWindow = new(PopupGuildControl.Bundle, "PanelPopupGuild", Popup.Guild);

    /// <param name="guildPage">one of the pages of <see cref="PopupGuildControl"/>.</param>
    public void OpenGuildPopup(int guildPage) => Open(GuildWindow, hub =>
    {
        Log.Info("OpenGuildPopup");
        Listen(hub);
        MenuMarks.TurnBottomGridButton(ContentsNotice.Guild, false);
        hub.OpenGuild(guildPage, 0);
    });

    /// <summary>Opens the guild's window, or turns the open one, to a page.</summary>
    public void ShortCutGuild(int page)
    {
        OpenGuildPopup(PopupGuildControl.Management);
        WhenOpen(GuildWindow, hub => hub.OpenGuild(page, 0));
    }

    public void CloseGuildPopup() => Close(GuildWindow);

    void Listen(PopupGuildControl hub)
    {
        hub.GuildCreateEvent.On(this, SendGuildCreate);
        hub.GuildMessageRegisterEvent.On(this, Requests.SendGuildMessageRegister);
        hub.GuildDisbandCancellationEvent.On(this, Requests.SendGuildDisbandCancellation);
        hub.GuildDisbandEvent.On(this, Requests.SendGuildDisband);
        hub.GuildExitEvent.On(this, Requests.SendGuildExit);
        hub.GuildBanishEvent.On(this, Requests.SendGuildBanish);
        hub.GuildInfoEvent.On(this, Requests.SendGuildInfo);
        hub.GuildInfoOtherEvent.On(this, Requests.SendGuildInfoOther);
        hub.GuildSearchByNameEvent.On(this, Requests.SendGuildSearchByName);
        hub.GuildRequestGuildListEvent.On(this, Requests.SendGuildRequestGuildList);
        hub.GuildRequestGuildMemberListEvent.On(this, Requests.SendGuildRequestGuildMemberList);
        hub.GuildRequestApplyUserListEvent.On(this, Requests.SendGuildRequestApplyUserList);
        hub.GuildRequestGuildInviteListEvent.On(this, Requests.SendGuildRequestGuildInviteList);
        hub.GuildApplyEvent.On(this, Requests.SendGuildApply);
        hub.GuildApplyAcceptEvent.On(this, Requests.SendGuildApplyAccept);
        hub.GuildApplyRefuseEvent.On(this, Requests.SendGuildApplyRefuse);
        hub.GuildApplyRefuseAllEvent.On(this, Requests.SendGuildApplyRefuseAll);
        hub.GuildInviteEvent.On(this, Requests.SendGuildInvite);
        hub.GuildInviteByNameEvent.On(this, Requests.SendGuildInviteByName);
        hub.GuildInviteAcceptEvent.On(this, Requests.SendGuildInviteAccept);
        hub.GuildInviteRefuseEvent.On(this, Requests.SendGuildInviteRefuse);
        hub.GuildInviteRefuseAllEvent.On(this, Requests.SendGuildInviteRefuseAll);
        hub.GuildActiveJournalEvent.On(this, Requests.SendGuildActiveJournal);
        hub.GuildChangeAutoJoinEvent.On(this, Requests.SendGuildChangeAutoJoin);
        hub.GuildChangeAutoJoinRefusedEvent.On(this, Requests.SendGuildChangeAutoJoinRefused);
        hub.GuildChangeMemberGradeEvent.On(this, Requests.SendGuildChangeMemberGrade);
        hub.GuildMandateEvent.On(this, Requests.SendGuildMandate);
        hub.GuildDonationInfoEvent.On(this, Requests.SendGuildDonationInfo);
        hub.GuildDonationWaterOfLifeEvent.On(this, Requests.SendGuildDonationWaterOfLife);
        hub.GuildDonationUnOwnGoldEvent.On(this, Requests.SendGuildDonationUnOwnGold);
        hub.GuildOwnBuffInfoEvent.On(this, Requests.SendGuildOwnBuffInfo);
        hub.GuildOwnBuffReceiveEvent.On(this, Requests.SendGuildOwnBuffReceive);
        hub.GuildOwnBuffLevelUpEvent.On(this, Requests.SendGuildOwnBuffLevelUp);
        hub.GuildDungeonListEvent.On(this, Requests.SendGuildDungeonList);
        hub.GuildDungeonInfoEvent.On(this, Requests.SendGuildDungeonInfo);
        hub.GuildDungeonEnterEvent.On(this, Requests.SendGuildDungeonEnter);
        hub.GuildProductListEvent.On(this, Requests.SendGuildProductList);
        hub.GuildProductBuyEvent.On(this, Requests.SendGuildProductBuy);
        hub.ToastingEvent.On(this, DisplayToastMessage);
        hub.InquiryCharacterEvent.On(this, InquiryCharacter);
        hub.GoWhisperEvent.On(this, GoWhisper);
    }

    // --- Requests ---

    public static bool ContainsBanWord(IEnumerable<BanWord> list, string word) =>
        list.Any(ban => word.Contains(ban.Word, StringComparison.OrdinalIgnoreCase));

    public void SendGuildCreate(string guildName, bool acceptsAutomatically)
    {
        if (ContainsBanWord(Config.NameBanWordList, guildName)) Tell("A27_TXT_222");
        else Requests.SendGuildCreate(guildName, acceptsAutomatically);
    }
}
