/*
 * Reacts to what the hero touches. A portal's collider starts a routine that looks up the portal
 * and its linked partner and then loads the partner's continent, while m_bEntering keeps a second
 * portal from starting meanwhile. An npc with a completed quest is remembered in m_npcControl, for
 * the action button to talk to. A table ties the places behind air portals to their missions, and
 * the calls for air travel go to NotBuilt.
 */
namespace Zererizoz.Client;

// What the hero meets on his way: portals, and people who want to talk.
public partial class PlayerControl
{
    public bool m_bEntering; // a portal is being passed; another one must wait
    /// <summary>
    /// Null while nobody is near to talk to.
    /// </summary>
    NPCControl m_npcControl;

    protected override void TouchBegan(Collider other)
    {
        switch (other.Object.Tag)
        {
            // An npc whose quest isn't complete matches no case, so the button stays as it is.
            case "NpcTalk" when other.Object.GetInParents<NPCControl>() is { QuestComplete: true } npc: MeetNpc(npc); break;
            // Must stand before the general portal case, which would otherwise catch the secret
            // chamber's portal as well.
            case "Portal" when !m_bIsDead && !m_bEntering && m_location == PlayerLocation.SecretChamber: EnterDungeonPortal(); break;
            case "Portal" when !m_bIsDead && !m_bEntering: Run(EnterGroundPortal, other); break;
            case "AirPortal" when !m_bIsDead && !m_bEntering: EnterAirPortal(); break;
        }
    }

    protected override void TouchEnded(Collider other)
    {
        if (other.Object.Tag == "NpcTalk") MeetNpc(null);
    }

    // --- People ---

    /// <summary>The big button talks to whoever is near.</summary>
    void MeetNpc(NPCControl npc)
    {
        const int Nobody = 1, Somebody = 2;

        m_npcControl = npc;
        m_gameUI.SetActionButton(npc == null ? Nobody : Somebody);
    }

    /// <summary>
    /// Does nothing if the npc has been left since the button changed.
    /// </summary>
    public void OnNpcTalk()
    {
        if (m_npcControl != null) m_npcControl.OpenNpcPopup();
    }

    // --- Portals on the ground ---

    public IEnumerator<Wait> EnterGroundPortal(Collider col)
    {
        // Both refusals come before m_bEntering is set, so they leave the other portals usable.
        if (m_location == PlayerLocation.GoldDungeon) yield break;
        if (m_character.IsFlying)
        {
            Log.Info("비행중에는 입장할 수 없습니다.");
            yield break;
        }
        // Set before the first wait, so that a touch during that frame can't start a second
        // passage.
        m_bEntering = true;
        yield return Wait.Frame;
        m_gameUI.PlaySound("PORTAL");
        // The collider's name must carry the portal's number after its first colon: a name ending
        // in ":12" gives 12.
        PassPortal(int.Parse(col.Name.Split(':')[1]));
        m_bEntering = false;
    }

    /// <summary>
    /// An unknown portal or partner ends the passage silently.
    /// </summary>
    void PassPortal(int portalId)
    {
        if (FindPortal(portalId) is not { } portal) return;
        // 0 means that the portal has no partner and opens the choice of dungeons instead.
        if (portal.LinkedPotalId == 0)
        {
            m_gameUI.OpenDungeonPopup();
            return;
        }
        if (FindPortal(portal.LinkedPotalId) is not { } destination) return;
        int chapter = Config.ContinentList.Get(destination.ContinentId).EnterRequiredMainChapterId;
        // The chapter itself must be completed: if the destination requires 3, a hero who has
        // completed 2 gets the message and one who has completed 3 passes.
        if (m_character.LastCompletedMainChapterId < chapter)
        {
            m_gameUI.DisplayToastMessage(string.Format(Config.Dic["A02_TXT_050"], chapter), ToastType.Normal, GameUI.ToastPosition.Center);
            return;
        }
        m_gameUI.CloseTargetInfo();
        m_gameUI.CloseTargetPlayerInfo();
        m_gameUI.Run(m_gameUI.LoadScene, FieldScene.Of(destination.ContinentId));
    }

    /// <summary>
    /// Searches the portals of all continents, since a partner usually lies on another one, and
    /// gives null for an unknown number.
    /// </summary>
    static Portal FindPortal(int portalId) =>
        Config.ContinentList.SelectMany(continent => continent.PortalList).FirstOrDefault(portal => portal.PotalId == portalId);

    // --- Missions behind air portals ---

    /// <summary>A mission behind an air portal.</summary>
    /// <param name="targetContinentId">what a main quest names that leads there.</param>
    public readonly record struct LinkedPlaceEntranceInfo(int targetContinentId, FlightMission flightMission);

    /// <summary>By the place's number.</summary>
    public readonly Dictionary<int, LinkedPlaceEntranceInfo> m_linkedPlaceInfoDic = new()
    {
        [1] = new(-7, Config.DararTomb),
        [2] = new(-8, Config.TradeShip),
        [3] = new(-9, Config.BossAnnihilation),
        [4] = new(-10, Config.Arena),
    };

    public void EnterAirMission(int placeId) => NotBuilt();
    public void EnterAirPortal() => NotBuilt();
    public void EnterDungeonPortal() => NotBuilt();
    public void HandleAirPortalRejectMessage(int conditions, int requiredMainQuestId) => NotBuilt();
    public void LandingToPortal(bool bFlying) => NotBuilt();
    public void MoveFlyDungeon(int nPlaceId) => NotBuilt();
    public void SetDestinationContinentPortal(int nContinentId) => NotBuilt();
    public void StartFlyCasting() => NotBuilt();
    public void UpdateFlyCasting() => NotBuilt();
}
