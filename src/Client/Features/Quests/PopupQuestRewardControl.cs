namespace Zererizoz.Client;

/// <summary>The end of a main quest: a last word from the one who waited for it, and what it brings.</summary>
public sealed partial class PopupQuestRewardControl : Behaviour
{
    const string Gears = "gui_equipments";

    public readonly Signal<string> PlaySound = new();

    [Child("PopupBackground/ImageTitle/Text")] Text questName;
    [Child("PopupBackground/ImageNpc")] Image portrait;
    [Child("PopupBackground/ImageQuestResult/TextNpcScript")] Text npcName;
    [Child("PopupBackground/ImageQuestResult/TextNpcScript/Text")] Text words;
    [Child("PopupBackground/ImageQuestReward/ImageExp/Text")] Text exp;
    [Child("PopupBackground/ImageQuestReward/ImageGold/Text")] Text gold;
    [Child("PopupBackground/ImageQuestReward/ImageItemList/List")] SceneObject slots;
    [Child("PopupBackground/ButtonGetReward")] Button take;
    [Child("PopupBackground/ButtonGetReward/Image")] SceneObject locked;
    [Child("PopupBackground/ButtonClose")] Button close;

    public string clickedNpcName { get; private set; }

    protected override void Wake()
    {
        var hero = Config.SelectedPlayCharacter;
        var quest = hero.MainQuest;
        (questName.Content, words.Content) = (quest.Name, quest.CompleteDialogue);
        (npcName.Content, portrait.Sprite) = Speaker.Of(quest.CompleteNpcId);
        (exp.Content, gold.Content) = ($"{quest.Exp:#,##0}", $"{quest.Gold:#,##0}");
        take.IsInteractable = hero.TotalLevel >= quest.RequiredHeroLevel;
        locked.Active = !take.IsInteractable;
        foreach (var (reward, slot) in quest.MainQuestRewardList.Where(reward => reward.IsFor(hero)).Zip(slots.Children)) Show(reward, slot);
        take.Clicked.On(this, OnGetQuestReward);
        close.Clicked.On(this, () => OnPlaySound("BTN"));
        close.Clicked.On(this, CloseQuestReward);
    }

    public void SetNpcName(string npcName) => clickedNpcName = npcName;
    public void OnPlaySound(string sSnd) => PlaySound.Raise(sSnd);

    public void OnGetQuestReward()
    {
        GameUI.Inst.OnQuestComplete();
        if (GameUI.HasHero(out var control)) control.StartAutoQuest();
        OnPlaySound("GET_POST");
        GameUI.Inst.CloseQuestRewardPopup();
    }

    /// <summary>Not now: the hero stops, or he would ask again at once.</summary>
    public void CloseQuestReward()
    {
        GameUI.Inst.CloseQuestRewardPopup();
        if (GameUI.HasHero(out var control)) control.StopAuto(false);
    }

    void Show(MainQuestReward reward, SceneObject slot)
    {
        bool isGear = reward.ItemType == MainQuestReward.Gear;
        (string bundle, string picture, int? grade, int id) = reward.ItemType switch
        {
            MainQuestReward.Gear => (Gears, $"eqmt_{reward.GearId}", reward.GearInstance?.Grade, reward.GearId),
            MainQuestReward.Item => ("gui_items", $"item_{reward.ItemId}", null, reward.ItemId),
            MainQuestReward.Pet => ("gui_pet", $"img_pet_{reward.PetId}", Config.PetList.Find(reward.PetId)?.PetPhase.PhaseId + 1, reward.PetId),
            _ => (Gears, "mount_01", null, 0),
        };
        slot.Active = true;
        slot.Find<Image>("ImageItem").Sprite = Config.LoadBundleAsset<Sprite>(bundle, picture);
        if (grade != null) slot.Find<Image>("ImageFrame").Sprite = Config.LoadBundleAsset<Sprite>(Gears, $"grd_{grade:00}");
        slot.Find("ImageBelong").Active = !isGear || reward.GearInstance is { Owned: true };
        if (!isGear && reward.Count > 0) slot.Find<Text>("TextCount").Content = $"{reward.Count}";
        if (reward.ItemType == MainQuestReward.Mount) return;
        var pet = reward.ItemType == MainQuestReward.Pet ? reward.PetInstance : null;
        slot.Get<Button>().Clicked.On(this, () => GameUI.Inst.OpenQuestEqmtInfoPopup(id, reward.Count, isGear ? reward.GearInstance : null, pet));
    }
}
