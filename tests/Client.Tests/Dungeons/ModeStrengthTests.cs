using Xunit;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>
/// How hard each mode is for a veteran whom automatic battle plays. It takes minutes, so it runs only when asked for:
/// <c>MODE_STRENGTH=1 ./test client --filter ModeStrength</c>, or 2 for one whose gear is twice as strong, or 0 for one without potions. The table
/// goes to modes-1.txt in the folder for temporary files.
/// </summary>
public sealed class ModeStrengthTests
{
    static readonly string Strength = Environment.GetEnvironmentVariable("MODE_STRENGTH");

    sealed class ByHandAttribute : TheoryAttribute
    {
        public ByHandAttribute() => Skip = Strength == null ? "MODE_STRENGTH names no strength" : null;
    }

    [ByHand]
    [InlineData(Venture.StoryDungeon, 1), InlineData(Venture.StoryDungeon, 2), InlineData(Venture.StoryDungeon, 3)]
    [InlineData(Venture.ExpDungeon), InlineData(Venture.GoldDungeon), InlineData(Venture.Tower)]
    [InlineData(Venture.Tomb), InlineData(Venture.TradeShip), InlineData(Venture.BossAnnihilation)]
    [InlineData(Venture.CursedDock), InlineData(Venture.FallenCity), InlineData(Venture.SecretChamber)]
    [InlineData(Venture.SkyDungeon, 1), InlineData(Venture.SkyDungeon, 5), InlineData(Venture.GuildDungeon)]
    [InlineData(Venture.Training)]
    public void A_veteran_plays(Venture mode, int id = 0)
    {
        using var game = Veteran((realm, hero) =>
        {
            if (Strength == "2") DoubleGear(realm.Data, hero);
            if (Strength == "0") hero.Bag.RemoveAll(slot => slot.cm_itemId is >= Items.SmallPotion and < Items.SmallPotion + 5);
        });
        Enter(game, mode, id);
        game.Until(() => game.Part.Run.Phase == Phase.Playing, 150);
        var (part, lowest, falls, health, exp) = (game.Part, 1.0, 0, HeroValues.MaxHp(game.Realm.Data, game.Saved), Earned(game));
        int potions = Potions(game), time = 0, longest = mode == Venture.Training ? 300 : 1_000;
        for (; part.Outcome == null && part.Run.PlayTime < longest; game.Seconds(0.1f))
        {
            time = part.Run.PlayTime;
            if (part.Run is DockRun dock) lowest = Math.Min(lowest, (double)dock.Npc.hp / game.Realm.Data.Tables.cursedDockNpc.maxHp);
            double left = (double)Math.Max(game.Saved.Self.hp, 0) / health;
            if (left == 0 && lowest > 0) falls++;
            lowest = Math.Min(lowest, left);
            if (falls > 0 && part.Person.Place?.People.Any(person => person.IsAlive) != true) break;
            if (part.Run is ChamberRun chamber && !part.Person.Place.Creatures.Any()) GoUp(game, chamber);
            else if (Ui is { IsMovable: true, IsSceneChanging: false } && IsShown(Auto) && !IsOn(Auto)) Press(Auto);
        }
        File.AppendAllText(Path.Combine(Path.GetTempPath(), $"modes-{Strength}.txt"),
            $"{mode} {id}: {part.Outcome?.ToString() ?? "fell"}, {time} s, least health {lowest:P0}, {potions - Potions(game)} potions, "
            + $"{part.MonsterKills} kills, power {HeroValues.BattlePower(game.Realm.Data, game.Saved)}, {Earned(game) - exp} exp\n");
    }

    static long Earned(PlayedGame game) => game.Saved.Self.exp + Enumerable.Range(1, game.Saved.TotalLevel - 1).Sum(Classes.ExpAfter);

    static int Potions(PlayedGame game) => Enumerable.Range(0, 5).Sum(size => new Bag(game.Saved).CountOf(Items.SmallPotion + size));

    static void DoubleGear(GameData data, Hero hero)
    {
        foreach (var gear in hero.Worn)
            foreach (var value in NewGear.ValuesOf(gear))
            {
                var enchant = Array.Find(data.Tables.gearEnchantLevelAttrs,
                    row => (row.gearId, row.enchantLevel, row.attrId) == (gear.gearId, gear.enchantLevel, value.id));
                NewGear.Set(gear, value.type, value.id, value.value * 2 + (value.type == NewGear.BaseValue ? enchant?.value ?? 0 : 0));
            }
    }

    static void Enter(PlayedGame game, Venture mode, int id)
    {
        if (mode == Venture.StoryDungeon)
        {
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
            game.JoinQuickly(mode, Math.Max(id, 1));
            game.SetOut();
        }
    }

    static void GoUp(PlayedGame game, ChamberRun run)
    {
        int here = Own.SecretChamberFloor + 1;
        var link = run.Links.First(link => link.floor == here && link.linkedFloor == here + 1);
        var (portal, before) = (Config.SecretChamber.SecretChamberFloorList[here - 1].SecretChamberFloorPortalList[link.portalId - 1], Scene);
        game.StepTo(new(portal.XPosition, 0, portal.ZPosition));
        game.Until(() => Scene != before && PlayedGame.Player != null && Ui is { IsSceneChanging: false, IsMovable: true });
        game.Frame(20);
    }
}
