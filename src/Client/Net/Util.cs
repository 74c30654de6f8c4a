using System.Xml.Linq;

namespace Zererizoz.Client;

public static class Util
{
    /// <summary>An error with its traces, those of its causes included.</summary>
    public static string ToString(Exception ex)
    {
        if (ex == null) return null;
        string text = $"[{ex.GetType().FullName}: {ex.Message}]{Environment.NewLine}# StackTrace{Environment.NewLine}{ex.StackTrace}";
        return ex.InnerException == null ? text : text + Environment.NewLine + ToString(ex.InnerException);
    }

    /// <summary>The running game's only behaviour of a type. It is made on first use and outlives scene changes.</summary>
    public static T Single<T>() where T : Behaviour, new()
    {
        var single = App.Current.Part<Single<T>>();
        if (single.Behaviour == null)
        {
            single.Behaviour = CreateComponent<T>();
            single.Behaviour.Object.KeepAcrossScenes();
        }
        return single.Behaviour;
    }

    /// <summary>A behaviour on an object of its own, which is named for it unless there is another name.</summary>
    public static T CreateComponent<T>(string name = null) where T : Behaviour, new() => new SceneObject(name ?? typeof(T).Name).Add<T>();

    // --- Called by name only ---

    public static void Log(object message) => Engine.Log.Info($"{message}");
    public static void LogWarning(object message) => Engine.Log.Warning($"{message}");
    public static void LogError(object message) => Engine.Log.Error($"{message}");
    public static void LogException(Exception exception) => Engine.Log.Error(ToString(exception));
    public static bool TryParseGuid(string text, out Guid result) => Guid.TryParse(text, out result);
    public static XElement LoadXml(string xml) => XElement.Parse(xml);
    public static T Instantiate<T>(SceneObject source) where T : Component => source.Copy().Get<T>();

    /// <param name="mode">"E" enciphers as the auth server expects it; anything else deciphers.</param>
    public static string GetHashValue(string message, string mode)
    {
        using var cipher = new AuthCipher(App.Current.Part<ConnectionSettings>().AuthPassphrase);
        return mode == "E" ? cipher.Encipher(message) : cipher.Decipher(message);
    }
}

sealed class Single<T> where T : Behaviour { public T Behaviour; }
