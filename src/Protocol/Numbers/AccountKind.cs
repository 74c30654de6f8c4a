namespace Zererizoz.Protocol;

/// <summary>What an account signs in with.</summary>
public static class AccountKind
{
    public const int Guest = 1, Facebook = 101, Google = 102, Apple = 103, Publisher = 201;
}
