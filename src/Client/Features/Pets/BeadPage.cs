namespace Zererizoz.Client;

/// <summary>The bead inventory, and at its left the sockets, the making of beads or their enchanting. It draws the hero's own lists.</summary>
public sealed partial class BeadPage : Behaviour
{
    [Child("BeadEquip")] SceneObject equipment;
    [Child("BeadEquip/BeadSlots")] Rows sockets;
    [Child("BeadEquip/Buffs")] Rows buffs;
    [Child("BeadInventory/Inventory")] BagGrid bag;
    [Child("BeadInventory/ButtonFabricate")] Button switchSide;
    [Child("BeadInventory/ButtonFabricate/Text")] Text switchLabel;
    [Child("BeadInventory/ButtonArrange")] Button arrange;

    readonly WindowPart<BeadCard> card = new(PopupPetControl.Bundle, "PopupBeadInfo");

    PopupPetControl Window => Object.GetInParents<PopupPetControl>();

    static int FreeSlots => Config.GameConfig.BeadInventorySlotCount - Hero.BeadInventoryList.Count;

    protected override void Wake()
    {
        switchSide.Does(() => ShowSide(equipment.Active ? making : equipment));
        arrange.Does(Window.BeadArrangeInventoryEvent.Raise);
        bag.Show(Say("A31_NAME_004"), Config.GameConfig.BeadInventorySlotCount, FillSlot, () => Hero.BeadInventoryList.Count);
        WakeMaking();
        WakeEnchanting();
        making.Active = enchanting.Active = false;
        AllowSwitch();
    }

    /// <summary>A server without any steps of making beads makes none.</summary>
    void AllowSwitch() => switchSide.IsInteractable = !equipment.Active || Step != null;

    void ShowSide(SceneObject side)
    {
        (equipment.Active, making.Active, enchanting.Active) = (side == equipment, side == making, side == enchanting);
        switchLabel.Content = Say(equipment.Active ? "A31_BTN_017" : "A31_BTN_022");
        AllowSwitch();
        ClearMaterial();
        Draw();
    }

    /// <summary>What is hidden is drawn when it is shown.</summary>
    public void Draw()
    {
        if (!Object.IsActiveInTree) return;
        materials.RemoveAll(bead => !Hero.BeadInventoryList.Exists(slot => slot.HeroBead == bead));
        bag.Redraw();
        if (making.Active) DrawMaking();
        else if (enchanting.Active) DrawEnchanting();
        else DrawSockets();
    }

    void DrawSockets()
    {
        sockets.Show<ThingCell, int>(Enumerable.Range(1, Config.GameConfig.BeadSocketCount), FillSocket);
        buffs.Show(from kind in Config.BeadLevelList where kind is { Level: 1, BeadRankId: 1 } select Gain.Of(kind.AttrId, Hero.GetBeadBuff(kind.AttrId)));
        buffs.ScrollToTop();
    }

    void FillSocket(ThingCell cell, int socketId)
    {
        if (Hero.GetBeadSocket(socketId) is { HeroBead: var bead }) Show(cell, bead, () => OpenCard(bead, true, () => SendBeadUnEquip(socketId)));
        else Window.ShowVacant(cell, socketId, Hero.BeadSocketCount, "img_noeqm_16", SlotOffer.OfBeadSocket, Window.BeadSocketExtendEvent);
    }

    void FillSlot(ThingCell cell, int slotNo)
    {
        var bead = Hero.GetBeadInventorySlot(slotNo)?.HeroBead;
        Show(cell, fresh.Contains(bead) ? null : bead, () =>
        {
            if (enchanting.Active) PickMaterials([bead], !materials.Contains(bead));
            else OpenCard(bead, false, () => SendBeadEquip(bead));
        });
        (cell.IsTicked, cell.IsChosen) = (materials.Contains(bead), enchanting.Active && bead != null && bead == chosenBead);
    }

    /// <param name="bead">null for an empty cell.</param>
    static void Show(ThingCell cell, HeroBead bead, Action tapped = null, string corner = null)
    {
        cell.ShowEmpty();
        if (bead == null) return;
        cell.Get<ThingPicture>().Show(bead.Picture, bead.BeadLevel.Grade, isBound: false, corner ?? Say("A31_TXT_014", bead.Level));
        cell.Tapped = tapped;
    }

    void OpenCard(HeroBead bead, bool isSocketed, Action move) => card.Show(Window.Object).Fill(bead, isSocketed, move, () =>
    {
        card.Hide();
        chosenBead = bead;
        ShowSide(enchanting);
    });

    // --- Sockets ---

    void SendBeadEquip(HeroBead bead)
    {
        if (Hero.BeadSocketList.Count >= Hero.BeadSocketCount) Window.Tell("A31_TXT_053");
        else if (Hero.BeadSocketList.Exists(socket => socket.HeroBead.BeadId == bead.BeadId)) Window.Tell("A31_TXT_062");
        else if (SlotsOf([bead]) is [var slotNo]) Window.BeadEquipEvent.Raise(slotNo);
    }

    void SendBeadUnEquip(int socketId)
    {
        if (FreeSlots < 1) Window.Tell("A31_TXT_055");
        else Window.BeadUnEquipEvent.Raise(socketId);
    }

    static List<int> SlotsOf(List<HeroBead> beads) =>
        [.. from bead in beads join slot in Hero.BeadInventoryList on bead equals slot.HeroBead select slot.SlotNo];

    public void UpdateBeadSockets()
    {
        card.Hide();
        Draw();
    }
}
