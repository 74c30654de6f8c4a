using System.Text;

namespace Zererizoz;

/// <summary>A terminal that may close while the program goes on. What it still says is for nobody then, and no reason to end.</summary>
sealed class ClosableTerminal(TextWriter terminal) : TextWriter
{
    public static void Use()
    {
        Console.SetOut(new ClosableTerminal(Console.Out));
        Console.SetError(new ClosableTerminal(Console.Error));
    }

    public override Encoding Encoding => terminal.Encoding;

    public override void Write(char value) => Try(() => terminal.Write(value));
    public override void Write(string value) => Try(() => terminal.Write(value));
    public override void WriteLine(string value) => Try(() => terminal.WriteLine(value));

    static void Try(Action write)
    {
        try
        {
            write();
        }
        catch (IOException)
        {
        }
    }
}
