using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>Has nothing that the game can do without, and leaves out lists in place of sending empty ones.</summary>
/// <param name="tables">the names of the only tables that it lacks, with commas between them. It has all texts then.</param>
sealed class ScantyRealm(string tables) : ForeignRealm
{
    /// <summary>Texts that only our realm has: its rules and its story, and what screens of ours say beyond the protocol, by numbers from 900 on.</summary>
    static readonly HashSet<string> OwnTexts =
        [.. from text in TextTable.ReadBuiltIn("en", forOthers: true) where text.Value == "" || text.Key[..^2].EndsWith("_9", StringComparison.Ordinal) select text.Key];

    protected override void Change(WPDGameDatas data) => new ForeignTables(data).Strip(tables);

    protected override void Change(WPDClientTexts texts)
    {
        if (tables == null) texts.clientTexts = Array.FindAll(texts.clientTexts, text => !OwnTexts.Contains(text.name));
    }

    protected override void Change(WPDAccountHeroInfo snapshot) => LeaveOutEmptyLists(snapshot);

    protected override void Change(ResponseBody reply) => LeaveOutEmptyLists(reply);

    static void LeaveOutEmptyLists(WireRecord record)
    {
        foreach (var field in record.GetType().GetFields().Where(field => !field.IsStatic))
        {
            object value = field.GetValue(record);
            if (value is Array { Length: 0 }) field.SetValue(record, null);
            else if (value is WireRecord inner) LeaveOutEmptyLists(inner);
            else if (value is WireRecord[] many)
                foreach (var one in many.Where(one => one != null)) LeaveOutEmptyLists(one);
        }
    }
}
