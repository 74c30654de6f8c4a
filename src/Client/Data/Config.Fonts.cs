namespace Zererizoz.Client;

// The font of the player's language, and what wears it.
public partial class ConfigStore
{
    Font font;

    /// <summary>Templates that are copied again and again.</summary>
    public Dictionary<string, SceneObject> GuiPoolList { get; } = [];

    /// <summary>Takes the font out of the language's bundle, once it is there.</summary>
    public void InitializeFont()
    {
        font ??= LoadBundleAsset<Font>(GetLanguageAssetBundleName(), "Daum_SemiBold");
        SetFontIntro();
    }

    public void SetFontIntro()
    {
        foreach (string name in (string[])["Object", "Canvas", "Canvas2"])
            if (SceneObject.Named(name) is var o && o != null) SetObjectFont(o);
    }

    /// <summary>Gives the font to every text of an object, and lets the texts shrink where a language needs more room.</summary>
    public void SetObjectFont(SceneObject o)
    {
        foreach (var text in o.GetInChildren<Text>(hidden: true))
        {
            text.Font = font;
            if (text.FitsBest) continue;
            text.FitsBest = true;
            text.BestFitMax = text.FontSize;
            text.BestFitMin = 2;
        }
    }

    public void SetGameUIFont()
    {
        SceneObject canvas = SceneObject.Named("Canvas"), canvas2 = SceneObject.Named("Canvas2");
        if (canvas == null || canvas2 == null) return;
        SetFont(canvas, font);
        SetFont(canvas2, font);
    }

    public void SetGUIPoolFont()
    {
        foreach (var template in GuiPoolList.Values) SetObjectFont(template);
    }

    /// <summary>The character viewer shows the game's own font.</summary>
    public void SetCharacterMonitorFont()
    {
        if (SceneObject.Named("Canvas") is var canvas && canvas != null) SetFont(canvas, null);
    }

    static void SetFont(SceneObject o, Font font)
    {
        foreach (var text in o.GetInChildren<Text>(hidden: true)) text.Font = font;
    }
}
