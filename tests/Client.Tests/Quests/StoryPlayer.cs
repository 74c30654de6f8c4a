using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>A new player: he presses what the screen offers, does what a talk tells him to, and leaves the rest to his hero.</summary>
sealed class StoryPlayer(PlayedGame game)
{
    public const string Line = "PanelQuest/ImageQuest1";

    /// <summary>In seconds. Who needs longer for one quest is stuck.</summary>
    const float Patience = 300;

    /// <summary>He looks at the screen so often, and acts when his hero has stood about for so long.</summary>
    const float Glance = 0.5f, Idle = 2.5f;

    const string Fly = "PanelMenuBottom/Default/ButtonMenuFly", Ride = "PanelMenuBottom/Default/ButtonMenuPetRide";

    static readonly string[] Offers =
    [
        $"{Talk}/ButtonNext", $"{Reward}/ButtonGetReward", "PanelChapterOpen/ChapterOpenAlert/Button", "PanelGame/ImageEqmpt/Button",
        "PanelGame/ImageMarble/Button", "PanelPopupTutorial/ButtonApply", "PanelPopupTutorial/ButtonClose", "PanelPopupTutorial/ButtonConstel01",
        "PanelPopupTutorial/Button", "PanelPopupTutorial/ButtonEnchant", "PanelPopupTutorial/PanelPopupTalk(Clone)/PopupBackground/ButtonNext",
    ];

    /// <summary>He fights until a mode ends by itself. Otherwise it is won as soon as it has begun.</summary>
    public bool FightsModesOut { get; init; } = true;

    /// <summary>What he does beside watching his hero fight.</summary>
    public Action Hand { get; set; }

    /// <summary>The modes that he has been in.</summary>
    public List<Venture> Visited { get; } = [];

    /// <summary>The quests in which he had to send his hero on.</summary>
    public List<int> Nudged { get; } = [];

    /// <summary>The least part of his health that the hero has had.</summary>
    public double Lowest { get; set; } = 1;

    /// <summary>What each of the great foes has asked of him.</summary>
    public List<Bout> Bouts { get; } = [];

    public sealed class Bout(int questId, Creature foe, double begun)
    {
        double ended;

        public int MonsterId => foe.Record.monsterId;
        public double Seconds => ended - begun;
        public double Lowest { get; private set; } = 1;

        public bool IsWith(Creature creature) => creature == foe;
        public void GoOn(double now, double health) => (ended, Lowest) = (now, Math.Min(Lowest, health));

        public override string ToString() => $"quest {questId}, monster {foe.Kind.monsterId}: {Seconds:0} s, least health {Lowest:P0}";
    }

    string Whereabouts => $"quest {Own.MainQuestId}, level {Own.TotalLevel}, in {game.Saved.ContinentId} at {game.Saved.Position.x}, {game.Saved.Position.z}";

    public void PlayUntil(int questId)
    {
        while (Own.MainQuestId < questId)
        {
            var (id, idle) = (Own.MainQuestId, 0f);
            StockUp();
            TidyUp();
            Change();
            for (float seconds = 0; Own.MainQuestId == id; seconds += Glance)
            {
                if (seconds > Patience) Assert.Fail($"stuck in {Whereabouts}, with {new Bag(game.Saved).FreeSlots} free slots");
                Watch();
                idle = TakeOffer() || IsBusy ? 0 : idle + Glance;
                if (game.Part != null) PlayMode();
                else if (idle > Idle && Own.MainQuestId == id)
                {
                    idle = 0;
                    Act(Quests.ObjectiveOf(id));
                }
            }
        }
    }

    public void TakeOffersUntil(Func<bool> reached) => game.Until(() => !TakeOffer() && reached());

    /// <summary>He never runs out of the best potions that he can drink, as long as he has the gold.</summary>
    public void StockUp()
    {
        const int few = 15, many = 20, firstProduct = 10_101;
        int potion = ItemData.PotionFor(Own.TotalLevel), product = firstProduct + potion - Items.SmallPotion;
        int price = many * Shops.Products.First(row => row.Product.productId == product).Product.price;
        if (new Bag(game.Saved).CountOf(potion) >= few || Own.OwnGold < 5 * price) return;
        Requests.SendBuyProduct(product, many);
        game.Seconds(Glance);
    }

    /// <summary>
    /// Before his bag is full he takes apart what he has outgrown. One of the story's steps needs an old helmet, and nobody does it while he is taught.
    /// </summary>
    void TidyUp()
    {
        const int few = 15, hardlyAny = 5;
        int free = new Bag(game.Saved).FreeSlots;
        bool isCrowded = free < hardlyAny;
        if (free >= few || TutorialControl.Due != null || Quests.ObjectiveOf(Own.MainQuestId)?.Facility == Facility.Inheritance) return;
        string[] outgrown =
        [
            .. from gear in game.Saved.Gears
               where gear.equippedGearSlotId <= 0
               let kind = game.Realm.Data.Gear(gear.gearId)
               where isCrowded && !Reminders.IsBetter(game.Realm.Data, game.Saved, gear) || game.Saved.Worn.Any(worn =>
                   game.Realm.Data.Gear(worn.gearId) is var own && own.gearType == kind.gearType && own.tier > kind.tier)
               select $"{gear.id}",
        ];
        if (outgrown.Length > 0) Requests.SendDisassembleGear(string.Join('`', outgrown));
        game.Seconds(Glance);
        if (new Bag(game.Saved).FreeSlots < few) StoreAway();
    }

    /// <summary>He takes to the warehouse what he doesn't need on his way, as the line about his full bag tells him. Once that is full, too, he sells.</summary>
    void StoreAway()
    {
        const int many = 10;
        var wanted = Quests.ObjectiveOf(Own.MainQuestId)?.Needs.OfType<Gift.Item>().Select(need => need.Id) ?? [];
        var spare = Own.InventoryList.Where(slot => slot.SlotItem is HeroItem { ItemId: var id } && id >= Items.SmallPotion + 5 && !wanted.Contains(id)).Take(many);
        bool isFull = game.Saved.Of<WarehouseContent>().Slots.Count > game.Saved.Self.warehouseSlotCount - many;
        foreach (var slot in spare.ToArray())
        {
            if (isFull) Requests.SendSellInventoryItem(slot.SlotNo, slot.Count, slot.IsExtraSlot);
            else Requests.SendWarehouseDepositItem(slot.Count, slot.SlotNo, slot.IsExtraSlot);
            game.Seconds(Glance);
        }
    }

    /// <summary>Somebody has told him of better gear, in a letter or in his bag. There all that is better is marked.</summary>
    void Change()
    {
        var progress = game.Saved.Of<StoryProgress>();
        if (progress.MentionedSlot == 0) return;
        string[] letters = [.. game.Saved.Of<Mailbox>().Letters.Where(letter => !letter.IsReceived).Select(letter => $"{letter.Id}")];
        if (progress.IsMentionedPosted && letters.Length > 0) Requests.SendReceiveMail(letters);
        game.Seconds(Glance);
        foreach (var gear in game.Saved.Gears.Where(gear => gear.equippedGearSlotId <= 0 && Reminders.IsBetter(game.Realm.Data, game.Saved, gear)).ToArray())
        {
            Ui.OnPutOnGear(GearKind.SlotOf(game.Realm.Data.Gear(gear.gearId).gearType), $"{gear.id}");
            game.Seconds(Glance);
        }
    }

    /// <summary>Lets the hero fight until he has done what his quest asks.</summary>
    public void WatchUntilMet()
    {
        for (float seconds = 0; !Own.MainQuest.IsMet; seconds += Glance)
        {
            if (seconds > Patience) Assert.Fail($"no victory in {Whereabouts}");
            if (game.Part == null) Watch();
            else PlayMode();
        }
    }

    void Watch(bool mayLose = false)
    {
        game.Seconds(Glance);
        Hand?.Invoke();
        if (mayLose) return;
        if (game.Saved.Self.hp <= 0) Assert.Fail($"died in {Whereabouts}");
        double left = (double)game.Saved.Self.hp / HeroValues.MaxHp(game.Realm.Data, game.Saved);
        Lowest = Math.Min(Lowest, left);
        NoteBouts(left);
    }

    void NoteBouts(double left)
    {
        const double great = 4; // times the life of a common monster
        foreach (var foe in game.Realm.World.Find(game.Saved.Id)?.Place?.Creatures ?? [])
        {
            if (foe.Attacker?.Hero != game.Saved || foe.Hp == foe.MaxHp || Monsters.WeightOf(foe.Kind).Life < great) continue;
            if (Bouts.Find(bout => bout.IsWith(foe)) is not { } bout) Bouts.Add(bout = new(Own.MainQuestId, foe, game.Realm.World.Now));
            bout.GoOn(game.Realm.World.Now, left);
        }
    }

    static bool TakeOffer()
    {
        if (IsShown(Alert)) return true;
        if (Array.Find(Offers, CanPress) is not { } offer) return false;
        Press(offer);
        return true;
    }

    /// <summary>Without the HUD there is something to look at.</summary>
    static bool IsBusy => Ui.IsSceneChanging || !Ui.UICamera1.Enabled || Ui.TutorialPopup != null || Own.AutoQuest && Ui.IsMovable;

    // --- By hand ---

    void Act(Objective goal)
    {
        switch (Own.MainQuest.IsMet ? Feat.None : goal.Feat)
        {
            case Feat.Ride: Press(Ride); break;
            case Feat.Fly: Press(Own.IsRiding ? Ride : Fly); break;
            case Feat.MakeRoom: MakeRoom(); break;
            case Feat.DailyRound: Hunt(Own.DailyQuest.CurrentRound, Ui.SubQuestLines.DoQuest2, Requests.SendDailyQuestRoundComplete); break;
            case Feat.SuppressionRound: Hunt(Own.SuppressionQuest.CurrentRound, Ui.SubQuestLines.DoQuest3, Requests.SendSuppressionQuestRoundComplete); break;
            case Feat.Draw: Draw(); break;
            case Feat.Use: Use(goal.Facility); break;
            case Feat.ReachLevel when goal.Kind == QuestKind.DeedAlone: game.Ask(Requests.SendAcquireTradition); break;
            case Feat.Enter when goal.Kind == QuestKind.DeedAlone: FindWayInto(goal.Ventures[0]); break;
            case Feat.Enter when (QuestWay)goal.Continent is QuestWay.DailyPage or QuestWay.PartyPage or QuestWay.SpecialPage: ChooseOnPage(goal); break;
            default:
                Nudged.Add(Own.MainQuestId);
                Ui.ClearPopup();
                Press(Line);
                break;
        }
    }

    /// <summary>He takes apart all gear in his bag, also prizes that come as soon as there is room. Then he sells what he has least of.</summary>
    void MakeRoom()
    {
        string[] gears = [.. Own.InventoryList.Select(slot => slot.SlotItem).OfType<HeroGear>().Select(gear => gear.AccountHeroGearId)];
        if (gears.Length > 0)
        {
            Requests.SendDisassembleGear(string.Join('`', gears));
            return;
        }
        foreach (var slot in Own.InventoryList.OrderBy(slot => slot.Count).ToArray().TakeWhile(_ => !Own.MainQuest.IsMet))
        {
            Requests.SendSellInventoryItem(slot.SlotNo, slot.Count, slot.IsExtraSlot);
            game.Seconds(Glance);
        }
    }

    void Hunt(HuntingRound round, Action setOut, Action handIn)
    {
        Ui.SubQuestLines.TakeUpDailyQuest();
        Ui.ClearPopup();
        if (round.MonsterKillCount >= round.MonsterCount)
        {
            handIn();
            PlayedGame.Player.Control.StopAuto(false);
            game.Seconds(Idle); // loot may still be on its way
            game.AssertAlike();
        }
        else if (!Own.AutoDailyQuest && !Own.AutoSuppressionQuest) setOut();
    }

    void Draw()
    {
        const int forFree = 2;
        Assert.NotNull(Ui.DrawsPopup);
        game.Ask(() => Requests.SendPickProduct(forFree, DrawId.FreeItem));
    }

    void Use(Facility facility)
    {
        string weapon = $"{WornAs(GearKind.WeaponOf(game.Saved.BaseClass)).id}";
        int land = game.Saved.ContinentId;
        string arenas = $"{PlayedTraining.Page(2)}Scroll View/List/Grid1";
        if (facility is Facility.Arena or Facility.Tournament)
        {
            game.OpenPage(2);
            Press($"{PlayedTraining.Page(2)}Pages/Toggle1");
            game.Seconds(1);
        }
        game.Ask(facility switch
        {
            Facility.Friends => () => Requests.SendFriendAddRecommend([game.Realm.World.Residents[0].Hero.Id]),
            Facility.Market => Ui.OpenExchangeShopPopup,
            Facility.Exchange => () => Requests.SendMagicPowderExchangeProductBuy(
                game.NumberOf(Exchanges.ForPowder(game.Saved.BaseClass).First(goods => goods.itemId == Items.Orichalcum).productId)),
            Facility.Book => () => Requests.SendSubmitMonsterEssence(land),
            Facility.Essences => () => Requests.SendEssenceExchangeSubmit(Config.ContinentList.Get(land).GetCurrentEssenceExchangeRound()),
            Facility.Element => () => Requests.SendGearAttributeEnchant(weapon, true),
            Facility.Runes => () => Requests.SendGearRuneEnchant(weapon, 1, true),
            Facility.Inheritance => () => Requests.SendInheritGearEnchantLevel(
                $"{game.Saved.Gears.MaxBy(gear => gear.enchantLevel).id}", $"{WornAs(GearKind.Helmet).id}", true, false),
            Facility.Marbles => () => Requests.SendCreateMarble(true),
            Facility.Beads => Requests.SendBeadMakeOne,
            Facility.Collections => Requests.SendCostumeCollectionShuffle,
            Facility.Arena => () => Press($"{arenas}/Arena"),
            _ => () => Press($"{arenas}/TournamentArena"),
        });
        Ui.ClearPopup();

        Protocol.PDAccountHeroGearEx WornAs(int type) => game.Saved.Worn.First(gear => gear.equippedGearSlotId == GearKind.SlotOf(type));
    }

    void FindWayInto(Venture mode)
    {
        if (mode is Venture.FallenCity or Venture.SecretChamber) JoinParty(mode);
        else game.UntilInside(() => SetOutAlone(mode));
    }

    void JoinParty(Venture mode)
    {
        game.JoinQuickly(mode);
        game.SetOut();
    }

    void SetOutAlone(Venture mode)
    {
        if (mode == Venture.FieldOfHonor)
        {
            FieldOfHonorTests.OpenPage(game);
            Press(FieldOfHonorTests.Challenge);
        }
        else if (mode == Venture.GuildDungeon)
        {
            game.ApplyTo(Hub.Open);
            GuildDungeonTests.SetOut(game);
        }
        else game.SetOutInto(mode);
    }

    /// <summary>The quest's line opens a page with several modes.</summary>
    void ChooseOnPage(Objective goal)
    {
        var way = (QuestWay)goal.Continent;
        if (way == QuestWay.SpecialPage) game.SkipToTheStartOf(Venture.Tomb, seconds: 12);
        Ui.ClearPopup();
        Press(Line);
        game.Seconds(1);
        Assert.True(IsShown(way switch
        {
            QuestWay.SpecialPage => PlayedTraining.CardOf(Venture.Tomb),
            _ => $"{PlayedParty.Frame}Displays/Display{(way == QuestWay.DailyPage ? 1 : 2)}",
        }));
        Ui.ClearPopup();
        if (way == QuestWay.SpecialPage) game.UntilInside(() => game.SetOutInto(Venture.Tomb));
        else if (way == QuestWay.DailyPage) game.Enter(Venture.ExpDungeon);
        else JoinParty(Venture.CursedDock);
    }

    // --- In a mode ---

    public void PlayMode()
    {
        var (part, mode) = (game.Part, game.Part.Run.Venture);
        Visited.Add(mode);
        // Automatic battle would never end these: in the chamber the player must find the portals. He only looks in.
        bool isEndless = mode is Venture.Training or Venture.Mine or Venture.SecretChamber;
        bool mayLose = mode == Venture.FieldOfHonor; // a duel with an equal counts either way
        for (float seconds = 0; seconds < 5 || part.Outcome == null && !isEndless; seconds += Glance)
        {
            if (seconds > Patience) Assert.Fail($"stuck in {mode}, {Whereabouts}");
            Watch(mayLose);
            if (IsShown($"{Talk}/ButtonNext")) Ui.CloseDungeonTalkPopup();
            if (part.Run.Phase != Phase.Playing || isEndless || Ui is not { IsMovable: true, IsSceneChanging: false }) continue;
            if (!FightsModesOut && seconds > 3) part.Run.End(isWon: true);
            else if (IsShown(Auto) && !IsOn(Auto)) Press(Auto);
        }
        if (!isEndless && !mayLose) Assert.True(part.Outcome == Outcome.Won, $"{part.Outcome} in {mode}, {Whereabouts}");
        for (int seconds = 0; game.Part != null || Ui.IsSceneChanging; seconds += 3)
        {
            if (seconds > 90) Assert.Fail($"no way out of {mode}, {Whereabouts}");
            game.Seconds(3);
            if (game.Part == null) continue;
            if (CanPress(Out)) Press(Out);
            if (IsShown(Yes)) Press(Yes);
        }
    }
}
