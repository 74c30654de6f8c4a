using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>The points that tokens and medals have brought a hero.</summary>
[Saved("TokenPoints")]
sealed class TokenPoints
{
    public int Vip { get; set; }
    public int Guild { get; set; }
}

/// <summary>VIP tokens, guild medals, and coupons, of which the realm has given out none.</summary>
sealed class Tokens : Feature
{
    const int NotNow = 101, NoSuchCoupon = 101;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<UseVipPointTokenCommandBody, UseVipPointTokenResponseBody>(RaiseVip);
        commands.Play<UseGuildPointCommandBody, UseGuildPointResponseBody>(RaiseGuild);
        commands.Play<CouponUseCommandBody, CouponUseResponseBody>((_, _) => NoSuchCoupon);
    }

    Reply<UseVipPointTokenResponseBody> RaiseVip(Player player, UseVipPointTokenCommandBody command)
    {
        if (Realm.Use(player.Hero, command, 76) is not { } token) return NotNow;
        var self = player.Hero.Self;
        int points = player.Hero.Of<TokenPoints>().Vip += token.value1 * command.count;
        int earned = Realm.Data.Tables.vipLevels.LastOrDefault(row => row.requiredTotalVipPoint <= points)?.vipLevel ?? 0;
        self.vipLevel = Math.Max(self.vipLevel, earned);
        return new UseVipPointTokenResponseBody { date = Realm.Now.Date, vipPoint = points, vipLevel = self.vipLevel };
    }

    Reply<UseGuildPointResponseBody> RaiseGuild(Player player, UseGuildPointCommandBody command)
    {
        if (player.Hero.Guild == null || Realm.Use(player.Hero, command, 43) is not { } medal) return NotNow;
        int points = player.Hero.Of<TokenPoints>().Guild += medal.value1 * command.count;
        return new UseGuildPointResponseBody { date = Realm.Now.Date, guildPoint = points };
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.vipPoint = player.Hero.Of<TokenPoints>().Vip;
}
