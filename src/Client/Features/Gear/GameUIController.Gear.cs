/*
 * Sends the gear commands and applies the server's answers to the client's copy of the hero. The
 * answers for wearing, taking off and identifying don't repeat what was asked, so their methods
 * read the request back through Request. Wearing and taking off move pieces between
 * Hero.InventoryList and Hero.EquippedHeroGearList; both lists must be settled before the stats
 * are computed, and the Ui is told of the change after that. TakeOff and PutAway do the moving for
 * both.
 */
namespace Zererizoz.Client;

// Gear: putting on, taking off, identifying, and looking at a piece that another hero shows.
public partial class GameUIController
{
    /// <summary>
    /// Plain ints, as slot ids travel and are compared as numbers.
    /// </summary>
    const int Weapon = (int)EnGearSlot.Weapon, Shield = (int)EnGearSlot.Shield;

    public static HeroGear MakeHeroGear(PDAccountHeroGearEx heroGearEx) => new(heroGearEx);

    // --- Wearing ---

    public void SendEquipGear(int slotId, string accountHeroGearId) =>
        SendGenericCommand(new EquipGearCommandBody { gearSlotId = slotId, accountHeroGearId = Guid.Parse(accountHeroGearId) });

    /// <param name="placedInventorySlots">where the gear goes that made room, in the order in which it is taken off.</param>
    public void ResponseEquipGear(PDInventorySlotSimple[] placedInventorySlots)
    {
        // The answer names only places, so slot and piece come from the request.
        var request = Request<EquipGearCommandBody>();
        Log.Info($"{request.accountHeroGearId}:{placedInventorySlots.Length}");
        // If the piece is no longer in the inventory, nothing at all is changed.
        if (FindGearSlot($"{request.accountHeroGearId}") is not { SlotItem: HeroGear gear } left) return;
        // Should the server have named too few places, one gear goes where the new one lay.
        var places = new Queue<PDInventorySlotSimple>([.. placedInventorySlots, new() { slotNo = left.SlotNo, isExtraSlot = left.IsExtraSlot }]);
        // Its place must be free before others are put away, as one of them may land there.
        Hero.InventoryList.Remove(left);

        if (Hero.EquippedHeroGearList.Find(worn => worn.SlotId == request.gearSlotId) is { } worn)
        {
            // The places are used up in order: with a sword and a shield worn, a new two-handed
            // weapon and places A and B, the sword goes to A here and the shield to B below. The
            // old gear has to be put away before the entry is given the new one.
            PutAway(worn.HeroGear, places.Dequeue());
            worn.HeroGear = gear;
        }
        else Hero.EquippedHeroGearList.Add(new() { SlotId = request.gearSlotId, HeroGear = gear });

        // Read after the new piece is in the list, so a weapon just put on counts too.
        bool needsBothHands = Hero.GetEquippedHeroGear(Weapon) is { TwoHand: true };
        if (gear.EquippedSlotId == Shield && needsBothHands)
        {
            TakeOff(Weapon, places);
            Ui.UpdateUnequipGear(Weapon);
        }
        // TakeOff runs only if the new piece is a two-handed weapon, and gives null if no shield
        // was worn; the Ui then hears of a removed shield only if there was one.
        bool removesShield = gear.EquippedSlotId == Weapon && needsBothHands && TakeOff(Shield, places) != null;

        Ui.OnRefineryRefresh();
        Hero.UpdateCharacterStat(Hero.EquippedHeroGearList);
        Ui.UpdateEquipGear(request.gearSlotId, removesShield);
        HideWeaponsAtWork();
    }

    public void SendUnequipGear(int slotId)
    {
        Log.Info("SendUnequipGear");
        SendGenericCommand(new UnequipGearCommandBody { gearSlotId = slotId });
    }

    public void ResponseUnequipGear(int slotNo, bool isExtraSlot)
    {
        int slotId = Request<UnequipGearCommandBody>().gearSlotId;
        // One place is enough, since one slot is emptied. If nothing was worn there, stats and Ui
        // stay as they are.
        if (TakeOff(slotId, new([new() { slotNo = slotNo, isExtraSlot = isExtraSlot }])) == null) return;
        Hero.UpdateCharacterStat(Hero.EquippedHeroGearList);
        Ui.UpdateUnequipGear(slotId);
        HideWeaponsAtWork();
    }

    /// <returns>where the gear that was worn there has gone; null if none was worn.</returns>
    static PDInventorySlotSimple TakeOff(int slotId, Queue<PDInventorySlotSimple> places)
    {
        var equipment = Hero.EquippedHeroGearList;
        var worn = equipment.Find(worn => worn.SlotId == slotId);
        // Leaves before a place is taken from the queue, so the place stays for the next piece.
        if (worn == null) return null;
        equipment.Remove(worn);
        return PutAway(worn.HeroGear, places.Dequeue());
    }

    static PDInventorySlotSimple PutAway(HeroGear gear, PDInventorySlotSimple place)
    {
        // Doesn't look whether the place is taken; the caller must have removed what lay there.
        Hero.InventoryList.Add(new()
        {
            SlotNo = place.slotNo, IsExtraSlot = place.isExtraSlot, SlotItemType = PDInventorySlot.kInventoryItemType_Gear, SlotItem = gear, Count = 1,
        });
        return place;
    }

    /// <summary>The hero may have a tool in his hands.</summary>
    static void HideWeaponsAtWork()
    {
        var player = InGameController.Inst?.FindPlayer();
        if (player != null && player.HasTool) HeroActState.ShowWeapons(player.Dresser, false);
    }

    /// <summary>
    /// Ids are compared as text, so both sides need the form that Guid.ToString gives: lower case
    /// with hyphens.
    /// </summary>
    static InventorySlot FindGearSlot(string accountHeroGearId) => Hero.InventoryList
        .Find(slot => slot.SlotItem is HeroGear gear && gear.AccountHeroGearId == accountHeroGearId);

    // --- Identifying ---

    public void SendIdentifyGear(int slotNo, bool isExtraSlot) =>
        SendForSlot(new IdentifyGearCommandBody { slotNo = slotNo, isExtraSlot = isExtraSlot });

    public void ResponseIdentifyGear(IdentifyGearResponseBody body)
    {
        var request = Request<IdentifyGearCommandBody>();
        Log.Info($"{body.accountHeroGear.identified}");
        var slot = Hero.GetInventorySlot(request.slotNo, request.isExtraSlot);
        if (slot == null) return;
        // The piece is replaced by a new object, so a reference to the old one doesn't see the
        // revealed values.
        slot.SlotItem = MakeHeroGear(body.accountHeroGear);
        Ui.UpdateInventorySlot(request.slotNo, request.isExtraSlot);
        Toast("A03_TXT_281");
    }

    // --- A piece that somebody shows ---

    public void SendAccountHeroGearInfo(int accountHeroId, string accountHeroGearId) =>
        SendGenericCommand(new AccountHeroGearInfoCommandBody { accountHeroId = accountHeroId, accountHeroGearId = Guid.Parse(accountHeroGearId) });

    /// <summary>
    /// Goes to the Ui alone; the hero's own lists are not touched.
    /// </summary>
    public void ResponseAccountHeroGearInfo(AccountHeroGearInfoResponseBody body) => Ui.UpdateAccountHeroGearInfo(MakeHeroGear(body.targetAccountHeroGear));

    public void NotFoundGear() => Ui.NotFoundGear();

    // --- Growing with its use ---

    public void EventGearSkillDegreeChangedEvent(SEBGearSkillDegreeChangedEventBody body)
    {
        if (Hero.GetEquippedHeroGear($"{body.gearId}") is not { } gear) return;
        // Comes before the new degree is set, so that the state before the change is saved.
        Ui.SaveCurrentBattlePower();
        // Steps are derived from the degree, so the old one must be kept for comparison. If step 2
        // needs 100, going from 90 to 110 brings the toast, and going from 110 to 120 doesn't.
        int step = gear.GetSkillDegreeStep();
        gear.SkillDegree = body.skillDegree;
        bool hasNewStep = gear.GetSkillDegreeStep() != step;
        if (hasNewStep) Toast("A02_TXT_149", gear.GetSkillDegreeStep());
        Ui.UpdateGearSkillDegreeChangedEvent(hasNewStep);
    }
}
