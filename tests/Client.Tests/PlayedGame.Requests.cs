using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

// Asking the realm, and seeing that the game knows the hero as the realm does.
sealed partial class PlayedGame
{
    /// <summary>The commands that the realm has got from this game's hero, whether it plays them or not.</summary>
    public List<ClientCommandName> Sent { get; } = [];

    public static GameUIController Requests => Ui._controller;

    /// <summary>How the game knows one of the realm's products or events.</summary>
    public int NumberOf(int offer) => (Realm.Options.Mouthpiece as ForeignRealm)?.NumberOf(offer) ?? offer;

    /// <summary>The game has sent the command, and has no reply yet.</summary>
    public static bool IsAwaited(ClientCommandName command) => Config.ListSendedCommands.Contains(command);

    public static InventorySlot SlotOf(int itemId) => Own.InventoryList.Find(slot => slot.SlotItemId == itemId);

    /// <summary>Puts items into the hero's bag, in the realm and in the game.</summary>
    public void Give(int itemId, int count = 1, bool isBound = true) => Change(hero => Assert.True(new Bag(hero).Put(itemId, count, isBound)));

    /// <summary>Lays something that nothing else joins into every free slot.</summary>
    public static void FillBag(Hero hero)
    {
        var bag = new Bag(hero);
        while (bag.FreeSlots > 0)
            bag.Place(new() { inventoryItemType = PDInventorySlot.kInventoryItemType_Item, cm_itemId = Items.QuestItem + 1, cm_count = 1 });
    }

    /// <summary>Changes the hero as the realm keeps him. He comes into play again, so that the game knows.</summary>
    public void Change(Action<Hero> change)
    {
        change(Saved);
        Reenter();
    }

    public void Reenter()
    {
        TakeTurn();
        var before = Own;
        bool isSetUp = false; // its last step forgets all requests that are under way
        Ui.EnterNewScene.On(Ui, () => isSetUp = true);
        Requests.HealthCheckServer();
        Until(() => Own != before && isSetUp && !Ui.IsSceneChanging && Config.ListSendedCommands.Count == 0);
        AssertAlike();
    }

    /// <summary>The link breaks for a moment. The hero comes back into town, and game and realm must agree on him.</summary>
    public void CutLinkInTown()
    {
        Cable.Pull();
        Reconnect();
    }

    public void LoseLink()
    {
        Cable.Pull();
        Until(() => Saved.Player == null);
    }

    /// <summary>His link breaks, and he deletes his hero at the choice of heroes.</summary>
    public void LoseHero()
    {
        var account = Saved.Player.Account;
        LoseLink();
        using var visitor = new Visitor(Realm) { AccessToken = Accounts.SignIn(account) };
        Assert.Equal(0, (int)visitor.Game(new { cmd = "DeleteAccountHero", accessToken = visitor.AccessToken, accountHeroId = heroId })["result"]);
    }

    /// <summary>The player asks for a new link. His hero stands in the field again, and game and realm must agree on him.</summary>
    public void Reconnect()
    {
        TakeTurn();
        var before = Own;
        Cable.IsPulled = false;
        Seconds(0.2f);
        if (PeerEngine.Instance.State == GameState.Disconnected) Ui.Reconnection.Reconnect();
        Until(() => Own != before && IsIn(Saved.ContinentId));
        Settle();
        AssertAlike();
    }

    /// <summary>Sends requests or presses buttons, waits for all replies, and compares the game's hero with the realm's.</summary>
    /// <returns>the last toast that came of it; null without one.</returns>
    public string Ask(params Action[] requests)
    {
        TakeTurn();
        string told = null;
        var toasts = Hud("Toast Panel").Get<ToastControl>();
        toasts.Dispatched += Hear;
        foreach (var request in requests) request();
        Until(() => Config.ListSendedCommands.Count == 0);
        toasts.Dispatched -= Hear;
        Settle(); // what the realm makes of the deeds follows the replies, and the other games hear of it
        Assert.Empty(Errors);
        AssertAlike();
        return told;

        void Hear(string text, ToastType type) => told = type is ToastType.Normal or (ToastType)1 ? text : told;
    }

    /// <summary>Money, points, stats, bag, warehouse, worn gear and skills are the same on both sides.</summary>
    public void AssertAlike()
    {
        TakeTurn();
        if (Belongings.Of(Saved) != Belongings.Of(Own)) Settle(); // something is on its way
        Assert.Equal(Belongings.Of(Saved), Belongings.Of(Own));
    }

    /// <summary>Both sides add up the same HP and battle power.</summary>
    public void AssertEquallyStrong()
    {
        TakeTurn();
        Own.UpdateBattlePower();
        Assert.Equal((HeroValues.MaxHp(Realm.Data, Saved), HeroValues.BattlePower(Realm.Data, Saved)), ((int)Own.TotalMaxHp, Own.BattlePower));
    }
}
