/*
 * Hangs each continent bonus on its continent, so ContinentList must be filled before.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadMonsterBook()
    {
        Attach(
            data.monsterBookContinentBuffs, row => row.continentId, config.ContinentList,
            (continent, row) => continent.MonsterBookContinentBuffList.Add(new(row)));
    }
}
