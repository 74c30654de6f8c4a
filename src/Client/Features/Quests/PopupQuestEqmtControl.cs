namespace Zererizoz.Client;

/// <summary>One reward in full, before the hero has it.</summary>
public sealed partial class PopupQuestEqmtControl : Behaviour
{
    public void DisplayHeroGearInfo(int gearId, GearInstance gearIns) => NotBuilt();
    public void DIsplayHeroPetInfo(int petId, PetInstance petIns) => NotBuilt();
    public void DisplayHeroItemInfo(int itemId, int itemCount) => NotBuilt();
}
