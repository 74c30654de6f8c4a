/*
 * Plays the chosen modes one after another with automatic battle and prints a line of results for
 * each. Run picks the modes, and Play starts a fresh game for each, prepares the hero, goes in
 * through Enter and then advances in steps of a tenth of a second until there is an outcome, the
 * hero has fallen with nobody left to fight on, or time is up. In the chamber, automatic battle
 * doesn't change floors, so the loop calls GoUp whenever a floor is empty.
 */
using Zererizoz.Client;
using Zererizoz.Client.Tests;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Benchmarks;

/// <summary>
/// How hard each mode is for a veteran whom automatic battle plays. All of them take some minutes. With "great" his gear is twice as strong, with
/// "dry" he has no potions; further words name the modes to play.
/// </summary>
static class Strength
{
    const string Great = "great", Dry = "dry";

    /// <summary>
    /// The number is the difficulty for the story dungeon and is handed on when joining quickly;
    /// the modes entered in other ways ignore it.
    /// </summary>
    static readonly (Venture Mode, int Id)[] modes =
    [
        (Venture.StoryDungeon, 1), (Venture.StoryDungeon, 2), (Venture.StoryDungeon, 3), (Venture.ExpDungeon, 0), (Venture.GoldDungeon, 0),
        (Venture.Tower, 0), (Venture.Tomb, 0), (Venture.TradeShip, 0), (Venture.BossAnnihilation, 0), (Venture.CursedDock, 0), (Venture.FallenCity, 0),
        (Venture.SecretChamber, 0), (Venture.SkyDungeon, 1), (Venture.SkyDungeon, 5), (Venture.GuildDungeon, 0), (Venture.Training, 0),
    ];

    public static void Run(string[] wishes)
    {
        string[] names = [.. wishes.Except([Great, Dry])];
        // Without names all modes are played. A name ignores case and takes all entries of its
        // mode, so "storydungeon" plays three; "great" and "dry" must be in lower case.
        foreach (var (mode, id) in modes.Where(entry => names.Length == 0 || names.Contains($"{entry.Mode}", StringComparer.OrdinalIgnoreCase)))
            Console.WriteLine($"{mode} {id}: {Play(mode, id, wishes.Contains(Great), wishes.Contains(Dry))}");
    }

    static string Play(Venture mode, int id, bool hasGreatGear, bool isDry)
    {
        using var game = Veteran((realm, hero) =>
        {
            if (hasGreatGear) DoubleGear(realm.Data, hero);
            if (isDry) hero.Bag.RemoveAll(slot => slot.cm_itemId is >= Items.SmallPotion and < Items.SmallPotion + 5);
        });
        Enter(game, mode, id);
        game.Until(() => game.Part.Run.Phase == Phase.Playing, 150);
        // Taken only once play has begun, so that the differences at the end cover nothing but the
        // run. Health is measured against the maximum at this moment.
        var (part, lowest, falls, health, exp) = (game.Part, 1.0, 0, HeroValues.MaxHp(game.Realm.Data, game.Saved), Earned(game));
        int potions = Potions(game), time = 0, longest = mode == Venture.Training ? 300 : 1_000;
        for (; part.Outcome == null && part.Run.PlayTime < longest; game.Seconds(0.1f))
        {
            time = part.Run.PlayTime;
            // At the dock, the health of the one to be protected counts towards the lowest value
            // too.
            if (part.Run is DockRun dock) lowest = Math.Min(lowest, (double)dock.Npc.hp / game.Realm.Data.Tables.cursedDockNpc.maxHp);
            double left = (double)Math.Max(game.Saved.Self.hp, 0) / health;
            // Counts a fall once, however long he lies there, because the lowest value is 0 from
            // then on.
            if (left == 0 && lowest > 0) falls++;
            lowest = Math.Min(lowest, left);
            // After his fall the run goes on as long as anyone in his place is alive.
            if (falls > 0 && part.Person.Place?.People.Any(person => person.IsAlive) != true) break;
            if (part.Run is ChamberRun chamber && !part.Person.Place.Creatures.Any()) GoUp(game, chamber);
            else if (Ui is { IsMovable: true, IsSceneChanging: false } && IsShown(Auto) && !IsOn(Auto)) Press(Auto);
        }
        return $"{part.Outcome?.ToString() ?? "fell"}, {time} s, least health {lowest:P0}, {potions - Potions(game)} potions, {part.MonsterKills} kills, "
            + $"power {HeroValues.BattlePower(game.Realm.Data, game.Saved)}, {Earned(game) - exp} exp";
    }

    /// <summary>
    /// Adds up all finished levels, so that a level gained on the way doesn't make the difference
    /// negative. At level 3 with 50 exp it is the needs of levels 1 and 2 plus 50.
    /// </summary>
    static long Earned(PlayedGame game) => game.Saved.Self.exp + Enumerable.Range(1, game.Saved.TotalLevel - 1).Sum(Classes.ExpAfter);

    static int Potions(PlayedGame game) => Enumerable.Range(0, 5).Sum(size => new Bag(game.Saved).CountOf(Items.SmallPotion + size));

    static void DoubleGear(GameData data, Hero hero)
    {
        foreach (var gear in hero.Worn)
            foreach (var value in NewGear.ValuesOf(gear))
            {
                var enchant = Array.Find(data.Tables.gearEnchantLevelAttrs,
                    row => (row.gearId, row.enchantLevel, row.attrId) == (gear.gearId, gear.enchantLevel, value.id));
                // A base value of 100 with an enchant row of 20 becomes 220; with the row's 20 on
                // top that is 240, twice 120. Other values are simply doubled.
                NewGear.Set(gear, value.type, value.id, value.value * 2 + (value.type == GearValue.Base ? enchant?.value ?? 0 : 0));
            }
    }

    static void Enter(PlayedGame game, Venture mode, int id)
    {
        if (mode == Venture.StoryDungeon)
        {
            // Always the first story dungeon of continent 1; only the difficulty varies.
            var story = Config.ContinentList.Get(1).StoryDungeonList[0];
            (Own.ContinentId, Own.StoryDungeonId, Own.StoryDungeonDifficultyLevel) = (1, story.StoryDungeonId, id);
            game.UntilInside(() => Ui.Run(Ui.SceneChanger.LoadScene, story.SceneName));
        }
        else if (mode is Venture.ExpDungeon or Venture.GoldDungeon) game.Enter(mode);
        else if (mode is Venture.Tower or Venture.Tomb or Venture.TradeShip or Venture.BossAnnihilation or Venture.Training) game.Visit(mode);
        else if (mode == Venture.GuildDungeon)
        {
            game.ApplyTo(Hub.Open);
            game.UntilInside(() => GuildDungeonTests.SetOut(game));
        }
        else
        {
            // Entries with number 0 join as 1.
            game.JoinQuickly(mode, Math.Max(id, 1));
            game.SetOut();
        }
    }

    /// <summary>By the hidden room, which takes the most time.</summary>
    static void GoUp(PlayedGame game, ChamberRun run)
    {
        // Floors count from 1 here, but from 0 in Own and in the list indexes below.
        int here = Own.SecretChamberFloor + 1, hidden = game.Realm.Data.Tables.secretChamberFloors[^1].monsterId;
        bool isHiddenBossThere = run.Creatures.Any(creature => creature.Kind.monsterId == hidden);
        // The way to the next floor scores 1, the way to the hidden room 2 while its boss is
        // there, anything else 0. On the hidden floor all ways score the same, and the first is
        // taken.
        var link = run.Links.Where(link => link.floor == here).MaxBy(link =>
            here == ChamberFloor.Hidden || link.linkedFloor == here + 1 ? 1 : isHiddenBossThere && link.linkedFloor == ChamberFloor.Hidden ? 2 : 0);
        var (portal, before) = (Config.SecretChamber.SecretChamberFloorList[here - 1].SecretChamberFloorPortalList[link.portalId - 1], Scene);
        game.StepTo(new(portal.XPosition, 0, portal.ZPosition));
        // The old scene may still be movable right after the step, so a different scene is
        // required as well.
        game.Until(() => Scene != before && PlayedGame.Player != null && Ui is { IsSceneChanging: false, IsMovable: true });
        // The caller goes up again as soon as it sees no creatures, so the new floor gets some
        // frames first.
        game.Frame(20);
    }
}
