namespace Zererizoz.Client;

/// <summary>Asks the player whether he joins a party, for a few seconds.</summary>
public static class InvitationAlert
{
    public static void EventPartyInvite(SEBPartyInviteEventBody body)
    {
        if (Config.GameConfig.PartyInvitationPopupDisplayed) AskAboutInvitation(body);
        else Ui.ShowInvitationQuietly();
    }

    static void AskAboutInvitation(SEBPartyInviteEventBody invitation)
    {
        const float secondsToAnswer = 10;
        // The text is formatted again with the seconds, and a name may have braces in it.
        string master = invitation.masterName.Replace("{", "{{").Replace("}", "}}");
        AlertPopupWithCountdown(
            $"{Say("A17_TXT_050", master)}\n{Say("A17_TXT_051")}\n{Config.Dic["A17_TXT_077"]}",
            () => Ui.SendPartyInvitationAccept(invitation.partyInstanceId), () => Ui.SendPartyInvitationReject(invitation.partyInstanceId), secondsToAnswer);
    }

    /// <summary>A question that goes away unanswered when its time is up.</summary>
    /// <param name="message">has the seconds left as {0}.</param>
    /// <param name="seconds">0 for a question that waits; its text is shown as it is.</param>
    public static void AlertPopupWithCountdown(string message, Action applyEvent, Action cancelEvent, float seconds)
    {
        var popup = Ui.CopyOntoCanvas("gui_party", "PopupAlert");
        Ui.BringToFront(popup);
        var text = popup.Find<Text>("PopupBackground/Display/Text");
        text.Content = message;
        if (seconds > 0)
        {
            var count = Countdown.In(text, left => string.Format(message, left));
            count.Ended.On(count, popup.Destroy);
            count.For(seconds);
        }
        Answer("ButtonApply", applyEvent);
        Answer("ButtonCancel", cancelEvent);
        Answer("ButtonClose", cancelEvent);

        void Answer(string button, Action action) => Ui.On(popup, $"PopupBackground/{button}", () =>
        {
            action();
            popup.Destroy();
        });
    }
}
