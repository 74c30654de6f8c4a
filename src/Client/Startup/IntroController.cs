namespace Zererizoz.Client;

/// <summary>
/// Decides what happens in the start scene, from the first question to the hero's entry into play. Each step is a routine
/// that asks one server, acts on the answer and begins the next step; a failure ends in a dialog. The view shows it all and
/// reports what the player chooses. A restart of the scene makes both anew and ends whatever step was under way.
/// </summary>
public sealed partial class IntroController : ViewController
{
    /// <summary>What dialogs say before there are texts.</summary>
    const string Close = "Close";

    readonly Intro view;

    public IntroController(Intro view) : base(view)
    {
        this.view = view;
        AddHandlers(this);
        IsFirstVisit = lastCredential == null && guests.Count == 0;
    }

    static Preferences Preferences => App.Current.Preferences;

    /// <summary>Begins a step. An error in it, for example over an answer that makes no sense, ends it like a failed request.</summary>
    void Begin(IEnumerator<Wait> step) => view.Run(Guarded(step));

    IEnumerator<Wait> Guarded(IEnumerator<Wait> step)
    {
        while (true)
        {
            try
            {
                if (!step.MoveNext()) yield break;
            }
            catch (Exception e)
            {
                Log.Exception(e, step.GetType().Name);
                view.ReTry(e.Message);
                yield break;
            }
            yield return step.Current;
        }
    }

    static T Sent<T>(T command) where T : JsonCommand
    {
        command.Run();
        return command;
    }

    void SendGenericCommand(CommandBody body) => SendOperation(Envelope.Command(body.Name, body));

    // --- Failures ---

    static bool HasFailed(JsonCommand command)
    {
        if (command.IsAllOK) return false;
        Log.Error(command.Trace());
        return true;
    }

    /// <summary>Nothing goes on without this command: after a failure the player can only leave.</summary>
    bool IsFatal(JsonCommand command, string button = Close)
    {
        if (!HasFailed(command)) return false;
        view.Alert(command.FailureName, button, App.Current.Quit);
        return true;
    }

    /// <summary>After a failure the player can begin anew.</summary>
    bool NeedsRetry(JsonCommand command)
    {
        if (!HasFailed(command)) return false;
        view.ReTry(ReasonOf(command));
        return true;
    }

    static string ReasonOf(JsonCommand command) => command.IsOK ? command.Response.ErrorMessage : command.Error.Message;

    // --- Small things that only the device knows ---

    /// <summary>The SDK asks the player, in its own way, whether to quit.</summary>
    public void ExitPopup()
    {
        var question = new ExitPopupNACommand();
        question.Run(() =>
        {
            if (question.IsAllOK) App.Current.Quit();
        });
    }

    // --- Called by name only ---

    public static void SendLogging(string message) => new LoggingNACommand { Content = message }.Run();
    public static void OnInitError(string message) => Log.Info($"OnInitError {message}");

    public static void UnloadUnusedAssets(bool isForced)
    {
        if (isForced) App.Current.CollectGarbage();
    }
}
