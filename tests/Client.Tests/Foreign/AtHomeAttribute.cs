using Xunit.Abstractions;

namespace Zererizoz.Client.Tests;

/// <summary>Says of a test, or of all in a class, that it looks at what only our own realm has: what is listed first, say.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method)]
sealed class AtHomeAttribute : Attribute
{
    static readonly AsyncLocal<ITestCase> Current = new();

    /// <summary>The test that is about to run; its games ask for its kind of realm.</summary>
    public static ITestCase Test { set => Current.Value = value; }

    /// <summary>Of the game's test: a foreign one of its own, by its name. Null is ours.</summary>
    public static string KindOfRealm
    {
        get
        {
            if (Current.Value is not { TestMethod: { Method: var method, TestClass.Class: var type } } test) return null;
            string name = typeof(AtHomeAttribute).AssemblyQualifiedName;
            if (method.GetCustomAttributes(name).Any() || type.GetCustomAttributes(name).Any()) return null;
            return ForeignRealm.Seed + test.DisplayName.Aggregate(0, static (sum, letter) => (sum * 31 + letter) % 1000);
        }
    }
}
