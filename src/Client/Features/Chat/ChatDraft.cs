namespace Zererizoz.Client;

/// <summary>The message that the player is writing. Its links stay whole, or go as a whole.</summary>
public sealed class ChatDraft
{
    readonly record struct Link(string Capsule, PDChatItem Item)
    {
        public string Label { get; } = ChatText.WithoutColors(Capsule);
    }

    readonly List<Link> links = [];
    (string Text, Link[] Links) last = ("", []);

    /// <summary>As he reads it: the links without their colour tags.</summary>
    public string Text { get; private set; } = "";

    /// <summary>Appends a link, if the message has room for it.</summary>
    public void InsertItemName(CItem thing, int limit)
    {
        var link = new Link(ChatText.EncapsulateItemName(thing), ChatText.AssembleChatItem(thing));
        if (Assemble().Message.Length + link.Capsule.Length > limit) return;
        Text += link.Label;
        links.Add(link);
    }

    /// <summary>Takes the player's change. Deleting from a link deletes that link and nothing else; writing into one changes nothing.</summary>
    public void CheckItemName(string changed)
    {
        int broken = StartsOfLinks(changed).IndexOf(-1);
        if (broken < 0) Text = changed;
        else if (changed.Length < Text.Length)
        {
            string label = links[broken].Label;
            Text = Text.Remove(Text.LastIndexOf(label, StringComparison.Ordinal), label.Length);
            links.RemoveAt(broken);
        }
    }

    /// <summary>As it is sent: with a capsule for each link, and what is linked, each with its place in the message.</summary>
    public (string Message, PDChatItem[] Items) Assemble()
    {
        var (message, read) = ("", 0);
        foreach (var (link, start) in links.Zip(StartsOfLinks(Text)).OrderBy(placed => placed.Second))
        {
            message += Text[Math.Min(read, start)..start];
            link.Item.position = message.Length;
            message += link.Capsule;
            read = start + link.Label.Length;
        }
        return (message + Text[read..], [.. links.Select(link => link.Item).OrderBy(item => item.position)]);
    }

    public void Clear()
    {
        if (Text != "") last = (Text, [.. links]);
        Text = "";
        links.Clear();
    }

    /// <summary>Brings back what was cleared last.</summary>
    /// <returns>false if there is a new text already.</returns>
    public bool TakeBack()
    {
        if (Text != "") return false;
        Text = last.Text;
        links.AddRange(last.Links);
        return true;
    }

    /// <returns>where each link begins in a text, or -1. Links that look alike take one place after the other.</returns>
    List<int> StartsOfLinks(string text)
    {
        List<int> starts = [];
        foreach (var link in links)
        {
            int start = text.IndexOf(link.Label, StringComparison.Ordinal);
            while (start >= 0 && starts.Contains(start)) start = text.IndexOf(link.Label, start + 1, StringComparison.Ordinal);
            starts.Add(start);
        }
        return starts;
    }
}
