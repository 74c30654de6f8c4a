using Xunit;
using Zererizoz.Engine;
using Zererizoz.Wire;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>Replies and events that concern the hero, as they come from the link.</summary>
public sealed class HeroHandlerTests : IDisposable
{
    static readonly string noTexts = new WPDClientTexts { clientTexts = [] }.SerializeBase64String();

    readonly App app = new();
    readonly List<string> logged = [];
    readonly ViewController controller;

    public HeroHandlerTests()
    {
        app.Scenes.Define("Intro", _ => { });
        var ui = app.Part<Roots>().Ui = new SceneObject("GameUI") { Active = false }.Add<GameUI>();
        ui._controller = new(ui);
        controller = new(null);
        controller.AddHandlers(ui._controller);
        app.Logged += (_, line) => logged.Add(line);
        Config.Language = null; // no texts of the game's own stand in
    }

    public void Dispose() => app.Dispose();

    /// <summary>There are no texts, so that the log tells which one was looked up.</summary>
    [Theory]
    [InlineData(ClientCommandName.kCommand_ExtendInventorySlot, "101 A22_TXT_039, 105")]
    [InlineData(ClientCommandName.kCommand_ExtendWarehouseSlot, "101")]
    [InlineData(ClientCommandName.kCommand_ExtraInventorySlotPurchase, "101 A22_TXT_039, 103 A28_TXT_139, 104")]
    [InlineData(ClientCommandName.kCommand_ExtraInventorySlotWithdraw, "101 A22_TXT_039, 102 A19_TXT_059, 103")]
    [InlineData(ClientCommandName.kCommand_DivideInventoryItem, "101 A22_TXT_039, 102 A03_TXT_518, 1")]
    [InlineData(ClientCommandName.kCommand_ArrangeInventory, "101 A22_TXT_039, 102")]
    [InlineData(ClientCommandName.kCommand_SellInventoryItem, "101 A22_TXT_039, 102 A03_TXT_518")]
    [InlineData(ClientCommandName.kCommand_IdentifyGear, "101 A22_TXT_039, 102 A03_TXT_518, 103")]
    [InlineData(ClientCommandName.kCommand_EnchantGear, "101 A22_TXT_039, 102 A03_TXT_518, 103")]
    [InlineData(ClientCommandName.kCommand_GearAttributeEnchant, "101 A22_TXT_039, 102 A03_TXT_518")]
    [InlineData(ClientCommandName.kCommand_GearRuneEnchant, "101 A22_TXT_039, 102, 103 A03_TXT_518")]
    [InlineData(ClientCommandName.kCommand_EquipGear, "101 A22_TXT_039, 102 A03_TXT_518")]
    [InlineData(ClientCommandName.kCommand_UnequipGear, "101 A22_TXT_039, 102")]
    [InlineData(ClientCommandName.kCommand_InheritGearEnchantLevel, "101 A22_TXT_039, 104 A03_TXT_518, 102")]
    [InlineData(ClientCommandName.kCommand_InheritGearRunebyDia, "101 A22_TXT_039, 104 A03_TXT_518, 102")]
    [InlineData(ClientCommandName.kCommand_LastTaskRewardGoldAccomplished, "101, 102 A22_TXT_039")]
    [InlineData(ClientCommandName.kCommand_LastTaskRewardDiaAccomplished, "102")]
    [InlineData(ClientCommandName.kCommand_AcquireTradition, "101 A22_TXT_039, 102")]
    [InlineData(ClientCommandName.kCommand_SubmitMonsterEssence, "101 A22_TXT_039, 102")]
    [InlineData(ClientCommandName.kCommand_EnchantAchieveTrophy, "101")]
    [InlineData(ClientCommandName.kCommand_ChangeHero, "1 A01_TXT_072")]
    [InlineData(ClientCommandName.kCommand_MyAccountHeroInfo, "1 A01_TXT_072")]
    [InlineData(ClientCommandName.kCommand_UserWithdrawalCheck, "101 A18_TXT_055, 102")]
    [InlineData(ClientCommandName.kCommand_CompleteMainQuest, "101 A21_TXT_066, 102 A22_TXT_039, 103")]
    [InlineData(ClientCommandName.kCommand_UseGoldBar, "101 A22_TXT_039, 102 A03_TXT_518, 104")]
    [InlineData(ClientCommandName.kCommand_UseAtonePotion, "101, 102 A22_TXT_039, 103 A03_TXT_518")]
    [InlineData(ClientCommandName.kCommand_UseHighRankFameSeal, "101, 102 A03_TXT_518")]
    [InlineData(ClientCommandName.kCommand_UseExchangeTicket, "101 A22_TXT_039, 102 A35_TXT_065, 103 A06_TXT_015, 104 A03_TXT_518")]
    [InlineData(ClientCommandName.kCommand_UsePatternScroll, "103 A21_TXT_094, 104")]
    [InlineData(ClientCommandName.kCommand_UseHPPotion, "1 A02_TXT_183, 101 A03_TXT_270, 102 A03_TXT_271, 103 A22_TXT_039, 104 A03_TXT_518, 105")]
    [InlineData(ClientCommandName.kCommand_CostumeCollectionDesignationTicket, "101 A19_TXT_060, 102, 107 A03_TXT_518")]
    [InlineData(ClientCommandName.kCommand_CostumeTicketDisassemble, "102 A03_TXT_408, 103 A03_TXT_518, 104")]
    [InlineData(ClientCommandName.kCommand_CostumeProductBuy, "101 A19_TXT_060, 102 A28_TXT_143, 103 A34_TXT_023, 104")]
    [InlineData(ClientCommandName.kCommand_WarehouseDepositItem, "101, 102 A22_TXT_039, 103 A03_TXT_518")]
    [InlineData(ClientCommandName.kCommand_WarehouseWithdrawItem, "101, 102 A22_TXT_039, 103")]
    [InlineData(ClientCommandName.kCommand_CouponUse, "0 A33_TXT_003, 101 A20_TXT_063, 105 A33_TXT_002, 106")]
    [InlineData(ClientCommandName.kCommand_ConsumeMasterEventRewardReceive, "101 A34_TXT_025, 104 A34_TXT_023, 105")]
    [InlineData(ClientCommandName.kCommand_NewServerEventActivate, "101")]
    public void A_refusal_shows_its_text(ClientCommandName command, string refusals)
    {
        foreach (string refusal in refusals.Split(", "))
        {
            var (code, text) = (refusal.Split(' ')[0], refusal.Split(' ').ElementAtOrDefault(1));
            Config.LoadClientTexts(noTexts);
            logged.Clear();
            controller.OnOperationResponse(new(0, short.Parse(code), "", Envelope.Reply(command)));
            Assert.Equal(text == null ? null : $"There is no text {text}", logged.Find(line => line.StartsWith("There is no text")));
        }
    }

    [Fact]
    public void Trophy_enchants_are_counted_for_the_own_hero()
    {
        var hero = Config.SelectedPlayCharacter = new() { CharacterAccountId = 7 };
        var body = new SEBTrophyEnchantCountUpdateEventBody { accountHeroId = 8, achieveTrophyEnchantCount = 2, fameTrophyEnchantCount = 3 };
        controller.OnEvent(Envelope.ServerEvent(body));
        Assert.Equal((0, 0), (hero.TotalEnchantCountAchieveTrophy, hero.TotalEnchantCountFameTrophy));
        body.accountHeroId = 7;
        controller.OnEvent(Envelope.ServerEvent(body));
        Assert.Equal((2, 3), (hero.TotalEnchantCountAchieveTrophy, hero.TotalEnchantCountFameTrophy));
    }
}
