using System.Reflection;

namespace Zererizoz.Engine;

/// <summary>The handle of a started routine. Using it after the routine's end is harmless.</summary>
public sealed class Routine : Pending
{
    internal readonly Behaviour Owner;
    internal readonly IEnumerator<Wait> Steps;
    internal readonly MethodInfo Method;

    internal Wait WaitsFor;
    internal double Due;
    internal long AsleepSince;
    bool finished, stopped;

    internal Routine(Behaviour owner, IEnumerator<Wait> steps, MethodInfo method) => (Owner, Steps, Method) = (owner, steps, method);

    /// <summary>The routine ran to its end. One that was stopped never is done, and who waits for it never goes on.</summary>
    public override bool IsDone => finished;

    public bool IsRunning => !finished && !stopped && !Owner.IsDestroyed;

    /// <summary>A routine that stops itself runs on to its next wait.</summary>
    public void Stop() => stopped = true;

    /// <summary>Runs one step.</summary>
    /// <returns>whether the routine waits for another one.</returns>
    internal bool Step()
    {
        try
        {
            if (Steps.MoveNext())
            {
                WaitsFor = Steps.Current;
                return IsRunning;
            }
        }
        catch (Exception e)
        {
            Log.Exception(e, $"a routine of '{Owner.Name}' ({Steps.GetType().Name})");
        }
        finished = true;
        return false;
    }
}
