using System.Text;

namespace Zererizoz.Wire;

/// <summary>How each end opens: with the protocol's mark and version; the client adds the application that it wants.</summary>
static class Greeting
{
    public static ReadOnlySpan<byte> Bytes => "ZRZL\x01"u8;

    public static byte[] Hello(string application) => [.. Bytes, .. Encoding.UTF8.GetBytes(application)];

    /// <returns>the application; none for a greeting of another kind.</returns>
    public static string ReadHello(ReadOnlySpan<byte> hello)
    {
        if (!hello.StartsWith(Bytes) || hello.Length - Bytes.Length > LinkLimits.ApplicationName) return null;
        return Encoding.UTF8.GetString(hello[Bytes.Length..]);
    }
}
