using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>When a hero can drink again, and which potion he drinks.</summary>
sealed class PotionBelt
{
    public DateTimeOffset NextByHand { get; set; }
    public int ManualPotionId { get; set; }
    public bool IsAutomatic { get; set; } = true;
}

sealed class HpPotions : Feature
{
    const int TooEarly = 101, Healthy = 102, NotNow = 103;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<UseHPPotionCommandBody, UseHPPotionResponseBody>(Drink);
        commands.Play<HpPotionSettingCommandBody, HpPotionSettingResponseBody>((player, command) =>
        {
            player.Hero.Of<PotionBelt>().ManualPotionId = command.manualHpPotionId;
            return new HpPotionSettingResponseBody();
        });
        commands.Play<AutomaticUseHpPotionCommandBody, AutomaticUseHpPotionResponseBody>((player, command) =>
        {
            player.Hero.Of<PotionBelt>().IsAutomatic = command.isAutomaticUseHpPotion;
            return new AutomaticUseHpPotionResponseBody();
        });
        commands.Play<PotionAutoRateBattleSettingCommandBody, PotionAutoRateBattleSettingResponseBody>((player, command) =>
        {
            if (command.hpPotionAutoRate is < 0 or > 100) return NotNow;
            player.Hero.Self.hpPotionAutoRate = command.hpPotionAutoRate;
            return new PotionAutoRateBattleSettingResponseBody();
        });
    }

    Reply<UseHPPotionResponseBody> Drink(Player player, UseHPPotionCommandBody command)
    {
        var (hero, belt) = (player.Hero, player.Hero.Of<PotionBelt>());
        int most = HeroValues.MaxHp(Realm.Data, hero);
        if (Realm.Now < belt.NextByHand) return TooEarly;
        if (hero.Self.hp >= most) return Healthy;
        var bag = new Bag(hero);
        var slot = bag[command.useItemInventorySlotNo, command.isExtraSlot];
        var potion = Realm.Data.Tables.items.FirstOrDefault(item => item.itemId == slot?.cm_itemId && item.itemType == Items.Potion);
        if (hero.Self.hp <= 0 || potion == null || !bag.Take(slot, 1)) return NotNow;
        int before = hero.Self.hp;
        hero.Self.hp = Math.Min(before + potion.value1, most);
        belt.NextByHand = Realm.Now.AddSeconds(Realm.Data.Tables.gameConfig.manualHpPotionCoolTime);
        return new UseHPPotionResponseBody { hp = hero.Self.hp, restoredHP = hero.Self.hp - before };
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var belt = player.Hero.Of<PotionBelt>();
        (entry.manualHpPotionId, entry.isAutomaticUseHpPotion) = (belt.ManualPotionId, belt.IsAutomatic);
    }
}
