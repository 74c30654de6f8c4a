using Xunit;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What the interface asks or waits for before it acts.</summary>
public sealed class QuestionTests
{
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_constellation_step_asks_before_it_takes_diamonds_that_could_be_traded(int tradeable, bool asks)
    {
        using var game = new PlayedGame();
        var stars = Config.ConstellationList[0];
        foreach (var step in stars.ConstellationStepList) step.IsActivated = step.Step == 1;
        (Hero.OwnDia, Hero.Dia) = (stars.GetNextStep().RequiredUnOwnDia - tradeable, tradeable);
        Ui.OnAcquireConstellationStepHandler(stars);
        Assert.Equal(!asks, IsAwaited(ClientCommandName.kCommand_AcquireConstellationStep));
        if (asks) SayYes();
        Assert.True(IsAwaited(ClientCommandName.kCommand_AcquireConstellationStep));
    }

    [Fact]
    public void The_potion_warning_offers_the_way_to_town()
    {
        using var game = new PlayedGame((_, hero) => hero.ContinentId = 1);
        Hero.InventoryList.Clear();
        (Hero.Hp, Hero.HpPotionAutoRate) = (1, 50);
        Ui.HeroCorner.SetHP();
        Press("PanelWarning/Warnings/ButtonWarning2");
        Press("PopupAlert/PopupBackground/ButtonCancel");
        Assert.False(IsShown("PopupAlert"));

        Press("PanelWarning/Warnings/ButtonWarning2");
        Press("PopupAlert/PopupBackground/ButtonApply");
        Assert.False(IsShown("PopupAlert"));
        game.UntilIn(0, 90);
    }

    [Fact]
    public void After_a_line_the_chat_waits()
    {
        using var game = new PlayedGame();
        Config.GameConfig.ChattingDelayTime = 300;
        Ui.SendSendingChatMessage(ChatType.World, "Hello", []);
        game.Seconds(2.9f);
        Assert.False(Config.IsChattingAvailable);
        game.Seconds(0.2f);
        Assert.True(Config.IsChattingAvailable);
    }

    [Fact]
    public void The_training_strip_shows_only_while_the_server_trains_the_hero()
    {
        const string strip = "PanelBottomNotice/Layout/PopupTrainingRes";
        using var game = new PlayedGame();
        Hero.TrainingTime = 3600;
        game.Seconds(62);
        Assert.False(IsShown(strip));
        game.Realm.Players[0].Send(new SEBTrainingStartEventBody());
        game.Until(() => IsShown(strip), 1);
        game.Realm.Players[0].Send(new SEBTrainingEndEventBody());
        game.Until(() => !IsShown(strip), 1);
    }
}
