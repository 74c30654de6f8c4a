namespace Zererizoz.LocalRealm;

/// <summary>The points that tokens, medals and purchases have brought a hero.</summary>
[Saved("TokenPoints")]
sealed class TokenPoints
{
    public int Vip { get; set; }
    public int Guild { get; set; }
}

/// <summary>VIP tokens and guild medals.</summary>
sealed class Tokens : Feature
{
    const int NotNow = 101;

    /// <summary>Types of items.</summary>
    const int GuildMedal = 43, VipToken = 76;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<UseVipPointTokenCommandBody, UseVipPointTokenResponseBody>(RaiseVip);
        commands.Play<UseGuildPointCommandBody, UseGuildPointResponseBody>(RaiseGuild);
    }

    Reply<UseVipPointTokenResponseBody> RaiseVip(Player player, UseVipPointTokenCommandBody command)
    {
        if (Realm.Use(player.Hero, command, VipToken) is not { } token) return NotNow;
        int points = Realm.RaiseVip(player.Hero, token.value1 * command.count);
        return new UseVipPointTokenResponseBody { date = Today, vipPoint = points, vipLevel = player.Hero.Self.vipLevel };
    }

    Reply<UseGuildPointResponseBody> RaiseGuild(Player player, UseGuildPointCommandBody command)
    {
        if (player.Hero.Guild == null || Realm.Use(player.Hero, command, GuildMedal) is not { } medal) return NotNow;
        int points = player.Hero.Of<TokenPoints>().Guild += medal.value1 * command.count;
        return new UseGuildPointResponseBody { date = Today, guildPoint = points };
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.vipPoint = player.Hero.Of<TokenPoints>().Vip;
}
