using System.Numerics;
using System.Text;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed partial class Keeper : Behaviour
{
    [Setting] public string title = "";
    [Setting] public SceneObject lamp;
    [Setting] public Image face;
    [Child("Frame/Title")] public Text text;
    public string heard = "";

    void Hear(string word) => heard += word;
}

public sealed class TemplateTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("templates-").FullName;
    readonly App app = new();
    readonly List<string> logged = [];

    public TemplateTests()
    {
        app.Logged += (_, line) => logged.Add(line);
        app.Components.Add(new ComponentList());
    }

    public void Dispose()
    {
        app.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    Bundle Bundle(params (string Kind, string Name, string Text)[] files)
    {
        var writer = new BundleWriter();
        foreach (var (kind, name, text) in files) writer.Add(kind, name, Encoding.UTF8.GetBytes(text), $"{name}.xml");
        string path = Path.Combine(folder, Guid.NewGuid().ToString());
        writer.Save(path);
        return app.Bundles.OpenFile(path);
    }

    SceneObject Template(string text) => Bundle(("template", "Window", text)).Load<SceneObject>("Window");

    [Fact]
    public void A_window_is_made_of_templates_that_it_adjusts()
    {
        app.Resources = Bundle(
            ("look", "common/look", """<Look><Colors gold="#FFD25A"/><Style name="big" fontSize="40" color="{gold}"/></Look>"""),
            ("template", "common/Frame", """
                <Template text="none" label="Title" inside="Inner">
                  <Image width="300" height="200" left="5">
                    <Text name="{label}" content="{text}: {0}" style="big"/>
                    <Object name="Inner" if="{text}"/>
                  </Image>
                </Template>
                """),
            ("template", "common/Image", """<Image color="#010203"><Object name="FromTemplate"/></Image>"""));
        var template = Template("""
            <Object with="Keeper" title="T" lamp="Frame/Inner/Lamp02" face="Frame">
              <Frame text="Hello" right="7">
                <Set name="Title" content="changed"><Object name="Below"/></Set>
                <Object name="Lamp{##}" repeat="1-3" active="false" with="Toggle, CanvasGroup" CanvasGroup.alpha="0.5"/>
                <Button name="{#}" repeat="Yes, No" clickCalls="Window.Hear({#}); Window.Hear(!)"/>
              </Frame>
            </Object>
            """);
        Assert.Empty(logged);
        var window = template.Copy();
        Assert.Equal("Window(Clone)", window.Name);
        var frame = window.Find("Frame");
        Assert.Equal(["FromTemplate", "Title", "Inner"], frame.Children.Select(c => c.Name));
        Assert.Equal(["Lamp01", "Lamp02", "Lamp03", "Yes", "No"], frame.Need("Inner").Children.Select(c => c.Name));
        var title = frame.Find<Text>("Title");
        Assert.Equal(("changed", 40, new Color(255, 210, 90)), (title.Content, title.FontSize, title.Color));
        Assert.NotNull(title.Find("Below"));
        Assert.Equal(0.5f, frame.Need<CanvasGroup>("Inner/Lamp03").Alpha);

        // What the window refers to is its own, not the template's.
        var keeper = window.Get<Keeper>();
        Assert.Same(frame.Find("Inner/Lamp02"), keeper.lamp);
        Assert.Same(frame.Get<Image>(), keeper.face);
        Assert.Same(title, keeper.text);
        frame.Need<Button>("Inner/No").Press();
        Assert.Equal("No!", keeper.heard);
    }

    [Theory]
    [InlineData("", 150, 100, 100, 100)]
    [InlineData("size='40 20' x='10' y='-5'", 190, 135, 40, 20)]
    [InlineData("left='10' top='20' size='40'", 10, 240, 40, 40)]
    [InlineData("right='10' bottom='20' width='30' height='50' pivot='0.5'", 360, 20, 30, 50)]
    [InlineData("at='fill' margin='8 4'", 8, 4, 384, 292)]
    [InlineData("at='top-wide' left='10' height='50'", 10, 250, 390, 50)]
    [InlineData("at='right-high' margin='6' width='20'", 374, 6, 20, 288)]
    [InlineData("at='bottom' height='30' width='100'", 150, 0, 100, 30)]
    public void A_place_is_told_by_edges_and_sizes(string place, float x, float y, float width, float height)
    {
        var template = Template($"<Object size='400 300'><Image name='It' {place}/></Object>");
        var it = template.Find<Rectangle>("It");
        Assert.Empty(logged);
        var area = it.Area;
        var corner = it.Object.LocalPosition + new Vector3(area.X, area.Y, 0) + new Vector3(200, 150, 0);
        Assert.Equal((x, y, width, height), (corner.X, corner.Y, it.Width, it.Height));
    }

    [Fact]
    public void A_place_that_a_user_gives_replaces_the_templates_own()
    {
        app.Resources = Bundle(("template", "common/Corner", "<Image right='10' top='10' size='50'/>"));
        var template = Template("<Object size='400 300'><Corner name='It' left='30'/></Object>");
        var it = template.Find<Rectangle>("It");
        Assert.Equal((0, 0, 30, -10), (it.AnchorMin.X, it.AnchorMax.X, it.OffsetMin.X, it.OffsetMax.Y));
        Assert.Equal(new Vector2(50), it.RealSize);
    }

    [Theory]
    [InlineData("<Imge/>", "there is no template or component 'Imge'")]
    [InlineData("<Image colour='#FF0000'/>", "'Image' has no setting 'colour'")]
    [InlineData("<Image color='red'/>", "Color=\"red\": no colour like #RRGGBB or #RRGGBBAA")]
    [InlineData("<Image left='near'/>", "left=\"near\": not one or two numbers")]
    [InlineData("<Image at='upper'/>", "at=\"upper\": not made of left")]
    [InlineData("<Image sprite='nowhere'/>", "Sprite=\"nowhere\": there is no such Sprite")]
    [InlineData("<Object with='Keeper' lamp='nobody'/>", "lamp=\"nobody\": there is no such SceneObject")]
    [InlineData("<Object style='big'/>", "there is no style 'big'")]
    [InlineData("<Set name='Nobody' active='false'/>", "there is no 'Nobody' to set")]
    [InlineData("<Window/>", "'Window' includes itself")]
    [InlineData("<Object>words</Object>", "'words' stands between the elements")]
    [InlineData("<Image", "'<'")]
    public void A_mistake_is_told_with_its_line_and_the_rest_still_loads(string wrong, string problem)
    {
        var bundle = Bundle(("template", "Page", $"<Object>\n  <Image name='Before'/>\n  {wrong}\n  <Image name='After'/>\n</Object>"),
            ("template", "Window", "<Page/>"));
        var page = bundle.Load<SceneObject>("Page");
        Assert.NotNull(page.Find("Before"));
        if (wrong != "<Image") Assert.NotNull(page.Find("After"));
        Assert.Contains(logged, line => line.StartsWith("Page.xml(") && line.Contains(problem));
    }

    [Fact]
    public void One_file_stands_for_many_names()
    {
        var bundle = Bundle(("template", "mon_{id}", "<Object with='Keeper' title='monster {id}'/>"), ("template", "mon_7", "<Object name='Own'/>"),
            ("template", "ogre_{id}", "<Template id='1'><Object with='Keeper' title='ogre {id}'/></Template>"));
        Assert.Equal("ogre 7", bundle.Load<SceneObject>("ogre_7").Get<Keeper>().title);
        Assert.Equal("ogre 1", bundle.Load<SceneObject>("ogre_{id}").Get<Keeper>().title);
        Assert.Equal("monster 0042", bundle.Load<SceneObject>("MON_0042").Get<Keeper>().title);
        Assert.Equal("Own", bundle.Load<SceneObject>("mon_7").Name);
        Assert.Null(bundle.Load<SceneObject>("man_7"));
        Assert.Same(bundle.Load<SceneObject>("mon_0042"), bundle.Load<SceneObject>("mon_0042"));
    }

    [Fact]
    public void A_scenes_objects_find_each_other_and_wake_when_all_stand()
    {
        var bundle = Bundle(("scene", "Yard", """
            <Scene>
              <Object name="Gate" with="Keeper" position="1 2 3" angles="0 90 0" tag="door" lamp="Lamps/Left">
                <Object name="Frame"><Text name="Title"/></Object>
              </Object>
              <Object name="Lamps"><Object name="Left" active="false"/></Object>
            </Scene>
            """));
        app.Scenes.Define("Yard", bundle.Load<SceneFile>("Yard").Build);
        app.Scenes.Load("Yard");
        app.Frame(0.1f);
        Assert.Empty(logged);
        var gate = SceneObject.Named("Gate");
        Assert.Equal(("door", new Vector3(1, 2, 3)), (gate.Tag, gate.Position));
        Assert.Equal("Left", gate.Get<Keeper>().lamp.Name);
        Assert.NotNull(gate.Get<Keeper>().text);
        Assert.Equal(["Gate", "Lamps"], app.Scenes.Active.Objects.Select(o => o.Name));
    }

    [Theory]
    [InlineData("item_10005", "drawing=ore tone=blue")]
    [InlineData("ITEM_20", "drawing=potion tone=red")]
    [InlineData("item_1021", "drawing=scroll tone=blue")]
    [InlineData("item_x", null)]
    [InlineData("grd_02", "face=#00FF00 edge=bright")]
    [InlineData("grd_3", null)]
    public void A_rule_gives_every_id_a_picture(string name, string expected)
    {
        var family = new SpriteFamily("""
            // ground
            sprite item_{id}
              drawing  [id/1000] 10:ore potion scroll
              tone     [id] red blue green blue
            sprite grd_{grade}
              face     [grade] 01:#FF0000 02:#00FF00
              edge     [face] #FF0000:dark #00FF00:bright
            """);
        var rule = family.Rules.FirstOrDefault(r => r.Values(name) != null);
        Assert.Equal(expected, rule == null ? null : string.Join(' ', rule.Values(name).Select(v => $"{v.Key}={v.Value}")));
        if (rule != null) Assert.Contains(rule.PictureOf(rule.Values(name)), rule.Pictures().Keys);
    }
}
