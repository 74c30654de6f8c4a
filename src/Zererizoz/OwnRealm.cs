using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz;

/// <summary>All servers in the game's own process, so that playing needs nothing else.</summary>
sealed class OwnRealm : IDisposable
{
    public OwnRealm(App app)
    {
        var time = new GameTime(app.Time, app.Calendar);
        var connection = app.Part<ConnectionSettings>();
        Realm = new(OptionsFor(app.DataFolder, connection.AuthPassphrase) with
        {
            WebPort = 0, // for the player's browser; the game itself needs no door
            PlayersLanguage = () => Running.Config.LanguageId,
            Log = Engine.Log.Info,
            Warn = Engine.Log.Error,
            Time = time,
            Seed = app.Chance.Next(),
        });
        connection.Link = new() { Network = Realm.Options.Network, Time = time };
        app.Web.Serve(Realm.Web.Address, Answer);
        // The realm answers when the game has finished its frame.
        app.Each(Phase.Draw, () =>
        {
            time.FollowCalendar();
            Realm.Service();
        });
    }

    public Realm Realm { get; }
    public string GateAddress => Realm.Web.GateAddress;

    /// <summary>The game's content, and the heroes of a data folder.</summary>
    public static RealmOptions OptionsFor(string dataFolder, string passphrase) => new()
    {
        Promotes = true,
        SaveFile = Path.Combine(dataFolder, ServerFolder.Save),
        BundleFolder = BuiltContent.Bundles,
        PictureFolder = BuiltContent.Pictures,
        TextFiles = [BuiltContent.Texts],
        AuthPassphrase = passphrase,
    };

    void Answer(WebCall call)
    {
        var answer = Realm.Handle(call.Url, call.IsPost ? call.Body : null);
        call.Answer(answer.Data, answer.Status);
    }

    public void Dispose() => Realm.Dispose();
}
