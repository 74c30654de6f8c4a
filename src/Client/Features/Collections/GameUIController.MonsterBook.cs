namespace Zererizoz.Client;

// Essences fill the pages of the monster book.
public partial class GameUIController
{
    public void SendSubmitMonsterEssence(int continentId) => SendGenericCommand(new SubmitMonsterEssenceCommandBody { continentId = continentId });

    /// <summary>The pages count what was handed in, whether or not the book is still open.</summary>
    public void ResponseSubmitMonsterEssence(SubmitMonsterEssenceResponseBody body)
    {
        var pages = Config.ContinentList.Get(Request<SubmitMonsterEssenceCommandBody>().continentId).MonsterBookList;
        var changed = new List<MonsterBook>();
        foreach (var entry in body.submittedMonsterEssences)
        {
            if (pages.Find(static page => page.MonsterCharacterId, entry.monsterCharacterId) is not { } page) continue;
            page.Count = entry.count;
            changed.Add(page);
        }
        MergeSlots(body.changedInventorySlots, new() { ItemsOnly = true });
        _view.UpdateSubmitMonsterEssence(changed);
    }
}

sealed class SubmitMonsterEssenceHandler(GameUIController ui) : ReplyHandler<SubmitMonsterEssenceResponseBody>(
    ui.ResponseSubmitMonsterEssence, refused: Toasts((101, "A22_TXT_039")), log: "SubmitMonsterEssence");
