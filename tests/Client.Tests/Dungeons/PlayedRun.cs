using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedBattle;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>A way into every run that has an end, by the name of its class. A new one without a way fails the tests of all.</summary>
static class PlayedRun
{
    public static IEnumerable<string> Names => NamesOf<Run>();
    public static TheoryData<string> All => [.. Names];
    public static TheoryData<string> Shared => [.. NamesOf<SharedRun>()];
    public static TheoryData<string> Solo => [.. NamesOf<Run>().Except(NamesOf<SharedRun>())];

    /// <summary>Others may be in it, too.</summary>
    public static bool IsShared(string run) => NamesOf<SharedRun>().Contains(run);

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
            game.Approach(run);
            game.Enter(run);
            game.Until(() => game.Part.Run.Phase == Phase.Playing, 60);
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

        /// <summary>Until the hero may enter.</summary>
        /// <param name="seconds">from then until the fight, where that begins at a set time.</param>
        public void Approach(string run, int seconds = 8)
        {
            switch (run)
            {
                case nameof(TombRun) or nameof(ShipRun) or nameof(BossRun): game.SkipToTheStartOf(VentureOf(run), seconds); break;
                case nameof(ArenaMatch) or nameof(TournamentTrial) or nameof(TeamBattle) or nameof(GuildBattle):
                    game.SkipToTheOpeningOf(VentureOf(run), seconds);
                    break;
                case nameof(TournamentFinal):
                    game.JoinBattle(Venture.Tournament);
                    game.Fell(game.Part.Foe, by: game.Part, times: 2);
                    game.EndTheBattle();
                    break;
                default: break;
            }
        }

        /// <summary>Until the hero is in it, whether or not the fight has begun.</summary>
        public void Enter(string run)
        {
            switch (run)
            {
                case nameof(StoryRun) or nameof(ExpRun) or nameof(GoldRun): game.Enter(VentureOf(run)); break;
                case nameof(TowerRun) or nameof(TombRun) or nameof(ShipRun) or nameof(BossRun):
                    game.UntilInside(() => game.SetOutInto(VentureOf(run)));
                    break;
                case nameof(Duel):
                    FieldOfHonorTests.OpenPage(game);
                    FieldOfHonorTests.BeginDuel(game);
                    break;
                case nameof(ArenaMatch) or nameof(TournamentTrial) or nameof(TeamBattle) or nameof(GuildBattle):
                    game.UntilInside(() => AskToEnter(VentureOf(run)));
                    break;
                case nameof(TournamentFinal):
                    const string onwards = Result + "PopupTournamentArenaResult/Button";
                    game.Until(() => IsShown(onwards));
                    game.UntilInside(() => Press(onwards));
                    break;
                case nameof(GuildRun):
                    var siege = game.Realm.SiegeOf(game.Realm.GuildOf(game.Saved));
                    Own.GuildDungeonId = siege.Id;
                    game.UntilInside(() => Requests.SendGuildDungeonEnter(siege.DungeonId));
                    break;
                default:
                    game.Found(VentureOf(run));
                    Press(PlayedParty.Main);
                    game.Until(() => !game.Room.IsRoom);
                    break;
            }
        }
    }

    static Venture VentureOf(string run) => run switch
    {
        nameof(StoryRun) => Venture.StoryDungeon, nameof(ExpRun) => Venture.ExpDungeon, nameof(GoldRun) => Venture.GoldDungeon,
        nameof(TowerRun) => Venture.Tower, nameof(TombRun) => Venture.Tomb, nameof(ShipRun) => Venture.TradeShip,
        nameof(BossRun) => Venture.BossAnnihilation, nameof(ArenaMatch) => Venture.Arena, nameof(TournamentTrial) => Venture.Tournament,
        nameof(TeamBattle) => Venture.TeamBattlefield, nameof(GuildBattle) => Venture.GuildBattlefield,
        nameof(DockRun) => Venture.CursedDock, nameof(CityRun) => Venture.FallenCity, nameof(ChamberRun) => Venture.SecretChamber,
        nameof(SkyRun) => Venture.SkyDungeon, _ => throw new NotImplementedException($"How does a player get into {run}?"),
    };
}
