using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A drop in the scene. It comes out of a pool, lies there, flies to the one who picks it up, and goes back into the pool.</summary>
public partial class ItemObject : Behaviour
{
    const string GoldPartObjectKey = "DropItem/Item_3_001";

    /// <summary>It has reached the player's own hero.</summary>
    Action<DropObject> OnItemAcquired;

    readonly List<SceneObject> flyingCoins = [];
    InGame view;
    SceneObject effect;
    SceneObject taker; // who has picked it up
    bool isTaken;
    float stepPart; // the part of its way that it makes in a step

    /// <summary>None while it is in the pool.</summary>
    public DropObject Dropobject { get; private set; }

    /// <summary>Any model can be a drop.</summary>
    public static ItemObject Of(SceneObject body)
    {
        var item = body.Get<ItemObject>();
        return item != null ? item : body.Add<ItemObject>();
    }

    /// <param name="dropEffect">its shine, if it has one.</param>
    public void SetDropObject(DropObject dropObject, SceneObject dropEffect)
    {
        (view, Dropobject, effect, stepPart) = (InGameController.Inst.View, dropObject, dropEffect, 0);
        if (dropObject.type != PDDropObject.kType_Gold) return;
        for (int coins = Chance.Next(5, 9); coins > 0; coins--)
        {
            var coin = view.PopObjectInPoolResources(GoldPartObjectKey, Position + new Vector3(Aside(), 0, Aside()), Quaternion.Identity, 0);
            if (coin != null) flyingCoins.Add(coin);
        }

        static float Aside() => 0.7f * (2 * Chance.NextSingle() - 1);
    }

    /// <summary>Sends it on its way to a hero.</summary>
    public void Init(SceneObject obj)
    {
        (taker, isTaken) = (obj, true);
        var looter = obj.Get<CPlayerObject>();
        if (InGameController.Inst is not { } scene) Kill();
        else if (looter != null && looter.Id == scene.PlayerId) OnItemAcquired = scene.DisplayAcquiredToast;
    }

    protected override void PhysicsStep()
    {
        // The pools outlive the scene; what lay in it must not lie in the next one.
        if (view == null || isTaken && taker == null) Kill();
        if (!isTaken || !(Dropobject.type == PDDropObject.kType_Gold ? MoveCoins() : MoveThing())) return;
        OnItemAcquired?.Invoke(Dropobject);
        Kill();
    }

    /// <returns>whether the last one has arrived.</returns>
    bool MoveCoins()
    {
        for (int i = flyingCoins.Count - 1; i >= 0; i--)
        {
            if (!MoveItem(taker, flyingCoins[i])) continue;
            view.PushObjectInPool(GoldPartObjectKey, flyingCoins[i]);
            flyingCoins.RemoveAt(i);
        }
        stepPart += 0.01f;
        return flyingCoins.Count == 0;
    }

    bool MoveThing()
    {
        bool isThere = MoveItem(taker, Object);
        stepPart += 0.03f;
        if (isThere && taker.Get<CPlayerObject>() is var looter && looter != null) looter.PlayGetItemSound();
        return isThere;
    }

    /// <returns>whether it has arrived.</returns>
    bool MoveItem(SceneObject targetObject, SceneObject item)
    {
        const float near = 0.5f;
        item.Position = Vector3.Lerp(item.Position, targetObject.Position, Math.Min(stepPart, 1));
        return Vector3.Distance(item.Position, targetObject.Position) < near;
    }

    /// <summary>Gives it back to the pools, with its coins and its shine.</summary>
    public void Kill()
    {
        if (Dropobject == null) return;
        foreach (var coin in flyingCoins) view.PushObjectInPool(GoldPartObjectKey, coin);
        flyingCoins.Clear();
        if (effect != null) view.PushObjectInPool(effect.Name, effect);
        (Dropobject, OnItemAcquired, effect, taker, isTaken) = (null, null, null, null, false);
        Position = default;
        view.PushObjectInPool(Name, Object);
        view = null; // or the pool would keep the whole scene in memory
    }
}
