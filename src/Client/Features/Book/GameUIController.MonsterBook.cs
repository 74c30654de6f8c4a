/*
 * Asks the server to take a continent's essences and books its reply. The reply handler finds the
 * continent through the request it answers, sets each page to its new count, merges the bag slots,
 * then has the UI show the result.
 */
namespace Zererizoz.Client;

// Essences fill the pages of the monster book.
public partial class GameUIController
{
    public void SendSubmitMonsterEssence(int continentId) => SendForStrength(new SubmitMonsterEssenceCommandBody { continentId = continentId });

    /// <summary>The pages count what was handed in, whether or not the book is still open.</summary>
    public void ResponseSubmitMonsterEssence(SubmitMonsterEssenceResponseBody body)
    {
        var continent = Config.ContinentList.Get(Request<SubmitMonsterEssenceCommandBody>().continentId);
        var changed = new List<HandedIn>();
        foreach (var entry in body.submittedMonsterEssences)
        {
            if (continent.MonsterBookList.Find(static page => page.MonsterCharacterId, entry.monsterCharacterId) is not { } page) continue;
            // The reply holds the new total: a page at 3 that returns as 10 took 7, reckoned
            // before Count is overwritten.
            changed.Add(new(page, entry.count - page.Count));
            page.Count = entry.count;
        }
        MergeSlots(body.changedInventorySlots, new() { ItemsOnly = true });
        Ui.UpdateSubmitMonsterEssence(continent, changed);
    }
}

sealed class SubmitMonsterEssenceHandler(GameUIController ui) : ReplyHandler<SubmitMonsterEssenceResponseBody>(
    ui.ResponseSubmitMonsterEssence, refused: Toasts((101, "A22_TXT_039")), log: "SubmitMonsterEssence");
