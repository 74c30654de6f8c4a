using System.Globalization;
using System.Reflection;

namespace Zererizoz.Engine;

/// <summary>The one way to call a method by its name: for templates, clip events, device answers and messages between objects.</summary>
sealed class NamedCalls
{
    readonly Dictionary<(Type, string), MethodInfo> methods = [];

    public static bool Call(Behaviour target, string method, object argument) =>
        App.Current.NamedCalls.Invoke(target, method, argument);

    bool Invoke(Behaviour target, string name, object argument)
    {
        if (target.IsDestroyed || Find(target.GetType(), name) is not { } method) return false;
        try
        {
            var result = method.Invoke(target, ArgumentsFor(method, argument));
            if (result is IEnumerator<Wait> steps) target.Run(steps);
        }
        catch (Exception e)
        {
            Log.Exception(e is TargetInvocationException { InnerException: { } inner } ? inner : e, $"{target.GetType().Name}.{name}, called by name");
        }
        return true;
    }

    MethodInfo Find(Type type, string name)
    {
        if (methods.TryGetValue((type, name), out var known)) return known;
        MethodInfo found = null;
        for (var t = type; t != null && found == null; t = t.BaseType)
            found = t.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(m => m.Name == name && m.GetParameters().Length <= 1)
                .MaxBy(m => m.GetParameters().Length);
        return methods[(type, name)] = found;
    }

    static object[] ArgumentsFor(MethodInfo method, object argument)
    {
        var parameters = method.GetParameters();
        if (parameters.Length == 0) return null;
        var type = parameters[0].ParameterType;
        if (argument == null) return [type.IsValueType ? Activator.CreateInstance(type) : null];
        return [type.IsInstanceOfType(argument) ? argument : Convert.ChangeType(argument, type, CultureInfo.InvariantCulture)];
    }
}
