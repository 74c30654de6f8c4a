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

    /// <summary>What takes longest to read of the others, the slowest first. Each would hold up the frame in which its window opens.</summary>
    static readonly (string Bundle, string[] Templates)[] slow =
    [
        ("gui_map", ["PanelPopupMap"]), ("gui_system", ["Display0", "PanelPopupConfig"]),
        ("gui_refinery",
        [
            "PanelPopupRefinery", "ReinforceDisplay0", "ReinforcementRefinery", "UltimateEnchantRefinery", "PanelPopupUltimateRefinery",
            "UltimateEnchantDisplay0",
        ]),
        ("gui_shop", ["PanelPopupVarietyShop", "PanelPopupGachaShop", "NewGacha_Display0", "PanelPopupLuxuryShop"]),
        ("gui_pet", ["Display0", "PanelPopupPet"]), ("gui_training", ["Display0"]), ("gui_assignment", ["PanelPopupAssignment", "Display0"]),
        ("gui_illustrated", ["PanelPopupIllustrated"]), ("gui_popupdungeon", ["Display0"]), ("gui_exchangeshop", ["PanelPopupExchangeShop", "Display0"]),
        ("gui_quests", ["PanelPopupQuest", "Display0"]), ("gui_growth", ["PanelPopupGrowth", "Display0"]), ("gui_warehouse", ["PanelPopupWarehouse"]),
        ("gui_achievement", ["PanelPopupAchieve", "Titles"]), ("gui_collection", ["PanelPopupCollection", "Display0"]),
        ("gui_chat", ["PanelPopupChat", "ItemMsg"]),
        ("gui_party", ["PanelPopupParty"]), ("gui_ranking", ["PanelPopupRanking"]), ("gui_friend", ["PanelPopupFriend"]), ("gui_post", ["PanelPopupPost"]),
        ("gui_vip", ["PanelPopupVip", "Display0"]), ("gui_newserver", ["PanelPopupSpecialEvent"]), ("gui_guild", ["PanelPopupGuild"]),
    ];

    /// <summary>Large pictures that a window shows as soon as it opens, and that its template doesn't name.</summary>
    static readonly (string Bundle, string Start, int Count)[] pictures =
    [
        ("gui_popupdungeon", "dungeon_0", 1), ("gui_popupdungeon", "ico_country_", 5), ("gui_illustrated", "img_illustrated_", 10),
        ("gui_shop", "img_gacha_", 5),
    ];

    /// <summary>Reads them one by one in quiet frames. Behind the loading screen they would keep the hero from coming into play.</summary>
    public static IEnumerator<Wait> ReadSlowOnes()
    {
        App.Current.Ui.TakeRoomForPictures();
        foreach (var start in SlowOnes())
        {
            yield return Wait.Until(IsQuiet);
            yield return start();
        }
    }

    /// <summary>The hero is in play, and the player touches nothing.</summary>
    static bool IsQuiet() => !Ui.IsSceneChanging && !Ui.LoadingScreen.IsLoadingActiveSelf && App.Current.Input.Touches.Count == 0;

    static IEnumerable<Func<AssetLoad>> SlowOnes()
    {
        yield return () => App.Current.Resources.LoadLater<SceneObject>($"Characters/Player{Config.GetParentHeroId(Hero.CharacterId):00}");
        foreach (var (bundle, templates) in slow)
            foreach (string template in templates) yield return () => Config.GetAssetBundleFromDic(bundle)?.LoadLater<SceneObject>(template);
        foreach (var (bundle, start, count) in pictures)
            for (int number = 1; number <= count; number++)
            {
                string name = $"{start}{number:00}";
                yield return () => Config.GetAssetBundleFromDic(bundle)?.LoadLater<Sprite>(name);
            }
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
