global using NSJsonDataUtil = Zererizoz.Client.JsonDataUtil;

namespace Zererizoz.Client;

/// <summary>The publisher's kit. It knows whether this build speaks to its device's SDK: the resource "Ombrik/Config" says so.</summary>
public sealed class PKOmbrik
{
    bool isOn, isLoaded;

    public static PKOmbrik instance
    {
        get
        {
            var kit = App.Current.Part<PKOmbrik>();
            if (!kit.isLoaded) kit.LoadConfig();
            return kit;
        }
    }

    /// <summary>Without an SDK it stays false.</summary>
    public bool isNativeBuild { get => isOn && App.Current.Part<ConnectionSettings>().DeviceSdk != null; set => isOn = value; }

    /// <summary>Without the resource or its attribute the switch stays as it is. A malformed one is an error, once.</summary>
    public void LoadConfig()
    {
        isLoaded = true;
        if ((string)ResourceUtil.LoadXml("Ombrik/Config")?.Attribute("isNativeBuild") is { Length: > 0 } setting) isOn = bool.Parse(setting);
    }

    // --- Called by name only ---

    public void Init()
    {
        isOn = false;
        LoadConfig();
    }
}

// --- Called by name only ---

public static class NSUtil
{
    public static T CreateComponent<T>(string name = null) where T : Behaviour, new() => Util.CreateComponent<T>(name);
    public static string ToString(Exception ex) => Util.ToString(ex);
}
