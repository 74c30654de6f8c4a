namespace Zererizoz.Client;

/// <summary>A master may call for members in the chat, but only so often.</summary>
public sealed class PartyAdvertising
{
    /// <summary>Null while the hero may advertise.</summary>
    public Routine ButtonTimer { get; private set; }

    static TimeSpan UntilNextAdvertisement =>
        Hero.PartyDungeonAdvertiseTime.AddSeconds(Config.GameConfig.PartyDungeonAdInterval) - ServerNow;

    public void SendPartyDungeonAdvertise()
    {
        if (UntilNextAdvertisement > TimeSpan.Zero)
        {
            Ui.Tell("A07_TXT_911");
            return;
        }
        Requests.SendPartyDungeonAdvertise();
        Ui.TellDungeons(window => window.SetPartyDungeonAdvertiseButtonActivation(false));
    }

    public void UpdatePartyDungeonAdvertise()
    {
        StopAdvertiseTimer();
        ButtonTimer = Ui.Run(WaitForNextAdvertisement);
        Ui.Tell("A07_TXT_140");
    }

    /// <summary>The server doesn't say why.</summary>
    public void RefusePartyDungeonAdvertise()
    {
        Ui.Tell("A22_TXT_039");
        Ui.TellDungeons(window => window.SetPartyDungeonAdvertiseButtonActivation(true));
    }

    IEnumerator<Wait> WaitForNextAdvertisement()
    {
        yield return Wait.Seconds((float)UntilNextAdvertisement.TotalSeconds);
        ButtonTimer = null;
        Ui.TellDungeons(window => window.SetPartyDungeonAdvertiseButtonActivation(true));
    }

    public void StopAdvertiseTimer()
    {
        Ui.Stop(ButtonTimer);
        ButtonTimer = null;
    }
}
