namespace Zererizoz.Client;

// A ticket gives the hero a new name. It counts from the next sign-in on.
public sealed partial class GameUI
{
    [Child("Canvas2/PanelChangeHeroName/PopupBackground/ImageBg/ImageInput")] InputField heroNameInput;
    [Child("Canvas2/PanelChangeHeroName/PopupBackground/Buttons/Button0")] Button heroNameButton;

    public void OpenChangeHeroNamePopup(int nSlotNo, bool bIsExtraSlot)
    {
        heroNameDialog.Active = true;
        heroNameDialog.MoveFirst();
        Rewire(heroNameButton, () => SendHeroName(nSlotNo, bIsExtraSlot));
    }

    public void SendHeroName(int nSlotNo, bool bIsExtraSlot)
    {
        if (HeroNames.WhatIsWrongWith(heroNameInput.Content) is { } problem) OnDisplayMessage(problem);
        else _controller.SendChangeHeroName(heroNameInput.Content, nSlotNo, bIsExtraSlot);
    }

    public void UpdateChangeHeroName()
    {
        CloseChangeHeroNamePopup();
        GotoLogin();
    }

    public void CloseChangeHeroNamePopup()
    {
        heroNameInput.Content = "";
        heroNameDialog.Active = false;
    }
}
