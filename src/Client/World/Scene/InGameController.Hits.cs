namespace Zererizoz.Client;

// What hits on monsters and on heroes have in common. The server decides each of them as the blow begins; a verdict that comes
// in time waits with the attacker until the blow is seen to land. So everybody has two HP: the server's, and those that the bars show.
public partial class InGameController
{
    static bool HidesOthersEffects => App.Current.Preferences.GetInt(PreferenceKeys.NotLoadingEffectId) != 0;

    /// <returns>0 for a monster.</returns>
    static int IdOf(PDAttacker attacker) => (attacker as PDHeroAttacker)?.accountHeroId ?? 0;

    protected bool IsOwn(PDAttacker attacker) => attacker is PDHeroAttacker hero && hero.accountHeroId == PlayerId;

    /// <returns>the hero with whom the result of his blow can wait; null if nobody will see it land.</returns>
    CPlayerObject FindStriker(PDHitResult result) =>
        FindHero(IdOf(result.attacker)) is var hero && hero != null && hero.LandingsAhead(result.skillId) > 0 ? hero : null;

    static bool IsMiss(PDHitResult result) => result.isDodged || result.damage == 0;

    /// <summary>Monsters number their skills by themselves: a wolf's bite is no hero's rush.</summary>
    static bool Pushes(PDHitResult result) =>
        result.attacker is PDHeroAttacker && Config.HeroSkillList.Find(result.skillId)?.AbnormalState is { Type: (int)SkillState.Push };

    /// <summary>Shows the player what his own blow has done.</summary>
    /// <returns>false for a miss, which is all there is to show.</returns>
    bool ShowOwnBlow(CObject target, PDHitResult result)
    {
        if (IsMiss(result))
        {
            Ui.Overheads.DisplayHUDText(target.Position, "EVASION", "");
            return false;
        }
        if (result.isBlocked) Ui.Overheads.DisplayHUDText(target.Position, "BLOCK", "");
        else _view.CameraDamageAction();
        Ui.Overheads.DisplayHUDText(target.Position, result.isCritical ? "CRITICAL" : "ATTACK", result.damage.ToString());
        return true;
    }

    /// <summary>A state begins as soon as the server tells of it.</summary>
    static void TakeState(CObject target, PDHitResult result)
    {
        if (result.skillId == 0 || result.abnormalStateId == 0 || Config.HeroSkillList.Find(result.skillId)?.AbnormalState is not { } state) return;
        foreach (long replaced in result.removedAbnormalStateEffects) target.RemoveAbnormalState(replaced, null);
        target.AddAbnormalState(state, result.abnormalStateInstanceId, result.skillLevel, result.skillId, 0);
    }
}
