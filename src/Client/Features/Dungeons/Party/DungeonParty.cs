namespace Zererizoz.Client;

/// <summary>A dungeon that is played by a party, which gathers in the dungeon window.</summary>
public interface IPartyDungeon
{
    string Name { get; }
    string CardPicture { get; }
    List<AvailableReward> Rewards { get; }
    int RequiredMainQuestId { get; }
    int RequiredMountTier { get; }

    /// <summary>With which a run begins.</summary>
    string SceneName { get; }

    /// <summary>The open parties as they were listed last, and the hero's own.</summary>
    List<DungeonParty> DungeonPartyList { get; }
}

/// <summary>A party that looks for members. Only of the hero's own they are known, the master first.</summary>
public sealed class DungeonParty(long instanceId, int masterId, string masterName, int requiredBattlePower, int memberCount)
{
    public const int MemberMaxCount = 5;

    public long InstanceId => instanceId;
    public int MasterId { get; private set; } = masterId;
    public string MasterName { get; private set; } = masterName;
    public int RequiredBattlePower => requiredBattlePower;

    /// <summary>As it was listed last.</summary>
    public int MemberCount => memberCount;

    public List<PDAccountHero> MemberList { get; } = [];

    /// <returns>null if the hero is in no party of that dungeon.</returns>
    public static DungeonParty OwnIn(IPartyDungeon dungeon) => dungeon.DungeonPartyList.Find(party => party.InstanceId == Hero.InDungeonInfo.PartyInstanceId);

    /// <returns>null if he is no member.</returns>
    public PDAccountHero Member(int id) => MemberList.Find(member => member.accountHeroId == id);

    public void SetMasterId(int id) => (MasterId, MasterName) = (id, Member(id)?.name ?? MasterName);

    public void MoveToFront(int id)
    {
        if (Member(id) is { } member && MemberList.Remove(member)) MemberList.Insert(0, member);
    }
}
