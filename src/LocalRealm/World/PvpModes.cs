namespace Zererizoz.LocalRealm;

/// <summary>Whom a hero is willing to attack. He begins in peace.</summary>
[Saved("PvpChoice")]
public sealed class PvpChoice
{
    public int ModeId { get; set; }
}

/// <summary>Keeps the PvP mode that a player has chosen.</summary>
sealed class PvpModes : Feature
{
    const int NoSuchMode = 101;

    public override void Add(RealtimeCommands commands) => commands.Play<SetPvpModeCommandBody, SetPvpModeResponseBody>(Choose);

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.pvpModeId = player.Hero.Of<PvpChoice>().ModeId;

    Reply<SetPvpModeResponseBody> Choose(Player player, SetPvpModeCommandBody command)
    {
        if (!Tables.pvpModes.Any(mode => mode.pvpModeId == command.pvpModeId)) return NoSuchMode;
        player.Hero.Of<PvpChoice>().ModeId = command.pvpModeId;
        return new SetPvpModeResponseBody();
    }
}
