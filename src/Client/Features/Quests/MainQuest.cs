namespace Zererizoz.Client;

/// <summary>The hero's quest of the main story. Kills and held items are counted here, the rest by the server.</summary>
public partial class MainQuest(WPDMainQuest row)
{
    /// <summary>The quest in which the hero rides the pet that the one before has brought him.</summary>
    public const int AfterFirstPet = 13;

    /// <summary>The quest in which he draws for the first time.</summary>
    public const int FirstDraw = 72;

    string targetGuide = Config.Dic[row.targetGuideKey], completeGuide = Config.Dic[row.completeGuideKey];

    public int MainQuestId { get; } = row.mainQuestId;
    public int ChapterId { get; } = row.chapterId;
    public bool ObjectiveCompleted { get; set; } = row.objectiveCompleted;
    public bool Completed { get; set; } = row.completed;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string TargetGuide => Guide(targetGuide); // may hold {0} and {1} for progress and goal
    public string TargetGuideKey { get; } = row.targetGuideKey;
    public string CompleteGuide => Guide(completeGuide);
    public string CompleteGuideKey { get; } = row.completeGuideKey;
    public int NpcId { get; } = row.npcId; // who gives it
    public int Type { get; } = row.type;
    public QuestKind Kind => (QuestKind)Type;
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
    public int MonsterId { get; } = row.monsterId;
    public int MonsterCount { get; } = row.monsterCount;
    public int CompleteNpcId { get; } = row.completeNpcId; // who takes it
    public string CompleteDialogue { get; } = Config.Dic[row.completeDialogueKey];
    public string CompleteDialogueKey { get; } = row.completeDialogueKey;
    public long Exp { get; } = row.exp;
    public int Gold { get; } = row.gold;
    public int TargetContinentId { get; } = row.targetContinentId; // or a QuestWay
    public QuestWay Way => (QuestWay)TargetContinentId;
    public float TargetXPosition { get; } = (float)row.targetXPosition;
    public float TargetYPosition { get; } = (float)row.targetYPosition;
    public float TargetZPosition { get; } = (float)row.targetZPosition;
    public float Radius { get; } = (float)row.radius; // about the target
    public int NextMainQuestId { get; } = row.nextMainQuestId;
    public int RequiredHeroLevel { get; } = row.requiredHeroLevel; // total level; below it nothing counts
    public int MoveType { get; } = row.moveType;
    public int MonsterKilledCount { get; private set; } = row.monsterKilledCount;
    public int HoldItemCount { get; private set; } = row.holdItemCount;
    public List<MainQuestDialogue> MainQuestDialogueList { get; } = [];
    public List<MainQuestReward> MainQuestRewardList { get; } = [];

    /// <summary>The player has heard what his own hand can do on this hunt.</summary>
    public bool IsHandTold { get; set; }

    /// <summary>What is counted here has changed.</summary>
    public event Action UpdateMainQuest;

    /// <summary>Null where nothing is counted.</summary>
    public (int Count, int Goal)? Progress => Kind switch
    {
        QuestKind.Kill => (MonsterKilledCount, MonsterCount),
        QuestKind.Gather => (HoldItemCount, ItemCount),
        _ => null,
    };

    /// <summary>The hero has done what it asks for.</summary>
    public bool IsMet => Progress is var (count, goal) ? count >= goal
        : Kind == QuestKind.Talk || (Kind is QuestKind.Deed or QuestKind.DeedAlone or QuestKind.Mode && ObjectiveCompleted);

    /// <summary>A talk that the server counts as done has been handed in already.</summary>
    public bool CanBeHandedIn => IsMet && !(Kind == QuestKind.Talk && ObjectiveCompleted);

    /// <summary>The hero has reached its level. Before that, nothing that he does counts for it.</summary>
    public bool Counts => Hero.TotalLevel >= RequiredHeroLevel;

    public void UpdateQuestMonster(int monsterId)
    {
        if (!Counts || Kind != QuestKind.Kill || monsterId != MonsterId || MonsterKilledCount >= MonsterCount) return;
        MonsterKilledCount++;
        UpdateMainQuest?.Invoke();
    }

    /// <param name="count">how many the hero holds now. Once there were enough, it doesn't matter any more.</param>
    public void UpdateQuestItem(int itemId, int count)
    {
        if (!Counts || Kind != QuestKind.Gather || itemId != ItemId || HoldItemCount >= ItemCount) return;
        HoldItemCount = Math.Min(count, ItemCount);
        UpdateMainQuest?.Invoke();
    }

    /// <returns>where that person stands, or none.</returns>
    public static Continent GetContinentByCompleteNpcId(int npcId) =>
        Config.ContinentList.Find(continent => continent.NpcList.Exists(npc => npc.NpcId == npcId));

    string Guide(string text)
    {
        if (!Counts) text += $" ({Say("A01_TXT_038", RequiredHeroLevel)})";
        return $"<color=#FFFFFF>{text}</color>";
    }
}

public partial class MainQuestDialogue(WPDMainQuestDialogue row)
{
    public int MainQuestId { get; } = row.mainQuestId;
    public int DialogueId { get; } = row.dialogueId;
    public int NpcId { get; } = row.npcId; // who speaks
    public string Dialogue { get; } = Config.Dic[row.dialogueKey];
    public string DialogueKey { get; } = row.dialogueKey;
}

public partial class MainQuestReward(WPDMainQuestReward row, GearInstance gearInstance)
{
    public int MainQuestId { get; } = row.mainQuestId;
    public int RewardId { get; } = row.rewardId;
    public int ItemType { get; } = row.itemType; // a PDMainQuestReward.kType_…
    public int GearId { get; } = row.gearId;
    public int ItemId { get; } = row.itemId;
    public int Count { get; } = row.count;
    public int PetId { get; } = row.petId;
    public int PetInstanceId { get; } = row.petInstanceId;
    public GearInstance GearInstance { get; } = gearInstance;
    public PetInstance PetInstance { get; } = row.petInstanceId < 1 ? null : Config.PetInstanceList.Find(row.petInstanceId);

    /// <summary>A quest names gear for every class. Each hero gets his own, and that of class 0.</summary>
    public bool IsFor(Character hero) => ItemType is PDMainQuestReward.kType_Item or PDMainQuestReward.kType_Mount or PDMainQuestReward.kType_Pet
        || (ItemType == PDMainQuestReward.kType_Gear && Config.GearList.Find(GearId) is { } gear
            && (gear.CharacterId == 0 || gear.CharacterId == (gear.IsUltimateGear ? hero.CharacterId : hero.ParentHeroId)));
}

public partial class MainQuestAdjustToken(WPDMainQuestAdjustToken row)
{
    public int MainQuestId { get; } = row.mainQuestId;
    public string Token { get; } = row.token;
}
