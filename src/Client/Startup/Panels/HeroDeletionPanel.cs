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
        Wire(confirm, Confirm);
        Wire(close, View.CloseHeroDeletion);
    }

    public void Open(Character hero)
    {
        this.hero = hero;
        IsOpen = true;
        word.Content = "";
    }

    void Confirm()
    {
        if (word.Content != Config.Dic["A01_TXT_024"])
        {
            View.OpenMessage(Config.Dic["A01_TXT_034"]);
            return;
        }
        Flow.DeleteHero(hero.CharacterAccountId);
        View.CloseHeroDeletion();
    }
}
