using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.OrderStage;
using static Zererizoz.Client.Tests.OrdersGiven;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What the hero is doing when he is told something else.</summary>
sealed record Situation(string Name, Action<OrderStage> Begin)
{
    /// <summary>The order that has led to it.</summary>
    public Order By { get; init; }
}

static class Situations
{
    const string Revive = "PanelDeadPopup/ButtonHp";

    public static readonly Situation[] All =
    [
        new("standing", _ => { }),
        new("steered by the stick", stage =>
        {
            stage.HoldStick();
            stage.Play(0.5f);
            stage.ReleaseStick();
        }),
        OnTheWay("on the way to a place on the map", MapPlace),
        OnTheWay("on the way to another region", MapRegion),
        OnTheWay("on the way of the main quest", QuestHunt),
        OnTheWay("on the way of the day's hunt", DailyHunt),
        OnTheWay("on the way to a monster of the book", BookHunt),
        new("in automatic battle, setting out", SetOutToFight),
        new("in automatic battle, striking", stage =>
        {
            SetOutToFight(stage);
            stage.Await("the first blow", 20, () => stage.HasStruckSince(stage.ToldAt));
        }),
        new("in a blow", stage =>
        {
            stage.Touch(Attack);
            stage.Await("the blow", 1, () => stage.Acts("attack"));
        }),
        .. from slot in Enumerable.Range(0, 4)
           select new Situation($"in skill {slot + 1}", stage =>
           {
               stage.Touch($"{Skill}{slot}");
               stage.Await("the skill", 1, () => stage.Acts("skill"));
           }),
        new("on the way to a touched monster", stage =>
        {
            stage.TouchMonster();
            stage.Touch(Attack);
            AwaitSteps(stage);
        }),
        new("riding", GetOn),
        new("riding to a place on the map", stage =>
        {
            GetOn(stage);
            Set(stage, MapPlace);
        }),
        new("casting for a take-off", stage =>
        {
            stage.Touch(Fly);
            stage.Await("the cast", 2, () => stage.Saved.Gait == Gait.Casting);
            stage.Play(0.5f);
        }),
        new("rising", stage =>
        {
            stage.Touch(Fly);
            stage.Await("the rise", 5, () => stage.Saved.Gait == Gait.Rising);
            stage.Play(0.3f);
        }),
        new("flying", TakeOff),
        new("flying to a place on the map", stage =>
        {
            TakeOff(stage);
            Set(stage, MapPlace);
        }),
        new("landing", stage =>
        {
            TakeOff(stage);
            stage.Touch(Fly);
            stage.Await("the descent", 3, () => stage.Saved.Gait == Gait.Landing);
            stage.Play(0.3f);
        }),
        new("tired in the air", stage =>
        {
            TakeOff(stage);
            stage.Saved.Self.fp = 1;
            stage.Await("the warning", 8, () => IsShown("PanelBottomNotice/Layout/PanelFallingGauge"));
        }),
        new("stunned", stage =>
        {
            stage.Suffer(Earthbreaker);
            stage.Await("the stun", 3, () => Figure.IsStunned);
        }),
        new("stunned on his way", stage =>
        {
            Set(stage, MapPlace);
            stage.Suffer(Earthbreaker);
            stage.Await("the stun", 3, () => Figure.IsStunned);
        }),
        new("pushed", stage => stage.Suffer(ShieldRush, new(-6, 0, 0))),
        new("pushed on his way", stage =>
        {
            Set(stage, MapPlace);
            stage.Suffer(ShieldRush, new(-6, 0, 0));
        }),
        new("collecting in the mine", stage =>
        {
            stage.GoToMine();
            stage.Await("his work", 20, () => Figure.IsCollecting);
        }),
        new("in a talk", stage =>
        {
            Ui.OpenNpcTalkPopup();
            stage.Game.Frame(2);
        }),
        new("dead before the panel", stage =>
        {
            stage.Fall();
            stage.Play(0.5f);
        }),
        new("dead on the way of his quest", stage =>
        {
            Set(stage, QuestHunt);
            stage.Fall();
            stage.Play(0.5f);
        }) { By = QuestHunt },
        new("dead behind the panel", Lie),
        new("dead with the map open", stage =>
        {
            stage.OpenMap();
            stage.Fall();
            stage.Play(0.5f);
        }),
        new("dead behind the panel with the map open", stage =>
        {
            stage.OpenMap();
            Lie(stage);
        }),
        new("getting up", stage =>
        {
            Lie(stage);
            stage.Touch(Revive);
        }),
        new("coming through a portal", stage =>
        {
            stage.StepIntoPortal();
            stage.Await("the next region", 10, () => IsIn(Shore) && !IsCovered);
        }),
        new("back after a lost link", stage => stage.CutLink()),
        new("about to go to town", stage =>
        {
            ToTown.Give(stage);
            stage.Play(0.3f);
        }),
    ];

    static Situation OnTheWay(string name, Order order) => new(name, stage => Set(stage, order)) { By = order };

    static void Set(OrderStage stage, Order order)
    {
        order.Give(stage);
        AwaitSteps(stage);
    }

    /// <summary>Some orders lead into a mode at once, or put him elsewhere: then he is on no way.</summary>
    static void AwaitSteps(OrderStage stage)
    {
        if (!IsInPlay) throw new OutOfReachException("a way");
        var (from, scene) = (Figure.Position, PlayedGame.Scene);
        stage.Await("the first steps", 5, () => !IsInPlay || PlayedGame.Scene != scene || DistanceTo(from) > 2);
        if (!IsInPlay || PlayedGame.Scene != scene || DistanceTo(from) > 4) throw new OutOfReachException("a way");
    }

    static void SetOutToFight(OrderStage stage)
    {
        if (!IsOn(PlayedDungeon.Auto)) stage.Touch(PlayedDungeon.Auto);
        stage.Play(0.4f);
    }

    static void GetOn(OrderStage stage)
    {
        stage.Touch(Ride);
        stage.Await("the ride", 3, () => Own.IsRiding);
    }

    static void TakeOff(OrderStage stage)
    {
        stage.Touch(Fly);
        stage.Await("the flight", 8, () => Own.IsFlying && stage.Saved.Gait == Gait.Flying);
    }

    static void Lie(OrderStage stage)
    {
        stage.Fall();
        stage.Await("the panel of his death", 4, () => stage.IsWithinReach(Revive));
    }
}
