namespace Zererizoz.Client;

/// <summary>A display whose main part is a list.</summary>
public abstract partial class GuildTableDisplay : GuildDisplay
{
    [Child("Display")] protected GuildCardList cards;

    protected void WithSelection(Action act) => Hub.Unless(cards.HasSelection ? null : "A27_TXT_205", act);

    protected Toggle AutoToggle(Action<bool> changed)
    {
        var toggle = Need<Toggle>("ToggleAuto");
        toggle.Changed.On(this, changed);
        return toggle;
    }
}

/// <summary>The realm's guilds, or the one that was searched for.</summary>
public sealed partial class GuildListDisplay : GuildTableDisplay
{
    Toggle autoToggle;
    GuildCard selectedGuild;

    protected override void Wake()
    {
        autoToggle = AutoToggle(Hub.GuildRequestGuildListEvent.Raise);
        On("ButtonSearch", SearchGuild);
        On("ButtonApplication", ApplyGuild);
        On("Display/ImageMenuBg/ButtonInquiry", () => Hub.InquiryCharacterEvent.Raise(selectedGuild.MasterId));
        On("Display/ImageMenuBg/ButtonWhisper", () => Hub.GoWhisperEvent.Raise(selectedGuild.MasterName));
        On("Display/ImageMenuBg/ButtonExplore", ExploreGuild);
    }

    void SearchGuild() => Hub.OpenSearchPopup(Say("A27_NAME_011"), Say("A27_TXT_102"), "A27_BTN_047", Hub.GuildSearchByNameEvent.Raise);
    void ApplyGuild() => WithSelection(() => Hub.SendGuildApply(selectedGuild.GuildId));
    void ExploreGuild() => Hub.GuildInfoOtherEvent.Raise(selectedGuild.GuildId);

    public override void Enter()
    {
        Hub.GuildRequestGuildListEvent.Raise(autoToggle.IsOn);
        cards.RelieveSelection();
    }

    public void Fill(IEnumerable<GuildCard> guilds) => cards.Show(guilds, guild => guild.GuildId, FillGuild, guild => selectedGuild = guild);

    static void FillGuild(SceneObject card, GuildCard guild) => Write(card, ("TextGuildName", guild.Name), ("TextLeaderName", guild.MasterName),
        ("TextMemberCount", Say("A27_TXT_048", guild.MemberCount, Config.GameConfig.GuildMemberMaxCount)), ("TextBP", guild.BattlePower),
        ("TextLevel", Say("A27_TXT_051", guild.Level)));
}

/// <summary>Requests that the player answers one by one, or refuses all at once.</summary>
public abstract partial class GuildRequestDisplay : GuildTableDisplay
{
    [Child("ButtonAllCancel")] protected Button refuseAll;

    protected override void Frame() => refuseAll.IsInteractable = !cards.IsEmpty;
}

/// <summary>The guilds that have invited the hero.</summary>
public sealed partial class GuildInvitationDisplay : GuildRequestDisplay
{
    GuildCard selectedInvitation;

    protected override void Wake()
    {
        refuseAll.Does(Hub.GuildInviteRefuseAllEvent.Raise);
        On("ButtonInquiry", () => WithSelection(() => Hub.GuildInfoOtherEvent.Raise(selectedInvitation.GuildId)));
    }

    public override void Enter() => Hub.GuildRequestGuildInviteListEvent.Raise();

    public void Fill(PDGuild[] guilds)
    {
        cards.Show(guilds.Select(guild => new GuildCard(guild)), guild => guild.GuildId, FillInvitation, guild => selectedInvitation = guild);
        Log.Info("길드 초대장 조회");
    }

    void FillInvitation(SceneObject card, GuildCard guild)
    {
        Write(card, ("TextName", guild.Name), ("TextMemberCount", Say("A27_TXT_030", guild.MemberCount, Config.GameConfig.GuildMemberMaxCount)),
            ("TextLevel", Say("A27_TXT_031", guild.Level)));
        card.Need<Button>("ButtonApply").Does(() => Hub.GuildInviteAcceptEvent.Raise(guild.GuildId));
        card.Need<Button>("ButtonCancel").Does(() => Hub.GuildInviteRefuseEvent.Raise(guild.GuildId));
    }

    public void RemoveInvitationCard(string guildId) => cards.Remove(guildId);
}

/// <summary>The guild's members, and what the hero's grade lets him do with them.</summary>
public sealed partial class GuildMemberDisplay : GuildTableDisplay
{
    const int All = 0, Connected = 1;

    static readonly string[] FilterTexts = ["A27_TXT_074", "A27_TXT_072", "A27_TXT_073"];

    [Child("Display/ImageMenuBg/ButtonBanish")] Button banish;
    [Child("Display/ImageMenuBg/ButtonAssign")] Button assign;
    [Child("ButtonFilter")] Button filterButton;
    [Child("Filter")] SceneObject filterMenu;

    GuildMember selectedMember;
    int shownMembers;

    protected override void Wake()
    {
        On("Display/ImageMenuBg/ButtonInquiry", () => Hub.InquiryCharacterEvent.Raise(selectedMember.AccountHeroId));
        On("Display/ImageMenuBg/ButtonWhisper", () => Hub.GoWhisperEvent.Raise(selectedMember.Name));
        On("ButtonApplicationList", OpenApplicationListDisplay);
        On("ButtonAddMember", InviteByName);
        banish.Does(AskToBanish);
        assign.Does(AssignGuildMember);
        filterButton.Does(OpenFilter);
    }

    public override void Enter()
    {
        Refresh();
        cards.RelieveSelection();
    }

    public override void Refresh() => Hub.GuildRequestGuildMemberListEvent.Raise();

    public void UpdateGuildMemberCardList()
    {
        var shown = Hero.Guild.GuildMemberList.Where(member => shownMembers == All || member.IsOnline == (shownMembers == Connected));
        cards.Show(shown, member => member.AccountHeroId, FillMember, OpenGuildMemberMenu);
    }

    static void FillMember(SceneObject card, GuildMember member)
    {
        Write(card, ("TextName", member.Name), ("TextClass", ClassName(member.CharacterId)), ("TextLevel", member.TotalLevel), ("TextBP", member.BattlePower),
            ("TextGrade", Guild.GetGradeName(member.Grade)), ("TextConnection", member.LogoutTimeName));
        card.Need<Image>("ImageGrade").Sprite = GetGuildSprite($"ico_guildspot_{member.Grade:D2}");
        card.Need("ImageOnline").Active = member.IsOnline;
    }

    // --- The menu ---

    void OpenGuildMemberMenu(GuildMember member)
    {
        int own = Hero.Guild.GuildMemberGrade;
        (selectedMember, banish.Object.Active, assign.Object.Active) = (member, own is GuildGrade.Master or GuildGrade.Officer, own == GuildGrade.Master);
        Log.Info($"m_selectedMember : {member.Grade} SelectedPlayCharacter{own}");
    }

    static string RefusalOfSelf(GuildMember member) => member.AccountHeroId == Hero.CharacterAccountId ? "A27_TXT_204" : null;

    void AskToBanish()
    {
        var member = selectedMember;
        Hub.OpenAlertPopup(Say("A27_TXT_105", member.Name), () => BanishGuildMember(member));
    }

    void BanishGuildMember(GuildMember member) => Hub.Unless(RefusalOfSelf(member) ?? (Hero.Guild.GuildMemberGrade < member.Grade ? null : "A27_TXT_082"), () =>
    {
        Hub.CloseAlertPopup();
        Hub.GuildBanishEvent.Raise(member.AccountHeroId);
    });

    void AssignGuildMember() =>
        Hub.Unless(RefusalOfSelf(selectedMember), () => Hub.OpenMemberManagementPopup(selectedMember.AccountHeroId, selectedMember.Grade));

    // --- The filter: its choices stand above its button, the present one lowest ---

    void OpenFilter()
    {
        cards.RelieveSelection();
        foreach (var (place, choice) in filterMenu.Children.Index())
        {
            int filter = (shownMembers + 2 - place) % 3;
            Write(choice, ("Text", Say(FilterTexts[filter])));
            choice.Get<Button>().Does(() => ChooseFilter(filter));
        }
        (filterMenu.Active, filterButton.Object.Active) = (true, false);
    }

    void ChooseFilter(int filter)
    {
        (shownMembers, filterMenu.Active, filterButton.Object.Active) = (filter, false, true);
        Write(filterButton.Object, ("Text", Say(FilterTexts[filter])));
        UpdateGuildMemberCardList();
    }

    // --- New members ---

    void OpenApplicationListDisplay() =>
        Hub.Unless(IsGuildMaster ? null : "A27_TXT_081", () => Page.ChangeDisplay<GuildApplicationDisplay>("DisplayGuildApplication").Enter());

    void InviteByName() => Hub.Unless(Hero.Guild.IsDisbanding ? "A27_TXT_238" : null,
        () => Hub.OpenSearchPopup(Say("A27_NAME_009"), Say("A27_TXT_096"), "A27_BTN_043", Hub.SendGuildInviteByName));
}

/// <summary>The heroes who want to join, for the master to answer.</summary>
public sealed partial class GuildApplicationDisplay : GuildRequestDisplay
{
    Toggle autoJoin;
    GuildApplication selectedApplication;

    protected override void Wake()
    {
        autoJoin = AutoToggle(_ => Hub.GuildChangeAutoJoinEvent.Raise());
        refuseAll.Does(Hub.GuildApplyRefuseAllEvent.Raise);
        On("ButtonInquiry", () =>
            Hub.Unless(cards.HasSelection ? null : "A27_TXT_902", () => Hub.InquiryCharacterEvent.Raise(selectedApplication.AccountHeroId)));
    }

    public override void Enter()
    {
        Hub.GuildRequestApplyUserListEvent.Raise();
        ChangeGuildAutoJoinState();
    }

    public void ChangeGuildAutoJoinState() => autoJoin.SetSilently(Hero.Guild.GuildAutoJoin);

    public void Fill(PDGuildApplyUser[] users)
    {
        cards.Show(users.Select(user => new GuildApplication(user)), user => user.AccountHeroId, FillApplication, user => selectedApplication = user);
        ChangeGuildAutoJoinState();
    }

    void FillApplication(SceneObject card, GuildApplication user)
    {
        Write(card, ("TextName", user.Name), ("TextClass", ClassName(user.CharacterId)), ("TextLevel", Levels.Total(user.Level, user.Tradition)));
        card.Need<Button>("ButtonApply").Does(() =>
            Hub.Unless(Hero.Guild.IsDisbanding ? "A27_TXT_238" : null, () => Hub.GuildApplyAcceptEvent.Raise(user.AccountHeroId)));
        card.Need<Button>("ButtonCancel").Does(() => Hub.GuildApplyRefuseEvent.Raise(user.AccountHeroId));
    }

    public void RemoveGuildApplication(int accountHeroId) => cards.Remove(accountHeroId);
}

/// <summary>The guild's journal.</summary>
public sealed partial class GuildHistoryDisplay : GuildTableDisplay
{
    public override void Enter() => Hub.GuildActiveJournalEvent.Raise();

    public void Fill(PDGuildActiveLog[] activeLogs)
    {
        Log.Info($"Receive Guild ActiveJournal : {activeLogs.Length}");
        cards.Show(activeLogs.Select(log => new GuildActiveLog(log)), _ => "GuildHistory", FillEntry);
    }

    void FillEntry(SceneObject card, GuildActiveLog log)
    {
        string icon = log.Type switch { 1 => "party", 2 => "exit", 3 => "gift", 4 => "medal", 5 => "fight", _ => "flag" };
        card.Need<Image>("Icon").Sprite = Pictures.Common($"menu_{icon}");
        Write(card, ("TextTime", log.RegTime), ("TextDesc0", log.Description));
    }
}
