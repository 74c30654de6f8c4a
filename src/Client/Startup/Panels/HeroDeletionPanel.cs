namespace Zererizoz.Client;

/// <summary>Deletes a hero once the player has typed the word that the hint shows.</summary>
public sealed partial class HeroDeletionPanel : StartPanel
{
    [Child("Popup/InputField")] InputField word;
    [Child("Popup/ButtonConfirm")] Button confirm;
    [Child("ButtonClose")] Button close;

    Character hero;

    protected override void Wake()
    {
        Wire(confirm, Delete);
        Wire(close, View.CharacterSelect_DeletePopup_Close);
    }

    public void Open(Character hero)
    {
        this.hero = hero;
        IsOpen = true;
        word.Content = "";
    }

    void Delete()
    {
        if (word.Content != Config.Dic["A01_TXT_024"])
        {
            View.MessageLog_Open(Config.Dic["A01_TXT_034"]);
            return;
        }
        Flow.DeleteCharacter(hero.CharacterAccountId);
        View.CharacterSelect_DeletePopup_Close();
    }
}
