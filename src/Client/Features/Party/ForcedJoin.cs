namespace Zererizoz.Client;

/// <summary>Joining a party by a link in the chat: the server lets in only who has fetched the list of parties.</summary>
public sealed class ForcedJoin
{
    bool m_bForcedJoin;
    Routine forcedJoin;

    /// <param name="nDungeonType">a <see cref="PartyDungeonNo"/>.</param>
    public void JoinParty(int nDungeonIndex, int nDungeonType, long lnInstanceId)
    {
        Ui.PopupClear.Raise();
        if (!Whereabouts.ByServer.IsField())
        {
            Ui.Tell("A04_TXT_025");
            return;
        }
        EndForcedJoin();
        Ui.OpenDungeonPopup(nDungeonIndex);
        if (Ui.m_popDungeonCtrl != null) Ui.m_popDungeonCtrl.SelectPartDungeon(nDungeonType);
        m_bForcedJoin = false;
        forcedJoin = Ui.Run(ForcedJoinParty(nDungeonType, lnInstanceId));
    }

    /// <summary>A join whose list of parties was refused waits no longer.</summary>
    public void EndForcedJoin() => Ui.Stop(forcedJoin);

    public void SetForcedJoinPartyDungeon(bool bSet) => m_bForcedJoin = bSet;

    IEnumerator<Wait> ForcedJoinParty(int nDungeonType, long nInstanceId)
    {
        // Without the party page no list comes, and one that he asks for another day must not pull the hero into a party.
        yield return Wait.While(() => !m_bForcedJoin && Ui.m_popDungeonCtrl != null && Ui.m_popDungeonCtrl.m_nMenu == PopupDungeonControl.PartyPage);
        if (!m_bForcedJoin) yield break;
        m_bForcedJoin = false;
        Log.Info($"ReachReachReachReachReach{nInstanceId}");
        Hero.InDungeonInfo.PartyInstanceId = nInstanceId;
        switch (nDungeonType)
        {
            case PartyDungeonNo.CursedDock: Requests.SendCursedDockEnter(nInstanceId); break;
            case PartyDungeonNo.FallenCity: Requests.SendFallenCityEnter(nInstanceId); break;
            case PartyDungeonNo.SecretChamber: Requests.SendSecretChamberEnter(nInstanceId); break;
        }
    }
}
