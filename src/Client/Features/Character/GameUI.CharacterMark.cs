namespace Zererizoz.Client;

// The mark on the character button: a skill or the mount can be raised with what the hero has.
public sealed partial class GameUI
{
    public void UpdateCharacterButton() => TurnCharacterButton(Hero.AccountHeroSkillList.Exists(SkillPage.CanGrowNow) || CheckMountUpgrade());

    public void TurnCharacterButton(bool bVisible) => MenuMarks.TurnBottomGridButton(ContentsNotice.Character, bVisible);

    /// <summary>The material for the mount's next level is in the bag; at a tier's last level, that for the next tier.</summary>
    public static bool CheckMountUpgrade()
    {
        if (Hero.MountTier is not { } tier || Hero.MountTierLevel == null) return false;
        if (tier.GetLevel(Hero.MountLevel + 1) != null) return Hero.GetItemCount(tier.EnchantMaterialItemId) >= tier.EnchantMaterialItemCount;
        return Config.MountTierList.Find(tier.Tier + 1) != null && Hero.GetItemCount(tier.EvolutionMaterialItemId) >= tier.EvolutionMaterialItemCount;
    }
}
