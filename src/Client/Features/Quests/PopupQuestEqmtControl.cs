namespace Zererizoz.Client;

/// <summary>One reward in full, before the hero has it: an item, a gear or a pet. The template hides all three views.</summary>
public sealed partial class PopupQuestEqmtControl : Behaviour
{
    const string Gears = "gui_equipments", White = "FFFFFF", Red = "FF0000";

    [Child("EquipmentInfo/ImageItemInfo")] SceneObject itemView;

    public void DisplayHeroItemInfo(int itemId, int itemCount)
    {
        if (Config.ItemList.Find(itemId) is not { } item) return;
        itemView.Active = true;
        Write(itemView, "ItemName", item.Name);
        Write(itemView, "TextDescription", item.Description);
        var slot = itemView.Find("Item");
        Draw(slot, "ImageEquipment", "gui_items", $"item_{itemId:0000}");
        Draw(slot, "ImageFrame", Gears, $"grd_{item.Grade:00}");
        Write(slot, "TextType", item.ItemTypeName);
        Write(slot, "TextCount", itemCount < 1 ? "" : $"{itemCount}");
        string classes = Config.Dic[item.ExclusiveAdvancedHero ? "A21_TXT_093" : "A03_TXT_213"];
        Require(slot, "TextJob", Config.Dic["A03_TXT_185"], classes, isMet: !item.ExclusiveAdvancedHero || Hero.IsAdvanced);
        Require(slot, "TextLvl", Config.Dic["A03_TXT_186"], Say("A03_TXT_059", item.CsRequiredHeroLevel), isMet: !(Hero.TotalLevel < item.CsRequiredHeroLevel));
    }

    // --- What the views share ---

    static void Write(SceneObject view, string path, string text) => view.Find<Text>(path).Content = text;

    static void Draw(SceneObject view, string path, string bundle, string sprite) =>
        view.Find<Image>(path).Sprite = Config.LoadBundleAsset<Sprite>(bundle, sprite);

    /// <summary>Shows a line whose only child holds the value.</summary>
    static void Fill(SceneObject line, string name, string value)
    {
        line.Active = true;
        (line.Get<Text>().Content, line.Child(0).Get<Text>().Content) = (name, value);
    }

    /// <summary>What the hero lacks is red.</summary>
    static void Require(SceneObject view, string path, string name, string value, bool isMet) =>
        Fill(view.Find(path), isMet ? name : Say("A03_TXT_211", Red, name), isMet ? value : Say("A03_TXT_211", Red, value));
}
