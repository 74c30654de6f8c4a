namespace Zererizoz.Client;

// What the player does with his own gear: putting it on and taking it off, identifying it, and taking it apart.
public sealed partial class GameUI
{
    public void OnPutOnGear(int nSlotId, string sAccountHeroGearId)
    {
        SaveCurrentBattlePower();
        bool takesBothHands = nSlotId == (int)EnGearSlot.Weapon && Hero.GetInventoryHeroGear(sAccountHeroGearId) is { TwoHand: true };
        bool leavesTwo = takesBothHands && Hero.GetEquippedHeroGear(nSlotId) != null && Hero.GetEquippedHeroGear((int)EnGearSlot.Shield) != null;
        if (leavesTwo && !HasFreeSlot()) return; // the new weapon's slot takes only one
        Log.Info($"OnPutOnGear:{nSlotId}:{sAccountHeroGearId}");
        Requests.SendEquipGear(nSlotId, sAccountHeroGearId);
    }

    public void OnTakeOffGear(int nSlotId)
    {
        SaveCurrentBattlePower();
        if (!HasFreeSlot()) return;
        Log.Info($"OnTakeOffGear:{nSlotId}");
        Requests.SendUnequipGear(nSlotId);
    }

    public void UpdateUnequipGear(int nEquipSlotId)
    {
        UpdateSetBuff(isFirst: false);
        SkillBar.UpdateHeroSkills();
        ShowNewStrength();
        UpdatePlayerGear(nEquipSlotId);
        WhenOpen(CharacterWindow, window => window.UpdateInventorySlotAll());
        if (HasHero(out var control)) control.RefreshMoveSpeed();
    }

    /// <summary>The hero in the world is dressed anew, in his costume if he shows it.</summary>
    public static void UpdatePlayerAllGear()
    {
        if (InGameController.Inst?.FindPlayer() is { } player) HeroLook.Of(Hero).Dress(player.m_switchEquipment);
    }

    /// <param name="sAccountHeroGearId">one id, or several with a grave accent between them.</param>
    /// <param name="bCheck">the player was asked, and may have said that he doesn't want to be asked again.</param>
    public void OnDisassembleGear(string sAccountHeroGearId, bool bCheck)
    {
        Log.Info($"OnDisassembleGear:{sAccountHeroGearId}");
        if (bCheck) WhenOpen(CharacterWindow, window => DisassembleCheck = window.DisassembleCheck);
        Requests.SendDisassembleGear(sAccountHeroGearId);
    }

    public void OpenDisassembleGearResult(int nMagicCnt, PDGearDisassembleResultItem[] items) => WhenOpen(CharacterWindow, window =>
    {
        window.CloseDisassemble();
        window.OpenDisassembleGearResult(nMagicCnt, items);
    });

    // --- Called by name only ---

    public void UpdateIdentifyGear(int nSlotNo, bool bIsExtraSlot) => UpdateInventorySlot(nSlotNo, bIsExtraSlot);
    public void OnIdentifyGear(int nSlotNo, bool bIsExtraSlot) => Requests.SendIdentifyGear(nSlotNo, bIsExtraSlot);
}
