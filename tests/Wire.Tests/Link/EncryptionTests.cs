/*
 * Tests what the encryption of a link hides, detects and proves. LinkRig runs server and players
 * over a Wiretap, which wraps the client's end of each connection: it collects what clients write
 * and passes what they read through Change. Tests join a player first and set Change afterwards,
 * so that earlier traffic stays intact. Then they let traffic flow until the player's log shows
 * the outcome.
 */
using System.Security.Cryptography;
using System.Text;
using Xunit;

namespace Zererizoz.Wire.Tests;

/// <summary>What somebody on the way can read, change or pretend.</summary>
public sealed class EncryptionTests : IDisposable
{
    readonly Wiretap wiretap = new();
    readonly LinkRig rig;

    public EncryptionTests() => rig = new(wiretap);
    public void Dispose() => rig.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_what_asks_for_it_is_hidden(bool encrypted)
    {
        var player = rig.Join(encrypt: true);
        for (int i = 0; i < 2; i++) player.Link.Send(new(0, new() { [2] = "the secret" }) { Encrypted = encrypted });
        rig.Until(() => player.Log.Count == 2);
        Assert.All(player.Log, line => Assert.Contains("the secret", line));
        // Latin1 maps each byte to one character, so plain text can be found among arbitrary
        // bytes.
        Assert.Equal(encrypted, !Encoding.Latin1.GetString([.. wiretap.Heard]).Contains("the secret"));
    }

    [Theory]
    [InlineData("changed")]
    [InlineData("repeated")]
    public void A_sealed_frame_that_was_tampered_with_ends_the_link(string how)
    {
        var player = rig.Join(encrypt: true);
        wiretap.Change = bytes =>
        {
            // The first copy is valid and gets logged, and only the second ends the link, hence
            // two lines in the log. A flipped bit spoils the only frame, hence one.
            if (how == "repeated") return [.. bytes, .. bytes];
            bytes[10] ^= 1;
            return bytes;
        };
        // Sent from the server's side, because Change touches only what clients receive.
        rig.Sessions[0].Connection.Send(new(0, new() { [0] = 1 }) { Encrypted = true });
        rig.Until(() => player.Log.Contains("ExceptionOnReceive"));
        Assert.Equal(how == "repeated" ? 2 : 1, player.Log.Count);
    }

    [Theory]
    [InlineData("the expected server", "EncryptionEstablished")]
    [InlineData("another server", "EncryptionFailedToEstablish")]
    [InlineData("a server without a key", "EncryptionFailedToEstablish")]
    [InlineData("a server that doesn't encrypt", "EncryptionFailedToEstablish")]
    [InlineData("a key changed on the way", "EncryptionFailedToEstablish")]
    public void A_client_knows_whom_it_agrees_with(string server, string expected)
    {
        using var known = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var unknown = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        // The text of the case name selects the settings, so renaming a case can change what it
        // tests. Where the server doesn't encrypt or the key is changed on the way, the client
        // expects no particular key, so these must fail even without an identity to compare.
        // "another server" begins with "an", not "a ", and so keeps its expectation.
        rig.Settings = rig.Settings with
        {
            ExpectedServerKey = server.StartsWith("a ") && server != "a server without a key" ? null : known.ExportSubjectPublicKeyInfo(),
            ServerIdentity = server == "the expected server" ? known : server == "another server" ? unknown : null,
            OffersEncryption = server != "a server that doesn't encrypt",
        };
        var player = rig.Join();
        // Set between joining and the key exchange, so the greeting passes. The first ten bytes
        // stay, which leaves the head of the frame readable, and each byte behind them is
        // inverted.
        if (server == "a key changed on the way") wiretap.Change = bytes => [.. bytes[..10], .. bytes[10..].Select(b => (byte)~b)];
        player.Link.EstablishEncryption();
        rig.Until(() => player.Log.Count > 0);
        // A few more rounds, so that a second outcome after the first would show up in the log.
        for (int i = 0; i < 5; i++) rig.Pump();
        Assert.Equal([expected], player.Log);
    }

    /// <summary>Hears what clients send, and may change what they receive.</summary>
    sealed class Wiretap : LinkNetwork
    {
        readonly MemoryNetwork network = new();

        public readonly List<byte> Heard = [];
        public Func<byte[], byte[]> Change = bytes => bytes;

        public override LinkPort Listen(string address) => network.Listen(address);
        public override LinkPipe Connect(string address) => new Pipe(this, network.Connect(address));

        sealed class Pipe(Wiretap wiretap, LinkPipe pipe) : LinkPipe
        {
            public override int Read(Span<byte> into)
            {
                int count = pipe.Read(into);
                // The end is known only to the inner pipe, so it is copied at each read, even when
                // no bytes came; otherwise the client would never notice that the connection
                // closed.
                End = pipe.End;
                if (count == 0) return 0;
                // Change may return more than was read, as the repeating test does; CopyTo throws
                // if the buffer can't hold it.
                byte[] changed = wiretap.Change(into[..count].ToArray());
                changed.CopyTo(into);
                return changed.Length;
            }

            public override int Write(ReadOnlySpan<byte> bytes)
            {
                wiretap.Heard.AddRange(bytes);
                return pipe.Write(bytes);
            }

            public override void Dispose() => pipe.Dispose();
        }
    }
}
