using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>The story as a new player goes through it.</summary>
public sealed class StoryTests
{
    [Fact]
    public void The_first_ten_quests_lead_from_the_town_over_the_meadow_into_the_woods()
    {
        using var game = new PlayedGame();
        new StoryPlayer(game).PlayUntil(11);

        Assert.Equal((2, 1), (game.Saved.ContinentId, Own.LastCompletedMainChapterId));
        Assert.Single(game.Saved.Gears, gear => gear.enchantLevel == 1); // he has been taught enchanting
        Assert.InRange(Own.Level, Quests.Story[9].Level - 1, Quests.Story[9].Level + 2);
    }

    [Fact]
    public void The_story_gives_gear_only_to_who_can_wear_it_already()
    {
        // The card offers nothing that the hero could not wear before he had the reward.
        var tooEarly = from next in Quests.Story.Skip(1).Index()
                       let level = Quests.Story[next.Index].Level
                       from tier in next.Item.Gifts.Select(gift => gift switch { Gift.Gear gear => gear.Tier, Gift.Weapon weapon => weapon.Tier, _ => 1 })
                       where Gears.Levels[tier - 1] > level
                       select $"{next.Item.Name.English}: tier {tier} at level {level}";
        Assert.Empty(tooEarly);
    }

    [Fact]
    public void Somebody_wears_every_piece_that_the_story_gives_except_those_that_teach_something()
    {
        using var game = At(1);
        var data = game.Realm.Data;
        var useless = UselessGear(data, HeroClass.Mercenary);
        useless.IntersectWith(UselessGear(data, HeroClass.Acrobat));
        useless.IntersectWith(UselessGear(data, HeroClass.Magician));
        int[] lessons = [5, Quests.FirstThat(goal => goal.Facility == Facility.Inheritance) - 1, 159]; // in enchanting, inheriting and composing
        Assert.Equal(lessons, useless.Select(piece => piece.Quest).Order());
    }

    /// <summary>What is no better, when it comes, than the best that the story has given before.</summary>
    static HashSet<(int Quest, int Slot)> UselessGear(GameData data, int classId)
    {
        HashSet<(int, int)> useless = [];
        var hero = Townsfolk.Usual(data, classId, 1);
        hero.Gears.Clear();
        foreach (var (quest, gift) in from quest in Enumerable.Range(1, Quests.Story.Length) from gift in Quests.GearInstances(quest) select (quest, gift))
        {
            int gearId = Quests.Rewards(quest).First(reward => reward.rewardId == gift.rewardId).gearId, level = Quests.Story[quest - 1].Level;
            var kind = data.Gear(gearId);
            if (kind.heroId != 0 && kind.heroId != classId) continue;
            (hero.Self.tradition, hero.Self.level) = ((level - 1) / Levels.OfTradition, (level - 1) % Levels.OfTradition + 1);
            hero.Self.strength = hero.Self.agility = hero.Self.intelligence = hero.Self.stamina = 10 + level;
            var gear = NewGear.Make(data, gearId, gift.grade, new(gearId), owned: true);
            int slot = GearKind.SlotOf(kind.gearType);
            if (Reminders.IsBetter(data, hero, gear)) PutOn(gear, slot);
            else useless.Add((quest, slot));
        }
        return useless;

        void PutOn(PDAccountHeroGearEx gear, int slot)
        {
            bool isPair = data.Gear(gear.gearId).gearType is GearKind.Earring or GearKind.Ring;
            if (isPair && IdAt(slot + 1) < IdAt(slot)) slot++;
            hero.Gears.RemoveAll(worn => worn.equippedGearSlotId == slot);
            if (slot == Gears.WeaponSlot && data.Gear(gear.gearId).twoHand) hero.Gears.RemoveAll(worn => worn.equippedGearSlotId == Gears.ShieldSlot);
            gear.equippedGearSlotId = slot;
            hero.Gears.Add(gear);
        }

        int IdAt(int slot) => hero.Worn.FirstOrDefault(worn => worn.equippedGearSlotId == slot)?.gearId ?? 0;
    }

    [Theory]
    [InlineData(false, 29)]
    [InlineData(true, 79)]
    public void A_hero_who_had_finished_the_former_story_goes_on_and_a_veteran_keeps_all_open(bool isVeteran, int goesOnAt)
    {
        using var game = isVeteran ? Veteran() : new PlayedGame();
        (game.Saved.Of<StoryProgress>().QuestId, game.Saved.Self.lastCompletedMainChapterId) = (29, 4);
        game.Restart();
        Assert.Equal((goesOnAt, Own.MainQuest.ChapterId - 1), (Own.MainQuestId, Own.LastCompletedMainChapterId));
        Assert.Equal(isVeteran, Config.MenuActivationList.All(menu => menu.IsMenuActivated));
        Assert.Equal(isVeteran, game.Realm.Data.Tables.storyDungeons.All(dungeon => dungeon.requiredMainQuestId < goesOnAt));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(100, false)]
    public void What_a_hero_has_done_of_a_former_step_is_enough_for_the_hunt_that_it_has_become(int kills, bool isDone)
    {
        using var game = At(FirstQuest(quest => quest.type == (int)QuestKind.Kill));
        var progress = game.Saved.Of<StoryProgress>();
        (progress.Count, progress.ObjectiveCompleted) = (kills, isDone);
        game.Restart();
        int quest = Own.MainQuestId;
        game.HandIn();
        Assert.Equal(quest + 1, Own.MainQuestId);
    }

    [Fact]
    public void No_chore_sends_the_hero_after_what_he_has_just_hunted_or_hunts_next()
    {
        var repeated = from pair in Quests.Story.Zip(Quests.Story.Skip(1))
                       where pair.First.Talk is [] || pair.Second.Talk is []
                       let first = pair.First.Objective
                       let second = pair.Second.Objective
                       where first.Kind == QuestKind.Gather && second.Kind == QuestKind.Gather
                           || first.MonsterId != 0 && second.MonsterId != 0 && Monsters.KindIn(first.MonsterId) == Monsters.KindIn(second.MonsterId)
                       select $"{pair.First.Name.English}, then {pair.Second.Name.English}";
        Assert.Empty(repeated);
    }

    [Fact]
    public void What_is_recommended_is_the_battle_power_of_who_plays_the_story()
    {
        using var game = At(1);
        foreach (int quest in game.Realm.Data.Tables.mainChapters.Skip(1).Select(chapter => Quests.FirstOf(chapter.chapterId)))
        {
            Equip(game.Realm, game.Saved, quest);
            double part = (double)HeroValues.BattlePower(game.Realm.Data, game.Saved) / Classes.UsualPower(game.Saved.TotalLevel);
            Assert.True(part is > 1 and < 2, $"at level {game.Saved.TotalLevel}, {part:P0}");
        }
    }

    /// <summary>A hero who has come so far by the story has done that quest, and stands with the one who waits for him.</summary>
    static PlayedGame Finishing(int questId)
    {
        var game = At(questId, isMet: true, (realm, hero) => Equip(realm, hero, questId));
        Running.Config.GameConfig.AutoQuestBaseSetting = true;
        return game;
    }

    [Theory]
    [InlineData(Feat.Ride)]
    [InlineData(Feat.Fly)]
    public void What_one_quest_gives_carries_the_hero_in_the_next(Feat deed)
    {
        int questId = Quests.FirstThat(goal => goal.Feat == deed);
        using var game = Finishing(questId - 1);
        new StoryPlayer(game).PlayUntil(questId + 1);
        Assert.Equal(deed == Feat.Ride ? Gait.Riding : Gait.OnFoot, game.Saved.Gait);
    }

    [Fact]
    public void A_hero_on_a_quest_passes_a_nearer_herd_for_his_prey()
    {
        int questId = Quests.FirstThat(goal => goal.MonsterId == Monsters.KindOf(4, 1));
        using var game = At(questId, prepare: (realm, hero) =>
        {
            Equip(realm, hero, questId);
            hero.Position = Continents.At(4, 39, -8); // between two herds, and nearer to the jellies
        });
        game.Seconds(1);
        Own.AutoQuest = true;
        PlayedGame.Player.Control.AutoBattle(true);
        game.Until(() => Own.MainQuest.MonsterKilledCount > 0, seconds: 20);
    }

    [Fact]
    public void Every_step_brings_experience() =>
        Assert.Empty(Quests.Story.Where((_, i) => Quests.Begin(i + 1).exp <= 0).Select(step => step.Name.English));

    [Fact]
    public void Each_place_that_a_quest_leads_to_has_something_to_see()
    {
        using var app = new App();
        app.Components.Add(new Client.ComponentList());
        app.Resources = app.Bundles.OpenFile(BuiltContent.Resources);
        var maps = app.Bundles.OpenFile(Path.Combine(BuiltContent.Bundles, "gui_map"));
        var things = (from continentId in Continents.Ids
                      from thing in maps.Load<SceneFile>(FieldScene.Of(continentId)).ToTemplate().GetInChildren<StoryThing>(hidden: true)
                      where thing.Says != null
                      let goal = Quests.ObjectiveOf(thing.From)
                      select (thing.From, IsThere: goal.Continent == continentId && Vector3.Distance(thing.Position, (Vector3)goal.Position) < 16)).ToArray();
        Assert.DoesNotContain(things, thing => !thing.IsThere);
        var visits = Quests.Story.Index().Where(step => step.Item.Objective.Feat == Feat.Visit).Select(step => step.Index + 1);
        Assert.Subset(things.Select(thing => thing.From).ToHashSet(), visits.ToHashSet());
    }

    [Fact]
    public void Whoever_fights_behind_the_liars_tree_is_seen_through_it()
    {
        using var game = At(16, prepare: (realm, hero) => Equip(realm, hero, 16));
        var tree = SceneObject.Named("blacktree").Need("Thing");
        var crown = tree.Need<ModelPart>("Crown");
        game.StepTo(tree.Position with { Z = tree.Position.Z + 4 });
        game.Until(() => crown.Material.Color.A < 128, seconds: 5);
        game.StepTo(tree.Position with { Z = tree.Position.Z - 12 });
        game.Until(() => crown.Material.Color.A == 255, seconds: 5);
    }

    [Fact]
    public void A_hero_stops_at_such_a_place_and_looks_before_he_goes_on()
    {
        int questId = Quests.FirstThat(goal => goal.Feat == Feat.Visit && goal.Continent == 3 && goal.Place.Z > 0);
        var door = Quests.ObjectiveOf(questId).Position;
        using var game = At(questId, prepare: (realm, hero) =>
        {
            Equip(realm, hero, questId);
            hero.Position = door with { z = door.z - 15 };
        });
        Press(StoryPlayer.Line);
        Ui.OpenCharacterPopup(1);
        game.Until(() => Own.MainQuest.IsMet, seconds: 10);
        game.Seconds(2);
        Assert.True(Ui.UICamera1.Enabled, "It came while he was reading");
        Ui.OnCloseCharacterPopup();
        game.Seconds(0.5f);
        Assert.False(Ui.UICamera1.Enabled);
        var stands = PlayedGame.Player.Position;
        Assert.InRange(Vector2.Distance(new(stands.X, stands.Z), new(door.x, door.z)), 0, Quests.Radius);
        game.Seconds(2.5f);
        Assert.Equal(stands, PlayedGame.Player.Position);
        game.Until(() => PlayedGame.Player.Running, seconds: 3);
    }

    [Fact]
    public void The_liar_speaks_when_half_of_his_life_is_gone()
    {
        int questId = Quests.FirstThat(goal => Monsters.IsLeader(goal.MonsterId) && goal.Continent == 2);
        using var game = At(questId, prepare: (realm, hero) => Equip(realm, hero, questId));
        Press(StoryPlayer.Line);
        game.Until(() => Toasts.Contains(Say("STORY_TXT_018")), seconds: 60);
        Assert.False(Own.MainQuest.IsMet);
    }

    [Fact]
    public void Who_is_healed_in_a_fight_calls_his_cook_only_once()
    {
        const int snatch = 9;
        using var game = At(snatch);
        var chief = new Mob(new PDContinentMonsterInstance
        {
            monsterId = Quests.ObjectiveOf(snatch).MonsterId, nameKey = game.Realm.Data.Tables.monsters[0].nameKey, hp = 100, maxHP = 100,
        });
        for (int blow = 0; blow < 2; blow++)
        {
            chief.UpdateHp(45);
            StoryVoices.Follow(chief);
            chief.UpdateHp(55);
            game.Seconds(0.5f);
        }
        Assert.Single(Toasts, Say("STORY_TXT_009"));
    }

    [Fact]
    public void On_the_summit_the_ram_walks_up_to_the_child_and_then_the_sky_answers()
    {
        int questId = Quests.Story.Index().Last(step => step.Item.Objective is { Feat: Feat.Visit, Continent: not Continents.Town }).Index + 1;
        var summit = Quests.ObjectiveOf(questId).Position;
        using var game = At(questId, prepare: (realm, hero) =>
        {
            Equip(realm, hero, questId);
            hero.Position = summit with { z = summit.z - 12 };
        });
        Press(StoryPlayer.Line);
        game.Until(() => Own.MainQuest.IsMet, seconds: 10);
        game.Until(() => IsThere("Pet_1004(Clone)"), seconds: 3);
        var (ram, child) = (SceneObject.Named("Pet_1004(Clone)"), SceneObject.Named("Child"));
        game.Until(() => Vector3.Distance(ram.Position, child.Position) < 1.5f, seconds: 6);
        Assert.False(IsThere("mother/Thing"));
        game.Until(() => IsThere("mother/Thing"), seconds: 12);
        game.Until(() => PlayedGame.Player.Running && ram.IsDestroyed, seconds: 12);
    }

    static bool IsThere(string path) => SceneObject.Named(path) is { IsActiveInTree: true };

    /// <param name="wasTakenAway">in the middle of it, and has come back.</param>
    [Theory, InlineData(false), InlineData(true)]
    public void In_the_end_all_whom_the_hero_has_helped_speak_to_him(bool wasTakenAway)
    {
        using var game = At(Quests.Story.Length, isMet: wasTakenAway, prepare: (realm, hero) =>
        {
            Equip(realm, hero, Quests.Story.Length);
            hero.Position = Continents.At(Continents.Town, 0, wasTakenAway ? 15 : -10);
        });
        if (!wasTakenAway) Press(StoryPlayer.Line);
        game.Frame();
        Assert.DoesNotContain(game.Realm.World.Residents, resident => resident.Place == game.Realm.World.Continents[Continents.Town]);
        string[] friends = [.. Continents.Npcs.Where(npc => npc.Continent != Continents.Town || npc.Id == (int)Who.Oswin).Select(npc => npc.Name.English)];
        HashSet<string> speakers = [];
        while (speakers.Count < friends.Length)
        {
            game.Until(() => CanPress($"{Talk}/ButtonNext"), seconds: 60);
            speakers.Add(TextOf($"{Talk}/ImageTitle/Text"));
            Assert.False(IsShown(Reward));
            Press($"{Talk}/ButtonNext");
            game.Frame(2);
        }
        Assert.Equal(friends.Order(), speakers.Order());
        game.Until(() => Ui.UICamera1.Enabled, seconds: 30);
        if (wasTakenAway) Press(StoryPlayer.Line);
        game.Until(() => IsShown(Reward), seconds: 20);
        Press($"{Reward}/ButtonGetReward");
        game.Until(() => Own.MainQuest == null);
        Assert.False(Own.AutoQuest);
        Assert.True(IsShown("PanelGame/ImageEqmpt"), "The last reward isn't offered");
    }

    [Fact]
    public void Another_servers_quests_bring_nothing_of_our_story_and_nobody_in_it_takes_a_persons_place()
    {
        using var game = At(Quests.Story.Length, isMet: true, prepare: (realm, hero) =>
        {
            hero.Position = Continents.At(Continents.Town, 0, 15);
            foreach (string key in Config.Dic.Keys.Where(key => key.StartsWith("STORY_", StringComparison.Ordinal)).ToArray()) Config.Dic.Remove(key);
        });
        game.Seconds(3);
        Assert.Equal((true, false, false), (Ui.UICamera1.Enabled, IsShown(Talk), IsThere("visitors/Thing")));
        var person = SceneObject.All<NPCControl>()[0].Object.Copy();
        person.Name = "npc_0011";
        game.Frame();
        InGameController.Inst.View.OnUpdateQuestNpc(11, true);
        Assert.True(person.Get<NPCControl>().QuestComplete);
    }

    const string Skip = "PanelStorySkip/ButtonSkip";

    [Theory, InlineData(Skip), InlineData($"{Talk}/ButtonNext")]
    public void Who_has_seen_enough_of_a_scene_skips_it(string sign)
    {
        using var game = At(Quests.Story.Length, isMet: true, prepare: (realm, hero) => hero.Position = Continents.At(Continents.Town, 0, 15));
        game.Until(() => CanPress(sign), seconds: 60);
        game.Tap(Hud(Skip).Rectangle.ToScreen(Hud(Skip).Rectangle.Area.Center));
        game.Until(() => Ui.UICamera1.Enabled, seconds: 4);
        Assert.True(Ui.IsMovable);
        Assert.False(IsShown(Skip) || IsShown(Talk));
        game.Seconds(1);
        Assert.True(Ui.UICamera1.Enabled, "It begins again");
    }

    [Fact]
    public void What_hangs_in_the_air_when_its_scene_is_skipped_comes_down()
    {
        const int quest = 160, summit = 10;
        using var game = At(quest, isMet: true, prepare: (realm, hero) => (hero.ContinentId, hero.Position) = (summit, Continents.At(summit, 0, 25)));
        var child = SceneObject.Named("little/Thing");
        var home = child.Position;
        game.Until(() => child.Active && child.Position != home, seconds: 30);
        Press(Skip);
        game.Until(() => Ui.UICamera1.Enabled, seconds: 3);
        Assert.Equal((true, home), (child.Active, child.Position));
    }

    public sealed class OfMenus
    {
        public static TheoryData<Facility> Facilities => [.. Enum.GetValues<Facility>()];

        [Fact]
        public void Each_menu_has_a_step_that_uses_it_once_it_is_open()
        {
            // The quest log and the assignments with their two tasks only show things, the stall is the market's, and buffs come by themselves.
            int[] nothingToDo =
            [
                MenuNo.QuestLog, MenuNo.Assignments, MenuNo.BookTasks, MenuNo.EssenceTasks, MenuNo.TownMarket, MenuNo.WorldBuffs, MenuNo.FullMoon,
            ];
            (int Menu, int Quest)[] taught =
            [
                (MenuNo.Refinery, Quests.QuestThatOpens(MenuNo.Refinery) + 1), (MenuNo.Constellations, Quests.QuestThatOpens(MenuNo.Constellations) + 1),
                (MenuNo.Composition, 160),
            ];
            (int Menu, Feat Feat)[] feats =
            [
                (MenuNo.Draws, Feat.Draw), (MenuNo.DailyQuests, Feat.DailyRound), (MenuNo.SuppressionQuests, Feat.SuppressionRound),
                (MenuNo.Flight, Feat.Fly), (MenuNo.Pets, Feat.Ride),
            ];
            (int Menu, Venture Mode)[] modes =
            [
                (MenuNo.Dungeons, Venture.StoryDungeon), (MenuNo.Guild, Venture.GuildDungeon), (MenuNo.FieldOfHonor, Venture.FieldOfHonor),
                (MenuNo.Tomb, Venture.Tomb), (MenuNo.TradeShip, Venture.TradeShip), (MenuNo.BossAnnihilation, Venture.BossAnnihilation),
                (MenuNo.Mine, Venture.Mine), (MenuNo.CoralIsland, Venture.Training), (MenuNo.ExpDungeon, Venture.ExpDungeon),
                (MenuNo.GoldDungeon, Venture.GoldDungeon), (MenuNo.CursedDock, Venture.CursedDock), (MenuNo.AbyssTower, Venture.Tower),
                (MenuNo.PartyDungeons, Venture.FallenCity), (MenuNo.SecretChamber, Venture.SecretChamber),
            ];
            (int Menu, int Quest)[] steps =
            [
                .. taught,
                .. feats.Select(one => (one.Menu, Quests.FirstThat(goal => goal.Feat == one.Feat))),
                .. modes.Select(one => (one.Menu, Quests.FirstThat(goal => goal.Ventures is [var only] && only == one.Mode))),
                .. Enum.GetValues<Facility>().Select(facility => ((int)facility, Quests.FirstThat(goal => goal.Facility == facility))),
            ];
            using var game = At(1);
            Assert.Equal(Config.MenuActivationList.Select(menu => menu.ActivationNo).Order(), steps.Select(step => step.Menu).Concat(nothingToDo).Order());
            Assert.DoesNotContain(steps, step => step.Quest <= Quests.QuestThatOpens(step.Menu));
        }

        [Theory, MemberData(nameof(Facilities))]
        public void A_hero_uses_one_with_what_the_step_before_gave_him(Facility facility)
        {
            int questId = Quests.FirstThat(goal => goal.Facility == facility);
            using var game = Finishing(questId - 1);
            new StoryPlayer(game).PlayUntil(questId + 1);
            Assert.Equal([facility], game.Saved.Of<StoryProgress>().Used);
            game.AssertAlike();
        }

        [Theory, InlineData(Facility.Marbles), InlineData(Facility.Beads), InlineData(Facility.Inheritance)]
        public void Who_has_not_what_it_takes_is_let_off(Facility facility)
        {
            using var game = At(Quests.FirstThat(goal => goal.Facility == facility));
            game.Until(() => Own.MainQuest.IsMet, seconds: 1);
        }

        [Fact]
        public void Who_has_no_necklace_at_hand_since_a_letter_brought_it_is_let_off()
        {
            using var game = At(Quests.FirstThat(goal => goal.Feat == Feat.WearNecklace));
            game.Until(() => Own.MainQuest.IsMet, seconds: 1);
        }

        [Fact]
        public void Only_the_modes_that_have_an_exercise_open_after_the_fourth_chapter()
        {
            using var game = At(29);
            Assert.Equal([MenuNo.Tomb, MenuNo.TradeShip, MenuNo.BossAnnihilation],
                Config.MenuActivationList.Where(menu => !menu.IsMenuActivated).Select(menu => menu.ActivationNo).Order());
        }
    }

    public sealed class IntoModes
    {
        [Theory, InlineData(Venture.FallenCity), InlineData(Venture.SecretChamber)]
        public void A_party_is_found_for_the_step_that_needs_one(Venture mode)
        {
            int questId = Quests.FirstThat(goal => goal.Ventures is [var only] && only == mode);
            using var game = Finishing(questId - 1);
            var player = new StoryPlayer(game) { FightsModesOut = false };
            player.PlayUntil(questId + 1);
            Assert.Equal([mode], player.Visited);
        }

        [Fact]
        public void One_press_leads_to_the_trade_ship_from_another_region_and_into_its_fight()
        {
            int questId = Quests.FirstThat(goal => goal.Continent == (int)QuestWay.TradeShip);
            using var game = At(questId, prepare: (realm, hero) =>
            {
                Equip(realm, hero, questId);
                (hero.ContinentId, hero.Position) = (Continents.Town, Continents.At(Continents.Town, 0, -8));
            });
            Press(StoryPlayer.Line);
            game.Until(() => game.Part?.Run.Venture == Venture.TradeShip, seconds: 60);
            game.Seconds(10);
            Assert.True(IsOn(PlayedDungeon.Auto));
        }

        /// <param name="plays">that the day counts afterwards: an exercise is free.</param>
        [Theory]
        [InlineData(QuestWay.ExpDungeon, Venture.ExpDungeon, 1)]
        [InlineData(QuestWay.GoldDungeon, Venture.GoldDungeon, 1)]
        [InlineData(QuestWay.Tomb, Venture.Tomb, 0)]
        [InlineData(QuestWay.TradeShip, Venture.TradeShip, 0)]
        [InlineData(QuestWay.BossAnnihilation, Venture.BossAnnihilation, 1)]
        [InlineData(QuestWay.CursedDock, Venture.CursedDock, 1)]
        [InlineData(QuestWay.DailyPage, Venture.ExpDungeon, 1)]
        [InlineData(QuestWay.PartyPage, Venture.CursedDock, 1)]
        [InlineData(QuestWay.SpecialPage, Venture.Tomb, 1)]
        [InlineData(QuestWay.GuildDungeon, Venture.GuildDungeon, 0)]
        public void A_step_leads_in_and_is_handed_in_afterwards(QuestWay way, Venture mode, int plays)
        {
            int questId = Quests.FirstThat(goal => goal.Continent == (int)way);
            using var game = Finishing(questId - 1);
            if (Quests.ObjectiveOf(questId).Feat == Feat.Win) game.Saved.Self.fp = 0; // an exercise takes none
            var player = new StoryPlayer(game) { FightsModesOut = false };
            player.PlayUntil(questId + 1);
            Assert.Equal([mode], player.Visited);
            Assert.Equal(plays, game.Realm.Today(game.Saved)[mode.Plays()]);
            game.AssertAlike();
        }

        [Theory]
        [InlineData(3)]
        [InlineData(4)]
        [InlineData(5)]
        public void Who_gives_up_in_a_story_dungeon_is_not_led_straight_back_in(int dungeonId)
        {
            int questId = Quests.FirstThat(goal => goal.DungeonId == dungeonId);
            using var game = At(questId, prepare: (realm, hero) => Equip(realm, hero, questId));
            Running.Config.GameConfig.AutoQuestBaseSetting = true;
            Press(StoryPlayer.Line);
            game.Until(() => Ui.DungeonTalkPopup != null);
            Ui.CloseDungeonTalkPopup();
            game.LeaveFor(dungeonId);
            game.Seconds(3);
            Assert.Null(game.Part);
            new StoryPlayer(game) { FightsModesOut = false }.PlayUntil(questId + 1);
            Assert.Equal(0, Config.ContinentList.Get(dungeonId).StoryDungeonList[0].PlayCount);
            game.AssertAlike();
        }

        [Fact]
        public void Who_has_no_play_left_today_is_let_off()
        {
            using var game = At(Quests.FirstThat(goal => goal.Continent == (int)QuestWay.DailyPage));
            game.Realm.Today(game.Saved)[Venture.ExpDungeon.Plays()] = 2;
            game.Frame(3);
            Assert.False(Own.MainQuest.IsMet);
            game.Realm.Today(game.Saved)[Venture.GoldDungeon.Plays()] = 2;
            game.Until(() => Own.MainQuest.IsMet, seconds: 1);
        }

        [Fact]
        public void The_story_goes_on_at_once_for_who_has_spent_his_day_his_goods_and_his_company()
        {
            using var game = At(1);
            var progress = game.Saved.Of<StoryProgress>();
            Squander(game);
            List<string> stuck = [];
            foreach (var (i, step) in Quests.Story.Index().Where(step => !TakesNothing(step.Item.Objective)))
            {
                (progress.QuestId, progress.ObjectiveCompleted) = (i + 1, false);
                game.Frame();
                if (!progress.ObjectiveCompleted) stuck.Add($"{i + 1} {step.Name.English}");
            }
            Assert.Empty(stuck);
        }

        /// <summary>Whoever can fight, walk and read can do it at any time. What is to be won is played at any hour, and for free.</summary>
        static bool TakesNothing(Objective goal) => goal.Kind is QuestKind.Talk or QuestKind.Kill or QuestKind.Gather
            || goal.Feat is Feat.Visit or Feat.ReachLevel or Feat.MakeRoom or Feat.DailyRound or Feat.SuppressionRound or Feat.Draw or Feat.Win
            || goal is { Feat: Feat.Use, Needs: [] } or { Ventures: [Venture.Mine] };

        static void Squander(PlayedGame game)
        {
            var (hero, today) = (game.Saved, game.Realm.Today(game.Saved));
            foreach (var venture in Enum.GetValues<Venture>()) today[venture.Plays()] = 100;
            today["TrainingSeconds"] = game.Realm.Data.Tables.actualTraining.availableTime;
            hero.Of<TowerClimb>().Floor = game.Realm.Data.Tables.abyssTowerFloors.Length;
            hero.Of<GuildLife>().MayJoinAt = game.Realm.In(TimeSpan.FromDays(1));
            hero.Gears.Clear();
            hero.Self.fp = 0;
            foreach (var currency in Enum.GetValues<Currency>()) hero.Pay(currency, hero.Balance(currency));
        }

        [Fact]
        public void Who_has_spent_the_price_of_a_tradition_earns_it_again_in_minutes()
        {
            const int minutes = 10, fromGear = 1_000;
            using var game = At(1);
            foreach (var goal in Quests.Story.Select(step => step.Objective).Where(goal => goal is { Feat: Feat.ReachLevel, Kind: QuestKind.DeedAlone }))
            {
                var price = game.Realm.Data.Tables.traditions[goal.Count / Levels.OfTradition - 1];
                Assert.True(price.requiredGold <= Yields.GoldAt(goal.Count, minutes) && price.requiredMagicPowder < fromGear, $"to level {goal.Count}");
            }
        }
    }

    public sealed class OfTutorials
    {
        [Fact]
        public void The_shop_of_draws_is_shown_to_a_hero_who_has_come_to_its_keeper()
        {
            using var game = Finishing(71);
            new StoryPlayer(game).PlayUntil(73);
            Assert.NotEqual(HeroCreation.Never, game.Saved.Self.freeItemPickTime);
        }

        [Fact]
        public void The_three_gloves_are_composed_beside_a_worse_one_that_the_hero_has_worn_before()
        {
            using var game = Finishing(159);
            int glove = Gears.Id(GearKind.Gauntlet, HeroClass.Mercenary, tier: 7);
            game.Change(hero => new Bag(hero).Put(NewGear.Make(game.Realm.Data, glove, grade: 3, new(1), owned: true)));
            var player = new StoryPlayer(game);
            player.PlayUntil(160);
            player.TakeOffersUntil(() => Own.AutoQuest);
            var composed = Assert.Single(game.Saved.Gears, gear => gear.gearId == Gears.Id(GearKind.Gauntlet, HeroClass.Mercenary, tier: 8));
            Assert.True(composed.equippedGearSlotId > 0, "Its card didn't wait for him");
        }

        [Fact]
        public void The_step_before_the_first_tradition_brings_its_level_and_its_price()
        {
            using var game = Finishing(78);
            var player = new StoryPlayer(game);
            player.PlayUntil(79);
            player.TakeOffersUntil(() => Ui.CharacterPopup != null);
            player.PlayUntil(80);
            Assert.True(Own.OwnGold >= Config.HeroAdvanceQuestList.Sum(quest => quest.MoneyCount));
        }
    }

    /// <summary>
    /// Takes minutes, so it runs only when asked for: <c>WHOLE_STORY=1 ./test client --filter WholeStory</c>, or 2 or 3 for the other classes.
    /// Each chapter's time and level go to story-1.txt in the folder for temporary files.
    /// </summary>
    public sealed class WholeStory
    {
        static int ClassId => int.TryParse(Environment.GetEnvironmentVariable("WHOLE_STORY"), out int id) ? id : 0;

        sealed class ByHandAttribute : FactAttribute
        {
            public ByHandAttribute() => Skip = ClassId == 0 ? "WHOLE_STORY names no class" : null;
        }

        [ByHand]
        public void It_is_played_to_its_end_without_a_death()
        {
            using var game = new PlayedGame(classId: ClassId);
            var player = new StoryPlayer(game);
            string report = Path.Combine(Path.GetTempPath(), $"story-{ClassId}.txt");
            File.Delete(report);
            int next = 1;
            foreach (var chapter in game.Realm.Data.Tables.mainChapters)
            {
                if (Own.TotalLevel == Config.GameConfig.HeroAdvanceActivationLevel) EarnAdvancement(game, player);
                player.Lowest = 1;
                player.PlayUntil(next += chapter.mainQuestCount);
                File.AppendAllText(report, $"chapter {chapter.chapterId}, step {next - 1}: {game.Realm.World.Now / 60:0} min, level {Own.TotalLevel}, "
                    + $"least health {player.Lowest:P0}, sent on in {string.Join(' ', player.Nudged)}\n");
                var self = game.Saved.Self;
                float[] totals = HeroValues.Totals(game.Realm.Data, game.Saved);
                string potions = string.Join('/', Enumerable.Range(Items.SmallPotion, 5).Select(id => new Bag(game.Saved).CountOf(id)));
                string worn = string.Join(' ', game.Saved.Worn.Select(gear => $"{gear.gearId}g{gear.grade}+{gear.enchantLevel}"));
                File.AppendAllText(report, $"    potions {potions}, gold {self.ownGold}+{self.gold}, powder {self.magicPowder}, essence {self.starEssense}, "
                    + $"dia {self.ownDia}+{self.dia}, offense {HeroValues.Offense(totals)}, defense {totals[AttributeId.PhysicalDefense]}, "
                    + $"life {totals[AttributeId.MaxHp]}, power {HeroValues.BattlePower(game.Realm.Data, game.Saved)}, worn {worn}, "
                    + $"free slots {new Bag(game.Saved).FreeSlots}, gear in letters {Mail.GearWithoutRoom(game.Realm, game.Saved).Count()}\n");
                File.AppendAllLines(report, player.Bouts.Select(bout => $"    {bout}"));
                player.Nudged.Clear();
                player.Bouts.Clear();
            }
            Assert.Equal(Enum.GetValues<Facility>(), game.Saved.Of<StoryProgress>().Used.Order());
            int composed = Gears.Id(GearKind.Gauntlet, ClassId, Gears.Tiers);
            Assert.Contains(game.Saved.Gears, gear => (gear.gearId, gear.grade) == (composed, Gears.Grades));
            player.TakeOffersUntil(() => !IsShown("PanelGame/ImageEqmpt"));
            var waiting = game.Saved.Gears.Where(gear => gear.equippedGearSlotId <= 0).Concat(Mail.GearWithoutRoom(game.Realm, game.Saved));
            Assert.Empty(waiting.Where(gear => Reminders.IsBetter(game.Realm.Data, game.Saved, gear)).Select(gear => $"{gear.gearId}g{gear.grade}"));
            game.Ask(() => Requests.SendAccountHeroAdvance(ClassId * 10 + 1));
            Assert.Equal((null, ClassId * 10 + 1), (Own.MainQuest, Own.CharacterId));
        }

        /// <summary>He changes his class only after the ending: the story must be won by the weaker one.</summary>
        static void EarnAdvancement(PlayedGame game, StoryPlayer player)
        {
            player.TakeOffersUntil(() => Ui.CharacterPopup != null);
            Ui.ClearPopup();
            foreach (var quest in Config.HeroAdvanceQuestList)
            {
                game.Ask(() => Requests.SendAccountHeroAdvanceQuestReceive(quest.AdvanceQuestId));
                for (int clear = 0; clear < quest.TargetCount; clear++)
                {
                    (Own.StoryDungeonId, Own.StoryDungeonDifficultyLevel) = (quest.StoryDungeonId, quest.DungeonDifficulty);
                    game.UntilInside(() => Ui.Run(Ui.SceneChanger.LoadScene, StoryDungeon.Find(quest.StoryDungeonId).SceneName));
                    player.PlayMode();
                    player.StockUp();
                }
            }
            Assert.True(Own.CompleteAdvanceQuest);
        }
    }
}
