namespace Zererizoz.Client;

// The points that the hero spends on the four base stats.
public partial class GameUIController
{
    public void SendSetStat(int nStrength, int nAgility, int nStemian, int nIntelligence)
    {
        Log.Info("SetStat");
        SendForStrength(new SetStatCommandBody
        {
            strengthToAdd = nStrength, agilityToAdd = nAgility, staminaToAdd = nStemian, intelligenceToAdd = nIntelligence,
        });
    }

    public void SendInitStat()
    {
        Log.Info("SendInit");
        SendForStrength(new InitStatCommandBody());
    }

    /// <param name="nDia">the hero's diamonds, or -1 when it cost none.</param>
    public void UpdateCharacterStats(int nStrength, int nAgility, int nStemina, int nIntelligence, int nRemainStat, int nDia)
    {
        (Hero.StatStrength, Hero.StatAgility, Hero.StatStamina, Hero.StatIntelligence) = (nStrength, nAgility, nStemina, nIntelligence);
        Hero.StatPoint = nRemainStat;
        if (nDia >= 0) Hero.SetDia(nDia);
        _view.UpdateStats();
    }

    /// <summary>Lets the server spend new points, or leaves them to the player.</summary>
    public void SendSetStatAutoDistribution(bool bAuto)
    {
        Log.Info("SetStatAutoDistribution");
        SendForStrength(new SetStatAutoDistributionCommandBody { statAutoDistribution = bAuto });
    }

    /// <summary>Refused, the hero's switch stays as it was, and the window shows it again.</summary>
    public void UpdateStatAutoDistribution(SetStatAutoDistributionResponseBody body, int returnCode)
    {
        if (returnCode == 0)
            Hero.StatAutoDistribution = Request<SetStatAutoDistributionCommandBody>().statAutoDistribution;
        _view.UpdateStatAutoDistribution();
    }
}
