using System.Text;

namespace Zererizoz.Client;

/// <summary>Where the player's lines go. It outlives the chat's window.</summary>
sealed class ChatTarget
{
    public ChatType Channel { get; set; } = ChatType.World;
    public string WhisperTarget { get; set; } = "";
}

/// <summary>Asks for the name of the hero to whisper to.</summary>
public sealed partial class WhisperDialog : Behaviour
{
    [Child("PopupBackground/Display/InputNameField")] public InputField NameField;
    [Child("PopupBackground/ButtonApply")] public Button Apply;
    [Child("PopupBackground/ButtonClose")] public Button Close;
}

/// <summary>Tells from which level a channel is open.</summary>
public sealed partial class ChatLimitDialog : Behaviour
{
    [Child("PopupBackground/Display/Text")] public Text Notice;
    [Child("PopupBackground/ButtonApply")] public Button Apply;
    [Child("PopupBackground/ButtonClose")] public Button Close;
}

// The channel, the message, and what may keep it from going out.
public sealed partial class PopupChatControl
{
    const int WhisperColor = 17;

    readonly record struct Channel(ChatType Type, int Level, string NameKey);

    static readonly Channel[] Channels =
    [
        new(ChatType.World, 10, "A04_TXT_010"), new(ChatType.Guild, 15, "A04_TXT_011"), new(ChatType.Party, 20, "A04_TXT_012"),
        new(ChatType.Whisper, 25, "A04_TXT_013"), new(ChatType.Surroundings, 5, "A04_TXT_009"), new(ChatType.Language, 10, "A04_TXT_026"),
    ];

    public readonly Signal<ChatType, string, PDChatItem[]> SendChatMessage = new();
    public readonly Signal<int, string, string, PDChatItem[]> SendWhisperMessage = new();
    public readonly Signal<string, string, Action> AlertEvent = new();

    [Child("PopupBackground/InputChat")] InputField input;
    [Child("PopupBackground/ButtonSending")] Button send;
    [Child("PopupBackground/ButtonChatTarget")] Button chooseTarget;
    [Child("PopupBackground/ButtonChatTarget/Text")] Text targetLabel;
    [Child("PopupBackground/DropDown")] SceneObject channelMenu;

    readonly ChatDraft draft = new();
    readonly WindowPart<WhisperDialog> whisperDialog = new("gui_chat", "PopupWhisper");
    readonly WindowPart<ChatLimitDialog> limitDialog = new("gui_chat", "PopupLimit");

    ChatTarget Target => App.Part<ChatTarget>();

    Toggle ItemOf(ChatType channel) => channelMenu.Find<Toggle>($"Items/Item{(int)channel}");

    void WakeSending()
    {
        input.Changed.On(this, text =>
        {
            draft.CheckItemName(text);
            input.Content = draft.Text;
        });
        input.Submitted.On(this, SendAndWriteOn);
        send.Clicked.On(this, SendAndWriteOn);
        chooseTarget.Clicked.On(this, SwitchChatTarget);
        ItemOf(ChatType.Language).Object.Active = Config.GameConfig.LanguageChatEnabled;
        foreach (var channel in Channels) ItemOf(channel.Type).Changed.On(this, _ => ChooseChannel(channel.Type));
        ShowTarget();
    }

    // --- The channel ---

    void SwitchChatTarget()
    {
        bool opens = !channelMenu.Active;
        CloseDrawers();
        channelMenu.Active = opens;
    }

    void ChooseChannel(ChatType channel)
    {
        if (channel == ChatType.Whisper)
        {
            MarkChannel();
            OpenWhisperPopup().NameField.Focus();
            return;
        }
        Target.Channel = channel;
        ShowTarget();
    }

    void ShowTarget()
    {
        var label = ItemOf(Target.Channel).Object.Find<Text>("ItemLabel");
        (targetLabel.Content, targetLabel.Color) = Target.Channel == ChatType.Whisper
            ? (Target.WhisperTarget, ColorUtility.GetColor32(WhisperColor))
            : (Say(LabelKeyOf(Target.Channel)), label.Color);
        MarkChannel();
        channelMenu.Active = false;
    }

    static string LabelKeyOf(ChatType channel) => channel switch
    {
        ChatType.World => "A04_BTN_011", ChatType.Guild => "A04_BTN_012", ChatType.Party => "A04_BTN_013", ChatType.Surroundings => "A04_BTN_010",
        _ => "A04_TXT_026",
    };

    void MarkChannel()
    {
        foreach (var channel in Channels) ItemOf(channel.Type).SetSilently(channel.Type == Target.Channel);
    }

    // --- Whispers ---

    /// <summary>Asks whether the next lines shall be whispered to this hero. A player who writes at once already writes the first of them.</summary>
    public void GoDirectWhisper(string name)
    {
        SwitchChatTarget();
        OpenWhisperPopup().NameField.Content = name;
        WriteOn();
    }

    WhisperDialog OpenWhisperPopup() => whisperDialog.Show(dialogs, dialog =>
    {
        dialog.NameField.Content = Target.Channel == ChatType.Whisper ? Target.WhisperTarget : "";
        dialog.NameField.Submitted.On(this, TakeWhisperTarget);
        dialog.Apply.Clicked.On(this, TakeWhisperTarget);
        dialog.Close.Clicked.On(this, DropWhisperTarget);
    });

    void TakeWhisperTarget()
    {
        if (whisperDialog.Made.NameField.Content is { Length: > 0 } name) (Target.WhisperTarget, Target.Channel) = (name, ChatType.Whisper);
        whisperDialog.Hide();
        ShowTarget();
        WriteOn();
    }

    /// <summary>Behind what stands there already.</summary>
    void WriteOn()
    {
        input.Focus();
        input.Selection = (int.MaxValue, int.MaxValue);
    }

    void DropWhisperTarget()
    {
        whisperDialog.Made.NameField.Content = "";
        whisperDialog.Hide();
    }

    // --- Sending ---

    void SendAndWriteOn()
    {
        if (whisperDialog.IsShown)
        {
            TakeWhisperTarget(); // nothing is sent before it is clear to whom
            return;
        }
        CloseDrawers();
        SendChattingMessage();
        if (draft.Text == "") input.Focus();
    }

    void SendChattingMessage()
    {
        if (draft.Text == "") return;
        var channel = Array.Find(Channels, channel => channel.Type == Target.Channel);
        if (Hero.TotalLevel < channel.Level)
        {
            OpenPopupLimit(channel);
            return;
        }
        var (message, items) = draft.Assemble();
        message = ChatText.Mask(message, Config.ChatBanWordList.Select(ban => ban.Word));
        if (ChatFilterIndex != Chat.AllChannels) SetToggle(channel.Type == ChatType.Surroundings ? Chat.AllChannels : (int)channel.Type);
        ClearInput();

        if (Encoding.UTF8.GetByteCount(message) > Limits.ChatBytes) HoldBack("A04_TXT_024");
        else if (Hero.IsBlocked(AccountHeroBlock.Chat)) AlertEvent.Raise(Say("A02_TXT_176"), Say("A04_BTN_016"), null);
        else if (!Config.IsChattingAvailable) HoldBack("A04_TXT_028");
        // The window knows the other hero only by his name; the server expects the sender's own id then.
        else if (channel.Type == ChatType.Whisper) SendWhisperMessage.Raise(Hero.CharacterAccountId, Target.WhisperTarget, message, items);
        else SendChatMessage.Raise(channel.Type, message, items);
    }

    /// <summary>The line can't go out as it is, or not yet.</summary>
    void HoldBack(string reason)
    {
        ToastingEvent.Raise(Say(reason), 0, GameUI.ToastPosition.Center);
        TakeBackLine();
        WriteOn();
    }

    void ClearInput()
    {
        draft.Clear();
        input.Content = "";
    }

    /// <summary>Nobody has heard the last line: the player gets it back, unless he is writing another one.</summary>
    public void TakeBackLine()
    {
        if (draft.TakeBack()) input.Content = draft.Text;
    }

    void OpenPopupLimit(Channel channel) => limitDialog.Show(dialogs, dialog =>
    {
        dialog.Apply.Clicked.On(this, ClosePopupLimit);
        dialog.Close.Clicked.On(this, ClosePopupLimit);
    }).Notice.Content = Say("A04_TXT_008", Say(channel.NameKey), channel.Level);

    void ClosePopupLimit()
    {
        ClearInput();
        limitDialog.Hide();
    }
}
