namespace Zererizoz.Client;

/// <summary>Joining a party by a link in the chat: the server lets in only who has fetched the list of parties.</summary>
public sealed class ForcedJoin
{
    bool hasPartyList;
    Routine join;

    /// <param name="dungeonType">a <see cref="PartyDungeonNo"/>.</param>
    public void JoinParty(int dungeonPage, int dungeonType, long instanceId)
    {
        Ui.PopupClear.Raise();
        if (!Whereabouts.ByServer.IsField())
        {
            Ui.Tell("A04_TXT_025");
            return;
        }
        EndForcedJoin();
        Ui.OpenDungeonPopup(dungeonPage);
        if (Ui.DungeonPopup != null) Ui.DungeonPopup.SelectPartDungeon(dungeonType);
        hasPartyList = false;
        join = Ui.Run(JoinWhenListed(dungeonType, instanceId));
    }

    /// <summary>A join whose list of parties was refused waits no longer.</summary>
    public void EndForcedJoin() => Ui.Stop(join);

    public void SetForcedJoinPartyDungeon(bool hasList) => hasPartyList = hasList;

    IEnumerator<Wait> JoinWhenListed(int dungeonType, long instanceId)
    {
        // Without the party page no list comes, and one that he asks for another day must not pull the hero into a party.
        yield return Wait.While(() => !hasPartyList && Ui.DungeonPopup != null && Ui.DungeonPopup.CurrentPage == PopupDungeonControl.PartyPage);
        if (!hasPartyList) yield break;
        hasPartyList = false;
        Log.Info($"ReachReachReachReachReach{instanceId}");
        Hero.InDungeonInfo.PartyInstanceId = instanceId;
        switch (dungeonType)
        {
            case PartyDungeonNo.CursedDock: Requests.SendCursedDockEnter(instanceId); break;
            case PartyDungeonNo.FallenCity: Requests.SendFallenCityEnter(instanceId); break;
            case PartyDungeonNo.SecretChamber: Requests.SendSecretChamberEnter(instanceId); break;
        }
    }
}
