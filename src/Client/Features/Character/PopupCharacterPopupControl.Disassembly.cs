namespace Zererizoz.Client;

// Taking gear apart: the question before, and what has come of it.
public sealed partial class PopupCharacterPopupControl
{
    const string Question = "ImageDisassembleConfirm/ImageBg/";

    static readonly string[] MaterialTexts = ["A03_TXT_045", "A03_TXT_046", "A03_TXT_047", "A03_TXT_048"];

    [Child("ImageDisassembleConfirm")] SceneObject disassembleQuestion;
    [Child(Question + "ButtonConfirm")] Button disassembleYes;
    [Child(Question + "ButtonCancel")] Button disassembleNo;
    [Child("ImageDisassembleAcqList")] SceneObject disassembleResult;
    [Child("ImageDisassembleAcqList/ButtonConfirm")] Button disassembleDone;
    [Child("ImageDisassembleAcqList/ImageBackground/Scroll View/Viewport/Content")] SceneObject yields;

    /// <summary>The player doesn't want to be asked again.</summary>
    public bool DisassembleCheck { get; set; }

    public void OpenDisassembleCoinfirm(Action actionConfirm, Action actionCancel)
    {
        ShowPage(disassembleQuestion);
        disassembleYes.Does(actionConfirm);
        disassembleNo.Does(actionCancel);
    }

    public void OnChangeValueConfirm(bool isOn) => DisassembleCheck = isOn;

    /// <summary>The gear page below stays.</summary>
    public void CloseDisassembleConfirm() => disassembleQuestion.Active = false;

    public void CloseDisassembleConfirmWithPopup() => HidePage(disassembleQuestion);

    public void OpenDisassembleGearResult(int magicPowder, PDGearDisassembleResultItem[] items)
    {
        ShowPage(disassembleResult);
        disassembleDone.Does(CloseOpenDisassembleGearResult);
        foreach (var row in yields.Children) row.Active = false;
        ShowYield(0, Say("A03_TXT_044", magicPowder));
        foreach (var item in items)
        {
            // Each material has two rows, the second one for what is bound.
            int material = item.itemId - Items.JewelShard - 1;
            if (MaterialTexts.ElementAtOrDefault(material) is { } key) ShowYield((material + 1) * 10 + (item.owned ? 1 : 0), Say(key, item.count));
        }
    }

    void ShowYield(int number, string text)
    {
        var row = yields.Find($"Item{number}");
        (row.Active, row.Need<Text>("Text").Content) = (true, text);
    }

    public void CloseOpenDisassembleGearResult() => HidePage(disassembleResult);
}
