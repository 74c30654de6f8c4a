/*
 * Offers calls to create, find and remove what the scene shows. They go straight to NotBuilt, or
 * to its generic form where a result is returned, and neither read their arguments nor touch the
 * dictionaries and waiting lists themselves.
 */
namespace Zererizoz.Client;

public partial class InGameController
{
    public void AddMonsterData() => NotBuilt();
    public void CreateBuffNpcAsync() => NotBuilt();
    public void CreateMonster(object monster) => NotBuilt();
    public void CreateMonsterByData() => NotBuilt();
    public void CreateNpcAsync(object npc) => NotBuilt();
    public void CreatePlayerObject(object myAccountHero) => NotBuilt();
    public void CreateUserAsync(object record) => NotBuilt();
    public void CreateUserObject(object hero) => NotBuilt();
    public object FindHero(int playerId) => NotBuilt<object>();
    public object FindHeroData(int nAccountheroId) => NotBuilt<object>();
    public object FindMonster(long lnInstanceId) => NotBuilt<object>();
    /// <summary>
    /// Takes no id, unlike the FindMonsterData call with which the movement code looks up a single
    /// monster.
    /// </summary>
    public object FindMonsterData() => NotBuilt<object>();
    public void RemoveMonsterManger(int nKillerId, long lnInstanceId) => NotBuilt();
    public void UpdateMonsterCount() => NotBuilt();
}
