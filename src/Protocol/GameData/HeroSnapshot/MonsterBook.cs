namespace Zererizoz.Protocol;

/// <summary>What the hero has learnt of a monster on a continent.</summary>
public sealed partial class WPDAccountHeroMonsterBook : WPDPacketData
{
    public int monsterCharacterId;
    public int continentId;
    public int essenceItemId;
    public int essenceCount;
    public int count;
    public string name;
    public string nameKey;
}

/// <summary>A bonus for the monster's entry in the book of its continent.</summary>
public sealed partial class WPDMonsterBookBuff : WPDPacketData
{
    public int monsterCharacterId;
    public int attrId;
    public double value;
    public int continentId;
}
