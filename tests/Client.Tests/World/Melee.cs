using System.Numerics;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>
/// A great fight around the player, told to the whole game as a server would tell it: heroes and monsters strike each other,
/// monsters fall, leave gold and are followed by others, and twice a second one hero goes and another comes.
/// </summary>
sealed class Melee : IDisposable
{
    const int FirstId = 1_000_000, FramesBetweenBlows = 72, FramesBetweenComings = 30, MonsterHp = 1_000;

    readonly PlayedGame game = PlayedGame.Alone();
    readonly PDAccountHero[] heroes;
    readonly PDMonsterInstance[] monsters;
    readonly Vector3 middle;
    int lastId = FirstId, frame;

    public Melee(int heroCount, int monsterCount)
    {
        (heroes, monsters, middle) = (new PDAccountHero[heroCount], new PDMonsterInstance[monsterCount], PlayedGame.Player.Position);
        PlayedGame.FillPools("effect_1", "effect_2", "effect_3", "effect_common", "effect_mon");
        game.Seconds(5);
    }

    static InGameController Scene => PlayedGame.Scene;

    public int Kills { get; private set; }

    /// <summary>All objects in the scene, over the heads, on the small map and out of the pools.</summary>
    public int ObjectCount =>
        game.App.Scenes.Active.Objects.Concat([PlayedGame.Hud("PanelHUD"), PlayedGame.Hud("PanelMinimap"), ResourceContainer.Instance.Object]).Sum(CountOf);

    static int CountOf(SceneObject o) => o.Active ? 1 + o.Children.Sum(CountOf) : 0;

    public void Dispose() => game.Dispose();

    // --- Coming and going ---

    public void Begin()
    {
        for (int i = 0; i < heroes.Length; i++) AddHero(i);
        for (int i = 0; i < monsters.Length; i++) AddMonster(i);
        game.Seconds(1);
    }

    /// <summary>Everybody leaves in the middle of what he does, and the dust settles.</summary>
    public void End()
    {
        foreach (var hero in heroes) Scene.ReceiveExitUser(hero.accountHeroId);
        foreach (var monster in monsters) Scene.ReceiveMonsterInterestTargetExit(monster.instanceId);
        game.Seconds(5);
    }

    /// <summary>Spread like seeds in a sunflower.</summary>
    Vector3 PlaceOf(int monster) =>
        middle + Vector3.Transform(new(0, 0, 2.6f * MathF.Sqrt(monster + 1)), Quaternion.CreateFromYawPitchRoll(2.4f * monster, 0, 0));

    void AddHero(int i)
    {
        var residents = game.Realm.World.Residents;
        var hero = heroes[i] = residents[++lastId % residents.Count].Look;
        (hero.accountHeroId, hero.position) = (lastId, PlaceOf(i % monsters.Length) + new Vector3(i < monsters.Length ? -1.5f : 1.5f, 0, 0));
        Scene.ReceiveEnterUser(hero);
    }

    void AddMonster(int i)
    {
        var kind = game.Realm.Data.Tables.monsters[i % 20];
        Scene.ReceiveMonsterAddEvent(monsters[i] = new PDContinentMonsterInstance
        {
            instanceId = ++lastId, monsterId = kind.monsterId, monsterCharacterId = kind.monsterCharacterId, nameKey = kind.nameKey,
            hp = MonsterHp, maxHP = MonsterHp, moveSpeed = 3, attackRange = 2, position = Scene.AdjustDestinationPoint(PlaceOf(i), false),
        });
    }

    // --- Fighting ---

    public void Frame()
    {
        frame++;
        for (int i = frame % FramesBetweenBlows; i < heroes.Length; i += FramesBetweenBlows) Strike(heroes[i], i % monsters.Length);
        for (int i = frame % (2 * FramesBetweenBlows); i < monsters.Length; i += 2 * FramesBetweenBlows) Bite(monsters[i], heroes[i % heroes.Length]);
        if (frame % FramesBetweenComings == 0)
        {
            int i = frame / FramesBetweenComings % heroes.Length;
            Scene.ReceiveExitUser(heroes[i].accountHeroId);
            AddHero(i);
        }
        game.Frame();
    }

    /// <summary>Every fifth blow is a skill, and some of those leave a state.</summary>
    void Strike(PDAccountHero hero, int target)
    {
        var monster = monsters[target];
        float facing = hero.position.x < monster.position.x ? 90 : 270;
        int skillId = ++lastId % 5 == 0 ? Skills.FirstOf(Classes.BaseOf(hero.heroId)) + lastId % 4 : 0;
        if (skillId == 0) Scene.ReceiveHeroBeginAttackEvent(hero.accountHeroId, lastId % 4, facing);
        else Scene.ReceiveHeroBeginCastEvent(new()
        {
            accountHeroId = hero.accountHeroId, skillId = skillId, heroRotationY = facing, targetPosition = monster.position,
        });

        const int damage = MonsterHp / 8;
        var result = new PDHitResult
        {
            attacker = new PDHeroAttacker { accountHeroId = hero.accountHeroId }, removedAbnormalStateEffects = [],
            skillId = skillId, damage = damage, hpDamage = damage, position = monster.position,
            abnormalStateId = Config.HeroSkillList.Find(skillId)?.AbnormalState?.AbnormalStateId ?? 0, abnormalStateInstanceId = lastId,
        };
        Scene.ReceiveMonsterHitEvent(new()
        {
            monsterInstanceId = monster.instanceId, hp = monster.hp -= damage, maxHP = MonsterHp, moveSpeed = 3, hitResult = result,
        });
        if (monster.hp > 0) return;

        Kills++;
        Scene.CreateDropItem(new() { id = lastId, type = PDDropObject.kType_Gold, position = monster.position });
        Scene.ReceiveDropObjectLootedEvent(new() { dropObjectId = lastId, accountHeroId = hero.accountHeroId });
        AddMonster(target);
    }

    static void Bite(PDMonsterInstance monster, PDAccountHero hero)
    {
        Scene.ReceiveMonsterBeginAttackEvent(270, 0, monster.instanceId);
        var result = new PDHitResult { attacker = new PDMonsterAttacker { monsterInstanceId = monster.instanceId }, damage = 1, hpDamage = 1 };
        Scene.ReceiveHeroHitEvent(new() { accountHeroId = hero.accountHeroId, hp = --hero.hp, maxHP = hero.realMaxHP, hitResult = result });
    }
}
