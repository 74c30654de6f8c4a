/*
 * Follows asset bundles from writing through download and keeping on disk to loading. Pets makes a
 * bundle in memory, Play starts a fresh App that is served it, and Fetch requests it and runs a
 * few frames. The folder, the log, the download count and the served bytes belong to the test and
 * outlive each Play, so several Plays in a row stand for several starts of the program on the same
 * disk.
 */
using System.Text;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class BundleTests : IDisposable
{
    const string Url = "http://realm/Android/gui_pet";
    readonly string folder = Directory.CreateTempSubdirectory("bundles-").FullName;
    readonly List<string> logged = [];
    /// <summary>
    /// Counts each call that reaches the web, failed ones too, so a bundle taken from the disk
    /// shows as no change.
    /// </summary>
    int downloads;
    /// <summary>
    /// Null makes the web fail with "no route"; tests change it between fetches.
    /// </summary>
    byte[] served = Pets();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    static byte[] Pets(string cry = "woof")
    {
        var writer = new BundleWriter();
        writer.Add("text", "Dog", Encoding.UTF8.GetBytes(cry));
        writer.Add("text", "wild/Fox", "?"u8.ToArray());
        writer.Add("data", "dog", [1, 2, 3], "a note");
        writer.Add("word", "cat", Encoding.UTF8.GetBytes(new string('m', 500)), "meow");
        // Names are compared without regard to case within a kind, so "DOG" clashes with the text
        // "Dog", while the data asset "dog" above is accepted.
        Assert.Throws<ArgumentException>(() => writer.Add("text", "DOG", []));
        var file = new MemoryStream();
        writer.Write(file);
        return file.ToArray();
    }

    sealed record Word(string Text);

    void Play(Action<App> play)
    {
        using var app = new App();
        app.Logged += (_, line) => logged.Add(line);
        app.Bundles.Folder = folder;
        app.AssetKinds.Add("word", file => new Word($"{file.Name} {file.Info} {file.Data.Length}"));
        app.Web.Serve("http://realm/", call =>
        {
            downloads++;
            if (served != null) call.Answer(served);
            else call.Fail("no route");
        });
        play(app);
    }

    /// <summary>
    /// The request must not be done at once, not even for a kept bundle, and must be done within
    /// five frames.
    /// </summary>
    static BundleRequest Fetch(App app, int version = 1)
    {
        var request = app.Bundles.Request(Url, version);
        Assert.False(request.IsDone);
        for (int i = 0; i < 5; i++) app.Frame(1 / 64f);
        Assert.True(request.IsDone);
        return request;
    }

    [Fact]
    public void Assets_are_found_by_name_and_kind_at_once_or_later()
    {
        Play(app =>
        {
            var bundle = Fetch(app).Bundle;
            Assert.Equal(("woof", "cat meow 500"), (bundle.Load<string>("dOG"), bundle.Load<Word>("Cat").Text));
            Assert.Equal([1, 2, 3], bundle.Load<byte[]>("dog"));
            Assert.Same(bundle.Load<Word>("cat"), bundle.Load<Word>("CAT"));
            // A name of another kind gives null from Load, although Contains, which does not ask
            // for the kind, finds it.
            Assert.True(bundle.Load<string>("cat") == null && bundle.Contains("CAT") && !bundle.Contains("cow"));
            Assert.Equal(["Dog", "wild/Fox"], bundle.Names<string>());
            Assert.Equal(["wild/Fox"], bundle.Names<string>("wild"));
            // A missing asset is no error: its request finishes in the next frame like the other,
            // with null as the asset, and nothing is logged.
            var (later, never) = (bundle.LoadLater<string>("dog"), bundle.LoadLater<string>("cow"));
            Assert.False(later.IsDone);
            app.Frame(1 / 64f);
            Assert.Equal((true, "woof", true, null), (later.IsDone, later.Asset, never.IsDone, never.Asset));
            Assert.Same(bundle, Fetch(app).Bundle);
        });
        Assert.Empty(logged);
    }

    [Fact]
    public void Downloads_are_kept_by_address_and_version_until_they_expire_or_there_are_too_many()
    {
        Play(app =>
        {
            Assert.False(app.Bundles.IsReady || app.Bundles.IsCached(Url, 1));
            Fetch(app);
            Assert.True(app.Bundles.IsReady && app.Bundles.IsCached(Url, 1) && !app.Bundles.IsCached(Url, 2));
        });
        served = null;
        Play(app => Assert.Equal((1f, "woof"), (Fetch(app).Progress, Fetch(app).Bundle.Load<string>("dog"))));
        Play(app => Assert.Equal("no route", Fetch(app, 2).Error));
        // One download for version 1 and one failed try for version 2. The start between them was
        // served from the disk.
        Assert.Equal(2, downloads);

        served = Pets("wau");
        File.SetLastWriteTimeUtc(Directory.GetFiles(folder).Single(), DateTime.UtcNow.AddDays(-20));
        Play(app =>
        {
            app.Bundles.Expiry = TimeSpan.FromDays(15);
            // The file looks 20 days old and would fall to the 15 days of expiry; marking it as
            // used before the first frames saves it.
            app.Bundles.MarkUsed(Url, 1);
            Fetch(app, 2);
            Assert.True(app.Bundles.IsCached(Url, 1));
            // Makes version 1 the one unused for longest, so it is the one to go when the third
            // file exceeds a limit of about two.
            foreach (string file in Directory.GetFiles(folder, "*-1.bundle")) File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddDays(-1));
            app.Bundles.SizeLimit = served.Length * 2;
            Fetch(app, 3);
            Assert.Equal((false, true, true), (app.Bundles.IsCached(Url, 1), app.Bundles.IsCached(Url, 2), app.Bundles.IsCached(Url, 3)));
        });
        foreach (string file in Directory.GetFiles(folder)) File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddDays(-200));
        Play(app => Assert.Equal("wau", Fetch(app, 2).Bundle.Load<string>("dog")));
        // Two from before, then versions 2 and 3, and version 2 once more, because files 200 days
        // old have expired under the default setting as well: 2 + 2 + 1.
        Assert.Equal(5, downloads);
        Assert.Empty(logged);
    }

    [Fact]
    public void Wherever_a_bundle_is_damaged_an_asset_is_whole_or_missing_and_the_next_start_mends_it()
    {
        byte[] whole = served;
        // The first half of the rounds cuts the file off after at bytes, from 0 up to one short of
        // whole; the second half keeps the length and changes the single byte at - whole.Length.
        for (int at = 0; at < whole.Length * 2; at++)
        {
            byte[] damaged = at < whole.Length ? whole[..at] : (byte[])whole.Clone();
            if (at >= whole.Length) damaged[at - whole.Length] ^= 0x55;
            string file = Path.Combine(folder, "damaged");
            File.WriteAllBytes(file, damaged);
            logged.Clear();
            using var app = new App();
            app.Logged += (_, line) => logged.Add(line);
            var bundle = app.Bundles.OpenFile(file);
            var (dog, fox) = (bundle.Load<string>("dog"), bundle.Load<string>("wild/fox"));
            Assert.True(dog is "woof" or null && fox is "?" or null, $"byte {at}");
            // Both sides come to 0 or 1: something is logged exactly when at least one of the two
            // assets is missing. If only the dog is lost, the left side is 1 | 0 = 1, however many
            // lines were logged.
            Assert.Equal((dog == null ? 1 : 0) | (fox == null ? 1 : 0), Math.Min(logged.Count, 1));
        }

        Play(app => Fetch(app));
        string kept = Directory.GetFiles(folder, "*.bundle").Single();
        byte[] bytes = File.ReadAllBytes(kept);
        // "text/Dog" is 8 bytes long, so this changes the second byte after the name, in the kept
        // file only.
        bytes[bytes.AsSpan().IndexOf("text/Dog"u8) + 9] ^= 1;
        File.WriteAllBytes(kept, bytes);
        logged.Clear();
        // The start that meets the damage goes without the asset; the next one has it again, and
        // the damage is logged once over both.
        Play(app => Assert.Null(Fetch(app).Bundle.Load<string>("dog")));
        Play(app => Assert.Equal("woof", Fetch(app).Bundle.Load<string>("dog")));
        Assert.Single(logged);
    }

    [Fact]
    public void Without_room_on_the_disk_a_bundle_still_opens()
    {
        Play(app =>
        {
            // The assignment is also the argument: a plain file now stands where the folder should
            // be, so nothing can be written below it.
            File.WriteAllText(app.Bundles.Folder = Path.Combine(folder, "file"), "");
            Assert.Equal("woof", Fetch(app).Bundle.Load<string>("dog"));
            served = [1, 2, 3];
            Assert.StartsWith("the download is damaged", Fetch(app, 2).Error);
        });
        Assert.Contains("can't be kept", Assert.Single(logged));
    }

    [Fact]
    public void Pictures_keep_their_pixels_there_and_back()
    {
        var texture = new Texture(2, 1, [255, 0, 0, 255, 0, 64, 0, 128]);
        byte[] png = PictureFile.ToPng(texture);
        string file = Path.Combine(folder, "a.png");
        File.WriteAllBytes(file, png);
        Assert.Equal(texture.Pixels, PictureFile.Load(file).Pixels);
        // A picture cut in half, an empty one and a file that isn't there all give null instead of
        // an exception.
        Assert.True(PictureFile.Read(png[..(png.Length / 2)]) == null && PictureFile.Read([]) == null && PictureFile.Load(file + "x") == null);
    }
}
