using System.Numerics;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The whole game among the monsters of a region.</summary>
static class Hunt
{
    /// <summary>The hero stands in the middle of a herd: of jellies, unless another kind is named.</summary>
    public static PlayedGame Begin(Action<Realm, Hero> prepare = null, int classId = 1, int monsterId = 101, int level = 1, double? delay = null)
    {
        var game = new PlayedGame((realm, hero) =>
        {
            PutAmong(realm, hero, monsterId);
            if (level > 1)
                (hero.Self.level, hero.Self.hp) = (level, realm.Data.Tables.heroLevels.First(row => row.heroId == classId && row.level == level).maxHp);
            prepare?.Invoke(realm, hero);
        }, classId, delay);
        FillPools("effect_common", $"effect_{classId}");
        game.Until(() => Scene.MonsterManager.Count > 3);
        return game;
    }

    public static void PutAmong(Realm realm, Hero hero, int monsterId)
    {
        var home = realm.Data.Tables.continentMonsterPositions.First(row => row.nameKey == $"MONSTER_NAME_{monsterId:0000}");
        (hero.ContinentId, hero.Position) = (home.continentId, new((float)home.xPosition, 0, (float)home.zPosition));
    }

    /// <summary>All monsters are made of this from now on. Those that stand already keep their HP.</summary>
    public static void Breed(this Realm realm, Action<WPDMonster> change) => Array.ForEach(realm.Data.Tables.monsters, change);

    /// <summary>The monsters do nothing to him, and every blow strikes them.</summary>
    public static void Harmless(Realm realm, Hero hero) =>
        realm.Breed(kind => (kind.physicalOffense, kind.magicalOffense, kind.damageReflex, kind.dodge) = (1, 0, 0, 0));

    static CPlayerObject Body => PlayedGame.Player;

    public static float Away(CObject other) => Vector3.Distance(other.Position, Body.Position);

    /// <summary>Steps up to a monster, and names the one that is nearest then.</summary>
    public static CMonsterObject Meet(this PlayedGame game, float distance = 1.2f)
    {
        game.StepTo(Scene.MonsterManager.Values.MinBy(Away).Position - Vector3.UnitZ * distance);
        return Scene.MonsterManager.Values.MinBy(Away);
    }

    /// <summary>Strikes with the attack button until the monster has fallen.</summary>
    public static void Slay(this PlayedGame game, CMonsterObject monster) => game.Until(() =>
    {
        if (!Body.Control.ActsByHand) Body.Control.OnAttackEvent();
        return Scene.FindMonsterData(monster.InstanceId) == null;
    });
}
