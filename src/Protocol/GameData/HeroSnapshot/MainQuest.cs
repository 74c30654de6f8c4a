namespace Zererizoz.Protocol;

/// <summary>How far the hero is in its chapter.</summary>
public sealed partial class WPDMainQuestComplete : WPDPacketData
{
    public int chapterId;
    public int mainQuestCompletedCount;
}

/// <summary>The main quest that the hero is on.</summary>
public sealed partial class WPDMainQuest : WPDPacketData
{
    public int mainQuestId;
    public int chapterId;
    public bool objectiveCompleted;
    public bool completed;
    public int monsterKilledCount;
    public string name;
    public string nameKey;
    public string targetGuide;
    public string targetGuideKey;
    public string completeGuide;
    public string completeGuideKey;
    public int npcId;
    public int type;
    public int itemId;
    public int itemCount;
    public int monsterId;
    public int monsterCount;
    public int completeNpcId;
    public string completeDialogue;
    public string completeDialogueKey;
    public long exp;
    public int gold;
    public int targetContinentId;
    public double targetXPosition;
    public double targetYPosition;
    public double targetZPosition;
    public double radius;
    public int nextMainQuestId;
    public int holdItemCount;
    public int requiredHeroLevel;
    public int moveType;
}

public sealed partial class WPDMainQuestDialogue : WPDPacketData
{
    public int mainQuestId;
    public int dialogueId;
    public int npcId;
    public string dialogue;
    public string dialogueKey;
}

public sealed partial class WPDMainQuestReward : WPDPacketData
{
    public int mainQuestId;
    public int rewardId;
    public int itemType; // a PDMainQuestReward.kType_…
    public int gearId;
    public int itemId;
    public int count;
    public int gearInstanceId; // a WPDGearInstance
    public int petId;
    public int petInstanceId; // a WPDPetInstance
}

/// <summary>A gear with given values, as a reward gives it.</summary>
public sealed partial class WPDGearInstance : WPDPacketData
{
    public int rewardId;
    public int gearInstanceId;
    public int grade;
    public bool owned;
    public int enchantLevel;
    public int elemental;
    public int elementalLevel;
    public int socketCount;
}

public sealed partial class WPDGearInstanceAttr : WPDPacketData
{
    public int rewardId;
    public int gearInstanceId;
    public int type;
    public int attrId;
    public double value;
}
