using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>Who has won the last great battles: the two strongest of those who live here, until somebody beats them.</summary>
static class Champions
{
    public static (PDArenaStatue Arena, PDGuildBattlefieldStatue Guilds) Statues(Realm realm)
    {
        var strongest = realm.World.Residents.Select(person => person.Hero).OrderByDescending(hero => (hero.Self.tradition, hero.Self.level)).ToArray();
        return (Arena(strongest[0]), Guilds(strongest[1]));
    }

    static PDArenaStatue Arena(Hero hero)
    {
        var statue = Alike<WPDAccountHero, PDArenaStatue>.Of(hero.Self);
        (statue.mountTier, statue.costumeId, statue.costumeVisible) = (hero.MountTier, hero.CostumeId, hero.CostumeVisible);
        statue.equippedGears = [.. hero.Worn.Select(gear => new PDArenaStatueEquippedGear
        {
            accountHeroGearId = gear.id, gearId = gear.gearId, enchantLevel = gear.enchantLevel, slotId = gear.equippedGearSlotId,
        })];
        return statue;
    }

    static PDGuildBattlefieldStatue Guilds(Hero hero)
    {
        var statue = Alike<WPDAccountHero, PDGuildBattlefieldStatue>.Of(hero.Self);
        (statue.mountTier, statue.costumeId, statue.costumeVisible) = (hero.MountTier, hero.CostumeId, hero.CostumeVisible);
        statue.equippedGears = [.. hero.Worn.Select(gear => new PDGuildBattlefieldStatueEquippedGear
        {
            accountHeroGearId = gear.id, gearId = gear.gearId, enchantLevel = gear.enchantLevel, slotId = gear.equippedGearSlotId,
        })];
        return statue;
    }
}
