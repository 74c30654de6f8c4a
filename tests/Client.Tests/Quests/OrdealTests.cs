using System.Numerics;
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>The moments in which the foes of the first chapters ask for the player's hand.</summary>
public sealed class OrdealTests
{
    const int Snatch = 9, Liar = 18, Doorkeeper = 26;

    [Theory]
    [InlineData(Snatch, HeroClass.Mercenary, false)]
    [InlineData(Snatch, HeroClass.Mercenary, true)]
    [InlineData(Liar, HeroClass.Acrobat, false)]
    [InlineData(Liar, HeroClass.Acrobat, true)]
    [InlineData(Doorkeeper, HeroClass.Magician, false)]
    [InlineData(Doorkeeper, HeroClass.Magician, true)]
    public void A_player_who_does_what_he_was_told_spares_his_hero_much(int questId, int classId, bool doesIt)
    {
        using var game = At(questId, classId: classId, prepare: (realm, hero) =>
        {
            Equip(realm, hero, questId);
            new Bag(hero).Put(ItemData.PotionFor(hero.TotalLevel), 30);
        });
        Press(StoryPlayer.Line);
        var player = new StoryPlayer(game) { Hand = doesIt ? new Hand(game, questId).Act : null };
        player.WatchUntilMet();
        var bout = Assert.Single(player.Bouts);
        Assert.True(questId == Snatch ? bout.Seconds < 50 == doesIt : bout.Lowest > 0.49 == doesIt, $"{bout}");
    }

    sealed class Hand(PlayedGame game, int questId)
    {
        bool isDone;

        static PlayerControl Control => PlayedGame.Player.Control;
        double Now => game.Realm.World.Now;

        Creature Find(int monsterId) => game.Realm.World.Find(game.Saved.Id).Place.Creatures.FirstOrDefault(other => other.Record.monsterId == monsterId);

        public void Act()
        {
            if (isDone) return;
            if (questId == Snatch) StrikeTheCook();
            else if (Find(Quests.ObjectiveOf(questId).MonsterId) is { } foe && foe.BusyUntil > Now)
            {
                if (questId == Liar) Cast(foe);
                else StepAside();
                isDone = true;
                Press(StoryPlayer.Line);
            }
        }

        void StrikeTheCook()
        {
            if (Find(Monsters.Cook) is not { } cook) return;
            Control.StopAuto(false);
            game.StepTo((Vector3)cook.Position - new Vector3(1.5f, 0, 1.5f));
            Control.AutoBattle(true);
            game.Until(() => !cook.IsAlive, seconds: 10);
            Control.AutoBattle(false);
            isDone = true;
            Press(StoryPlayer.Line);
        }

        /// <summary>He presses in the middle of a blow, as soon as a skill is ready.</summary>
        void Cast(Creature foe)
        {
            double begun = Now;
            int slot = 0;
            game.Until(() => Control.Attack && (slot = Enumerable.Range(1, 4).FirstOrDefault(IsReady)) != 0, seconds: 6);
            Control.OnSkillEvent(slot);
            game.Until(() => foe.SkilledAt >= begun, seconds: 2);
        }

        static bool IsReady(int slot) => Own.GetAccountHeroSkillBySlotId(slot) is { RemainCoolTime: <= 0 };

        void StepAside()
        {
            Control.StopAuto(false);
            game.StepTo(PlayedGame.Player.Position - new Vector3(0, 0, 6));
            game.Seconds(4);
        }
    }
}
