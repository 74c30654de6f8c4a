namespace Zererizoz.Client;

/// <summary>A ticket gives the hero a new name. It counts from the next sign-in on.</summary>
public sealed partial class HeroNameDialog : HudBehaviour
{
    [Child("Canvas2/PanelChangeHeroName")] SceneObject heroNameDialog;
    [Child("Canvas2/PanelChangeHeroName/PopupBackground/ImageBg/ImageInput")] InputField heroNameInput;
    [Child("Canvas2/PanelChangeHeroName/PopupBackground/Buttons/Button0")] Button heroNameButton;

    protected override void Wake()
    {
        On(heroNameDialog, "PopupBackground/Buttons/Button1", CloseChangeHeroNamePopup);
        On(heroNameDialog, "PopupBackground/ButtonClose", CloseChangeHeroNamePopup);
    }

    public void OpenChangeHeroNamePopup(int slotNo, bool isExtraSlot)
    {
        heroNameDialog.Active = true;
        heroNameDialog.MoveFirst();
        var ticket = Hero.GetInventorySlot(slotNo, isExtraSlot);
        Rewire(heroNameButton, () => SendHeroName(ticket));
    }

    void SendHeroName(InventorySlot ticket)
    {
        if (!Hero.Has(ticket)) CloseChangeHeroNamePopup();
        else if (HeroNames.WhatIsWrongWith(heroNameInput.Content) is { } problem) Ui.OnDisplayMessage(problem);
        else Requests.SendChangeHeroName(heroNameInput.Content, ticket.SlotNo, ticket.IsExtraSlot);
    }

    public void UpdateChangeHeroName()
    {
        CloseChangeHeroNamePopup();
        Ui.GotoLogin();
    }

    void CloseChangeHeroNamePopup()
    {
        heroNameInput.Content = "";
        heroNameDialog.Active = false;
    }
}
