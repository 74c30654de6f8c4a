/*
 * Writes small content trees into a temporary folder, runs ContentBuilder over them and reads the
 * results back, either as bundles through an App or as the text of the version list. xUnit makes a
 * new object for each test, so tests never share a folder. WriteAll lays down a tree without
 * mistakes, which a test then changes before it calls Build again. Everything that one build knows
 * of an earlier one has to come from the disk, since Build makes a new builder each time.
 */
using Xunit;
using Zererizoz.Content;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

public sealed class ContentBuilderTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("content-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// The path is relative to the content folder. Missing folders are made, and a file that is
    /// already there is replaced, which is how tests change a source between two builds.
    /// </summary>
    void Write(string path, string text)
    {
        string file = Path.Combine(folder, "content", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file));
        File.WriteAllText(file, text);
    }

    /// <summary>
    /// Returns the builder because its Mistakes and BuiltCount tell about this one run.
    /// </summary>
    ContentBuilder Build()
    {
        var builder = new ContentBuilder(Path.Combine(folder, "content"), Path.Combine(folder, "built"));
        builder.Build();
        return builder;
    }

    string Versions() => File.ReadAllText(Path.Combine(folder, "built", BuiltContent.ListName));
    string PathOf(string bundle) => Path.Combine(folder, "built", BuiltContent.BundlesName, bundle);

    /// <summary>
    /// Four folders, resources, gui_pet, sound_sfx and texts, which is where the count of 4 in the
    /// test of rebuilding comes from. The egg takes its colour by way of three files: pets.sprites
    /// chooses the tone, defs.svg puts it into the gradient 'plain', and egg.svg is filled with
    /// that.
    /// </summary>
    void WriteAll()
    {
        Write("resources/common/look.xml", """<Look><Colors ink="#102030" red="#FF0000" blue="#0000FF"/></Look>""");
        Write("resources/common/drawings/defs.svg", """<svg><linearGradient id="plain"><stop stop-color="{tone}"/></linearGradient></svg>""");
        Write("gui_pet/deep/frame.svg",
            """
            <svg xmlns="http://www.w3.org/2000/svg" width="40" height="20" data-border="4" data-overhang="2">
              <rect width="40" height="20" fill="{ink}"/>
            </svg>
            """);
        Write("gui_pet/pets.sprites", "sprite pet_{id}\n  drawing egg\n  tone [id] {red} {blue}\n");
        Write("gui_pet/drawings/egg.svg",
            """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><rect width="8" height="8" fill="url(#plain)"/></svg>""");
        Write("gui_pet/Egg.xml", """<Image sprite="frame"/>""");
        Write("sound_sfx/all.sounds", "sound beep_{1-3}\n  glide 440/0.5\n  hiss 900>300/0.1 at 0.2\nsound tune\n  tempo 120\n  loops\n  bell C4 E4/3\n");
        Write("texts/A01.txt", "# Start\nA01_TXT_001 | Start | 시작\n");
    }

    [Fact]
    public void Sprites_sounds_and_templates_come_out_as_described()
    {
        WriteAll();
        Assert.Empty(Build().Mistakes);
        using var app = new App();
        var pets = app.Bundles.OpenFile(PathOf("gui_pet"));
        var frame = pets.Load<Sprite>("frame");
        // The overhang of 2 is taken off each side: 40 - 2 * 2 = 36 and 20 - 2 * 2 = 16. The frame
        // lies in a subfolder, yet is loaded by its bare name.
        Assert.Equal((36, 16, 4, 2), (frame.Size.X, frame.Size.Y, frame.Border.Z, frame.Overhang));
        Assert.Equal([0x10, 0x20, 0x30, 255], frame.Texture.Pixels[..4]);
        // Number 7 gets the second of the two tones, blue. The rectangle covers the whole drawing,
        // so the first pixel already shows it.
        Assert.Equal([0, 0, 255, 255], pets.Load<Sprite>("pet_0007").Texture.Pixels[..4]);
        Assert.Equal("pet_12", pets.Load<Sprite>("pet_12").Name);
        // The template has to refer to the very sprite that the bundle hands out, not to a second
        // one with the same picture.
        Assert.Same(frame, pets.Load<SceneObject>("Egg").Get<Image>().Sprite);

        var sounds = app.Bundles.OpenFile(PathOf("sound_sfx"));
        Assert.Equal(["beep_1", "beep_2", "beep_3", "tune"], sounds.Names<SoundClip>());
        // At tempo 120 a beat lasts 0.5 s. C4 takes one beat and E4 three, so 4 * 0.5 = 2 seconds.
        Assert.Equal(2, sounds.Load<SoundClip>("tune").Length, 0.001f);
        // The glide of 0.5 s outlasts the hiss, which ends at 0.2 + 0.1 = 0.3 s, so the glide sets
        // the length.
        Assert.InRange(sounds.Load<SoundClip>("beep_2").Length, 0.4f, 0.5f);
        // The three beeps share one description, and still must not sound alike.
        Assert.NotEqual(sounds.Load<SoundClip>("beep_1").Samples, sounds.Load<SoundClip>("beep_2").Samples);
    }

    [Fact]
    public void Rooms_lie_at_their_level_and_one_without_a_way_to_it_is_a_mistake()
    {
        WriteAll();
        // The first room reaches to z = 5 and the second begins at 20 - 5 = 15, so without a hall
        // there is a gap of 10 between them.
        const string Rooms = "level 40\nrim -8 over 2\nroom at 0 0 size 10 10\nroom at 0 20 radius 5\n";
        Write("gui_map/Keep.land", Rooms);
        Assert.Contains("nobody can walk to <0, 20>", Assert.Single(Build().Mistakes));

        Write("gui_map/Keep.land", Rooms + "hall 0 0  0 20  width 4\n");
        Assert.Empty(Build().Mistakes);
        using var app = new App();
        var land = app.Bundles.OpenFile(PathOf("gui_map")).Load<Land>("Keep");
        // (0, 10) lies in the middle of the hall, at level 40. (8, 10) is beyond the hall's half
        // width of 2 and the rim's 2, so it has dropped by 8 to 32.
        Assert.Equal((40, 32), (land.HeightAt(0, 10), land.HeightAt(8, 10)));
    }

    [Fact]
    public void Only_what_changed_is_built_anew()
    {
        WriteAll();
        Assert.Equal(4, Build().BuiltCount);
        string before = Versions();
        Assert.Equal(0, Build().BuiltCount);
        Assert.Equal(before, Versions());

        Write("gui_pet/Egg.xml", """<Image sprite="frame" color="#FF0000"/>""");
        Assert.Equal(1, Build().BuiltCount);
        // The list has a line for each bundle that starts with its name. Except leaves the old
        // lines that are gone, so exactly the changed bundle must turn up.
        string[] old = before.Split('\n'), now = Versions().Split('\n');
        Assert.Equal(["gui_pet"], old.Except(now).Select(line => line.Split(' ')[0]));

        // A bundle whose sources are gone has to go, too. What is built from resources and texts
        // does not lie in the folder of the bundles, so only gui_pet is left there.
        Directory.Delete(Path.Combine(folder, "content", "sound_sfx"), recursive: true);
        Build();
        Assert.Equal(["gui_pet"], Directory.GetFiles(PathOf("")).Select(Path.GetFileName));
    }

    /// <summary>
    /// The last value is a piece of the message. An empty one fits every message, so that only the
    /// file's name is checked. EGG.xml stands beside Egg.xml to show that names differing only in
    /// case clash, and the (2) of the last row shows that empty lines are counted.
    /// </summary>
    [Theory]
    [InlineData("gui_pet/wrong.svg", "<svg><rect fill='{nothing}'/></svg>", "nothing is called {nothing}")]
    [InlineData("gui_pet/wrong.svg", "<svg><rect></svg>", "")]
    [InlineData("gui_pet/wrong.sprites", "sprite x_{id}\n  drawing [di] a b\n", "line 2: nothing can be chosen by [di]")]
    [InlineData("gui_pet/wrong.sprites", "sprite x_{id}\n  drawing ghost\n", "there is no drawing 'ghost'")]
    [InlineData("gui_pet/wrong.sounds", "sound x\n  harp C4\n", "line 2: there is no voice 'harp'")]
    [InlineData("gui_pet/wrong.sounds", "sound x\n  bell H4\n", "line 2: 'H4' is no note")]
    [InlineData("gui_pet/wrong.exe", "", "nobody knows")]
    [InlineData("gui_pet/EGG.xml", "<Image/>", "there are two assets")]
    [InlineData("texts/wrong.txt", "A01_TXT_001 | Begin | 시작\n", "(1): A01_TXT_001 is also in")]
    [InlineData("texts/wrong.txt", "\nA01_TXT_002 | Begin\n", "(2): not a key")]
    public void A_mistake_is_told_with_its_file_and_the_rest_is_built(string path, string text, string problem)
    {
        WriteAll();
        Write(path, text);
        // Told again as long as it is there.
        for (int i = 0; i < 2; i++) Assert.Contains(Build().Mistakes, m => m.Contains(path, StringComparison.OrdinalIgnoreCase) && m.Contains(problem));
        using var app = new App();
        // The frame is often in the same bundle as the mistake, so one bad source must not cost
        // the bundle its good assets.
        Assert.NotNull(app.Bundles.OpenFile(PathOf("gui_pet")).Load<Sprite>("frame"));
    }
}
