using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A new hero: his class, which shows itself on the terrace with its best gear and a pet, one of its faces, and a name.</summary>
public sealed partial class HeroCreationPanel : StartPanel
{
    const int ClassCount = 3, FaceCount = 3, UsualFace = 1;

    /// <summary>How a class shows itself.</summary>
    sealed record Showcase((int Slot, int Gear)[] Gears, string Pet, Vector3 PetPosition, float PetAngle, float PetScale);

    static readonly Showcase[] Showcases =
    [
        new([(6, 1008), (7, 7015), (8, 8022), (9, 9022), (10, 10022), (11, 11022)], "Pet_3003", new(11.35f, 0.05f, 3.75f), 140, 0.95f),
        new([(6, 3008), (8, 8023), (9, 9023), (10, 10023), (11, 11023)], "Pet_3004", new(11.65f, 0.05f, 3.5f), 130, 0.7f),
        new([(6, 6008), (8, 8024), (9, 9024), (10, 10024), (11, 11024)], "Pet_90002", new(11.2f, 0.01f, 3.05f), 131, 0.85f),
    ];

    [Child("LeftPanel")] SceneObject classes;
    [Child("RightPanel")] SceneObject details;
    [Child("RightPanel/Description/Name")] Text className;
    [Child("RightPanel/Description/Text")] Text description;
    [Child("TextNickname")] InputField nickname;
    [Child("CreateButton")] Button create;
    [Child("BackButton")] Button back;

    int chosenClass, chosenFace;

    protected override void Wake()
    {
        for (int i = 0; i < ClassCount; i++)
        {
            int c = i;
            Wire(ClassButton(c), () => ChooseClass(c));
            for (int k = 0; k < FaceCount; k++)
            {
                int face = k;
                Wire(FaceButton(c, face), () => ChooseFace(face));
            }
        }
        Wire(create, Create);
        Wire(back, View.CharacterCreate_Close);
    }

    Button ClassButton(int c) => Find<Button>($"LeftPanel/Character/Character{c + 1}");
    Button FaceButton(int c, int face) => Find<Button>($"RightPanel/Face/Character{c + 1}/Face{face + 1}");

    /// <param name="delay">seconds until the first class greets.</param>
    public void Open(float delay)
    {
        IsOpen = true;
        CharacterCreate_ObjectCreate_All(View.Stage);
        nickname.Content = "";
        for (int c = 0; c < ClassCount; c++) MarkClass(c, false);
        chosenClass = -1;
        ChooseClass(0, delay);
    }

    /// <summary>All classes with their showpieces.</summary>
    public static void CharacterCreate_ObjectCreate_All(StartStage stage)
    {
        const int fullyEnchanted = 15;
        for (int c = 0; c < ClassCount; c++)
        {
            var (spot, show) = (stage.Spots[c], Showcases[c]);
            spot.SetSceneObject(c + 1);
            spot.CharacterScale = 1;
            spot.Dresser.SetCharacterIdx(c + 1);
            foreach (var (slot, gear) in show.Gears) spot.Dresser.ChangeEquipment(slot, gear, fullyEnchanted);
            spot.AddPet(Config.LoadBundleAsset<SceneObject>("pets", show.Pet), show.PetPosition, show.PetAngle, show.PetScale);
        }
    }

    // --- Class and face ---

    void ChooseClass(int c) => ChooseClass(c, delay: 0);

    void ChooseClass(int c, float delay)
    {
        if (c == chosenClass) return;
        bool isFirst = chosenClass < 0;
        if (!isFirst) MarkClass(chosenClass, false);
        chosenClass = c;
        View.Stage.Present(c, delay);
        MarkClass(c, true);
        var kind = Config.DefaultCharacterList.Get(c + 1);
        (className.Content, description.Content) = (kind.Name, kind.Description);
        ChooseFace(UsualFace);
        Run(SlideIn, isFirst);
    }

    void MarkClass(int c, bool isChosen)
    {
        Need($"RightPanel/Stet/Character{c + 1}").Active = Need($"RightPanel/Face/Character{c + 1}").Active = isChosen;
        Need($"LeftPanel/Character/Character{c + 1}/fx_frm_ch").Active = isChosen;
    }

    IEnumerator<Wait> SlideIn(bool isFirst)
    {
        if (isFirst) classes.LocalPosition = new(-500, 0, 0);
        details.LocalPosition = new(700, 0, 0);
        yield return Wait.Seconds(0.2f);
        if (isFirst) Tween.MoveLocal(classes, default, 0.3f);
        Tween.MoveLocal(details, default, 0.25f);
    }

    void ChooseFace(int face)
    {
        chosenFace = face;
        for (int i = 0; i < FaceCount; i++)
        {
            var button = FaceButton(chosenClass, i);
            button.Get<Graphic>().Alpha = i == face ? 1 : 150 / 255f;
            button.Need("Frame/CheakMark").Active = i == face;
        }
    }

    // --- Name ---

    void Create()
    {
        string name = nickname.Content;
        if (HeroNames.WhatIsWrongWith(name) is { } problem) View.MessageLog_Open(problem);
        else Flow.CreateCharacter(chosenClass + 1, chosenFace + 1, name);
    }
}
