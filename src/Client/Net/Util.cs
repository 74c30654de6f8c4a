namespace Zererizoz.Client;

public static class Util
{
    /// <summary>An error with its traces, those of its causes included.</summary>
    public static string ToString(Exception ex)
    {
        string text = $"[{ex.GetType().FullName}: {ex.Message}]{Environment.NewLine}# StackTrace{Environment.NewLine}{ex.StackTrace}";
        return ex.InnerException == null ? text : text + Environment.NewLine + ToString(ex.InnerException);
    }

    /// <summary>The running game's only behaviour of a type. It is made on first use and outlives scene changes.</summary>
    public static T Single<T>() where T : Behaviour, new()
    {
        var single = App.Current.Part<Single<T>>();
        if (single.Behaviour == null)
        {
            single.Behaviour = new SceneObject(typeof(T).Name).Add<T>();
            single.Behaviour.Object.KeepAcrossScenes();
        }
        return single.Behaviour;
    }
}

sealed class Single<T> where T : Behaviour { public T Behaviour; }
