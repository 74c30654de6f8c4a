using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.AtHand;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>
/// What the player asks for in play, and what comes of it. After every reply the game has to know the hero as the realm
/// does.
/// </summary>
public sealed class RequestTests : IDisposable
{
    const int Potion = 1001, GoldPocket = 23001, Essence = 13001;

    // People who come by would cause toasts, too.
    readonly PlayedGame game = PlayedGame.Alone();

    public void Dispose() => game.Dispose();

    static GameUIController Ui => PlayedGame.Requests;
    static Character Mine => PlayedGame.Own;
    Hero Theirs => game.Saved;

    /// <summary>A new stack of five for each.</summary>
    void Give(params int[] itemIds)
    {
        foreach (int itemId in itemIds)
            new Bag(Theirs).Place(new() { inventoryItemType = PDInventorySlot.kInventoryItemType_Item, cm_itemId = itemId, cm_owned = true, cm_count = 5 });
    }

    static InventorySlot SlotOf(int itemId) => PlayedGame.SlotOf(itemId);

    // --- Done ---

    [Fact]
    public void Items_are_used()
    {
        var uses = new (int ItemId, Action<int, int, bool> Send, string Told)[]
        {
            (20001, Ui.SendUseGoldBar, "200,000 bound gold gained. Gold bars left today: 8"),
            (GoldPocket, Ui.SendUseGoldPocket, "20,000 bound gold gained."),
            (24001, Ui.SendUseAchieveSeal, "20 achievement points gained. Seals left today: 3"),
            (25001, Ui.SendUseFameSeal, "20 fame gained. Seals left today: 3"),
            (26001, Ui.SendUseMagicPowderBundle, "1,000 magic powder gained."),
            (26101, Ui.SendUseExpTicket, "30,000 experience gained."),
            (26201, Ui.SendUseOwnDiaPocket, "100 bound diamonds gained."),
            (29001, Ui.SendUseFPPotion, "100 FP regained."),
            (30001, Ui.SendUseStarEssensePocket, "200 star essence gained."),
            (31001, Ui.SendUseHighRankAchieveSeal, "200 achievement points gained."),
            (32001, Ui.SendUseHighRankFameSeal, "200 fame gained."),
            (34001, Ui.SendUseBeadPocket, "100 bead powder gained. Pockets left today: 3"),
            (35001, Ui.SendUseAtonePotion, "Your PK points have changed by -40. Potions left today: 1"),
            (36001, Ui.SendUseHeart, "20 hearts gained."),
            (37001, Ui.SendUseBeadPowder, "400 bead powder gained."),
            (44001, Ui.SendUseBonusDiaPocket, "200 diamonds gained."),
            (53001, Ui.SendUseNormalFPPotion, "40 FP regained. Small potions left today: 3"),
            (54001, Ui.SendUseNormalStarEssensePocket, "20 star essence gained. Small essences left today: 3"),
            (16001, Ui.SendUseElixir, "You have used Elixir of Strength."),
            (18001, Ui.SendUseMarble, "Strength has grown by 4."),
            (18004, Ui.SendUseMarble, "Stamina has grown by 4."),
        };
        Theirs.Self.pkPoint = 50;
        Give([.. uses.Select(use => use.ItemId)]);
        game.Reenter();
        foreach (var (itemId, send, text) in uses)
        {
            Theirs.Self.fp = Mine.Fp = 0;
            Assert.Equal(text, game.Ask(() => send(SlotOf(itemId).SlotNo, 2, false)));
        }
    }

    [Fact]
    public void Tickets_are_exchanged_for_things()
    {
        Give(42001, 43001, 45001, 46001, 71001);
        game.Reenter();
        Assert.Equal("Received: <color=#FC29FF>Traveller's Sword</color>", game.Ask(() => Ui.SendUseUniqueGearTicket(SlotOf(42001).SlotNo, 1, false)));
        Assert.EndsWith(" × 1", game.Ask(() => Ui.SendUseExchangeTicket(SlotOf(43001).SlotNo, 1, false)));
        Assert.Equal("Mercenary Panda Suit is now in your wardrobe.", game.Ask(() => Ui.SendUseCostumeTicket(SlotOf(46001).SlotNo, 1, false)));
        Assert.Equal("You have used Collector's Choice.", game.Ask(() => Ui.SendUseCostumeCollectionDesignationTicket(SlotOf(71001).SlotNo, false)));
        game.Ask(() => Ui.SendUsePatternScroll(SlotOf(45001).SlotNo, 1, false));
        Assert.Equal((1, 1, 1, 1), (Mine.PatternId, Mine.CostumeCollectionId, Mine.HeroCostumeList.Count, Mine.PetInventorySlotList.Count));
        game.Reenter();
        Assert.Single(Mine.PetInventorySlotList);
    }

    [Fact]
    public void Gear_is_put_on_taken_off_and_taken_apart()
    {
        var (sword, shield, axe) = (Own(GearKind.Sword), Own(GearKind.Shield), Own(GearKind.Sword + 1));
        axe.identified = false;
        game.Reenter();
        string helmet = Mine.GetEquippedHeroGear((int)EnGearSlot.Helmet).AccountHeroGearId;

        game.Ask(() => Ui.SendEquipGear(6, $"{sword.id}"), () => Ui.SendEquipGear(7, $"{shield.id}"));
        Assert.Equal(Say("A22_TXT_039"), game.Ask(() => Ui.SendEquipGear(6, $"{axe.id}")));
        Assert.Equal("The gear has been identified.",
            game.Ask(() => Ui.SendIdentifyGear(Mine.InventoryList.Find(slot => slot.SlotItem is HeroGear { Identified: false }).SlotNo, false)));
        // A weapon for both hands leaves none for the shield, and the other way round.
        game.Ask(() => Ui.SendEquipGear(6, $"{axe.id}"));
        Assert.Null(Mine.GetEquippedHeroGear(7));
        game.Ask(() => Ui.SendEquipGear(7, $"{shield.id}"));
        Assert.Null(Mine.GetEquippedHeroGear(6));
        game.Ask(() => Ui.SendUnequipGear(7), () => Ui.SendUnequipGear((int)EnGearSlot.Helmet));
        game.Ask(() => Ui.SendDisassembleGear($"{shield.id}`{helmet}"));
        Assert.True(Mine.MagicPowder > 0);
    }

    PDAccountHeroGearEx Own(int kind)
    {
        var gear = NewGear.Make(game.Realm.Data, Gears.Id(kind, 1, 1), grade: 2, luck: new(1));
        new Bag(Theirs).Put(gear);
        return gear;
    }

    [Fact]
    public void Bags_and_warehouse_are_kept_in_order()
    {
        Own(GearKind.Sword);
        Give(GoldPocket, Essence, Potion);
        (Theirs.Self.dia, Theirs.Self.gold) = (100, 5_000);
        Theirs.Bag.Add(new()
        {
            slotNo = 3, isExtraSlot = true, inventoryItemType = PDInventorySlot.kInventoryItemType_Item, cm_itemId = Essence, cm_count = 9,
        });
        game.Reenter();
        int SwordSlot() => Mine.InventoryList.Find(slot => slot.SlotItem is HeroGear).SlotNo;

        game.Ask(() => Ui.SendDivideInventoryItem(SlotOf(GoldPocket).SlotNo, 2, false));
        Assert.Equal("20 bound gold gained.", game.Ask(() => Ui.SendSellInventoryItem(SlotOf(Essence).SlotNo, 2, false)));
        game.Ask(() => Ui.SendExtraInventoryWithdrawItem(3, 4));
        game.Ask(() => Requests.SendWarehouseDepositItem(1, SwordSlot(), false), () => Requests.SendWarehouseDepositItem(4, SlotOf(Potion).SlotNo, false));
        game.Ask(Ui.SendArrangeInventory, Requests.SendArrangeWarehouse);
        game.Ask(() => Requests.SendWarehouseWithdrawItem(1, Mine.WarehouseList.Find(slot => slot.SlotItem is HeroGear).SlotNo));
        game.Ask(() => Requests.SendWarehouseWithdrawItem(3, Mine.WarehouseList[0].SlotNo));
        game.Ask(() => Requests.SendWarehouseDepositGold(3_000, false), () => Requests.SendWarehouseWithdrawGold(1_000, false));
        game.Ask(() => Ui.SendExtendInventorySlot(51), () => Ui.SendExtendWarehouseSlot(61));
        Assert.Equal((52, 62, 60), (Mine.InventorySlotCount, Mine.WarehouseSlotCount, Mine.Dia));
        game.Reenter();
    }

    [Fact]
    public void A_hero_grows()
    {
        var self = Theirs.Self;
        (self.level, self.statPoint, self.dia, self.gold, self.magicPowder, self.starEssense) = (30, 12, 500, 100_000, 1_000, 500);
        (self.achievePoint, self.famePoint, self.statAutoDistribution) = (500, 500, false);
        game.Reenter();
        game.Ask(() => Ui.SendSetStat(1, 2, 3, 4));
        game.Ask(Ui.SendInitStat, () => Ui.SendSetStatAutoDistribution(true));
        Assert.Equal((12, 450, true), (Mine.StatPoint, Mine.Dia, Mine.StatAutoDistribution));
        int skillId = Mine.AccountHeroSkillList[0].HeroSkillId;
        game.Ask(() => Ui.SendLevelUpSkill(skillId), () => Ui.SendLevelUpSkill(skillId), Ui.SendAcquireAchieve, Ui.SendAcquireFame);
        Assert.Equal((3, "Good Company", "Traveller"), (Mine.AccountHeroSkillList[0].Level, Mine.AchieveTitle, Mine.FameTitle));

        game.Ask(() => Ui.SendAcquireConstellation(1, 1, 1, 1));
        var star = Config.ConstellationList[0].GetConstellationStep(1).GetConstellationStepEntry(1, 1);
        Assert.True(star.Activated || star.CurrentFailPoint > 0);

        (self.level, self.magicPowder, self.gold) = (100, 10_000, 10_000_000);
        game.Reenter();
        game.Ask(Ui.SendAcquireTradition);
        Assert.Equal((1, 1), (Mine.Tradition, Mine.Level));
        foreach (var quest in Config.HeroAdvanceQuestList) game.Saved.Of<AdvanceQuests>().Clears[quest.AdvanceQuestId] = quest.TargetCount;
        game.Ask(() => Requests.SendAccountHeroAdvance(12));
        Assert.Equal((12, 10), (Mine.CharacterId, Mine.AccountHeroSkillList.Count));
        Assert.Contains(Config.DefaultCharacterList.Find(12).Name, PlayedGame.TextOf("ImageResult(Clone)/Image/Text2"));
    }

    [Fact]
    public void Quests_end_with_rewards_and_go_on()
    {
        var quest = Mine.MainQuest;
        game.Ask(Ui.SendCompleteMainQuest);
        Assert.Equal((quest, 2), (Mine.PrevMainQuest, Mine.MainQuestId));
        Assert.Equal((3, 2), (Mine.MainQuest.MainQuestDialogueList.Count, Mine.MainQuest.MainQuestRewardList.Count));
        game.Ask(Ui.SendCompleteMainQuest);
        Assert.Equal("There is still something to do for this quest.", game.Ask(Ui.SendCompleteMainQuest));

        // The last quest of a chapter, and the very last.
        (Theirs.Of<StoryProgress>().QuestId, Theirs.Of<StoryProgress>().ObjectiveCompleted) = (9, true);
        game.Reenter();
        game.Ask(Ui.SendCompleteMainQuest);
        Assert.Equal((true, 1, 10), (Ui.ChapterComplete, Mine.LastCompletedMainChapterId, Mine.MainQuestId));
        Assert.Equal(HeroValues.BattlePower(game.Realm.Data, Theirs), Mine.BattlePower); // the banner only tells of it
        Assert.NotEqual(Mine.BattlePower, GameUI.Inst.OldBattlePower);
        (Theirs.Of<StoryProgress>().QuestId, Theirs.Of<StoryProgress>().ObjectiveCompleted) = (Quests.Story.Length, true);
        game.Reenter();
        quest = Mine.MainQuest;
        Ui.SendCompleteMainQuest();
        game.Until(() => Mine.MainQuest == null);
        Assert.Equal((quest, Quests.ChapterIds.Last()), (Mine.PrevMainQuest, Mine.LastCompletedMainChapterId));
    }

    [Fact]
    public void The_realm_gives_a_potion_to_a_hero_in_need()
    {
        Theirs.Self.hp = 10;
        game.Reenter();
        int count = SlotOf(Potion).Count;
        HpPotions.OnHurt(game.Realm, game.Realm.Players.Single(player => player.Hero == Theirs));
        game.Until(() => Mine.Hp == Theirs.Self.hp && Mine.Hp > 10);
        Assert.Equal((count - 1, 10f), (SlotOf(Potion).Count, MathF.Ceiling(Ui.AutomaticHpPotionTimer)));
        game.AssertAlike();
    }

    /// <summary>What the notice on the screen offers stays, whatever else comes.</summary>
    [Fact]
    public void A_notice_keeps_its_slot()
    {
        Give(GoldPocket, GoldPocket + 1);
        game.Reenter();
        var offers = Ui.MarbleInventorySlotList;
        game.Ask(() => Ui.SendDivideInventoryItem(SlotOf(GoldPocket).SlotNo, 1, false),
            () => Ui.SendDivideInventoryItem(SlotOf(GoldPocket + 1).SlotNo, 2, false));
        Assert.Equal([GoldPocket, GoldPocket + 1], offers.Select(slot => slot.SlotItemId));
        offers.Shown = offers[0];
        Requests.UpdateInventorySlots([], null, offersItems: true);
        Assert.Equal([offers.Shown], offers);
        offers.Shown = null;
        Requests.UpdateInventorySlots(null, null, offersItems: true);
        Assert.Single(offers);
        Requests.UpdateInventorySlots([], null, offersItems: true);
        Assert.Empty(offers);
    }

    [Fact]
    public void An_invitation_is_rewarded_once()
    {
        var sdk = ListeningSdk.Join(game.App);
        var now = Clock.DeviceTime.DateTime;
        Config.SharingEventList = [new(new() { startTime = now.AddDays(-1), endTime = now.AddDays(1) })];
        for (int i = 0; i < 3; i++)
        {
            Ui.UpdateMyInfo(1);
            Ui.UpdateMyInfo(1);
            game.Frame(3);
        }
        Assert.Single(sdk.Commands, "FirebaseDynamicLinkReward");
    }

    // --- Refused ---

    /// <summary>Coming back into play ends with the player at the sign-in, whatever goes wrong on the way.</summary>
    [Fact]
    public void A_hero_who_cannot_come_back_is_told_so()
    {
        foreach (string answer in (string[])["""{"result":101}""", """{"result":5,"errMsg":"lost"}""", "nonsense", null])
        {
            game.Started.Answers["AccountHeroPacketInfo"] = answer;
            Ui.HealthCheckServer();
            game.Until(() => game.Started.Question == Config.Dic["A01_TXT_072"]);
            ModalPanel.Instance().ClosePanel();
        }
        game.Errors.RemoveAll(line => line.StartsWith("[AccountHeroInfoGSCommand]", StringComparison.Ordinal));
        foreach (var step in (PeerOperationHandler[])[new ChangeHeroUIHandler(Ui), new MyAccountHeroInfoUIHandler(Ui)])
        {
            Refuse(step, 1);
            Assert.Equal(Config.Dic["A01_TXT_072"], game.Started.Question);
            ModalPanel.Instance().ClosePanel();
        }
    }

    /// <returns>all that came of it in the log, beside the handler's own line.</returns>
    string Refuse(PeerOperationHandler handler, short code)
    {
        List<string> told = [];
        Action<LogKind, string> hear = (_, line) => told.Add(line);
        game.App.Logged += hear;
        handler.HandleResponse(new(0, code, "", []));
        game.App.Logged -= hear;
        return string.Join('\n', told.Skip(1));
    }

    [Fact]
    public void Each_refusal_has_its_text_or_none()
    {
        var refusals = new (PeerOperationHandler Handler, short Code, string Told)[]
        {
            (new UseAtonePotionHandler(Ui), 101, ""),
            (new UseAtonePotionHandler(Ui), 103, Config.Dic["A03_TXT_518"]),
            (new UsePatternScrollHandler(Ui), 104, "ERROR:104"),
            (new CostumeDisassembleHandler(Ui), 102, Config.Dic["A03_TXT_408"]),
            (new CostumeDisassembleHandler(Ui), 105, "ERROR : 105"),
            (new CostumeTicketDisassembleHandler(Ui), 104, "ERROR : 104"),
            (new NewServerEventActivateHandler(Ui), 101, ""),
            (new NewServerEventRewardReceiveHandler(Ui), 101, ""),
        };
        foreach (var (handler, code, text) in refusals) Assert.Equal(text, Refuse(handler, code));
    }

    [Fact]
    public void A_withdrawn_account_leaves_nothing_on_the_device_but_other_guests_stay()
    {
        UserCredential other = new("another guest", "secret");
        other.Save(PreferenceKeys.OtherGuestId, PreferenceKeys.OtherGuestSecret);
        Assert.True(game.App.ProtectedStore.Has(PreferenceKeys.UserCredentialSecret));
        Ui.SendUserWithdrawalCheck();
        game.Until(() => !game.App.ProtectedStore.Has(PreferenceKeys.UserCredentialSecret));
        Assert.Equal([other], UserCredential.Guests);
        Assert.Empty(game.Realm.Accounts.Heroes);
    }

    [Fact]
    public void A_refusal_changes_nothing()
    {
        Theirs.Self.statAutoDistribution = false;
        game.Reenter();
        var refused = new (Action Request, string Told)[]
        {
            (() => Ui.SendUseGoldBar(7, 1, false), Say("A22_TXT_039")),
            (() => Ui.SendUnequipGear(12), Say("A22_TXT_039")),
            (() => Ui.SendSellInventoryItem(SlotOf(Potion).SlotNo, 500, false), Say("A22_TXT_039")),
            (() => Requests.SendWarehouseDepositGold(1_000_000, true), Say("A22_TXT_039")),
            (() => Ui.SendUseHPPotion(SlotOf(Potion).SlotNo, false), "You are in the best of health."),
            (() => Ui.SendSetStat(9, 9, 9, 9), null),
            (Ui.SendInitStat, null),
        };
        foreach (var (request, text) in refused)
            Assert.Equal(text, game.Ask(request));
    }

    // --- Overtaken ---

    /// <summary>Each reply works on the slot and the count of its own request.</summary>
    [Fact]
    public void Requests_may_overtake_each_other()
    {
        Give(GoldPocket, GoldPocket + 1, Essence);
        Theirs.Self.hp = 1;
        game.Reenter();
        var (light, heavy, essence) = (SlotOf(GoldPocket).SlotNo, SlotOf(GoldPocket + 1).SlotNo, SlotOf(Essence).SlotNo);
        game.Ask(() => Ui.SendUseGoldPocket(light, 1, false), () => Ui.SendUseGoldPocket(7, 1, false), () => Ui.SendUseGoldPocket(heavy, 3, false),
            () => Ui.SendSellInventoryItem(essence, 4, false), () => Ui.SendUseHPPotion(SlotOf(Potion).SlotNo, false),
            () => Ui.SendDivideInventoryItem(light, 2, false));
        Assert.Equal((2, 2, 1),
            (Mine.GetInventorySlot(light, false).Count, Mine.GetInventorySlot(heavy, false).Count, Mine.GetInventorySlot(essence, false).Count));
    }

    /// <summary>The end of a change of scenes frees whoever waited. A reply that was on its way still finds what it is about.</summary>
    [Fact]
    public void A_reply_finds_its_request_when_nobody_waits_for_it_any_longer()
    {
        Give(GoldPocket);
        game.Reenter();
        Ui.SendUseGoldPocket(SlotOf(GoldPocket).SlotNo, 2, false);
        Config.ListSendedCommands.Clear();
        Assert.False(PlayedGame.IsAwaited(ClientCommandName.kCommand_UseGoldPocket));
        game.Seconds(1);
        Assert.Empty(game.Errors);
        game.AssertAlike();
        Assert.Equal(3, SlotOf(GoldPocket).Count);
    }

    // --- The link is lost in between ---

    [Fact]
    public void What_a_lost_link_took_along_is_not_mistaken_for_what_comes_later()
    {
        Give(GoldPocket, GoldPocket + 1);
        game.Reenter();
        Ui.SendUseGoldPocket(SlotOf(GoldPocket).SlotNo, 5, false);
        PeerEngine.Instance.Disconnect();
        Ui.SendUseGoldPocket(SlotOf(GoldPocket).SlotNo, 4, false); // nobody hears it
        game.Frame(5);
        PeerEngine.Instance.Initialize();
        game.Until(() => PeerEngine.Instance.State == GameState.Connected);
        Config.ListSendedCommands.Clear();
        game.Reenter();
        Assert.Equal("300,000 bound gold gained.", game.Ask(() => Ui.SendUseGoldPocket(SlotOf(GoldPocket + 1).SlotNo, 3, false)));
    }
}
