/*
 * Turns letter records into objects ready to be shown. A PostMail reads its record once, when it
 * is made, and resolves title and content into finished text; later only IsOpened and IsReceived
 * can be set. MailAttach.Of makes an attachment from its own record, and the caller hands the list
 * to the letter.
 */
namespace Zererizoz.Client;

/// <summary>Gear or a stack of items that comes with a letter.</summary>
public sealed record MailAttach(CItem AttachItem, int Count)
{
    /// <summary>
    /// The cast expects an item wherever there is no gear, as Of makes them; an item without data
    /// has a null name.
    /// </summary>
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
    public string Id { get; } = $"{mail.id}";
    public string Title { get; } = Resolve(mail.titleType, mail.title, mail.titleTextArgs);
    public string SenderName { get; } = Say(mail.senderName ?? "");
    public string Content { get; } = Resolve(mail.contentType, mail.content, mail.contentTextArgs);
    public int SecondsLeft { get; } = mail.remainTime; // seconds
    public int OwnDia { get; } = mail.ownDia;
    public long OwnGold { get; } = mail.ownGold;
    public int BonusDia { get; } = mail.bonusDia;
    public List<MailAttach> Attachments { get; } = attachments;
    public bool IsOpened { get; set; } = mail.opened;
    public bool IsReceived { get; set; } = mail.received;

    public bool IsSealed => !IsOpened && !IsReceived;

    // --- The names by which others know them ---

    public string sMailId => Id;
    public string sTitle => Title;
    public string sSenderName => SenderName;
    public string sContent => Content;
    public int nRemainTime => SecondsLeft;
    public int nOwnDia => OwnDia;
    public long nOwnGold => OwnGold;
    public int nBonusDia => BonusDia;
    public List<MailAttach> lMailAttachments => Attachments;
    public bool bOpened { get => IsOpened; set => IsOpened = value; }
    public bool bReceived { get => IsReceived; set => IsReceived = value; }

    // --- Called by name only ---

    public long nMagicPowder { get; } = mail.magicPowder;

    /// <summary>
    /// A literal text is used as it stands, a key is looked up in Config.Dic, and any other type or
    /// a null text gives an empty string.
    /// </summary>
    static string Resolve(int type, string text, PDMailTextArgument[] arguments)
    {
        if (type is not (SentText.Literal or SentText.Key) || text == null) return "";
        string format = type == SentText.Literal ? text : Config.Dic[text];
        if (arguments is not { Length: > 0 }) return format;
        try
        {
            // Literal arguments go in unchanged. In a literal letter every other argument passes
            // through Say; in a letter given by key only key arguments do, and the rest become
            // empty.
            return string.Format(format, Array.ConvertAll(arguments, argument =>
                argument?.valueType == SentText.Literal ? argument.value
                : type == SentText.Literal || argument?.valueType == SentText.Key ? Say(argument?.value ?? "") : ""));
        }
        catch (FormatException)
        {
            // A placeholder without an argument, such as {1} when only one came, ends here, and
            // the reader sees the text with its placeholders.
            return format;
        }
    }
}
