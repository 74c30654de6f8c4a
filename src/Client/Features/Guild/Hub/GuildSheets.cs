/*
 * Shows a guild, the hero's own or another, and the form for founding one. The base class writes a
 * Guild into the page through Show and SetTime, and the derived displays add their buttons.
 * NoticeField.IsLocked alone tells whether the notice is being edited: Show, Refresh and
 * UpdateMyGuild read it, and ShowEditing sets it. Buttons that ask something of the server go
 * through Hub, while UpdateMyGuild, ShowDisbanding and GuildMessageApply bring the page up to
 * date.
 */
namespace Zererizoz.Client;

/// <summary>A guild's name, numbers and notice, and the time until its end.</summary>
public abstract partial class GuildSheet : GuildDisplay
{
    [Child("Section1/TextNotice")] protected InputField NoticeField;
    [Child("Section1/TextNotice/Placeholder")] Text withoutNotice;
    [Child("Section1/RemainingTime")] SceneObject remaining;
    [Child("Section1/RemainingTime/Value")] Countdown remainingTime;

    protected void Show(Guild guild)
    {
        Write(Need("Section0"), ("ImageGuildNameBg/Text", Say("A27_TXT_016", guild.Name, guild.Level)), ("ImageInfoBg/TextMaster/TextValue", guild.MasterName),
            ("ImageInfoBg/TextMemberCount/TextValue", guild.MemberCount), ("ImageInfoBg/TextFund/TextValue", guild.Gold),
            ("ImageInfoBg/TextCost/TextValue", guild.Water));
        ShowStock(guild);
        // An unlocked field holds the master's draft, which new numbers for the guild must not
        // overwrite.
        if (NoticeField.IsLocked) NoticeField.Content = guild.Message ?? "";
        withoutNotice.Content = Say("A27_TXT_903"); // not before the guild is known
    }

    protected void SetTime(Guild guild)
    {
        remaining.Active = guild.IsDisbanding;
        remainingTime.Format = left => SayClock("A27_TXT_245", left);
        // DisbandRemainingTime is a point on the Clock.RealNow scale, not a duration: an end at
        // 500 with the clock at 440 leaves 60.
        if (guild.IsDisbanding) remainingTime.Follow(() => guild.DisbandRemainingTime - Clock.RealNow);
        else remainingTime.Stop();
    }
}

public sealed partial class OtherGuildDisplay : GuildSheet
{
    public void AssembleGuildInfoDisplay(Guild guild, Action back)
    {
        Show(guild);
        SetTime(guild);
        On("ButtonBack", back);
    }
}

/// <summary>The hero's own guild. The master writes its notice and disbands it; the others may leave.</summary>
public sealed partial class MyGuildDisplay : GuildSheet
{
    [Child("Section1/ButtonInput")] Button edit;
    [Child("Section1/ButtonApply")] Button apply;
    [Child("Section1/ButtonCancel")] Button cancel;
    [Child("ButtonBreak")] Button end;
    [Child("ButtonBreak/Text")] Text endCaption;

    /// <summary>The notice as it was when the editing began.</summary>
    string oldNotice;

    protected override void Wake()
    {
        edit.Does(GuildMessageInput);
        // Editing stays open after this, so the draft is kept until GuildMessageApply locks the
        // field.
        apply.Does(() => Hub.GuildMessageRegisterEvent.Raise(NoticeField.Content));
        cancel.Does(GuildMessageCancel);
        end.Does(AskToEnd);
        Hub.GuildInfoEvent.Raise();
    }

    public override void Enter() => Hub.GuildInfoEvent.Raise();

    /// <summary>Members have come or gone. A master who is writing isn't disturbed.</summary>
    public override void Refresh()
    {
        if (NoticeField.IsLocked) Enter();
    }

    /// <summary>A master who is writing the notice writes on.</summary>
    public void UpdateMyGuild()
    {
        // Locking has to come before Show, which then replaces the draft of a hero who is no
        // longer master with the guild's own message.
        if (NoticeField.IsLocked || !IsGuildMaster) ShowEditing(false);
        Show(Hero.Guild);
        ShowDisbanding();
    }

    /// <summary>
    /// The three captions match the three cases of AskToEnd, so the conditions of both must change
    /// together.
    /// </summary>
    public void ShowDisbanding()
    {
        SetTime(Hero.Guild);
        (end.Object.Active, endCaption.Content) = (true, Say(!IsGuildMaster ? "A27_BTN_015" : Hero.Guild.IsDisbanding ? "A27_BTN_072" : "A27_BTN_016"));
    }

    void AskToEnd()
    {
        if (!IsGuildMaster) LeaveGuild();
        else if (Hero.Guild.IsDisbanding) CancelDisbanding();
        else BreakGuild();
    }

    void LeaveGuild() => Hub.OpenAlertPopup(Say("A27_TXT_024"), Hub.GuildExitEvent.Raise);
    void BreakGuild() => Hub.OpenAlertPopup(Say("A27_TXT_235"), Hub.GuildDisbandEvent.Raise);
    void CancelDisbanding() => Hub.OpenAlertPopup(Say("A27_TXT_242"), Hub.GuildDisbandCancellationEvent.Raise);

    // --- The notice ---

    void GuildMessageInput()
    {
        (oldNotice, NoticeField.Content) = (NoticeField.Content, "");
        ShowEditing(true);
        NoticeField.Focus();
    }

    public void GuildMessageApply() => ShowEditing(false);

    /// <summary>
    /// Restores the text from before the editing, not Hero.Guild's message; one that has changed
    /// meanwhile appears with the next Show.
    /// </summary>
    void GuildMessageCancel()
    {
        ShowEditing(false);
        NoticeField.Content = oldNotice;
    }

    /// <summary>
    /// With false it also sets the edit button by the hero's present rank, which is why
    /// UpdateMyGuild calls it even when nobody is writing.
    /// </summary>
    void ShowEditing(bool isEditing)
    {
        if (!isEditing) NoticeField.Unfocus();
        (NoticeField.IsLocked, edit.Object.Active) = (!isEditing, IsGuildMaster && !isEditing);
        apply.Object.Active = cancel.Object.Active = isEditing;
    }
}

/// <summary>What founding a guild takes, and the form for it.</summary>
public sealed partial class GuildEstablishDisplay : GuildDisplay
{
    [Child("Display/ImageBg/InputField")] InputField nameField;
    [Child("Display/ImageBg/ImageProcessBg/TextProcess0/TextGold")] Text gold;
    [Child("Display/ImageBg/ImageProcessBg/TextProcess1/TextLevel")] Text level;
    [Child("ToggleAuto")] Toggle takesEverybody;

    protected override void Wake()
    {
        var rules = Config.GameConfig;
        // The first function decides whether gold is short and the second colours the text by that
        // answer. If 1000 is required, 999 is red and 1000 isn't.
        gold.Follow(() => Hero.OwnGold < rules.GuildMakeRequiredOwnGold, isShort => Dye.RedIf(isShort, $"{rules.GuildMakeRequiredOwnGold:n0}"));
        level.Follow(() => Hero.TotalLevel < rules.GuildMakeRequiredHeroLevel,
            isLow => Dye.RedIf(isLow, Say("A27_TXT_004", rules.GuildMakeRequiredHeroLevel)));
        // The form checks nothing itself: SendGuildCreate tests name, gold and level, and answers
        // a refusal with a toast.
        On("ButtonEstablish", () => Hub.SendGuildCreate(nameField.Content, takesEverybody.IsOn));
    }
}
