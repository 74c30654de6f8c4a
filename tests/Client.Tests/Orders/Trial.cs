using System.Numerics;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>One order in one situation, and another order after that.</summary>
sealed record Trial(Situation Situation, Order Order)
{
    const string Revive = "PanelDeadPopup/ButtonHp";

    public string Name => $"{Situation.Name} × {Order.Name}";

    /// <param name="isOffered">whether the player can give that order then.</param>
    /// <returns>what was expected and what was seen; null if all was well.</returns>
    public string Play(OrderStage stage, out bool isOffered)
    {
        string fault;
        isOffered = true;
        try
        {
            isOffered = TryBegin(stage);
            stage.Listen();
            isOffered = isOffered && Try(() => Order.Give(stage));
            fault = isOffered ? Obeys(stage) ?? ObeysNext(stage) : null;
        }
        catch (Exception error) when (error is StrandedException or OutOfReachException or Xunit.Sdk.XunitException or NullReferenceException)
        {
            string where = error.StackTrace?.Split('\n').FirstOrDefault(line => line.Contains("Orders", StringComparison.Ordinal));
            fault = $"{error.Message} {where?.Trim()}";
        }
        return stage.Game.Errors.Count == 0 ? fault : $"{fault} The log has errors: {string.Join(" | ", stage.Game.Errors)}";
    }

    /// <returns>whether he is in the situation: some orders lead elsewhere before it comes about.</returns>
    bool TryBegin(OrderStage stage)
    {
        stage.Begin(hero =>
        {
            Situation.By?.Prepare(stage.Game.Realm, hero);
            Order.Prepare(stage.Game.Realm, hero);
        });
        return Try(() => Situation.Begin(stage));
    }

    static bool Try(Action act)
    {
        try
        {
            act();
            return true;
        }
        catch (OutOfReachException)
        {
            return false;
        }
    }

    string Obeys(OrderStage stage)
    {
        const float soon = 3;
        bool isRefused = stage.WasDead && !Order.IsFate;
        float patience = isRefused ? soon : Order.Patience;
        for (; Order.IsInsistent && patience > 1 && !stage.Play(1, IsOver); patience--)
            if (patience > 2) Try(() => Order.Give(stage));
        if (!stage.Play(patience, IsOver)) return $"expected {Order.Name}, or to hear why not; {stage.Seen()}";

        bool isDone = Order.IsDone(stage);
        stage.Settle();
        if (!OrderStage.IsInPlay) return $"expected him in play after {Order.Name}; {stage.Seen()}";
        if (Order.EndsAtRest && isDone)
        {
            stage.Play(3, () => stage.IdleFor > 0.5f); // who is near enough to be there may have some steps left
            var place = OrderStage.Figure.Position;
            stage.Play(2);
            if (OrderStage.Signs().Any() || DistanceTo(place) > 1) return $"expected him to rest at the end of {Order.Name}; {stage.Seen()}";
        }
        if (!stage.Play(5, () => stage.Disagreement() == null)) return $"after {Order.Name}, {stage.Disagreement()}; {stage.Seen()}";
        return Complaint(stage, $"after {Order.Name}");

        // Nobody has to tell the player that a dead hero can't strike. Where he wants to send him, he must hear it.
        bool IsOver() => stage.Told.Count > 0 || (isRefused ? Order.IsForLimbs : Order.IsDone(stage));
    }

    static string Complaint(OrderStage stage, string when) =>
        stage.Complaints.Count > 0 ? $"{when}, {string.Join(" and ", stage.Complaints)}; {stage.Seen()}" : null;

    /// <summary>The stick moves him, and he goes where he is sent then.</summary>
    static string ObeysNext(OrderStage stage)
    {
        if (OrderStage.Figure.Dead)
        {
            OrderStage.PutAway();
            stage.Await("the panel of his death", 4, () => stage.IsWithinReach(Revive));
            stage.Touch(Revive);
            if (!stage.Play(3, () => !OrderStage.Figure.Dead)) return $"expected him to get up; {stage.Seen()}";
            stage.Settle();
        }
        if (!Whereabouts.ByServer.IsField() || IsShown("PanelPopupQuestReward")) return null; // a reward holds him until it is taken
        OrderStage.PutAway();
        stage.Play(0.5f);
        if (!stage.SteerAway()) return $"expected the stick to move him; {stage.Seen()}";
        var goal = stage.SendNearby();
        return !stage.Play(15, () => RestsAt(goal)) ? $"expected him at the place on the map that was chosen next, {DistanceTo(goal):0} m away; {stage.Seen()}"
            : Complaint(stage, "told next");
    }

    static bool RestsAt(Vector3 place) => OrderStage.IsInPlay && DistanceTo(place) < 4.5f && !Own.IsFlying && !OrderStage.Signs().Any();
}
