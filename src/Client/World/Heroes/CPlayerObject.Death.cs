/*
 * Takes a hero into death and back. Fall sets Dead, the tag and the animation, and ReviveHero
 * undoes the flag and the animation, then restores speed and tool. The player's own hero passes
 * through Control and the panels, another's through his Record.
 */
using System.Numerics;

namespace Zererizoz.Client;

// Heroes who fall, and get up again.
public partial class CPlayerObject
{
    public void Fall()
    {
        PlayDeadSound();
        SettleHits();
        Dead = true;
        RemoveEffect();
        Object.Tag = "Dead";
        if (Control != null) Control.Dead = true;
        else
        {
            Animator.Set("dead", true);
            SleepCollect();
        }
    }

    public void ReviveHero(int hp)
    {
        Ui.DeathPanel.ReActiveRevivalDeadPopupButton();
        Log.Info($"{Id} :: ReviveHero :: {Dead}");
        // The button above is reset even for a hero who is alive; all that follows is only for a
        // dead one.
        if (!Dead) return;
        InGameController.Inst.MarkAgain(this);
        Animator.Set("dead", false);
        Dead = false;
        RefreshMoveSpeed();
        AwakeCollect();
        if (IsOwn)
        {
            Control.HeroRevive(hp);
            Ui.DeathPanel.OnHeroRevived();
            Ui.HeroCorner.SetHP();
            return;
        }
        Record.UpdateHeroHP(hp);
        Record.HpBar = hp;
    }

    /// <summary>Light where he fell, and around him as long as nobody can hurt him.</summary>
    public void StartRevivalInvincibilityState(float seconds)
    {
        const float longer = 0.5f;
        PlayCommonEffect("mzorel_buff_rivive01", FellAt, Quaternion.Identity, EffectTime);
        var place = Waist == null ? Object : Waist;
        // The aura outlasts the given time by half a second: 5 seconds give 5.5.
        var aura = PlayCommonEffect("mzorel_buff_rivive02", place.Position, Quaternion.Identity, seconds + longer);
        if (aura != null) aura.SetParent(place);
    }
}
