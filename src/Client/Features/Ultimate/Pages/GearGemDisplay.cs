namespace Zererizoz.Client;

/// <summary>Raises one socket of ultimate gear with gems of the socket's kind.</summary>
public sealed partial class GearGemDisplay : UltimateDisplay
{
    [Child("SlotTopCenter")] WorkSlot slot;
    [Child("GemSockets")] Rows sockets;
    [Child("ImageMidBg/Resource/Gems")] Rows gems;
    [Child("ImageMidBg/Resource/Toggles/botValue")] Text effect;

    int gemIndex;

    UltimateAwakeLevelAttr Socket => RowsOf(HeroGear.Gem)[gemIndex];

    protected override Bill Bill => new(RecipeOf(Socket).Gold, GemsFor(Socket));

    static UltimateGemEnchantRecipe RecipeOf(UltimateAwakeLevelAttr socket) =>
        Config.UltimateGemEnchantRecipeList.Find(static row => (row.UltimateAwakeningLevel, row.AttrId), (socket.AwakeLevel, socket.AttrId));

    static EnchantResource GemsFor(UltimateAwakeLevelAttr socket) => Needs(RecipeOf(socket).MaterialItemId, RecipeOf(socket).MaterialItemCount);

    protected override void Take(HeroGear gear) => (Gear, gemIndex) = (gear, 0);

    protected override void Draw()
    {
        base.Draw();
        Place(slot, Gear, isAwaited: true);
        var rows = RowsOf(HeroGear.Gem);
        sockets.Show(rows, (UltimateValueRow line, UltimateAwakeLevelAttr row) =>
            line.ShowSocket(row, Gear.GetGemOption(row.AttrId), RecipeOf(row).MaterialItemId, row == rows[gemIndex]));
        ShowTerms();
        if (Gear == null) return;

        effect.Content = Say("A05_TXT_203", Config.GetAttrName(Socket.AttrId));
        gems.Show(rows.Index(), (ResourceSlot button, (int Index, UltimateAwakeLevelAttr Row) socket) =>
        {
            button.Show(GemsFor(socket.Row), "A05_TXT_214");
            button.Cell.IsChosen = socket.Index == gemIndex;
            button.Cell.Tapped = () =>
            {
                gemIndex = socket.Index;
                Draw();
            };
        });
    }

    protected override void Begin()
    {
        var socket = Socket;
        if (Gear.GetGemOption(socket.AttrId) >= socket.AttrMaxValue) Toast("A05_TXT_222");
        else Request(() => UltimateHub.SendUltimateGearGemEnchantEvent.Raise(Gear.AccountHeroGearId, RecipeOf(socket).MaterialItemId, UseOwned));
    }
}
