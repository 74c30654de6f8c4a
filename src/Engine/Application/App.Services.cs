namespace Zererizoz.Engine;

public sealed partial class App
{
    readonly string dataFolder, deviceFolder;
    readonly bool hasTemporaryFolder;
    Preferences preferences;
    ProtectedStore protectedStore;

    /// <summary>Where the game keeps its files.</summary>
    public string DataFolder => Directory.CreateDirectory(dataFolder).FullName;

    public Preferences Preferences => preferences ??= new(SettingsIn(dataFolder), deviceFolder == dataFolder ? null : new(SettingsIn(deviceFolder)));

    static string SettingsIn(string folder) => Path.Combine(folder, "settings.json");

    /// <summary>For credentials.</summary>
    public ProtectedStore ProtectedStore => protectedStore ??= new(Path.Combine(dataFolder, SignInFile));

    public const string SignInFile = "sign-in";

    public Web Web { get; }
    public AssetKinds AssetKinds { get; } = new();
    public Bundles Bundles { get; }

    /// <summary>The resources that come with the game; their names are paths.</summary>
    public Bundle Resources { get; set; }

    /// <summary>Opens a web address in the player's browser.</summary>
    public void OpenAddress(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https" or "mailto"))
            Log.Error($"'{url}' is no address for a browser");
        else if (AddressOpened == null) Log.Info($"There is no browser for {url}");
        else AddressOpened(url);
    }

    /// <summary>The window hears it and starts the browser.</summary>
    public event Action<string> AddressOpened;

    void EndServices()
    {
        Web.AbortAll();
        Bundles.CloseAll();
        preferences?.Save();
        if (hasTemporaryFolder && Directory.Exists(dataFolder)) Directory.Delete(dataFolder, recursive: true);
    }
}
