using Zererizoz.Client;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.WindowTests;

public sealed class BagPagesTour
{
    [Theory, InBothLanguages]
    public void The_small_pages_of_the_bag_and_the_ways_to_gold(string language)
    {
        using var tour = new Tour(language, (_, hero) => (hero.Self.statPoint, hero.Self.statAgility) = (25, 12));
        var pages = PopupCharacterPopupControl.Create(GameUI.Inst.m_trnfCanvas);
        void Visit(string name, Action open, string closeButton)
        {
            open();
            tour.Look(name);
            tour.Tap($"PanelPopupCharacterPopup/{closeButton}");
            Assert.False(pages.Object.Active);
        }
        Visit("slots", () => pages.OpenExtendSlot(Hero.InventorySlotCount + 2), "ImageExtendSlot/ButtonCancel");
        Visit("rental", pages.OpenBuyRentalBag, "ImageBuyRentalBag/ButtonCancel");
        Visit("stat-reset", pages.OpenInitStat, "ImageInit/ButtonCancel");
        Visit("stat-advice", pages.OpenRecommendStat, "ImageRcmdStat/ButtonCancel");
        Visit("title-buffs", () => pages.OpenBuffInfo(Config.FameList[2].Title, Config.FameList[2].FameBuffList), "ImageBuffInfo/ButtonClose");
        Visit("enchant-sets", () => pages.OpenBuffInfo2(1), "ImageBuffInfo/ButtonClose");
        Visit("grade-sets", () => pages.OpenBuffInfo2(2), "ImageBuffInfo/ButtonClose");
        Config.ConstellationList[0].GetConstellationStep(1).MaxCycle = 2;
        Visit("cycles", () => pages.OpenConstellationBuff(Config.ConstellationList[0], 1), "ImageActive/ButtonClose");
        Visit("tradition", pages.OpenTraditionResult, "ImageResult/ButtonClose");
        GameUI.Inst.OpenGetWayPopup(ShortageItem.OwnGold, (SceneObject)null);
        tour.Look("ways");
        GameUI.Inst.OpenGetWayPopup(ShortageItem.MoonStone, (SceneObject)null);
        tour.Look("no-ways");
    }
}
