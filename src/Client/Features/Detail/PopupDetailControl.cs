/*
 * Shows another hero's gear, figures and model, and turns the player's button presses into
 * signals. SettingInfo has to come first: it stores shownHero and knownAs, which the toasts,
 * requests and later updates read. Friend and party requests are checked here, and either a toast
 * explains the refusal or a signal goes out for the owner of the window to act on.
 * HeroRequestDialog is a smaller window over this one, with a countdown; its buttons and the end
 * of its time all lead to CloseRequest.
 */
namespace Zererizoz.Client;

/// <summary>Another hero, with his gear and his standing, and all that the player can ask of him.</summary>
public sealed partial class PopupDetailControl : Behaviour
{
    public readonly Signal<int, int, string> SendFriendAddEvent = new();
    public readonly Signal<int> SendPartyInviteEvent = new();
    public readonly Signal OpenPlayerTradingEvent = new();
    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();
    public readonly Signal<string> GoWhisperEvent = new();

    [Child("PopupBackground/CharacterBox")] ModelView model;
    [Child("PopupBackground/Section0/ImageBanner/Text")] Text banner;
    [Child("PopupBackground/Section0/ImageBPBg/Text")] Text power;
    [Child("PopupBackground/Section0/BottomGroup/ImageEnchantBg/Text")] Text enchantSet;
    [Child("PopupBackground/Section0/BottomGroup/ImageGradeBg/Text")] Text gradeSet;
    [Child("PopupBackground/Section0/BottomGroup/ImageAchievementBg/Text")] Text achievement;
    [Child("PopupBackground/Section0/BottomGroup/ImageHonorBg/Text")] Text fame;
    [Child("PopupBackground/Section0/Gears")] SceneObject gears;
    [Child("PopupBackground/Section1/Info/TextName/Text")] Text heroName;
    [Child("PopupBackground/Section1/Info/TextJob/Text")] Text job;
    [Child("PopupBackground/Section1/Info/TextLevel/Text")] Text level;
    [Child("PopupBackground/Section1/Info/TextGuild/Text")] Text guild;
    [Child("PopupBackground/Section1/TextVIP/Text")] Text vip;
    [Child("PopupBackground/Section2")] SceneObject buttons;

    AccountHero shownHero;
    /// <summary>
    /// The kind of tie the player has with this hero, in the same numbers as FriendKind.
    /// UpdateFriendAdd keeps it current while the window is open.
    /// </summary>
    int knownAs;

    public void SettingInfo(
        AccountHero accountHero, int vipLevel, int battlePower, HeroGear[] heroGearArray, int friendType, int friendCount, int blockCount)
    {
        (shownHero, knownAs) = (accountHero, friendType);
        (banner.Content, power.Content) = (Say("A22_TXT_001", accountHero.TotalLevel, accountHero.Name), Say("A22_TXT_002", battlePower));
        enchantSet.Content = Say("A22_BTN_001", GetEquippedHeroEnchantBuff(heroGearArray));
        gradeSet.Content = Say("A22_BTN_002", GetEquippedHeroGearGradeBuff(heroGearArray));
        (achievement.Content, fame.Content) = (Say("A22_BTN_003", accountHero.AchieveId), Say("A22_BTN_004", accountHero.FameId));
        (heroName.Content, job.Content) = (accountHero.Name, Config.DefaultCharacterList.Find(accountHero.HeroId)?.Name);
        (level.Content, guild.Content, vip.Content) = (Say("A22_TXT_008", accountHero.TotalLevel), accountHero.GuildName, $"{vipLevel}");
        ShowGears(heroGearArray);
        // A costume that its owner has hidden is passed as 0, so the model is given no costume id
        // for it.
        model.ShowHero(new(accountHero.HeroId, [.. heroGearArray.Select(gear => (gear.EquippedSlotId, gear.GearId, gear.EnchantLevel))],
            accountHero.CostumeVisible ? accountHero.CostumeId : 0, accountHero.MountTier));

        // The handlers keep the counts given to this call, whereas knownAs is read anew at each
        // press.
        On("ButtonFriend", () => SendFriendAdd(FriendKind.Befriended, friendCount, already: "A22_TXT_021", full: "A22_TXT_022"));
        On("ButtonBlock", () => SendFriendAdd(FriendKind.Blocked, blockCount, already: "A22_TXT_024", full: "A22_TXT_025"));
        On("ButtonWhisper", () => GoWhisperEvent.Raise(accountHero.Name));
        On("ButtonParty", SendPartyInvite);
        On("ButtonExchange", OpenPlayerTradingEvent.Raise);
        On("ButtonDuel", () => Toast("A02_TXT_061"));
    }

    void On(string button, Action pressed) => buttons.Need<Button>(button).Clicked.On(this, pressed);

    void Toast(string key) => ToastingEvent.Raise(Say(key, shownHero.Name), 0, GameUI.ToastPosition.Center);

    // --- What he wears ---

    static int GetEquippedHeroEnchantBuff(HeroGear[] heroGears) =>
        Config.EquippedGearEnchantSetList.Find(set => heroGears.Count(set.Counts) >= set.Count)?.SetId ?? 0;

    /// <summary>
    /// Takes the first set in list order for which enough pieces count, so the order of the list
    /// decides between several that are met. With none met the result is 0.
    /// </summary>
    static int GetEquippedHeroGearGradeBuff(HeroGear[] heroGears) =>
        Config.EquippedGearGradeSetList.Find(set => heroGears.Count(set.Counts) >= set.Count)?.SetId ?? 0;

    /// <summary>Gear names only the first of two ears or fingers.</summary>
    void ShowGears(HeroGear[] heroGears)
    {
        HashSet<int> filled = [];
        foreach (var gear in heroGears)
        {
            int slot = gear.EquippedSlotId;
            // Add returns false when the slot has been seen before. Of two rings that both name
            // RingL, the first stays there and the second moves to the next number, the right one.
            // This needs each right slot to follow its left one directly in EnGearSlot.
            if (!filled.Add(slot) && (EnGearSlot)slot is EnGearSlot.EarringL or EnGearSlot.RingL) slot++;
            var cell = gears.Find<ThingCell>($"ButtonGear{slot}");
            // A slot for which the window has no cell is passed over, and the other gear is still
            // shown.
            if (cell == null) continue;
            cell.Show(gear, isLocked: false);
            cell.Tapped = () => OpenGearPopup(gear);
        }
    }

    void OpenGearPopup(HeroGear heroGear) => InfoCard.Over(Object).Show(heroGear, new() { Layout = GearLayout.Popup, HidesLevel = true });

    public void RevivalCamera() => model.IsAsleep = false;

    // --- What the player asks of him ---

    void SendFriendAdd(int type, int listed, string already, string full)
    {
        // Being listed already is tested before the limit, so a hero who is on a full list gets
        // the message that fits him. The limit itself refuses: with room for 50, the request goes
        // out at 49 and not at 50.
        if (knownAs == type) Toast(already);
        else if (listed >= Friend.LimitOf(type)) Toast(full);
        else SendFriendAddEvent.Raise(shownHero.AccountHeroId, type, shownHero.Name);
    }

    public void UpdateFriendAdd(Friend[] friends)
    {
        // Reads the first entry alone, so the array mustn't be empty. An answer about some other
        // hero leaves this window as it is.
        if (friends[0].AccountHeroId == shownHero.AccountHeroId) knownAs = friends[0].Type;
    }

    void SendPartyInvite()
    {
        // Having no party is no hindrance. Otherwise the first reason that applies is the one
        // told: a member who doesn't lead a full party hears that it is full, not that he isn't
        // the leader.
        var party = Hero.MyParty;
        string refusal = party == null ? null
            : party.MemberCount >= Config.GameConfig.PartyMemberMaxCount ? "A17_TXT_048"
            : !party.IsLeader(Hero.CharacterAccountId) ? "A17_TXT_059"
            : party.GetPartyMember(shownHero.AccountHeroId) != null ? "A17_TXT_064"
            : null;
        if (refusal != null) Toast(refusal);
        else SendPartyInviteEvent.Raise(shownHero.AccountHeroId);
    }

    public void UpdatePartyInvite() => Toast("A17_TXT_041");

    // --- Called by name only ---

    readonly WindowPart<HeroRequestDialog> request = new("gui_detail", "PopupAlert");

    public void OpenExchangeRequestPopup() => OpenRequest("A22_TXT_012", "A22_TXT_013");
    public void OpenDuelRequestPopup() => OpenRequest("A22_TXT_031", "A22_TXT_032");
    public void CloseExchangeRequestPopup() => CloseRequest();
    public void CancelExchangeRequestPopup() => CloseRequest();
    public void CloseDuelRequestPopup() => CloseRequest();
    public void CancelDuelRequestPopup() => CloseRequest();

    /// <summary>
    /// Closing, cancelling and running out of time all end in CloseRequest, so what must happen at
    /// the end of a request belongs there.
    /// </summary>
    void OpenRequest(string askedKey, string waitKey) =>
        request.Show(Object).Begin($"{Say(askedKey, shownHero.Name)}\n{Say(waitKey)}", CloseRequest);

    void CloseRequest()
    {
        request.Hide();
        // Wakes the model view again in case SleepCamera has put it to sleep.
        RevivalCamera();
    }

    // --- Called by name only ---

    public void SleepCamera() => model.IsAsleep = true;
}

/// <summary>What the player has asked another hero, and the seconds that he has for his answer.</summary>
public sealed partial class HeroRequestDialog : Behaviour
{
    [Child("PopupBackground/Display/Text")] Text message;
    [Child("PopupBackground/Display/Text/ImageTime/TextCount")] Text seconds;
    [Child("PopupBackground/ButtonClose")] Button close;
    [Child("PopupBackground/ButtonCancel")] Button cancel;

    Countdown count;

    /// <summary>
    /// The countdown is made once and writes the remaining seconds through this text; Begin relies
    /// on it being there.
    /// </summary>
    protected override void Wake() => count = Countdown.In(seconds, left => Say("A22_TXT_014", left));

    public void Begin(string text, Action ended)
    {
        const int secondsToAnswer = 10;
        message.Content = text;
        close.Does(ended);
        cancel.Does(ended);
        count.From(secondsToAnswer);
        // The dialog can be shown again with the same countdown, so earlier listeners are removed
        // first; otherwise ended would run once for each time it was begun.
        count.Ended.Clear();
        count.Ended.On(this, ended);
    }
}
