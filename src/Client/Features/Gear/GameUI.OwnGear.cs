namespace Zererizoz.Client;

// What the player does with his own gear: putting it on and taking it off, identifying it, and taking it apart.
public sealed partial class GameUI
{
    public void OnPutOnGear(int slotId, string accountHeroGearId)
    {
        SaveCurrentBattlePower();
        bool takesBothHands = slotId == (int)EnGearSlot.Weapon && Hero.GetInventoryHeroGear(accountHeroGearId) is { TwoHand: true };
        bool leavesTwo = takesBothHands && Hero.GetEquippedHeroGear(slotId) != null && Hero.GetEquippedHeroGear((int)EnGearSlot.Shield) != null;
        if (leavesTwo && !HasFreeSlot()) return; // the new weapon's slot takes only one
        Log.Info($"OnPutOnGear:{slotId}:{accountHeroGearId}");
        Requests.SendEquipGear(slotId, accountHeroGearId);
    }

    public void OnTakeOffGear(int slotId)
    {
        SaveCurrentBattlePower();
        if (!HasFreeSlot()) return;
        Log.Info($"OnTakeOffGear:{slotId}");
        Requests.SendUnequipGear(slotId);
    }

    /// <summary>The hero in the world is dressed anew, in his costume if he shows it.</summary>
    public static void UpdatePlayerAllGear()
    {
        if (InGameController.Inst?.FindPlayer() is { } player) HeroLook.Of(Hero).Dress(player.Dresser);
    }

    /// <param name="gearIds">one id, or several with a grave accent between them.</param>
    /// <param name="remembersCheck">the player was asked, and may have said that he doesn't want to be asked again.</param>
    public void OnDisassembleGear(string gearIds, bool remembersCheck)
    {
        Log.Info($"OnDisassembleGear:{gearIds}");
        if (remembersCheck) WhenOpen(CharacterWindow, window => DisassembleCheck = window.DisassembleCheck);
        Requests.SendDisassembleGear(gearIds);
    }

    public void OpenDisassembleGearResult(int magicPowder, PDGearDisassembleResultItem[] items) => WhenOpen(CharacterWindow, window =>
    {
        window.CloseDisassemble();
        window.OpenDisassembleGearResult(magicPowder, items);
    });

    // --- Called by name only ---

    public void UpdateIdentifyGear(int slotNo, bool isExtraSlot) => UpdateInventorySlot(slotNo, isExtraSlot);
    public void OnIdentifyGear(int slotNo, bool isExtraSlot) => Requests.SendIdentifyGear(slotNo, isExtraSlot);
}
