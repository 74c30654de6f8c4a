namespace Zererizoz.Client;

// The device's store and the offerwall.
public partial class ConfigStore
{
    /// <summary>The device's store as servers and price lists number it.</summary>
    public int GetStoreType() => PlatformID switch
    {
        EnPlatformID.ANDROID => 1,
        EnPlatformID.IOS => 2,
        EnPlatformID.ONESTORE => 3,
        EnPlatformID.TW_MYCARD => 4,
        _ => 5,
    };

    public bool UseOfferwall() => !string.IsNullOrEmpty(SystemSettingList.GetValueOrDefault("offerwall_aos"));
}
