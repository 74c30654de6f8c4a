namespace Zererizoz.Client;

/// <summary>
/// Two potions at hand: one that the player drinks, and one that the server gives the hero in need.
/// Holding the button shows which there are to choose from.
/// </summary>
public sealed partial class PotionSlots : HudBehaviour
{
    [Child("Canvas/PanelPotion")] SceneObject m_trPanelPotion;
    [Child("Canvas/PanelMenuRight/ButtonPotion")] SceneObject manualPotion;
    [Child("Canvas/PanelMenuRight/ButtonPotion/CoolTime")] Image m_imageManualPotionCoolTime;
    [Child("Canvas/PanelMenuRight/ButtonPotion/CoolTime/TextCount")] Text m_textManualPotionCoolTime;
    [Child("Canvas/PanelMenuRight/ToggleAutoPotion")] Toggle autoPotion;
    [Child("Canvas/PanelMenuRight/ToggleAutoPotion/CoolTime")] Image m_imageAutoPotionCoolTime;
    [Child("Canvas/PanelMenuRight/ToggleAutoPotion/CoolTime/TextCount")] Text m_textAutoPotionCoolTime;
    [Child("Canvas/PanelPotion/Background/ScrollView/Viewport/Content")] SceneObject potionList;
    [Child("Canvas/PanelPotion/Background/ScrollView/TextNoPotion")] SceneObject noPotion;

    /// <summary>The player holds the potion's button.</summary>
    bool m_bPotionDown;

    protected override void Wake()
    {
        manualPotion.Get<Button>().Clicked.On(this, OnClickManualPotionButton);
        // What it shows follows the potion in use; the player opens it by holding.
        autoPotion.Enabled = false;
    }

    // --- The two slots ---

    public void CoolPotions()
    {
        var constants = Config.GameConfig;
        Requests.HpPotionTimer = CoolPotion(
            Requests.HpPotionTimer, constants.ManualHpPotionCoolTime, m_imageManualPotionCoolTime, m_textManualPotionCoolTime);
        if (Ui.m_popCharcCtrl != null) Ui.m_popCharcCtrl.HpCoolTime = Requests.HpPotionTimer;
        Requests.AutomaticHpPotionTimer = CoolPotion(
            Requests.AutomaticHpPotionTimer, constants.AutomaticHpPotionCoolTime, m_imageAutoPotionCoolTime, m_textAutoPotionCoolTime);
    }

    /// <returns>the seconds left; -1 when it can be used.</returns>
    static float CoolPotion(float timer, float coolTime, Image cover, Text text)
    {
        timer -= Clock.FrameLength;
        if (timer < 0) timer = -1;
        Cover(cover, text, (int)timer, Math.Max(timer, 0) / coolTime);
        return timer;
    }

    /// <summary>Shows both potions and how many there are.</summary>
    public void SetHpPotionSlot(int nAutomaticHpPotionId, int nManualHpPotionId)
    {
        int last = Hero.ManualHpPotionId;
        (Hero.AutomaticHpPotionId, Hero.ManualHpPotionId) = (nAutomaticHpPotionId, nManualHpPotionId);
        ShowPotion(autoPotion.Object, nAutomaticHpPotionId);
        ShowPotion(manualPotion, nManualHpPotionId);
        bool isNew = last >= 1 && nManualHpPotionId >= 1 && last != nManualHpPotionId;
        if (isNew && Hero.GetItemCount(nManualHpPotionId) == 0) SendPotionSetting(nManualHpPotionId);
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

    void OnClickManualPotionButton()
    {
        int potion = Hero.ManualHpPotionId;
        if (potion < 1 || Hero.GetItemCount(potion) == 0) Ui.Tell("A02_TXT_179");
        else if (GameUI.HasHero(out var control) && control.Dead) Ui.Tell("A02_TXT_183");
        else if (Hero.SlotsAtHand.FirstOrDefault(slot => slot.SlotItemId == potion) is { } slot)
            Ui.ItemHandling.OnUseHeroItem(slot.SlotNo, 1, slot.IsExtraSlot);
    }

    public void OnValueChangedAutoPotionToggle(bool bIsOn)
    {
        autoPotion.Need("ImageEffect").Active = bIsOn;
        if (!bIsOn || HasAutomaticPotion) Requests.SendAutomaticUseHpPotion(bIsOn);
        else
        {
            Ui.Tell("A02_TXT_178");
            SetHpPotionUseAutomatic(false);
        }
    }

    static bool HasAutomaticPotion => Hero is { AutomaticHpPotionId: > 0 and var potion } hero && hero.GetItemCount(potion) > 0;

    public void SetHpPotionUseAutomatic(bool bUseAutomatic)
    {
        if (autoPotion.IsOn != bUseAutomatic) autoPotion.IsOn = bUseAutomatic && HasAutomaticPotion;
    }

    // --- The choice ---

    public void OnPotionPointerDown() => m_bPotionDown = true;
    public void OnPotionPointerUp() => m_bPotionDown = false;

    /// <param name="nIndex">0 only shows what there is.</param>
    public void OpenPotionPopup(int nIndex)
    {
        if (!m_bPotionDown) return;
        m_bPotionDown = false;
        ClosePotionPopup();
        m_trPanelPotion.Active = true;
        var potions = Config.ItemList.Where(item => item.ItemType == ItemKind.HpPotion).OrderBy(item => item.ItemId).ToList();
        noPotion.Active = potions.Count == 0;
        for (int i = 0; i < potions.Count; i++)
            if (CanDrink(potions[i])) AddPotion(potions[i], i + 1, nIndex != 0);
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
        m_trPanelPotion.Active = false;
    }

    public void SendPotionSetting(int nManualHpPotionId) => Requests.SendPotionSetting(nManualHpPotionId);
}
