using System.Numerics;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The whole game among the monsters of the first region.</summary>
static class Hunt
{
    public const int Jelly = 101;

    /// <summary>The hero stands in the middle of a herd of jellies.</summary>
    public static PlayedGame Begin(Action<Realm, Hero> prepare = null, int classId = 1)
    {
        var game = new PlayedGame((realm, hero) =>
        {
            var home = realm.Data.Tables.continentMonsterPositions.First(row => row.continentId == 1);
            (hero.ContinentId, hero.Position) = (1, new((float)home.xPosition, 0, (float)home.zPosition));
            prepare?.Invoke(realm, hero);
        }, classId);
        game.Until(() => Scene.MonsterManager.Count > 3);
        return game;
    }

    public static PlayerControl Control => PlayedGame.Player.playerControl;

    public static float Away(CObject other) => Vector3.Distance(other.Position, PlayedGame.Player.Position);

    public static CMonsterObject Nearest => Scene.MonsterManager.Values.MinBy(Away);

    /// <summary>Steps up to the nearest monster.</summary>
    public static CMonsterObject Meet(this PlayedGame game, float distance = 1.2f)
    {
        var monster = Nearest;
        game.StepTo(monster.Position - Vector3.UnitZ * distance);
        return monster;
    }

    /// <summary>Strikes with the attack button until the monster has fallen.</summary>
    public static void Slay(this PlayedGame game, CMonsterObject monster) => game.Until(() =>
    {
        if (!Control.m_bAttackButton) Control.OnAttackEvent();
        return Scene.FindMonsterData(monster.InstanceId) == null;
    });
}
