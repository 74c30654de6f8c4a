namespace Zererizoz.Client;

// The mailbox, and the mark on its button.
public sealed partial class GameUI
{
    static readonly Window<PopupPostControl> PostWindow = new("gui_post", "PanelPopupPost")
    {
        Closing = ui => ui.MenuMarks.TurnPostButton(ui.MailPopup.GetIsRemainSealedMail()),
    };

    public PopupPostControl MailPopup => Find(PostWindow);

    public void OpenPostPopup() => Open(PostWindow, window =>
    {
        MenuMarks.TurnPostButton(false);
        Log.Info("OpenPostPopup");
        window.SendReceivedMailEvent.On(this, Requests.SendReceiveMail);
        window.SendDeletedMailEvent.On(this, Requests.SendDeleteMail);
        window.SendMailListEvent.On(this, Requests.SendMailList);
        window.SendMailInfoEvent.On(this, Requests.SendMailInfo);
    });

    public void UpdateNewMail()
    {
        WhenOpen(PostWindow, window => window.HasNewMail = true);
        MenuMarks.TurnPostButton(true);
    }

    /// <param name="isMarked">a letter is still sealed.</param>
    public void UpdateMailList(List<PostMail> mailList, bool isMarked)
    {
        WhenOpen(PostWindow, window => window.UpdateMailList(mailList));
        MenuMarks.TurnPostButton(isMarked);
    }

    public void UpdateMailInfo(PostMail mail) => WhenOpen(PostWindow, window => window.UpdateMailInfo(mail));

    public void UpdateMailReceived(string[] receivedMailId)
    {
        WhenOpen(PostWindow, window => window.UpdateReceivedMail(receivedMailId));
        OfferNewItems();
    }

    public void UpdateMailDeleted(string[] deletedMailId) => WhenOpen(PostWindow, window => window.UpdateDeletedMail(deletedMailId));

    // --- Called by name only ---

    public void SendReceivedMail(string[] mailId) => Requests.SendReceiveMail(mailId);
    public void SendDeletedMail(string[] mailId) => Requests.SendDeleteMail(mailId);
}
