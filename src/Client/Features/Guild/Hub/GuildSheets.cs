namespace Zererizoz.Client;

/// <summary>A guild's name, numbers and notice, and the time until its end.</summary>
public abstract partial class GuildSheet : GuildDisplay
{
    [Child("Section1/TextNotice")] protected InputField m_noticeInputField;
    [Child("Section1/RemainingTime")] SceneObject remaining;
    [Child("Section1/RemainingTime/Value")] Countdown m_textRemainingTime;

    protected void Show(Guild guild)
    {
        Write(Need("Section0"), ("ImageGuildNameBg/Text", Say("A27_TXT_016", guild.Name, guild.Level)), ("ImageInfoBg/TextMaster/TextValue", guild.MasterName),
            ("ImageInfoBg/TextMemberCount/TextValue", guild.MemberCount), ("ImageInfoBg/TextFund/TextValue", guild.Gold),
            ("ImageInfoBg/TextCost/TextValue", guild.Water));
        ShowStock(guild);
        m_noticeInputField.Content = guild.Message ?? "";
    }

    protected void SetTime(Guild guild)
    {
        remaining.Active = guild.IsDisbanding;
        m_textRemainingTime.Format = left => SayClock("A27_TXT_245", left);
        if (guild.IsDisbanding) m_textRemainingTime.Follow(() => guild.DisbandRemainingTime - Clock.RealNow);
        else m_textRemainingTime.Stop();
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
    string m_guildMessage;

    protected override void Wake()
    {
        edit.Does(GuildMessageInput);
        apply.Does(() => Hub.GuildMessageRegisterEvent.Raise(m_noticeInputField.Content));
        cancel.Does(GuildMessageCancel);
        end.Does(AskToEnd);
        Hub.GuildInfoEvent.Raise();
    }

    public override void Enter() => Hub.GuildInfoEvent.Raise();

    /// <summary>Members have come or gone. A master who is writing isn't disturbed.</summary>
    public override void Refresh()
    {
        if (m_noticeInputField.IsLocked) Enter();
    }

    public void UpdateMyGuild()
    {
        Show(Hero.Guild);
        ShowEditing(false);
        ShowDisbanding();
    }

    public void ShowDisbanding()
    {
        SetTime(Hero.Guild);
        (end.Object.Active, endCaption.Content) = (true, Say(!bIsGuildMaster ? "A27_BTN_015" : Hero.Guild.IsDisbanding ? "A27_BTN_072" : "A27_BTN_016"));
    }

    void AskToEnd()
    {
        if (!bIsGuildMaster) LeaveGuild();
        else if (Hero.Guild.IsDisbanding) CancelDisbanding();
        else BreakGuild();
    }

    void LeaveGuild() => Hub.OpenAlertPopup(Say("A27_TXT_024"), Hub.GuildExitEvent.Raise);
    void BreakGuild() => Hub.OpenAlertPopup(Say("A27_TXT_235"), Hub.GuildDisbandEvent.Raise);
    void CancelDisbanding() => Hub.OpenAlertPopup(Say("A27_TXT_242"), Hub.GuildDisbandCancellationEvent.Raise);

    // --- The notice ---

    void GuildMessageInput()
    {
        (m_guildMessage, m_noticeInputField.Content) = (m_noticeInputField.Content, "");
        ShowEditing(true);
        m_noticeInputField.Focus();
    }

    public void GuildMessageApply() => ShowEditing(false);

    void GuildMessageCancel()
    {
        ShowEditing(false);
        m_noticeInputField.Content = m_guildMessage;
    }

    void ShowEditing(bool isEditing)
    {
        if (!isEditing) m_noticeInputField.Unfocus();
        (m_noticeInputField.IsLocked, edit.Object.Active) = (!isEditing, bIsGuildMaster && !isEditing);
        apply.Object.Active = cancel.Object.Active = isEditing;
    }
}

/// <summary>What founding a guild takes, and the form for it.</summary>
public sealed partial class GuildEstablishDisplay : GuildDisplay
{
    [Child("Display/ImageBg/InputField")] InputField m_guildNameInputField;
    [Child("Display/ImageBg/ImageProcessBg/TextProcess0/TextGold")] Text gold;
    [Child("Display/ImageBg/ImageProcessBg/TextProcess1/TextLevel")] Text level;
    [Child("ToggleAuto")] Toggle takesEverybody;

    protected override void Wake()
    {
        var rules = Config.GameConfig;
        gold.Content = Dye.RedIf(Hero.OwnGold < rules.GuildMakeRequiredOwnGold, $"{rules.GuildMakeRequiredOwnGold:n0}");
        level.Content = Dye.RedIf(Hero.TotalLevel < rules.GuildMakeRequiredHeroLevel, Say("A27_TXT_004", rules.GuildMakeRequiredHeroLevel));
        On("ButtonEstablish", () => Hub.SendGuildCreate(m_guildNameInputField.Content, takesEverybody.IsOn));
    }
}
