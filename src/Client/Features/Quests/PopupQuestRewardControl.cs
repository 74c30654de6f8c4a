namespace Zererizoz.Client;

/// <summary>The end of a main quest: a last word from the one who waited for it, and what it brings.</summary>
public sealed partial class PopupQuestRewardControl : Behaviour
{
    [Child("PopupBackground/ImageTitle/Text")] Text questName;
    [Child("PopupBackground/ImageNpc")] Image portrait;
    [Child("PopupBackground/ImageQuestResult/TextNpcScript")] Text npcName;
    [Child("PopupBackground/ImageQuestResult/TextNpcScript/Text")] Text words;
    [Child("PopupBackground/ImageQuestReward/ImageExp/Text")] Text exp;
    [Child("PopupBackground/ImageQuestReward/ImageGold/Text")] Text gold;
    [Child("PopupBackground/ImageQuestReward/ImageItemList/List")] Rows rewards;
    [Child("PopupBackground/ButtonGetReward")] Button take;
    [Child("PopupBackground/ButtonGetReward/Image")] SceneObject locked;
    [Child("PopupBackground/ButtonClose")] Button close;

    public string clickedNpcName { get; private set; }

    protected override void Wake()
    {
        var quest = Hero.MainQuest;
        (questName.Content, words.Content) = (quest.Name, quest.CompleteDialogue);
        (npcName.Content, portrait.Sprite) = Speaker.Of(quest.CompleteNpcId);
        (exp.Content, gold.Content) = ($"{quest.Exp:n0}", $"{quest.Gold:n0}");
        take.IsInteractable = Hero.TotalLevel >= quest.RequiredHeroLevel;
        locked.Active = !take.IsInteractable;
        rewards.Show<ThingCell, MainQuestReward>(quest.MainQuestRewardList.Where(reward => reward.IsFor(Hero)), QuestRewards.Show);
        take.Clicked.On(this, OnGetQuestReward);
        close.Clicked.On(this, CloseQuestReward);
    }

    public void SetNpcName(string npcName) => clickedNpcName = npcName;

    public void OnGetQuestReward()
    {
        Ui.HandIn.SendCompleteMainQuest();
        if (GameUI.HasHero(out var control)) control.StartAutoQuest();
        Ui.PlaySound("GET_POST");
        Ui.CloseQuestRewardPopup();
    }

    /// <summary>Not now: the hero stops, or he would ask again at once.</summary>
    public void CloseQuestReward()
    {
        Ui.CloseQuestRewardPopup();
        if (GameUI.HasHero(out var control)) control.StopAuto(false);
    }
}
