namespace Zererizoz.Client;

/// <summary>The pictures that many windows show.</summary>
public static class Pictures
{
    /// <param name="name">in "resources/common".</param>
    public static Sprite Common(string name) => App.Current.Resources.Load<Sprite>($"common/{name}");

    public static Sprite Item(int itemId) => Config.LoadBundleAsset<Sprite>("gui_items", $"item_{itemId}");

    public static Sprite Gear(int gearId) => CardParts.Picture($"eqmt_{gearId}");
}
