namespace Zererizoz.Protocol;

public sealed partial class WPDSystemMessage : WPDPacketData
{
    public int messageId;
    public string description;
    public string descriptionKey;
    public int applyType;
}

/// <summary>A menu that opens with a main quest, and the icon that announces it.</summary>
public sealed partial class WPDMenuActivation : WPDPacketData
{
    public int activationNo; // the client knows 15 daily quest, 16 suppression quest, 32 flying, 35 pet riding
    public int requiredMainQuestId;
    public string title;
    public string titleKey;
    public int iconId;
    public int menuType; // the icon's place: 0 top right, 1 bottom, 2 town menu, 3 top left
    public string description;
    public string descriptionKey;
    public int displayType; // 1 new icon, 2 existing icon, 3 skill icon
}

/// <summary>
/// A line of the growth guide. It rates one side of the hero, by its entryId: 1 gear tier, 2 weapon, 3 armour, 4
/// accessories, 5 attribute enchant, 6 flight, 7 pet, 8 constellation, 9 fame, 10 achievements, 11 monster book, 13
/// ultimate gear, 14 ultimate weapon, 15 ultimate armour, 16 ultimate accessories. 12 is not rated.
/// </summary>
public sealed partial class WPDGrowthEntry : WPDPacketData
{
    public int entryId;
    public bool isAdvancedEntry;
    public string description;
    public string descriptionKey;
}

/// <summary>What a line of the growth guide expects of a hero's level.</summary>
public sealed partial class WPDHeroLevelGrowthEntry : WPDPacketData
{
    public int level;
    public int entryId;
    public int value;
}

public sealed partial class WPDGameTip : WPDPacketData
{
    public int tipNo;
    public string description;
    public string descriptionKey;
    public string imageName;
}

public sealed partial class WPDBanWord : WPDPacketData
{
    public int type; // 1 in names, 2 in chat
    public string word;
}

/// <summary>A hint that appears by itself.</summary>
public sealed partial class WPDHelpEntry : WPDPacketData
{
    public int entryId;
    public int type; // 1 at requiredHeroLevel, 2 during requiredMainQuestId
    public int requiredHeroLevel;
    public int requiredMainQuestId;
    public int displayLimitHeroLevel;
    public int displayLimitMainQuestId;
    public string imageName;
    public string title;
    public string titleKey;
    public string description;
    public string descriptionKey;
}

/// <summary>Advice to a fallen hero of low level.</summary>
public sealed partial class WPDDeadTipLowLevelEntry : WPDPacketData
{
    public int entryId;
    public string name;
    public string nameKey;
    public int minLevel;
    public int maxLevel;
    public int requiredMenuActivationNo;
    public int displaySeq;
    public string iconName;
    public int repeatCount;
}

/// <summary>Advice to a fallen hero of high level: what to improve.</summary>
public sealed partial class WPDDeadTipHighLevelEntry : WPDPacketData
{
    public int entryId;
    public string name;
    public string nameKey;
    public string currentName;
    public string currentNameKey;
    public string recommendName;
    public string recommendNameKey;
}

/// <summary>What the advice expects of a hero's level.</summary>
public sealed partial class WPDHeroLevelDeadTipHighLevelEntry : WPDPacketData
{
    public int level;
    public int entryId;
    public int value; // a gear tier, a fame id or the like, by entry
}
