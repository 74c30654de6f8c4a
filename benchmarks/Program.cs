using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;

// dotnet run -c Release --project benchmarks -- --filter '*NAME*'
// dotnet run -c Release --project benchmarks -- window     the crowded town in a window
if (args is ["window"])
{
    Zererizoz.Benchmarks.WorldWindow.Run();
    return;
}

// In this process: a process of its own for each benchmark would build the solution again every time.
var config = DefaultConfig.Instance.AddJob(Job.Default.WithToolchain(InProcessEmitToolchain.Instance));
BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, config);
