namespace Zererizoz.Client;

/// <summary>The quest window: the story, the day's hunts and the season's pass.</summary>
public sealed partial class PopupQuestControl : Behaviour
{
    public readonly Signal<int> SetPopupPageEvent = new();

    public void DisplaySetPage(int type) => NotBuilt();
    public void UpdateDailyQuestDisplay() => NotBuilt();
    public void UpdateDailyQuestRoundStarGradeUpgrade() => NotBuilt();
    public void UpdateDayQuestAllComplete() => NotBuilt();
    public void UpdateDayQuestCompleteReward() => NotBuilt();
    public void UpdateSupressionQuestDisplay() => NotBuilt();
    public void UpdateSuppressionCompleteReward() => NotBuilt();
    public void ResponsePurchaseSpecialPass() => NotBuilt();
}
