using System.Reflection;

namespace Zererizoz.Client;

/// <summary>Finds the handler classes of the game by what their constructors take.</summary>
sealed class HandlerClasses
{
    readonly Dictionary<Assembly, ILookup<Type, ConstructorInfo>> byOwner = [];

    public IEnumerable<object> Make<TOwner>(TOwner owner)
    {
        var assembly = typeof(TOwner).Assembly;
        if (!byOwner.TryGetValue(assembly, out var constructors)) byOwner[assembly] = constructors = Find(assembly);
        return constructors[typeof(TOwner)].Select(c => c.Invoke(BindingFlags.DoNotWrapExceptions, null, [owner], null));
    }

    static ILookup<Type, ConstructorInfo> Find(Assembly assembly) => assembly.GetTypes()
        .Where(t => !t.IsAbstract && (t.IsSubclassOf(typeof(PeerOperationHandler)) || t.IsSubclassOf(typeof(PeerEventHandler))))
        .Select(t => t.GetConstructors()[0])
        .ToLookup(c => c.GetParameters()[0].ParameterType);
}
