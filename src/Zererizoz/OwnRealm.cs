using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz;

/// <summary>All servers in the game's own process, so that playing needs nothing else.</summary>
sealed class OwnRealm : IDisposable
{
    readonly Realm realm;

    public OwnRealm(App app)
    {
        realm = new(new()
        {
            SaveFile = Path.Combine(app.DataFolder, "realm.json"),
            BundleFolder = BuiltContent.Bundles,
            TextFiles = [BuiltContent.Texts],
            WebPort = 0, // for the player's browser; the game itself needs no door
            Log = Engine.Log.Info,
        });
        app.Part<ConnectionSettings>().Link = new() { Network = realm.Options.Network };
        app.Web.Serve(realm.Web.Address, Answer);
        // The realm answers when the game has finished its frame.
        app.Each(Phase.Draw, realm.Service);
    }

    public string GateAddress => realm.Web.GateAddress;

    void Answer(WebCall call)
    {
        var answer = realm.Handle(call.Url, call.IsPost ? call.Body : null);
        call.Answer(answer.Data, answer.Status);
    }

    public void Dispose() => realm.Dispose();
}
