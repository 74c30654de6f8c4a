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
    /// <param name="sText">has the seconds left as {0}.</param>
    /// <param name="flTime">0 for a question that waits; its text is shown as it is.</param>
    public static void AlertPopupWithCountdown(string sText, Action applyEvent, Action cancelEvent, float flTime)
    {
        var popup = Ui.CopyOntoCanvas("gui_party", "PopupAlert");
        Ui.BringToFront(popup);
        var text = popup.Find<Text>("PopupBackground/Display/Text");
        text.Content = flTime > 0 ? string.Format(sText, flTime) : sText;
        if (flTime > 0) Ui.Run(CountdownAlertPopup(popup, text, sText, flTime));
        Answer("ButtonApply", applyEvent);
        Answer("ButtonCancel", cancelEvent);
        Answer("ButtonClose", cancelEvent);

        void Answer(string button, Action action) => Ui.On(popup, $"PopupBackground/{button}", () =>
        {
            action();
            popup.Destroy();
        });
    }

    static IEnumerator<Wait> CountdownAlertPopup(SceneObject goPopup, Text text, string format, float flTime)
    {
        for (float flRemainingTime = flTime; text != null && flRemainingTime > 0;)
        {
            yield return Wait.Frame;
            flRemainingTime = MathF.Max(flRemainingTime - Clock.FrameLength, 0);
            if (text != null) text.Content = string.Format(format, (int)flRemainingTime);
        }
        goPopup.Destroy();
    }
}
