namespace Zererizoz.LocalRealm;

/// <summary>What monsters leave for heroes and their gear to grow with, from the level on at which they can use it.</summary>
static class Materials
{
    const int Kills = 300;

    /// <summary>In <see cref="Kills"/> kills, each line comes so many times, and drops one of its items.</summary>
    static readonly (int Level, int Times, int[] ItemIds)[] Finds =
    [
        (8, 12, [Items.Orichalcum]),
        (20, 24, [Items.Crystal, Items.StarEssence, Items.CostumeThread, Items.Crystal, Items.MagicPowder, .. Mounts.Materials]),
        (20, 4, [Items.Moonstone]), (20, 2, [Items.ProtectionScroll]), (20, 2, [.. After(Items.EnchantAid, 3), .. After(Items.BlessScroll, 3)]),
        (20, 12, [Items.Heart, Items.Heart, Items.BeadPowder]), (20, 3, [Items.Foundling]),
        (30, 3, [Items.PetSeal, Items.CostumeSeal, Items.CostumeShuffle]), (30, 5, After(Items.ElementStone, 5)),
        (40, 8, [.. After(Items.WeaponRune, 5), .. After(Items.ArmorRune, 5)]),
        (40, 6, [Items.MarblePiece]), (40, 4, [Items.RiddlePiece, Items.ShiningOrichalcum]), (40, 3, [Items.HonorSymbol]),
        (100, 6, [Items.BrilliantOrichalcum]), (100, 1, After(Items.Catalyst, 3)), (100, 3, [Items.AwakeningBoard]),
        (100, 2, After(Items.Seed - 1, 3)), (100, 20, After(Items.UltimateGemPiece, 5)), (100, 2, After(Items.UltimateGem, 5)),
    ];

    static int[] After(int itemId, int count) => [.. Enumerable.Range(itemId + 1, count)];

    /// <returns>the item that a monster leaves; 0 for most, and always for the weakest.</returns>
    public static int Find(int monsterLevel, Random luck)
    {
        if (monsterLevel < Finds[0].Level) return 0;
        int lot = luck.Next(Kills);
        foreach (var (level, times, itemIds) in Finds)
            if ((lot -= times) < 0) return monsterLevel < level ? 0 : itemIds[luck.Next(itemIds.Length)];
        return 0;
    }
}
