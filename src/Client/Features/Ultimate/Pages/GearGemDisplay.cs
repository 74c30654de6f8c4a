namespace Zererizoz.Client;

/// <summary>Raises one socket of ultimate gear with gems of the socket's kind.</summary>
public sealed partial class GearGemDisplay : UltimateDisplay
{
    [Child("SlotTopCenter")] WorkSlot slot;
    [Child("GemSockets")] Rows sockets;
    [Child("ImageMidBg/Resource/Gems")] Rows gems;
    [Child("ImageMidBg/Resource/Toggles/botValue")] Text effect;

    int gemIndex;

    /// <summary>Those of the gear's awakening level that gems can raise.</summary>
    UltimateAwakeLevelAttr[] Sockets => Array.FindAll(RowsOf(GearValue.Gem), static row => RecipeOf(row) != null);

    /// <summary>The chosen one; null for gear that has none.</summary>
    UltimateAwakeLevelAttr Socket => Sockets.ElementAtOrDefault(gemIndex);

    protected override Bill Bill => Socket is { } socket ? new(RecipeOf(socket).Gold, GemsFor(socket)) : new(0);

    static UltimateGemEnchantRecipe RecipeOf(UltimateAwakeLevelAttr socket) =>
        Config.UltimateGemEnchantRecipeList.Find(static row => (row.UltimateAwakeningLevel, row.AttrId), (socket.AwakeLevel, socket.AttrId));

    static EnchantResource GemsFor(UltimateAwakeLevelAttr socket) => Needs(RecipeOf(socket).MaterialItemId, RecipeOf(socket).MaterialItemCount);

    protected override void Take(HeroGear gear) => (Gear, gemIndex) = (gear, 0);

    protected override void Draw()
    {
        base.Draw();
        Place(slot, Gear, isAwaited: true);
        var rows = Sockets;
        sockets.Show(rows, (UltimateValueRow line, UltimateAwakeLevelAttr row) =>
            line.ShowSocket(row, Gear.GetGemOption(row.AttrId), RecipeOf(row).MaterialItemId, row == rows[gemIndex]));
        ShowTerms();
        if (Gear == null) return;

        effect.Content = Socket == null ? "" : Say("A05_TXT_203", Config.GetAttrName(Socket.AttrId));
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
        if (socket == null) Ui.Tell("A03_TXT_459");
        else if (Gear.GetGemOption(socket.AttrId) >= socket.AttrMaxValue) Ui.Tell("A05_TXT_222");
        else Request(() => UltimateHub.SendUltimateGearGemEnchantEvent.Raise(Gear.AccountHeroGearId, RecipeOf(socket).MaterialItemId, UseOwned));
    }
}
