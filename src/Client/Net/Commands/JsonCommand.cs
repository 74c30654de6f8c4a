using System.Text.Json.Nodes;

namespace Zererizoz.Client;

public enum CommandStatus { None, Running, Finished }

/// <summary>What came of a command. Whether the other side agreed is the reply's affair.</summary>
public enum CommandResult { OK, Error, WebError, Timeout }

/// <summary>
/// A question to a server or to the device, as JSON. It runs once and is answered once, in a later frame; a routine can
/// wait for it. Its public fields are what is sent beside its name.
/// <code>
/// var info = new IpInfoASCommand();
/// info.Run();
/// yield return info;
/// if (info.IsAllOK) Config.CountryCode = info.Response.CountryCode;
/// else Log.Error(info.Trace());
/// </code>
/// </summary>
public abstract class JsonCommand(string command) : Pending
{
    public string Command => command;
    public CommandStatus Status { get; private set; }
    public CommandResult Result { get; private set; }

    /// <summary>None after a time-out or without a connection.</summary>
    public abstract CommandResponse Response { get; }
    public Exception Error { get; private set; }

    /// <summary>There is a reply, and it could be read.</summary>
    public bool IsOK => Result == CommandResult.OK;

    /// <summary>Nothing went wrong so far, on neither side.</summary>
    public bool IsAllOK => !IsDone || (IsOK && Response.IsOK);

    public sealed override bool IsDone => Status == CommandStatus.Finished;

    public event Action Finished;

    public void Run()
    {
        if (Status != CommandStatus.None) throw new InvalidOperationException("이미 실행되었습니다.");
        Send(MakeRequestContent().ToJsonString(JsonDataUtil.Options));
        Status = CommandStatus.Running;
    }

    /// <summary>Runs it for somebody who has no routine to wait in, or may be gone before the answer.</summary>
    public void Run(Action finished)
    {
        Finished += finished;
        Run();
    }

    JsonObject MakeRequestContent()
    {
        var request = new JsonObject { ["cmd"] = command };
        JsonFields.Write(this, request);
        return request;
    }

    private protected abstract void Send(string request);

    private protected void Finish(CommandResult result, Exception error)
    {
        (Status, Result, Error) = (CommandStatus.Finished, result, error);
        Finished?.Invoke();
    }

    /// <summary>What alerts call a failure: the name of the part that failed. None after a success.</summary>
    public string FailureName => IsAllOK ? null : $"{(IsOK ? ResponseName : GetType().Name)} Error";

    string ResponseName => GetType().Name.Replace("Command", "Response");

    /// <summary>All there is to know about the command, for the log. Credentials are masked.</summary>
    public string Trace() => string.Join(Environment.NewLine,
        $"[{GetType().Name}]",
        $"# Request Content: {Credentials.Mask(MakeRequestContent())}",
        $"# Command.result: {(int)Result}",
        $"# Command.error: {(Error == null ? "null" : Util.ToString(Error))}",
        $"# Response: {(Response == null ? "null" : TraceResponse())}");

    /// <summary>The reply's share of <see cref="Trace"/>.</summary>
    public string TraceResponse() => Response.Trace(ResponseName);
}

/// <typeparam name="TResponse">declares the keys that a reply has when the other side agreed.</typeparam>
public abstract class JsonCommand<TResponse>(string command) : JsonCommand(command) where TResponse : CommandResponse, new()
{
    TResponse response;

    public sealed override TResponse Response => response;

    private protected void OnResult(string text)
    {
        Exception error = null;
        try
        {
            text = Decode(text);
            response = new();
            response.Handle(text);
        }
        catch (Exception e)
        {
            error = e;
        }
        Finish(error == null ? CommandResult.OK : CommandResult.Error, error);
    }

    private protected virtual string Decode(string reply) => reply;
}
