using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>Whom the story leads up to is worth the way. <c>WHOLE_STORY</c> measures all of them, against a hero in the gear that it has given him.</summary>
public sealed class AwaitedBossTests
{
    const int IcewingsRoost = 5;

    /// <param name="foe">the number of a story dungeon, or of a monster in the field.</param>
    [Theory]
    [InlineData(IcewingsRoost, HeroClass.Mercenary), InlineData(GreatFoe.MirrorWeaver, HeroClass.Magician), InlineData(GreatFoe.Borrower, HeroClass.Acrobat)]
    public void He_takes_a_minute_and_half_of_a_life_and_then_falls(int foe, int classId)
    {
        int questId = Quests.FirstThat(goal => goal.DungeonId == foe || goal.MonsterId == foe);
        using var game = At(questId, classId: classId, prepare: (realm, hero) =>
        {
            Equip(realm, hero, questId);
            new Bag(hero).Put(ItemData.PotionFor(hero.TotalLevel), 30);
        });
        Press(StoryPlayer.Line);
        if (foe == IcewingsRoost)
        {
            game.Until(() => game.Part?.Run.Phase == Phase.Playing, 60);
            foreach (var guard in game.Part.Run.Creatures) guard.Hp = 1;
        }
        var player = new StoryPlayer(game);
        player.WatchUntilMet();
        var bout = Assert.Single(player.Bouts);
        Assert.True(bout is { Seconds: > 40 and < 120, Lowest: > 0.2 and < 0.65 }, $"{bout}");
    }
}
