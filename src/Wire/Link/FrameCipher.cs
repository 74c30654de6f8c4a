using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Zererizoz.Wire;

/// <summary>
/// Seals the frames of one direction. The key serves this direction only and the nonce counts the frames: none is used
/// twice, and a frame that was changed, repeated, moved or left out doesn't open.
/// </summary>
sealed class FrameCipher(byte[] key)
{
    public const int TagLength = 16;

    readonly AesGcm aes = new(key, TagLength);
    readonly byte[] nonce = new byte[12];
    ulong count;

    /// <summary>Seals a frame in place; its last bytes are kept free for the tag.</summary>
    public void Seal(Span<byte> frame)
    {
        var body = frame[FrameHeader.Length..^TagLength];
        aes.Encrypt(NextNonce(), body, body, frame[^TagLength..], frame[..FrameHeader.Length]);
    }

    /// <summary>Opens a frame in place and gives its body.</summary>
    public Span<byte> Open(Span<byte> frame)
    {
        if (frame.Length < FrameHeader.Length + TagLength) throw new InvalidDataException("a sealed frame without a tag");
        var body = frame[FrameHeader.Length..^TagLength];
        aes.Decrypt(NextNonce(), body, frame[^TagLength..], body, frame[..FrameHeader.Length]);
        return body;
    }

    byte[] NextNonce()
    {
        BinaryPrimitives.WriteUInt64LittleEndian(nonce, count++);
        return nonce;
    }
}
