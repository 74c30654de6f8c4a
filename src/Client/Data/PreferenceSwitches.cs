namespace Zererizoz.Client;

/// <summary>Most preferences are switches, stored as 1 for on and 0 for off.</summary>
public static class PreferenceSwitches
{
    public static bool IsOn(this Preferences preferences, string name) => preferences.GetInt(name) == 1;

    public static void Switch(this Preferences preferences, string name, bool isOn) => preferences.Set(name, isOn ? 1 : 0);

    /// <summary>Stores a value unless the player has one already.</summary>
    public static void SetDefault(this Preferences preferences, string name, int value)
    {
        if (!preferences.Has(name)) preferences.Set(name, value);
    }
}
