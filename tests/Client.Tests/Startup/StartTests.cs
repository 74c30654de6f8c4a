using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>The road from the first frame to a hero in play, as a new player and as one who comes back.</summary>
public sealed class StartTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("start").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    static Realm Open(bool fromOutside = false) => new(new()
    {
        BundleFolder = BuiltContent.Bundles, Languages = [Language.English], TextFiles = [BuiltContent.Texts],
        Network = fromOutside ? new TcpNetwork() : new MemoryNetwork(), WebPort = fromOutside ? 0 : null,
    });

    static void EnterWorld(StartedGame game, int heroId)
    {
        game.Until(() => SceneObject.Any<StartedGame.Place>() is { Entry: not null });
        Assert.Equal(heroId, SceneObject.Any<StartedGame.Place>().Entry.myAccountHero.accountHeroId);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_player_gets_a_hero_and_finds_him_again(bool fromOutside)
    {
        using var realm = Open(fromOutside);
        int heroId;
        using (var game = new StartedGame(realm, folder))
        {
            game.ComeToLobby();
            game.EnterServer();
            Assert.Equal(IntroScreen.HeroCreation, game.View.Front);
            game.CreateHero("Mirabel");
            game.Until(() => Running.Config.CharacterList.Count > 0);
            EnterWorld(game, heroId = Running.Config.SelectedPlayCharacter.CharacterAccountId);
        }
        using (var game = new StartedGame(realm, folder))
        {
            game.Until(IntroScreen.Lobby);
            game.EnterServer();
            Assert.True(game.App.Time.Now < 5, $"{game.App.Time.Now} s to the heroes");
            Assert.DoesNotContain(game.Asked, name => name is "ClientTextMetaDatas" or "GameMetaDatas" or "CreateGuestUser");
            var hero = Assert.Single(Running.Config.CharacterList);
            Assert.Equal((heroId, "Mirabel", 5), (hero.CharacterAccountId, hero.Name, hero.EquippedHeroGearList.Count));
            game.Press("CharacterSelect/GameStartButton");
            game.Press("CharacterSelect/GameStartButton");
            EnterWorld(game, heroId);
            Assert.True(fromOutside || game.Asked.Count(name => name == "AccountHeroPacketInfo") == 1);
        }
    }

    [Fact]
    public void A_player_back_from_play_changes_heroes_and_looks_for_another_server()
    {
        using var realm = Open();
        using var game = new StartedGame(realm, folder);
        game.ComeToLobby();
        game.EnterServer();
        game.CreateHero("Mirabel");
        game.Until(() => SceneObject.Any<StartedGame.Place>() is { Entry: not null });

        Running.Config.isTransform_CharacterSelect = true;
        game.App.Scenes.Load(0);
        game.Until(IntroScreen.Heroes);
        Assert.Null(SceneObject.Any<LobbyPanel>());

        game.Press("CharacterSelect/RightPanel/Slot/Empty2");
        game.CreateHero("mirabel");
        game.Until(IntroScreen.Message);
        Assert.Contains(Running.Config.Dic["A01_TXT_032"], SceneObject.Named("Canvas/MessageLog/Popup/Text").Get<Text>().Content);
        game.Errors.Clear();
        game.Press("MessageLog/Popup/ButtonConfirm");
        game.Press("CharacterCreate/BackButton");
        Assert.Equal(IntroScreen.Heroes, game.View.Front);

        game.Press("CharacterSelect/RightPanel/Character/Character1/DeleteButton");
        game.Write("CharacterSelect/DeletePanel/Popup/InputField", "delete");
        game.Press("CharacterSelect/DeletePanel/Popup/ButtonConfirm");
        Assert.Equal(IntroScreen.Message, game.View.Front);
        game.Press("MessageLog/Popup/ButtonConfirm");
        game.Write("CharacterSelect/DeletePanel/Popup/InputField", "DELETE");
        game.Press("CharacterSelect/DeletePanel/Popup/ButtonConfirm");
        game.Until(IntroScreen.HeroCreation);
        Assert.Empty(Running.Config.CharacterList);

        game.Press("CharacterCreate/BackButton");
        Assert.Equal(IntroScreen.Lobby, game.View.Front);
        game.Press("MainLobby/Server/Button");
        game.Until(IntroScreen.Servers);
        game.Frame(180);
        Assert.Empty(game.Errors);
        Assert.Null(game.Question);
    }
}
