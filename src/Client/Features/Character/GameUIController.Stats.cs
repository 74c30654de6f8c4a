namespace Zererizoz.Client;

// The points that the hero spends on the four base stats.
public partial class GameUIController
{
    public void SendSetStat(int strength, int agility, int stamina, int intelligence)
    {
        Log.Info("SetStat");
        SendForStrength(new SetStatCommandBody
        {
            strengthToAdd = strength, agilityToAdd = agility, staminaToAdd = stamina, intelligenceToAdd = intelligence,
        });
    }

    public void SendInitStat()
    {
        Log.Info("SendInit");
        SendForStrength(new InitStatCommandBody());
    }

    /// <param name="dia">the hero's diamonds, or -1 when it cost none.</param>
    public void UpdateCharacterStats(int strength, int agility, int stamina, int intelligence, int statPoint, int dia)
    {
        (Hero.StatStrength, Hero.StatAgility, Hero.StatStamina, Hero.StatIntelligence) = (strength, agility, stamina, intelligence);
        Hero.StatPoint = statPoint;
        if (dia >= 0) Hero.SetDia(dia);
        Ui.UpdateStats();
    }

    /// <summary>Lets the server spend new points, or leaves them to the player.</summary>
    public void SendSetStatAutoDistribution(bool isAutomatic)
    {
        Log.Info("SetStatAutoDistribution");
        SendForStrength(new SetStatAutoDistributionCommandBody { statAutoDistribution = isAutomatic });
    }

    /// <summary>Refused, the hero's switch stays as it was, and the window shows it again.</summary>
    public void UpdateStatAutoDistribution(SetStatAutoDistributionResponseBody body, int returnCode)
    {
        if (returnCode == 0)
            Hero.StatAutoDistribution = Request<SetStatAutoDistributionCommandBody>().statAutoDistribution;
        if (!Config.ListSendedCommands.IsAskedAnew) Ui.UpdateStatAutoDistribution();
    }
}
