/*
 * Keeps the drops on the ground in step with the server and books what the player gains.
 * ItemManager holds the drops that have an object, AwaitedDrops those announced with their
 * monster, and AcquiredItemManager those looted before their object was made. A looted message may
 * therefore come before or after CreateDropItem, which checks the last set to settle the first
 * case. Looting only moves or removes objects; gold and inventory change with the separate
 * acquired message.
 */
using System.Numerics;
using static Zererizoz.Protocol.PDDropObject;

namespace Zererizoz.Client;

// What monsters leave behind.
public partial class InGameController
{
    /// <summary>Drops that were picked up before they had an object.</summary>
    public readonly HashSet<long> AcquiredItemManager = [];

    /// <summary>Drops that appear when their monster is seen to fall, unless they are gone before.</summary>
    public readonly HashSet<long> AwaitedDrops = [];

    public bool IsExistDropItem() => ItemManager.Count > 0;

    // --- On the ground ---

    public void ReceiveMonsterDrop(SEBMonsterDropEventBody body)
    {
        // Entered before the routine starts, so that a removal arriving in the meantime can take
        // the id out again.
        AwaitedDrops.Add(body.dropObject.id);
        StoryVoices.Follow(body.dropObject);
        _view.Run(_view.CreateDropObject(body.dropObject, body.monsterInstanceId));
    }

    public void CreateDropItem(PDDropObject dropObject)
    {
        const float reach = 3;
        const int rare = 3;
        // A drop may be reported more than once; a second object would also make the Add below
        // throw on the same key.
        if (ItemManager.ContainsKey(dropObject.id)) return;
        // Walkable ground is sought within the reach of 3; if there is none, the reported position
        // is adjusted instead.
        if (!Navigation.Nearest(dropObject.position, out var place, reach, NavigationAreas.Walkable))
            place = AdjustDestinationPoint(dropObject.position, false);
        var body = TakeDrop(dropObject, place);
        if (body == null) return;
        var item = ItemObject.Of(body);
        item.SetDropObject(new(dropObject), dropObject.type == kType_Gold ? null : AddShine(body, dropObject));

        var player = FindPlayer();
        // The sound is for gear of grade 4 and up, whoever owns it.
        if (player != null && dropObject is { type: kType_Gear, eq_grade: > rare }) player.PlayDropUniqueItemSound();
        // Remove succeeds only if the drop was looted before it had an object. Such a drop never
        // enters ItemManager: it goes to the player if it is his, and otherwise vanishes at once.
        if (!AcquiredItemManager.Remove(dropObject.id)) ItemManager.Add(dropObject.id, item);
        else if (player != null && dropObject.ownerId == PlayerId) item.Init(player.Object);
        else item.Kill();
    }

    SceneObject TakeDrop(PDDropObject drop, Vector3 place)
    {
        const int emblems = 15, questItems = 14, looks = 6;
        switch (drop.type)
        {
            case kType_Gear:
                // The thousands of the id choose the model: 3004 gives Item_1_03, while 15012
                // gives Item_1_15, turned by 180 degrees.
                return Take($"Item_1_{drop.eq_gearId / 1000:00}", drop.eq_gearId / 1000 == emblems ? 180 : 0);
            case kType_Item:
                // Quest items cycle through six looks: 14001 gives 1, 14006 gives 6, and 14007
                // gives 1 again. Every other item uses look 1.
                int look = drop.itemId / 1000 == questItems ? (drop.itemId % 1000 + looks - 1) % looks + 1 : 1;
                var own = Take($"Item_2_{drop.itemId / 1000}_{look:00}");
                // An item without a model of its own borrows this one.
                return own != null ? own : Take("Item_1_14");
            default:
                return drop.type == kType_Gold ? Take("Item_3_00") : null;
        }

        SceneObject Take(string name, float roll = 0) => _view.PopObjectInPoolResources($"DropItem/{name}", place, Angles3D.ToRotation(0, 0, roll), 0);
    }

    /// <summary>Its colour tells the grade from afar.</summary>
    SceneObject AddShine(SceneObject body, PDDropObject drop)
    {
        // The item list decides the grade if it knows the id, otherwise the gear's own grade
        // counts. Grade 2 loads the effect ending in 02.
        int grade = Config.ItemList.Find(drop.itemId)?.Grade ?? drop.eq_grade;
        var shine = _view.PopObjectInPoolResources($"DropItem/mzorel_dropEffect_{grade:00}", body.Position, Quaternion.Identity, 0);
        if (shine != null) shine.SetParent(body);
        return shine;
    }

    public void ReceiveItemRemoveEvent(long itemId)
    {
        // Covers both stages: a drop still awaited is called off, and one already lying there is
        // removed. A note in AcquiredItemManager stays.
        AwaitedDrops.Remove(itemId);
        if (ItemManager.Remove(itemId, out var item) && item != null) item.Kill();
    }

    /// <summary>The drop has gone out of sight.</summary>
    void ForgetDrop(long id)
    {
        ReceiveItemRemoveEvent(id);
        // Without this, a drop that comes into sight again would be taken for looted.
        AcquiredItemManager.Remove(id);
    }

    // --- Picked up ---

    public void ReceiveDropObjectLootedEvent(SEBDropObjectLootedEventBody eventBody)
    {
        // A looter known only by his data gives the drop nowhere to fly, so it just disappears.
        // With an object he draws it to himself, or the id is kept for CreateDropItem.
        var looter = FindHero(eventBody.accountHeroId);
        if (looter == null)
        {
            if (FindHeroData(eventBody.accountHeroId) != null) ReceiveItemRemoveEvent(eventBody.dropObjectId);
        }
        else if (ItemManager.Remove(eventBody.dropObjectId, out var item)) item.Init(looter.Object);
        else AcquiredItemManager.Add(eventBody.dropObjectId);
    }

    /// <summary>What can be used at once is offered.</summary>
    protected virtual bool OffersLoot => true;

    /// <summary>What the player's hero has picked up is his before it has flown to him.</summary>
    public void ReceiveDropObjectAcquiredEvent(SEBDropObjectAcquiredEventBody eventBody)
    {
        (Hero.Gold, Hero.OwnGold, Hero.AccumulateGold) = (eventBody.gold, eventBody.ownGold, eventBody.accumulateGold);
        // Without a changed slot the message was about gold only, and the totals are already set.
        if (eventBody.changedInventorySlot is not { } entry) return;
        var gear = eventBody.gear == null ? null : new HeroGear(eventBody.gear);
        // The merge offers gear only if it suits the hero's character type, and items only where
        // OffersLoot allows it.
        var merge = new SlotMerge { Gears = gear == null ? [] : [gear], OffersGear = gear is { CheckCharacterType: true }, OffersItems = OffersLoot };
        foreach (var change in Requests.MergeSlots([entry], merge))
        {
            if (change.Slot?.SlotItem is HeroGear) Ui.OfferCards.OpenGearPopup();
            if (change.Slot?.SlotItem is not HeroItem item) continue;
            if (OffersLoot && GameUIController.IsItemUsePopup(item.Item?.ItemType ?? 0)) Ui.OfferCards.OpenMarblePopup();
        }
        // Redrawn after the loop, when the merge is complete.
        Ui.RefreshInventory([entry.slotNo], entry.isExtraSlot);
    }

    public void DisplayAcquiredToast(DropObject dropObject)
    {
        string text = dropObject.type switch
        {
            kType_Gold when dropObject.gold != 0 => Say("A02_TXT_051", dropObject.gold),
            kType_Item => Say("A02_TXT_012", Config.ItemList.Find(dropObject.itemId)?.Name),
            kType_Gear => Say("A02_TXT_012", $" {new HeroGear { GearId = dropObject.eq_gearId, Grade = dropObject.eq_grade }.ItemName}"),
            _ => null,
        };
        // Zero gold and unknown types have no text, so they show no toast.
        if (text == null) return;
        if (dropObject.type == kType_Gold && FindPlayer() is var player && player != null) player.PlayGetItemSound();
        Ui.DisplayToastMessage(text, ToastType.Gain, GameUI.ToastPosition.Top);
    }
}

// --- Messages ---

sealed class MonsterDropEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterDropEventBody>(scene.ReceiveMonsterDrop);

sealed class DropObjectLifeEndEventHandler(InGameController scene)
    : ServerEventHandler<SEBDropObjectLifeEndEventBody>(body => scene.ReceiveItemRemoveEvent(body.id));

sealed class DropObjectLootedEventHandler(InGameController scene) : ServerEventHandler<SEBDropObjectLootedEventBody>(scene.ReceiveDropObjectLootedEvent);

sealed class DropObjectAcquiredEventHandler(InGameController scene)
    : ServerEventHandler<SEBDropObjectAcquiredEventBody>(scene.ReceiveDropObjectAcquiredEvent);
