using System.Numerics;

namespace Zererizoz.Client;

/// <summary>A drop in the scene. It comes out of a pool, lies there, flies to the one who picks it up, and goes back into the pool.</summary>
public partial class ItemObject : Behaviour
{
    const string GoldPartObjectKey = "DropItem/Item_3_001";

    /// <summary>It has reached the player's own hero.</summary>
    Action<DropObject> OnItemAcquired;

    readonly List<SceneObject> m_goldList = [];
    InGame m_inGame;
    SceneObject m_trnfEffect;
    SceneObject m_gmObj; // who has picked it up
    bool m_bMove;
    float m_fAccelTime; // the part of its way that it makes in a step

    /// <summary>None while it is in the pool.</summary>
    public DropObject Dropobject { get; private set; }

    /// <summary>Any model can be a drop.</summary>
    public static ItemObject Of(SceneObject body)
    {
        var item = body.Get<ItemObject>();
        return item != null ? item : body.Add<ItemObject>();
    }

    /// <param name="trnfDropEffect">its shine, if it has one.</param>
    public void SetDropObject(DropObject dropObject, SceneObject trnfDropEffect)
    {
        (m_inGame, Dropobject, m_trnfEffect, m_fAccelTime) = (InGameController.Inst.View, dropObject, trnfDropEffect, 0);
        if (dropObject.type != PDDropObject.kType_Gold) return;
        for (int coins = Chance.Next(5, 9); coins > 0; coins--)
        {
            var coin = m_inGame.PopObjectInPoolResources(GoldPartObjectKey, Position + new Vector3(Aside(), 0, Aside()), Quaternion.Identity, 0);
            if (coin != null) m_goldList.Add(coin);
        }

        static float Aside() => 0.7f * (2 * Chance.NextSingle() - 1);
    }

    /// <summary>Sends it on its way to a hero.</summary>
    public void Init(SceneObject obj)
    {
        (m_gmObj, m_bMove) = (obj, true);
        var looter = obj.Get<CPlayerObject>();
        if (InGameController.Inst is not { } scene) Kill();
        else if (looter != null && looter.Id == scene.PlayerId) OnItemAcquired = scene.DisplayAcquiredToast;
    }

    protected override void PhysicsStep()
    {
        // The pools outlive the scene; what lay in it must not lie in the next one.
        if (m_inGame == null || m_bMove && m_gmObj == null) Kill();
        if (!m_bMove || !(Dropobject.type == PDDropObject.kType_Gold ? MoveCoins() : MoveThing())) return;
        OnItemAcquired?.Invoke(Dropobject);
        Kill();
    }

    /// <returns>whether the last one has arrived.</returns>
    bool MoveCoins()
    {
        for (int i = m_goldList.Count - 1; i >= 0; i--)
        {
            if (!MoveItem(m_gmObj, m_goldList[i])) continue;
            m_inGame.PushObjectInPool(GoldPartObjectKey, m_goldList[i]);
            m_goldList.RemoveAt(i);
        }
        m_fAccelTime += 0.01f;
        return m_goldList.Count == 0;
    }

    bool MoveThing()
    {
        bool isThere = MoveItem(m_gmObj, Object);
        m_fAccelTime += 0.03f;
        if (isThere && m_gmObj.Get<CPlayerObject>() is var looter && looter != null) looter.PlayGetItemSound();
        return isThere;
    }

    /// <returns>whether it has arrived.</returns>
    bool MoveItem(SceneObject targetObject, SceneObject item)
    {
        const float near = 0.5f;
        item.Position = Vector3.Lerp(item.Position, targetObject.Position, Math.Min(m_fAccelTime, 1));
        return Vector3.Distance(item.Position, targetObject.Position) < near;
    }

    /// <summary>Gives it back to the pools, with its coins and its shine.</summary>
    public void Kill()
    {
        if (Dropobject == null) return;
        foreach (var coin in m_goldList) m_inGame.PushObjectInPool(GoldPartObjectKey, coin);
        m_goldList.Clear();
        if (m_trnfEffect != null) m_inGame.PushObjectInPool(m_trnfEffect.Name, m_trnfEffect);
        (Dropobject, OnItemAcquired, m_trnfEffect, m_gmObj, m_bMove) = (null, null, null, null, false);
        Position = default;
        m_inGame.PushObjectInPool(Name, Object);
        m_inGame = null; // or the pool would keep the whole scene in memory
    }
}
