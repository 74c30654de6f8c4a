namespace Zererizoz.Engine;

/// <summary>What was copied last. A window shares it with the player's other programs.</summary>
public sealed class Clipboard
{
    string text = "";

    public Clipboard()
    {
        Read = () => text;
        Write = copied => text = copied;
    }

    public Func<string> Read { get; set; }
    public Action<string> Write { get; set; }
}
