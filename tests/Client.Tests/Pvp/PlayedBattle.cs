using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What a player does in battles between heroes.</summary>
static class PlayedBattle
{
    public const string Result = PlayedDungeon.Panel + "PanelResult/";

    public static string Lines => string.Join(" | ", from line in Ui.DungeonPanel.Lines.Children where line.Active
                                                     select $"{line.Need<Engine.Text>("Text").Content} {line.Need<Engine.Text>("Value").Content}");

    static FlightMission RecordOf(Venture battle) => battle switch
    {
        Venture.Arena => Config.Arena, Venture.Tournament => Config.TournamentArenaTrial,
        Venture.TeamBattlefield => Config.TeamBattlefield, _ => Config.GuildBattlefield,
    };

    /// <summary>As the HUD's notice does it.</summary>
    public static void AskToEnter(Venture battle)
    {
        Action<bool> ask = battle switch
        {
            Venture.Arena => Ui.SendArenaInfo, Venture.Tournament => Ui.SendTournamentArenaInfo,
            Venture.TeamBattlefield => Ui.SendTeamBattlefieldInfo, _ => Ui.SendGuildBattlefieldInfo,
        };
        ask(true);
    }

    /// <summary>Both teams have all their places filled, and fight until the time is over.</summary>
    public static PlayedGame OnAFullBattlefield()
    {
        var game = Veteran((realm, _) => realm.Data.Tables.teamBattlefield.winPoint = int.MaxValue);
        game.SkipToTheOpeningOf(Venture.TeamBattlefield);
        game.UntilInside(() => AskToEnter(Venture.TeamBattlefield));
        var battle = (TeamBattle)game.Part.Run;
        for (int i = battle.Members.Count(); i < Config.TeamBattlefield.MaxMemberCount; i++)
        {
            var rival = Rivals.Of(game.Realm, game.Saved).First();
            rival.Self.accountHeroId = int.MaxValue - i;
            battle.Enlist(rival, side: 1 + i % 2);
        }
        game.UntilTheFight();
        game.Seconds(5);
        return game;
    }

    extension(PlayedGame game)
    {
        /// <summary>The next opening has a few seconds left.</summary>
        public void SkipToTheOpeningOf(Venture battle, int seconds = 7)
        {
            double now = game.Realm.Now.TimeOfDay.TotalSeconds;
            int opening = RecordOf(battle).OpenScheduleList.First(opening => opening.OpenTime > now).OpenTime;
            game.Skip(minutes: (opening + RecordOf(battle).EntryWindow - seconds - now) / 60);
            game.Seconds(1.1f);
        }

        public Member JoinBattle(Venture battle)
        {
            game.SkipToTheOpeningOf(battle);
            game.UntilInside(() => AskToEnter(battle));
            return game.UntilTheFight();
        }

        public Member UntilTheFight()
        {
            var own = game.Part;
            game.Until(() => own.Run.Members.Any(other => own.Person.MayStrike(other.Person)), 40);
            game.Settle();
            return own;
        }

        /// <summary>One strikes the other down, who gets up at once if he is a resident.</summary>
        public void Fell(Member victim, Member by, int times = 1)
        {
            for (int i = 0; i < times; i++)
            {
                victim.Person.SafeUntil = 0;
                while (victim.Person.IsAlive) game.Realm.World.Combat.Strike(by.Person, victim.Person, new(1_000));
                if (victim.Player == null && victim.Run is Battle) victim.Person.Rise();
            }
            game.Settle();
        }

        /// <summary>The run's time is over, and the game has heard of it.</summary>
        public void EndTheBattle()
        {
            game.Part.Run.OnTimeOver();
            game.Settle();
        }
    }

    extension(Member member)
    {
        public Member Foe => member.Run.Members.First(other => other.Side != member.Side);
    }
}
