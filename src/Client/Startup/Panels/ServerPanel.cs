/*
 * Fills three lists that depend on each other: a region lists its groups, a group lists its
 * servers, and pressing a server passes its id to the flow. Open hides the old entries, lists the
 * regions and, where a choice is clear, switches a toggle through Choose, which sets off the same
 * chain as a player's press. Entries are found again by name, so names must be unique within a
 * list, and handlers must be cleared before an entry is used anew. Regions, groups and servers are
 * read from the flow each time.
 */
namespace Zererizoz.Client;

/// <summary>
/// The game servers: regions, their groups, and a group's servers. Entries are named for what they show; they stay when a list
/// is built anew, and show up again.
/// </summary>
public sealed partial class ServerPanel : StartPanel
{
    [Child("ButtonClose")] Button close;
    [Child("Background/Titles")] SceneObject titles;
    [Child("Background/TextBackground")] SceneObject prompt;
    [Child("Background/ServerRegionList/Content")] SceneObject regions;
    [Child("Background/ServerGroupList/ViewPort")] ScrollView groupView;
    [Child("Background/ServerGroupList/ViewPort/Content")] SceneObject groups;
    [Child("Background/RecomendServer")] SceneObject recommended;
    [Child("Background/RecentServer")] SceneObject recent;
    [Child("Background/ServerList")] SceneObject all;

    SceneObject RecommendedList => recommended.Find("Content");
    SceneObject AllList => all.Find("Content");

    protected override void Wake() => Wire(close, () => View.Server_Close());

    public void Open()
    {
        IsOpen = true;
        Clear(regions, groups, RecommendedList, AllList);
        ListRegions();
    }

    /// <summary>The entries of an earlier list wait hidden.</summary>
    static void Clear(params SceneObject[] lists)
    {
        // Hidden entries remain children of their list, so code that counts or indexes entries has
        // to filter by Active.
        foreach (var list in lists)
            foreach (var entry in list.Children) entry.Active = false;
    }

    // --- Regions ---

    void ListRegions()
    {
        foreach (var region in Flow.GameServerRegionList)
            ShowToggle(regions, "RegionToggle", $"RegionGroup:{region.RegionId}", region.Name, (toggle, isOn) => ShowRegion(toggle, isOn, region));
        recommended.Active = recent.Active = false;
        // With several regions and no known server, the player sees only the prompt beside the
        // regions, and nothing is chosen for him.
        bool mustChoose = Flow.GameServerRegionList.Count > 1 && !Flow.IsServerKnown;
        prompt.Active = mustChoose;
        titles.Active = all.Active = !mustChoose;
        // A single region needs no choice and is opened at once. Without entries the pattern gives
        // null, which Choose ignores.
        if (Flow.GameServerRegionList.Count <= 1) Choose(regions.Children is [var only, ..] ? only : null);
        else if (!mustChoose && SelectedGroup is { } group) Choose(regions.Find($"RegionGroup:{group.RegionId}"));
    }

    GameServerGroup SelectedGroup => Flow.GameServerGroupList.Find(group => group.GroupId == Flow.SelectedServer?.GroupId);

    void ShowRegion(Toggle toggle, bool isOn, GameServerRegion region)
    {
        toggle.Need<Outline>("Label").Enabled = isOn;
        // The toggle that goes off reports too. It only loses its outline; the lists belong to the
        // one that goes on.
        if (!isOn) return;
        recommended.Active = titles.Active = all.Active = true;
        prompt.Active = false;
        Clear(groups, RecommendedList, AllList);
        ListGroups(region);
    }

    /// <summary>Switching a toggle off and on fills the lists below it anew.</summary>
    static void Choose(SceneObject entry)
    {
        if (entry == null) return;
        var toggle = entry.Get<Toggle>();
        toggle.IsOn = false;
        toggle.IsOn = true;
    }

    void ShowToggle(SceneObject list, string template, string name, string caption, Action<Toggle, bool> changed)
    {
        var entry = EntryOf(list, template, name);
        var toggle = entry.Get<Toggle>();
        // A reused entry still carries the handler with its earlier region or group, and without
        // this one press would run both.
        toggle.Changed.Clear();
        toggle.Changed.On(this, isOn => changed(toggle, isOn));
        toggle.Group = list.Get<ToggleGroup>();
        toggle.Need<Text>("Label").Content = caption;
        // Comes after the new handler is attached, so that a region's toggle left on from before
        // also drops its outline. Choose switches the right one on later.
        toggle.IsOn = false;
    }

    static SceneObject EntryOf(SceneObject list, string template, string name)
    {
        // The name is the key: an entry hidden by Clear is shown again, and only an unknown name
        // costs a new copy from the template, whose font is then set once.
        var entry = list.Find(name);
        if (entry == null)
        {
            entry = Config.LoadBundleAsset<SceneObject>("gui_intro", template).Copy(list);
            entry.Name = name;
            Config.SetObjectFont(entry);
        }
        entry.Active = true;
        return entry;
    }

    // --- Groups ---

    void ListGroups(GameServerRegion region)
    {
        // A restricted group is listed only if access to it is allowed.
        var open = Flow.GameServerGroupList.FindAll(group => group.RegionId == region.RegionId && (!group.IsAccessRestriction || group.AccessAllowed));
        foreach (var group in open)
            ShowToggle(groups, "Toggle", $"ServerGroup:{group.GroupId}", group.Name, (_, isOn) => ShowGroup(isOn, group));
        recommended.Active = recent.Active = false;
        // The known server's group may lie in another region or be closed to the player. Then this
        // is null and the first group is chosen instead.
        var known = Flow.IsServerKnown ? open.Find(group => group == SelectedGroup) : null;
        // Entries of other regions are still among the children, only hidden. The index must count
        // the visible ones, as it serves both the choice and the scroll position.
        var shown = groups.Children.Where(entry => entry.Active).ToList();
        int chosen = known == null ? 0 : shown.FindIndex(entry => entry.Name == $"ServerGroup:{known.GroupId}");
        Choose(shown.ElementAtOrDefault(chosen));
        // Runs from 1 for the first entry to 0 for the last: the third of five groups gives 1 - 2
        // / 4 = 0.5. The lower bound of 1 prevents a division by zero when there is one group, and
        // the float keeps the fraction.
        groupView.VerticalPosition = 1 - chosen / Math.Max(shown.Count - 1f, 1);
    }

    void ShowGroup(bool isOn, GameServerGroup group)
    {
        if (!isOn) return;
        // The handler for regions has emptied these lists already, but a press on another group
        // comes straight here.
        Clear(RecommendedList, AllList);
        ListServers(group);
    }

    // --- Servers ---

    void ListServers(GameServerGroup group)
    {
        var servers = Flow.ServerList.FindAll(server => server.GroupId == group.GroupId);
        recommended.Active = titles.Need("RecomendServerTitle").Active = servers.Count > 0;
        foreach (var server in Recommended(servers, group)) Fill(EntryOf(RecommendedList, "ServerItem", NameOf(server)), server);
        foreach (var server in servers.OrderBy(server => server.DisplayNo)) Fill(EntryOf(AllList, "ServerItem", NameOf(server)), server);
        // Stays null if the last server isn't in this group; title and entry for recent play are
        // then hidden.
        var last = servers.Find(server => server.VirtualGameServerId == group.LastVirtualGameServerId);
        recent.Active = titles.Need("RecentServerTitle").Active = last != null;
        // One entry shows one server after the other.
        if (last != null) Fill(recent.Children.Count > 0 ? recent.Child(0) : EntryOf(recent, "ServerItem", NameOf(last)), last);
    }

    static string NameOf(Server server) => $"ServerItem:{server.VirtualGameServerId}";

    static IEnumerable<Server> Recommended(List<Server> servers, GameServerGroup group)
    {
        const int leastCrowded = 1, newest = 2;
        // Only recommendable servers take part, whatever the condition. The condition sets their
        // order, and a type other than 1 or 2 keeps that of the server list.
        var chosen = servers.Where(server => server.Recommendable);
        return group.RecommendServerConditionType switch
        {
            leastCrowded => chosen.OrderBy(server => server.CurrentUserCount),
            newest => chosen.OrderByDescending(server => ServerDate.MomentOf(server.OpenTime)),
            _ => chosen,
        };
    }

    void Fill(SceneObject entry, Server server)
    {
        const int full = 4, newForDays = 14;
        // The recent entry is handed from one server to the next, so its name has to follow. For
        // the other lists this sets the same name again.
        entry.Name = NameOf(server);
        entry.Need<Text>("ServerTitle").Content = Say("A01_TXT_069", server.DisplayNo);
        entry.Need<Text>("ServerName").Content = server.ServerName;
        entry.Need<Text>("ServerStatus/Text").Content = server.State;
        if (!string.IsNullOrEmpty(server.TimeZone)) entry.Need<Text>("TimeZone").Content = server.TimeZone;
        // New means opened at most 14 days ago by the device's clock; a server whose opening still
        // lies ahead passes the test as well.
        entry.Need("NewTag").Active = ServerDate.MomentOf(server.OpenTime) >= Clock.DeviceTime.AddDays(-newForDays);
        entry.Need("IcoLock").Active = !server.HeroCreateEnabled;
        entry.Need("tagPK").Active = server.PKEnabled;
        entry.Need("tagLogin").Active = Flow.UserGameServerList.Contains(server.VirtualGameServerId);
        var choose = entry.Find<Button>("Button");
        // Without this, a reused entry would keep its older handlers, and one press would play the
        // sound several times and select each server it ever showed.
        choose.Clicked.Clear();
        Wire(choose, () => Flow.SelectServer(server.VirtualGameServerId));
        // A server under maintenance or with state code 4 stays visible but can't be pressed.
        choose.IsInteractable = !server.IsMaintenance && server.StateCode != full;
    }
}
