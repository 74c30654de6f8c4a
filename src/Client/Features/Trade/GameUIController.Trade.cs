namespace Zererizoz.Client;

// A trade with another hero. What the hero offers leaves his bag and waits here, until the trade ends one way or the other.
public partial class GameUIController
{
    /// <summary>The offered slots as they lay in the bags, by their numbers in the trade.</summary>
    readonly Dictionary<int, InventorySlot> offeredSlots = [];

    public void TradeExceptionMessage(int index)
    {
        string key = index switch
        {
            0 => "A22_TXT_033", 1 or 3 => "A22_TXT_036", 2 => "A22_TXT_037", 4 => "A22_TXT_041", 5 => "A22_TXT_040", 6 or 7 => "A22_TXT_042",
            8 => "A22_TXT_043", 9 => "A22_TXT_044", 99 => "A22_TXT_039",
            _ => null,
        };
        if (key != null) Toast(key);
    }

    /// <param name="indexes">of the texts, for the return codes from 101 on.</param>
    internal Action<int> TradeRefusals(params int[] indexes) => code =>
    {
        if (code >= 101 && code < 101 + indexes.Length) TradeExceptionMessage(indexes[code - 101]);
    };

    // --- Asking ---

    /// <param name="accountHeroId">of the selected hero, whose name the trade bears.</param>
    public void SendTradeBegin(int accountHeroId) =>
        SendGenericCommand(new TradeBeginCommandBody { accountHeroId = accountHeroId }, Ui.TargetPanels.SelectedHero);

    public void SendTradeAccept() => SendGenericCommand(new TradeAcceptCommandBody());
    public void SendTradeReject() => SendGenericCommand(new TradeRejectCommandBody());
    public void ResponseTradeBegin() => Ui.UpdateTradeBegin(Config.ListSendedCommands.Answered as AccountHero);
    public void ResponseTradeAccept() => Ui.UpdateTradeAccept();
    public void ResponseTradeReject() => Ui.CloseDealPopup();
    public void EventTradeBegin(SEBTradeBeginEventBody eventBody) => Ui.EventTradeBegin(eventBody.name);
    public void EventTradeAccept() => Ui.UpdateTradeAccept();
    public void EventTradeReject() => Ui.UpdateEventTradeReject();

    // --- The hero's offer ---

    /// <summary>A slot is always offered as a whole.</summary>
    public void SendTradeRegisterInventory(int slotNo, bool isExtraSlot)
    {
        if (Hero.GetInventorySlot(slotNo, isExtraSlot) != null)
            SendForSlot(new TradeRegisterInventoryCommandBody { slotNo = slotNo, isExtraSlot = isExtraSlot });
    }

    public void ResponseTradeRegisterInventory(TradeRegisterInventoryResponseBody response)
    {
        var asked = Request<TradeRegisterInventoryCommandBody>();
        if (Hero.GetInventorySlot(asked.slotNo, asked.isExtraSlot) is not { } slot) return;
        Hero.InventoryList.Remove(offeredSlots[response.tradeSlotNo] = slot);
        Ui.UpdateTradeRegisterInventory(TradeSlot(response.tradeSlotNo, slot.SlotItem, slot.Count), response.tradeSlotNo);
    }

    static InventorySlot TradeSlot(int number, CItem thing, int count) => new()
    {
        SlotNo = number, SlotItem = thing, Count = count,
        SlotItemType = thing is HeroGear ? PDInventorySlot.kInventoryItemType_Gear : PDInventorySlot.kInventoryItemType_Item,
    };

    public void SendTradeDeleteInventory(int slotNo) => SendGenericCommand(new TradeDeleteInventoryCommandBody { tradeSlotNo = slotNo });

    public void ResponseTradeDeleteInventory(TradeDeleteInventoryResponseBody response)
    {
        int tradeSlotNo = Request<TradeDeleteInventoryCommandBody>().tradeSlotNo;
        if (offeredSlots.Remove(tradeSlotNo, out var slot))
        {
            (slot.SlotNo, slot.IsExtraSlot) = (response.inventorySlotNo, response.isExtraSlot);
            Hero.InventoryList.Add(slot);
        }
        Ui.UpdateTradeDeleteInventory(tradeSlotNo);
    }

    public void SendTradeRegisterGold(long gold) => SendGenericCommand(new TradeRegisterGoldCommandBody { gold = gold });
    public void ResponseTradeRegisterGold() => Ui.UpdateTradeRegisterGold(Request<TradeRegisterGoldCommandBody>().gold);

    // --- The other's offer ---

    public void EventTradeRegisterInventory(SEBTradeRegisterInventoryEventBody eventBody)
    {
        var slot = eventBody.type switch
        {
            PDInventorySlot.kInventoryItemType_Gear => TradeSlot(eventBody.tradeSlotNo, MakeHeroGear(eventBody.accountHeroGear), 1),
            PDInventorySlot.kInventoryItemType_Item => TradeSlot(eventBody.tradeSlotNo, new HeroItem { ItemId = eventBody.itemId }, eventBody.count),
            _ => null,
        };
        if (slot != null) Ui.UpdateEventTradeRegisterInventory(slot, eventBody.tradeSlotNo);
    }

    public void EventDeleteInventory(SEBTradeDeleteInventoryEventBody eventBody) => Ui.UpdateEventDeleteInventory(eventBody.tradeSlotNo);
    public void EventTradeRegisterGold(SEBTradeRegisterGoldEventBody eventBody) => Ui.UpdateEventTradeRegisterGold(eventBody.gold);

    // --- Agreeing ---

    public void SendTradeLock() => SendGenericCommand(new TradeLockCommandBody());
    public void SendTradeConfirm() => SendGenericCommand(new TradeConfirmCommandBody());
    public void SendTradeConfirmCancel() => SendGenericCommand(new TradeConfirmCancelCommandBody());
    public void ResponseTradeLock() => Ui.UpdateTradeLock();
    public void ResponseTradeConfirm() => Ui.UpdateTradeConfirm();
    public void ResponseTradeConfirmCancel() => Ui.UpdateTradeConfirmCancel();
    public void EventTradeLock() => Ui.UpdateEventTradeLock();

    // --- The end ---

    public void SendTradeCancel() => SendGenericCommand(new TradeCancelCommandBody());

    public void ResponseTradeCancel(TradeCancelResponseBody response)
    {
        TakeOffersBack(response?.gold);
        Ui.CloseDealPopup();
    }

    public void EventTradeCancel(SEBTradeCancelEventBody eventBody)
    {
        TakeOffersBack(eventBody?.gold);
        Ui.CloseDealPopup();
    }

    void TakeOffersBack(long? gold)
    {
        Hero.Gold = gold ?? Hero.Gold;
        Hero.InventoryList.AddRange(offeredSlots.Values);
        offeredSlots.Clear();
    }

    /// <summary>A trade doesn't outlive the link. The hero comes anew from the server, with all that he had offered.</summary>
    void ForgetTrade()
    {
        offeredSlots.Clear();
        Ui.CloseDealPopup();
    }

    public void EventTradeComplete(SEBTradeCompleteEventBody eventBody)
    {
        if (eventBody != null)
        {
            Hero.Gold = eventBody.gold;
            MergeSlots(eventBody.changeInventorySlots,
                new() { Gears = [.. eventBody.gears.Select(MakeHeroGear)], KeepsOthers = true, OffersItems = true });
        }
        offeredSlots.Clear();
        Ui.MenuMarks.UpdateIllustButton();
        Ui.UpdateEventTradeComplete();
    }
}
