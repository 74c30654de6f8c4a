/*
 * Checks that attributes tell in a fight, and that the realm and the client reckon a hero's
 * strength alike. The theory takes each attribute id that the game tables name and compares Fight
 * with and without it. Its cases share the realm of the Field fixture, so Fight must take out
 * again whatever it puts into the world. The other test plays a whole game and compares both sides
 * after each change.
 */
using Xunit;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;

namespace Zererizoz.Client.Tests;

/// <summary>Whatever the game lets a hero raise makes him better in a fight.</summary>
public sealed class AttributeTests(AttributeTests.Field field) : IClassFixture<AttributeTests.Field>
{
    public sealed class Field : IDisposable
    {
        /// <summary>
        /// A warning from the realm fails the test that caused it.
        /// </summary>
        public Realm Realm { get; } = new(new() { Time = new FrameClock(), Warn = Assert.Fail });
        public void Dispose() => Realm.Dispose();
    }

    /// <summary>All that the tables of gear, runes, beads, pets, trophies, blessings and so on name. Gear and elixirs raise the four stats, too.</summary>
    public static TheoryData<int> Raised => [.. (int[])[AttributeId.Strength, AttributeId.Agility, AttributeId.Intelligence, AttributeId.Stamina],
        .. (from table in typeof(WPDGameDatas).GetFields()
            where table.FieldType.IsArray && table.Name != nameof(WPDGameDatas.attrs)
            let attribute = table.FieldType.GetElementType().GetField("attrId") ?? table.FieldType.GetElementType().GetField("ru_attrId")
            where attribute != null
            from object row in (Array)table.GetValue(new GameData(FrameClock.Start, []).Tables)
            select (int)attribute.GetValue(row)).Distinct().Where(attrId => attrId > AttributeId.Stamina).Order()];

    /// <summary>
    /// Fight(0) raises no stat and is the measure for the rest. The five percent on top keep a
    /// chance difference between two fights from passing as an effect.
    /// </summary>
    [Theory, MemberData(nameof(Raised))]
    public void An_attribute_that_anything_raises_tells_in_a_fight(int attrId) => Assert.True(Fight(attrId) > Fight(0) * 1.05);

    [Fact]
    public void Guilt_and_blessings_count_in_the_realm_as_the_player_reads_them()
    {
        using var game = PlayedGame.Veteran();
        (int power, int life) = (Running.Hero.BattlePower, (int)Running.Hero.TotalMaxHp);
        game.Ask(PlayedGame.Scene.SendNpcBuffReceive);
        game.AssertEquallyStrong();
        game.Ask(() => PlayedGame.Requests.SendMoneyBuffUse(2));
        game.AssertEquallyStrong();
        Assert.True(Running.Hero.BattlePower > power * 1.05 && Running.Hero.TotalMaxHp > life * 1.1);

        // The hour passes while the game is closed, so both boons have run out at the next start,
        // and the values must be exactly those from before.
        game.Restart(meanwhile: () => game.Clock.Skip(TimeSpan.FromHours(1)));
        game.AssertEquallyStrong();
        Assert.Equal((power, life), (Running.Hero.BattlePower, (int)Running.Hero.TotalMaxHp));
        game.Saved.Self.pkPoint = 800;
        game.Restart();
        game.AssertEquallyStrong();
        Assert.InRange(Running.Hero.BattlePower, power * 0.7, power * 0.9);
    }

    /// <returns>how many lives the hero takes for each of his own, in many blows each way.</returns>
    double Fight(int raised)
    {
        var (world, data) = (field.Realm.World, field.Realm.Data);
        var hero = Townsfolk.Usual(data, HeroClass.Mercenary, 60);
        // The four stats are raised in the hero's own record as well as by the boon below, which
        // all attributes get.
        hero.Self.statStrength += raised == AttributeId.Strength ? 500 : 0;
        hero.Self.statAgility += raised == AttributeId.Agility ? 500 : 0;
        hero.Self.statIntelligence += raised == AttributeId.Intelligence ? 500 : 0;
        hero.Self.statStamina += raised == AttributeId.Stamina ? 500 : 0;
        hero.Boons.Add(new([new(raised, 5_000)]));
        var person = new Person(field.Realm, hero);
        var foe = world.NewCreature<PDContinentMonsterInstance>(data.Monster(Monsters.KindOf(4, 2)), new());
        world.Continents[0].Enter(person);
        world.Continents[0].Enter(foe);

        double taken = 0, lost = 0;
        // Many blows even out chance. Both sides get their life back before each pair, so neither
        // dies and each blow meets the same state.
        for (int blow = 0; blow < 1_000; blow++)
        {
            (person.Hp, foe.Hp) = (person.MaxHp / 2, foe.Record.maxHP = 1_000_000);
            world.Combat.Strike(person, foe, Blow.Plain);
            world.Combat.Strike(foe, person, Blow.Plain);
            taken += foe.MaxHp - foe.Hp;
            // Counts the lost share of his life, starting from half: with 4,800 of 10,000 left, it
            // adds 0.5 - 0.48 = 0.02. More life thus helps him as much as a better defence does.
            lost += 0.5 - (double)person.Hp / person.MaxHp;
        }
        // The realm is shared with the other cases, so both must leave it before the next fight.
        world.Continents[0].Leave(person);
        world.Continents[0].Leave(foe);
        return taken / lost;
    }
}
