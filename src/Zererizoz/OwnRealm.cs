using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz;

/// <summary>All servers in the game's own process, so that playing needs nothing else.</summary>
sealed class OwnRealm : IDisposable
{
    /// <summary>Passes with the game's frames, so that the realm keeps up with a game that a script hurries.</summary>
    sealed class GameTime(Clocks clocks) : TimeProvider
    {
        readonly DateTimeOffset start = DateTimeOffset.UtcNow - clocks.SinceStart;

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;
        public override long GetTimestamp() => clocks.SinceStart.Ticks;
        public override DateTimeOffset GetUtcNow() => start + clocks.SinceStart;
    }

    readonly Realm realm;

    public OwnRealm(App app)
    {
        var time = new GameTime(app.Time);
        var connection = app.Part<ConnectionSettings>();
        realm = new(OptionsFor(app.DataFolder, connection.AuthPassphrase) with
        {
            WebPort = 0, // for the player's browser; the game itself needs no door
            Log = Engine.Log.Info,
            Time = time,
        });
        connection.Link = new() { Network = realm.Options.Network, Time = time };
        app.Web.Serve(realm.Web.Address, Answer);
        // The realm answers when the game has finished its frame.
        app.Each(Phase.Draw, realm.Service);
    }

    public string GateAddress => realm.Web.GateAddress;

    /// <summary>The game's content, and the heroes of a data folder.</summary>
    public static RealmOptions OptionsFor(string dataFolder, string passphrase) => new()
    {
        SaveFile = Path.Combine(dataFolder, "realm.json"),
        BundleFolder = BuiltContent.Bundles,
        TextFiles = [BuiltContent.Texts],
        AuthPassphrase = passphrase,
    };

    void Answer(WebCall call)
    {
        var answer = realm.Handle(call.Url, call.IsPost ? call.Body : null);
        call.Answer(answer.Data, answer.Status);
    }

    public void Dispose() => realm.Dispose();
}
