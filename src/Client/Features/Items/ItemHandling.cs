namespace Zererizoz.Client;

/// <summary>Using an item of the bag: what is checked or asked first, and which request goes out.</summary>
public sealed class ItemHandling
{
    /// <summary>What an open question is about.</summary>
    InventorySlot asked;

    /// <summary>Uses so many of what lies in a slot of the bag, or as many of them as a limit still allows.</summary>
    public void OnUseHeroItem(int slotNo, int count, bool isExtraSlot)
    {
        Log.Info($"OnUseHeroItem:{slotNo}:{count}");
        if (Hero.GetInventorySlot(slotNo, isExtraSlot) is not { SlotItem: HeroItem { Item: { } item } } slot || slot.Count < count) return;
        switch (item.ItemType)
        {
            case ItemKind.GoldPocket: Send(Requests.SendUseGoldPocket); break;
            case ItemKind.MagicPowderBundle: Send(Requests.SendUseMagicPowderBundle); break;
            case ItemKind.ExpTicket: Send(Requests.SendUseExpTicket); break;
            case ItemKind.OwnDiaPocket: Send(Requests.SendUseOwnDiaPocket); break;
            case ItemKind.BonusDiaPocket: Send(Requests.SendUseBonusDiaPocket); break;
            case ItemKind.FPPotion: Send(Requests.SendUseFPPotion); break;
            case ItemKind.NormalFPPotion: Send(Requests.SendUseNormalFPPotion); break;
            case ItemKind.StarEssensePocket: Send(Requests.SendUseStarEssensePocket); break;
            case ItemKind.HighRankAchieveSeal: Send(Requests.SendUseHighRankAchieveSeal); break;
            case ItemKind.HighRankFameSeal: Send(Requests.SendUseHighRankFameSeal); break;
            case ItemKind.Heart: Send(Requests.SendUseHeart); break;
            case ItemKind.BeadPowder: Send(Requests.SendUseBeadPowder); break;
            case ItemKind.GuildPoint: Send(Requests.SendUseGuildPoint); break;
            case ItemKind.ExchangeTicket: Send(Requests.SendUseExchangeTicket); break;
            case ItemKind.VipPointToken: Requests.SendUseVipPointToken(isExtraSlot, slotNo, count); break;

            case ItemKind.GoldBar: SendForToday(Requests.SendUseGoldBar); break;
            case ItemKind.AchieveSeal: SendForToday(Requests.SendUseAchieveSeal); break;
            case ItemKind.FameSeal: SendForToday(Requests.SendUseFameSeal); break;
            case ItemKind.BeadPocket: SendForToday(Requests.SendUseBeadPocket); break;
            case ItemKind.AtonePotion: SendForToday(Requests.SendUseAtonePotion); break;
            case ItemKind.NormalStarEssensePocket: SendForToday(Requests.SendUseNormalStarEssensePocket); break;
            case ItemKind.Marble: SendAtMost(GetAvailableUsedMarbleCount(item.ItemId), "A02_TXT_082", Requests.SendUseMarble); break;

            case ItemKind.HpPotion: UseHpPotion(slot); break;
            case ItemKind.Elixir: UseElixir(slot, item, count); break;
            case ItemKind.UniqueGearTicket: UseUniqueGearTicket(slot, item, count); break;
            case ItemKind.PatternScroll: UsePatternScroll(slot, item); break;
            case ItemKind.CostumeTicket: UseCostumeTicket(slot, item); break;
            case ItemKind.CostumeCollectionTicket: UseCostumeCollectionTicket(slot); break;
            case ItemKind.NameTicket: UseNameTicket(slot); break;

            case ItemKind.MonsterEssence: TakeToMonsterBook(); break;
            case ItemKind.GearDrawTicket: TakeToDraws(); break;
            case ItemKind.PetDrawTicket: TakeToPetDraws(); break;
        }

        void Send(Action<int, int, bool> request) => request(slotNo, count, isExtraSlot);

        void SendForToday(Action<int, int, bool> request) => SendAtMost(Config.GetItemTypeRemainCount(item.ItemType), "A02_TXT_081", request);

        void SendAtMost(int allowed, string refusal, Action<int, int, bool> request)
        {
            if (allowed > 0) request(slotNo, Math.Min(count, allowed), isExtraSlot);
            else Ui.Tell(refusal);
        }
    }

    /// <returns>how many marbles of a kind still fit under the limit of the hero's tradition; 0 for other items.</returns>
    public static int GetAvailableUsedMarbleCount(int itemId)
    {
        const int pointsAMarble = 2;
        int? stat = (itemId - Items.StatMarble) switch { 1 => Hero.Strength, 2 => Hero.Agility, 3 => Hero.Intelligence, 4 => Hero.Stamina, _ => null };
        return (Config.TraditionList.Find(Hero.Tradition)?.MarbleStatLimit - stat) / pointsAMarble ?? 0;
    }

    // --- What may be refused ---

    void UseHpPotion(InventorySlot slot)
    {
        if (Requests.HpPotionTimer > 0) Ui.Tell("A03_TXT_270");
        else Requests.SendUseHPPotion(slot.SlotNo, slot.IsExtraSlot);
    }

    void UseUniqueGearTicket(InventorySlot slot, Item ticket, int count)
    {
        int freed = count == slot.Count ? 1 : 0;
        if (Hero.UseableInventorySlotCount + freed < ticket.Value1) Ui.Tell("A03_TXT_390");
        else Requests.SendUseUniqueGearTicket(slot.SlotNo, count, slot.IsExtraSlot);
    }

    void UseCostumeTicket(InventorySlot slot, Item ticket)
    {
        if (Costume.IsTypeOwned(ticket.Value1)) Ui.Tell("A03_TXT_405");
        else Requests.SendUseCostumeTicket(slot.SlotNo, 1, slot.IsExtraSlot);
    }

    void UseNameTicket(InventorySlot slot)
    {
        if (Whereabouts.InScene.IsField())
            Ui.HeroNameDialog.OpenChangeHeroNamePopup(slot.SlotNo, slot.IsExtraSlot);
        else Ui.Tell("A03_TXT_445");
    }

    // --- What would take the place of something that the hero has: the player is asked first ---

    void UseElixir(InventorySlot slot, Item elixir, int count)
    {
        bool endsAnother = elixir.Value1 == Character.GradedElixir
            && Hero.ElixirList[Character.GradedElixir - 1] is { IsLive: true } running && running.Value != elixir.Value2;
        Ui.AskIf(endsAnother, "A02_TXT_185", "A03_BTN_011", "A03_BTN_012", () =>
        {
            if (Hero.Has(slot)) Requests.SendUseElixir(slot.SlotNo, count, slot.IsExtraSlot);
        });
    }

    void UsePatternScroll(InventorySlot slot, Item scroll)
    {
        asked = slot;
        Ui.AskIf(Hero.PatternId > 0 && Hero.PatternId != scroll.Value1, "A03_TXT_402", "A03_BTN_034", "A03_BTN_035", SendUsePatternScroll);
    }

    public void SendUsePatternScroll()
    {
        if (Hero.Has(asked)) Requests.SendUsePatternScroll(asked.SlotNo, 1, asked.IsExtraSlot);
    }

    void UseCostumeCollectionTicket(InventorySlot slot)
    {
        asked = slot;
        Ui.AskIf(Hero.CostumeCollectionActivated, "A41_TXT_022", "A37_BTN_006", "A37_BTN_007", SendUseCostumeCollectionDesignationTicket);
    }

    public void SendUseCostumeCollectionDesignationTicket()
    {
        if (Hero.Has(asked)) Requests.SendUseCostumeCollectionDesignationTicket(asked.SlotNo, asked.IsExtraSlot);
    }

    // --- What is used in a window of its own ---

    void TakeToMonsterBook()
    {
        if (!Ui.IsMenuActivated(MenuNo.MonsterBook))
        {
            Ui.Tell("A03_TXT_280");
            return;
        }
        Ui.OnCloseCharacterPopup();
        Ui.OpenIllustedPopup();
    }

    void TakeToDraws()
    {
        Ui.OpenGachaMarketPopup();
        Ui.OnCloseCharacterPopup();
    }

    void TakeToPetDraws()
    {
        if (Ui.IsMenuActivated(MenuNo.Pets)) TakeToDraws();
        else Ui.Tell("A03_TXT_391", Config.MenuActivationList.Find(MenuNo.Pets)?.RequiredMainQuestId);
    }

    // --- Called by name only ---

    /// <returns>whether so many marbles of a kind still fit under the limit of the hero's tradition.</returns>
    public static bool IsUsedMarble(int itemId, int count) => count > 0 && GetAvailableUsedMarbleCount(itemId) >= count;
}
