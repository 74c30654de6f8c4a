using System.Text.RegularExpressions;

namespace Zererizoz.Client;

/// <summary>The guild's hub: a frame for one page at a time, the dialogs that the pages share, and the signals by which all their requests leave.</summary>
public sealed partial class PopupGuildControl : Behaviour
{
    public const string Bundle = "gui_guild";

    /// <summary>The pages. The last digit of an index doesn't count.</summary>
    public const int Management = 10, House = 20, Dungeon = 30, Shop = 40;

    public readonly Signal<string, bool> GuildCreateEvent = new();
    public readonly Signal<string> GuildMessageRegisterEvent = new(), GuildInfoOtherEvent = new(), GuildSearchByNameEvent = new(), GuildApplyEvent = new(),
        GuildInviteByNameEvent = new(), GuildInviteAcceptEvent = new(), GuildInviteRefuseEvent = new(), GoWhisperEvent = new();
    public readonly Signal GuildDisbandCancellationEvent = new(), GuildDisbandEvent = new(), GuildExitEvent = new(), GuildInfoEvent = new(),
        GuildRequestGuildMemberListEvent = new(), GuildRequestApplyUserListEvent = new(), GuildRequestGuildInviteListEvent = new(),
        GuildApplyRefuseAllEvent = new(), GuildInviteRefuseAllEvent = new(), GuildActiveJournalEvent = new(), GuildChangeAutoJoinEvent = new(),
        GuildChangeAutoJoinRefusedEvent = new(), GuildDonationInfoEvent = new(), GuildOwnBuffInfoEvent = new(), GuildDungeonListEvent = new(),
        GuildProductListEvent = new();
    public readonly Signal<int> GuildBanishEvent = new(), GuildApplyAcceptEvent = new(), GuildApplyRefuseEvent = new(), GuildInviteEvent = new(),
        GuildMandateEvent = new(), GuildDonationWaterOfLifeEvent = new(), GuildDonationUnOwnGoldEvent = new(), GuildOwnBuffLevelUpEvent = new(),
        GuildDungeonInfoEvent = new(), GuildDungeonEnterEvent = new(), GuildProductBuyEvent = new(), InquiryCharacterEvent = new();
    public readonly Signal<bool> GuildRequestGuildListEvent = new();
    public readonly Signal<int, int> GuildChangeMemberGradeEvent = new(), GuildOwnBuffReceiveEvent = new();
    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();

    [Child("PopupBackground")] SceneObject background;
    [Child("PopupBackground/Crest")] SceneObject crest;

    /// <summary>Null after a refusal that has left no page.</summary>
    SceneObject shownPage;

    /// <summary>The dungeon whose entry waits for the server's word on it; 0 for none.</summary>
    int enteredDungeonId;

    public static bool HasGuild => Hero.Guild != null;

    protected override void Start() => Run(WatchStock);

    /// <summary>Nobody tells of the others' donations, so the hub asks while it shows the guild's stock.</summary>
    IEnumerator<Wait> WatchStock()
    {
        const float pause = 10;
        while (true)
        {
            yield return Wait.Seconds(pause);
            foreach (var display in Object.GetInChildren<GuildDisplay>())
                if (HasGuild && display is (MyGuildDisplay or GuildDonationDisplay)) display.Refresh();
        }
    }

    // --- Pages ---

    public void OpenGuild(int guildPage, int tab)
    {
        DestroyGuild();
        int page = guildPage / 10 * 10;
        string template = page switch
        {
            Management => HasGuild ? "GuildManagement" : "NonGuildManagement",
            House => "GuildHouseManagement",
            Dungeon => "GuildDungeon",
            Shop => "GuildShop",
            _ => null,
        };
        if (page != Management && !HasGuild) NonGuildToast();
        else if (template == null) Hint("A02_TXT_061");
        else (shownPage = CreateGuildObject(template, background)).Get<GuildPage>().EntryAction(page, tab);
        crest.Active = shownPage == null;
    }

    /// <summary>The hero has joined a guild or lost it: what was being asked of him is past.</summary>
    public void SwitchGuild(int guildPage)
    {
        CloseDialogs();
        OpenGuild(guildPage, 0);
    }

    public void DestroyGuild()
    {
        if (shownPage == null) return;
        shownPage.Active = false;
        shownPage.SetParent(null, keepPlacement: false);
        shownPage.Destroy();
        (shownPage, enteredDungeonId, crest.Active) = (null, 0, true);
    }

    public void GuildException()
    {
        // The pages of a hero without a guild stay true.
        if (shownPage != null && shownPage.Get<PopupNonGuildManagementControl>() != null) return;
        CloseDialogs();
        OpenNoticePopup(Say("A27_TXT_104"));
        DestroyGuild();
    }

    /// <summary>Makes something of the bundle's template, named like it.</summary>
    public static SceneObject CreateGuildObject(string assetName, SceneObject parent) => parent.AddCopy(Bundle, assetName);

    /// <summary>Passes news on to the page or to a display of it, if there is one of that kind.</summary>
    public void Tell<T>(Action<T> news) where T : Behaviour
    {
        if (shownPage != null && shownPage.GetInChildren<T>(hidden: true) is [var part, ..]) news(part);
    }

    public void DisplayToasting(string message) => ToastingEvent.Raise(message, 0, GameUI.ToastPosition.Center);
    public void NonGuildToast() => Hint("A27_TXT_014");

    void Hint(string key) => ToastingEvent.Raise(Say(key), 0, GameUI.ToastPosition.Center);

    /// <param name="refusal">the key of the text that says why not; null lets the request go.</param>
    public void Unless(string refusal, Action request)
    {
        if (refusal == null) request();
        else DisplayToasting(Say(refusal));
    }

    // --- Requests that are checked first ---

    public void SendGuildCreate(string name, bool acceptsAutomatically)
    {
        var rules = Config.GameConfig;
        bool IsLike(string pattern) => Regex.IsMatch(name, pattern);
        string refusal = name == "" ? Say("A27_TXT_009")
            : name.Contains(' ') || name.Contains('\u3000') ? Say("A27_TXT_227")
            : name.Length is < 2 or > 8 ? Say("A27_TXT_013")
            : Hero.OwnGold < rules.GuildMakeRequiredOwnGold ? Say("A27_TXT_209")
            : Hero.TotalLevel < rules.GuildMakeRequiredHeroLevel ? Say("A27_TXT_008", rules.GuildMakeRequiredHeroLevel)
            : !IsLike(rules.GuildNameRegex) && (string.IsNullOrEmpty(rules.SubGuildNameRegex) || !IsLike(rules.SubGuildNameRegex)) ? Say("A27_TXT_234")
            : null;
        if (refusal == null) GuildCreateEvent.Raise(name, acceptsAutomatically);
        else DisplayToasting(refusal);
    }

    public void SendGuildApply(string guildId) => Unless(HasGuild ? "A27_TXT_053" : null, () => GuildApplyEvent.Raise(guildId));

    public void SendGuildInviteByName(string heroName) =>
        Unless(heroName == "" ? "A27_TXT_097" : heroName == Hero.Name ? "A27_TXT_204" : null, () => GuildInviteByNameEvent.Raise(heroName));

    public void SendGuildChangeMemberGrade(int accountHeroId, int grade) =>
        Unless(Hero.Guild.GetMember(accountHeroId)?.Grade == grade ? "A27_TXT_901" : null, () =>
        {
            memberDialog.Hide();
            GuildChangeMemberGradeEvent.Raise(accountHeroId, grade);
        });

    public void SendGuildMandate(int accountHeroId)
    {
        CloseDialogs();
        GuildMandateEvent.Raise(accountHeroId);
    }

    // --- The dungeon ---

    public void SendGuildDungeonInfo(int currentDungeonId, int dungeonId)
    {
        if (currentDungeonId == 0 || dungeonId < currentDungeonId) Hint("A27_TXT_196");
        else if (dungeonId > currentDungeonId) Hint("A27_TXT_197");
        else Unless(Whereabouts.ByServer == PlayerLocation.GuildDungeon ? "A27_TXT_223" : null, () =>
        {
            enteredDungeonId = 0; // who has gone back from the entrance only looks
            GuildDungeonInfoEvent.Raise(dungeonId);
        });
    }

    /// <summary>The boss may have fallen since the page was filled, so the server is asked once more.</summary>
    public void SendGuildDungeonEnter(int dungeonId) => GuildDungeonInfoEvent.Raise(enteredDungeonId = dungeonId);

    public void UpdateGuildDungeonList(GuildDungeonListResponseBody body, int returnCode)
    {
        if (returnCode == 0) Tell<GuildDungeonDisplay>(display => display.UpdateGuildDungeonList(body));
        else if (returnCode == 101) LeaveDungeonPage();
    }

    public void UpdateGuildDungeonInfo(GuildDungeonInfoResponseBody body, int returnCode, int dungeonId)
    {
        bool enters = enteredDungeonId == dungeonId;
        if (enters) enteredDungeonId = 0;
        switch (returnCode)
        {
            case 0 when !GameUI.HasTurnedAway:
                Tell<GuildDungeonDisplay>(display => display.UpdateGuildDungeonInfo(body, dungeonId));
                if (!enters) break;
                Hero.GuildDungeonId = body.instanceId;
                GuildDungeonEnterEvent.Raise(dungeonId);
                break;
            case 101:
                LeaveDungeonPage();
                break;
            case 102:
                OpenNoticePopup(Say("A27_TXT_191"));
                GuildDungeonListEvent.Raise();
                break;
        }
    }

    void LeaveDungeonPage()
    {
        OpenNoticePopup(Say("A27_TXT_104"));
        OpenGuild(Management, 0);
    }

    // --- Called by name only ---

    public static void SetBackground(SceneObject image) => GameUI.SetBackgroundTemp(image);
}
