/*
 * Sends the wish to take on a quest, and writes the server's replies into the quest list and the
 * hero. The quests in Config carry the hero's progress, so the windows read it from there.
 */
namespace Zererizoz.Client;

// The quests on the way to the advanced class. Each is taken on for a price.
public partial class GameUIController
{
    public void SendAccountHeroAdvanceQuestReceive(int advanceQuestId) =>
        SendGenericCommand(new AccountHeroAdvanceQuestReceiveCommandBody { advanceQuestId = advanceQuestId });

    public void ResponseAccountHeroAdvanceQuestReceive(AccountHeroAdvanceQuestReceiveResponseBody body)
    {
        // The id is taken from the request that this reply answers.
        int questId = Request<AccountHeroAdvanceQuestReceiveCommandBody>().advanceQuestId;
        Config.HeroAdvanceQuestList.Find(questId)?.Status = AdvanceQuestState.Taken;
        Hero.SetDia((int)body.dia);
        (Hero.OwnDia, Hero.Gold, Hero.OwnGold) = ((int)body.ownDia, body.gold, body.ownGold);
        (Hero.MagicPowder, Hero.StarEssense, Hero.Heart, Hero.BeadPowder) = (body.magicPowder, body.starEssence, body.heart, body.beadPowder);
        Ui.UpdateAccountHeroAdvanceQuestReceive();
    }

    public void ResponseHeroAdvanceQuestClearCountChanged(SEBHeroAdvanceQuestClearCountChangedEventBody body)
    {
        if (Config.HeroAdvanceQuestList.Find(body.heroAdvanceQuestId) is { } quest) (quest.Status, quest.ClearCount) = (body.status, body.clearCount);
        // Runs after the new status is stored, because it goes through the status of all quests.
        Hero.UpdateCompleteAdvanceQuest();
    }
}
