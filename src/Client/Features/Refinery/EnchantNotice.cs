namespace Zererizoz.Client;

/// <summary>The mark on the refinery's button: the hero has all that it takes to enchant something that he wears.</summary>
public sealed class EnchantNotice
{
    Routine enchantGearRoutine;
    public bool HasEnchantable;

    public void RestartEnchantNotice()
    {
        enchantGearRoutine?.Stop();
        enchantGearRoutine = Ui.Run(NoticeEnchantGear);
    }

    /// <summary>Looks at one piece a frame, and again after ten seconds.</summary>
    IEnumerator<Wait> NoticeEnchantGear()
    {
        while (true)
        {
            HasEnchantable = false;
            // By index: the hero may change his clothes between two frames.
            for (int i = 0; i < Hero.EquippedHeroGearList.Count && !HasEnchantable; i++)
            {
                HasEnchantable = CanEnchant(Hero.EquippedHeroGearList[i].HeroGear);
                if (!HasEnchantable) yield return Wait.Frame;
            }
            Ui.MenuMarks.TurnBottomGridButton(GameUI.ContentsNotice.Refinery, HasEnchantable);
            if (Ui.Find(GameUI.RefineryWindow) is { } window) window.Enchantable = HasEnchantable;
            yield return Wait.Seconds(10);
        }
    }

    static bool CanEnchant(HeroGear gear) => gear.IsEnchantable && (gear.Gear.IsUltimateGear ? CanEnchantUltimate(gear) : CanEnchantNormal(gear));

    static bool CanEnchantNormal(HeroGear gear) =>
        Config.GearEnchantRecipeList.Find(gear.EnchantLevel + 1) is { } recipe && Hero.TotalGold >= recipe.Gold
        && Carries(recipe.OrichalcumId, recipe.OrichalcumCount)
        && Carries(recipe.Material1ItemId, recipe.Material1ItemCount) && Carries(recipe.Material2ItemId, recipe.Material2ItemCount);

    static bool CanEnchantUltimate(HeroGear gear)
    {
        if (Config.GearUltimateNormalEnchantRecipe is not { } recipe || Hero.TotalGold < recipe.RequiredGold) return false;
        if (!Carries(recipe.Material1ItemId, recipe.Material1ItemCount) || !Carries(recipe.Material2ItemId, recipe.Material2ItemCount)) return false;
        foreach (var slot in Hero.SlotsAtHand)
            if (slot.SlotItem is HeroGear spare && gear.FeedsOn(spare)) return true;
        return false;
    }

    static bool Carries(int itemId, int count) => Hero.GetItemCount(itemId) >= count;

    // --- The names by which others know them ---

    public bool m_bEnchantable { get => HasEnchantable; set => HasEnchantable = value; }
}
