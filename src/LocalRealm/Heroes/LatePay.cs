namespace Zererizoz.LocalRealm;

/// <summary>What is due to heroes who aren't there.</summary>
static class LatePay
{
    extension(Realm realm)
    {
        /// <summary>Lets a hero get or do something. If nobody plays him, his deeds count all the same.</summary>
        public void ActFor(Hero hero, Action act)
        {
            if (hero.Player != null)
            {
                act();
                return;
            }
            var standIn = hero.Player = Player.StandInFor(realm, hero);
            try
            {
                act();
                realm.TellDeeds(standIn);
            }
            finally
            {
                hero.Player = null;
            }
        }

        /// <summary>Pays a hero for what has ended without him. If he is in play elsewhere, his client hears what he has now.</summary>
        public void PayLate(Hero hero, Action pay)
        {
            var before = hero.Bag.ToDictionary(PlaceOf, slot => slot.cm_count);
            realm.ActFor(hero, pay);
            if (hero.Player is not { HasEntered: true } player) return;
            player.Send(new SEBHeroInterestAreaEnterEventBody { accountHero = HeroForms.Own(realm.Data, hero) });
            foreach (var slot in hero.Bag.Where(slot => before.GetValueOrDefault(PlaceOf(slot), -1) != slot.cm_count))
                player.Send(new SEBDropObjectAcquiredEventBody
                {
                    gold = hero.Self.gold, ownGold = hero.Self.ownGold, accumulateGold = hero.Of<Earnings>().Gold, changedInventorySlot = slot,
                    gear = hero.Gears.Find(gear => gear.id == slot.eq_accountHeroGearId),
                });
        }
    }

    static (int, bool) PlaceOf(PDInventorySlot slot) => (slot.slotNo, slot.isExtraSlot);
}
