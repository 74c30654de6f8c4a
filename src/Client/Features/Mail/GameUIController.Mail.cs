namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventNewMail()
    {
        Log.Info("EventNewMail");
        Ui.UpdateNewMail();
    }

    public void SendMailList() => SendGenericCommand(new MailListCommandBody());

    public void ResponseMailList(MailListResponseBody body)
    {
        List<PostMail> mails = [.. body.mails.Select(mail => new PostMail(mail, []))];
        Ui.UpdateMailList(mails, mails.Exists(mail => mail.IsSealed));
    }

    public void SendMailInfo(string mailId) => SendGenericCommand(new MailInfoCommandBody { mailId = Guid.Parse(mailId) });

    public void ResponseMailInfo(MailInfoResponseBody body) =>
        Ui.UpdateMailInfo(new(body.mail, [.. body.mail.mailAttachments.Select(MailAttach.Of).OfType<MailAttach>()]));

    public void SendReceiveMail(string[] mailId) => SendOnce(new MailReceiveCommandBody { mailIds = Array.ConvertAll(mailId, Guid.Parse) });

    public void ResponseReceiveMail(MailReceiveResponseBody body)
    {
        MergeSlots(body.changedInventorySlots,
            new() { Gears = [.. body.accountHeroGears.Select(MakeHeroGear)], OffersGear = true, OffersItems = true });
        if (body.ownGold > 0) Hero.OwnGold = body.ownGold;
        if (body.owndia > 0) Hero.OwnDia = body.owndia;
        if (body.dia > 0) Hero.SetDia(body.dia);
        if (body.magicPowder > 0) Hero.MagicPowder = body.magicPowder;
        Guid[] received = body.receiveMailIds;
        Ui.UpdateMailReceived(Array.ConvertAll(received, id => $"{id}"));
        if (received.Length > 0 && Request<MailReceiveCommandBody>().mailIds.Except(received).Any()) Toast("A11_TXT_009"); // the bag had no room for the rest
    }

    public void SendDeleteMail(string[] mailId) => SendGenericCommand(new MailDeleteCommandBody { mailIds = Array.ConvertAll(mailId, Guid.Parse) });

    public void ResponseDeleteMail() => Ui.UpdateMailDeleted(Array.ConvertAll(Request<MailDeleteCommandBody>().mailIds, id => $"{id}"));
}

sealed class NewMailEventHandler(GameUIController ui) : ServerEventHandler<SEBNewMailEventBody>(_ => ui.EventNewMail(), log: ClassName);

sealed class MailListHandler(GameUIController ui) : ReplyHandler<MailListResponseBody>(ui.ResponseMailList);

sealed class MailInfoHandler(GameUIController ui) : ReplyHandler<MailInfoResponseBody>(ui.ResponseMailInfo);

sealed class MailReceiveHandler(GameUIController ui) : ReplyHandler<MailReceiveResponseBody>(ui.ResponseReceiveMail, refused: Toasts((101, "A22_TXT_039")));

sealed class MailDeleteHandler(GameUIController ui) : ReplyHandler<MailDeleteResponseBody>(ui.ResponseDeleteMail);
