using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedBattle;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>A way into every run that has an end, by the name of its class. A new one without a way fails the tests of all.</summary>
static class PlayedRun
{
    public static TheoryData<string> All => [.. NamesOf<Run>()];
    public static TheoryData<string> Shared => [.. NamesOf<SharedRun>()];
    public static TheoryData<string> Solo => [.. NamesOf<Run>().Except(NamesOf<SharedRun>())];

    static IEnumerable<string> NamesOf<T>() =>
        from type in typeof(T).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(T)) && !type.IsAbstract && !type.IsSubclassOf(typeof(EndlessRun))
        select type.Name;

    /// <summary>A veteran in a guild, to whom all modes are open.</summary>
    public static PlayedGame Guildsman() => Veteran((realm, hero) => realm.Admit(realm.Register.Guilds[0], hero, GuildGrade.Plain));

    extension(PlayedGame game)
    {
        /// <summary>Until the hero is in the middle of it.</summary>
        public void Play(string run)
        {
            game.Enter(run);
            game.Until(() => game.Part.Run.Phase == Phase.Playing);
            game.Seconds(2);
        }

        /// <summary>The hero is back in town after a broken link, and his player agrees to return.</summary>
        public void GoBack()
        {
            game.Until(() => game.Started.Question != null, 5);
            Assert.EndsWith("the fight is still going on, and your place is kept. Go back to it?", game.Started.Question);
            SayYes();
            game.Until(() => game.Part != null && Scene is ModeController && PlayedGame.Player != null && Ui is { IsSceneChanging: false }, 20);
            game.Until(() => !game.Part.IsLoading, 12);
            game.Seconds(1);
        }

        void Enter(string run)
        {
            switch (run)
            {
                case nameof(StoryRun): game.Enter(Venture.StoryDungeon); break;
                case nameof(ExpRun): game.Enter(Venture.ExpDungeon); break;
                case nameof(GoldRun): game.Enter(Venture.GoldDungeon); break;
                case nameof(TowerRun): game.Visit(Venture.Tower); break;
                case nameof(Duel):
                    FieldOfHonorTests.OpenPage(game);
                    FieldOfHonorTests.BeginDuel(game);
                    break;
                case nameof(TombRun): game.Visit(Venture.Tomb); break;
                case nameof(ShipRun): game.Visit(Venture.TradeShip); break;
                case nameof(BossRun): game.Visit(Venture.BossAnnihilation); break;
                case nameof(ArenaMatch): game.JoinBattle(Venture.Arena); break;
                case nameof(TournamentTrial): game.JoinBattle(Venture.Tournament); break;
                case nameof(TournamentFinal):
                    game.JoinBattle(Venture.Tournament);
                    game.Fell(game.Part.Foe, by: game.Part, times: 2);
                    game.EndTheBattle();
                    game.UntilInside(() => Press(Result + "PopupTournamentArenaResult/Button"));
                    game.UntilTheFight();
                    break;
                case nameof(TeamBattle): game.JoinBattle(Venture.TeamBattlefield); break;
                case nameof(GuildBattle): game.JoinBattle(Venture.GuildBattlefield); break;
                case nameof(GuildRun):
                    var siege = game.Realm.SiegeOf(game.Realm.GuildOf(game.Saved));
                    Own.GuildDungeonId = siege.Id;
                    game.UntilInside(() => Requests.SendGuildDungeonEnter(siege.DungeonId));
                    break;
                default:
                    game.Found(run switch
                    {
                        nameof(DockRun) => Venture.CursedDock, nameof(CityRun) => Venture.FallenCity, nameof(ChamberRun) => Venture.SecretChamber,
                        nameof(SkyRun) => Venture.SkyDungeon, _ => throw new NotImplementedException($"How does a player get into {run}?"),
                    });
                    game.SetOut();
                    break;
            }
        }
    }
}
