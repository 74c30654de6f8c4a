using System.Globalization;
using System.Reflection;

namespace Zererizoz.Engine;

/// <summary>The one way to call a method by its name: for templates, clip events, device answers and messages between objects.</summary>
sealed class NamedCalls
{
    readonly Dictionary<(Type, string, bool), MethodInfo> methods = [];

    public bool Invoke(Behaviour target, string name, object argument)
    {
        if (target.IsDestroyed || Find(target.GetType(), name, argument != null) is not { } method) return false;
        try
        {
            var result = method.Invoke(target, ArgumentsFor(method, argument));
            if (result is IEnumerator<Wait> steps) App.Current.Routines.Start(target, steps, method);
        }
        catch (Exception e)
        {
            Log.Exception(e is TargetInvocationException { InnerException: { } inner } ? inner : e, $"{target.GetType().Name}.{name}, called by name");
        }
        return true;
    }

    /// <summary>Of two methods with one name, the one that fits the number of arguments; otherwise the other.</summary>
    MethodInfo Find(Type type, string name, bool hasArgument)
    {
        if (methods.TryGetValue((type, name, hasArgument), out var known)) return known;
        MethodInfo found = null;
        for (var t = type; t != typeof(Behaviour) && found == null; t = t.BaseType)
            found = t.GetMethods(BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .Where(m => m.Name == name && m.GetParameters().Length <= 1)
                .MaxBy(m => m.GetParameters().Length == 1 == hasArgument);
        return methods[(type, name, hasArgument)] = found;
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
