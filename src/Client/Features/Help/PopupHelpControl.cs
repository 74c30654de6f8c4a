namespace Zererizoz.Client;

/// <summary>A hint with its picture, and the switch that ends all hints.</summary>
public sealed partial class PopupHelpControl : Behaviour
{
    public readonly Signal HelpConfirm = new();

    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/ImageHelp/ImageIco")] Image picture;
    [Child("PopupBackground/ImageHelp/TextDes")] Text description;
    [Child("PopupBackground/Toggle")] Toggle noMoreHints;
    [Child("PopupBackground/Button")] Button confirm;

    protected override void Wake()
    {
        App.Preferences.SetDefault(PreferenceKeys.ShowHelp, 0);
        noMoreHints.SetSilently(App.Preferences.IsOn(PreferenceKeys.ShowHelp));
        noMoreHints.Changed.On(this, isOn => App.Preferences.Switch(PreferenceKeys.ShowHelp, isOn));
        confirm.Clicked.On(this, OnConfirm);
    }

    public void DisplayHelp(int entryId)
    {
        if (Config.HelpEntryList.Find(entryId) is not { } entry) return;
        picture.Sprite = Config.LoadBundleAsset<Sprite>("loadingimages", entry.ImageName);
        (title.Content, description.Content) = (entry.Title, entry.Description);
    }

    void OnConfirm() => HelpConfirm.Raise();
}
