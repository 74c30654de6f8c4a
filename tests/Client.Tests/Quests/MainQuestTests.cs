using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

public sealed class MainQuestTests
{
    const string Line = "PanelQuest/ImageQuest1", Words = $"{Talk}/TextContents/Viewport/Text", Banner = "PanelChapterOpen/ChapterOpenAlert";

    static MainQuest Quest => Running.Hero.MainQuest;
    static bool CanGoOn => IsUsable($"{Talk}/ButtonNext") && !IsShown($"{Talk}/ButtonNext/Image");
    static bool IsMarked(int npcId) => SceneObject.Named($"npc_{npcId:0000}").Get<NPCControl>().QuestComplete;

    static void Script(params (int Speaker, string Words)[] lines)
    {
        Quest.MainQuestDialogueList.Clear();
        foreach (var (speaker, words) in lines)
        {
            Config.Dic["LINE"] = words;
            int anyNumber = -Quest.MainQuestDialogueList.Count;
            Quest.MainQuestDialogueList.Add(new(new() { dialogueId = anyNumber, npcId = speaker, dialogueKey = "LINE" }));
        }
    }

    [Fact]
    public void Who_sends_the_hero_on_mentions_once_in_a_chapter_what_better_gear_waits_in_his_bag()
    {
        using var game = At(4, isMet: true, prepare: (realm, hero) =>
        {
            foreach (int type in (int[])[GearKind.Helmet, GearKind.Boots]) // he gets a helmet for the quest
                new Bag(hero).Put(NewGear.Make(realm.Data, Gears.Id(type, 1, tier: 1), grade: 5, luck: new(1)));
        });
        game.HandIn();
        AssertMentioned(EnGearSlot.Boots);
        RestartWithItDone(game);
        AssertMentioned(EnGearSlot.Boots);
        game.HandIn(); // the reward before is better, too, and he has left it in the bag
        Assert.Equal(Quests.Dialogues(Quest.MainQuestId).Length, Quest.MainQuestDialogueList.Count);
        game.Saved.Of<StoryProgress>().QuestId = FirstQuest(quest => quest.chapterId == 2) - 1;
        RestartWithItDone(game);
        game.HandIn();
        AssertMentioned(EnGearSlot.Helmet);
    }

    [Fact]
    public void The_line_of_a_quest_points_at_the_button_that_the_player_must_press()
    {
        const int ram = 2002;
        foreach (var (questId, button) in ((int, string)[])[(MainQuest.AfterFirstPet, "PetRide"), (Quests.QuestThatOpens(MenuNo.Flight) + 1, "Fly")])
        {
            using var game = At(questId, prepare: (realm, hero) =>
            {
                Equip(realm, hero, questId);
                hero.TakeInPet(ram);
            });
            Ui.MainQuestLine.DoQuest1(); // first comes the talk
            game.HearOut();
            Ui.MainQuestLine.DoQuest1();
            string arrow = $"PanelMenuBottom/Default/ButtonMenu{button}/Arrow";
            Assert.True(IsShown(arrow), arrow);
            Press($"PanelMenuBottom/Default/ButtonMenu{button}");
            Assert.False(IsShown(arrow));
        }
    }

    [Fact]
    public void After_what_the_player_had_to_do_himself_he_is_shown_how_to_go_on()
    {
        const int questId = MainQuest.AfterFirstPet - 1;
        using var game = At(questId, isMet: true, prepare: (realm, hero) => Equip(realm, hero, questId));
        Config.GameConfig.AutoQuestBaseSetting = true; // he goes on by himself after every talk
        Ui.MainQuestLine.DoQuest1();
        game.HearOut();
        game.Until(() => IsShown($"{Reward}/ButtonGetReward"));
        Press($"{Reward}/ButtonGetReward");
        game.Until(() => IsShown(Talk), seconds: 40);
        game.HearOut();
        Press("PanelMenuBottom/Default/ButtonMenuPetRide");
        game.Until(() => Quest.IsMet);
        Assert.True(IsShown("PanelQuest/ArrowMainQuest"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Everybody_who_sends_the_hero_on_has_words_of_his_own_for_it(bool isPosted)
    {
        using var game = At(1);
        var speakers = Quests.Story.Select(step => (int)step.To).Distinct().ToArray();
        Assert.Equal(speakers.Length,
            speakers.Select(npc => Say(Reminders.KeyOf(npc, Gears.WeaponSlot, isPosted))).Distinct().Count(line => line.Contains("weapon")));
    }

    [Fact]
    public void Better_gear_that_a_letter_has_brought_is_mentioned_until_the_hero_has_it()
    {
        int questId = FirstQuest(quest => quest.chapterId == 6);
        using var game = At(questId, isMet: true, prepare: (realm, hero) =>
        {
            Equip(realm, hero, questId);
            Mail.Post(realm, hero, new("MAIL_NAME_BAG", "MAIL_DESC_BAG") { Gears = [BetterBoots(realm, hero)] });
        });
        int worn = game.Saved.Gears.Count;
        game.HandIn();
        AssertMentioned(EnGearSlot.Boots, isPosted: true);
        Assert.Equal(worn, game.Saved.Gears.Count(gear => gear.equippedGearSlotId > 0));
        game.Ask(() => Requests.SendReceiveMail([$"{game.Saved.Of<Mailbox>().Letters[0].Id}"]));
        game.AssertAlike();
    }

    [Fact]
    public void Gear_that_nobody_could_mention_before_a_chore_is_mentioned_after_it()
    {
        int chore = FirstQuest(quest => Quests.Dialogues(quest.mainQuestId).Length == 0);
        using var game = At(chore - 1, isMet: true, prepare: (realm, hero) =>
        {
            Equip(realm, hero, chore - 1);
            new Bag(hero).Put(BetterBoots(realm, hero));
        });
        game.HandIn();
        Assert.Equal((chore, 0), (Quest.MainQuestId, Quest.MainQuestDialogueList.Count));
        RestartWithItDone(game);
        game.HandIn();
        AssertMentioned(EnGearSlot.Boots);
    }

    static PDAccountHeroGearEx BetterBoots(Realm realm, Hero hero)
    {
        var boots = NewGear.Make(realm.Data, hero.Worn.First(worn => worn.equippedGearSlotId == GearKind.SlotOf(GearKind.Boots)).gearId, grade: 5, luck: new(1));
        boots.enchantLevel = 10;
        return boots;
    }

    static void RestartWithItDone(PlayedGame game)
    {
        (game.Saved.Of<StoryProgress>().ObjectiveCompleted, game.Saved.Of<StoryProgress>().Count) = (true, Quest.MonsterCount);
        game.Restart();
    }

    static void AssertMentioned(EnGearSlot slot, bool isPosted = false)
    {
        var line = Quest.MainQuestDialogueList[^1];
        Assert.Equal((Quest.NpcId, Say(Reminders.KeyOf(Quest.NpcId, (int)slot, isPosted))), (line.NpcId, line.Dialogue));
    }

    [Fact]
    public void The_line_counts_kills_and_then_sends_the_hero_back()
    {
        using var game = At(FirstQuest(quest => quest.type == (int)QuestKind.Kill));
        var marks = new List<(int, bool)>();
        Ui.UpdateQuestNpc.On(Ui, (npc, isMarked) => marks.Add((npc, isMarked)));
        Assert.Equal(Say("A02_TXT_003", Quest.MainQuestId, Quest.Name), TextOf($"{Line}/Title"));

        for (int kills = 0; kills < Quest.MonsterCount; kills++)
        {
            Assert.Equal(string.Format(Quest.TargetGuide, kills, Quest.MonsterCount), TextOf($"{Line}/Text"));
            Ui.HandIn.OnNpcDialogue($"npc_{Quest.CompleteNpcId:0000}");
            Assert.False(IsShown(Reward));
            Quest.UpdateQuestMonster(Quest.MonsterId);
        }
        Assert.Equal((Quest.CompleteGuide, true), (TextOf($"{Line}/Text"), IsShown($"{Line}/QuestCompleteText")));
        Assert.Equal([(Quest.CompleteNpcId, true)], marks);
        game.Seconds(2);
        Ui.MainQuestLine.SetQuest1(); // as in each new place
        Assert.False(IsShown($"{Line}/QuestCompleteText"));
    }

    [Fact]
    public void What_a_quest_asks_for_counts_however_the_hero_comes_by_it_and_if_he_has_it_already()
    {
        using var game = At(FirstQuest(quest => quest.type == (int)QuestKind.Gather));
        var bag = new Bag(game.Saved);
        bag.Put(Quest.ItemId, 2);
        Requests.UpdateInventorySlots(bag.Changes, [], offersItems: false); // as from a shop
        game.Frame();
        Assert.Equal((2, Quest.ItemCount), Quest.Progress);
        int nextLevel = Running.Hero.TotalLevel + 1;
        Running.Hero.MainQuest = new(new() { type = (int)QuestKind.Gather, itemId = Quest.ItemId, itemCount = 2, requiredHeroLevel = nextLevel });
        game.Frame();
        Assert.False(Quest.IsMet);
        Running.Hero.Level++;
        game.Frame();
        Assert.True(Quest.IsMet);
    }

    [Fact]
    public void A_talk_is_typed_line_by_line_and_holds_the_hero_until_its_end()
    {
        using var game = At(1);
        var (near, far) = (Config.ContinentList.Find(0).NpcList[0], Config.ContinentList.Find(2).NpcList[0]);
        (int, string, string)[] lines = [(near.NpcId, "Welcome, child.", near.Name), (0, "Me?", "Mirabel"), (far.NpcId, "", far.Name), (999, "Psst", "")];
        Script([.. lines.Select(line => (line.Item1, line.Item2))]);
        Ui.OpenNpcTalkPopup();

        foreach (var (_, words, name) in lines)
        {
            Assert.Equal(("", name, words == "", false), (TextOf(Words), TextOf($"{Talk}/ImageTitle/Text"), CanGoOn, Ui.IsMovable));
            game.Until(() => CanGoOn, seconds: 0.2f);
            Assert.Equal(words, TextOf(Words));
            Press($"{Talk}/ButtonNext");
        }
        Assert.Equal((false, true, true), (IsShown(Talk), Ui.IsMovable, IsShown("PanelQuest/ArrowMainQuest")));
    }

    [Fact]
    public void A_talk_in_a_dungeon_ends_with_its_last_line_or_with_all_windows()
    {
        using var game = At(1);
        Ui.OpenDungeonTalkPopup([new("Player", "Player", "A08_BTN_015"), new("NOBODY", "Player", "A08_BTN_015")]);
        Assert.Equal(("Mirabel", "T", false), (TextOf($"{Talk}/ImageTitle/Text"), TextOf(Words), Ui.IsMovable));
        game.Until(() => CanGoOn);
        Press($"{Talk}/ButtonNext");
        Assert.Equal("INVALID_NAMEKEY", TextOf($"{Talk}/ImageTitle/Text"));
        Ui.ClearPopup();
        Assert.Equal((false, true), (IsShown(Talk), Ui.IsMovable));

        Ui.OpenDungeonTalkPopup([]);
        Assert.Equal((false, true), (IsShown(Talk), Ui.IsMovable));
    }

    [Fact]
    public void Handing_in_brings_the_reward_and_the_next_quest_with_its_talk()
    {
        using var game = At(1);
        var first = Quest;
        Ui.HandIn.OnNpcDialogue("npc_0999");
        Assert.False(IsShown(Reward));
        game.Until(() => IsMarked(first.CompleteNpcId), seconds: 1);

        game.HandIn();
        Assert.Equal((2, true), (Quest.MainQuestId, IsShown($"{Line}/NewQuestText")));
        Assert.Equal(Say("A02_TXT_003", 2, Quest.Name), TextOf($"{Line}/Title"));
        game.Until(() => IsShown(Talk));
        Assert.False(IsShown(Banner));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void Who_presses_the_line_while_the_reward_is_offered_hears_the_next_talk_at_once_and_only_then_sets_off(bool isHeld)
    {
        // Before this one neither a menu nor a skill opens, which would be presented first.
        int questId = FirstQuest(quest => quest.chapterId == 6 && quest.type == (int)QuestKind.Kill);
        using var game = At(questId - 1, isMet: true, prepare: (realm, hero) => Equip(realm, hero, questId - 1));
        Config.GameConfig.AutoQuestBaseSetting = isHeld;
        var (bag, boots) = (new Bag(game.Saved), BetterBoots(game.Realm, game.Saved));
        bag.Put(boots);
        Ui._controller.UpdateInventorySlots(bag.Changes, [new(boots)], offersItems: true);
        game.HandIn();
        var card = Ui.Object.Need("Canvas2/PanelGame/ImageEqmpt");
        Assert.True(card.IsActiveInTree);
        float height = card.Position.Y;
        Assert.False(IsShown(Talk));

        Press(Line);
        Assert.Equal((true, false), (IsShown(Talk), Own.AutoQuest));
        game.Frame(2);
        Assert.Equal((true, height), (card.IsActiveInTree, card.Position.Y)); // below other windows, but the talk is there
        game.HearOut();
        Assert.True(Own.AutoQuest);
        game.Seconds(12); // the cards go, and nobody speaks again
        Assert.False(IsShown(Talk));
    }

    [Fact]
    public void People_look_at_the_hero_wherever_he_comes_from_until_he_has_gone()
    {
        using var game = At(1);
        game.Until(() => IsMarked(Quest.CompleteNpcId));
        var mayor = SceneObject.Named($"npc_{Quest.CompleteNpcId:0000}");
        var usual = mayor.Forward;
        foreach (var side in (Vector3[])[Vector3.UnitX, Vector3.UnitZ])
        {
            PlayedGame.Player.Position = mayor.Position + 3 * side;
            game.Seconds(1.5f);
            Assert.True(Vector3.Dot(side, mayor.Forward) > 0.98f, $"he looks at {mayor.Forward}");
        }
        PlayedGame.Player.Position = mayor.Position - new Vector3(20, 0, 0);
        game.Seconds(1.5f);
        Assert.True(Vector3.Dot(usual, mayor.Forward) > 0.98f, $"he looks at {mayor.Forward}");
    }

    [Fact]
    public void The_mark_over_whoever_waits_for_the_hero_calls_him_from_afar()
    {
        using var game = At(1);
        string host = $"{Own.MainQuest.CompleteNpcId:0000}", mark = $"PanelHUD/npcHUD_{host}/QuestMark";
        game.StepTo(SceneObject.Named($"npc_{host}").Position - 20 * Vector3.UnitZ);
        game.Until(() => IsShown(mark));
        Press(mark);
        game.Until(() => IsShown(Reward));
    }

    [Fact]
    public void The_line_of_the_first_draw_opens_the_shop_for_whoever_has_closed_it()
    {
        using var game = At(MainQuest.FirstDraw, prepare: (realm, hero) => Equip(realm, hero, MainQuest.FirstDraw));
        Press(StoryPlayer.Line);
        game.Frame(2);
        Assert.NotNull(Ui.DrawsPopup);
        game.Ask(() => Requests.SendPickProduct(2, DrawId.FreeItem));
        game.Until(() => Own.MainQuest.IsMet);
    }

    [Fact]
    public void The_latest_news_of_the_quest_stands_alone_on_its_line()
    {
        using var game = At(FirstQuest(quest => quest.type == (int)QuestKind.Kill));
        while (!Quest.IsMet) Quest.UpdateQuestMonster(Quest.MonsterId);
        Assert.Equal((true, false), (IsShown($"{Line}/QuestCompleteText"), IsShown($"{Line}/NewQuestText")));
        Ui.MainQuestLine.ShowNewQuestMessage();
        Assert.Equal((false, true), (IsShown($"{Line}/QuestCompleteText"), IsShown($"{Line}/NewQuestText")));
    }

    [Fact]
    public void The_reward_waits_until_the_player_has_closed_his_bag_or_ended_his_trade_or_seen_what_is_shown()
    {
        using var game = At(1);
        game.GoToHost();
        (Action, Action)[] occupations =
        [
            (() => Ui.OpenCharacterPopup(1), Ui.OnCloseCharacterPopup), (Ui.OpenDealPopup, Ui.CloseDealPopup),
            (() => Ui.SwitchUICamera1(false), () => Ui.SwitchUICamera1(true)),
        ];
        foreach (var (open, close) in occupations)
        {
            game.Ask(open);
            Ui.HandIn.OnNpcDialogue($"npc_{Quest.CompleteNpcId:0000}");
            game.Seconds(1);
            Assert.False(IsShown(Reward));
            close();
            game.Frame(2);
            Assert.True(IsShown(Reward));
            Ui.CloseQuestRewardPopup();
        }
    }

    [Fact]
    public void A_refused_hand_in_can_be_tried_again()
    {
        using var game = At(1);
        game.Saved.Of<StoryProgress>().QuestId = 2;
        game.HandIn();
        Assert.Equal((1, true), (Quest.MainQuestId, IsMarked(Quest.CompleteNpcId)));
        // Nothing waits for the end of the offers any more.
        Ui.OfferCards.OpenGearPopup();
        Assert.False(IsShown($"{Line}/NewQuestText"));
    }

    [Fact]
    public void Who_is_about_to_leave_for_the_town_isnt_called_back_for_his_reward()
    {
        using var game = At(1);
        game.GoToHost();
        Ui.OpenCharacterPopup(1);
        Ui.HandIn.OnNpcDialogue($"npc_{Quest.CompleteNpcId:0000}");
        Ui.TeleportTownDelay();
        Ui.OnCloseCharacterPopup();
        game.Seconds(0.5f);
        Assert.False(IsShown(Reward));
    }

    [Fact]
    public void Who_is_sent_on_after_the_server_has_refused_the_reward_goes_back_for_it()
    {
        using var game = At(1);
        game.GoToHost();
        Ui.HandIn.OnNpcDialogue($"npc_{Quest.CompleteNpcId:0000}");
        game.Saved.Of<StoryProgress>().QuestId = 2;
        Press($"{Reward}/ButtonGetReward");
        game.Until(() => !Ui.HandIn.IsUnderWay);
        Press(Line);
        game.Until(() => IsShown(Reward), 5);
    }

    [Fact]
    public void The_reward_shows_the_gear_of_the_heros_class_only_and_waits_for_his_level()
    {
        using var game = At(FirstQuest(quest => quest.type == (int)QuestKind.Kill && Quests.GearInstances(quest.mainQuestId).Length > 1), isMet: true);
        var own = Quest.MainQuestRewardList
            .Where(reward => reward.ItemType != PDMainQuestReward.kType_Gear || Config.GearList.Find(reward.GearId).CharacterId == 1);
        string[] pictures = [.. own.Select(reward => reward.ItemType == PDMainQuestReward.kType_Gear ? $"eqmt_{reward.GearId}" : $"item_{reward.ItemId}")];
        Ui.OpenQuestRewardPopup("");
        var slots = Hud($"{Reward}/ImageQuestReward/ImageItemList/List").Children.Where(slot => slot.Active);
        Assert.Equal(pictures, slots.Select(slot => slot.Need<Image>("ImageEquipment").Sprite.Name));
        Press($"{Reward}/ButtonClose");
        Assert.True(Ui.IsMovable);

        Running.Hero.MainQuest = new(new() { type = (int)QuestKind.Talk, completeNpcId = 1, requiredHeroLevel = Running.Hero.TotalLevel + 1 });
        Ui.OpenQuestRewardPopup("");
        Assert.Equal((false, true), (IsUsable($"{Reward}/ButtonGetReward"), IsShown($"{Reward}/ButtonGetReward/Image")));
    }

    [Fact]
    public void The_end_of_a_chapter_has_its_banner_once_and_the_story_goes_on_behind_it()
    {
        using var game = At(FirstQuest(quest => quest.chapterId == 2) - 1, isMet: true);
        string music = SoundController.Instance.PlayingBGMKey;
        game.HandIn();
        game.Until(() => IsShown(Banner), seconds: 60); // after three new skills, and two gears that nobody takes
        var chapter = Config.ChapterList.Find(1);
        Assert.Equal(Say("A08_TXT_049", 1, chapter.Name), TextOf($"{Banner}/ChapterText/Text"));
        Assert.Equal($"{chapter.GetBuffValue(5):n0}", TextOf($"{Banner}/BuffContent/MaxHp/Value"));
        Assert.Equal(("BGM_A_CompChapter", false), (SoundController.Instance.PlayingBGMKey, IsShown(Talk)));

        Press($"{Banner}/Button");
        Ui.UpdateChapterOpen();
        Assert.Equal((false, true), (IsShown(Banner), IsShown(Talk)));
        game.Until(() => SoundController.Instance.PlayingBGMKey == music);
    }

    [Fact]
    public void The_last_quest_ends_its_chapter_and_leaves_the_hero_free()
    {
        using var game = At(Quests.Story.Length, isMet: true);
        Config.GameConfig.AutoQuestBaseSetting = true;
        game.HandIn();
        Assert.Equal((true, "", Say("A08_TXT_006"), true), (IsShown(Banner), TextOf($"{Line}/Title"), TextOf($"{Line}/Text"), Ui.IsMovable));
    }

    [Fact]
    public void The_time_panel_tells_since_when_and_how_long()
    {
        const string Rows = "PanelPopupTime/Background/ImageBg/List";
        using var game = At(1);
        (Config.LoginTime, Config.StartTime) = (new(2026, 3, 2, 9, 5, 3), game.App.Time.RealNow - 3725.2f);
        Press("PanelMinimap/Image/ButtonTime");
        Assert.Equal(("2026-03-02 09:05:03", "01:02:05"), (TextOf($"{Rows}/ImageTime/TextContent"), TextOf($"{Rows}/ImagePlayTime/TextContent")));
        game.Seconds(1);
        Assert.Equal("01:02:06", TextOf($"{Rows}/ImagePlayTime/TextContent"));
        Press("PanelPopupTime/Background/ButtonClose");
        game.Frame(2);
        Assert.False(IsShown("PanelPopupTime"));
    }
}
