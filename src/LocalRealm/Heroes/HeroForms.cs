namespace Zererizoz.LocalRealm;

/// <summary>A hero as the world shows him: in full to his own player, and to others only what they can see.</summary>
static class HeroForms
{
    public static PDAccountHero Own(GameData data, Hero hero)
    {
        var form = Alike<WPDAccountHero, PDAccountHero>.Of(hero.Self);
        (form.owndGold, form.position, form.rotationY) = (hero.Self.ownGold, hero.Stance.Position, hero.Stance.RotationY);
        float[] totals = HeroValues.Totals(data, hero);
        (form.realMaxHP, form.realMaxMP, form.battlePower) =
            ((int)totals[AttributeId.MaxHp], HeroValues.MaxMp(data, hero), HeroValues.BattlePower(data, totals));
        (form.mountTier, form.costumeId, form.costumeVisible) = (hero.MountTier, hero.CostumeId, hero.CostumeVisible);
        (form.participatePetId, form.isRiding, form.isFlying) = (hero.Companion?.petId ?? 0, hero.Gait == Gait.Riding, hero.Gait is Gait.Rising or Gait.Flying);
        (form.guildId, form.guildName) = (hero.Guild?.Id, hero.Guild?.Name);
        form.equippedGears = [.. hero.Worn.Select(Alike<PDAccountHeroGearEx, PDAccountHeroGear>.Of)];
        form.equippedGearExs = [.. hero.Worn];
        return form;
    }

    public static PDAccountHero ForOthers(GameData data, Hero hero)
    {
        var form = Own(data, hero);
        form.gold = form.owndGold = form.magicPowder = form.starEssense = form.heart = form.beadPowder = form.exp = 0;
        form.ownDia = 0;
        form.battlePower = hero.KnownPower ?? form.battlePower;
        form.equippedGearExs = [];
        // Only others need the sum: a hero's own client adds up his speed.
        form.moveSpeed = HeroValues.MoveSpeed(data, hero);
        return form;
    }
}
