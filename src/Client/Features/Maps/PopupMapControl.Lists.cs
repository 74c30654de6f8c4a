/*
 * Fills the list beside the map with the people, monsters or portals of chosenContinent. Switching
 * a tab on leads through ChooseList to one of three list methods, which turn their data into Entry
 * values. Fill then matches the rows to these entries and ties each row's button to StartAutoMove.
 */
using System.Numerics;

namespace Zererizoz.Client;

// The people, monsters and portals beside the map.
public sealed partial class PopupMapControl
{
    const int BuffNpcId = 3;

    readonly record struct Entry(int Id, string Name, int ContinentId, Vector3 Destination, string Level = "", bool IsPrey = false, bool IsPerson = false);

    [Child("PopupBackground/Display1/ImageToggles/Toggles/ToggleMap0")] Toggle npcTab;
    [Child("PopupBackground/Display1/ImageToggles/Toggles/ToggleMap1")] Toggle monsterTab;
    [Child("PopupBackground/Display1/ImageToggles/Toggles/ToggleMap2")] Toggle portalTab;
    [Child("PopupBackground/Display1/ImageToggles/Image")] SceneObject hint;
    [Child("PopupBackground/Display1/ImageToggles/Scroll View/Viewport/Content")] SceneObject list;

    Toggle[] ListTabs => [npcTab, monsterTab, portalTab];

    /// <summary>Begins with the people, and lists them anew even if they were shown.</summary>
    void BeginLists()
    {
        // Switching all tabs off first makes turning npcTab on a change even when it was already
        // on.
        foreach (var tab in ListTabs) tab.IsOn = false;
        npcTab.IsOn = true;
    }

    void ChooseList(Toggle toggle)
    {
        toggle.Need<Outline>("Label").Enabled = toggle.IsOn;
        // A tab that goes off only loses its outline; the one that comes on fills the list, and
        // only in a field.
        if (!toggle.IsOn || !IsInField) return;
        if (toggle == portalTab) ListPortals();
        else if (toggle == monsterTab) ListMonsters();
        else ListPeople(App.Scenes.Active.Name == "Town");
    }

    void ListPeople(bool isTown)
    {
        var people = chosenContinent.NpcList.ConvertAll(npc =>
            new Entry(npc.NpcId, npc.Name, npc.ContinentId, Beside(new(npc.XPosition, npc.YPosition, npc.ZPosition), npc.YRotation), IsPerson: true));
        // Added only in Town and only if configured. Unlike the people above, this entry leaves
        // IsPerson false and has continent 0.
        if (isTown && Config.NpcBuffMaster is { } master)
            people.Add(new(BuffNpcId, Say(master.NameKey), 0,
                Beside(new((float)master.XPosition, (float)master.YPosition, (float)master.ZPosition), master.YRotation)));
        Fill("marker_npc", people);
    }

    static Vector3 Beside(Vector3 npc, float rotationY)
    {
        const float distance = 2;
        // A rotationY of 0 gives an angle of 90 degrees, so cos 0 and sin 1 put the point 2 units
        // further along z.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(rotationY + 90));
        return npc + new Vector3(cos, 0, sin) * distance;
    }

    void ListMonsters() => Fill("marker_monster", [.. chosenContinent.MonstersOnMap.Select(monster => new Entry(
        monster.MonsterCharacterId, monster.Name, monster.ContinentId, new(monster.XPosition, monster.YPosition, monster.ZPosition),
        Say("A02_TXT_133", monster.Level), IsPrey: true))]);

    void ListPortals() => Fill("marker_portal", chosenContinent.PortalList.ConvertAll(portal =>
        new Entry(portal.PotalId, portal.Name, portal.ContinentId, new(portal.StartXPosition, portal.StartYPosition, portal.StartZPosition))));

    void Fill(string marker, List<Entry> entries)
    {
        hint.Active = entries.Count > 0;
        var template = Config.LoadBundleAsset<SceneObject>(MapViewUtil.Bundle, "ImageMapItem");
        while (list.ChildCount < entries.Count) template.Copy(list);
        while (list.ChildCount > entries.Count) list.Child(list.ChildCount - 1).Destroy();
        // The counts match by now, so Zip leaves out neither row nor entry. A reused row may still
        // show another entry, so its texts are all written again, even an empty Level.
        foreach (var (row, entry) in list.Children.Zip(entries))
        {
            row.Name = $"ImageMapItem:{entry.Id}";
            row.Need<Image>("Marker").Sprite = Config.LoadBundleAsset<Sprite>(MapViewUtil.Bundle, marker);
            row.Need<Text>("Text").Content = entry.Name;
            row.Need<Text>("Text/TextLevel").Content = entry.Level;
            row.Need<Button>("Text").Does(() => StartAutoMove(entry));
        }
    }
}
