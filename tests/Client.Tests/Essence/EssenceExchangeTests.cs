using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class EssenceExchangeTests : IDisposable
{
    const string Window = "PanelPopupExchangeEssence/PopupBackground/", Detail = Window + "DisplayExchangeEssenceDetail/";

    readonly PlayedGame game = Veteran((_, hero) =>
    {
        for (int shape = 1; shape <= Monsters.Shapes.Length; shape++) new Bag(hero).Put(Items.Essence + shape, 12);
    });

    public void Dispose() => game.Dispose();

    static EssenceExchangeRound Round(int continentId = 1) => Config.ContinentList.Get(continentId).GetCurrentEssenceExchangeRound();

    static void OpenFirstLand()
    {
        Ui.OpenExchangeEssencePopup();
        Hud(Window + "DisplayExchangeEssence/Panel/Continents").Get<PagedView>()[0].Get<Engine.Button>().Clicked.Raise();
    }

    [Fact]
    public void A_round_is_filled_claimed_once_and_left_for_gold_and_the_next_one_survives_a_restart()
    {
        var (first, gold) = (Round(), Own.TotalGold);
        OpenFirstLand();
        Assert.Equal(Say("A19_TXT_057"), game.Ask(() => Press(Detail + "Display0/ButtonSend")));
        Assert.Equal(Say("A19_TXT_061"), game.Ask(() => Requests.SendEssenceExchangeRoundRewardReceive(1, 1)));
        game.Ask(() => Requests.SendEssenceExchangeNextRound(1));
        Assert.Equal(Say("A19_TXT_039"), game.Ask(() => Press(Detail + "Button")));
        game.Ask(() => Press(Detail + "Display0/ButtonSend"), () => Press(Detail + "Display0/ButtonSend"));
        Assert.Equal((1, first.EssenceExchangeRoundEntryList.Count), (Own.GetItemCount(Items.PetTicket), Own.GetItemCount(Items.GoldPocket)));

        Assert.Equal(Say("A19_TXT_056"), game.Ask(() => Press(Detail + "Display0/ButtonSend"), SayYes));
        game.Ask(() => Press(Detail + "Button"));
        Assert.Equal(Say("A19_TXT_058"), game.Ask(() => Press(Detail + "Button")));
        game.Restart();
        Assert.Equal((2, 7, gold - first.RequiredGold), (Round().Round, Round().EssenceExchangeRoundEntryList[0].UseEssenceCount, Own.TotalGold));
    }

    [Fact]
    public void Rewards_stand_by_their_numbers_whatever_order_they_came_in()
    {
        Round().EssenceExchangeRoundRewardEntryList.Reverse();
        OpenFirstLand();
        Assert.Equal(Pictures.Item(Items.PetTicket), Hud(Detail + "Display0/List").Get<Rows>()[0].Need<Engine.Image>("ImageEquipment").Sprite);
    }

    [Fact]
    public void A_card_leads_the_hero_to_its_monster()
    {
        OpenFirstLand();
        Hud(Detail + "Display1/Scroll View").Get<Rows>()[0].Need<Engine.Button>("Button").Clicked.Raise();
        Assert.Equal((true, false), (Own.FightsOnArrival, IsShown(Detail + "Button")));
        game.UntilIn(1);
    }

    [Fact]
    public void Each_reply_changes_its_own_continent_and_a_day_or_diamonds_begin_it_anew()
    {
        int dia = Own.Dia;
        game.Ask(() => Ui.SendEssenceExchangeSubmit(Round(1)), () => Ui.SendEssenceExchangeContinentInit(Config.ContinentList.Get(2)));
        Assert.Equal((true, false, dia - 30), (Round(1).IsComplete, Round(2).IsComplete, Own.Dia));
        Assert.Equal((1, 2), (Config.ContinentList.Get(1).EssenceExchangeTurn, Config.ContinentList.Get(2).EssenceExchangeTurn));

        Ui.OpenExchangeEssencePopup();
        var count = Hud(Window + "DisplayExchangeEssence/Panel/Continents").Get<PagedView>()[0].Need<Engine.Text>("TextCount");
        Assert.DoesNotContain("(0 of", count.Content);
        game.Skip(days: 1);
        game.Until(() => Config.ContinentList.Get(1).EssenceExchangeTurn == 2);
        Assert.Contains("(0 of", count.Content);
    }
}
