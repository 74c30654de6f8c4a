namespace Zererizoz.Client;

// The hero's beads. A reply works on the beads of its own request.
public partial class GameUIController
{
    static BeadInventorySlot LooseBead(Guid id) => Hero.BeadInventoryList.Find(static slot => slot.HeroBead.AccountHeroBeadId, $"{id}");

    // --- Making ---

    public void SendBeadMakeOne() => SendGenericCommand(new BeadMakeOneCommandBody());
    public void SendBeadMakeDozen() => SendGenericCommand(new BeadMakeDozenCommandBody());
    public void ResponseBeadMakeOne(BeadMakeOneResponseBody body) => TakeInBeads([body.accountHeroBead], body.beadPowder, body.NextBeadMakeStepId);
    public void ResponseBeadMakeDozen(BeadMakeDozenResponseBody body) => TakeInBeads(body.accountHeroBeads, body.beadPowder, body.NextBeadMakeStepId);

    void TakeInBeads(PDAccountHeroBead[] made, long powder, int stepId)
    {
        (Hero.BeadPowder, Hero.BeadMakeStepId) = (powder, stepId);
        foreach (var record in made)
        {
            var bead = new HeroBead($"{record.accountHeroBeadId}", record.exp, record.beadLevel, record.beadId, record.beadRankId);
            Hero.BeadInventoryList.Add(new(record.slotNo, bead));
            Ui.OnDisplayMessage(Say("A31_TXT_066", bead.BeadLevel.Name, 1));
        }
        Ui.UpdateBeadMake([.. made.Select(record => record.slotNo)]);
    }

    public void SendBeadMakeStepChange() => SendGenericCommand(new BeadMakeStepChangeCommandBody());

    public void ResponseBeadMakeStepChange(BeadMakeStepChangeResponseBody body)
    {
        Hero.SetDia(body.dia);
        Hero.BeadMakeStepId = body.beadMakeStepId;
        Ui.UpdateBeadMakeStepChange();
    }

    // --- Sockets ---

    public void SendBeadEquip(int slotNo)
    {
        Ui.SaveCurrentBattlePower();
        SendForSlot(new BeadEquipCommandBody { slotNo = slotNo }, ClientCommandName.kCommand_BeadArrangeInventory);
    }

    public void ResponseBeadEquip(BeadEquipResponseBody body)
    {
        if (Hero.GetBeadInventorySlot(Request<BeadEquipCommandBody>().slotNo) is not { } slot) return;
        Hero.BeadInventoryList.Remove(slot);
        Hero.BeadSocketList.Add(new(body.socketId, slot.HeroBead));
        Ui.UpdateBeadSockets();
    }

    public void SendBeadUnEquip(int socketId) => SendForStrength(new BeadUnEquipCommandBody { socketId = socketId });

    public void ResponseBeadUnEquip(BeadUnEquipResponseBody body)
    {
        if (Hero.GetBeadSocket(Request<BeadUnEquipCommandBody>().socketId) is not { } socket) return;
        Hero.BeadSocketList.Remove(socket);
        Hero.BeadInventoryList.Add(new(body.slotNo, socket.HeroBead));
        Ui.UpdateBeadSockets();
    }

    public void SendBeadSocketExtend(int socketId) => SendGenericCommand(new BeadSocketExtendCommandBody { socketId = socketId });

    public void ResponseBeadSocketExtend(int dia)
    {
        Hero.BeadSocketCount++;
        Hero.SetDia(dia);
        Ui.UpdateBeadSocketExtend();
    }

    // --- Enchanting and sorting ---

    /// <param name="materialList">slots of the bead inventory.</param>
    public void SendBeadEnchant(string accountHeroBeadId, List<int> materialList)
    {
        Log.Info($"{materialList.Count}");
        SendForStrength(new BeadEnchantCommandBody
        {
            beadId = new(accountHeroBeadId),
            materialBeadIds = [.. materialList.Select(slotNo => new Guid(Hero.GetBeadInventorySlot(slotNo).HeroBead.AccountHeroBeadId))],
        });
    }

    public void ResponseBeadEnchant(BeadEnchantResponseBody body)
    {
        Log.Info($"Bead Level : {body.level} Bead Exp : {body.exp}");
        var request = Request<BeadEnchantCommandBody>();
        foreach (var id in request.materialBeadIds) Hero.BeadInventoryList.Remove(LooseBead(id));
        var socket = Hero.BeadSocketList.Find(static socket => socket.HeroBead.AccountHeroBeadId, $"{request.beadId}");
        if ((socket?.HeroBead ?? LooseBead(request.beadId)?.HeroBead) is not { } bead) return;
        bool hasRisen = bead.Level < body.level;
        (bead.Exp, bead.Level) = (body.exp, body.level);
        Ui.UpdateBeadEnchant(bead, hasRisen);
    }

    public void SendBeadArrangeInventory() => SendGenericCommand(new BeadArrangeInventoryCommandBody());

    public void ResponseBeadArrangeInventory(BeadArrangeInventoryResponseBody body)
    {
        Renumber(Hero.BeadInventoryList, body.accountHeroBeadIds, LooseBead, (slot, number) => slot.SlotNo = number);
        Ui.UpdateBeadArrangeInventory();
    }
}
