namespace Zererizoz.Client;

// The windows for accounts that move to another service. The lobby's buttons open them.
public sealed partial class Intro
{
    SceneObject relocation;

    public void OpenServiceRelocationPopup() => OpenRelocation("PanelPopupServiceRelocation");

    public void OpenServiceTransferPopup() => OpenRelocation("PanelPopupServiceTransfer");

    void OpenRelocation(string name)
    {
        if (relocation != null) return;
        Sound_Button_Play();
        var template = Config.LoadBundleAsset<SceneObject>("gui_system", name);
        if (template == null) return;
        Cover(IntroOperation.Relocation);
        relocation = template.Copy(Named("Canvas"));
        relocation.Name = name;
        relocation.Need<Button>("PopupBackground/ButtonClose").Clicked.On(this, CloseRelocation);
    }

    void CloseRelocation()
    {
        Uncover(IntroOperation.Relocation);
        relocation.Destroy();
    }

    /// <summary>A wheel that turns as long as one of them asks the servers.</summary>
    public void SetLoading(bool isActive, bool showIcon)
    {
        var loading = Named("Canvas2/Loading");
        loading.Active = isActive;
        loading.Need("Icon").Active = showIcon;
    }
}
