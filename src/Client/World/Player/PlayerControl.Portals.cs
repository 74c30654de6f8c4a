namespace Zererizoz.Client;

// What the hero meets on his way: portals, and people who want to talk.
public partial class PlayerControl
{
    NPCControl nearbyPerson;

    protected override void TouchBegan(Collider other)
    {
        switch (other.Object.Tag)
        {
            case "NpcTalk" when other.Object.GetInParents<NPCControl>() is { QuestComplete: true } npc: MeetNpc(npc); break;
            case "Portal" when CanPass: InGameController.Inst.TouchPortal(this, other); break;
            case "AirPortal" when CanPass: Run(EnterAirPortal, other); break;
        }
    }

    /// <summary>While one portal is being passed, another one must wait.</summary>
    bool CanPass => !Doing.IsDead && !Doing.Has(Underway.Portal);

    protected override void TouchEnded(Collider other)
    {
        if (other.Object.Tag == "NpcTalk") MeetNpc(null);
    }

    // --- People ---

    /// <summary>The big button talks to whoever is near.</summary>
    void MeetNpc(NPCControl npc)
    {
        const int Nobody = 1, Somebody = 2;

        nearbyPerson = npc;
        Ui.HudMenus.SetActionButton(npc == null ? Nobody : Somebody);
    }

    public void OnNpcTalk()
    {
        if (nearbyPerson != null) nearbyPerson.OpenNpcPopup();
    }

    // --- The way to another continent ---

    /// <returns>the portal that leads towards a continent; null if none does.</returns>
    internal SceneObject FindGate(int continentId)
    {
        if (Config.ContinentList.Find(Hero.ContinentId) is not { } here) return null;
        if (here.PortalList.Count == 1) return SceneObject.Tagged("Portal").FirstOrDefault();
        var gate = GateTo(NextContinent(here.ContinentId, continentId, Whereabouts.ByServer));
        return gate == null ? GateTo(0) : gate;
    }

    /// <summary>From the town lead the ways 1, 2-3, 4-5 and 8-6-7-9-10.</summary>
    internal static int NextContinent(int from, int to, PlayerLocation location) => (from, to) switch
    {
        (_, < 0 or > 10) => to,
        (<= 5, 3 or 5) when location == PlayerLocation.Town => to - 1,
        (0, >= 6) => 8,
        (6, <= 5 or 8) => 8,
        (6, _) => 7,
        (7, >= 9) => 9,
        (7, _) => 6,
        (8, <= 5) => 0,
        (8, _) => 6,
        (9, 10) => 10,
        (9, _) => 7,
        (10, _) => 9,
        _ => to,
    };

    SceneObject GateTo(int continentId)
    {
        var beyond = Config.ContinentList.Find(continentId)?.PortalList ?? [];
        var gates = from portal in Config.ContinentList.Get(Hero.ContinentId).PortalList
                    where beyond.Exists(other => other.PotalId == portal.LinkedPotalId)
                    from gate in SceneObject.Tagged("Portal")
                    where IdOf(gate) == portal.PotalId
                    select gate;
        return gates.FirstOrDefault();
    }

    /// <summary>The hero stands in a portal. Who has come down there hasn't walked into it.</summary>
    internal Progress Pass(SceneObject gate)
    {
        if (CanPass) InGameController.Inst.TouchPortal(this, gate.Get<Collider>());
        return Progress.UnderWay;
    }

    /// <summary>"Portal:7" is portal 7; a name without a number is none's.</summary>
    static int IdOf(SceneObject gate) => gate.Name.Split(':') is [_, var number, ..] && int.TryParse(number, out int id) ? id : -1;

    // --- Portals on the ground ---

    public void EnterGroundPortal(Collider gate)
    {
        if (IsOnFoot()) Run(Enter(gate, PassPortal));
    }

    public void EnterDungeonPortal(Collider gate)
    {
        if (IsOnFoot()) Run(Enter(gate, PassChamberPortal));
    }

    bool IsOnFoot()
    {
        if (Hero.IsFlying) Log.Info("비행중에는 입장할 수 없습니다.");
        return !Hero.IsFlying;
    }

    IEnumerator<Wait> Enter(Collider gate, Action<int> pass)
    {
        Doing = Doing.With(Underway.Portal, true);
        yield return Wait.Frame;
        Ui.PlaySound("PORTAL");
        pass(IdOf(gate.Object));
        Doing = Doing.With(Underway.Portal, false);
    }

    void PassPortal(int portalId)
    {
        if (FindPortal(portalId) is not { } portal) return;
        if (portal.LinkedPotalId == 0)
        {
            Ui.OpenDungeonPopup();
            return;
        }
        if (FindPortal(portal.LinkedPotalId) is not { } destination) return;
        int chapter = Config.ContinentList.Get(destination.ContinentId).EnterRequiredMainChapterId;
        if (Hero.LastCompletedMainChapterId < chapter)
        {
            Tell(Say("A02_TXT_050", chapter));
            if (IsBoundElsewhere) StopAuto(false); // he would run against it for ever
            return;
        }
        Ui.TargetPanels.CloseAll();
        Ui.Run(Ui.SceneChanger.LoadScene, FieldScene.Of(destination.ContinentId));
    }

    void PassChamberPortal(int portalId)
    {
        Ui.TargetPanels.CloseAll();
        SecretChamberController.Inst?.SendSecretChamberPortalEnter(portalId);
    }

    void Tell(string text) => Ui.OnDisplayMessage(text);

    static Portal FindPortal(int portalId) =>
        Config.ContinentList.SelectMany(continent => continent.PortalList).FirstOrDefault(portal => portal.PotalId == portalId);

    // --- Missions behind air portals ---

    /// <summary>A mission behind an air portal.</summary>
    /// <param name="targetContinentId">what a main quest names that leads there.</param>
    public readonly record struct LinkedPlaceEntranceInfo(int targetContinentId, FlightMission flightMission);

    /// <summary>By the place's number.</summary>
    public readonly Dictionary<int, LinkedPlaceEntranceInfo> MissionsBehindPortals = Config.FlightMissions
        .Where(mission => mission.PlaceId != 0 && mission.QuestWay != 0)
        .ToDictionary(mission => mission.PlaceId, mission => new LinkedPlaceEntranceInfo((int)mission.QuestWay, mission));

    /// <summary>The hero hovers below the gate of a mission. If he was there before, he hasn't flown into it.</summary>
    void EnterAbove() => Later(Wait.Seconds(kWaitQuestTime), () =>
    {
        ForgetQuests();
        var gate = SceneObject.Tagged("AirPortal").MinBy(gate => gate.Position.SquaredAcross(Position));
        if (gate != null && CanPass && gate.Position.SquaredAcross(Position) < ArrivesWithin * ArrivesWithin) Run(EnterAirPortal, gate.Get<Collider>());
    });

    public IEnumerator<Wait> EnterAirPortal(Collider gate)
    {
        if (!Hero.IsFlying && !IsFlyingSequence)
        {
            Log.Info("비행중일 때에만 입장할 수 있습니다.");
            yield break;
        }
        while (!Hero.IsFlying) yield return Wait.Frame;
        if (Config.LinkPlaceList.Find(IdOf(gate.Object))?.ContinentId == Hero.ContinentId) Run(Enter(gate, PassAirPortal));
    }

    /// <summary>The mission that the main quest asks for is open at any time.</summary>
    void PassAirPortal(int placeId)
    {
        if (MissionsBehindPortals.GetValueOrDefault(placeId) is not (var target, { } mission)) return;
        bool isAskedFor = Hero.MainQuest is { ObjectiveCompleted: false } quest && quest.TargetContinentId == target;
        if (isAskedFor || mission.IsEnterAdmitted) EnterAirMission(placeId);
        else HandleAirPortalRejectMessage(mission.ConditionsOfAdmission, mission.RequiredMainQuestId);
    }

    public void EnterAirMission(int placeId)
    {
        if (figure.IsInFlyingLiftSequence && Hero.IsFlying) figure.EndFlyingLiftSequence(true, true);
        StopAuto(false); // here his way ends: inside he would look for it still, and not fight
        if (MissionsBehindPortals.TryGetValue(placeId, out var place)) place.flightMission.Enter();
        Doing = Doing.With(Underway.Portal, false);
    }

    public void HandleAirPortalRejectMessage(FlightMissionConditions conditions, int requiredMainQuestId)
    {
        if (!conditions.HasFlag(FlightMissionConditions.MainQuest)) Tell(Say("A10_TXT_152", requiredMainQuestId));
        else if (!conditions.HasFlag(FlightMissionConditions.Time)) Tell(Config.Dic["A10_TXT_033"]);
    }

    /// <summary>For a hero who was called to a mission from a place that he had to leave first.</summary>
    public void EnterDungeonEndLoadingScene(int placeId)
    {
        Hero.PlaceId = 0;
        if (Config.MissionAt(placeId) is not { } mission || !Exists(mission.SceneToEnter)) return;
        if (!mission.IsEnterAdmitted)
        {
            Tell(Config.Dic["A28_TXT_900"]);
            return;
        }
        Hero.Errand = Hero.Errand with { Travel = Travel.Carriage };
        LoadMode(mission.SceneToEnter);
    }

    // --- Called by name only ---

    public void MoveFlyDungeon(int placeId)
    {
        if (PlaceOf(placeId) is not { } place) return;
        Hero.ForceMovePlaceId = placeId;
        AutoMoveTarget(place.ContinentId, place.Place, place.Within, place.TakesOff);
    }
}
