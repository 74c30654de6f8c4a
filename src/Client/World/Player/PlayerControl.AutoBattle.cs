using System.Numerics;

namespace Zererizoz.Client;

// The hero fights by himself. Joystick and buttons interrupt him; if the player likes it so, he goes on afterwards.
public partial class PlayerControl
{
    const int StaysThere = 0, NearStart = 1, Everywhere = 2;

    int battleRange = Everywhere;
    int searchRadius;

    static bool IsOn(string preference) => App.Current.Preferences.GetInt(preference, 1) == 1;

    bool OnQuestAutomatically => Hero.Errand.Goal >= Goal.MainQuest;

    // --- On and off ---

    void OnToggleAuto(bool isOn)
    {
        if (Hero.IsFirstPlay)
        {
            autoToggle.SetSilently(false);
            if (isOn) Ui.Tell("A07_TXT_163");
        }
        if (isOn && IsInLift)
        {
            autoToggle.SetSilently(false);
            Tell(Config.Dic["A02_TXT_120"]);
            return;
        }
        if (isOn && OnQuestAutomatically && StoryVoices.AskToStopAuto)
        {
            autoToggle.IsOn = false; // on a quest he fights without it, and the player has been told to stop him
            return;
        }
        if (OnQuestAutomatically) ForgetQuests();
        view.FollowBackCamera(false);
        if (Dead && App.Ui.IsHandlingPress) errandBeforeDead = new() { Goal = autoToggle.IsOn ? Goal.Battle : Goal.Nothing };
        AutoBattle(autoToggle.IsOn);
    }

    public void AutoBattle(bool isOn)
    {
        if (!isOn) HasBattleErrand = false;
        if (Hero.IsFirstPlay || !Ui.IsMovable) return;
        Doing = Doing.Uncast();
        Log.Info($"[PlayerAttckControl]  AutoBattle() :: {isOn}");
        if (!isOn)
        {
            StopAuto(false);
            return;
        }
        LeaveMineral();
        StopAutoMoveResetPath(); // he fights where he is
        if (!OnQuestAutomatically) Hero.Errand = Hero.Errand with { To = null };
        figure.SetHUDAutoBattle();
        Doing = Doing with { Occupation = Occupation.Battle };
        battleRange = App.Preferences.GetInt(PreferenceKeys.AutoBattleRangeId, Everywhere);
        BattleCenter = Position;
        SetSearchRange();
        ResetAllAnimatorParameter();
        StopManualMove();
        Stop(AutoBattleRoutine); // whoever switches it on twice gets it once
        Run(AutoBattleRoutine);
        view.FollowBackCamera(false);
    }

    void SetSearchRange() => searchRadius = battleRange switch
    {
        StaysThere or Everywhere => 100,
        NearStart => 15,
        _ => searchRadius,
    };

    /// <summary>Automatic battle would go on after an interruption, and take the hero from his work or keep him on the ground.</summary>
    public void LayDownWeapons(bool goesToVarietyMarket = false)
    {
        HasBattleErrand = false;
        StopAuto(goesToVarietyMarket);
    }

    void EndBattle()
    {
        Doing = Doing with { Occupation = Occupation.None };
        ResetAllAnimatorParameter();
        Stop(AutoBattleRoutine);
    }

    IEnumerator<Wait> AutoBattleRoutine()
    {
        while (Doing.Fights)
        {
            OnAutoBattle();
            yield return Wait.Seconds(0.1f);
        }
    }

    /// <summary>After his revival the hero goes on with what he was doing.</summary>
    public void SetAutoBeforeDead()
    {
        if (errandBeforeDead is { Goal: Goal.Nothing or Goal.Battle, To: null })
        {
            autoToggle.IsOn = IsAutoBeforeDead;
            AutoBattle(autoToggle.IsOn);
            return;
        }
        Hero.Errand = errandBeforeDead;
        ShowErrand();
    }

    // --- One decision ---

    public void OnAutoBattle()
    {
        if (!OnQuestAutomatically) HasBattleErrand = MaintainsAutoBattle;
        if (Doing.Stroke != Stroke.None || GoesHisWay || figure.IsStunned || ActsByHand || CastsNext) return;
        if (joystick.Move)
        {
            CloseTargetUI();
            StopAuto(false);
            return;
        }
        if (SparesTarget()) TargetObject = FindNextTarget();
        else if (PointedAt != null && PointedAt != TargetObject) TurnTo(FindNextTarget());
        if (animator.State().Tag is "attack" or "Move" or "Dead") return;
        PointToQuest();
        if (autoSkillSlot == -1) ChooseBlow();
        else CastAgain();
    }

    /// <summary>In a peaceful mode the hero lets go of heroes, except of one who has attacked him.</summary>
    bool SparesTarget() => !figure.IsAttackedByHero && TargetObject != null && TargetObject.Tag == "Player"
        && App.Preferences.GetInt(PreferenceKeys.FieldPvpModeId) is PvpModeNo.Nobody or PvpModeNo.Killers;

    void PointToQuest()
    {
        if (Config.GameConfig.AutoQuestBaseSetting || Hero.MainQuest is not { } quest || quest.MonsterKilledCount < quest.MonsterCount) return;
        Ui.MainQuestLine.SetVisibleMainQuestBorder(false);
        if (Hero.Tradition == 0) Ui.MainQuestLine.SetVisibleMainQuestArrow(true);
    }

    void ChooseBlow()
    {
        if (Hero.AutoQuest && CompleteQuest() && Config.GameConfig.AutoQuestBaseSetting)
        {
            EndBattle();
            return;
        }
        if (!HasLiveTarget)
        {
            if (TargetObject != null) TargetObject = FindNextTarget();
            if (TargetObject != null) ShowTarget();
            ResetAllAnimatorParameter();
        }
        if (!ChooseSkill()) Strike();
    }

    // --- Skills ---

    AccountHeroSkill RandomSkill() => EnableSkillIndex() is { Count: > 0 } ready ? Hero.AccountHeroSkillList[ready[Chance.Next(ready.Count)]] : null;

    /// <returns>whether the hero casts, or is on his way to it.</returns>
    bool ChooseSkill()
    {
        if (RandomSkill() is not { } skill) return false;
        autoSkillSlot = skill.SlotId;
        StayWithin(skill.HeroSkill.CastRange);
        return FindsTarget() && (CastBuff() || CastOrApproach(skill));
    }

    /// <summary>With a skill under way the next one is chosen already.</summary>
    void CastAgain()
    {
        var skill = Hero.GetAccountHeroSkillBySlotId(autoSkillSlot);
        if (skill is not { RemainCoolTime: > 0 })
        {
            autoSkillSlot = -1;
            return;
        }
        if (RandomSkill() is { } next)
        {
            skill = next;
            autoSkillSlot = next.SlotId;
        }
        StayWithin(skill.HeroSkill.CastRange);
        if (FindsTarget()) CastOrApproach(skill);
    }

    bool CastOrApproach(AccountHeroSkill skill)
    {
        float reach = skill.HeroSkill.CastRange;
        bool isBuff = skill.HeroSkill.AbnormalState is { IsBuff: true };
        if (Position.SquaredAcross(TargetObject.Position) <= reach * reach) return OnSkill(skill.SlotId, 0, false);
        if (GivesUpChase()) return true;
        if (battleRange == StaysThere) return false;
        if (isBuff) return OnSkill(skill.SlotId, 0, false);
        GoAfterTarget(reach);
        return true;
    }

    /// <summary>The class's own buff, and that of some advanced classes, as soon as they don't work any more.</summary>
    bool CastBuff()
    {
        if (!IsOn(PreferenceKeys.AutoBuffSkillId)) return false;
        var skills = Hero.AccountHeroSkillList;
        bool isActive = Hero.ParentHeroId switch
        {
            HeroClass.Mercenary => figure.HasDefenceBuff,
            HeroClass.Acrobat => figure.HasCriticalBuff,
            HeroClass.Magician => figure.HasAttackBuff,
            _ => false,
        };
        if (IsDue(skills.ElementAtOrDefault(ClassBuff), isActive)) return CastBuff(ClassBuff);
        if (ultimateBuff == 0) return false;
        isActive = Hero.CharacterId switch
        {
            11 => figure.HasUltimateCriticalBuff,
            12 => figure.HasUltimateAttackBuff,
            _ => figure.HasRecoveryBuff,
        };
        var ultimate = skills.ElementAtOrDefault(ultimateBuff);
        return IsDue(ultimate, isActive) && Hero.GetEquippedHeroGear(Weapon) is { Gear.IsUltimateGear: true }
            && CheckRequiredAllSkillLevel(ultimate.HeroSkill) && CastBuff(ultimateBuff);
    }

    static bool IsDue(AccountHeroSkill buff, bool isActive) =>
        buff is { IsOpened: true, RemainCoolTime: 0 } && !(isActive && buff.AbnormalStateDurationTime != 0);

    bool CastBuff(int index)
    {
        autoSkillSlot = Hero.AccountHeroSkillList[index].SlotId;
        return OnSkill(autoSkillSlot, index, true);
    }

    // --- Blows ---

    internal float AttackRange => Hero.GetEquippedHeroGear(Weapon)?.Gear.AttackRange ?? Config.DefaultCharacterList.Get(Hero.ParentHeroId).AttackRange;

    void Strike()
    {
        float reach = AttackRange;
        StayWithin(reach);
        if (!FindsTarget()) GoOnFromHere();
        else if (Position.SquaredAcross(TargetObject.Position) <= reach * reach) OnAttack();
        else if (!GivesUpChase() && battleRange != StaysThere) GoAfterTarget(reach);
    }

    /// <summary>The place where he began moves along; who is to stay there stays.</summary>
    void GoOnFromHere()
    {
        if (IsFarFromPrey) EndBattle();
        if (!Doing.Fights || battleRange == StaysThere || WayOn is not { } goal) return;
        BattleCenter = goal;
        GoAfterTarget(AttackRange);
    }

    internal Vector3? WayOn => Doing.Fights ? InGameController.Inst.FindWayOn() : null;

    void GoAfterTarget(float reach) => Begin(new Chase(this, figure, reach), null);

    // --- Targets ---

    /// <summary>Whoever doesn't leave his place looks no farther than he reaches.</summary>
    void StayWithin(float reach)
    {
        if (battleRange == StaysThere) searchRadius = (int)reach;
    }

    /// <summary>On a quest he keeps to its prey, and else only defends himself. Going for the nearest would lead him into another herd for good.</summary>
    SceneObject FindNextTarget()
    {
        const float atHand = 7;
        if (WaitsForReader) return Assailant;
        int prey = QuestPrey;
        var found = FindTarget(searchRadius * searchRadius, prey);
        return found == null && prey != 0 ? FindTarget(atHand * atHand, 0) : found;
    }

    SceneObject Assailant => InGameController.Inst.MonsterManager.Values
        .Where(monster => monster.Ownership == Ownership.Target && monster.Object.Tag == "Mob").Select(monster => monster.Object).FirstOrDefault();

    bool FindsTarget()
    {
        if (!HasLiveTarget) TargetObject = FindNextTarget();
        return TargetObject != null;
    }

    // --- Attacked by another hero ---

    /// <summary>
    /// In the field, where he is after monsters, the hero asks once whether he may strike back. In a battle between heroes he takes the nearest.
    /// </summary>
    internal void FeelBlowOf(int heroId)
    {
        if (!Doing.Fights || figure.IsAttackedByHero || figure.AttackerId == heroId) return;
        if (Whereabouts.InScene != PlayerLocation.Region || !IsOn(PreferenceKeys.AutoCounterAttackId)) return;
        figure.AttackerId = heroId;
        figure.SendCounterAttackTargetSetting();
    }

    bool IsAttacker(SceneObject target) => target != null && target == Attacker;

    bool GivesUpChase()
    {
        int farthest = Config.GameConfig.AutoCounterAttackTraceDistance;
        if (!figure.IsAttackedByHero || !IsAttacker(TargetObject) || Position.SquaredAcross(TargetObject.Position) < farthest * farthest) return false;
        InGameController.Inst.SendCounterAttackTraceTargetClear();
        StopAuto(false);
        return true;
    }

    /// <summary>The server lets the hero strike back.</summary>
    public void CounterAttackTraceTargetSetting()
    {
        if (!Doing.Fights) return;
        Log.Info($"AttackTraceTargetDistance ::: {Config.GameConfig.AutoCounterAttackTraceDistance}");
        if (!IsAttacker(TargetObject)) TargetObject = null;
        if (TargetObject != null || !figure.IsAttackedByHero || !IsOn(PreferenceKeys.AutoCounterAttackId)) return;
        TargetObject = Attacker;
    }

    // --- Called by name only ---

    public void StopAutoBattle()
    {
        figure.SetHUDStopAuto();
        autoToggle.IsOn = false;
        EndBattle();
    }
}
