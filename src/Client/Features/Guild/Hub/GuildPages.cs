namespace Zererizoz.Client;

/// <summary>
/// A page of the hub. Its bar lists all places of the guild: the page's own are the tabs "Toggle0", "Toggle1" and so on, the others the links
/// "Button0", "Button1" and so on. A display is made when it is first shown.
/// </summary>
/// <param name="tabs">the templates of the tabs' displays.</param>
public abstract partial class GuildPage(params string[] tabs) : Behaviour
{
    readonly record struct Entry(int Page, int Tab, string Key, string Icon);

    static readonly Entry[] OfMembers =
    [
        new(PopupGuildControl.Management, 0, "A27_BTN_010", "guild"), new(PopupGuildControl.Management, 1, "A27_BTN_012", "party"),
        new(PopupGuildControl.Management, 2, "A27_BTN_011", "globe"), new(PopupGuildControl.Management, 3, "A27_BTN_013", "book"),
    ];

    static readonly Entry[] OfOutsiders =
    [
        new(PopupGuildControl.Management, 0, "A27_BTN_005", "flag"), new(PopupGuildControl.Management, 1, "A27_BTN_006", "globe"),
        new(PopupGuildControl.Management, 2, "A27_BTN_007", "mail"),
    ];

    static readonly Entry[] Beyond =
    [
        new(PopupGuildControl.House, 0, "A27_BTN_050", "gift"), new(PopupGuildControl.House, 1, "A27_BTN_051", "buff"),
        new(PopupGuildControl.Dungeon, 0, "A27_BTN_057", "dungeon"), new(PopupGuildControl.Shop, 0, "A27_BTN_055", "shop"),
    ];

    [Child("Toggles")] SceneObject bar;
    [Child("Displays")] SceneObject displays;

    PopupGuildControl window;

    /// <summary>The tab that is shown.</summary>
    protected int ShownTab { get; private set; } = -1;

    public void EntryAction(int page, int tab)
    {
        window = Object.GetInParents<PopupGuildControl>();
        int links = 0;
        foreach (var entry in (PopupGuildControl.HasGuild ? OfMembers : OfOutsiders).Concat(Beyond))
            AddEntry(entry, entry.Page == page ? $"Toggle{entry.Tab}" : $"Button{links++}", isTab: entry.Page == page);
        if (tabs.Length == 1) tab = 0;
        // A page with several tabs switches its tab on and then applies it, and asks the server both times.
        else OnChangeLeftToggleValue(tab);
        OnChangeLeftToggleValue(tab);
    }

    void AddEntry(Entry entry, string name, bool isTab)
    {
        var made = PopupGuildControl.CreateGuildObject("GuildTab", bar);
        var icon = made.Need<Image>("Icon");
        (made.Name, made.Need<Text>("Label").Content) = (name, Say(entry.Key));
        (icon.Sprite, made.Need("Lock").Active) = (Pictures.Common($"menu_{entry.Icon}"), !isTab && !PopupGuildControl.HasGuild);
        made.Get<Button>().Does(() =>
        {
            if (isTab) OnChangeLeftToggleValue(entry.Tab);
            else if (PopupGuildControl.HasGuild) window.OpenGuild(entry.Page, entry.Tab);
            else window.NonGuildToast();
        });
    }

    public void OnChangeLeftToggleValue(int chosen)
    {
        ShownTab = chosen;
        for (int tab = 0; tab < tabs.Length; tab++) ChangeToggleLabel(bar.Need($"Toggle{tab}"), tab == chosen);
        ChangeDisplay<GuildDisplay>(tabs[chosen]).Enter();
    }

    static void ChangeToggleLabel(SceneObject toggle, bool isOn)
    {
        (toggle.Need("Mark").Active, toggle.Need("Label").Active) = (isOn, !isOn);
        toggle.Need<Text>("Mark/Label").Content = toggle.Need<Text>("Label").Content;
    }

    public void Refresh()
    {
        foreach (var display in displays.GetInChildren<GuildDisplay>()) display.Refresh();
    }

    /// <summary>Asks anew for the list that is in view.</summary>
    public void Relist()
    {
        foreach (var list in displays.GetInChildren<GuildTableDisplay>()) list.Enter();
    }

    /// <summary>Shows one display in place of all others, until a tab is chosen.</summary>
    public T ChangeDisplay<T>(string template) where T : GuildDisplay
    {
        foreach (var display in displays.Children) display.Active = display.Name == template;
        var shown = displays.Find(template);
        return (shown != null ? shown : PopupGuildControl.CreateGuildObject(template, displays)).Get<T>();
    }
}

/// <summary>A page from which other guilds are looked at.</summary>
public abstract partial class GuildBrowsingPage(params string[] tabs) : GuildPage(tabs)
{
    public void UpdateGuildInfoOther(Guild guild) =>
        ChangeDisplay<OtherGuildDisplay>("DisplayOtherGuild").AssembleGuildInfoDisplay(guild, back: () => OnChangeLeftToggleValue(ShownTab));
}

public sealed partial class PopupNonGuildManagementControl() : GuildBrowsingPage("DisplayGuildEstablish", "DisplayGuildList", "DisplayGuildInvitation");

public sealed partial class PopupGuildManagementControl()
    : GuildBrowsingPage("DisplayMyGuild", "DisplayGuildMember", "DisplayGuildList", "DisplayGuildHistory");

public sealed partial class PopupGuildHouseManagementControl() : GuildPage("DisplayGuildDonation", "DisplayGuildBuff")
{
    // --- Called by name only ---

    public static void UpdateGuildDonationInfo() => Ui.UpdateGuildDonationInfo();
    public static void UpdateGuildDonationWaterOfLife() => Ui.UpdateGuildDonationWaterOfLife();
    public static void UpdateGuildDonationUnOwnGold() => Ui.UpdateGuildDonationUnOwnGold();
    public static void UpdateGuildOwnBuffReceive() => Ui.UpdateGuildOwnBuffReceive();
}

public sealed partial class PopupGuildDungeonControl() : GuildPage("DisplayGuildDungeon");

public sealed partial class PopupGuildShopControl() : GuildPage("DisplayGuildShop");

/// <summary>What a page shows for one of its tabs.</summary>
public abstract partial class GuildDisplay : Behaviour
{
    protected PopupGuildControl Hub => field = field != null ? field : Object.GetInParents<PopupGuildControl>();
    protected GuildPage Page => Object.GetInParents<GuildPage>();

    protected static bool IsGuildMaster => Hero.Name == Hero.Guild.MasterName;

    /// <summary>Its tab has been chosen.</summary>
    public virtual void Enter() { }

    /// <summary>It is in view, and what it shows has changed.</summary>
    public virtual void Refresh() { }

    protected static Sprite GetGuildSprite(string name) => Config.LoadBundleAsset<Sprite>(PopupGuildControl.Bundle, name);
    protected static string ClassName(int characterId) => Config.DefaultCharacterList.Find(characterId)?.Name ?? "";

    /// <summary>Fills texts below an object, by their paths. Large numbers are grouped.</summary>
    protected static void Write(SceneObject parent, params (string Path, object Value)[] texts)
    {
        foreach (var (path, value) in texts) parent.Need<Text>(path).Content = $"{value:#,##0}";
    }

    protected void On(string path, Action pressed) => Need<Button>(path).Does(pressed);

    /// <summary>The guild's gold and water at the top, and the hero's points where the display has room for them.</summary>
    protected void ShowStock(Guild guild)
    {
        Write(Object, ("ImageGoldBg/TextValue", guild.Gold), ("ImageWaterBg/TextValue", guild.Water));
        if (Find("ImagePointBg/TextValue") != null) Write(Object, ("ImagePointBg/TextValue", guild.GuildPoint));
    }
}
