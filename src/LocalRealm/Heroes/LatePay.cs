namespace Zererizoz.LocalRealm;

/// <summary>What is due to heroes who aren't there.</summary>
static class LatePay
{
    extension(Realm realm)
    {
        /// <summary>Lets a hero get or do something. If nobody plays him, his deeds count all the same.</summary>
        public void ActFor(Hero hero, Action act)
        {
            bool isAway = hero.Deeds == null;
            if (isAway) hero.Deeds = [];
            try
            {
                act();
                if (isAway) realm.TellDeeds(hero);
            }
            finally
            {
                if (isAway) hero.Deeds = null;
            }
        }

        /// <summary>Pays a hero for what has ended without him. His game hears what he has now, as soon as it can listen.</summary>
        public void PayLate(Hero hero, Action pay)
        {
            hero.BagAsTold ??= hero.Bag.ToDictionary(PlaceOf, slot => slot.cm_count);
            int dia = hero.Self.dia;
            realm.ActFor(hero, pay);
            if (hero.Player is not { HasEntered: true } || hero.Self.dia <= dia) return;
            // No event tells a game of tradeable diamonds, so a letter brings them.
            Mail.Post(realm, hero, new("MAIL_NAME_DIA", "MAIL_DESC_DIA") { Dia = hero.Self.dia - dia });
            hero.Self.dia = dia;
        }
    }

    internal static (int, bool) PlaceOf(PDInventorySlot slot) => (slot.slotNo, slot.isExtraSlot);
}

/// <summary>Tells games of late pay. One that asks for all about its hero has heard it thereby.</summary>
sealed class LateNews : Feature
{
    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot) => hero.BagAsTold = null;

    public override void Service()
    {
        foreach (var player in Realm.Players)
            if (player is { HasEntered: true, Hero.BagAsTold: { } known }) Tell(player, player.Hero, known);
    }

    void Tell(Player player, Hero hero, Dictionary<(int, bool), int> known)
    {
        hero.BagAsTold = null;
        var own = HeroForms.Own(Realm.Data, hero);
        if (own.equippedGearExs is []) own.equippedGearExs = [new()]; // by these his game knows that the record is meant for him
        player.Send(new SEBHeroInterestAreaEnterEventBody { accountHero = own });
        foreach (var slot in hero.Bag.Where(slot => known.GetValueOrDefault(LatePay.PlaceOf(slot), -1) != slot.cm_count))
            player.Send(new SEBDropObjectAcquiredEventBody
            {
                gold = hero.Self.gold, ownGold = hero.Self.ownGold, accumulateGold = hero.Of<Earnings>().Gold, changedInventorySlot = slot,
                gear = hero.Gears.Find(gear => gear.id == slot.eq_accountHeroGearId),
            });
    }
}
