namespace Zererizoz.Client;

/// <summary>Gear or a stack of items that comes with a letter.</summary>
public sealed record MailAttach(CItem AttachItem, int Count)
{
    public string Name => AttachItem is HeroGear gear ? gear.ItemName : ((HeroItem)AttachItem).Item?.Name;

    /// <returns>null for a kind that the game doesn't know.</returns>
    public static MailAttach Of(PDMailAttachment record) => record.type switch
    {
        ThingKind.Gear => new(new HeroGear(record), 1),
        ThingKind.Item => new(new HeroItem { ItemId = record.cm_itemId, Owned = record.cm_owned }, record.cm_count),
        _ => null,
    };
}

/// <summary>A letter. The list of letters comes without attachments: they are known once a letter has been read.</summary>
public sealed class PostMail(PDMail mail, List<MailAttach> attachments)
{
    public string sMailId { get; } = $"{mail.id}";
    public string sTitle { get; } = Resolve(mail.titleType, mail.title, mail.titleTextArgs);
    public string sSenderName { get; } = Say(mail.senderName ?? "");
    public string sContent { get; } = Resolve(mail.contentType, mail.content, mail.contentTextArgs);
    public int nRemainTime { get; } = mail.remainTime; // seconds
    public int nOwnDia { get; } = mail.ownDia;
    public long nOwnGold { get; } = mail.ownGold;
    public int nBonusDia { get; } = mail.bonusDia;
    public List<MailAttach> lMailAttachments { get; } = attachments;
    public bool bOpened { get; set; } = mail.opened;
    public bool bReceived { get; set; } = mail.received;

    public bool IsSealed => !bOpened && !bReceived;

    // --- Called by name only ---

    public long nMagicPowder { get; } = mail.magicPowder;

    static string Resolve(int type, string text, PDMailTextArgument[] arguments)
    {
        if (type is not (SentText.Literal or SentText.Key) || text == null) return "";
        string format = type == SentText.Literal ? text : Config.Dic[text];
        if (arguments is not { Length: > 0 }) return format;
        try
        {
            return string.Format(format, Array.ConvertAll(arguments, argument =>
                argument?.valueType == SentText.Literal ? argument.value
                : type == SentText.Literal || argument?.valueType == SentText.Key ? Say(argument?.value ?? "") : ""));
        }
        catch (FormatException)
        {
            return format;
        }
    }
}
