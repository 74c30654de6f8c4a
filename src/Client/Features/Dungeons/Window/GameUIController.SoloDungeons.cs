namespace Zererizoz.Client;

// What the dungeon window asks about the dungeons that are played alone, and the sweep.
public partial class GameUIController
{
    public void SendStoryDungeonInfo(int id) => SendGenericCommand(new StoryDungeonInfoCommandBody { storyDungeonId = id });
    public void SendExpDungeonInfo() => SendGenericCommand(new ExpDungeonInfoCommandBody());
    public void SendGoldDungeonInfo() => SendGenericCommand(new GoldDungeonInfoCommandBody());

    public void ResponseStoryDungeonInfo(StoryDungeonInfoResponseBody body) =>
        Ui.UpdateStoryDungeonInfo(Request<StoryDungeonInfoCommandBody>().storyDungeonId, body);

    public void ResponseExpDungeonInfo(ExpDungeonInfoResponseBody body) => Ui.UpdateExpDungeonInfo(body);
    public void ResponseGoldDungeonInfo(GoldDungeonInfoResponseBody body) => Ui.UpdateGoldDungeonInfo(body);

    public void SendStoryDungeonSweep(int id, int difficulty) =>
        SendForStrength(new StoryDungeonSweepCommandBody { storyDungeonId = id, difficulty = difficulty });

    public void ResponseStoryDungeonSweep(StoryDungeonSweepResponseBody body)
    {
        var asked = Request<StoryDungeonSweepCommandBody>();
        if (Ui.DayChange.Hear(body.date)) StoryDungeon.Find(asked.storyDungeonId).PlayCount++;
        StoryDungeon.CountClear(asked.difficulty);
        UpdateAccountHero(body.accountHero);
        UpdateInventorySlots(body.changedInventorySlots, [.. body.acquiredGears.Select(MakeHeroGear)], offersItems: true);
        if (body.mailSended) Toast("A07_TXT_122");
        Ui.UpdateStoryDungeonSweep();
        Ui.MenuMarks.UpdateDungeonNotice();
    }

    public void RefuseStoryDungeonSweep(int returnCode)
    {
        const int notNow = 1;
        if (returnCode == notNow) Toast("A07_TXT_127");
        Ui.RefuseStoryDungeonSweep();
    }
}

sealed class StoryDungeonInfoHandler(GameUIController ui)
    : ReplyHandler<StoryDungeonInfoResponseBody>(ui.ResponseStoryDungeonInfo, log: nameof(StoryDungeonInfoResponseBody));

sealed class StoryDungeonSweepHandler(GameUIController ui)
    : ReplyHandler<StoryDungeonSweepResponseBody>(ui.ResponseStoryDungeonSweep, refused: ui.RefuseStoryDungeonSweep);

sealed class ExpDungeonInfoHandler(GameUIController ui) : ReplyHandler<ExpDungeonInfoResponseBody>(ui.ResponseExpDungeonInfo);

sealed class GoldDungeonInfoHandler(GameUIController ui) : ReplyHandler<GoldDungeonInfoResponseBody>(ui.ResponseGoldDungeonInfo);
