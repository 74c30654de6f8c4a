using System.Text;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class StorageTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("storage-").FullName;
    readonly List<string> logged = [];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>One run of the game on the same data folder.</summary>
    void Play(Action<App> play, string inFolder = null)
    {
        using var app = new App(inFolder ?? folder);
        app.Logged += (_, line) => logged.Add(line);
        play(app);
    }

    [Fact]
    public void Preferences_are_written_at_the_end_and_when_asked()
    {
        Play(app =>
        {
            app.Preferences.Set("QualityLevelId", 2);
            app.Preferences.Set("Language", "한국어 \"ko\"\n");
            app.Preferences.Set("Gone", 1);
            app.Preferences.Save();
            app.Preferences.Delete("Gone");
            Play(other => Assert.True(other.Preferences.Has("Gone")));
        });
        Play(app =>
        {
            var p = app.Preferences;
            Assert.Equal((2, "한국어 \"ko\"\n", false, 7, "x"),
                (p.GetInt("QualityLevelId"), p.GetText("Language"), p.Has("Gone"), p.GetInt("Gone", 7), p.GetText("QualityLevelId", "x")));
        });
        Assert.Empty(logged);
    }

    [Fact]
    public void Several_data_folders_share_the_settings_of_their_device_only()
    {
        foreach (var (part, level) in ((string, int)[])[("one", 0), ("two", 3)])
        {
            using var app = new App(Path.Combine(folder, part), folder);
            app.Preferences.OfDevice = ["QualityLevelId"];
            Assert.Equal((level, 0), (app.Preferences.GetInt("QualityLevelId"), app.Preferences.GetInt("Blessing")));
            app.Preferences.Set("QualityLevelId", 3);
            app.Preferences.Set("Blessing", 3);
        }
    }

    [Fact]
    public void A_changed_setting_is_on_the_disk_when_its_frame_ends() => Play(app =>
    {
        app.Preferences.Set("QualityLevelId", 3);
        app.Frame(0.1f);
        Play(other => Assert.Equal(3, other.Preferences.GetInt("QualityLevelId")));
    });

    [Fact]
    public void A_settings_file_cut_short_anywhere_loses_only_what_is_gone_and_gives_one_line()
    {
        Play(app =>
        {
            for (int i = 0; i < 5; i++) app.Preferences.Set($"Key{i}", i * 111);
        });
        string file = Directory.GetFiles(folder).Single(), whole = File.ReadAllText(file);
        for (int length = whole.Length - 2; length >= 0; length--)
        {
            File.WriteAllText(file, whole[..length]);
            int left = whole[..length].Count(c => c == ',');
            logged.Clear();
            Play(app =>
            {
                Assert.Equal(Enumerable.Range(0, 5).Select(i => i < left), Enumerable.Range(0, 5).Select(i => app.Preferences.Has($"Key{i}")));
                for (int i = 0; i < left; i++) Assert.Equal(i * 111, app.Preferences.GetInt($"Key{i}"));
            });
            Assert.Contains($"; {left} settings", Assert.Single(logged));
        }
    }

    [Fact]
    public void What_cannot_be_written_gives_one_line_and_stays_until_the_end()
    {
        string impossible = Path.Combine(folder, "file");
        File.WriteAllText(impossible, "");
        Play(app =>
        {
            app.Preferences.Set("a", 1);
            app.Preferences.Save();
            app.Preferences.Save();
            app.ProtectedStore.Set("secret", "b");
            Assert.Equal((1, "b"), (app.Preferences.GetInt("a"), app.ProtectedStore.Get("secret")));
        }, impossible);
        Assert.Equal(2, logged.Count);
    }

    [Fact]
    public void Secrets_are_encrypted_for_the_user_alone_and_a_damaged_store_is_kept_aside()
    {
        Play(app => app.ProtectedStore.Set("UserCredentialSecret", "open sesame"));
        foreach (string file in Directory.GetFiles(folder))
        {
            Assert.DoesNotContain("sesame", Encoding.Latin1.GetString(File.ReadAllBytes(file)));
            if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        }
        Play(app => Assert.Equal("open sesame", app.ProtectedStore.Get("UserCredentialSecret")));

        string store = Path.Combine(folder, "sign-in");
        byte[] bytes = Spoil(store);
        File.Delete(store + ".copy");
        Play(app =>
        {
            Assert.False(app.ProtectedStore.Has("UserCredentialSecret"));
            app.ProtectedStore.Set("UserCredentialSecret", "new");
        });
        Assert.Single(logged);
        Assert.Equal(bytes, File.ReadAllBytes(store + ".damaged"));
        Play(app => Assert.Equal("new", app.ProtectedStore.Get("UserCredentialSecret")));
    }

    /// <returns>the file with one wrong byte, as it lies there now.</returns>
    static byte[] Spoil(string file)
    {
        byte[] bytes = File.ReadAllBytes(file);
        bytes[^1] ^= 1;
        File.WriteAllBytes(file, bytes);
        return bytes;
    }

    [Fact]
    public void One_wrong_byte_or_a_missing_file_costs_no_secret()
    {
        Play(app => app.ProtectedStore.Set("UserCredentialSecret", "open sesame"));
        foreach (string file in Directory.GetFiles(folder, "*.copy")) File.Delete(file); // older versions left none
        Play(app => Assert.Equal("open sesame", app.ProtectedStore.Get("UserCredentialSecret")));
        foreach (string file in Directory.GetFiles(folder))
            foreach (var harm in (Action<string>[])[File.Delete, file => Spoil(file), file => File.WriteAllText(file, "")])
            {
                harm(file);
                Play(app => Assert.Equal("open sesame", app.ProtectedStore.Get("UserCredentialSecret")));
            }
        Assert.Empty(logged);

        foreach (string file in Directory.GetFiles(folder))
        {
            using var unreadable = File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
            Play(app => Assert.Equal("open sesame", app.ProtectedStore.Get("UserCredentialSecret")));
        }
    }
}
