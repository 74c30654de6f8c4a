namespace Zererizoz.Client;

// Quests, daily content and events.
public partial class Character
{
    public MainQuest MainQuest { get; set; }
    public MainQuest PrevMainQuest { get; set; }
    public int LastCompletedMainChapterId { get; set; }
    public int OpenedContinentId { get; set; }
    public DailyQuest DailyQuest { get; set; }
    public DailyQuest DailyQuestOfLastDate { get; set; }
    public SuppressionQuest SuppressionQuest { get; set; }
    public SuppressionQuest SuppressionQuestOfLastDate { get; set; }
    public bool OpenDailyQuestPopupAuto { get; set; }
    public bool OpenSupressionQuestPopupAuto { get; set; }
    public DateTime Date { get; set; }
    public string TaskOpenTimeString { get; set; }
    public DateTime? TaskOpenTime { get; set; }
    public bool CompleteAdvanceQuest { get; set; }
    public bool EnterDungeonByAdvanceQuest { get; set; }
    public int ConLoginCount { get; set; }
    public int AccLoginCount { get; set; }
    public DateTime StartCharacterLoginTime { get; set; }
    public float LoginTime { get; set; }
    public int dailyMonsterKillCount { get; set; }
    public bool IsSharingEventReceiver { get; set; }
    public bool IsSharingEventRewarded { get; set; }
    public int EventId { get; set; }
    public int PickEventPoint { get; set; }
    public int PickEventLastRewardedPoint { get; set; }
    public string FreeItemPickTime { get; set; }
    public string FreePetPickTime { get; set; }
    public float FreeItemPickDuration { get; set; }
    public float FreeItemPickStartTime { get; set; }
    public float FreePetPickDuration { get; set; }
    public float FreePetPickStartTime { get; set; }
    public bool IsTraining { get; set; }
    public int TrainingTime { get; set; }
    public float StartTrainingTime { get; set; }
}
