namespace Zererizoz.LocalRealm;

/// <summary>The answer to a command: its body, or the code of a refusal.</summary>
public readonly struct Reply<T> where T : ResponseBody
{
    public T Body { get; private init; }
    public short Code { get; private init; }

    public static implicit operator Reply<T>(T body) => new() { Body = body };
    public static implicit operator Reply<T>(int refusal) => new() { Code = checked((short)refusal) };
}
