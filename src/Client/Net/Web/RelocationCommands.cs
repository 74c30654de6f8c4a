namespace Zererizoz.Client;

// Moving an account to another service: the player applies here with an e-mail address and confirms it, then starts the move
// there in the same way and completes it. The two questions for the state answer 101 as long as there is none.

public abstract class RelocationCommand<TResponse>(string command) : AuthServerCommand<TResponse>(command) where TResponse : CommandResponse, new()
{
    public string UserAccessToken = Config.CurrentUser?.accessToken;
}

/// <summary>The server sends an e-mail in the player's language, to the address that it has.</summary>
public abstract class RelocationMailCommand(string command) : RelocationCommand<CommandResponse>(command)
{
    public int LanguageId = Config.LanguageId;
}

/// <summary>The same, to an address that the player gives.</summary>
public abstract class RelocationAddressCommand(string command) : RelocationMailCommand(command)
{
    public string EmailAddress;
}

// --- The application ---

public sealed class ServiceRelocationInfoASCommand() : RelocationCommand<ServiceRelocationInfoASResponse>("ServiceRelocationInfo");

public sealed class ServiceRelocationInfoASResponse : CommandResponse
{
    public string EmailAddress;

    /// <summary>The address is confirmed.</summary>
    public bool RequestCompleted;
}

public sealed class ServiceRelocationApplicationASCommand() : RelocationAddressCommand("ServiceRelocationApplication");
public sealed class ServiceRelocationEmailResendASCommand() : RelocationMailCommand("ServiceRelocationEmailResend");
public sealed class ServiceRelocationEmailChangeASCommand() : RelocationAddressCommand("ServiceRelocationEmailChange");

// --- The move ---

public sealed class ServiceRelocationStartInfoASCommand() : RelocationCommand<ServiceRelocationStartInfoASResponse>("ServiceRelocationStartInfo");

public sealed class ServiceRelocationStartInfoASResponse : CommandResponse
{
    public string EmailAddress;

    /// <summary>The address is confirmed; the move is done.</summary>
    public bool RelocationConfirmed, RelocationCompleted;
}

public sealed class ServiceRelocationStartASCommand() : RelocationAddressCommand("ServiceRelocationStart");
public sealed class ServiceRelocationStartEmailResendASCommand() : RelocationMailCommand("ServiceRelocationStartEmailResend");
public sealed class ServiceRelocationStartEmailChangeASCommand() : RelocationAddressCommand("ServiceRelocationStartEmailChange");
public sealed class ServiceRelocationCompletionASCommand() : RelocationCommand<CommandResponse>("ServiceRelocationCompletion");
