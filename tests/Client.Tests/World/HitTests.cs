using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>Verdicts that come at awkward moments, and fights between heroes that only other places have.</summary>
public sealed class HitTests : IDisposable
{
    const int Own = PlayGround.HeroId, Other = 20, Rush = 3;

    readonly PlayGround ground = new();

    public HitTests() => Scene.AddHeroData(Record(Own, 0));

    public void Dispose() => ground.Dispose();

    InGameController Scene => ground.Controller;

    static PDAccountHero Record(int id, float x, int weapon = 0) => new()
    {
        accountHeroId = id, name = "Robin", heroId = 1, level = 15, hp = 100, realMaxHP = 100, moveSpeed = 5, position = new(x, 0, 0),
        equippedGears = weapon == 0 ? [] : [new() { equippedGearSlotId = 6, gearId = weapon }],
    };

    CPlayerObject Come()
    {
        Scene.ReceiveEnterUser(Record(Other, 5));
        ground.Frame(5);
        return Scene.FindHero(Other);
    }

    CMonsterObject AddMonster(float x = 2)
    {
        var monster = ground.AddMonster(x, 0);
        (Scene.MonsterManager[monster.InstanceId], Scene.MonsterDataManager[monster.InstanceId]) = (monster, monster.Record);
        return monster;
    }

    static SEBMonsterHitEventBody Hit(CMonsterObject monster, int by, int hp, int damage, int skillId = 0) => new()
    {
        monsterInstanceId = monster.InstanceId, hp = hp, maxHP = 100,
        hitResult = new() { attacker = new PDHeroAttacker { accountHeroId = by }, skillId = skillId, damage = damage, hpDamage = damage },
    };

    [Fact]
    public void A_verdict_waits_for_the_blow_unless_a_second_pushes_it_out_or_it_comes_too_late()
    {
        var monster = AddMonster();
        ground.Hero.Animator.Fire("attack1");
        ground.Frame(2);
        Scene.ReceiveMonsterHitEvent(Hit(monster, Own, 90, 10));
        Assert.Equal(100, monster.Record.HpBar);
        Scene.ReceiveMonsterHitEvent(Hit(monster, Own, 1, 0));
        Assert.Equal(90, monster.Record.HpBar);
        ground.Hero.AttackEvent(0);
        Assert.Equal((90, 90), (monster.Record.Hp, monster.Record.HpBar));
        ground.Frame(60);
        Scene.ReceiveMonsterHitEvent(Hit(monster, Own, 80, 10));
        Assert.Equal(80, monster.Record.HpBar);
    }

    [Fact]
    public void Each_landing_of_a_skill_shows_a_hit_and_whatever_comes_too_late_for_its_own_shows_at_once()
    {
        const int steelCircle = 2;
        var monster = AddMonster();
        Config.SelectedPlayCharacter.AccountHeroSkillList = [new(steelCircle, 1, 0, 0, 0, 0, 0, 0, 10)];
        ground.Control.CastingSkillIndex = steelCircle;
        ground.Hero.Animator.Fire("skill2");
        ground.Frame(22); // its first landing is past
        foreach (int hp in (int[])[90, 80, 70]) Scene.ReceiveMonsterHitEvent(Hit(monster, Own, hp, 10, steelCircle));
        List<int> bars = [monster.Record.HpBar];
        while (ground.Control.Attack)
        {
            ground.Frame();
            if (monster.Record.HpBar != bars[^1]) bars.Add(monster.Record.HpBar);
        }
        Assert.Equal([90, 80, 70], bars);
    }

    [Fact]
    public void What_a_hero_has_done_counts_when_he_leaves_before_it_is_seen()
    {
        Come();
        var (wounded, killed) = (AddMonster(), AddMonster());
        Scene.ReceiveMonsterHitEvent(Hit(wounded, Other, 60, 40));
        Scene.ReceiveMonsterHitEvent(Hit(killed, Other, 0, 100, skillId: 1));
        Scene.ReceiveExitUser(Other);
        Assert.Equal((60, 60, "Dead"), (wounded.Record.Hp, wounded.Record.HpBar, killed.Object.Tag));
    }

    [Theory, InlineData(Own), InlineData(Other)]
    public void What_a_blow_has_done_shows_when_it_is_broken_off(int by)
    {
        Come();
        var (monster, striker) = (AddMonster(), Scene.FindHero(by));
        striker.UpdateAttack(0, 0);
        ground.Frame(5);
        Scene.ReceiveMonsterHitEvent(Hit(monster, by, 0, 100));
        Assert.Equal("Mob", monster.Object.Tag);
        striker.Animator.Fire("win");
        ground.Frame(2);
        Assert.Equal("Dead", monster.Object.Tag);
    }

    [Fact]
    public void A_death_that_is_never_shown_comes_all_the_same()
    {
        var monster = AddMonster();
        var striker = Come();
        striker.Animator.Set("ride", true);
        ground.Frame(2);
        striker.UpdateAttack(0, 0); // which he can't show
        Scene.ReceiveMonsterHitEvent(Hit(monster, Other, 0, 100));
        ground.Frame(170);
        Assert.Equal("Mob", monster.Object.Tag);
        ground.Frame(20);
        Assert.Equal(("Dead", 0, 0), (monster.Object.Tag, monster.Record.Hp, Scene.MonsterDataManager.Count));
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 0)]
    public void Only_a_hero_s_skill_of_that_number_pushes(bool byHero, float pushed)
    {
        Config.SelectedPlayCharacter.HpBar = 500;
        PDAttacker attacker = byHero ? new PDHeroAttacker { accountHeroId = Other } : new PDMonsterAttacker();
        var result = new PDHitResult { attacker = attacker, skillId = Rush, damage = 100, hpDamage = 100, position = new(0, 0, 3) };
        Scene.HandlePlayerHitResult(new() { accountHeroId = Own, hp = 400, hitResult = result }, 30);
        ground.Frame(60);
        Assert.Equal((400, 370), (Config.SelectedPlayCharacter.Hp, Config.SelectedPlayCharacter.HpBar));
        Assert.Equal(pushed, ground.Hero.Position.Z, 0.5f);
    }

    [Theory]
    [InlineData(false, 3, 400)]
    [InlineData(true, 0, 0)]
    public void A_push_that_nobody_sees_land_moves_all_but_the_dead(bool dies, float pushed, int hp)
    {
        Come().UpdateSkill(0, Rush, default);
        var result = new PDHitResult { attacker = new PDHeroAttacker { accountHeroId = Other }, skillId = Rush, damage = 1, hpDamage = 1, position = new(0, 0, 3) };
        Scene.ReceiveHeroHitEvent(new() { accountHeroId = Own, hp = 400, hitResult = result });
        if (dies) Scene.ReceiveHeroAbnormalStateHit(new() { accountHeroId = Own, attacker = result.attacker });
        Scene.ReceiveExitUser(Other);
        ground.Frame(60);
        Assert.Equal(pushed, ground.Hero.Position.Z, 0.5f);
        Assert.Equal(hp, Config.SelectedPlayCharacter.Hp);
    }

    [Fact]
    public void A_push_lets_go_of_who_is_taken_elsewhere_meanwhile()
    {
        var result = new PDHitResult { attacker = new PDHeroAttacker { accountHeroId = Other }, skillId = Rush, damage = 1, hpDamage = 1, position = new(0, 0, 3) };
        Scene.HandlePlayerHitResult(new() { accountHeroId = Own, hp = 400, hitResult = result }, 0);
        ground.Frame(5);
        ground.Hero.SetPositionByForce(new(10, 0, 0), -1);
        ground.Frame(60);
        Assert.InRange(Vector3.Distance(ground.Hero.Position, new(10, 0, 0)), 0, 0.1f);
    }

    [Fact]
    public void A_push_is_reported_for_those_who_give_way()
    {
        var (plain, boss) = (AddMonster(2), AddMonster(-2));
        boss.SetMonsterType(2);
        ground.Frame();
        ground.Heard();
        Scene.SendPlayerSkillHitEvent(Own, [77], Rush, [Own], true);
        Scene.SendPlayerSkillHitEvent(Own, [plain.InstanceId, 77, boss.InstanceId], Rush, [Own], true);
        ground.Frame(2);
        Assert.Equal([5, -2], Assert.Single(ground.Heard<CEBHeroSkillHitEventBody>()).targets.Select(target => MathF.Round(target.position.x, 2)));
    }

    [Theory]
    [InlineData(PlayerLocation.Region, 4, 4)]
    [InlineData(PlayerLocation.Arena, 5, 0)]
    [InlineData(PlayerLocation.TournamentArenaFinal, 5, 0)]
    public void Kills_in_a_row_count_in_battles(PlayerLocation location, int ofWinner, int ofLoser)
    {
        var other = Come();
        Config.SelectedPlayCharacter.InDungeonInfo.Location = location;
        ground.Hero.ContinuousKillCount = other.ContinuousKillCount = 4;
        Scene.ReceiveHeroAbnormalStateHit(new() { accountHeroId = Other,
            attacker = new PDHeroAttacker { accountHeroId = Own }, killer = new PDHeroKiller(Own, "Mirabel") });
        Assert.Equal((true, ofWinner, ofLoser), (other.Dead, ground.Hero.ContinuousKillCount, other.ContinuousKillCount));
    }

    [Theory]
    [InlineData(Own, true)]
    [InlineData(Other, false)]
    public void A_drop_that_was_picked_up_before_it_fell_flies_only_to_the_player(int looter, bool flies)
    {
        Come();
        Scene.ReceiveDropObjectLootedEvent(new() { dropObjectId = 5, accountHeroId = looter });
        Scene.CreateDropItem(new() { id = 5, type = PDDropObject.kType_Item, itemId = 14006, ownerId = looter, position = new(4, 0, 0) });
        Assert.Equal((flies, false), (SceneObject.All<ItemObject>() is not [], Scene.IsExistDropItem()));
        ground.Frame(60);
        Assert.Empty(SceneObject.All<ItemObject>());
    }

    [Fact]
    public void A_costume_is_remembered_for_a_hero_out_of_sight()
    {
        Scene.AddHeroData(Record(Other, 60));
        Scene.ReceiveCostumeChangedEvent(new() { accountHeroId = Other, costumeId = 101, costumeVisible = true });
        Assert.Equal((101, true), (Scene.FindHeroData(Other).CostumeId, Scene.FindHeroData(Other).CostumeVisible));
    }

    // --- The opponent in the field of honor ---

    CPvpUserObject Challenge(int weapon)
    {
        var body = ground.App.Resources.Load<SceneObject>("Avatar/Player11").Copy(new Vector3(12, 0, 0), Quaternion.Identity);
        body.Get<CPlayerObject>().Destroy();
        var opponent = body.Add<CPvpUserObject>();
        var record = new AccountHero(Record(Other, 12, weapon));
        (opponent.Id, Scene.HeroManager[Other], ground.Hero.Object.Tag) = (Other, opponent, "Mob");
        opponent.InitUser(record);
        ground.Frame(3);
        ground.Heard();
        opponent.Init(record);
        return opponent;
    }

    [Fact]
    public void An_unarmed_opponent_comes_strikes_and_spares_the_dead()
    {
        var opponent = Challenge(weapon: 0);
        ground.Frame(240);
        Assert.InRange(opponent.Position.X, 1, 1.5f);
        Assert.All(ground.Heard<CEBHeroAttackHitEventBody>(), hit => Assert.Equal((Other, Own), (hit.attackerId, hit.accountHeroId)));
        Assert.Equal(default, Scene.FindHeroData(Own).Position);
        var heard = ground.Heard();
        Assert.Contains(new CEBHeroAttackHitEventBody().Name, heard);
        Assert.Single(heard, name => name == new CEBHeroMoveStartEventBody().Name);

        ground.Hero.Object.Tag = "Dead";
        ground.Frame(60);
        ground.Heard();
        ground.Frame(120);
        Assert.Empty(ground.Heard());
    }

    [Fact]
    public void An_armed_opponent_casts_his_buff_until_it_works_and_then_each_skill_as_it_is_ready()
    {
        var opponent = Challenge(weapon: 1001);
        ground.Frame(120);
        Assert.Equal([5], ground.Heard<CEBHeroBeginSkillEventBody>().Select(cast => cast.skillId).Distinct());
        opponent.AddAbnormalState(Config.HeroSkillList.Find(5).AbnormalState, 1, 1, 5, 0);
        ground.Frame(480);
        var hits = ground.Heard<CEBHeroSkillHitEventBody>();
        Assert.Equal([1, 2, 3, 4], hits.Select(hit => hit.skillId).Distinct().Order());
        Assert.All(hits, hit => Assert.Equal((Other, Own), (hit.attackerId, ((PDHeroHitTarget)Assert.Single(hit.targets)).accountHeroId)));
    }
}
