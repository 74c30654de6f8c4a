namespace Zererizoz.Client;

/// <summary>The message that the player is writing. Its links stay whole, or go as a whole.</summary>
public sealed class ChatDraft
{
    readonly record struct Link(string Capsule, PDChatItem Item);

    readonly List<Link> links = [];

    public string Text { get; private set; } = "";

    /// <summary>Appends a link, if the text has room for it.</summary>
    public void InsertItemName(CItem thing, int limit)
    {
        string capsule = ChatText.EncapsulateItemName(thing);
        if (Text.Length + capsule.Length > limit) return;
        Text += capsule;
        links.Add(new(capsule, ChatText.AssembleChatItem(thing)));
    }

    /// <summary>Takes the player's change. Deleting from a link deletes that link and nothing else; writing into one changes nothing.</summary>
    public void CheckItemName(string changed)
    {
        int broken = AssembleStartFlag(changed).IndexOf(-1);
        if (broken < 0) Text = changed;
        else if (changed.Length < Text.Length)
        {
            string capsule = links[broken].Capsule;
            Text = Text.Remove(Text.LastIndexOf(capsule, StringComparison.Ordinal), capsule.Length);
            links.RemoveAt(broken);
        }
    }

    /// <summary>What is linked, each with its place in the text.</summary>
    public PDChatItem[] Items()
    {
        foreach (var (link, start) in links.Zip(AssembleStartFlag(Text))) link.Item.position = start;
        return [.. links.Select(link => link.Item)];
    }

    public void Clear()
    {
        Text = "";
        links.Clear();
    }

    /// <returns>where each link begins in a text, or -1. Links that look alike take one place after the other.</returns>
    List<int> AssembleStartFlag(string text)
    {
        List<int> starts = [];
        foreach (var link in links)
        {
            int start = text.IndexOf(link.Capsule, StringComparison.Ordinal);
            while (start >= 0 && starts.Contains(start)) start = text.IndexOf(link.Capsule, start + 1, StringComparison.Ordinal);
            starts.Add(start);
        }
        return starts;
    }
}
