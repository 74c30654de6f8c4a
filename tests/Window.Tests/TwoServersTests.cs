/*
 * Plays the built program in a process of its own, driven by written steps, first at home, then
 * against a realm that this test serves, and then once more with each. All four runs share one
 * data folder, which is where the two servers' texts and data could get mixed up. Elsewhere
 * rewords that realm's replies and notes which commands were asked, while Play starts the program
 * and serves the realm until it ends. The first run at home has to come first, since the version
 * numbers and the kept files are read from what it leaves behind.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;
using Zererizoz.Client;
using Zererizoz.Client.Tests;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.WindowTests;

/// <summary>The real program, whose player has a hero at home and another one at a server elsewhere, and plays with both in turns.</summary>
public sealed class TwoServersTests : IDisposable
{
    /// <summary>
    /// NewPlayer goes through film, agreement, guest login, choice of server and hero creation.
    /// Return has none of these steps and so passes only if the folder still holds the login and
    /// the hero of that server.
    /// </summary>
    const string NewPlayer = """
        until MovieCanvas/Scene1
        press MovieCanvas/Screen/Skip
        until Canvas/Agreement
        press Canvas/Agreement/Background/Panel/Agreement1/Toggle
        press Canvas/Agreement/Background/Panel/Agreement2/Toggle
        press Canvas/Agreement/Background/Button
        until Canvas/Login
        press Canvas/Login/Group/ButtonGuest
        until Canvas/MainLobby
        press Canvas/MainLobby/Server/Button
        until Canvas/Server
        press Canvas/Server/Background/ServerList/Content/ServerItem:1/Button
        press Canvas/MainLobby/GameStart
        until Canvas/CharacterCreate
        write Canvas/CharacterCreate/TextNickname Mirabel
        press Canvas/CharacterCreate/CreateButton
        until Player
        """, Return = """
        until Canvas/MainLobby
        press Canvas/MainLobby/GameStart
        until Canvas/CharacterSelect
        press Canvas/CharacterSelect/GameStartButton
        until Player
        """;

    /// <summary>
    /// xUnit makes a new instance for each case, so both values of countsAlike start from an empty
    /// folder.
    /// </summary>
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("two-servers");

    public void Dispose() => folder.Delete(recursive: true);

    /// <summary>Its game data names texts that only it has, so that it can't be played with another server's.</summary>
    sealed class Elsewhere(string textVersion, int dataVersion) : ForeignRealm
    {
        const string Own = "ELSEWHERE_";

        /// <summary>The web commands that it has got.</summary>
        public List<string> Asked { get; } = [];

        protected override void Change(WPDGameDatas data)
        {
            // Only the keys change here. The other Change adds a text for each new key, with the
            // old value, and keeps the old texts too; data from here played with the texts from
            // home would therefore find no names.
            foreach (var item in data.items) item.nameKey = Own + item.nameKey;
            foreach (var type in data.gearTypes) type.nameKey = Own + type.nameKey;
        }

        protected override void Change(WPDClientTexts texts) =>
            texts.clientTexts = [.. texts.clientTexts, .. texts.clientTexts.Select(text => new WPDClientText { name = Own + text.name, value = text.value })];

        public override string Reword(string name, string reply)
        {
            // Noted before anything is reworded, so the list holds the commands in the order in
            // which they came.
            Asked.Add(name);
            var answer = JsonNode.Parse(base.Reword(name, reply));
            // Two replies carry the version numbers: the login that of the game data, the system
            // settings that of the texts. All others pass with only the base class's changes.
            if (name == "GameLogin") answer["gameEnvSetting"]["metaDataVersion"] = dataVersion;
            if (name == "SystemSettings") answer["systemSettings"].AsArray().First(setting => (string)setting["name"] == "clientTextVersion")["value"] = textVersion;
            return answer.ToJsonString();
        }
    }

    /// <param name="countsAlike">both servers happen to give their texts and data the same numbers.</param>
    [Theory, InlineData(true), InlineData(false)]
    public async Task A_hero_at_home_and_one_elsewhere_are_played_in_turns_from_one_folder(bool countsAlike)
    {
        // Without a realm this is the run at home. Only this one meets the choice of language,
        // because the folder is still new.
        await Play($"""
            until Canvas/LanguageSelectBackground
            press Canvas/LanguageSelectBackground/LanguageSelect/ImageConfirm/ImageButtonOk
            {NewPlayer}
            """);
        // With equal numbers, a version alone can't tell the data of one server from that of the
        // other; with "1" and 1 the numbers are set without regard to those at home.
        var (textVersion, dataVersion) = countsAlike ? VersionsAtHome() : ("1", 1);
        string[] kept = KeptAtHome();

        var elsewhere = new Elsewhere(textVersion, dataVersion);
        using var realm = new Realm(new()
        {
            Network = new TcpNetwork(), WebPort = 0, TextFiles = [BuiltContent.Texts], BundleFolder = BuiltContent.Bundles, Mouthpiece = elsewhere,
        });
        // Port 0 names no fixed port, so the address is asked of the realm after it has been made.
        string[] address = ["--realm", realm.Web.GateAddress];
        string[] downloads = ["ClientTextMetaDatas", "CreateGuestUser", "GameMetaDatas"];
        await Play(NewPlayer, realm, address);
        // Where keeps the order of asking, so this demands each of the three downloads exactly
        // once and in this order.
        Assert.Equal(downloads, elsewhere.Asked.Where(downloads.Contains));

        await Play(Return);
        // Playing elsewhere must leave the files of home as they were, to the letter.
        Assert.Equal(kept, KeptAtHome());
        // Emptied so that only the second visit counts, in which nothing may be downloaded again.
        elsewhere.Asked.Clear();
        await Play(Return, realm, address);
        Assert.DoesNotContain(elsewhere.Asked, downloads.Contains);
    }

    (string Texts, int Data) VersionsAtHome()
    {
        // Opens the same folder that the game has used, and is disposed of before the next game
        // starts on it.
        using var app = new App(folder.FullName);
        return (app.Preferences.GetText(PreferenceKeys.ClientText), int.Parse(app.Preferences.GetText(PreferenceKeys.GameMetaData)));
    }

    string[] KeptAtHome() => [.. ((string[])["ClientTexts.json", "GameData.json"]).Select(name => File.ReadAllText(Path.Combine(folder.FullName, name)))];

    async Task Play(string steps, Realm realm = null, string[] address = null)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Zererizoz.dll"), script = Path.Combine(folder.FullName, "steps.play");
        // The script lies in the shared folder and is overwritten by each run.
        await File.WriteAllTextAsync(script, steps);
        // Sockets don't keep up with a hurried game.
        string[] arguments = [program, "--data", folder.FullName, "--size", "640x360", "--script", script, .. realm == null ? [] : (string[])["--watch", .. address]];
        using var game = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true, RedirectStandardError = true });
        // Both streams are read from the start, because a process stops at its next write once a
        // pipe that nobody empties is full.
        var said = Task.WhenAll(game.StandardOutput.ReadToEndAsync(), game.StandardError.ReadToEndAsync());
        while (!game.HasExited)
        {
            // The realm is served from this loop, about every 5 milliseconds; a game that plays
            // with it would wait in vain for answers without it.
            realm?.Service();
            await Task.Delay(5);
        }
        // Item 1 is what the program wrote to its error stream, shown if the exit code isn't 0.
        Assert.True(game.ExitCode == 0, (await said)[1]);
    }
}
