using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class MonsterTests : IDisposable
{
    const int Wolf = 2, Ghost = 9;

    readonly PlayGround ground = new();
    long lastMonster = 100;

    public MonsterTests()
    {
        foreach (string bundle in (string[])["monster", "effect_mon", "effect_common"]) ground.App.AddBuiltBundle(bundle);
    }

    public void Dispose() => ground.Dispose();

    List<int> Felt => ground.Damages;

    CMonsterObject Meet(int shape, float x, float z, bool isBoss = false, Vector3 home = default)
    {
        var kind = Config.MonsterList.First(monster => monster.MonsterCharacterId == shape);
        PDMonsterInstance record = isBoss ? new PDContinentBossMonsterInstance() : new PDContinentMonsterInstance();
        (record.instanceId, record.monsterId, record.monsterCharacterId, record.nameKey) = (++lastMonster, kind.MonsterId, shape, kind.NameKey);
        (record.hp, record.maxHP, record.attackRange, record.moveSpeed, record.visibilityDistance) = (100, 100, 2, 3, 8);
        var template = Config.LoadBundleAsset<SceneObject>("monster", $"mon_{shape:0000}");
        var monster = template.Copy(new(x, 0, z), Quaternion.Identity).Get<CMonsterObject>();
        ground.Controller.MonsterManager[record.instanceId] = monster;
        monster.Init(new Mob(record), home, 0);
        ground.Frame();
        return monster;
    }

    static SEBHeroHitEventBody Hit(int damage, int hero = PlayGround.HeroId, int count = 0) =>
        new() { accountHeroId = hero, hp = 50, hitResult = new() { damage = damage, hpDamage = damage, hitCount = count } };

    void Own(CMonsterObject monster, MonsterOwnerType type = MonsterOwnerType.Target, int owner = PlayGround.HeroId) =>
        monster.SetMonsterOwnership(type, owner, ground.Hero.Object);

    // --- Attacks ---

    [Fact]
    public void Who_comes_back_among_monsters_is_left_alone_until_he_takes_a_step()
    {
        using var game = Hunt.Begin();
        game.Meet();
        game.Until(() => game.Saved.Self.hp < PlayedGame.Own.TotalMaxHp);
        game.Restart();
        int hp = game.Saved.Self.hp;
        game.Seconds(60);
        Assert.True(game.Saved.Self.hp >= hp);
        game.StepAside();
        hp = game.Saved.Self.hp;
        game.Until(() => game.Saved.Self.hp < hp);
    }

    [Fact]
    public void A_blow_is_felt_when_it_lands()
    {
        var wolf = Meet(Wolf, 0, 1);
        wolf.AddAttackInfo(0, 0, default, 180);
        wolf.AddAttackHitResult(Hit(5), false);
        wolf.AddAttackHitResult(Hit(7, hero: 8), false);
        ground.Frame(2);
        Assert.True(wolf.Strikes);
        Assert.Equal(180, wolf.Object.Angles.Y, 0.1f);
        Assert.Empty(Felt);
        ground.Frame(30);
        Assert.Equal([5, 7], Felt);
        Assert.True(wolf.Strikes);
        ground.Frame(30);
        Assert.False(wolf.Strikes);
        Assert.Empty(wolf.AttackInfoQueue);
    }

    [Fact]
    public void An_attack_leaves_with_its_movement_and_nothing_is_lost()
    {
        var wolf = Meet(Wolf, 0, 1);
        wolf.AddAttackHitResult(Hit(3), false);
        Assert.Equal([3], Felt);

        wolf.AddAttackInfo(0, 0, default, 0);
        wolf.AddAttackInfo(1, 0, default, 0);
        ground.Frame(40);
        // The first blow has fallen without a result, which comes late.
        wolf.AddAttackHitResult(Hit(4), false);
        Assert.Equal([3], Felt);
        ground.Frame(100);
        Assert.Equal([3, 4], Felt);
        Assert.Empty(wolf.AttackInfoQueue);

        wolf.AddAttackInfo(9, 0, default, 0);
        wolf.AddAttackHitResult(Hit(6), false);
        ground.Frame(2);
        Assert.Equal([3, 4, 6], Felt);
    }

    [Fact]
    public void What_finds_no_place_is_spread_over_what_waits()
    {
        var wolf = Meet(Wolf, 0, 1);
        for (int i = 0; i < 4; i++)
        {
            wolf.AddAttackInfo(0, 0, default, 0);
            if (i < 3) wolf.AddAttackHitResult(Hit(100), false);
        }
        Assert.Equal(3, wolf.AttackInfoQueue.Count);
        var late = Hit(10);
        late.hp = 20;
        wolf.AddAttackHitResult(Hit(0), false);
        wolf.AddAttackHitResult(late, false);
        wolf.AddAttackHitResult(Hit(1, hero: 8), false);
        wolf.RemoveObject();
        Assert.Equal([104, 103, 103, 1], Felt);
        Assert.Equal(20, ground.Felt[2].hp);
    }

    [Fact]
    public void A_dead_hero_is_not_struck_again()
    {
        var wolf = Meet(Wolf, 0, 1);
        wolf.AddAttackInfo(0, 0, default, 0);
        wolf.AddAttackHitResult(Hit(1), false);
        wolf.AddAttackInfo(1, 0, default, 0);
        wolf.AddAttackHitResult(Hit(1), false);
        wolf.AddAttackHitResult(Hit(2, hero: 8), false);
        wolf.RemoveAttackInfoUserId(PlayGround.HeroId);
        Assert.Equal(1, Assert.Single(wolf.AttackInfoQueue).AttackNo);
        wolf.ClearAttackInfo();
        Assert.Equal([2], Felt);
    }

    [Fact]
    public void A_skill_that_strikes_twice_is_felt_twice()
    {
        var wolf = Meet(Wolf, 0, 1);
        wolf.Kind = new(new() { nameKey = wolf.Kind.NameKey, monsterSkillId = 5, monsterCharacterId = Wolf });
        wolf.Kind.MonsterSkillList.Add(new(new() { monsterSkillId = 5, hitCount = 2, skillType = 2 }));
        wolf.AddAttackInfo(-1, 1, default, 0);
        wolf.AddAttackHitResult(Hit(1, count: 1), true);
        wolf.AddAttackHitResult(Hit(2, count: 2), true);
        wolf.SkillResultEvent();
        Assert.Equal([1], Felt);
        wolf.SkillResultEvent();
        Assert.Equal([1, 2], Felt);
        Assert.Empty(wolf.AttackInfoQueue);
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(-1, "")]
    [InlineData(0, "effects are off")]
    [InlineData(-1, "effects are off")]
    [InlineData(0, "there is no effect")]
    [InlineData(-1, "there is no effect")]
    [InlineData(0, "it hits nobody")]
    public void A_shot_is_felt_when_it_arrives_seen_or_not(int attack, string hindrance)
    {
        ground.App.Preferences.Set(PreferenceKeys.NotLoadingEffectId, hindrance == "effects are off" ? 1 : 0);
        var ghost = Meet(Ghost, 0, 8);
        if (hindrance == "there is no effect") ghost.Record.MonsterCharacterId = 5000;
        if (hindrance == "it hits nobody") ground.Hero.Object.Layer = Layers.Mob;
        ghost.AddAttackInfo(attack, 1, default, 180);
        ghost.AddAttackHitResult(Hit(5), attack == -1);
        int frames = 0;
        for (; Felt.Count == 0 && frames < 200; frames++) ground.Frame();
        // The shot leaves after 0.37 or 0.55 seconds, and flies 8 metres.
        Assert.InRange(frames / 60f, (attack == 0 ? 0.37f : 0.55f) + 0.35f, (attack == 0 ? 0.37f : 0.55f) + 0.5f);
        ground.Frame(90);
        Assert.Equal([5], Felt);
        Assert.False(ghost.Strikes);
    }

    // --- States ---

    [Fact]
    public void A_stunned_monster_does_nothing_until_its_last_stun_ends()
    {
        var stun = new AbnormalState(new() { as_type = 4, abnormalStateId = 30 });
        var poison = new AbnormalState(new() { as_type = 5, abnormalStateId = 5 });
        var wolf = Meet(Wolf, 5, 5);
        wolf.AddAbnormalState(stun, 1, 1, 0, 0);
        var stars = wolf.DebuffEffect;
        Assert.Equal(wolf.Need("pos_top").Position, stars.Position);
        wolf.Need("pos_top").Destroy();
        wolf.AddAbnormalState(stun, 2, 1, 0, 0);
        Assert.Equal(wolf.Position, wolf.DebuffEffect.Position);
        wolf.AddAbnormalState(poison, 3, 1, 0, 0);
        Assert.True(stars == null);
        wolf.AddAttackInfo(0, 0, default, 0);
        ground.Frame(10);
        Assert.False(wolf.Strikes);

        wolf.RemoveAbnormalState(1, null);
        Assert.True(wolf.IsStunned);
        Assert.NotNull(wolf.DebuffEffect);
        wolf.RemoveAbnormalState(0, new SEBMonsterAbnormalStateFinishedEventBody { abnormalStateInstanceId = 2 });
        wolf.RemoveAbnormalState(3, null);
        Assert.True(wolf.DebuffEffect == null);
        ground.Frame(2);
        Assert.True(wolf.Strikes);
    }

    [Fact]
    public void A_monster_dies_and_is_gone_two_seconds_later()
    {
        var wolf = Meet(Wolf, 0, 1);
        wolf.PlayHitShining();
        ground.Frame(3);
        var body = wolf.Object.GetInChildren<ModelPart>()[0];
        Assert.NotEqual(Color.Black, body.Material.Glow);
        wolf.RemoveObject();
        Assert.Equal(Color.Black, body.Material.Glow);
        ground.Frame(60);
        Assert.Equal(("Dead", "dead"), (wolf.Object.Tag, wolf.Animator.State().Name));
        ground.Frame(62);
        Assert.True(wolf == null);
    }

    // --- Whose client moves it ---

    [Fact]
    public void A_monster_follows_the_player_stands_before_him_and_reports()
    {
        var wolf = Meet(Wolf, 0, 7);
        Own(wolf);
        ground.Heard();
        ground.Frame(60);
        Assert.InRange(wolf.Position.Z, 3.5f, 4.5f);
        Assert.InRange(ground.Heard().Count(name => name == ClientEventName.kEvent_MonsterMove), 3, 5);
        ground.Frame(120);
        Assert.InRange(wolf.Position.Z, 0.6f, 1.5f);
        ground.Heard();
        ground.Frame(120);
        Assert.InRange(ground.Heard().Count(name => name == ClientEventName.kEvent_MonsterMove), 1, 3);

        ground.Hero.Object.Tag = "Dead";
        ground.Frame(240);
        Assert.Equal(Ownership.Controller, wolf.Ownership);
        Assert.InRange(wolf.Position.Z, 6, 7.1f);
    }

    [Theory]
    [InlineData(MonsterOwnerType.Target, PlayGround.HeroId, Ownership.Target)]
    [InlineData(MonsterOwnerType.Target, 8, Ownership.Subordination)]
    [InlineData(MonsterOwnerType.Controller, PlayGround.HeroId, Ownership.Controller)]
    [InlineData(MonsterOwnerType.Controller, 8, Ownership.Subcontroller)]
    public void A_monster_learns_who_moves_it_also_before_it_is_seen(MonsterOwnerType type, int owner, Ownership expected)
    {
        ground.Controller.ReceiveMonsterOwnershipChangeEvent(new() { monsterInstanceId = lastMonster + 1, ownerType = type, ownerId = owner });
        ground.Heard();
        var wolf = Meet(Wolf, 20, 20);
        Assert.Equal(expected, wolf.Ownership);
        Assert.Equal(expected == Ownership.Target, ground.Heard().Contains(ClientEventName.kEvent_MonsterMove));
    }

    [Fact]
    public void A_monster_lets_go_of_the_player_when_it_is_told_and_follows_another()
    {
        var wolf = Meet(Wolf, 0, 7);
        Own(wolf);
        ground.Frame(90);
        wolf.KillHero();
        ground.Frame(30);
        Assert.Equal(Ownership.Controller, wolf.Ownership);
        ground.Frame(120);
        Assert.InRange(wolf.Position.Z, 6, 7.1f);

        wolf.SetUserTarget(ground.Hero);
        Assert.Equal(Ownership.Controller, wolf.Ownership);
        ground.Controller.ReceiveEnterUser(new() { accountHeroId = 8, heroId = 1, level = 30, name = "Bruno", hp = 100, maxHP = 100 });
        ground.Frame(5);
        var other = ground.Controller.HeroManager[8];
        wolf.SetUserTarget(other);
        Assert.Equal((Ownership.Subordination, other.Object), (wolf.Ownership, wolf.Target));
        wolf.ReserveDead();
        ground.Frame(40);
        Assert.Equal("Dead", wolf.Object.Tag);
    }

    [Fact]
    public void A_monster_goes_all_the_way_home_also_if_nobody_moves_it_any_more()
    {
        var wolf = Meet(Wolf, 0, 7);
        Own(wolf);
        ground.Frame(120);
        wolf.KillHero();
        Own(wolf, MonsterOwnerType.None);
        ground.Frame(150);
        Assert.InRange(wolf.Position.Z, 6, 7.1f);
    }

    [Fact]
    public void A_boss_far_from_its_place_asks_once_to_go_back()
    {
        var boss = Meet(Wolf, 0, 3, isBoss: true, home: new(40, 0, 0));
        Own(boss);
        ground.Frame(150);
        Assert.Single(ground.Controller.SetTeleportMonsterInstanceId);
        ground.Controller.ReceiveMonsterTeleport(true);
        Assert.True(Vector3.Distance(boss.Position, new(40, 0, 0)) < 0.1f);
    }

    // --- Modes ---

    [Fact]
    public void A_thief_of_gold_carries_it_to_the_exit_also_after_a_stun_and_waits_there()
    {
        const int Earthbreaker = 4;
        var goal = Config.GoldDungeonList[0];
        Vector3 target = new(goal.TargetXPosition, 0, goal.TargetZPosition);
        ground.App.Resources.Load<SceneObject>("monster/goblin").Copy(target - new Vector3(0, 0, 6), Quaternion.Identity);
        var body = SceneObject.Named("goblin(Clone)");
        (body.Tag, body.Layer) = ("Mob", Layers.Mob);
        body.Add<NavigationAgent>();
        body.Add<CapsuleCollider>();
        var thief = body.Add<CGoldDungeonMonsterObject>();
        thief.Init(new Mob(new PDGoldDungeonMonsterInstance { instanceId = 5, nameKey = Config.MonsterList[0].NameKey, moveSpeed = 3, attackRange = 1 }),
            default, 0);
        var exit = new SceneObject("exit") { Tag = "Portal", Position = target }.Add<BoxCollider>();
        (exit.IsTrigger, exit.Size) = (true, new(4));
        ground.Frame(2);
        thief.AddAbnormalState(Config.HeroSkillList.Get(Earthbreaker).AbnormalState, 1, 1, Earthbreaker, 0);
        ground.Frame(90);
        Assert.InRange(thief.Position.Z - target.Z, -6, -5.5f);
        thief.RemoveAbnormalState(1, null);
        ground.Heard();
        ground.Frame(240);
        Assert.InRange(thief.Position.Z - target.Z, -2.6f, -2);
        Assert.False(thief.Agent.HasPath);
        Assert.InRange(ground.Heard().Count(name => name == ClientEventName.kEvent_MonsterMove), 3, 5);
        Assert.Contains(thief.Object.GetInChildren<ModelPart>(), part => part.Object.Name == "Pocket_Blue" && part.Object.Tag == "Mob");
        thief.ArriveObject();
        Assert.True(thief == null);
    }

    // --- Areas ---

    [Theory]
    [InlineData(1, 0, 3, true)]
    [InlineData(1, 2, 3, true)]
    [InlineData(1, 3, 2, false)] // beyond the angle
    [InlineData(1, 0, -3, false)]
    [InlineData(3, 1.9f, 6, true)]
    [InlineData(3, 3, 2, false)]
    [InlineData(2, 0, 3, false)]
    public void A_skill_finds_whoever_is_in_its_area(int areaType, float x, float z, bool isHit)
    {
        var wolf = Meet(Wolf, x, z);
        var skill = new HeroSkill(new()
        {
            heroSkillId = 1, hitTarget = 2, areaType = areaType, radius = 4, angle = 45,
            width = 4, height = 8, hitDelay = 0.1, areaDistance = areaType == 3 ? 4 : 0,
        });
        var area = new SceneObject("Skill").Add<CSkillObject>();
        area.Init(PlayGround.HeroId, skill, 1, true);
        ground.Frame(20);
        Assert.Equal(isHit ? [wolf.InstanceId] : [], area.monsterInstanceId);
    }
}
