using Zererizoz.LocalRealm;
using Zererizoz.Protocol;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What a player does along the main quest.</summary>
static class StoryGame
{
    public const string Talk = "PanelPopupNpcTalk/PopupBackground", Reward = "PanelPopupQuestReward/PopupBackground";

    /// <summary>A game whose hero is on that quest, and does nothing unless he is told to.</summary>
    public static PlayedGame At(int questId, bool isMet = false, Action<Realm, Hero> prepare = null)
    {
        var game = new PlayedGame((realm, hero) =>
        {
            var progress = hero.Of<StoryProgress>();
            (progress.QuestId, progress.ObjectiveCompleted) = (questId, isMet && Quests.Begin(questId).type != MainQuest.Talk);
            if (isMet) progress.Count = Quests.Begin(questId).monsterCount;
            prepare?.Invoke(realm, hero);
        });
        Config.GameConfig.AutoQuestBaseSetting = false;
        return game;
    }

    /// <returns>the number of the story's first quest of that kind.</returns>
    public static int FirstQuest(Func<WPDMainQuest, bool> isWanted) => Enumerable.Range(1, Quests.Story.Length).First(id => isWanted(Quests.Begin(id)));

    /// <summary>Speaks to whoever waits for the quest, and takes its reward.</summary>
    public static void HandIn(this PlayedGame game)
    {
        Ui.OnNpcDialogue($"npc_{PlayedGame.Hero.MainQuest.CompleteNpcId:0000}");
        Press($"{Reward}/ButtonGetReward");
        PlayedGame.Player.playerControl.StopAuto(false);
        game.Until(() => !Config.ListSendedCommands.Contains((short)new CompleteMainQuestCommandBody().Name));
    }
}
