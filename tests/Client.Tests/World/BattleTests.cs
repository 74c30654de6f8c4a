using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.Hunt;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Fights against the realm's monsters, from the button to the reward.</summary>
public sealed class BattleTests
{
    const int Treant = 204;

    static InGameController Scene => PlayedGame.Scene;
    static CPlayerObject Body => PlayedGame.Player;
    static PlayerControl Control => Body.Control;

    [Theory]
    [InlineData(1, 1.2f)]
    [InlineData(2, 6)]
    [InlineData(3, 6)]
    public void A_monster_struck_down_by_hand_counts_teaches_and_pays(int classId, float distance)
    {
        using var game = Begin(classId: classId);
        long gold = Own.OwnGold;
        var monster = game.Meet(distance);
        var record = monster.Record;
        game.Slay(monster);
        Assert.Equal(("Dead", 0, 0, 1), (monster.Object.Tag, record.Hp, record.HpBar, Own.MonsterKillCount));
        Assert.True(Own.Experience > 0);
        Assert.Equal((game.Saved.Self.level, game.Saved.Self.exp), (Own.Level, Own.Experience));

        game.Frame(2);
        var heap = Scene.ItemManager.Values.Single(item => item.Dropobject.type == PDDropObject.kType_Gold);
        int worth = heap.Dropobject.gold;
        Assert.InRange(Vector3.Distance(heap.Position, monster.Position), 0, 4);
        game.Until(() => Toasts.Contains(Say("A02_TXT_051", worth)), 5);
        Assert.Equal((gold + worth, false, true), (Own.OwnGold, heap.Object.Active, monster == null));
    }

    [Fact]
    public void A_skill_comes_onto_its_button_with_the_kill_that_brings_its_level()
    {
        const int slot = 1;
        using var game = Begin(Harmless);
        int level = Own.GetAccountHeroSkillBySlotId(slot).HeroSkill.RequiredHeroLevel;
        game.Change(hero => (hero.Self.level, hero.Self.exp) =
            (level - 1, game.Realm.Data.Tables.heroLevels.First(row => row.heroId == 1 && row.level == level - 1).requiredLevelUpExp - 1));
        game.Until(() => Scene.MonsterManager.Count > 3);
        Assert.False(IsShown($"PanelMenuRightBottom2/ButtonSkill{slot}/Image"));
        game.Slay(game.Meet());
        Assert.Equal((level, true), (Own.Level, IsShown($"PanelMenuRightBottom2/ButtonSkill{slot}/Image")));
    }

    [Fact]
    public void A_blow_counts_when_it_is_seen_to_land()
    {
        using var game = Begin(classId: 2, delay: 0);
        var record = game.Meet(7).Record;
        Control.OnAttackEvent();
        game.Until(() => Body.AttackReceiveBody != null, 0.2f);
        var verdict = Body.AttackReceiveBody;
        game.Until(() => SceneObject.All<CProjectileEffect>() is not [], 0.5f);
        Assert.Equal(record.MaxHP, record.HpBar);
        game.Until(() => Body.AttackReceiveBody == null, 0.5f);
        Assert.Equal((verdict.hp, verdict.hp), (record.Hp, record.HpBar));
    }

    /// <param name="hits">how often the bar falls, at least, while the skill is being shown.</param>
    [Theory]
    [InlineData(1, 0, 1, 0)]
    [InlineData(1, 1, 3, 0)]
    [InlineData(1, 3, 1, 4)]
    [InlineData(2, 0, 1, 0)]
    [InlineData(2, 1, 3, 1)]
    [InlineData(2, 2, 1, 0)]
    [InlineData(2, 3, 1, 5)]
    [InlineData(3, 0, 1, 7)]
    [InlineData(3, 1, 1, 1)]
    [InlineData(3, 2, 2, 4)]
    [InlineData(3, 3, 2, 0)]
    public void A_skill_lands_with_its_movement_and_leaves_its_state_for_a_while(int classId, int slot, int hits, int stateType)
    {
        using var game = Begin(Harmless, classId, Treant, level: 15, delay: 0.05);
        var monster = game.Meet(2);
        var (record, speed) = (monster.Record, monster.Agent.Speed);
        Press($"PanelMenuRightBottom2/ButtonSkill{slot}");
        var bars = new HashSet<int> { record.MaxHP };
        game.Until(() => Control.Attack, 0.2f);
        game.Until(() => !Control.Attack || bars.Add(record.HpBar) && false, 2);
        Assert.InRange(bars.Count - 1, hits, hits + 1);
        Assert.Equal(stateType, monster.AbnormalStates.SingleOrDefault()?.abnormalStateInstance.Type ?? 0);
        Assert.Equal((stateType == 4, stateType == 1 ? speed / 2 : speed, stateType != 0),
            (monster.IsStunned, monster.Agent.Speed, monster.DebuffEffect != null));

        int struck = record.HpBar;
        game.Until(() => monster.AbnormalStates.Count == 0, 6);
        Assert.Equal((false, speed, true), (monster.IsStunned, monster.Agent.Speed, monster.DebuffEffect == null));
        Assert.Equal((stateType is 5 or 7, monster.LastHp), (record.HpBar < struck, record.HpBar));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_skill_pressed_in_the_middle_of_a_blow_comes_next(bool strikesOn)
    {
        using var game = Begin(Harmless, monsterId: Treant, level: 15);
        game.Meet();
        Control.OnAttackEvent();
        game.Until(() => Control.Attack, 1);
        var skill = Own.GetAccountHeroSkillBySlotId(1);
        Press("PanelMenuRightBottom2/ButtonSkill1");
        Assert.Equal(0, skill.RemainCoolTime);
        game.Until(() =>
        {
            if (strikesOn) Press("PanelMenuRightBottom2/ButtonAction");
            return skill.RemainCoolTime > 0;
        }, 2);
    }

    [Fact]
    public void A_rush_throws_back_what_is_before_the_hero_and_spares_what_is_behind()
    {
        using var game = Begin(Harmless, monsterId: Treant, level: 15);
        var ahead = game.Meet(2);
        var way = OpenWayFrom(ahead.Position);
        game.StepTo(ahead.Position - way * 2);
        var behind = Scene.MonsterManager.Values.Where(other => other != ahead).MinBy(Away);
        behind.SetPositionByForce(Body.Position - way * 2.4f, -1);
        Press("PanelMenuRightBottom2/ButtonSkill2");
        game.Until(() => Away(ahead) > 4, 1.5f);
        Assert.True(ahead.Record.HpBar < ahead.Record.MaxHP);
        Assert.Equal(behind.Record.MaxHP, behind.Record.HpBar);
    }

    /// <summary>Trees stand about: whoever is pushed against one stops there.</summary>
    static Vector3 OpenWayFrom(Vector3 position) => new[] { Vector3.UnitZ, Vector3.UnitX, -Vector3.UnitZ, -Vector3.UnitX }
        .First(way => !Navigation.Blocked(position, position + way * 5, out _, NavigationAreas.Walkable));

    [Fact]
    public void Thorns_hurt_who_strikes_them()
    {
        using var game = Begin((realm, hero) =>
        {
            realm.Breed(kind => (kind.physicalOffense, kind.magicalOffense, kind.damageReflex) = (0, 0, 1_000_000));
            hero.Self.hp = 20;
        }, monsterId: Treant);
        game.Meet();
        Control.OnAttackEvent();
        game.Until(() => Body.Dead, 1);
        Assert.Equal((0, 0, true), (Own.HpBar, game.Saved.Self.hp, Control.Dead));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Left_to_himself_a_hero_buffs_hunts_and_loots_and_agrees_with_the_realm(int classId)
    {
        using var game = Begin(classId: classId, monsterId: 104, level: 15);
        Press("PanelMenuRight/ToggleAuto");
        game.Until(() => Body.HasDefenceBuff || Body.HasCriticalBuff || Body.HasAttackBuff, 5);
        game.Until(() => Own.MonsterKillCount >= 8, 90);
        Assert.DoesNotContain(Protocol.ClientCommandName.kCommand_CounterAttackTraceTargetSetting, game.Sent); // his buff was no other hero's blow
        Press("PanelMenuRight/ToggleAuto");
        game.Realm.Breed(kind => kind.physicalOffense = kind.magicalOffense = 0);
        game.Seconds(4);

        var self = game.Saved.Self;
        game.Until(() => Own.HpBar == self.hp, 5); // he recovers
        Assert.False(Control.IsAutoAttack);
        Assert.Equal((self.level, self.exp, self.ownGold, self.hp), (Own.Level, Own.Experience, Own.OwnGold, Own.HpBar));
        Assert.Equal(game.Saved.Bag.Select(slot => (slot.slotNo, Math.Max(slot.cm_count, 1))).Order(),
            Own.InventoryList.Select(slot => (slot.SlotNo, slot.Count)).Order());
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void Left_to_himself_a_hero_walks_into_range_of_monsters_that_have_not_seen_him(int classId)
    {
        using var game = Begin((_, hero) => hero.Position = (Vector3)hero.Position - Vector3.UnitZ * 24, classId);
        Press("PanelMenuRight/ToggleAuto");
        game.Until(() => Own.MonsterKillCount > 0, 15);
    }

    [Fact]
    public void Who_is_sent_away_from_his_battle_goes_though_it_would_go_on_after_an_interruption()
    {
        using var game = Begin(Harmless);
        game.App.Preferences.Set(PreferenceKeys.MaintainAutoBattleId, 1);
        Press("PanelMenuRight/ToggleAuto");
        game.Until(() => Own.MonsterKillCount > 0, 30);
        var goal = Scene.AdjustDestinationPoint(Continents.At(Own.ContinentId, 0, 0), flying: false);
        game.Until(() => Control.Attack, 5);
        Control.SetOut(Own.ContinentId, goal, 1);
        game.Until(() => Vector3.Distance(Body.Position, goal) < 2, 20);
        game.Seconds(1);
        Assert.False(Control.IsAutoAttack || IsOn("PanelMenuRight/ToggleAuto"));
    }

    [Fact]
    public void A_monster_that_is_left_behind_goes_home_and_heals()
    {
        using var game = Begin(Harmless, monsterId: Treant);
        var monster = game.Meet();
        Control.OnAttackEvent();
        game.Until(() => monster.Record.HpBar < monster.Record.MaxHP && monster.Ownership == Ownership.Target, 2);
        game.StepTo(Body.Position + new Vector3(22, 0, 0));
        game.Seconds(1);
        Assert.Equal((Ownership.None, monster.Record.MaxHP), (monster.Ownership, monster.Record.HpBar));
    }

    [Fact]
    public void What_the_player_does_not_want_lies_there_until_its_time_is_over_or_he_leaves()
    {
        using var game = Begin((realm, hero) =>
        {
            Harmless(realm, hero);
            hero.Self.isLootGold = false;
        });
        game.Slay(game.Meet());
        game.Seconds(5);
        Assert.Single(Scene.ItemManager.Values, drop => drop.Dropobject.type == PDDropObject.kType_Gold);
        game.Clock.Pass(56);
        game.Until(() => !Scene.IsExistDropItem(), 1);

        game.Slay(game.Meet());
        game.Until(Scene.IsExistDropItem, 1);
        game.TravelTo(0);
        Assert.Empty(SceneObject.All<ItemObject>());
    }

    [Theory]
    [InlineData("free", 7, 1)]
    [InlineData("stone", 7, 0)]
    [InlineData("diamonds", 2, 1)]
    public void A_hero_falls_gets_up_and_is_safe_for_a_moment(string way, int diamondsLeft, int stonesLeft)
    {
        using var game = Begin((realm, hero) =>
        {
            realm.Breed(kind => kind.physicalOffense = 100_000);
            (hero.Self.dia, hero.Self.vipLevel) = (7, 1);
            hero.Bag.Add(new() { slotNo = 9, inventoryItemType = PDInventorySlot.kInventoryItemType_Item, cm_itemId = Items.RevivalStone, cm_count = 1 });
        });
        game.Meet();
        game.Until(() => Body.Dead);
        Assert.Equal(("Dead", 0, 0), (Body.Object.Tag, Own.Hp, game.Saved.Self.hp));

        Action revive =
            way switch { "free" => Scene.SendHeroInstantRevival, "stone" => Scene.SendRevivalStoneInstantRevival, _ => Scene.SendDiaInstantRevival };
        revive();
        revive(); // an impatient player pays once
        game.Seconds(4);
        Assert.Equal(("Player", (int)Own.TotalMaxHp), (Body.Object.Tag, Own.HpBar));
        Assert.Equal((diamondsLeft, stonesLeft, way == "free" ? 1 : 0), (Own.Dia, Own.GetItemCount(Items.RevivalStone), Own.GetRevivalCount()));

        game.Until(() => Body.Dead); // and nothing is left for a second time
        revive();
        game.Seconds(1);
        Assert.True(Body.Dead);
    }

    // --- Among others ---

    [Fact]
    public void A_great_fight_leaves_nothing_behind()
    {
        using var melee = new Melee(heroCount: 12, monsterCount: 4);
        int before = melee.ObjectCount;
        melee.Begin();
        for (int i = 0; i < 600; i++) melee.Frame();
        Assert.True(melee.Kills > 5 && melee.ObjectCount > before + 16);
        melee.End();
        Assert.Equal(before, melee.ObjectCount);
    }

    [Fact]
    public void Another_player_is_seen_to_undress_and_to_dress_and_can_be_fought_in_the_wilds()
    {
        const int ashenBoar = 601, weapon = 6, everybody = 1;
        using var game = Begin(Harmless, monsterId: ashenBoar);
        using var visitor = new Visitor(game.Realm);
        int id = visitor.Play("Robin").HeroId;
        var robin = game.Realm.Accounts.Heroes.First(hero => hero.Id == id);
        PutAmong(game.Realm, robin, ashenBoar);
        visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody());
        game.Until(() => Scene.FindHero(id) != null);
        var (other, sword) = (Scene.FindHero(id), robin.Worn.First(gear => gear.equippedGearSlotId == weapon));
        game.Until(() => other.Dresser.GetGearid(weapon) == sword.gearId, 1);

        visitor.Send<UnequipGearResponseBody>(new UnequipGearCommandBody { gearSlotId = weapon });
        game.Until(() => other.Dresser.GetGearid(weapon) == 0, 1);
        sword.enchantLevel = 11;
        visitor.Send<EquipGearResponseBody>(new EquipGearCommandBody { accountHeroGearId = sword.id, gearSlotId = weapon });
        game.Until(() => other.Dresser.GetGearid(weapon) == sword.gearId, 1);
        Assert.Equal(11, Scene.FindHeroData(id).GearIn(weapon).enchantLevel);

        int kills = 0;
        Scene.OnPlayerKillUser.On(Body, () => kills++);
        (robin.Self.hp, robin.Self.hpPotionAutoRate) = (1, 0);
        game.Saved.Of<PvpChoice>().ModeId = everybody;
        Scene.SendPlayerAttackHitEvent(0, id, PDHitTarget.kType_Hero);
        game.Until(() => other.Dead, 1);
        Assert.Equal((1, "Dead"), (kills, other.Object.Tag));
        robin.Self.dia = 5;
        visitor.Send<DiaInstantRevivalResponseBody>(new DiaInstantRevivalCommandBody());
        game.Until(() => !other.Dead, 1);
        Assert.Equal(robin.Self.hp, Scene.FindHeroData(id).HpBar);
    }
}
