/*
 * Runs started games against one realm and one folder, and spoils the texts and game data that are
 * kept there between starts. A game that follows another in the same folder finds what the first
 * has left. Each test ends with the player getting in all the same, after a new download, without
 * a cache, or by way of a dialog.
 */
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>Texts and game data that can't be used never keep the player out for good.</summary>
public sealed class CacheTests : IDisposable
{
    readonly Realm realm = new(StartedGame.RealmOptions);
    readonly string folder = Directory.CreateTempSubdirectory("cache").FullName;

    public void Dispose()
    {
        realm.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_damaged_cache_is_downloaded_anew(bool isReadable)
    {
        string[] files;
        // The block closes the first game before its files are damaged, so it can't write them
        // again.
        using (var first = new StartedGame(realm, folder))
        {
            first.ComeToLobby();
            first.EnterServer();
            files = [Config.FN_CLIENT_TEXTS, Config.FN_GAME_DATA];
        }
        string[] good = [.. files.Select(TextCache.Read)];
        // Two kinds of damage. Cut as text and written by TextCache, the file can be read but its
        // content stops after 400 characters. Cut as bytes, the file itself is broken. Either way
        // it must have been at least 400 long.
        foreach (string file in files)
            if (isReadable) TextCache.Write(file, TextCache.Read(file)[..400]);
            else File.WriteAllBytes(file, File.ReadAllBytes(file)[..400]);

        using var second = new StartedGame(realm, folder);
        second.Until(IntroOperation.MainLobby);
        second.EnterServer();
        // Equal to the texts from before the damage, so the files on the disk were replaced, and
        // not just passed over.
        Assert.Equal(good, files.Select(TextCache.Read));
        Assert.NotEmpty(Config.ItemList);
    }

    /// <summary>A folder stands where each file should be, so nothing can be written there.</summary>
    [Fact]
    public void A_full_disk_keeps_nobody_out()
    {
        using var game = new StartedGame(realm, folder);
        foreach (string file in (string[])[Config.FN_CLIENT_TEXTS, Config.FN_GAME_DATA]) Directory.CreateDirectory(file + ".new");
        game.ComeToLobby();
        game.EnterServer();
        Assert.Equal(IntroOperation.CharacterCreate, game.View.CurrentOperation);
        // One line for each of the two files: the failure is logged, and the game goes on with
        // what it has in memory.
        Assert.Equal(2, game.Errors.Count(line => line.Contains("can't be kept")));
    }

    [Fact]
    public void Game_data_that_does_not_fit_together_ends_in_a_dialog_and_is_not_kept()
    {
        var data = new WPDGameDatas();
        // A copy by way of the serialized form, so that the wrong number below does not get into
        // the realm's own tables, which are needed again for the second try.
        data.DeserializeFromBase64String(realm.Data.Tables.SerializeBase64String());
        data.faces[0].heroId = 99;
        using var game = new StartedGame(realm, folder);
        game.Answers["GameMetaDatas"] = $$"""{"result":0,"gameDatas":"{{PackedText.ZipToBase64(data.SerializeBase64String())}}"}""";
        game.ComeToLobby();
        game.StartGame();
        game.Until(() => game.Question != null);
        Assert.Equal(("data.faces[0]: there is no DefaultCharacter 99", Intro.Retry), (game.Question, game.Caption()));

        // From here on the realm's own answer counts again, so this has to come before the button
        // is pressed.
        game.Answers.Clear();
        var before = game.View;
        game.Press();
        // Waits until the old view has been replaced, so that the next wait looks at the new one.
        game.Until(() => game.View != before);
        game.Until(IntroOperation.MainLobby);
        game.EnterServer();
    }
}
