using System.Numerics;
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>What a player can do himself on the hunts of the first chapter. His hero gets through them without it, too.</summary>
public sealed class KnackTests(Xunit.Abstractions.ITestOutputHelper output)
{
    const int Wolves = 5, Letters = 8;

    static PlayerControl Control => PlayedGame.Player.playerControl;

    [Theory]
    [InlineData(Wolves, HeroClass.Mercenary), InlineData(Wolves, HeroClass.Acrobat), InlineData(Wolves, HeroClass.Magician)]
    [InlineData(Letters, HeroClass.Mercenary), InlineData(Letters, HeroClass.Acrobat), InlineData(Letters, HeroClass.Magician)]
    public void A_player_who_lends_a_hand_is_done_sooner(int questId, int classId)
    {
        double alone = SecondsOf(questId, classId, lendsHand: false), together = SecondsOf(questId, classId, lendsHand: true);
        output.WriteLine($"alone {alone:0} s, together {together:0} s");
        Assert.True(together < 0.8 * alone, $"{together:0} s instead of {alone:0}");
    }

    [Theory, InlineData(HeroClass.Mercenary), InlineData(HeroClass.Acrobat), InlineData(HeroClass.Magician)]
    public void One_press_in_the_middle_of_an_automatic_blow_frightens_the_wolves(int classId)
    {
        using var game = At(Wolves, classId: classId, prepare: (realm, hero) => Equip(realm, hero, Wolves));
        Press(StoryPlayer.Line);
        var hero = game.Realm.World.Find(game.Saved.Id);
        game.Until(() => Control.Attack && hero.Sight.OfType<Creature>().Any(wolf => wolf is { IsAlive: true, Attacker: not null }), seconds: 60);
        game.Seconds(0.1f);
        Control.OnAttackEvent();
        game.Until(() => Toasts.Contains(Running.Say("STORY_TXT_005_HAND")), seconds: 3);
    }

    [Theory, InlineData(HeroClass.Mercenary), InlineData(HeroClass.Acrobat), InlineData(HeroClass.Magician)]
    public void One_press_on_the_way_to_the_wolves_counts_as_well(int classId)
    {
        using var game = At(Wolves, classId: classId, prepare: (realm, hero) => Equip(realm, hero, Wolves));
        Press(StoryPlayer.Line);
        game.Until(() => Control.TargetObject != null, seconds: 60);
        Control.OnAttackEvent();
        game.Until(() => Toasts.Contains(Running.Say("STORY_TXT_005_HAND")), seconds: 8);
    }

    [Theory, InlineData(0), InlineData(0.25)]
    public void The_player_hears_that_the_letters_blow_away_however_far_the_server_is(double delay)
    {
        using var game = At(Letters, prepare: (realm, hero) => Equip(realm, hero, Letters), delay: delay);
        Press(StoryPlayer.Line);
        game.Until(() => Toasts.Contains(Running.Say("STORY_TXT_008_HAND")), seconds: 90);
    }

    static double SecondsOf(int questId, int classId, bool lendsHand)
    {
        using var game = At(questId, classId: classId, prepare: (realm, hero) =>
        {
            Equip(realm, hero, questId);
            new Bag(hero).Put(Items.SmallPotion, 30);
        }, delay: 0);
        Press(StoryPlayer.Line);
        game.Until(() => Control.Attack, seconds: 60);
        double begun = game.Realm.World.Now;
        new StoryPlayer(game) { Hand = !lendsHand ? null : questId == Wolves ? () => Strike(game) : () => CatchLetter(game) }.WatchUntilMet();
        return game.Realm.World.Now - begun;
    }

    /// <summary>He presses the button until somebody falls.</summary>
    static void Strike(PlayedGame game)
    {
        const int patience = 4;
        if (!Control.Attack) return;
        int count = Own.MainQuest.MonsterKilledCount;
        for (int blow = 0; blow < patience && Own.MainQuest.MonsterKilledCount == count; blow++)
        {
            Control.OnAttackEvent();
            game.Seconds(0.7f);
        }
        Press(StoryPlayer.Line);
    }

    static void CatchLetter(PlayedGame game)
    {
        if (game.Realm.World.Find(game.Saved.Id).Sight.OfType<Drop>().FirstOrDefault(drop => drop.IsBlown) is not { } letter) return;
        Control.StopAuto(false);
        game.StepTo((Vector3)letter.Position);
        game.Until(() => letter.Place == null, seconds: 15);
        Press(StoryPlayer.Line);
    }
}
