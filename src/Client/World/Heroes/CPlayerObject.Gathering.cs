namespace Zererizoz.Client;

// A hero who digs or collects smoke, and his tool in the mine.
public partial class CPlayerObject
{
    public readonly Signal<bool> OnChangeCollectState = new();

    // --- Digging ---

    public bool IsDigging => m_ani != null && m_ani.GetBool("dig");

    public void UserDigStart() => m_ani.Set("dig", true);
    public void UserDigComplete() => m_ani.Set("dig", false);

    public void UserStopDig()
    {
        if (m_bPlayer) m_playerControl.StopDigging();
        else UserDigComplete();
    }

    bool CanGather => m_playerControl != null && Object.Tag != "Dead";

    // --- Collecting smoke ---

    public bool IsCollecting
    {
        get => m_ani != null && m_ani.GetBool("collect");
        set
        {
            if (value != IsCollecting)
            {
                if (value) StopDurationEffect("Collector_cast02", false); // or it would never be seen again
                PlayDurationEffect("Collector_cast01", Object, value, false, null, null, false);
                m_ani.Set("collect", value);
            }
            OnChangeCollectState.Raise(value);
        }
    }

    public void CollectSmoke(SceneObject trnf, int arrangeId, long instanceId)
    {
        if (CanGather) m_playerControl.CollectSmoke(trnf, arrangeId, instanceId);
    }

    public void UserStartCollectSmoke() => IsCollecting = true;

    public void UserStopCollectSmoke()
    {
        if (m_bPlayer) m_playerControl.StopCollectingSmoke();
        else IsCollecting = false;
    }

    public void UserCompleteCollectSmoke()
    {
        IsCollecting = false;
        PlayDurationEffect("Collector_cast02", Object, true, false, null, null, false);
    }

    // --- The tool, borne in place of weapon and shield ---

    public bool HasTool => m_collectObject != null;

    public void SetCollectAnimator() => TakeController("HeroController_Collector");

    void SetUpCollector()
    {
        SetCollectAnimator();
        m_switchEquipment.SetActiveWeaponEnchantEffect(false);
        var template = App.Resources.Load<SceneObject>($"Collector/{m_nCharId}");
        if (template == null) return;
        m_collectObject = template.Copy(m_trnfSkinCharacter).Get<CCollectorObject>();
        m_collectObject.SetOwner(this);
    }

    public void SleepCollect()
    {
        if (!HasTool) return;
        m_switchEquipment.SetActiveWeaponEnchantEffect(true);
        m_collectObject.SleepCollector();
    }

    public void AwakeCollect()
    {
        if (!HasTool) return;
        m_collectObject.AwakeCollector();
        HeroActState.ShowWeapons(m_switchEquipment, false);
        m_switchEquipment.SetActiveWeaponEnchantEffect(false);
    }

    // --- Called by name only ---

    public void DigMineral(SceneObject trnf, int mineralId, long instanceId)
    {
        if (CanGather) m_playerControl.DigMineral(trnf, mineralId, instanceId);
    }
}
