namespace Zererizoz.Client;

/// <summary>The talk with which the hero's main quest begins.</summary>
public sealed partial class PopupNpcTalkControl : TalkBox
{
    List<MainQuestDialogue> lines;
    int lineIndex;

    protected override void Wake()
    {
        base.Wake();
        lines = Hero.MainQuest.MainQuestDialogueList;
        SayLine();
    }

    public override void OnNextScript()
    {
        if (lineIndex < lines.Count - 1)
        {
            lineIndex++;
            SayLine();
            return;
        }
        Ui.HandIn.EndTalk();
        Ui.CloseNpcTalkPopup();
    }

    void SayLine() => Say(Speaker.Of(lines[lineIndex].NpcId), lines[lineIndex].Dialogue, atOnce: 0, perStep: 3);
}
