namespace Zererizoz.Client;

// Quests, daily content and events.
public partial class Character
{
    public MainQuest MainQuest { get; set; } // none once the story is told
    public MainQuest PrevMainQuest { get; set; }

    /// <summary>For comparisons with the quest that something opens with: whoever has told the story is past all of them.</summary>
    public int MainQuestId => MainQuest?.MainQuestId ?? int.MaxValue;

    public int LastCompletedMainChapterId { get; set; }
    public int OpenedContinentId { get; set; } // the highest one
    public DailyQuest DailyQuest { get; set; }
    public DailyQuest DailyQuestOfLastDate { get; set; }
    public SuppressionQuest SuppressionQuest { get; set; }
    public SuppressionQuest SuppressionQuestOfLastDate { get; set; }

    /// <summary>A new day has begun, and its hunts are still to come.</summary>
    public bool AwaitsHunts { get; set; }

    public bool OpenDailyQuestPopupAuto { get; set; } // a round was just finished; the same for the next
    public bool OpenSupressionQuestPopupAuto { get; set; }

    public bool CompleteAdvanceQuest { get; set; }
    public bool EnterDungeonByAdvanceQuest { get; set; }
    public int ConLoginCount { get; set; }
    public int AccLoginCount { get; set; }
    public DateTime StartCharacterLoginTime { get; set; }
    public float LoginTime { get; set; }
    public bool IsSharingEventReceiver { get; set; }
    public bool IsSharingEventRewarded { get; set; }
    public int EventId { get; set; }
    public int PickEventPoint { get; set; }
    public int PickEventLastRewardedPoint { get; set; }

    /// <summary>Counts the hero's own kill.</summary>
    /// <param name="time">a kill of another day than the quests' doesn't count.</param>
    public void UpdateDailyQuestRound(DateTime time, int monsterId)
    {
        if (time.Date == Date.Date) UpdateDailyQuestRound(monsterId);
    }

    /// <summary>Counts the kill of a party member.</summary>
    public void UpdateDailyQuestRound(int monsterId)
    {
        if (DailyQuest?.CurrentRound?.AddKill(monsterId) == true) OpenDailyQuestPopupAuto = true;
        if (SuppressionQuest?.CurrentRound?.AddKill(monsterId) == true) OpenSupressionQuestPopupAuto = true;
    }
}
