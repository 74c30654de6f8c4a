using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>Has everything three times, with long names and large numbers.</summary>
sealed class PlentifulRealm(Realm realm) : ForeignRealm
{
    protected override void Change(WPDGameDatas data)
    {
        var tables = new ForeignTables(data);
        tables.Grow();
        tables.Enlarge();
    }

    protected override void Change(WPDClientTexts texts) => new ForeignTables(realm.Data.Tables).LengthenNames(texts);

    protected override void Change(WPDAccountHeroInfo snapshot) =>
        new ForeignTables(snapshot, table => table.Contains("roduct", StringComparison.Ordinal) && !table.Contains("Slot", StringComparison.Ordinal)).Grow();

    protected override void Change(ResponseBody reply)
    {
        if (reply.GetType().Name.EndsWith("ListResponseBody", StringComparison.Ordinal)) new ForeignTables(reply).Grow();
    }
}
