using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class NpcTests : IDisposable
{
    readonly PlayGround ground = new();

    public void Dispose() => ground.Dispose();

    NPCControl Add(string name, float distance = 20)
    {
        ground.Camera.Enabled = false;
        ground.Camera.Position = default;
        ground.Camera.Object.Rotation = Quaternion.Identity;
        return new SceneObject(name) { Position = new(0, 0, distance) }.Add<NPCControl>();
    }

    [Theory]
    [InlineData("npc_0007", 7)]
    [InlineData("npc", 0)]
    [InlineData("npc_x", 0)]
    [InlineData("an_npc_7", 0)]
    public void His_number_stands_in_the_objects_name(string name, int id)
    {
        var npc = Add(name);
        ground.Frame();
        Assert.Equal(id, npc.NpcId);
    }

    // --- What they say ---

    NpcTalkDialogueControl NewDialogue()
    {
        var panel = new SceneObject("Talk", ground.Hud) { Active = false };
        var background = new SceneObject("PopupBackground", panel);
        new SceneObject("ImageNpc", background).Add<Image>();
        new SceneObject("Text", new SceneObject("ImageTitle", background)).Add<Text>();
        new SceneObject("Text", new SceneObject("Viewport", new SceneObject("TextContents", background))).Add<Text>();
        var next = new SceneObject("ButtonNext", background).Add<Image>().Object.Add<Button>();
        next.IsInteractable = false;
        new SceneObject("Image", next.Object);
        var dialogue = panel.Add<NpcTalkDialogueControl>();
        panel.Active = true;
        return dialogue;
    }

    [Theory]
    [InlineData("Welcome", "Wel, Welcom, Welcome")]
    [InlineData("Hi", "Hi")]
    [InlineData("", "")]
    public void Words_come_three_letters_at_a_time_and_then_the_player_can_go_on(string script, string steps)
    {
        var dialogue = NewDialogue();
        var line = dialogue.Find<Text>("PopupBackground/TextContents/Viewport/Text");
        var shown = new List<string>();
        dialogue.Run(dialogue.TextOutput, script);
        for (int i = 0; i < 20; i++)
        {
            if (line.Content != shown.LastOrDefault("")) shown.Add(line.Content);
            ground.Frame();
        }
        Assert.Equal(steps, string.Join(", ", shown));
        Assert.Equal(script != "", dialogue.Need<Button>("PopupBackground/ButtonNext").IsInteractable);
    }

    [Fact]
    public void A_speaker_has_his_name_and_a_portrait_even_if_nobody_drew_him()
    {
        ground.App.AssetKinds.Add("portrait", file => new Sprite(file.Name, Texture.OneWhitePixel()));
        ground.App.AddBundle("gui_quests", "portrait", ("npc_0001", ""), ("npc_0002", ""), ("npc_1002", ""));
        (Config.SelectedPlayCharacter.ContinentId, Config.SelectedPlayCharacter.FaceId) = (0, 2);
        var people = Config.ContinentList.Get(0).NpcList;
        var dialogue = NewDialogue();
        foreach (var (id, portrait, name) in ((int, string, string)[])
            [(1, "npc_0001", people.Find(npc => npc.NpcId == 1).Name),
                (4, "npc_0002", people.Find(npc => npc.NpcId == 4)?.Name ?? ""), (0, "npc_1002", "Mirabel")])
        {
            dialogue.ChangeNpcImage(id);
            Assert.Equal((portrait, name),
                (dialogue.Need<Image>("PopupBackground/ImageNpc").Sprite.Name, dialogue.Need<Text>("PopupBackground/ImageTitle/Text").Content));
        }
    }
}
