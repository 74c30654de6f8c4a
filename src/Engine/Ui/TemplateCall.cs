namespace Zererizoz.Engine;

/// <summary>
/// A call that a template declares on an event: a method of a behaviour on some object, with a constant if it wants one.
/// It is written "Path/To/Object.Method" or "Path/To/Object.Method(constant)". Code can't take it off.
/// </summary>
public sealed record TemplateCall(SceneObject Target, string Method, string Constant = null) : ICopied
{
    /// <param name="references">finds the object.</param>
    public static TemplateCall Read(string text, IReferences references)
    {
        int end = text.IndexOf('('), dot = text.LastIndexOf('.', end < 0 ? text.Length - 1 : end);
        if (dot < 0 || end >= 0 && !text.EndsWith(')'))
            throw new FormatException("not like Path/To/Object.Method or Path/To/Object.Method(constant)");
        string path = text[..dot], method = end < 0 ? text[(dot + 1)..] : text[(dot + 1)..end];
        var target = references.Find(typeof(SceneObject), path) as SceneObject;
        if (target == null) throw new FormatException($"there is no object '{path}'");
        return new(target, method, end < 0 ? null : text[(end + 1)..^1]);
    }

    /// <param name="value">what the event tells; it goes along if the template has no constant.</param>
    internal static void Run(TemplateCall[] calls, object value = null)
    {
        foreach (var call in calls)
            if (call.Target != null && !call.Target.Send(call.Method, call.Constant ?? value))
                Log.Error($"'{call.Target.Name}' has no method '{call.Method}', which its template calls");
    }

    object ICopied.Copy(Copier copier) => this with { Target = copier.Map(Target) };
}
