using Xunit.Abstractions;

namespace Zererizoz.Client.Tests;

/// <summary>
/// Says of a test, or of all in a class, that it presses what stands at a certain place of a list. Its foreign realm therefore lists all as ours does.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method)]
sealed class InOurOrderAttribute : Attribute
{
    static readonly AsyncLocal<ITestCase> Current = new();

    /// <summary>The test that is about to run.</summary>
    public static ITestCase Test { set => Current.Value = value; }

    /// <summary>Every test has a foreign realm of its own, by its name.</summary>
    public static string KindOfRealm
    {
        get
        {
            if (Current.Value is not { TestMethod: { Method: var method, TestClass.Class: var type } } test) return null;
            int seed = test.DisplayName.Aggregate(0, static (sum, letter) => (sum * 31 + letter) % 1000);
            string name = typeof(InOurOrderAttribute).AssemblyQualifiedName;
            bool keepsOrder = method.GetCustomAttributes(name).Concat(type.GetCustomAttributes(name)).Any();
            return $"{ForeignRealm.Seed}{seed}{(keepsOrder ? ForeignRealm.InOrder : null)}";
        }
    }
}
