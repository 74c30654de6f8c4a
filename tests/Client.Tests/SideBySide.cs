using System.Reflection;
using Xunit;
using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestFramework("Zererizoz.Client.Tests.SideBySide", "Zererizoz.Client.Tests")]

namespace Zererizoz.Client.Tests;

/// <summary>
/// Every test has a game of its own, so those of one class needn't take turns: a few long classes would keep the whole run
/// waiting. Only a class whose tests share a fixture stays together.
/// </summary>
public sealed class SideBySide(IMessageSink messages) : XunitTestFramework(messages)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) => new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink messages)
        : XunitTestFrameworkExecutor(assembly, sources, messages)
    {
        protected override async void RunTestCases(IEnumerable<IXunitTestCase> tests, IMessageSink results, ITestFrameworkExecutionOptions options)
        {
            using var run = new Run(TestAssembly, tests, DiagnosticMessageSink, results, options);
            await run.RunAsync();
        }
    }

    sealed class Run(ITestAssembly assembly, IEnumerable<IXunitTestCase> tests, IMessageSink messages, IMessageSink results, ITestFrameworkExecutionOptions options)
        : XunitTestAssemblyRunner(assembly, tests, messages, results, options)
    {
        protected override async Task<RunSummary> RunTestCollectionsAsync(IMessageBus bus, CancellationTokenSource stop)
        {
            var sum = new RunSummary();
            var cores = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
            await Parallel.ForEachAsync(TestCases.GroupBy(Company), cores, async (company, _) =>
            {
                if (stop.IsCancellationRequested) return;
                ForeignRealm.Test = company.First().DisplayName;
                var part = await RunTestCollectionAsync(bus, company.First().TestMethod.TestClass.TestCollection, company, stop);
                lock (sum) sum.Aggregate(part);
            });
            return sum;
        }

        static object Company(IXunitTestCase test) =>
            test.TestMethod.TestClass.Class is var type && type.Interfaces.Any(one => one.Name.StartsWith("Xunit.IClassFixture", StringComparison.Ordinal))
                ? type.Name : test;
    }
}
