using Zererizoz.Client;
using Zererizoz.LocalRealm;

namespace Zererizoz.WindowTests;

/// <summary>A player's ways from the start of the program into play.</summary>
static class StartScreens
{
    /// <param name="look">is told the name of each screen on the way.</param>
    /// <param name="prepare">changes the hero as the realm keeps him, before he enters.</param>
    /// <param name="name">writes the hero's name and creates him, if that isn't to go the usual way.</param>
    public static void BeginAsNewPlayer(this Sitting player, Action<string> look, string language = "English", int serverId = GameServers.ForBeginners,
        Action<Hero> prepare = null, Action name = null, int classId = HeroClass.Mercenary)
    {
        const string Languages = "Canvas/LanguageSelectBackground/LanguageSelect", Terms = "Canvas/Agreement/Background";
        player.Tap($"{Languages}/ImageBackground/Viewport/Content/{language}");
        look("language");
        player.Tap($"{Languages}/ImageConfirm/ImageButtonOk");
        See("MovieCanvas/Scene1", "story", after: 2.5f);
        player.Tap("MovieCanvas/Screen/Skip");
        player.Tap($"{Terms}/Panel/Agreement1/Toggle");
        player.Tap($"{Terms}/Panel/Agreement2/Toggle");
        look("terms");
        player.Tap($"{Terms}/Button");
        See("Canvas/Login", "sign-in");
        player.Tap("Canvas/Login/Group/ButtonGuest");
        See("Canvas/MainLoding", "downloads");
        See("Canvas/MainLobby", "lobby", after: 3);
        player.Tap("Canvas/MainLobby/Server/Button");
        See("Canvas/Server", "servers");
        player.Tap($"Canvas/Server/Background/ServerList/Content/ServerItem:{serverId}/Button");
        player.Tap("Canvas/MainLobby/GameStart");
        player.Tap($"Canvas/CharacterCreate/LeftPanel/Character/Character{classId}");
        player.Tap("Canvas/CharacterCreate/TextNickname");
        if (name == null) player.Type("Mirabel");
        See("Canvas/CharacterCreate", "new-hero", after: 2);
        player.Realm.Accounts.Created += prepare;
        if (name == null) player.Tap("Canvas/CharacterCreate/CreateButton");
        else name();
        player.UntilInPlay();

        void See(string path, string name, float after = 1)
        {
            player.Until(path, seconds: 200); // a far server takes its time for the downloads
            player.Wait(after);
            look(name);
        }
    }

    public static bool IsInPlay => GameUI.Inst is { IsSceneChanging: false, IsMovable: true } && InGameController.Inst?.FindPlayer() != null;

    public static void UntilInPlay(this Sitting player) => player.Until("the hero in his place", () => IsInPlay);
}
