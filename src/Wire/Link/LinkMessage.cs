namespace Zererizoz.Wire;

/// <summary>An operation on its way to the server, or an event on its way to the client.</summary>
public record LinkMessage(byte Code, LinkParameters Parameters)
{
    public bool Reliable { get; init; } = true;
    public byte Channel { get; init; }
    public bool Encrypted { get; init; }
}

/// <summary>The answer to an operation.</summary>
/// <param name="ReturnCode">0 is success.</param>
public sealed record LinkResponse(byte Code, short ReturnCode, string DebugMessage, LinkParameters Parameters)
    : LinkMessage(Code, Parameters);
