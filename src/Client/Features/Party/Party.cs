using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The heroes who go with the player's, and he himself.</summary>
public sealed class Party(long instanceId)
{
    public long InstanceId { get; } = instanceId;
    public int LeaderId { get; set; }
    public bool AutoAccept { get; set; } // whoever applies is let in
    public int DistributeType { get; set; }

    /// <summary>In the order in which they came.</summary>
    public List<PartyMember> PartyMemberList { get; } = [];

    public int MemberCount => PartyMemberList.Count;

    /// <summary>The applications that wait for the leader's answer.</summary>
    public List<long> ApplicationList { get; } = [];

    public string DistributeTypeName => Say(DistributeType switch
    {
        LootSharing.ByChance => "A17_BTN_006", LootSharing.ByDice => "A17_BTN_007", _ => "A17_BTN_005",
    });

    public void Change(bool autoAccept, int distributeType) => (AutoAccept, DistributeType) = (autoAccept, distributeType);

    public bool IsLeader(int accountHeroId) => accountHeroId == LeaderId;

    public PartyMember GetPartyMember(int accountHeroId) => PartyMemberList.Find(member => member.AccountHeroId == accountHeroId);

    public void ChangePartyMaster(int accountHeroId) => LeaderId = accountHeroId;

    public void RemovePartyMember(int accountHeroId) => PartyMemberList.Remove(GetPartyMember(accountHeroId));

    // --- Called by name only ---

    public string LeaderName => GetPartyMember(LeaderId)?.Name;
}

public sealed class PartyMember(PDPartyMember member)
{
    public int AccountHeroId { get; } = member.id;
    public string Name { get; } = member.name;
    public int CharacterId { get; } = member.heroId; // the class
    public int FaceId { get; } = member.faceId;
    public int Level { get; } = member.level;
    public int Tradition { get; } = member.tradition;
    public int BattlePower { get; } = member.battlePower;
    public int LocationId { get; } = member.locationId;
    public int TotalLevel => Levels.Total(Level, Tradition);

    /// <summary>He is where the player's hero is. Only then his position means anything.</summary>
    public bool IsSamePlace { get; set; } = member.isSamePlace;

    public Vector3 position { get; private set; } = member.position;

    public void SetPosition(PDVector3 pdVector3) => position = pdVector3;
}

// --- Called by name only ---

/// <summary>A member wherever he is.</summary>
public sealed class FieldParty(int accountid, int battlepower, int characterid, int faceid, int level, string name, int locationid, int tradition)
{
    public FieldParty(PDAccountHeroSimple hero)
        : this(hero.id, hero.battlePower, hero.heroId, hero.faceId, hero.level, hero.name, hero.locationId, hero.tradition) { }

    public FieldParty(PDPartyMember member)
        : this(member.id, member.battlePower, member.heroId, member.faceId, member.level, member.name, member.locationId, member.tradition) { }

    public int AccountHeroId { get; } = accountid;
    public int BattlePower { get; } = battlepower;
    public int CharacterId { get; } = characterid; // the class
    public int FaceId { get; } = faceid;
    public int Level { get; } = level;
    public string Name { get; } = name;
    public int LocationId { get; } = locationid;
    public int Tradition { get; } = tradition;
    public int TotalLevel => Levels.Total(Level, Tradition);
}
