global using NSJsonDataUtil = Zererizoz.Client.JsonDataUtil;

namespace Zererizoz.Client;

/// <summary>The publisher's kit. It knows whether the game has a device's SDK to speak to.</summary>
public sealed class PKOmbrik
{
    bool isOn = true;

    public static PKOmbrik instance => App.Current.Part<PKOmbrik>();

    /// <summary>Without an SDK it stays false.</summary>
    public bool isNativeBuild { get => isOn && App.Current.Part<ConnectionSettings>().DeviceSdk != null; set => isOn = value; }

    // --- Called by name only ---

    public void Init() => LoadConfig();
    public void LoadConfig() => isOn = true;
}

// --- Called by name only ---

public static class NSUtil
{
    public static T CreateComponent<T>(string sName = null) where T : Behaviour, new() => Util.CreateComponent<T>(sName);
    public static string ToString(Exception ex) => Util.ToString(ex);
}
