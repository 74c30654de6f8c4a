namespace Zererizoz.Protocol;

public sealed partial class PDStoryDungeonPlayCount : PDPacketData
{
    public int storyDungeonId;
    public int count;
}

/// <summary>Whom the party escorts.</summary>
public sealed partial class PDCursedDockNpcInstance : PDPacketData
{
    public int hp;
    public PDVector3 position;
    public float rotationY;
}

public sealed partial class PDSecretChamberPortalInstance : PDPacketData
{
    public int floor;
    public int portalId;
    public int linkedFloor;
}

public sealed partial class PDRedevevMineMineralInstance : PDPacketData
{
    public long instanceId;
    public int arrangeId; // WPDRedevevMineMineralArrange
}

/// <summary>What one hero has done to the boss.</summary>
public sealed partial class PDMonsterDamage : PDPacketData
{
    public int accountHeroId;
    public string name;
    public int damage;
    public DateTime updateTime; // when the hero last struck
}

public sealed partial class PDBossAnnihilationMonsterPartyDamage : PDPacketData
{
    public long partyInstanceId;
    public int partyDamage;
    public DateTime updateTime; // when it last struck
}
