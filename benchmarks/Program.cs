using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Zererizoz.Benchmarks;

// dotnet run -c Release --project benchmarks -- --filter '*NAME*'
// dotnet run -c Release --project benchmarks -- window     the crowded town in a window
// dotnet run -c Release --project benchmarks -- openings   each window's first opening, and the way into a mode
// dotnet run -c Release --project benchmarks -- hour       what memory an hour of play takes
// dotnet run -c Release --project benchmarks -- sounds     every sound, and what is heard of a fight
// dotnet run -c Release --project benchmarks -- saving     what saving costs the frame
// dotnet run -c Release --project benchmarks -- strength   how hard each mode is for a veteran
// dotnet run -c Release --project benchmarks -- yields     what each attribute is worth in a fight

// In this process: a process of its own for each benchmark would build the solution again every time.
var config = DefaultConfig.Instance.AddJob(Job.Default.WithToolchain(InProcessEmitToolchain.Instance));
if (args is ["window"]) WorldWindow.Run();
else if (args is ["openings"]) Openings.Run();
else if (args is ["hour"]) Hour.Run();
else if (args is ["sounds"]) Sounds.Run();
else if (args is ["saving"]) Saving.Run();
else if (args is ["strength", .. var wishes]) Strength.Run(wishes);
else if (args is ["yields"]) Yields.Run();
else BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, config);
