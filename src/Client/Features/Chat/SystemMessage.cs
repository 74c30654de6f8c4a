namespace Zererizoz.Client;

/// <summary>A line that the server has shown to everyone, with {0}, {1} and so on.</summary>
public partial class SystemMessage(WPDSystemMessage row) : IRecord
{
    public int MessageId { get; } = row.messageId;
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    public int ApplyType { get; } = row.applyType;
    int IRecord.Id => MessageId;
}
