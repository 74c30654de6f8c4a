using System.Text;

namespace Zererizoz.LocalRealm;

/// <summary>What a web server of the realm gives back.</summary>
/// <param name="Status">as in HTTP: 200 is good.</param>
public readonly record struct WebAnswer(int Status, byte[] Data)
{
    internal static WebAnswer Text(string text, int status = 200) => new(status, Encoding.UTF8.GetBytes(text));
    internal static readonly WebAnswer NotFound = Text("", 404);
}
