namespace Zererizoz.Client;

/// <summary>
/// Two potions at hand: one that the player drinks, and one that the server gives the hero in need.
/// Holding the button shows which there are to choose from.
/// </summary>
public sealed partial class PotionSlots : HudBehaviour
{
    [Child("Canvas/PanelPotion")] SceneObject potionPanel;
    [Child("Canvas/PanelMenuRight/ButtonPotion")] SceneObject manualPotion;
    [Child("Canvas/PanelMenuRight/ButtonPotion/CoolTime")] Image manualCoolTime;
    [Child("Canvas/PanelMenuRight/ButtonPotion/CoolTime/TextCount")] Text manualCoolTimeText;
    [Child("Canvas/PanelMenuRight/ToggleAutoPotion")] Toggle autoPotion;
    [Child("Canvas/PanelMenuRight/ToggleAutoPotion/CoolTime")] Image autoCoolTime;
    [Child("Canvas/PanelMenuRight/ToggleAutoPotion/CoolTime/TextCount")] Text autoCoolTimeText;
    [Child("Canvas/PanelPotion/Background/ScrollView/Viewport/Content")] SceneObject potionList;
    [Child("Canvas/PanelPotion/Background/ScrollView/TextNoPotion")] SceneObject noPotion;

    /// <summary>The player holds the potion's button.</summary>
    bool isHeld;

    protected override void Wake()
    {
        manualPotion.Get<Button>().Clicked.On(this, DrinkByHand);
        // What it shows follows the potion in use; the player opens it by holding.
        autoPotion.Enabled = false;
    }

    // --- The two slots ---

    public void CoolPotions()
    {
        var constants = Config.GameConfig;
        Requests.HpPotionTimer = CoolPotion(Requests.HpPotionTimer, constants.ManualHpPotionCoolTime, manualCoolTime, manualCoolTimeText);
        if (Ui.CharacterPopup != null) Ui.CharacterPopup.HpCoolTime = Requests.HpPotionTimer;
        Requests.AutomaticHpPotionTimer = CoolPotion(Requests.AutomaticHpPotionTimer, constants.AutomaticHpPotionCoolTime, autoCoolTime, autoCoolTimeText);
    }

    /// <returns>the seconds left; -1 when it can be used.</returns>
    static float CoolPotion(float timer, float coolTime, Image cover, Text text)
    {
        timer -= Clock.RealFrameLength;
        if (timer < 0) timer = -1;
        Cover(cover, text, (int)timer, Math.Max(timer, 0) / coolTime);
        return timer;
    }

    /// <summary>Shows both potions and how many there are.</summary>
    public void SetHpPotionSlot(int automaticHpPotionId, int manualHpPotionId)
    {
        int last = Hero.ManualHpPotionId;
        (Hero.AutomaticHpPotionId, Hero.ManualHpPotionId) = (automaticHpPotionId, manualHpPotionId);
        ShowPotion(autoPotion.Object, automaticHpPotionId);
        ShowPotion(manualPotion, manualHpPotionId);
        bool isNew = last >= 1 && manualHpPotionId >= 1 && last != manualHpPotionId;
        if (isNew && Hero.GetItemCount(manualHpPotionId) == 0) SendPotionSetting(manualHpPotionId);
    }

    static void ShowPotion(SceneObject slot, int itemId)
    {
        bool isSet = itemId >= 1;
        int count = isSet ? Hero.GetItemCount(itemId) : 0;
        slot.Need("ImagePotion").Active = slot.Need("TextCount").Active = isSet;
        slot.Need("ImageDim").Active = count == 0;
        if (!isSet) return;
        slot.Need<Image>("ImagePotion").Sprite = PotionPicture(itemId);
        slot.Need<Text>("TextCount").Content = $"{count}";
    }

    static Sprite PotionPicture(int itemId) => Config.LoadBundleAsset<Sprite>("gui_items", $"item_{itemId:0000}");

    void DrinkByHand()
    {
        int potion = Hero.ManualHpPotionId;
        if (potion < 1 || Hero.GetItemCount(potion) == 0) Ui.Tell("A02_TXT_179");
        else if (GameUI.HasHero(out var control) && control.Dead) Ui.Tell("A02_TXT_183");
        else if (Hero.SlotsAtHand.FirstOrDefault(slot => slot.SlotItemId == potion) is { } slot)
            Ui.ItemHandling.OnUseHeroItem(slot.SlotNo, 1, slot.IsExtraSlot);
    }

    public void OnValueChangedAutoPotionToggle(bool isOn)
    {
        autoPotion.Need("ImageEffect").Active = isOn;
        if (!isOn || HasAutomaticPotion) Requests.SendAutomaticUseHpPotion(isOn);
        else
        {
            Ui.Tell("A02_TXT_178");
            SetHpPotionUseAutomatic(false);
        }
    }

    static bool HasAutomaticPotion => Hero is { AutomaticHpPotionId: > 0 and var potion } hero && hero.GetItemCount(potion) > 0;

    public void SetHpPotionUseAutomatic(bool isAutomatic)
    {
        if (autoPotion.IsOn != isAutomatic) autoPotion.IsOn = isAutomatic && HasAutomaticPotion;
    }

    // --- The choice ---

    public void OnPotionPointerDown() => isHeld = true;
    public void OnPotionPointerUp() => isHeld = false;

    /// <param name="index">0 only shows what there is.</param>
    public void OpenPotionPopup(int index)
    {
        if (!isHeld) return;
        isHeld = false;
        ClosePotionPopup();
        potionPanel.Active = true;
        var potions = Config.ItemList.Where(item => item.ItemType == ItemKind.HpPotion).OrderBy(item => item.ItemId).ToList();
        noPotion.Active = potions.Count == 0;
        for (int i = 0; i < potions.Count; i++)
            if (CanDrink(potions[i])) AddPotion(potions[i], i + 1, index != 0);
    }

    static bool CanDrink(Item potion) => potion.ManualUseEnabled && !(potion.CsRequiredHeroLevel > Hero.TotalLevel) && Hero.GetItemCount(potion.ItemId) > 0;

    void AddPotion(Item potion, int number, bool isChoice)
    {
        var entry = Config.LoadBundleAsset<SceneObject>("gui_game", "Potion").Copy(potionList);
        entry.Name = $"Potion{number}";
        var cell = entry.Get<ThingCell>();
        cell.ShowItem(potion.ItemId, Hero.GetItemCount(potion.ItemId));
        cell.Tapped = () =>
        {
            if (isChoice) SendPotionSetting(potion.ItemId);
            ClosePotionPopup();
        };
    }

    public void ClosePotionPopup()
    {
        potionList.DestroyChildren();
        potionPanel.Active = false;
    }

    public void SendPotionSetting(int manualHpPotionId) => Requests.SendPotionSetting(manualHpPotionId);
}
