using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Whom the player touches in the world: people talk, heroes and monsters show who they are, statues tell of winners.</summary>
public sealed partial class WorldTouches : HudBehaviour
{
    const float TalkDistance = 30;

    [Child("Canvas/PanelTouch")] PanelTouch touchPanel;

    /// <summary>The player has touched the world; the next frame looks what lies there.</summary>
    public bool m_bClicked;

    Vector2 touchedFrom;

    protected override void Wake()
    {
        touchPanel.OnPanelTouchDown.On(this, e => touchedFrom = e.Point);
        touchPanel.OnPanelTouchClicked.On(this, OnPanelTouchClicked);
    }

    void OnPanelTouchClicked() => m_bClicked = true;

    public void FollowTouches()
    {
        if (m_bClicked) TouchWorld();
        else Ui.TargetPanels.TouchBesideTarget();
    }

    void TouchWorld()
    {
        m_bClicked = false;
        if (Camera.Main == null || App.Input.Touches is not [var touch, ..]) return;
        var (origin, direction) = Camera.Main.ToRay(touch.Point);
        if (Ui.QuestRewardPopup == null) TouchPeople(origin, direction);
        TouchHero(origin, direction);
        TouchTarget(origin, direction, turnsCamera: Vector2.Distance(touch.Point, touchedFrom) > App.Ui.DragThreshold);
        TouchStatue(origin, direction);
    }

    void TouchPeople(Vector3 origin, Vector3 direction)
    {
        foreach (var hit in Physics.RayAll(origin, direction, TalkDistance, 1 << Layers.Npc))
        {
            if (hit.Object.Tag != "Npc") continue;
            if (hit.Object.Name == "npc_0003") Ui.BlessingDialog.OpenNpcBuffPopup();
            else if (hit.Object.Get<NPCControl>() is var person && person != null) person.OpenNpcPopup();
        }
    }

    void TouchHero(Vector3 origin, Vector3 direction)
    {
        if (!Physics.Ray(origin, direction, out var hit, float.MaxValue, 1 << Layers.User))
        {
            Ui.TargetPanels.CloseTargetPlayerInfo();
            return;
        }
        Ui.TargetPanels.CloseTargetInfo();
        if (hit.Object.Get<CPlayerObject>() is { } hero) Ui.TargetPanels.OpenTargetPlayerInfo(hero.Record);
    }

    /// <summary>A monster, or a hero who may be attacked.</summary>
    void TouchTarget(Vector3 origin, Vector3 direction, bool turnsCamera)
    {
        bool hasHit = Physics.Ray(origin, direction, out var hit, float.MaxValue, 1 << Layers.Mob);
        var monster = hasHit ? hit.Object.Get<CMonsterObject>() : null;
        if (!turnsCamera && GameUI.HasHero(out var control)) control.PointAt(monster == null ? null : monster.Object);
        if (!hasHit)
        {
            Ui.TargetPanels.CloseTargetInfo();
            return;
        }
        Ui.TargetPanels.CloseTargetPlayerInfo();
        Log.Info("Click Monster");
        if (monster is { Record: var mob })
            Ui.TargetPanels.OpenTargetInfo(0, mob.InstanceId, mob.Name, mob.Level, mob.MaxHP, mob.HpBar);
        else if (hit.Object.Get<CPlayerObject>() is { Record: var hero })
            Ui.TargetPanels.OpenTargetInfo(hero.AccountHeroId, 0, hero.Name, hero.TotalLevel, hero.MaxHp, hero.HpBar);
    }

    void TouchStatue(Vector3 origin, Vector3 direction)
    {
        if (!Physics.Ray(origin, direction, out var hit, float.MaxValue, 1 << Layers.MapObject)) return;
        Log.Info($"Name : {hit.Object.Name}");
        if (hit.Object.Name == "GuildBattlefieldStatue") Ui.OpenStatuePopup(GameUI.StatueType.GUILD);
        else if (hit.Object.Name == "ArenaStatue") Ui.OpenStatuePopup(GameUI.StatueType.ARENA);
    }
}
