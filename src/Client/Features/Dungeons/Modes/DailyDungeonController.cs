namespace Zererizoz.Client;

/// <summary>One of the two dungeons of the day. Each is as hard as the hero's tradition.</summary>
public abstract class DailyDungeonController(ModeView view, PlayerLocation location) : ModeController(view, location, 1, Hero.Tradition)
{
    protected void Arrive(PDAccountHero myAccountHero)
    {
        Ui.MainQuestLine.SetMainQuestComplete(Mode.QuestWay);
        ReceiveEnterPlayer(myAccountHero, null, null, null);
        GoOnFighting();
    }

    protected void Clear(Body body, PDAccountHero accountHero)
    {
        CompleteQuest();
        Win(body, accountHero);
    }

    protected void Abandon(CEBClientEventBody body)
    {
        StopAutoPlay();
        SendGenericEvent(body);
    }
}
