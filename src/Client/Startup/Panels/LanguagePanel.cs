namespace Zererizoz.Client;

/// <summary>Lets a new player choose a language. It speaks without the servers' texts, which depend on the choice.</summary>
public sealed partial class LanguagePanel : StartPanel
{
    /// <summary>The game has no texts in them.</summary>
    static readonly EnServerLanguage[] Missing = [EnServerLanguage.Arabic, EnServerLanguage.ChineseSimplified, EnServerLanguage.Thai];

    [Child("LanguageSelect")] SceneObject window;
    [Child("LanguageSelect/ImageTitle/TextTitle")] Text title;
    [Child("LanguageSelect/ImageBackground/Viewport")] LayoutElement room;
    [Child("LanguageSelect/ImageBackground/Viewport/Content")] SceneObject list;
    [Child("LanguageSelect/ImageConfirm")] SceneObject question;
    [Child("LanguageSelect/ImageConfirm/ImageContent/TextContent")] Text warning;
    [Child("LanguageSelect/ImageConfirm/ImageButtonOk")] Button yes;
    [Child("LanguageSelect/ImageConfirm/ImageButtonNo")] Button no;

    EnServerLanguage chosen;

    protected override void Wake()
    {
        var template = App.Resources.Load<SceneObject>("Intro/ImageLanguage");
        foreach (var language in Config.SupportedLanguageList.Keys.Except(Missing))
        {
            var entry = template.Copy(list);
            entry.Name = language.ToString();
            entry.Need<Text>("TextLanguage").Content = Config.GetSelectLanguageEmbeddedText(language, 1);
            entry.Get<Button>().Clicked.On(this, () => ShowConfirmSelectLanguage(language));
        }
        list.Rectangle.ArrangeNow();
        room.PreferredHeight = Math.Min(room.PreferredHeight, list.Rectangle.Height);
        yes.Clicked.On(this, Choose);
        no.Clicked.On(this, () => question.Active = false);
        Run(ChangeTextSelectLanguage);
    }

    /// <summary>Whoever doesn't read one language may read the other.</summary>
    IEnumerator<Wait> ChangeTextSelectLanguage()
    {
        for (int i = 0; ; i++)
        {
            title.Content = Config.GetSelectLanguageText(i);
            yield return Wait.Seconds(5);
        }
    }

    void ShowConfirmSelectLanguage(EnServerLanguage language)
    {
        chosen = language;
        warning.Content = Config.GetSelectLanguageEmbeddedText(language, 2);
        yes.Need<Text>("TextButtonOk").Content = Config.GetSelectLanguageEmbeddedText(language, 3);
        no.Need<Text>("TextButtonNo").Content = Config.GetSelectLanguageEmbeddedText(language, 4);
        question.Active = true;
    }

    void Choose()
    {
        window.Active = false;
        Flow.ChooseLanguage(chosen);
    }
}
