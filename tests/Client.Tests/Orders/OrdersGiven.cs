using System.Numerics;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.OrderStage;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Something that the player tells his hero, or that comes over him.</summary>
/// <param name="IsDone">whether it has been carried out.</param>
/// <param name="Patience">how many seconds it may take.</param>
sealed record Order(string Name, Action<OrderStage> Give, Func<OrderStage, bool> IsDone, float Patience = 20)
{
    /// <summary>What the hero must have or be for it.</summary>
    public Action<Realm, Hero> Prepare { get; init; } = (_, _) => { };

    /// <summary>A button that does nothing during a blow or a lift: the player presses it again.</summary>
    public bool IsInsistent { get; init; }

    /// <summary>Something for his limbs. Nobody has to be told that the dead can't.</summary>
    public bool IsForLimbs { get; init; }

    /// <summary>It comes over him: nobody could refuse it.</summary>
    public bool IsFate { get; init; }

    /// <summary>Carried out, he stands still.</summary>
    public bool EndsAtRest { get; init; }
}

static class OrdersGiven
{
    /// <summary>What the skill of another hero does: it pushes, or it stuns.</summary>
    public const int ShieldRush = 3, Earthbreaker = 4;

    public const string Attack = "PanelMenuRightBottom2/ButtonAction", Skill = "PanelMenuRightBottom2/ButtonSkill",
        Fly = "PanelMenuBottom/Default/ButtonMenuFly", Ride = "PanelMenuBottom/Default/ButtonMenuPetRide";

    const string MainLine = "PanelQuest/ImageQuest1", SubLines = "PanelQuest/ImageQuestScroll/List/ImageQuest",
        Book = "PanelPopupIllustrated/PopupBackground";

    public static readonly int WolfHunt = HuntFor(Wolf), LobsterHunt = HuntFor(Lobster);

    static int HuntFor(int monsterId) => StoryGame.FirstQuest(quest => quest.type == (int)QuestKind.Kill && quest.monsterId == monsterId);

    static int ToMode(QuestWay way) => StoryGame.FirstQuest(quest => quest.targetContinentId == (int)way);

    static int TalkWith(int npcId) => StoryGame.FirstQuest(quest => quest.type == (int)QuestKind.Talk && quest.completeNpcId == npcId);

    /// <param name="monstersOrPerson">what the line leads to.</param>
    static Order Quest(string monstersOrPerson, int questId, Func<OrderStage, bool> isDone, float patience = 20) =>
        new($"the main quest's line ({monstersOrPerson})", stage => stage.Touch(MainLine), isDone, patience)
        {
            Prepare = (_, hero) => hero.Of<StoryProgress>().QuestId = questId,
        };

    static Order Hunt(string name, int line, int prey, float patience) =>
        new(name, stage =>
        {
            if (!IsShown($"{SubLines}{line}")) throw new OutOfReachException(SubLines);
            Press($"{SubLines}{line}");
        }, stage => Hunts(stage, prey), patience)
        {
            Prepare = (realm, hero) =>
            {
                const int manyTimes = 1_000; // at the end of a round its reward would come between
                var (day, suppression) = (DailyHunts.DayOf(realm, hero).Daily.currentRound, DailyHunts.DayOf(realm, hero).Suppression.currentRound);
                (day.monsterId, day.monsterKillCount, day.monsterCount) = (prey, 1, manyTimes);
                (suppression.monsterId, suppression.monsterKillCount, suppression.monsterCount) = (prey, 1, manyTimes);
            },
        };

    static Order Go(string name, int continentId, float patience) => new(name, stage =>
    {
        Ui.OpenIllustedPopup();
        stage.Game.Frame(2);
        Hud($"{Book}/Display0/Panel/Continents").FindDeep($"IllustContinent{continentId - 1}").Get<Engine.Button>().Press();
        var pages = Config.ContinentList.Get(continentId).MonsterBookList;
        int ofWeakest = pages.IndexOf(pages.MinBy(page => page.EssenceCount));
        Press($"{Book}/Display1/Panel/Scroll View/Viewport/Content/Monster{ofWeakest}/Button");
    }, stage => IsIn(continentId) && stage.HasStruckSince(stage.ToldAt), patience);

    static bool Hunts(OrderStage stage, int prey) => stage.Person is { } hero && hero.Place.Creatures.Any(creature =>
        creature.Record.monsterId == prey && creature.Attacker == hero && creature.FoughtAt > stage.ToldAt);

    static bool StandsAt(int continentId, Vector3 place, float within = 4.5f) => IsIn(continentId) && DistanceTo(place) < within;

    static Vector3 PlaceOf(int npcId) => Continents.Npcs.First(npc => npc.Id == npcId) is var npc ? At(npc.X, npc.Z) : default;

    static Vector3 At(float x, float z) => Continents.At(Snow, x, z);

    /// <summary>From the heights to the coast.</summary>
    const int Gate = 12;

    static Vector3 StartOf(int continentId) => Config.ContinentList.Get(continentId).StartPosition;

    public static readonly Order MapPlace = new("a place on the map", stage => stage.SendNearby(20),
        stage => IsInPlay && DistanceTo(stage.Goal) < 4.5f) { EndsAtRest = true };

    public static readonly Order MapRegion = new("a region on the map", stage => stage.ChooseRegion(Shore),
        _ => StandsAt(Shore, StartOf(Shore)), 60) { EndsAtRest = true };

    public static readonly Order QuestHunt = Quest("monsters", WolfHunt, stage => Hunts(stage, Wolf));

    public static readonly Order DailyHunt = Hunt("the hunt of the day", 0, Wolf, 30);

    public static readonly Order BookHunt = Go("\"Go there\" in the monster book", Snow, 30);

    public static readonly Order Auto = new("\"Auto\"", stage => stage.Touch(PlayedDungeon.Auto),
        stage => !IsOn(PlayedDungeon.Auto) || !Whereabouts.ByServer.IsField() || stage.HasStruckSince(stage.ToldAt)) { IsForLimbs = true };

    public static readonly Order ToTown = new("\"to town\" (market)", stage =>
    {
        if (!Whereabouts.ByServer.IsField()) throw new OutOfReachException("the market's button");
        Ui.OpenExchangeShopPopup();
        stage.Game.Frame(2);
        SayYes();
    }, _ => IsIn(Continents.Town), 60);

    public static readonly Order FlyOrLand = new("\"Fly\" or \"Land\"", stage => stage.Touch(Fly),
        stage => Own.IsFlying == !stage.WasInAir && stage.Saved.Gait == (stage.WasInAir ? Gait.OnFoot : Gait.Flying), 15)
    {
        IsInsistent = true, IsForLimbs = true,
    };

    public static readonly Order[] All =
    [
        QuestHunt,
        Quest("a person", TalkWith(Wick), _ => IsShown("PanelPopupQuestReward"), 30),
        Quest("a person in another region", LobsterHunt, _ => IsShown("PanelPopupQuestReward"), 60) with
        {
            Prepare = (_, hero) =>
            {
                var story = hero.Of<StoryProgress>();
                (story.QuestId, story.Count, story.ObjectiveCompleted) = (LobsterHunt, 100, true);
            },
        },
        Quest("the gold vault", ToMode(QuestWay.GoldDungeon), _ => Whereabouts.ByServer == PlayerLocation.GoldDungeon),
        Quest("the trade ship", ToMode(QuestWay.TradeShip), _ => Whereabouts.ByServer == PlayerLocation.TradeShip, 90),
        DailyHunt,
        Hunt("the hunt of the day in another region", 0, Lobster, 90),
        Hunt("the suppression", 1, Wolf, 30),
        BookHunt,
        Go("\"Go there\" to another region", Shore, 90),
        new("a person on the map", stage => stage.ChooseOnMap(0, Una), _ => StandsAt(Snow, PlaceOf(Una))) { EndsAtRest = true },
        new("a monster on the map", stage => stage.ChooseOnMap(1, stage.Game.Realm.Data.Tables.monsters.First(row => row.monsterId == Wolf).monsterCharacterId),
            stage => stage.HasStruckSince(stage.ToldAt), 30),
        new("a portal on the map", stage => stage.ChooseOnMap(2, Gate), _ => StandsAt(Snow, At(95, 0)) || IsIn(Shore)),
        MapPlace,
        MapRegion,
        new("a person on the map, as VIP", stage =>
        {
            stage.BecomeVip();
            stage.ChooseOnMap(0, Wick);
        }, _ => StandsAt(Snow, PlaceOf(Wick))) { EndsAtRest = true },
        new("a region on the map, as VIP", stage =>
        {
            stage.BecomeVip();
            stage.ChooseRegion(Shore);
        }, _ => StandsAt(Shore, StartOf(Shore), 12), 15),
        ToTown,
        new("\"to town\" (VIP)", stage =>
        {
            Ui.openVIPPopupAlert();
            stage.Game.Frame(2);
            Press("PopupAlert/PopupBackground/ButtonApply");
        }, _ => IsIn(Continents.Town), 60),
        new("a mission", stage =>
        {
            Config.DararTomb.TryToEnter(new(TimedStanding.TodaysEntries, 0, 1, null, null));
            stage.Game.Frame();
        }, _ => Whereabouts.ByServer == PlayerLocation.DararTomb) { IsInsistent = true },
        new("the way to an advanced class", stage =>
        {
            if (!Whereabouts.ByServer.IsField()) throw new OutOfReachException("the menu");
            Ui.OpenAdvanceQuestPopup();
            stage.Game.Frame(2);
            Press("PanelPopupAdvanceQuest/Popup/QuestList/Viewport/Content/Quest0/QuestIng");
        }, _ => Whereabouts.ByServer == PlayerLocation.Dungeon) { Prepare = (_, hero) => hero.Of<AdvanceQuests>().Clears[1] = 0 },
        Auto,
        new("the attack button", stage => stage.Touch(Attack), stage => stage.Acts("attack"), 15) { IsInsistent = true, IsForLimbs = true },
        new("a touched monster", stage =>
        {
            stage.TouchMonster();
            stage.Touch(Attack);
        }, stage => stage.HasStruckSince(stage.ToldAt), 15) { IsInsistent = true, IsForLimbs = true },
        new("a skill", stage => stage.Touch($"{Skill}0"), stage => stage.Acts("skill"), 8) { IsInsistent = true, IsForLimbs = true },
        FlyOrLand,
        new("the mount", stage => stage.Touch(Ride), stage => Own.IsRiding == !stage.WasRiding, 8) { IsInsistent = true, IsForLimbs = true },
        new("the stick", stage => stage.HasGone = stage.SteerAway(), stage => stage.HasGone, 1) { IsForLimbs = true },
        new("death", stage => stage.Fall(), _ => Figure.Dead, 3) { IsFate = true },
        new("a push", stage => stage.Suffer(ShieldRush, new(-6, 0, 0)), stage => true, 3) { IsFate = true },
        new("a lost link", stage => stage.CutLink(), _ => IsInPlay, 3) { IsFate = true },
        new("a portal", stage => stage.StepIntoPortal(), stage => IsInPlay && Own.ContinentId != stage.WasIn, 10) { IsFate = true },
    ];
}
