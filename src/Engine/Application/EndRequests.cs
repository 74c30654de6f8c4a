using System.Runtime.InteropServices;

namespace Zererizoz.Engine;

/// <summary>Hears when the system, a key in the terminal or the closing terminal asks the program to end, and leaves it the time to save.</summary>
public sealed class EndRequests : IDisposable
{
    readonly PosixSignalRegistration[] signals;

    /// <param name="end">runs on a thread of its own.</param>
    public EndRequests(Action end)
    {
        signals = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(signal => PosixSignalRegistration.Create(signal, Hear))];

        void Hear(PosixSignalContext request)
        {
            request.Cancel = true;
            end();
        }
    }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
    }
}
