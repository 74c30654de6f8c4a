namespace Zererizoz.Protocol;

/// <summary>Which list a product for real money belongs to. Each list numbers its own.</summary>
public static class ProductKind
{
    public const int Product = 1, Package = 2, Flash = 3, Pass = 4, PremiumPackage = 5;
}

/// <summary>The time after which a package can be had again.</summary>
public enum PackagePeriod { Day = 1, Week = 2, Month = 3 }

/// <summary>What a package of the store is paid with.</summary>
public static class PackagePayment
{
    public const int ForRealMoney = 1, ForGameMoney = 2;
}
