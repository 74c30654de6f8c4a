using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Zererizoz.Benchmarks;

/// <summary>The processor time of this thread, which doesn't depend on what else the machine does.</summary>
static partial class ThreadTime
{
    const int OfThisThread = 3;

    public static double Milliseconds()
    {
        if (!OperatingSystem.IsLinux()) return Stopwatch.GetElapsedTime(0).TotalMilliseconds;
        clock_gettime(OfThisThread, out var time);
        return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
    }

    readonly record struct Time(long Seconds, long Nanoseconds);

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, out Time time);
}
