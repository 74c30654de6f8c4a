namespace Zererizoz.Client;

// The way back to the start, and back into play after a lost link.
public sealed partial class GameUI
{
    // --- The way back to the start ---

    public void GotoLogin()
    {
        Config.isTransform_Logout = true;
        LeavePlay();
    }

    public void GotoCharacterSelect()
    {
        Config.isTransform_CharacterSelect = true;
        LeavePlay();
    }

    void LeavePlay()
    {
        UpdateCharacter();
        PeerEngine.Instance.Disconnect();
        SceneChanger.StartLoadScene();
    }

    /// <summary>Lets the list of heroes show what this one has become.</summary>
    public void UpdateCharacter()
    {
        if (Config.CharacterList.Find(h => h.CharacterAccountId == Hero.CharacterAccountId) is not { } entry) return;
        (entry.Tradition, entry.Level) = (Hero.Tradition, Hero.Level);
        entry.EquippedHeroGearList = [.. Hero.EquippedHeroGearList.Select(worn => new EquippedHeroGear
        {
            SlotId = worn.SlotId,
            HeroGear = new()
            {
                AccountHeroGearId = worn.HeroGear.AccountHeroGearId, GearId = worn.HeroGear.GearId, EnchantLevel = worn.HeroGear.EnchantLevel,
                ElementalId = worn.HeroGear.ElementalId, ElementalLevel = worn.HeroGear.ElementalLevel,
            },
        })];
    }

    // --- A lost link ---

    public Reconnection Reconnection { get; } = new();

    // --- Called by name only ---

    public void ReStatrt(string reason) => Reconnection.ReStatrt(reason);
    public void ReconnectForPurchase() => Reconnection.ReconnectForPurchase();
}
