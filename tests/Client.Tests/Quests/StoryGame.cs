using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What a player does along the main quest.</summary>
static class StoryGame
{
    public const string Talk = "PanelPopupNpcTalk/PopupBackground", Reward = "PanelPopupQuestReward/PopupBackground";

    /// <summary>It presents a new menu or skill.</summary>
    public const string Alert = "PanelMenuActivation/MenuActivationAlert";

    /// <summary>A game whose hero is on that quest, and does nothing unless he is told to.</summary>
    public static PlayedGame At(int questId, bool isMet = false, Action<Realm, Hero> prepare = null, int classId = 1, double? delay = null)
    {
        var game = new PlayedGame((realm, hero) =>
        {
            hero.Of<StoryProgress>().QuestId = questId;
            if (isMet) Meet(hero, Quests.Begin(questId));
            prepare?.Invoke(realm, hero);
        }, classId, delay);
        Config.GameConfig.AutoQuestBaseSetting = false;
        return game;
    }

    static void Meet(Hero hero, WPDMainQuest quest)
    {
        var progress = hero.Of<StoryProgress>();
        (progress.Count, progress.ObjectiveCompleted) = (quest.monsterCount, quest.type != (int)QuestKind.Talk);
        if (quest.itemCount > 0) new Bag(hero).Put(quest.itemId, quest.itemCount);
    }

    /// <summary>Gives a hero the level, gear and mount of one who has come to that quest, and puts him beside the one who waits for it.</summary>
    public static void Equip(Realm realm, Hero hero, int questId)
    {
        var (self, step, level) = (hero.Self, Quests.Story[questId - 1], Quests.Story[questId - 2].Level);
        (self.tradition, self.level) = ((level - 1) / Levels.OfTradition, (level - 1) % Levels.OfTradition + 1);
        (self.lastCompletedMainChapterId, self.statPoint) = (Quests.ChapterBefore(questId).Chapter - 1, 3 * level);
        hero.SpendPoints(realm.Data);
        hero.Gears.RemoveAll(gear => gear.equippedGearSlotId > 0);
        NewGear.Wear(realm.Data, hero, Math.Min(Array.FindLastIndex(Gears.Levels, needed => needed <= level) + 1, Gears.Tiers - 1), grade: 5, 0);
        if (questId > Quests.QuestThatOpens(MenuActivation.kFlyingActivationNo)) hero.MountTier = 1;
        var host = Array.Find(Continents.Npcs, npc => npc.Id == (int)step.To);
        (hero.ContinentId, hero.Position, self.hp) = (host.Continent, Continents.At(host.Continent, host.X, host.Z - 3), HeroValues.MaxHp(realm.Data, hero));
    }

    /// <returns>the number of the story's first quest of that kind.</returns>
    public static int FirstQuest(Func<WPDMainQuest, bool> isWanted) => Enumerable.Range(1, Quests.Story.Length).First(id => isWanted(Quests.Begin(id)));

    public static int FirstQuestWith(int rewardType) => FirstQuest(quest => Quests.Rewards(quest.mainQuestId).Any(reward => reward.itemType == rewardType));

    /// <summary>Puts him before the one who waits for his quest.</summary>
    public static void GoToHost(this PlayedGame game) =>
        game.StepTo(Engine.SceneObject.Named($"npc_{Running.Hero.MainQuest.CompleteNpcId:0000}").Position - 3 * System.Numerics.Vector3.UnitZ);

    /// <summary>Speaks to whoever waits for the quest, and takes its reward.</summary>
    public static void HandIn(this PlayedGame game)
    {
        Ui.HandIn.OnNpcDialogue($"npc_{Running.Hero.MainQuest.CompleteNpcId:0000}");
        Press($"{Reward}/ButtonGetReward");
        PlayedGame.Player.Control.StopAuto(false);
        game.Until(() => !Config.ListSendedCommands.Contains(new CompleteMainQuestCommandBody().Name));
    }

    /// <summary>Reads on until nobody speaks any more.</summary>
    public static void HearOut(this PlayedGame game)
    {
        while (IsShown(Talk))
        {
            game.Until(() => IsUsable($"{Talk}/ButtonNext"));
            Press($"{Talk}/ButtonNext");
        }
    }
}
