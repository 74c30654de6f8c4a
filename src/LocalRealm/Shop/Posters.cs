namespace Zererizoz.LocalRealm;

/// <summary>The pictures that the luxury shop advertises with: its banners, and two services for free diamonds, which pay nothing here.</summary>
sealed class Posters : Feature
{
    static readonly string[] Banners = ["web_first_charge", "web_packages", "web_vip"];

    public override void Add(WebServers web)
    {
        web.Game.Add("StoreBanners", command => new { storeBanners = StoreBanners(command.Number("languageId")) });
        web.Auth.Add("FreeCharges", command => new { freeCharges = FreeCharges(command.Number("languageId")) });
    }

    IEnumerable<object> StoreBanners(int languageId) => Banners.Select((name, i) => new
    {
        bannerId = name, startTime = Season.Always.From, endTime = Season.Always.To, sortNo = i + 1, maxRepetitionCount = 0, dailyRepetitionCount = 0,
        imageUrl = Realm.Web.AddressOf(name, languageId),
    });

    IEnumerable<object> FreeCharges(int languageId) =>
        from id in Enumerable.Range(1, 2)
        select new { serviceId = id, nameKey = $"SHOP_FREE_{id}", imageUrl = Realm.Web.AddressOf($"web_free_{id}", languageId) };
}
