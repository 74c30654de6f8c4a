using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>The game's own web commands, which are strict about each key and its kind, asked of the realm.</summary>
public sealed class ClientCommandsTests : IDisposable
{
    readonly App app = new();
    readonly Realm realm = new(new() { Time = new FrameClock(), Warn = Assert.Fail });

    public ClientCommandsTests()
    {
        app.Web.Serve(realm.Web.Address, call =>
        {
            var answer = realm.Handle(call.Url, call.IsPost ? call.Body : null);
            call.Answer(answer.Data, answer.Status);
        });
        (Running.Config.AuthServerApiUrl, Running.Config.GameServerApiUrl) = (realm.Web.AuthAddress, realm.Web.GameAddress);
        Running.Config.FN_CLIENT_TEXTS = Path.Combine(app.DataFolder, "texts");
        Running.Config.FN_GAME_DATA = Path.Combine(app.DataFolder, "data");
    }

    public void Dispose()
    {
        app.Dispose();
        realm.Dispose();
    }

    /// <summary>Runs a command to its end, which must be good.</summary>
    T Ask<T>(T command) where T : JsonCommand
    {
        command.Run();
        for (int i = 0; i < 10 && !command.IsDone; i++) app.Frame(1 / 60f);
        Assert.True(command.IsAllOK, command.Trace());
        return command;
    }

    [Fact]
    public void The_game_understands_every_reply()
    {
        Ask(new SystemSettingsASCommand());
        Ask(new TrackingLocationsASCommand());
        Ask(new IpInfoASCommand());
        Assert.True(Ask(new IpCheckASCommand()).Response.Enabled);
        Ask(new ClientTextsASCommand { LanguageId = Language.Korean });
        Ask(new GameAssetBundlesASCommand());
        Ask(new NoticesASCommand());
        Ask(new FreeChargesASCommand());
        Ask(new ImageResourcesASCommand());
        Ask(new GameServersASCommand());
        Ask(new GameServerInfoASCommand());

        var guest = Ask(new CreateGuestUserASCommand()).Response;
        Assert.Equal(AccountKind.Guest, Ask(new LoginASCommand { UserId = guest.UserId, UserSecret = guest.UserSecret }).Response.UserType);
        Ask(new CreateAppleUserASCommand { AppleUserId = "an apple" });
        Ask(new CreateFacebookUserASCommand { FacebookAppId = "the game", FacebookUserId = "a face" });
        Ask(new CreateRirarovevUserASCommand { RirarovevUserId = "a friend", RirarovevPrivateKey = "secret" });
        var known = Ask(new CreateGoogleUserASCommand { GoogleUserId = "a searcher" }).Response;
        Assert.Equal(known.UserId, Ask(new CreateGoogleUserASCommand { GoogleUserId = "a searcher" }).Response.UserId);
        var login = Ask(new LoginASCommand { UserId = known.UserId, UserSecret = known.UserSecret }).Response;
        Ask(new LinkFacebookAccountASCommand { FacebookAppId = "the game", FacebookUserId = "another face", UserAccessToken = login.AccessToken });

        Ask(new LoginGSCommand { UserAccessToken = login.AccessToken, VirtualGameServerId = 1 });
        string token = Running.Config.AccessToken;
        Assert.NotEmpty(Ask(new GameDataGSCommand { GameAccessToken = token }).Response.GameData.continents);
        var hero = Ask(new CreateAccountHeroGSCommand { GameAccessToken = token, CharacterId = 3, FaceId = 2, Name = "Mirabel" }).Response.AccountHero;
        Ask(new BannersInfoGSCommand());
        Ask(new DeleteAccountHeroGSCommand { GameAccessToken = token, CharacterAccountId = hero.AccountHeroId });
    }
}
