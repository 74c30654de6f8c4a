using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.Hunt;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Fights against the realm's monsters, from the button to the reward.</summary>
public sealed class BattleTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_monster_struck_down_by_hand_counts_and_teaches(int classId)
    {
        using var game = Begin(classId: classId);
        var monster = game.Meet();
        var record = monster.MobData;
        game.Slay(monster);

        Assert.Equal(("Dead", 0), (monster.Object.Tag, record.Hp));
        Assert.True(record.HpBar <= 0);
        Assert.Equal(1, PlayedGame.Hero.MonsterKillCount);
        Assert.True(game.Saved.Self.exp > 0 || game.Saved.Self.level > 1);
        Assert.Equal((game.Saved.Self.level, game.Saved.Self.exp), (PlayedGame.Hero.Level, PlayedGame.Hero.Experience));
        game.Seconds(2.1f);
        Assert.True(monster == null);
    }

    [Fact]
    public void A_hero_falls_and_gets_up_for_diamonds()
    {
        using var game = Begin((_, hero) => (hero.Self.hp, hero.Self.dia, hero.Self.hpPotionAutoRate) = (1, 7, 0));
        game.Meet();
        game.Until(() => PlayedGame.Player.Dead);
        Assert.Equal(("Dead", 0, 0), (PlayedGame.Player.Object.Tag, PlayedGame.Hero.Hp, game.Saved.Self.hp));

        Scene.SendDiaInstantRevival();
        game.Until(() => !PlayedGame.Player.Dead, 1);
        game.Seconds(4);
        Assert.Equal(("Player", 2, (int)PlayedGame.Hero.TotalMaxHp), (PlayedGame.Player.Object.Tag, PlayedGame.Hero.Dia, PlayedGame.Hero.HpBar));
    }
}
