namespace Zererizoz.Client;

// How requests go out, how their replies find back, and the texts that tell of them.
public partial class GameUIController
{
    /// <summary>The scenes send on channel 0.</summary>
    const byte Channel = 1;

    /// <summary>Lets the scene's controller hear everything that the interface needs. Each play scene begins with it.</summary>
    public void RegisterHandlers(ViewController controller) => controller.AddHandlers(this);

    /// <param name="kept">what the reply will need, if that doesn't stand in the command.</param>
    /// <param name="isOnce">as <see cref="SendOnce"/> sends it.</param>
    public void SendGenericCommand(CommandBody body, object kept = null, bool isOnce = false)
    {
        if (Config.ListSendedCommands.Add(body, kept, isOnce: isOnce))
            PeerEngine.Instance.SendOp(Envelope.Command(body.Name, body) with { Channel = Channel });
    }

    /// <summary>For what can be had once, such as the step of a list: it isn't asked for again before the answer, whatever was asked for in between.</summary>
    void SendOnce(CommandBody command, object kept = null) => SendGenericCommand(command, kept, isOnce: true);

    public void SendGenericEvent(CEBClientEventBody body) => PeerEngine.Instance.SendOp(Envelope.ClientEvent(body.Name, body) with { Channel = Channel });

    /// <summary>
    /// The command that the reply being handled belongs to, whatever was asked since, or what was kept with it. It names the
    /// slots and the gear that the reply doesn't.
    /// </summary>
    internal static TRequest Request<TRequest>() where TRequest : class =>
        Config.ListSendedCommands.Answered as TRequest ?? throw new InvalidOperationException($"nobody asked for it: {typeof(TRequest).Name}");

    /// <summary>A centred text, mostly a refusal.</summary>
    public void DisplayToastMessage(string text)
    {
        Log.Info(text);
        Ui.OnDisplayMessage(text);
    }

    /// <summary>For requests after which the player is told how much stronger the hero has become.</summary>
    void SendForStrength(CommandBody command, object kept = null)
    {
        Ui.SaveCurrentBattlePower();
        SendGenericCommand(command, kept);
    }

    /// <summary>The text of a key with its values.</summary>
    void Toast(string key, params object[] values) => DisplayToastMessage(Say(key, values));

    /// <summary>Play begins: brings what is computed of the hero up to date, and the HUD.</summary>
    public void InitializeCharacterInfo()
    {
        Hero.UpdateBattlePower();
        Ui.UpdateSetBuff(isFirst: true);
        Ui.HeroCorner.SetVIPLevel();
        Ui.HeroCorner.SetLevel();
        Ui.HeroCorner.SetCharacterName();
        Ui.HeroCorner.SetCharacterImage();
        Ui.HeroCorner.SetHP();
        Ui.HeroCorner.SetFP();
        Ui.HeroCorner.SetExperience();
        Ui.HeroCorner.SetBattlePower();
        Ui.HeroCorner.SetPartyMemberCount();
    }
}
