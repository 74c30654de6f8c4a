/*
 * Hands the scene controller the events that a server would send about heroes and monsters, and
 * checks which of them get objects and what these look like. Come lets the hero Other enter and
 * gives his model five frames to load; the tests then compare the data the controller keeps with
 * the objects in the scene. The last test takes HeightMap by itself.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>Which heroes and monsters of a scene have objects, and what these show.</summary>
public sealed class PopulationTests : IDisposable
{
    const int Other = 20;

    readonly PlayGround ground = new();

    /// <summary>
    /// The field above has already built the ground, and with it the selected character whose
    /// location is set here.
    /// </summary>
    public PopulationTests() => Config.SelectedPlayCharacter.InDungeonInfo.Location = PlayerLocation.Region;

    public void Dispose() => ground.Dispose();

    InGameController Scene => ground.Controller;

    /// <summary>
    /// The player stands at the origin, so x is also the distance to him; the default of 5 is well
    /// in sight.
    /// </summary>
    static PDAccountHero Hero(float x = 5, int hp = 100, int pkPoint = 0, int heroId = 1) => new()
    {
        accountHeroId = Other, name = "Robin", heroId = heroId, level = 10, hp = hp, realMaxHP = 100, moveSpeed = 5, pkPoint = pkPoint,
        equippedGears = [], position = new(x, 0, 0),
    };

    /// <summary>
    /// Gives null if he is known but too far away to have an object.
    /// </summary>
    CPlayerObject Come(PDAccountHero hero)
    {
        Scene.ReceiveEnterUser(hero);
        ground.Frame(5);
        return Scene.FindHero(Other);
    }

    /// <summary>
    /// The cases tell the modes apart: mode 2 turns on listed enemies, mode 3 spares guild members,
    /// and mode 4 marks a hero with 250 pkPoint but not one with 0. Mode 1 marks him on continent 6
    /// but not on continent 1.
    /// </summary>
    [Theory]
    [InlineData(1, 1, false)] // no fights in the meadow
    [InlineData(0, 6, false)]
    [InlineData(1, 6, true)]
    [InlineData(2, 6, false)]
    [InlineData(2, 6, true, true)]
    [InlineData(3, 6, true)]
    [InlineData(3, 6, false, false, true)]
    [InlineData(4, 6, false)]
    [InlineData(4, 6, true, false, false, 250)]
    public void Hostile_heroes_are_marked_like_monsters(
        int mode, int continentId, bool isHostile, bool isEnemy = false, bool isInGuild = false, int pkPoint = 0)
    {
        // Mode, enemies and guild are set before he enters, because nothing afterwards asks for
        // the marks to be renewed.
        var own = Config.SelectedPlayCharacter;
        (own.PvpModeId, own.ContinentId) = (mode, continentId);
        if (isEnemy) own.EnemyIdList.Add(Other);
        if (isInGuild) own.Guild = new("") { GuildMemberList = [new() { AccountHeroId = Other }] };
        var shown = Come(Hero(pkPoint: pkPoint));
        Assert.Equal(isHostile ? ("Mob", Layers.Mob) : ("Player", Layers.User), (shown.Object.Tag, shown.Object.Layer));
    }

    [Fact]
    public void Who_leaves_while_his_model_loads_doesn_t_appear()
    {
        Scene.ReceiveEnterUser(Hero());
        // No frame runs between coming and going, so the load is still under way when he leaves.
        // It mustn't leave an object behind, which would bear his id, 20, as its name.
        Scene.ReceiveExitUser(Other);
        ground.Frame(5);
        Assert.Null(Scene.FindHero(Other));
        Assert.Null(SceneObject.Named("20"));
        // Who comes back is welcome, and not twice.
        Scene.ReceiveEnterUser(Hero());
        Scene.ReceiveExitUser(Other);
        // He entered at 5, left, and enters again at 7: standing at 7 shows that the last record
        // counts and not that of the abandoned load.
        Assert.Equal(7, Come(Hero(7)).Position.X, 0.1);
        Assert.Single(SceneObject.All<CPlayerObject>(), hero => hero.Id == Other);
    }

    [Fact]
    public void The_fallen_lie_and_the_advanced_are_taller()
    {
        var fallen = Come(Hero(hp: 0));
        Assert.Equal(("Dead", true), (fallen.Object.Tag, fallen.Dead));
        // He has to leave first, since the advanced hero comes under the same id.
        Scene.ReceiveExitUser(Other);
        Assert.Equal(Config.DefaultCharacterList.Find(11).ViewScale, Come(Hero(heroId: 11)).Object.LocalScale.Y);
    }

    [Theory]
    [InlineData(39, true)]
    [InlineData(41, false)]
    [InlineData(70, false)]
    public void Only_those_near_the_player_are_shown(float x, bool isShown)
    {
        // Sight ends between 39 and 41 m. The data stays known beyond that, which is why a mere
        // move can bring his object later without another entry.
        Assert.Equal(isShown, Come(Hero(x)) != null);
        Assert.NotNull(Scene.FindHeroData(Other));
        // He walks up to the player, and past him.
        Scene.ReceiveMoveHeroEvent(Other, new(10, 0, 0), 0);
        ground.Frame(5);
        Assert.True(Scene.FindHero(Other) != null);
        // At 41 m on the other side the object goes with the event itself; no frame is needed.
        Scene.ReceiveMoveHeroEvent(Other, new(-41, 0, 0), 0);
        Assert.True(Scene.FindHero(Other) == null);
    }

    // --- Monsters ---

    static PDContinentMonsterInstance Monster(long id, int model = 1) => new()
    {
        instanceId = id, monsterId = 101, monsterCharacterId = model, nameKey = "MONSTER_NAME_0101", hp = 10, maxHP = 10, moveSpeed = 2,
        position = new(3, 0, 3), spawnedPosition = new(3, 0, 3),
    };

    [Fact]
    public void A_second_body_comes_once()
    {
        ground.App.AddBuiltBundle("monster");
        Scene.ReceiveMonsterAddEvent(Monster(5, model: 189));
        for (int i = 0; i < 3; i++)
        {
            // From x = -45 the monster at (3, 0, 3) is about 48 m away and loses its object; at
            // the origin it gets one again. The body is moved first, and the movement call then
            // makes the controller look at who is in sight.
            ground.Hero.SetPositionByForce(new(-45, 0, 0), -1);
            Scene.SendPlayerMovement(PlayGround.HeroId, new(-45, 0, 0), 0, false);
            Assert.Null(Scene.FindMonster(5));
            ground.Hero.SetPositionByForce(default, -1);
            Scene.SendPlayerMovement(PlayGround.HeroId, default, 0, false);
            ground.Frame(3);
            Assert.True(Scene.FindMonster(5) != null);
        }
        // Three returns may not add up to three second bodies.
        Assert.Equal(1, SceneObject.All<Animator>().Count(body => body.Name == "mon_0189_2(Clone)"));
    }

    [Fact]
    public void Each_answer_sends_its_own_monster_home()
    {
        var (first, second) = (ground.AddMonster(3, 3), ground.AddMonster(6, 6));
        foreach (var monster in (CMonsterObject[])[first, second])
        {
            Scene.MonsterManager[monster.InstanceId] = monster;
            // Both requests are out before an answer comes, and an answer carries no id, so the
            // answers have to be matched in the order of asking.
            Scene.SendMonsterTeleport(monster.InstanceId, default, 0);
            monster.Position += new Vector3(5, 0, 0);
        }
        Scene.ReceiveMonsterTeleport(isAccepted: false);
        Scene.ReceiveMonsterTeleport(isAccepted: true);
        // The first was refused and stays at 3 + 5 = 8; the second was accepted and goes back to
        // 0.
        Assert.Equal((8, 0), ((int)MathF.Round(first.Position.X), (int)MathF.Round(second.Position.X)));
    }

    // --- The ground ---

    [Theory]
    [InlineData(0, 0, 11)]
    [InlineData(-0.5f, 0.4f, 11)]
    [InlineData(1.5f, 0, 0)] // beside the map: a half goes to the even neighbour
    [InlineData(0.6f, 0.6f, 14)]
    [InlineData(0, -0.6f, 0)]
    public void Heights_begin_at_the_lowest_row(float x, float z, float height)
    {
        // Opacity by rows, the upper one first.
        byte[] opacity = [3, 4, 1, 2];
        var picture = new Texture(2, 2, [.. opacity.SelectMany(a => new byte[] { 0, 0, 0, a })]);
        // The fractions of the map's own position drop out, so it begins at (0, 0) with a base of
        // 10. The point (0, 0) falls on the lower row's 1 and gives 11; (0.6, 0.6) rounds to (1,
        // 1), the upper row's 4, and gives 14, which is also the highest. Beside the map the
        // height is 0.
        var map = new HeightMap(new("", picture), new(0.9f, 10.5f, 0.2f));
        Assert.Equal((height, 14), (map.At(new(x, 99, z)), map.Highest));
    }
}
