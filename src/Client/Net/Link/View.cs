namespace Zererizoz.Client;

/// <summary>Stands in every scene that talks to the game server and makes its controller when it wakes.</summary>
public class View : Behaviour
{
    public ViewController Controller { get; protected set; }

    protected override void Wake() => Controller = new(this);

    /// <summary>Told when the link is lost or doesn't come about.</summary>
    /// <param name="status">the name of the link's last status.</param>
    public void Disconnected(string status)
    {
        if (!string.IsNullOrEmpty(status)) Log.Info(status);
        if (Ui != null) Ui.Reconnection.ReStatrt(status);
        else if (App.Scenes.Active.Name == "Intro") ReStatrt();
    }

    /// <summary>The start scene's view asks the player here whether to begin anew.</summary>
    protected virtual void ReStatrt() { }
}
