namespace Zererizoz.LocalRealm;

/// <summary>Older saves hold items, gear and values that the game data has no more. Each becomes what has taken its place.</summary>
sealed class Renumbering : Feature
{
    public override void Open()
    {
        foreach (var hero in Realm.Accounts.Heroes)
        {
            var letters = hero.Of<Mailbox>().Letters;
            foreach (var slot in hero.Bag) slot.cm_itemId = ItemId(slot.cm_itemId);
            foreach (var slot in hero.Of<WarehouseContent>().Slots) slot.cm_itemId = ItemId(slot.cm_itemId);
            foreach (var letter in letters)
                foreach (var (place, stack) in letter.Items.Index()) letter.Items[place] = stack with { ItemId = ItemId(stack.ItemId) };
            foreach (var gear in hero.Gears.Concat(letters.SelectMany(letter => letter.Gears)))
            {
                gear.gearId = GearId(gear.gearId);
                (gear.critical, gear.maxMP) = (gear.critical + gear.maxMP, 0); // of staffs, which had mana once
            }
        }
    }

    /// <summary>There were four runes for all gear, eight gems of one kind of piece, and boxes that nobody could open.</summary>
    static int ItemId(int saved) => saved switch
    {
        >= 6001 and <= 6004 => Items.WeaponRune + saved - 6000,
        12001 => Items.ShiningOrichalcum,
        > Items.GearBox and < Items.GearChest => saved - Items.GearBox + Items.GearChest,
        48001 => Items.UltimateGemPiece + 1,
        >= 48101 and <= 48108 => Items.UltimateGem + 1 + (saved - 48101) % UltimateGear.Gems.Length,
        49001 => Items.AwakeningBoard,
        52001 => Items.BrilliantOrichalcum,
        _ => saved,
    };

    /// <summary>An ultimate emblem keeps its values as an emblem of the highest tier.</summary>
    static int GearId(int saved) => saved is 15009 or 15010 ? Gears.Id(GearKind.Emblem, heroId: 0, Gears.Tiers) : saved;
}
