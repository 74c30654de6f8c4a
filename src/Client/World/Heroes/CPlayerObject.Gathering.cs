/*
 * Runs a hero's digging and smoke collecting, and swaps his weapons for a tool. Requests to gather
 * go to Control, while the User methods change the animation, directly or, when the player's own
 * hero stops, through Control. Setting IsCollecting also raises the signal that the tool listens
 * to. SleepCollect and AwakeCollect put the tool away and bring it back around death and riding.
 */
namespace Zererizoz.Client;

// A hero who digs or collects smoke, and his tool in the mine.
public partial class CPlayerObject
{
    public readonly Signal<bool> OnChangeCollectState = new();

    // --- Digging ---

    public bool IsDigging => Animator != null && Animator.GetBool("dig");

    public void UserDigComplete() => Animator.Set("dig", false);

    /// <summary>
    /// Fall sets this tag, so a fallen hero starts no gathering.
    /// </summary>
    bool CanGather => Control != null && Object.Tag != "Dead";

    // --- Collecting smoke ---

    public bool IsCollecting
    {
        get => Animator != null && Animator.GetBool("collect");
        set
        {
            // Effects and animation change only when the value does, so that setting it twice
            // doesn't restart them. The signal is raised every time, and listeners must bear a
            // repeated value.
            if (value != IsCollecting)
            {
                if (value) StopDurationEffect("Collector_cast02", false); // or it would never be seen again
                PlayDurationEffect("Collector_cast01", Object, value, false, null, null, false);
                Animator.Set("collect", value);
            }
            OnChangeCollectState.Raise(value);
        }
    }

    public void CollectSmoke(SceneObject vein, int arrangeId, long instanceId)
    {
        if (CanGather) Control.CollectSmoke(vein, arrangeId, instanceId);
    }

    public void UserStartCollectSmoke() => IsCollecting = true;

    public void UserStopCollectSmoke()
    {
        if (IsOwn) Control.StopCollectingSmoke();
        else IsCollecting = false;
    }

    public void UserCompleteCollectSmoke()
    {
        IsCollecting = false;
        // This comes after the setter has ended the first effect, so the two don't overlap.
        PlayDurationEffect("Collector_cast02", Object, true, false, null, null, false);
    }

    // --- The tool, borne in place of weapon and shield ---

    public bool HasTool => Tool != null;

    public void SetCollectAnimator() => TakeController("HeroController_Collector");

    void SetUpCollector()
    {
        SetCollectAnimator();
        Dresser.SetActiveWeaponEnchantEffect(false);
        var template = App.Resources.Load<SceneObject>($"Collector/{BaseClass}");
        // Without a template Tool stays null, and SleepCollect and AwakeCollect then do nothing.
        if (template == null) return;
        Tool = template.Copy(Body).Get<CCollectorObject>();
        Tool.SetOwner(this);
    }

    public void SleepCollect()
    {
        if (!HasTool) return;
        Dresser.SetActiveWeaponEnchantEffect(true);
        Tool.SleepCollector();
    }

    public void AwakeCollect()
    {
        if (!HasTool) return;
        Tool.AwakeCollector();
        // Weapons and their shine are hidden again here, because the tool takes their place.
        HeroActState.ShowWeapons(Dresser, false);
        Dresser.SetActiveWeaponEnchantEffect(false);
    }

    // --- Called by name only ---

    public void DigMineral(SceneObject vein, int mineralId, long instanceId)
    {
        if (CanGather) Control.DigMineral(vein, mineralId, instanceId);
    }

    public void UserDigStart() => Animator.Set("dig", true);

    public void UserStopDig()
    {
        if (IsOwn) Control.StopDigging();
        else UserDigComplete();
    }
}
