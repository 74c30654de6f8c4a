namespace Zererizoz.Client;

/// <summary>Somebody of the town explains the shop of wishes. It stays until whoever opened it takes it away.</summary>
public sealed partial class PopupTalkControl : Behaviour
{
    /// <summary>The player has read it.</summary>
    public readonly Signal FinishEvent = new();

    [Child("PopupBackground/ImageNpc")] Image person;
    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/TextContents/Viewport/Text")] Text contents;
    [Child("PopupBackground/ButtonNext")] Button next;
    [Child("PopupBackground/ButtonNext/Text")] Text caption;

    protected override void Wake()
    {
        person.Sprite = Config.LoadBundleAsset<Sprite>("gui_quests", "npc_0002");
        title.Content = Say("NPC_NAME_0002");
        contents.Content = Say("A29_TXT_033");
        caption.Content = Say("A29_BTN_001");
        next.Clicked.Clear();
        next.Clicked.On(this, FinishEvent.Raise);
    }
}
