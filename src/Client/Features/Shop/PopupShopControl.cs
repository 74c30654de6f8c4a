/*
 * Gives each child of keepers, as far as Config.StoreList reaches, a store's name, a lock and a
 * button. A tap runs EnterShop, which checks the lock anew, opens the popup for that store id and
 * then closes the market popup. MenuOf serves both the lock shown and the check on entry, so the
 * two agree.
 */
using static Zererizoz.Protocol.StoreNo;

namespace Zererizoz.Client;

/// <summary>The shop front: four keepers, each of whom leads to his shop.</summary>
public sealed partial class PopupShopControl : Behaviour
{
    [Child("PopupBackground/ImageFrontMenu")] SceneObject keepers;

    /// <returns>0 for a store that is always open.</returns>
    static int MenuOf(int storeId) => storeId switch { Exchange => MenuNo.Exchange, Draws => MenuNo.Draws, _ => 0 };

    static bool IsLocked(int storeId) => MenuOf(storeId) is not 0 and var menu && !Ui.IsMenuActivated(menu);

    protected override void Wake()
    {
        foreach (var (place, store) in Config.StoreList.Take(keepers.ChildCount).Index())
        {
            // The first two places take their id from the store's row; later ones count from the
            // place, so place 2 gives 3.
            int storeId = place < 2 ? store.StoreId : place + 1;
            var keeper = keepers.Child(place);
            keeper.Need<Text>("Text").Content = store.Name;
            keeper.Get<FrontDoor>().ShowLock(MenuOf(storeId));
            keeper.Get<Button>().Does(() => EnterShop(storeId));
        }
    }

    static void EnterShop(int storeId)
    {
        if (IsLocked(storeId))
        {
            Ui.Tell("A03_TXT_280");
            return;
        }
        switch (storeId)
        {
            case Variety: Ui.Open(GameUI.Popup.ShopVariety); break;
            case Luxury: Ui.OpenLuxuryMarketPopup(); break;
            case Exchange: Ui.OpenDailyExchangeMarketPopup(); break;
            case Draws: Ui.OpenGachaMarketPopup(); break;
            // An id without a shop returns here, so the market popup stays open.
            default: return;
        }
        Ui.CloseMarketPopup();
    }
}
