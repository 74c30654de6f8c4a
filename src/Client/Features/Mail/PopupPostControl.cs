namespace Zererizoz.Client;

/// <summary>A letter's row in the mailbox.</summary>
public sealed partial class MailRow : Behaviour
{
    [Child("ImagePost")] public Toggle Read;
    [Child("Toggle")] public Toggle Tick;
    [Child("ImagePost/ImageLine0/Text")] Text title;
    [Child("ImagePost/ImageLine1/Text")] Text time;
    [Child("ImagePost/ImageGoods/Image")] Image goods;
    [Child("ImageRead")] SceneObject readMark;

    public PostMail Mail { get; private set; }

    public void Show(PostMail mail)
    {
        var left = TimeSpan.FromSeconds(mail.SecondsLeft);
        Mail = mail;
        title.Content = $"{Say("A11_TXT_014")} {mail.Title}";
        time.Content = Say("A11_TXT_015", left.Days, left.Hours, left.Minutes, left.Seconds);
        readMark.Active = mail.IsOpened;
        if (mail.IsReceived) goods.Sprite = Config.LoadBundleAsset<Sprite>("gui_post", "img_gift_02");
    }
}

/// <summary>The question before letters are deleted.</summary>
public sealed partial class MailDialog : QuestionDialog
{
    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/Buttons/Button0/Text")] Text yes;
    [Child("PopupBackground/Buttons/Button1/Text")] Text no;

    public void Ask(string titleKey, string questionKey, string yesKey, string noKey, Action act)
    {
        (title.Content, yes.Content, no.Content) = (Say(titleKey), Say(yesKey), Say(noKey));
        AskOnce(Say(questionKey), act);
    }
}

/// <summary>The mailbox: the list of letters, and receiving and deleting them.</summary>
public sealed partial class PopupPostControl : Behaviour
{
    public readonly Signal SendMailListEvent = new();
    public readonly Signal<string> SendMailInfoEvent = new();
    public readonly Signal<string[]> SendReceivedMailEvent = new(), SendDeletedMailEvent = new();

    [Child("PopupBackground/Display0/ImageView")] ScrollView list;
    [Child("PopupBackground/Display0/ImageView")] ToggleGroup readGroup;
    [Child("PopupBackground/Display0/Title/Image")] Toggle tickAll;
    [Child("PopupBackground/Buttons/Button0")] Button receiveTicked;
    [Child("PopupBackground/Buttons/Button1")] Button deleteTicked;
    [Child("PopupBackground/Button")] Button receive;
    [Child("Popup")] SceneObject dialogs;

    readonly WindowPart<MailDialog> mailDialog = new("gui_post", "PopupMessage");
    readonly List<MailRow> rows = [];

    /// <summary>The ids of the ticked letters, also of those whose rows are still to come.</summary>
    readonly HashSet<string> ticked = [];

    List<PostMail> allMails = [];

    /// <summary>What was asked for last.</summary>
    List<PostMail> mailsToReceive = [];

    /// <summary>The id of the letter that is being read; null for none.</summary>
    string readId;

    /// <summary>That letter was asked for last, and no ticked ones.</summary>
    bool receivesReadMail;

    /// <summary>A letter has come that isn't in the list yet.</summary>
    public bool HasNewMail { get; set; }

    PostMail MailOf(string id) => allMails.Find(mail => mail.Id == id);
    List<PostMail> Ticked => allMails.FindAll(mail => ticked.Contains(mail.Id));

    protected override void Wake()
    {
        tickAll.Changed.On(this, TickAll);
        receiveTicked.Does(ReceiveSelectedMail);
        deleteTicked.Does(DeleteSelectedMail);
        receive.Clicked.On(this, ReceiveReadMail);
        ResetPostInfo();
    }

    protected override void Start() => SendMailListEvent.Raise();

    public bool GetIsRemainSealedMail() => HasNewMail || allMails.Exists(mail => mail.IsSealed);

    // --- The list ---

    public void UpdateMailList(List<PostMail> mailList)
    {
        Stop(AddRows);
        list.Content.Object.DestroyChildren();
        rows.Clear();
        (allMails, HasNewMail) = (mailList, false);
        ticked.IntersectWith(allMails.Select(mail => mail.Id));
        MarkTickAll();
        list.VerticalPosition = 1;
        Run(AddRows);
    }

    void MarkTickAll() => tickAll.SetSilently(ticked.Count > 0 && ticked.Count == allMails.Count);

    IEnumerator<Wait> AddRows()
    {
        while (rows.Count < allMails.Count)
        {
            AddRow(allMails[rows.Count]);
            yield return Wait.Frame;
        }
    }

    void AddRow(PostMail mail)
    {
        var row = Config.LoadBundleAsset<SceneObject>("gui_post", "Post0").Copy(list.Content.Object).Get<MailRow>();
        (row.Name, row.Read.Group, row.Tick.IsOn) = ($"Mail{rows.Count}", readGroup, ticked.Contains(mail.Id));
        row.Show(mail);
        row.Read.Changed.On(this, isOn =>
        {
            if (isOn) Read(mail.Id);
            else row.Show(MailOf(mail.Id));
        });
        row.Tick.Changed.On(this, isOn =>
        {
            if (isOn) ticked.Add(mail.Id);
            else ticked.Remove(mail.Id);
            MarkTickAll();
        });
        rows.Add(row);
        if (mail.Id == readId) row.Read.IsOn = true;
    }

    /// <summary>The paper is blank until the letter comes.</summary>
    void Read(string id)
    {
        if (id != readId) ResetPostInfo(invites: false);
        SendMailInfoEvent.Raise(readId = id);
    }

    void Redraw(PostMail mail)
    {
        if (rows.Find(row => row.Mail.Id == mail.Id) is { } shown) shown.Show(mail);
        if (mail.Id == readId) UpdateMailInfoUI(mail);
    }

    void TickAll(bool isOn)
    {
        ticked.Clear();
        if (isOn) ticked.UnionWith(allMails.Select(mail => mail.Id));
        tickAll.SetSilently(isOn);
        foreach (var row in rows) row.Tick.SetSilently(isOn);
    }

    public void ResetAllToggleOff() => TickAll(false);

    /// <summary>The row of the letter that is being read calls it read when another one is chosen.</summary>
    public void UpdateMailInfo(PostMail mail)
    {
        int index = allMails.FindIndex(listed => listed.Id == mail.Id);
        if (index < 0) return;
        mail.IsOpened = true;
        allMails[index] = mail;
        if (mail.Id == readId) UpdateMailInfoUI(mail);
        else Redraw(mail);
    }

    // --- Receiving ---

    public void ReceiveSelectedMail()
    {
        if (GameUI.MustWaitFor(ClientCommandName.kCommand_MailReceive)) return; // some of them may be on their way
        receivesReadMail = false;
        if (ticked.Count == 0) RefuseWithoutTicks();
        else if (ReceiveMail(Ticked)) ResetAllToggleOff();
    }

    void ReceiveReadMail()
    {
        if (!receivesReadMail && GameUI.MustWaitFor(ClientCommandName.kCommand_MailReceive)) return; // it may be among the ticked ones
        receivesReadMail = true;
        ReceiveMail(allMails.FindAll(mail => mail.Id == readId));
    }

    /// <returns>whether one of the letters had something to ask for.</returns>
    bool ReceiveMail(List<PostMail> mails)
    {
        mailsToReceive = mails;
        string[] ids = [.. mails.Where(mail => !mail.IsReceived).Select(mail => mail.Id)];
        if (ids.Length > 0) SendReceivedMailEvent.Raise(ids);
        else Ui.Tell("A11_TXT_008");
        return ids.Length > 0;
    }

    void RefuseWithoutTicks()
    {
        ResetAllToggleOff();
        Ui.Tell("A11_TXT_012");
    }

    public void UpdateReceivedMail(string[] receivedMailId)
    {
        Ui.Tell(receivedMailId.Length == 0 ? "A11_TXT_009" : "A11_TXT_010");
        if (receivesReadMail && receivedMailId.Length > 0 && !GameUI.HasTurnedAway)
            Dialog.Ask("A11_NAME_002", "A11_TXT_006", "A11_BTN_004", "A11_BTN_005", () => Delete(receivedMailId));
        foreach (var mail in receivedMailId.Select(MailOf).OfType<PostMail>())
        {
            mail.IsReceived = true;
            Announce(mail);
            Redraw(mail);
        }
    }

    static void Announce(PostMail mail)
    {
        foreach (var attached in mail.Attachments) Ui.Tell("A11_TXT_011", attached.Name, attached.Count);
        Money("A11_TXT_019", mail.OwnGold);
        Money("A11_TXT_018", mail.OwnDia);
        Money("A11_TXT_020", mail.BonusDia);

        static void Money(string nameKey, long amount)
        {
            if (amount > 0) Ui.Tell("A11_TXT_011", Say(nameKey), $"{amount:n0}");
        }
    }

    // --- Deleting ---

    MailDialog Dialog => mailDialog.Show(dialogs);

    public void DeleteSelectedMail()
    {
        string[] ids = [.. Ticked.Select(mail => mail.Id)];
        if (ids.Length == 0) RefuseWithoutTicks();
        else if (Ticked.TrueForAll(mail => mail.IsReceived)) Delete(ids);
        else Dialog.Ask("A11_NAME_003", "A11_TXT_007", "A11_BTN_006", "A11_BTN_007", () => Delete(ids));
    }

    void Delete(string[] ids) => SendDeletedMailEvent.Raise(ids);

    /// <summary>The others stay as they are, ticked or read, until the new list is there.</summary>
    public void UpdateDeletedMail(string[] deletedMailId)
    {
        Ui.Tell("A11_TXT_013");
        foreach (var row in rows.FindAll(row => deletedMailId.Contains(row.Mail.Id))) row.Object.Destroy();
        rows.RemoveAll(row => deletedMailId.Contains(row.Mail.Id));
        allMails.RemoveAll(mail => deletedMailId.Contains(mail.Id));
        ticked.ExceptWith(deletedMailId);
        MarkTickAll();
        if (deletedMailId.Contains(readId))
        {
            ResetPostInfo();
            readId = null;
        }
        SendMailListEvent.Raise();
    }

    // --- Called by name only ---

    /// <summary>Asks once more for what was asked for last, and unticks all. The index doesn't count.</summary>
    public void GetReceivingMailInfo(int startListIndex)
    {
        ReceiveMail(mailsToReceive);
        ResetAllToggleOff();
    }

    /// <summary>Deletes the letter that is being read.</summary>
    public void DeleteAccept()
    {
        if (readId != null) Delete([readId]);
        mailDialog.Hide();
    }

    /// <summary>Deletes what is ticked, received or not.</summary>
    public void DeleteAllAccept()
    {
        Delete([.. ticked]);
        mailDialog.Hide();
    }
}
