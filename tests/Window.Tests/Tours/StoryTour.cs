/*
 * Walks a hero through chosen quests of the story and takes pictures of talks, thanks, places,
 * great foes and endings. The tests don't play the story in order: TakeOn writes a quest into the
 * realm's saved progress and waits until the client shows it, MeetHost and Travel then bring the
 * hero to the right spot, and the client's own auto quest does the walking. Fight and FellAll work
 * on the realm's side, wounding creatures directly so that a fight reaches the wanted moment
 * quickly. State lives in two places, the realm's hero and the client's, so a change to the first
 * has to be awaited in the second.
 */
using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

public sealed class StoryTour
{
    const string Thanks = "PanelPopupQuestReward/PopupBackground/", Talk = "PanelPopupNpcTalk/PopupBackground/";

    static GameUI Screen => GameUI.Inst;

    [Theory, InBothLanguages]
    public void A_hero_meets_the_people_and_the_leaders_of_the_later_regions_and_comes_home(string language)
    {
        using var tour = new Tour(language);
        // Quest ids count from 1, so this range runs from 29 to the last quest: a story of 100
        // would give 72 ids, 29 to 100. The filter keeps those whose objective is a leader.
        foreach (int questId in Enumerable.Range(29, Quests.Story.Length - 28).Where(id => Monsters.IsLeader(Quests.ObjectiveOf(id).MonsterId)))
        {
            var goal = Quests.ObjectiveOf(questId);
            MeetHost(tour, questId);
            Screen.OpenNpcTalkPopup();
            tour.Look($"story-{questId}-talk", after: 2);
            Screen.CloseNpcTalkPopup();
            // The thanks are opened directly though nothing has been earned, and closed without
            // tapping the reward button.
            Screen.OpenQuestRewardPopup("");
            tour.Look($"story-{questId}-thanks");
            tour.Tap(Thanks + "ButtonClose");
            // He arrives 12 short of the goal and is sent walking towards it, so the picture after
            // 1.5 seconds has both him and the leader's ground ahead.
            Travel(tour, goal.Continent, goal.Place.X, goal.Place.Z - 12);
            InGameController.Inst.FindPlayer().Control.AutoMoveTarget(goal.Continent, goal.Position, 8, false);
            tour.Look($"story-{questId}-leader", after: 1.5f);
        }

        // Index counts from 0 and quest ids from 1, hence the 1 added: the longest text at index
        // 41 means quest 42. Length is measured in English, so both languages show the same quest.
        MeetHost(tour, Quests.Story.Index().MaxBy(step => step.Item.Thanks.English.Length).Index + 1);
        Screen.OpenQuestRewardPopup("");
        tour.Look("story-longest-thanks");
        tour.Tap(Thanks + "ButtonClose");

        TakeOn(tour, Quests.Story.Length);
        InGameController.Inst.FindPlayer().Control.StartAutoQuest();
        // The number of lines isn't written down here. Each round waits for either another line or
        // the reward, since the hero may still be walking to the feast when the loop starts.
        for (int line = 0; !Tour.IsShown(Thanks + "ButtonGetReward"); line++)
        {
            tour.Until("the next line", () => Tour.IsShown(Talk + "ButtonNext") || Tour.IsShown(Thanks + "ButtonGetReward"));
            if (!Tour.IsShown(Talk + "ButtonNext")) break;
            tour.Look($"story-feast-{line}", after: 2);
            tour.Tap(Talk + "ButtonNext");
            // Gives the window time to change before the loop looks again, or the reward could be
            // missed behind the old line.
            tour.Wait(0.2f);
        }
        tour.Look("story-ending");
        tour.Tap(Thanks + "ButtonGetReward");
        tour.Look("story-ending-banner", after: 2);
        tour.Tap("PanelChapterOpen/ChapterOpenAlert/Button");
        Screen.OpenQuestPopup(0);
        tour.Look("story-told");
    }

    [Theory, InBothLanguages]
    public void A_hero_is_sent_to_use_the_menus(string language)
    {
        using var tour = new Tour(language);
        foreach (var facility in (Facility[])[Facility.Friends, Facility.Market, Facility.Book, Facility.Collections])
        {
            MeetHost(tour, Quests.FirstThat(goal => goal.Facility == facility));
            tour.Look($"story-{facility}-line");
            Screen.OpenNpcTalkPopup();
            tour.Look($"story-{facility}-talk", after: 4);
            Screen.CloseNpcTalkPopup();
        }
        TakeOn(tour, MainQuest.FirstDraw);
        tour.Look("story-draw-line");
        tour.Tap("PanelQuest/ImageQuest1");
        tour.Look("story-draw", after: 0.5f);
    }

    [Theory, InBothLanguages]
    public void A_hero_lends_a_hand_in_his_first_hunts_and_is_told_of_his_letters_and_his_bag(string language)
    {
        const int wolves = 5, letters = 8, reminder = 85;
        using var tour = new Tour(language);
        foreach (int questId in (int[])[wolves, letters])
        {
            ReadOut(tour, questId);
            Travel(tour, 1, Quests.ObjectiveOf(questId).Place.X, Quests.ObjectiveOf(questId).Place.Z - 8);
            var control = InGameController.Inst.FindPlayer().Control;
            control.StartAutoQuest();
            // The hint about the player's hand belongs to a hunt under way, so Attack must be set
            // first. For the wolves the attack event is then raised by hand, as if the player had
            // joined in; for the letters it isn't.
            tour.Until("the hunt", () => control.Attack);
            if (questId == wolves) control.OnAttackEvent();
            tour.Until("word of what his hand can do", () => Running.Hero.MainQuest.IsHandTold);
            tour.Look($"story-{questId}-hand", after: 1);
            control.StopAuto(false);
        }
        // Marks these mentions as already made in the saved progress, before the next quest's talk
        // is read out.
        var progress = tour.Saved.Of<StoryProgress>();
        (progress.MentionedSlot, progress.IsMentionedPosted) = (GearKind.SlotOf(GearKind.Gauntlet), true);
        ReadOut(tour, reminder);
        foreach (int message in (int[])[Guidance.LootStays, Guidance.BagIsFull, Guidance.StoryNeedsRoom, Guidance.RestIsPosted])
        {
            // Sent straight from the realm, so the bag needn't really be full nor loot be left
            // behind.
            tour.Saved.Player.Send(Guidance.Tell(tour.Saved, message));
            tour.Look($"story-message-{message}", after: 4);
        }
    }

    /// <summary>
    /// Opens the host's talk and pictures each line, numbered from 1, until the next button is
    /// gone. The short wait lets the window close or change before the condition is read.
    /// </summary>
    static void ReadOut(Tour tour, int questId)
    {
        MeetHost(tour, questId);
        Screen.OpenNpcTalkPopup();
        for (int line = 1; Tour.IsShown(Talk + "ButtonNext"); line++)
        {
            tour.Look($"story-{questId}-line-{line}", after: 4);
            tour.Tap(Talk + "ButtonNext");
            tour.Wait(0.3f);
        }
    }

    [Theory, InBothLanguages]
    public void A_hero_sees_what_his_coming_brings_about(string language)
    {
        using var tour = new Tour(language);
        // Both quests are pictured from the same spot, so what differs between the two pictures
        // comes from the story's progress.
        foreach (int questId in (int[])[20, 21])
        {
            MeetHost(tour, questId);
            Travel(tour, 3, -8, 3);
            tour.Look($"story-{questId}-diggers", after: 1.3f);
        }
        foreach (var (index, step) in Quests.Story.Index().Where(step => step.Item.Objective.Feat == Feat.Visit))
        {
            var (x, z) = step.Objective.Place;
            // Shortens the way from the origin by 12, so that he still has to walk in. For a place
            // at (30, 40) the distance is 50 and the factor 1 - 12/50 = 0.76, giving (22.8, 30.4).
            // The place must lie more than 12 from the origin.
            float nearer = 1 - 12 / float.Hypot(x, z);
            // Auto play left from the round before would steer him off during the journey.
            InGameController.Inst.FindPlayer().Control.StopAuto(false);
            Travel(tour, step.Objective.Continent, x * nearer, z * nearer);
            TakeOn(tour, index + 1);
            InGameController.Inst.FindPlayer().Control.StartAutoQuest();
            tour.Until("his arrival", () => Running.Hero.MainQuest.IsMet);
            tour.Look($"story-{index + 1}-place", after: 2);
        }
    }

    /// <summary>What a foe asks for must be in the picture for who strikes from beside him, and for who shoots from afar.</summary>
    static int NearOrFar(string language) => language == "Korean" ? HeroClass.Acrobat : HeroClass.Mercenary;

    [Theory, InBothLanguages]
    public void The_great_foes_ask_for_the_players_hand(string language)
    {
        using var tour = new Tour(language, classId: NearOrFar(language));
        int[] foes =
        [
            GreatFoe.Snatch, GreatFoe.Liar, GreatFoe.Doorkeeper, GreatFoe.HarborWife, GreatFoe.Hush, GreatFoe.LastFounder, GreatFoe.MirrorWeaver,
            GreatFoe.Hoarder, GreatFoe.Borrower,
        ];
        foreach (int foe in foes)
        {
            int questId = Quests.FirstThat(goal => goal.MonsterId == foe);
            var goal = Quests.ObjectiveOf(questId);
            // Order matters: old auto play ends, the quest is taken on, he is set down 8 short of
            // the foe, and only then does auto play start on the new goal.
            InGameController.Inst.FindPlayer().playerControl.StopAuto(false);
            TakeOn(tour, questId);
            Travel(tour, goal.Continent, goal.Place.X, goal.Place.Z - 8);
            InGameController.Inst.FindPlayer().playerControl.StartAutoQuest();
            Fight(tour, foe);
        }
    }

    [Theory, InBothLanguages]
    public void Icewing_waits_until_the_player_has_read_and_wins_if_he_is_slow(string language)
    {
        using var tour = new Tour(language, classId: NearOrFar(language));
        TakeOn(tour, Quests.FirstThat(goal => goal.DungeonId == 5));
        InGameController.Inst.FindPlayer().playerControl.StartAutoQuest();
        for (int line = 0; line < 2; line++)
        {
            // CanTap is awaited rather than IsShown, because the button has to take the tap that
            // follows the picture.
            tour.Until("the next line", () => tour.CanTap(Talk + "ButtonNext"));
            tour.Look($"story-roost-{line}", after: 3);
            tour.Tap(Talk + "ButtonNext");
        }
        tour.Look("story-roost-begins", after: 3);
        FellAll(tour);
        // Two moments and no more, so that Icewing is still alive. With auto battle then switched
        // off, the defeat is left to come by itself within 250 seconds.
        Fight(tour, GreatFoe.Icewing, moments: 2);
        InGameController.Inst.FindPlayer().playerControl.AutoBattle(false);
        tour.Until("the defeat", () => Tour.IsShown("PanelInDungeon/PanelResult/DisplayDungeonLose/PopupBackground/Button"), 250);
        tour.Look("story-roost-lost");
    }

    [Theory, InBothLanguages]
    public void Grask_Saltbone_and_Darar_have_moments_of_their_own(string language)
    {
        // A new tour for each foe, so the second starts with a fresh hero outside the first one's
        // dungeon.
        foreach (var (foe, dungeon) in ((int, int)[])[(GreatFoe.Grask, 3), (GreatFoe.Saltbone, 4)])
        {
            using var tour = new Tour(language);
            TakeOn(tour, Quests.FirstThat(goal => goal.DungeonId == dungeon));
            InGameController.Inst.FindPlayer().Control.StartAutoQuest();
            for (int line = 0; line < 2; line++)
            {
                tour.Until("the next line", () => tour.CanTap(Talk + "ButtonNext"));
                tour.Tap(Talk + "ButtonNext");
            }
            FellAll(tour);
            Fight(tour, foe);
        }

        // The same offset TrainingTour works out for this card: 2 * 60 - 58 = 62 seconds, which
        // leaves 58 to get in before the start.
        using var tomb = new Tour(language, later: TimeSpan.FromSeconds(62));
        TakeOn(tomb, Quests.FirstThat(goal => goal.Ventures.Contains(Venture.Tomb)));
        var run = TrainingTour.EnterByCard(tomb, "DararTomb", picture: "story-tomb");
        tomb.Until("the start", () => run.Phase == LocalRealm.Phase.Playing, seconds: 70);
        tomb.FightByItself();
        // Felling the others again and again while waiting clears the way to Darar. The call after
        // it deals with those still standing beside him.
        tomb.Until("Darar", () => run.Creatures.Any(creature => creature.Record.monsterId == GreatFoe.Darar), seconds: 60, meanwhile: () => FellAll(tomb, GreatFoe.Darar));
        FellAll(tomb, GreatFoe.Darar);
        Fight(tomb, GreatFoe.Darar);
    }

    static void FellAll(Tour tour, int but = 0)
    {
        // Goes through a copy, so creatures may leave the run while they are struck down; those
        // who arrive later aren't touched. The default of 0 spares nobody, as long as no monster
        // has that id.
        foreach (var guard in tour.Member.Run.Creatures.Where(guard => guard.Record.monsterId != but).ToArray())
            while (guard.IsAlive) Wound(tour, guard);
    }

    /// <summary>Pictures of what a great foe says at each of his moments, and of what the hero hears who has done it.</summary>
    static void Fight(Tour tour, int foeId, int moments = int.MaxValue)
    {
        var hero = tour.Realm.World.Find(tour.Saved.Id);
        Creature foe = null;
        hero.SafeUntil = double.MaxValue;
        // The condition also assigns foe, which the rest of the method uses. Place may be null
        // while the hero is between places, and then the wait goes on.
        tour.Until("his foe", () => (foe = hero.Place?.Creatures.FirstOrDefault(other => other.Record.monsterId == foeId)) != null);
        foe.SafeUntil = double.MaxValue; // a veteran would fell the first of them before they have spoken
        tour.Until("the fight", () => foe.Attacker == hero);
        // With the default for moments the loop ends at the foe's death, so his last moment must
        // leave him no life.
        for (int moment = 1; moment <= moments && foe.IsAlive; moment++)
        {
            // Takes just enough to bring him down to the moment's share: with 1000 of 1000 left
            // and a share of 0.7, the prick is 1000 - 700 = 300.
            tour.Realm.World.Combat.Prick(foe, foe.Hp - (int)(GreatFoe.MomentOf(foeId, moment).Left * foe.MaxHp), hero);
            tour.Look($"story-foe-{foeId}-{moment}", after: 2.5f);
            tour.Wait(2.5f);
            // The first moment has no number in its key: quest 42 gives STORY_TXT_042_DONE, then
            // STORY_TXT_042_2_DONE. A moment without such a text has no answer to picture and is
            // skipped.
            string line = moment > 1 ? $"_{moment}" : "";
            if (!Running.Config.Dic.ContainsKey($"STORY_TXT_{Running.Hero.MainQuestId:000}{line}_DONE")) continue;
            // The answer is sent by the test, so the hero needn't do what the foe asked for.
            tour.Saved.Player.Send(new FoeAnswer(foe.Record.instanceId).AsMessage);
            tour.Look($"story-foe-{foeId}-{moment}-done", after: 1.5f);
        }
    }

    static void Wound(Tour tour, Creature foe)
    {
        // Share of the foe's full life meant for one strike. Dividing by the hero's own damage
        // cancels his strength: 5000 life and 400 damage give 200 / 400 = 0.5 as the strike's
        // factor.
        const double bite = 0.04;
        var hero = tour.Realm.World.Find(tour.Saved.Id);
        tour.Realm.World.Combat.Strike(hero, foe, new(bite * foe.MaxHp / new Impact(hero.Values, foe.Values).Damage, IsSure: true));
    }

    static void TakeOn(Tour tour, int questId)
    {
        var progress = tour.Saved.Of<StoryProgress>();
        (progress.QuestId, progress.Count, progress.ObjectiveCompleted) = (questId, 0, false);
        // Progress was changed behind the client's back; this call makes it talk to the realm, and
        // the wait below ends once it knows the new quest.
        Screen._controller.HealthCheckServer();
        tour.Until("his quest", () => Running.Hero.MainQuestId == questId);
        tour.Wait(2);
        tour.Until("the hero", () => StartScreens.IsInPlay);
    }

    /// <summary>The hero is on that quest, and stands before the one who waits for it.</summary>
    static void MeetHost(Tour tour, int questId)
    {
        TakeOn(tour, questId);
        // Reads the quest from the client, so TakeOn must have finished first. Without a matching
        // NPC, host is null and the next line throws.
        var host = Array.Find(Continents.Npcs, npc => npc.Id == Running.Hero.MainQuest.CompleteNpcId);
        Travel(tour, host.Continent, host.X - 2, host.Z - 3);
    }

    static void Travel(Tour tour, int continentId, float x, float z)
    {
        InGameController.Inst.Teleport(continentId, Continents.At(continentId, x, z), 0);
        // Checks the client's hero for the end of the teleport and the right continent. Within one
        // continent the second part holds from the start, so the flag decides; the loading screen
        // is awaited separately.
        tour.Until("his leave", () => Running.Hero is { Teleport: false } hero && hero.ContinentId == continentId);
        tour.Wait(0.1f);
        tour.Until("the place", () => StartScreens.IsInPlay && !Screen.Need("LoadingScreen/Loading").Active);
        tour.Wait(1);
    }
}
