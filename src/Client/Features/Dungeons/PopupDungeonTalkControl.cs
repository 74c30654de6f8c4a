namespace Zererizoz.Client;

/// <summary>A line of a talk in a dungeon. "Player" stands for the hero's name or face.</summary>
/// <param name="faceFileName">a sprite of the dungeons' bundle.</param>
/// <param name="content">the key of the words.</param>
public sealed record TalkScriptElement(string nameKey, string faceFileName, string content);

/// <summary>The talk with which a dungeon begins.</summary>
public sealed partial class PopupDungeonTalkControl : TalkBox
{
    const string Player = "Player";

    Queue<TalkScriptElement> linesToSay = [];

    public void StartTalk(TalkScriptElement[] scripts)
    {
        linesToSay = new(scripts);
        OnNextScript();
    }

    public override void OnNextScript()
    {
        if (linesToSay.TryDequeue(out var line)) Say(SpeakerOf(line), Config.Dic[line.content], atOnce: 1, perStep: 2);
        else Ui.CloseDungeonTalkPopup();
    }

    static Speaker SpeakerOf(TalkScriptElement line) => new(
        line.nameKey == Player ? Speaker.Hero.Name : Config.Dic.GetValueOrDefault(line.nameKey, "INVALID_NAMEKEY"),
        line.faceFileName == Player ? Speaker.Hero.Portrait : Config.LoadBundleAsset<Sprite>("gui_indungeon", line.faceFileName));
}
