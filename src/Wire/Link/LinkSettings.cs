using System.Security.Cryptography;

namespace Zererizoz.Wire;

/// <summary>How a link behaves. Client and server take the same ones.</summary>
public sealed record LinkSettings
{
    public const int SmallestTransferUnit = 256;

    /// <summary>What carries the bytes: TCP, or memory for a realm in the same process.</summary>
    public LinkNetwork Network { get; init; } = new TcpNetwork();

    /// <summary>The longest frame in bytes; longer messages travel in pieces.</summary>
    public int TransferUnit
    {
        get;
        init
        {
            ArgumentOutOfRangeException.ThrowIfLessThan(value, SmallestTransferUnit);
            ArgumentOutOfRangeException.ThrowIfGreaterThan(value, ushort.MaxValue);
            field = value;
        }
    } = 8192;

    /// <summary>The client warns when so many messages wait in a queue.</summary>
    public int WarningSize { get; init; } = 400;

    /// <summary>Milliseconds of silence after which a link counts as lost.</summary>
    public int DisconnectTimeout { get; init; } = 60_000;

    /// <summary>Milliseconds between the client's pings.</summary>
    public int PingInterval { get; init; } = 1000;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>
    /// Client: the server's public key (SubjectPublicKeyInfo). Without it, encryption keeps listeners out but doesn't prove
    /// who answers.
    /// </summary>
    public byte[] ExpectedServerKey { get; init; }

    /// <summary>Server: the P-256 key that proves who answers.</summary>
    public ECDsa ServerIdentity { get; init; }

    /// <summary>Server: whether it agrees to encrypt.</summary>
    public bool OffersEncryption { get; init; } = true;
}
