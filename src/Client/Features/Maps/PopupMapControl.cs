using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The map window: the whole world on one page, and on the other one place with lists of what is there.</summary>
public sealed partial class PopupMapControl : Behaviour
{
    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/Toggles/Toggle0")] Toggle worldTab;
    [Child("PopupBackground/Toggles/Toggle1")] Toggle localTab;
    [Child("PopupBackground/Display0")] SceneObject worldPage;
    [Child("PopupBackground/Display0/Scroll View/Viewport/Content")] SceneObject regions;
    [Child("PopupBackground/Display1")] SceneObject localPage;
    [Child("PopupBackground/Display1/ImageMap")] SceneObject mapFrame;

    public readonly Signal<string, int, GameUI.ToastPosition> DisplayToastMessage = new();
    public readonly Signal<int, Vector3, float> Teleport = new();
    public readonly Signal RequestClosePopup = new();

    /// <summary>The one whose map and lists are shown.</summary>
    Continent chosenContinent;
    MapViewPopup map;

    public Func<string> GetPlayerLocationName { get; set; }

    /// <summary>The player wants to know where to get something: the window begins with the world.</summary>
    public bool isGetWay { get; set; }

    static bool IsInField => InGameController.Inst is { IsField: true };

    protected override void Wake()
    {
        chosenContinent = Config.ContinentList.Find(Hero.ContinentId);
        foreach (var tab in (Toggle[])[worldTab, localTab]) tab.Changed.On(this, _ => TurnTo(tab));
        foreach (var tab in ListTabs) tab.Changed.On(this, _ => ChooseList(tab));
        NameRegions();
    }

    protected override void Start() => (isGetWay ? worldTab : localTab).IsOn = true;

    void NameRegions()
    {
        foreach (var (id, button) in regions.Children.Index())
        {
            button.Get<Button>().Does(() => DisplayContinentInfo(id));
            var continent = Config.ContinentList.Find(id);
            button.Active = continent != null;
            if (continent == null) continue;
            button.Need<Text>("Image/Text").Content = continent.Name;
            button.Need<Text>("Image/TextLevel").Content = Say("A02_TXT_132", continent.MinLevel, continent.MaxLevel);
        }
    }

    // --- Pages ---

    void TurnTo(Toggle toggle)
    {
        toggle.Need<Text>("Label").FontSize = toggle.IsOn ? 32 : 30;
        toggle.Need<Outline>("Label").Enabled = toggle.IsOn;
        if (!toggle.IsOn) return;
        (worldPage.Active, localPage.Active) = (toggle == worldTab, toggle == localTab);
        if (toggle == localTab)
        {
            BeginLists();
            ShowMap(IsInField ? FieldScene.Of(chosenContinent.ContinentId) : GetLocalSceneName());
            return;
        }
        TerminateLocalmap();
        title.Content = Say("A02_NAME_001");
    }

    static string GetLocalSceneName() => InGameController.Inst.SceneName;

    void ShowMap(string sceneName)
    {
        TerminateLocalmap();
        title.Content = IsInField ? chosenContinent.Name : GetPlayerLocationName();
        map = Config.LoadBundleAsset<SceneObject>(MapViewUtil.Bundle, "MapImageOnPopup").Copy(mapFrame).Get<MapViewPopup>();
        map.Initialize(sceneName);
        map.OnClickMap.On(this, (_, destination) => StartAutoMoveToWalk(chosenContinent.ContinentId, destination));
    }

    void TerminateLocalmap()
    {
        if (map != null) map.Object.Destroy();
    }

    public void UpdatePartyMemberPosition(int accountHeroId, Vector3 position)
    {
        if (map != null) map.UpdatePartyMemberIcon(accountHeroId, position);
    }

    // --- Called by name only ---

    public static void OnPlaySound(string sound) => Ui.PlaySound(sound);
}
