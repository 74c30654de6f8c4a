using System.Numerics;

namespace Zererizoz.Client;

// Whom the player touches in the world: people talk, heroes and monsters show who they are, statues tell of winners.
public sealed partial class GameUI
{
    const float TalkDistance = 30;

    void TouchWorld()
    {
        m_bClicked = false;
        if (Camera.Main == null || App.Input.Touches is not [var touch, ..]) return;
        var (origin, direction) = Camera.Main.ToRay(touch.Point);
        if (m_popQuestRewardCtrl == null) TouchPeople(origin, direction);
        TouchHero(origin, direction);
        TouchTarget(origin, direction);
        if (Config.SelectedPlayCharacter.InDungeonInfo.Location != PlayerLocation.RedevevMine) TouchStatue(origin, direction);
    }

    void TouchPeople(Vector3 origin, Vector3 direction)
    {
        foreach (var hit in Physics.RayAll(origin, direction, TalkDistance, 1 << Layers.Npc))
        {
            if (hit.Object.Tag != "Npc") continue;
            if (hit.Object.Name == "npc_0003") OpenNpcBuffPopup();
            else if (hit.Object.Get<NPCControl>() is var person && person != null) person.OpenNpcPopup();
        }
    }

    void TouchHero(Vector3 origin, Vector3 direction)
    {
        if (!Physics.Ray(origin, direction, out var hit, float.MaxValue, 1 << Layers.User))
        {
            CloseTargetPlayerInfo();
            return;
        }
        CloseTargetInfo();
        if (hit.Object.Get<CPlayerObject>() is { } hero) OpenTargetPlayerInfo(hero.AccountHeroData);
    }

    /// <summary>A monster, or a hero who may be attacked.</summary>
    void TouchTarget(Vector3 origin, Vector3 direction)
    {
        if (!Physics.Ray(origin, direction, out var hit, float.MaxValue, 1 << Layers.Mob))
        {
            CloseTargetInfo();
            return;
        }
        CloseTargetPlayerInfo();
        Log.Info("Click Monster");
        if (hit.Object.Get<CMonsterObject>() is { MobData: var monster })
            OpenTargetInfo(0, monster.InstanceId, monster.Name, monster.Level, monster.MaxHP, monster.HpBar);
        else if (hit.Object.Get<CPlayerObject>() is { AccountHeroData: var hero })
            OpenTargetInfo(hero.AccountHeroId, 0, hero.Name, hero.TotalLevel, hero.MaxHp, hero.HpBar);
    }

    void TouchStatue(Vector3 origin, Vector3 direction)
    {
        if (!Physics.Ray(origin, direction, out var hit, float.MaxValue, 1 << Layers.MapObject)) return;
        Log.Info($"Name : {hit.Object.Name}");
        if (hit.Object.Name == "GuildBattlefieldStatue") OpenStatuePopup(StatueType.GUILD);
        else if (hit.Object.Name == "ArenaStatue") OpenStatuePopup(StatueType.ARENA);
    }

    /// <summary>What shows another hero goes when the player touches something else.</summary>
    void TouchBesideTarget()
    {
        if (!targetPlayer.Active || m_panelTouch.TouchCount > 0 || App.Input.Touches is not [{ Id: 0, Step: TouchStep.Began } touch, ..]) return;
        foreach (var graphic in App.Ui.Hits(touch.Point))
        {
            if (!IsInTargetPlayer(graphic.Object)) continue;
            Log.Info("InTargetPlayerPanel");
            return;
        }
        CloseTargetPlayerInfo();
    }

    bool IsInTargetPlayer(SceneObject touched)
    {
        for (; touched != null; touched = touched.Parent)
            if (touched == targetPlayer) return true;
        return false;
    }
}
