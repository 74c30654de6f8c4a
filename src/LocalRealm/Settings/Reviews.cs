namespace Zererizoz.LocalRealm;

[Saved("Opinion")]
sealed class Opinion
{
    /// <summary>From 1 to 5; 0 until the player has said it.</summary>
    public int Satisfaction { get; set; }
}

/// <summary>A player who has come far enough says once how he likes the game.</summary>
sealed class Reviews : Feature
{
    const int Answered = 101, TooEarly = 102;

    public override void Add(RealtimeCommands commands) => commands.Play<ReviewRegisterCommandBody, ReviewRegisterResponseBody>(Register);

    Reply<ReviewRegisterResponseBody> Register(Player player, ReviewRegisterCommandBody command)
    {
        var opinion = player.Hero.Of<Opinion>();
        if (command.satisfaction is < 1 or > 5) return Refused;
        if (opinion.Satisfaction != 0) return Answered;
        if (player.Hero.TotalLevel < Rules.reviewTargetLevel) return TooEarly;
        opinion.Satisfaction = command.satisfaction;
        return new ReviewRegisterResponseBody();
    }
}
