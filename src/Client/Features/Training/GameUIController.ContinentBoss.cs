namespace Zererizoz.Client;

// The boss of a continent comes and falls. The notice line and the chat tell everyone.
public partial class GameUIController
{
    const int BossSpawned = 28, BossDead = 29; // system messages

    public void EventContinentBossSpawned(SEBContinentBossMonsterSpawnedEventBody body)
    {
        var continent = Config.ContinentList.Find(body.continentId);
        Announce(BossSpawned, continent?.Name, NameOfBoss(continent));
        ChangeFieldBossStatus(isSpawned: true, body.continentId);
    }

    public void EventContinentBossDead(SEBContinentBossMonsterDeadEventBody body)
    {
        Announce(BossDead, body.killerName, NameOfBoss(Config.ContinentList.Find(body.continentId)));
        ChangeFieldBossStatus(isSpawned: false, body.continentId);
    }

    public void SendContinentBossInfo(int continentId) => SendGenericCommand(new ContinentBossInfoCommandBody { continentId = continentId });

    public void ResponseContinentBossInfo(ContinentBossInfoResponseBody body) => Ui.UpdateContinentBossInfo(body);

    void ChangeFieldBossStatus(bool isSpawned, int continentId) => Ui.ChangeFieldBossStatus(isSpawned, continentId);

    static string NameOfBoss(Continent continent) => Config.MonsterList.Find(continent?.BossMonsterId ?? 0)?.Name;

    void Announce(int messageId, params string[] values)
    {
        if (Config.SystemMessageList.Find(messageId) is not { } message) return;
        string text = Fill(message.Description, values);
        Ui.EventSystemMessage(text);
        EventChat(Chat.Notice(text));
    }
}
