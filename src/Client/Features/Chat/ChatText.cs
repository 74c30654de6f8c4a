using System.Text.RegularExpressions;

namespace Zererizoz.Client;

/// <summary>A stretch of a line in one colour.</summary>
/// <param name="Link">null for plain text.</param>
public readonly record struct ChatPiece(string Text, Color Color, PDChatItem Link = null);

/// <summary>
/// How a message carries links. Each is a capsule in the text, <c>&lt;color=#FFFFFFFF&gt;[name]&lt;/color&gt;</c>, and a record beside the
/// text that says where the capsule begins. What only looks like a capsule is shown as it was written.
/// </summary>
public static partial class ChatText
{
    [GeneratedRegex(@"<color=#\w+?>\[.+?\]</color>")]
    private static partial Regex Capsules { get; }

    [GeneratedRegex(@"\[.+?\]")]
    private static partial Regex Brackets { get; }

    [GeneratedRegex(@"<color=#\w+?>|</color>")]
    private static partial Regex ColorTags { get; }

    public static string WithoutColors(string text) => ColorTags.Replace(text, "");

    // --- Writing ---

    public static string EncapsulateItemName(CItem thing) => thing switch
    {
        HeroGear { Identified: false } gear => $"<color=#FF0000FF>[({Say("A03_TXT_182")}){NameOf(gear)}]</color> ",
        HeroGear gear => $"<color=#{gear.ItemColor}FF>[({gear.GradeName}){BlessingOf(gear)}{NameOf(gear)}{LevelOf(gear)}]</color> ",
        _ => $"<color=#FFFFFFFF>[{((HeroItem)thing).Item.Name}]</color> ",
    };

    static string NameOf(HeroGear gear) => Config.GearList.Find(gear.GearId).Name;
    static string BlessingOf(HeroGear gear) => gear.IsBlessed ? $"{Say("A03_TXT_049")} " : "";
    static string LevelOf(HeroGear gear) => gear.EnchantAwakeningLevel > 0 ? $"+{gear.EnchantAwakeningLevel}" : "";

    public static PDChatItem AssembleChatItem(CItem thing) => thing is HeroGear gear
        ? new() { type = PDChatItem.kType_Gear, accountHeroGearId = Guid.Parse(gear.AccountHeroGearId), isBlessed = gear.IsBlessed }
        : new() { type = PDChatItem.kType_Item, itemId = ((HeroItem)thing).ItemId, owned = ((HeroItem)thing).Owned };

    /// <summary>Stars take the places of the letters one for one, so the links stay where they are.</summary>
    public static string Mask(string message, IEnumerable<string> banWords)
    {
        string lower = message.ToLowerInvariant();
        foreach (string word in banWords.Where(word => word != ""))
            lower = lower.Replace(word.ToLowerInvariant(), new('*', word.Length), StringComparison.Ordinal);
        return string.Concat(message.Zip(lower, (letter, masked) => masked == '*' ? masked : letter));
    }

    // --- Reading ---

    public static IEnumerable<ChatPiece> Read(Chat chat)
    {
        var (color, links) = (ColorUtility.GetColor32(chat.ChatColorType), chat.ChatItemList);
        bool isNotice = chat.ChatType == ChatType.Notice, linksByBrackets = isNotice && links is [{ type: not PDChatItem.kType_Pet }, ..];
        string message = isNotice ? WithoutColors(chat.Message ?? "") : chat.Message ?? "";
        int read = 0, linked = 0;
        foreach (Match match in (linksByBrackets ? Brackets : Capsules).Matches(message))
        {
            if (!string.IsNullOrWhiteSpace(message[read..match.Index])) yield return new(message[read..match.Index], color);
            read = match.Index + match.Length;
            if (linked == links.Length || !(linksByBrackets || links[linked]?.position == match.Index)) yield return new(match.Value, color);
            else if (linksByBrackets) yield return new(match.Value, color, links[linked++]);
            else yield return new(DecapsulateItemName(match.Value), ColorUtility.HaxColorToColor32(match.Value), links[linked++]);
        }
        if (!string.IsNullOrWhiteSpace(message[read..])) yield return new(message[read..], color);
    }

    static string DecapsulateItemName(string capsule) => capsule.Replace(ColorTags.Match(capsule).Value, "").Replace("</color>", "");
}
