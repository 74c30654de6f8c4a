using Xunit;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>What the base of all modes offers beyond the needs of the dungeons: residents, sides, ranks, floors and several players.</summary>
public class RunTests
{
    sealed class Brawl(Realm realm, double? wait = null) : Run(realm, Venture.Arena, new(wait, Limit: 60, Stay: 5))
    {
        public static readonly PDVector3 Camp = new(30, 0, 0);

        public List<(string Name, Outcome? Outcome)> Paid { get; } = [];
        public Creature Boss { get; private set; }

        public void CallBoss() => Boss = Spawn<PDGuildDungeonMonsterInstance>(Monsters.BossOf(3), new(0, 0, 30), Manner.Hunts, isTold: true);
        public void SendUpstairs(Member member) => Put(member, AddPlace(), default);

        public override PDVector3 RisesAt(Member member) => Camp;
        protected override bool GoesOnAlone => true;
        protected override void OnFallen(Member member, Member by) => by?.Score(10);
        public override void OnTimeOver() => End(member => member == Ranking[0]);
        protected override void Conclude(Member member) => Paid.Add((member.Hero.Self.name, member.Outcome));
        protected override SEBServerEventBody ExitEvent(int continentId) => null;
    }

    static Hero[] Doubles(PlayedGame game, int level, int count) => [.. Townsfolk.Doubles(game.Realm, level).Take(count)];

    [Fact]
    public void Residents_of_two_sides_fight_from_the_start_and_get_up_in_their_camp()
    {
        using var game = new PlayedGame();
        var run = new Brawl(game.Realm, wait: 5);
        var strong = run.Enter(Doubles(game, 90, 1)[0], new(-10, 0, 0), side: 1);
        var friend = run.Enter(Doubles(game, 90, 2)[1], new(-12, 0, 0), side: 1);
        var weak = run.Enter(Doubles(game, 10, 3)[2], new(10, 0, 0), side: 2);
        game.Seconds(4);
        Assert.Equal((Phase.Waiting, 10f), (run.Phase, weak.Person.Position.x));

        game.Until(() => weak.Deaths == 1);
        Assert.True(game.Realm.World.Find(weak.Hero.Id).IsAlive, "he goes on living in the town");
        game.Until(() => weak.Person.IsAlive);
        Assert.True(weak.Person.IsWithin(Brawl.Camp, 5));

        game.Until(() => run.Phase == Phase.Over, 70);
        Assert.Equal((0, 0, weak.Deaths), (strong.Deaths, friend.Deaths, strong.HeroKills + friend.HeroKills));
        Assert.Equal((Outcome.Won, weak, Outcome.Lost), (run.Ranking[0].Outcome, run.Ranking[^1], weak.Outcome));
        Assert.Equal(0, strong.Hero.Self.pkPoint + friend.Hero.Self.pkPoint);
        game.Settle();
        Assert.Empty(game.Realm.World.Runs);
    }

    [Fact]
    public void A_boss_goes_from_one_resident_to_the_next_and_keeps_his_wounds()
    {
        using var game = new PlayedGame();
        var run = new Brawl(game.Realm);
        var members = Doubles(game, 12, 2).Select(hero => run.Enter(hero, default)).ToArray();
        foreach (var member in members) member.Person.Hp /= 5;
        run.CallBoss();
        run.Start();
        game.Until(() => members.All(member => member.Deaths > 0), 59);
        Assert.InRange(members.Sum(member => member.Damage), 1, long.MaxValue);
        Assert.Equal(run.Boss.MaxHp - run.Boss.Hp, members.Sum(member => member.Damage));
    }

    [Fact]
    public void Nobody_stands_where_another_does()
    {
        using var game = new PlayedGame();
        var run = new Brawl(game.Realm);
        var members = Doubles(game, 60, 8).Select(hero => run.Enter(hero, default)).ToArray();
        AssertApart();
        run.CallBoss();
        run.Start();
        game.Seconds(14);
        Assert.True(members.Count(member => member.Damage > 0) > 5);
        AssertApart();

        void AssertApart()
        {
            var standing = members.Select(member => member.Person).Where(person => person.IsAlive).ToArray();
            Assert.All(standing, person => Assert.DoesNotContain(standing, other => other != person && other.IsWithin(person, 0.9)));
        }
    }

    [Fact]
    public void Players_see_who_is_on_their_floor_and_are_paid_once_however_they_leave()
    {
        using var first = new PlayedGame();
        using var second = first.Join("Osric");
        var (run, field) = (new Brawl(first.Realm), first.Saved.Position);
        var early = run.Enter(first.Saved.Player, new(-70, 0, -70));
        run.Start();
        var late = run.Enter(second.Saved.Player, new(70, 0, 70));
        Assert.Equal([late.Person], early.Person.Sight);
        Assert.False(early.Person.MayStrike(late.Person));
        run.SendUpstairs(late);
        Assert.Empty(early.Person.Sight);

        var next = new Brawl(first.Realm).Enter(second.Saved.Player, default);
        run.End(isWon: true);
        run.End(isWon: false);
        first.Until(() => !early.IsPresent, 6);
        Assert.Equal([("Osric", Outcome.GaveUp), ("Mirabel", Outcome.Won)], run.Paid);
        Assert.True(next.IsPresent);
        Assert.Equal(field, first.Saved.Stance.Position);
    }

    [Fact]
    public void A_client_moves_and_strikes_for_its_own_rival_only()
    {
        using var game = new PlayedGame();
        var run = new Brawl(game.Realm);
        var own = run.Enter(game.Saved.Player, default, side: 1);
        var doubles = Doubles(game, 1, 2);
        var (rival, bystander) = (run.Enter(doubles[0], new(9, 0, 0), side: 2, mover: own), run.Enter(doubles[1], new(0, 0, 9), side: 1, mover: null));
        foreach (var moved in (Member[])[rival, bystander])
            PlayedGame.Scene.SendGenericEvent(new CEBHeroMoveEventBody { accountHeroId = moved.Hero.Id, position = new(1, 0, 0) });
        game.Settle();
        Assert.Equal((1f, 0f), (rival.Person.Position.x, bystander.Person.Position.x));

        run.Leave(bystander);
        run.Start();
        for (int blow = 0; blow < 3; blow++)
            PlayedGame.Scene.SendGenericEvent(new CEBHeroAttackHitEventBody { attackerId = rival.Hero.Id, accountHeroId = own.Hero.Id });
        game.Settle();
        Assert.True(own.Person.Hp < own.Person.MaxHp);
    }
}
