/*
 * Asks for the banners in one language and keeps what Banners.Begun returns for the reply in
 * Config.StoreBannersList, replacing the earlier list.
 */
namespace Zererizoz.Client;

/// <summary>Asks for the luxury shop's banners.</summary>
public sealed class StoreBannersInfoGSCommand() : GameServerCommand<StoreBannersInfoGSResponse>("StoreBanners")
{
    public int LanguageId;
}

public sealed class StoreBannersInfoGSResponse : CommandResponse
{
    public Banners[] StoreBanners;

    protected override void HandleBody() => Config.StoreBannersList = Banners.Begun(StoreBanners);
}
