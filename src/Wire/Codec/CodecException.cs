namespace Zererizoz.Wire;

/// <summary>Bytes that are no valid message or record: cut short, a count out of bounds, an unknown kind, an impossible value.</summary>
public sealed class CodecException(string message, Exception cause = null) : Exception(message, cause);
