namespace Zererizoz.Client;

/// <summary>The windows that players open most are read in the background, one after the other.</summary>
public static class WindowPreloader
{
    static readonly (string Bundle, string Template, string Key)[] preloaded =
    [
        ("gui_popupcharacter", "PanelPopupCharacter", null), ("gui_popupdungeon", "PanelPopupDungeon", null),
        ("gui_training", "PanelPopupTraining", null), ("gui_reward", "PanelPopupReward", null),
        ("gui_popupcharacter", "Display0", "popChDisp0"), ("gui_popupcharacter", "Display1", "popChDisp1"),
        ("gui_popupcharacter", "PanelPopupCharacterPopup", "popChPop"),
        ("gui_reward", "Display0", "popRwdDisp0"), ("gui_reward", "Display4", "popRwdDisp4"),
    ];

    /// <summary>What takes longest to read of the others, with the pictures that it brings. Each would hold up the frame in which its window opens.</summary>
    static readonly (string Bundle, string Template)[] slow =
    [
        ("gui_map", "PanelPopupMap"), ("gui_system", "Display0"), ("gui_refinery", "PanelPopupRefinery"), ("gui_refinery", "ReinforceDisplay0"),
        ("gui_shop", "PanelPopupVarietyShop"), ("gui_pet", "Display0"), ("gui_training", "Display0"), ("gui_refinery", "UltimateEnchantRefinery"),
        ("gui_shop", "PanelPopupGachaShop"),
    ];

    /// <summary>Reads them one a frame, beginning with the slowest, while the first loading screen still stands.</summary>
    public static IEnumerator<Wait> ReadSlowOnes()
    {
        yield return Config.GetAssetBundleFromDic("gui_popupdungeon")?.LoadLater<Sprite>("dungeon_001");
        foreach (var (bundle, template) in slow) yield return Config.GetAssetBundleFromDic(bundle)?.LoadLater<SceneObject>(template);
    }

    public static IEnumerator<Wait> StartLoadResources()
    {
        Config.GuiPoolList.Clear();
        foreach (var (bundle, template, key) in preloaded)
        {
            var load = Config.GetAssetBundleFromDic(bundle)?.LoadLater<SceneObject>(template);
            yield return load;
            // The bundle keeps what it has read for whoever opens the window.
            if (key != null && load?.Asset is var part && part != null) Config.GuiPoolList[key] = part;
        }
        Config.SetGUIPoolFont();
    }
}
