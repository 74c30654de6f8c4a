namespace Zererizoz.Client;

// Items that do more than raise a total: elixirs, marbles, FP potions, scrolls, and tickets for gear, pets and costumes.
public partial class GameUIController
{
    // --- Strength for a while, and for good ---

    public void SendUseElixir(int slotNo, int count, bool isExtraSlot) => SendUse<UseElixirCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseElixir(UseElixirResponseBody response)
    {
        Ui.SaveCurrentBattlePower();
        var request = Request<UseElixirCommandBody>();
        var item = (Hero.GetInventorySlot(request.slotNo, request.isExtraSlot)?.SlotItem as HeroItem)?.Item;
        UpdateInventory();
        if (item == null) return;
        Hero.StartElixir(item, Clock.RealNow + response.remainingTime);
        ShowUsed(Ui.UpdateUseElixir);
        Toast("A02_TXT_087", item.Name);
    }

    public void SendUseMarble(int slotNo, int count, bool isExtraSlot) => SendUse<UseMarbleCommandBody>(slotNo, count, isExtraSlot);

    /// <summary>A marble raises one stat. The reply has the totals of all four, or of that one alone.</summary>
    public void ResponseUseMarble(UseMarbleResponseBody response)
    {
        Ui.SaveCurrentBattlePower();
        var (text, total) =
            HasChanged(response.agility, Hero.Agility) ? ("A02_TXT_077", (Hero.Agility, Hero.Agility = response.agility))
            : HasChanged(response.strength, Hero.Strength) ? ("A02_TXT_076", (Hero.Strength, Hero.Strength = response.strength))
            : HasChanged(response.intelligence, Hero.Intelligence) ? ("A02_TXT_078", (Hero.Intelligence, Hero.Intelligence = response.intelligence))
            : ("A02_TXT_079", (Hero.Stamina, Hero.Stamina = Math.Max(response.stamina, Hero.Stamina)));
        FinishUse(text, total, Ui.UpdateUseMarble);
        Ui.SkillBar.UpdateHeroSkills();

        static bool HasChanged(int now, int before) => now > 0 && now != before;
    }

    public void SendUseExpTicket(int slotNo, int count, bool isExtraSlot) => SendUse<UseExpTicketCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseExpTicket(UseExpTicketResponseBody response)
    {
        long gained = Hero.ExperienceUntil(response.accountHero.level, response.accountHero.exp);
        Ui.SaveCurrentBattlePower();
        UpdateAccountHero(response.accountHero);
        bool countsAhead = gained == 0 && Hero.LearnsAhead && Say("A02_TXT_901") != ""; // not with every server
        FinishUse(countsAhead ? "A02_TXT_901" : "A02_TXT_074", (0, gained), Ui.UpdateInventorySlot);
    }

    // --- FP ---

    public void SendUseFPPotion(int slotNo, int count, bool isExtraSlot) => SendUse<UseFPPotionCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseFPPotion(UseFPPotionResponseBody response) => FinishUse("A03_TXT_420", SetFP(response.fp), Ui.UpdateUseFPPotion);

    public void SendUseNormalFPPotion(int slotNo, int count, bool isExtraSlot) => SendUse<UseNormalFPPotionCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseNormalFPPotion(UseNormalFPPotionResponseBody response) =>
        FinishUse("A02_TXT_169", SetFP(response.fp), Ui.UpdateUseFPPotion, (ItemKind.NormalFPPotion, response.date));

    static (long Before, long Now) SetFP(int fp)
    {
        int before = Hero.Fp;
        Hero.Fp = fp;
        Hero.MyAccountHero?.UpdateHeroFP(fp);
        if (fp >= Hero.MaxFp) Hero.FpAutoRecoveryRemainintTime = 0;
        return (before, fp);
    }

    // --- Loot ---

    public void SendUsePatternScroll(int slotNo, int count, bool isExtraSlot) => SendUseOne<UsePatternScrollCommandBody>(slotNo, isExtraSlot);

    public void ResponseUsePatternScroll(UsePatternScrollResponseBody response)
    {
        Log.Info($"#1 : {response.patternId}");
        (Hero.PatternId, Hero.PatternEndTime) = (response.patternId, Clock.RealNow + response.patternRemainingTime);
        UpdateInventory();
        ShowUsed(Ui.UpdateUsePatternScroll);
    }

    // --- Gear and pets. The changed slots of these replies include the ticket's own. ---

    public void SendUseUniqueGearTicket(int slotNo, int count, bool isExtraSlot) => SendUseOne<UseUniqueGearTicketCommandBody>(slotNo, isExtraSlot);

    public void ResponseUseUniqueGearTicket(UseUniqueGearTicketResponseBody response)
    {
        foreach (var change in MergeSlots(response.changedInventorySlots, new() { Gears = [.. response.gears.Select(MakeHeroGear)] }))
        {
            Ui.UpdateInventorySlot(change.Entry.slotNo, change.Entry.isExtraSlot);
            if (change.Slot?.SlotItem is HeroGear) Toast("A02_TXT_012", change.Name);
        }
        ShowUsed(Ui.UpdateInventorySlot);
    }

    public void SendUseExchangeTicket(int slotNo, int count, bool isExtraSlot) => SendUseOne<UseExchangeTicketCommandBody>(slotNo, isExtraSlot);

    public void ResponseUseExchangeTicket(UseExchangeTicketResponseBody response)
    {
        UpdateInventorySlots(response.changedInventorySlots, [.. response.gears.Select(MakeHeroGear)], offersItems: true);
        foreach (var record in response.pets)
        {
            var pet = TakeInPet(record);
            Toast("A07_TXT_121", pet.Pet?.Name, 1);
        }
        ShowUsed(Ui.UpdateUseExchangeTicket);
    }

    static HeroPet TakeInPet(PDAccountHeroPetEx record)
    {
        var pet = new HeroPet(record) { AccountHeroId = Hero.CharacterAccountId };
        Hero.PetInventorySlotList.Add(new(record.inventorySlotNo, pet));
        return pet;
    }

    // --- Costumes ---

    public void SendUseCostumeTicket(int slotNo, int count, bool isExtraSlot) => SendUseOne<UseCostumeTicketCommandBody>(slotNo, isExtraSlot);

    public void ResponseUseCostumeTicket(UseCostumeTicketResponseBody response)
    {
        var costume = new HeroCostume(response.costumeId, response.costumeLevel);
        Hero.HeroCostumeList.Add(costume);
        UpdateInventory();
        Toast("A03_TXT_404", costume.Costume?.Name);
        ShowUsed(Ui.UpdateInventorySlot);
    }

    public void SendUseCostumeCollectionDesignationTicket(int slotNo, bool isExtraSlot) =>
        SendUseOne<UseCostumeCollectionDesignationTicketCommandBody>(slotNo, isExtraSlot);

    /// <summary>The collection that the ticket has chosen waits to be applied.</summary>
    public void ResponseUseCostumeCollectionDesignationTicket(UseCostumeCollectionDesignationTicketResponseBody response)
    {
        var request = Request<UseCostumeCollectionDesignationTicketCommandBody>();
        if (Hero.GetInventorySlot(request.slotNo, request.isExtraSlot)?.SlotItem is HeroItem { Item: { } item }) Toast("A02_TXT_087", item.Name);
        UpdateInventory();
        (Hero.CostumeCollectionActivated, Hero.CostumeCollectionId) = (false, response.costumeCollectionId);
        ShowUsed(Ui.ShowNewStrength);
    }

    // --- VIP points ---

    public void SendUseVipPointToken(bool isExtraSlot, int slotNo, int count) => SendUse<UseVipPointTokenCommandBody>(slotNo, count, isExtraSlot);

    public void ResponseUseVipPointToken(UseVipPointTokenResponseBody body)
    {
        TakeVipLevel(body.vipLevel);
        FinishUse("A20_TXT_109", (Hero.VIPPoint, Hero.VIPPoint = body.vipPoint), Ui.UpdateInventorySlot);
    }

    // --- A new name ---

    public void SendChangeHeroName(string name, int slotNo, bool isExtraSlot) =>
        SendForSlot(new UseExchangeNameTicketCommandBody { changeName = name, slotNo = slotNo, isExtraSlot = isExtraSlot });

    public void ResponseChangeHeroName(int returnCode)
    {
        if (returnCode == 0) Ui.Alert(Say("A03_TXT_442"), Say("A04_BTN_016"), Ui.HeroNameDialog.UpdateChangeHeroName);
        else if (returnCode switch { 102 => "A01_TXT_032", 104 => "A01_TXT_067", 105 => "A01_TXT_068", 106 => "A03_TXT_518", _ => null } is { } reason)
            Toast(reason);
    }
}
