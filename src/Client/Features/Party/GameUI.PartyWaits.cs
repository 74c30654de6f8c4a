namespace Zererizoz.Client;

// Where parties have to wait: for the player's answer, for a list from the server, for the right to advertise again.
public sealed partial class GameUI
{
    // --- An invitation ---

    public void EventPartyInvite(SEBPartyInviteEventBody body)
    {
        if (Config.GameConfig.PartyInvitationPopupDisplayed) AskAboutInvitation(body);
        else ShowInvitationQuietly();
    }

    void AskAboutInvitation(SEBPartyInviteEventBody invitation)
    {
        const float secondsToAnswer = 10;
        // The text is formatted again with the seconds, and a name may have braces in it.
        string master = invitation.masterName.Replace("{", "{{").Replace("}", "}}");
        AlertPopupWithCountdown(
            $"{Say("A17_TXT_050", master)}\n{Config.Dic["A17_TXT_051"]}\n{Config.Dic["A17_TXT_077"]}",
            () => SendPartyInvitationAccept(invitation.partyInstanceId), () => SendPartyInvitationReject(invitation.partyInstanceId), secondsToAnswer);
    }

    /// <summary>A question that goes away unanswered when its time is up.</summary>
    /// <param name="sText">has the seconds left as {0}.</param>
    /// <param name="flTime">0 for a question that waits; its text is shown as it is.</param>
    public void AlertPopupWithCountdown(string sText, Action applyEvent, Action cancelEvent, float flTime)
    {
        var popup = CopyOntoCanvas("gui_party", "PopupAlert");
        var text = popup.Find<Text>("PopupBackground/Display/Text");
        text.Content = flTime > 0 ? string.Format(sText, flTime) : sText;
        if (flTime > 0) Run(CountdownAlertPopup(popup, text, sText, flTime));
        Answer("ButtonApply", applyEvent);
        Answer("ButtonCancel", cancelEvent);
        Answer("ButtonClose", cancelEvent);

        void Answer(string button, Action action) => On(popup, $"PopupBackground/{button}", () =>
        {
            action();
            PlayButtonSound();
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

    // --- Joining by a link in the chat: the server lets in only who has fetched the list of parties ---

    bool m_bForcedJoin;
    Routine forcedJoin;

    /// <param name="nDungeonType">1 the cursed dock, 2 the fallen city, 3 the secret chamber.</param>
    public void JoinParty(int nDungeonIndex, int nDungeonType, long lnInstanceId)
    {
        EndForcedJoin();
        PopupClear.Raise();
        if (Hero.InDungeonInfo.Location is not (PlayerLocation.Town or PlayerLocation.Region))
        {
            Refuse("A04_TXT_025");
            return;
        }
        OpenDungeonPopup(nDungeonIndex);
        if (m_popDungeonCtrl != null) m_popDungeonCtrl.SelectPartDungeon(nDungeonType);
        m_bForcedJoin = false;
        forcedJoin = Run(ForcedJoinParty(nDungeonType, lnInstanceId));
    }

    /// <summary>A join whose list of parties was refused waits no longer.</summary>
    public void EndForcedJoin() => Stop(forcedJoin);

    public void SetForcedJoinPartyDungeon(bool bSet) => m_bForcedJoin = bSet;

    IEnumerator<Wait> ForcedJoinParty(int nDungeonType, long nInstanceId)
    {
        // Without the party page no list comes, and one that he asks for another day must not pull the hero into a party.
        yield return Wait.While(() => !m_bForcedJoin && m_popDungeonCtrl != null && m_popDungeonCtrl.m_nMenu == PopupDungeonControl.PartyPage);
        if (!m_bForcedJoin) yield break;
        m_bForcedJoin = false;
        Log.Info($"ReachReachReachReachReach{nInstanceId}");
        Hero.InDungeonInfo.PartyInstanceId = nInstanceId;
        switch (nDungeonType)
        {
            case 1: SendCursedDockEnter(nInstanceId); break;
            case 2: SendFallenCityEnter(nInstanceId); break;
            case 3: SendSecretChamberEnter(nInstanceId); break;
        }
    }
}
