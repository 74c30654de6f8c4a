namespace Zererizoz.Client;

// HP potions: the one that the player drinks, and the one that the server gives the hero in need.
public partial class GameUIController
{
    /// <summary>Seconds until the next potion can be drunk, counted down by the HUD.</summary>
    public float HpPotionTimer { get; set; }

    public float AutomaticHpPotionTimer { get; set; }

    // --- By hand ---

    public void SendUseHPPotion(int slotNo, bool isExtraSlot) =>
        SendForSlot(new UseHPPotionCommandBody { useItemInventorySlotNo = slotNo, isExtraSlot = isExtraSlot });

    /// <param name="response">null when it is refused.</param>
    public void ResponseUseHPPotion(int returnCode, UseHPPotionResponseBody response)
    {
        if (returnCode != 0)
        {
            DisplayToastMessage(returnCode switch
            {
                1 => Say("A02_TXT_183"),
                101 => Say("A03_TXT_270"),
                102 => Say("A03_TXT_271"),
                103 => Say("A22_TXT_039"),
                104 => Say("A03_TXT_518"),
                _ => $"ERROR : {returnCode}",
            });
            return;
        }
        var request = Request<UseHPPotionCommandBody>();
        if (Hero.GetInventorySlot(request.useItemInventorySlotNo, request.isExtraSlot) is { } slot) TakeOut(Hero.InventoryList, slot, 1);
        Heal(response.hp, response.restoredHP);
        HpPotionTimer = Config.GameConfig.ManualHpPotionCoolTime;
        Ui.UpdateUseHPPotion(request.useItemInventorySlotNo, request.isExtraSlot);
    }

    static void Heal(int hp, int restored)
    {
        Hero.Hp = hp;
        Hero.HpBar += restored;
    }

    // --- By the server ---

    public void EventHPPotionUsed(SEBHPPotionUsedEventBody eventData)
    {
        Heal(eventData.hp, eventData.restoredHP);
        MergeSlots([eventData.changedInventorySlot], new() { ItemsOnly = true });
        AutomaticHpPotionTimer = Config.GameConfig.AutomaticHpPotionCoolTime;
        Ui.UpdateUseHPPotion(eventData.changedInventorySlot.slotNo, eventData.changedInventorySlot.isExtraSlot);
    }

    /// <summary>The bag held no more of the potion, so the server has chosen another.</summary>
    public void UpdateAutoHpPotion(SEBAutoHpPotionChangeEventBody eventBody) => Ui.PotionSlots.SetHpPotionSlot(eventBody.hpPotionId, Hero.ManualHpPotionId);

    // --- Settings ---

    public void SendPotionSetting(int manualHpPotionId) => SendGenericCommand(new HpPotionSettingCommandBody { manualHpPotionId = manualHpPotionId });

    public void ResponsePotionSetting() => Ui.PotionSlots.SetHpPotionSlot(Hero.AutomaticHpPotionId, Request<HpPotionSettingCommandBody>().manualHpPotionId);

    public void SendAutomaticUseHpPotion(bool isAutomatic) =>
        SendGenericCommand(new AutomaticUseHpPotionCommandBody { isAutomaticUseHpPotion = isAutomatic });

    /// <param name="percent">below so many percent of HP the server gives a potion.</param>
    public void SendPotionAutoRateBattleSetting(int percent)
    {
        Hero.HpPotionAutoRate = percent;
        SendGenericCommand(new PotionAutoRateBattleSettingCommandBody { hpPotionAutoRate = percent });
    }
}
