using System.Security.Cryptography;

namespace Zererizoz.LocalRealm;

[Saved("Coupons")]
sealed class CouponBook
{
    /// <summary>By the ids of promotions.</summary>
    public Dictionary<int, string> Numbers { get; init; } = [];

    public List<int> Redeemed { get; init; } = [];
}

/// <summary>Each hero gets one number for a promotion, which only he can redeem. The banner on entry tells of the events.</summary>
sealed class Coupons : Festivity
{
    const int NoSuchCoupon = 101, NoSuchPromotion = 102, Used = 104;
    const string Banner = "web_festival";

    /// <summary>Whoever asks for the banners doesn't say who he is. But he has just asked for all about his hero, who is one of these.</summary>
    readonly Dictionary<Hero, double> entering = [];

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot) => entering[hero] = Realm.World.Now;

    /// <summary>It must suit all who may be asking.</summary>
    bool ShowsBanner()
    {
        const double ago = 10;
        foreach (var (hero, at) in entering)
            if (Realm.World.Now > at + ago) entering.Remove(hero);
        return entering.Count > 0 && entering.Keys.All(Realm.PromotesTo);
    }

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<CouponInfoCommandBody, CouponInfoResponseBody>(Issue);
        commands.Play<CouponUseCommandBody, CouponUseResponseBody>(Redeem);
    }

    public override void Add(WebServers web) => web.Game.Add("Banners", command => new
    {
        banners = ShowsBanner() ? [Describe(command.Number("languageId"))] : Array.Empty<object>(),
    });

    object Describe(int languageId) => new
    {
        bannerId = $"festival-{Realm.Now:yyyy-MM}", startTime = Season.Always.From, endTime = Season.Always.To, sortNo = 1, maxRepetitionCount = 3,
        dailyRepetitionCount = 1, imageUrl = Realm.Web.AddressOf(Banner, languageId),
    };

    Reply<CouponInfoResponseBody> Issue(Player player, CouponInfoCommandBody command)
    {
        var (book, id) = (player.Hero.Of<CouponBook>(), command.promotionId);
        if (!Array.Exists(Tables.promotions, row => row.promotionId == id)) return NoSuchPromotion;
        book.Numbers.TryAdd(id, RandomNumberGenerator.GetString("ABCDEFGHJKLMNPQRSTUVWXYZ23456789", 12));
        return new CouponInfoResponseBody { couponId = book.Numbers[id], status = book.Redeemed.Contains(id) ? 1 : 0 };
    }

    Reply<CouponUseResponseBody> Redeem(Player player, CouponUseCommandBody command)
    {
        var book = player.Hero.Of<CouponBook>();
        var (id, number) = book.Numbers.FirstOrDefault(pair => pair.Value.Equals(command.couponId?.Trim(), StringComparison.OrdinalIgnoreCase));
        if (number == null) return NoSuchCoupon;
        if (book.Redeemed.Contains(id)) return Used;
        book.Redeemed.Add(id);
        Post(player.Hero, "COUPON", [new(Items.GearTicket, 3), new(Items.PetTicket, 3)], boundDia: 100);
        return new CouponUseResponseBody();
    }
}
