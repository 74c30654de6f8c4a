namespace Zererizoz.Client;

/// <summary>One of the two dungeons of the day. Each is as hard as the hero's tradition.</summary>
/// <param name="questTarget">its number in main quests.</param>
public abstract class DailyDungeonController(ModeView view, PlayerLocation location, int questTarget) : ModeController(view, location, 1, Character.Tradition)
{
    protected void Arrive(PDAccountHero myAccountHero)
    {
        Ui.SetMainQuestComplete(questTarget);
        ReceiveEnterPlayer(myAccountHero, null, null, null);
        GoOnFighting();
    }

    protected void Clear(Body body, PDAccountHero accountHero)
    {
        CompleteQuest(questTarget);
        Win(body, accountHero);
    }

    protected void Abandon(CEBClientEventBody body)
    {
        StopAutoPlay();
        SendGenericEvent(body);
    }
}
