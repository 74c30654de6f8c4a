namespace Zererizoz.Client;

/// <summary>The talk with which the hero's main quest begins.</summary>
public sealed partial class PopupNpcTalkControl : TalkBox
{
    List<MainQuestDialogue> lines;
    int m_nNowScriptNum;

    protected override void Wake()
    {
        base.Wake();
        lines = Hero.MainQuest.MainQuestDialogueList;
        SayLine();
    }

    public override void OnNextScript()
    {
        if (m_nNowScriptNum < lines.Count - 1)
        {
            m_nNowScriptNum++;
            SayLine();
            return;
        }
        Ui.HandIn.EndTalk();
        Ui.CloseNpcTalkPopup();
    }

    void SayLine() => Say(Speaker.Of(lines[m_nNowScriptNum].NpcId), lines[m_nNowScriptNum].Dialogue, atOnce: 0, perStep: 3);
}
