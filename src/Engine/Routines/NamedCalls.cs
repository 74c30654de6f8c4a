using System.Globalization;
using System.Reflection;

namespace Zererizoz.Engine;

/// <summary>The one way to call a method by its name: for templates, clip events, device answers and messages between objects.</summary>
sealed class NamedCalls
{
    readonly Dictionary<(Type, string, Type), MethodInfo> methods = [];

    /// <param name="called">runs the routine, if the method is one.</param>
    /// <param name="target">has the method; mostly the same behaviour.</param>
    public bool Invoke(Behaviour called, object target, string name, object argument)
    {
        if (called.IsDestroyed || Find(target.GetType(), name, argument?.GetType()) is not { } method) return false;
        try
        {
            var result = method.Invoke(target, ArgumentsFor(method, argument));
            if (result is IEnumerator<Wait> steps) App.Current.Routines.Start(called, steps, method);
        }
        catch (Exception e)
        {
            Log.Exception(e is TargetInvocationException { InnerException: { } inner } ? inner : e, $"{target.GetType().Name}.{name}, called by name");
        }
        return true;
    }

    /// <summary>Of methods with one name, the one that fits the number of arguments, and then the argument's type; otherwise another.</summary>
    /// <param name="argument">its type; null for a call without one.</param>
    MethodInfo Find(Type type, string name, Type argument)
    {
        if (methods.TryGetValue((type, name, argument), out var known)) return known;
        MethodInfo found = null;
        for (var t = type; t != typeof(Behaviour) && t != typeof(object) && found == null; t = t.BaseType)
            found = t.GetMethods(BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(m => m.Name == name && m.GetParameters().Length <= 1)
                .MaxBy(m => m.GetParameters() is [var only] ? (argument != null, only.ParameterType.IsAssignableFrom(argument)) : (argument == null, false));
        return methods[(type, name, argument)] = found;
    }

    static object[] ArgumentsFor(MethodInfo method, object argument)
    {
        var parameters = method.GetParameters();
        return parameters.Length == 0 ? null : [Convert(argument, parameters[0].ParameterType)];
    }

    static object Convert(object argument, Type type)
    {
        if (argument == null) return type.IsValueType ? Activator.CreateInstance(type) : null;
        if (type.IsInstanceOfType(argument)) return argument;
        if (type.IsEnum) return Enum.Parse(type, argument.ToString(), ignoreCase: true);
        return System.Convert.ChangeType(argument, type, CultureInfo.InvariantCulture);
    }
}
