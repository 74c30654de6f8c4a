namespace Zererizoz.Client;

// What heroes gain: experience, levels, kills and titles.
public partial class InGameController
{
    // --- Experience ---

    public void ReceivePlayerExpAcquisitionEvent(SEBExpAcquisitionEventBody body)
    {
        Hero.Experience = body.exp;
        Ui.DisplayToastMessage(Say("A02_TXT_021", body.acquiredExp), ToastType.Exp, GameUI.ToastPosition.Center);
        if (body.level != Hero.Level)
            CharacterLevelUp(body.level, body.statPoint, body.statStamina, body.statStrength, body.statAgility, body.statIntelligence);
        Ui.HeroCorner.SetExperience(); // out of what the new level needs
    }

    public void CharacterLevelUp(int level, int statPoint, int statStamina, int statStrength, int statAgility, int statIntelligence)
    {
        (Hero.Level, Hero.StatPoint) = (level, statPoint);
        (Hero.StatStamina, Hero.StatStrength) = (statStamina, statStrength);
        (Hero.StatAgility, Hero.StatIntelligence) = (statAgility, statIntelligence);
        PlayLevelupEffect(PlayerId);
        Ui.HeroCorner.SetLevel();
        ShowBattlePower();
        Ui.MainQuestLine.OnUpdateMainQuest();
        Ui.SkillBar.UpdateHeroSkills();
        if (Hero.Hp <= 0) return; // it doesn't raise the fallen
        Hero.Hp = Hero.HpBar = (int)Hero.TotalMaxHp;
        ForgetBlowsOn(PlayerId); // they are healed, too
        Ui.HeroCorner.SetHP();
    }

    void ShowBattlePower()
    {
        Ui.SaveCurrentBattlePower();
        Ui.DisplayBattlePower();
        Ui.HeroCorner.SetBattlePower();
    }

    /// <summary>A new level heals who isn't dead.</summary>
    public void ReceiveHeroLevelChange(int accountHeroId, int level, int maxHp)
    {
        if (FindHeroData(accountHeroId) is not { } record) return;
        record.UpdateLevel(level);
        record.UpdateHeroMaxHP(maxHp);
        if (record.Hp <= 0) return;
        var hero = FindHero(accountHeroId);
        if (hero != null) hero.LevelChange(level, maxHp);
        record.UpdateHeroHP(maxHp);
        record.HpBar = maxHp;
    }

    public void PlayLevelupEffect(int accountHeroId)
    {
        var hero = FindHero(accountHeroId);
        if (hero != null) hero.PlayLevelUpEffect();
    }

    /// <summary>The player's hero as the server has him at the end of a dungeon.</summary>
    public void UpdateCharacter(PDAccountHero accountHero, bool showsBattlePower)
    {
        int before = Hero.TotalLevel;
        Hero.MyAccountHero.Update(accountHero);
        Hero.Update(accountHero);
        Ui.HeroCorner.SetLevel();
        if (Hero.TotalLevel > before) PlayerLevelUp();
        if (showsBattlePower) ShowBattlePower();
        Ui.HeroCorner.SetHP();
        Ui.HeroCorner.SetFP();
        Ui.HeroCorner.SetExperience();
    }

    public void PlayerLevelUp()
    {
        Config.TrackLevel(Hero.TotalLevel);
        PlayLevelupEffect(PlayerId);
        Ui.UpdateMenuActivationByLevel();
        Ui.MainQuestLine.OnUpdateMainQuest();
        Ui.SkillBar.UpdateHeroSkills();
        Ui.SkillBar.UpdateSkillPopup();
        Ui.UpdateCharacterButton();
    }

    // --- Kills ---

    public virtual void ReceivePlayerMonsterKillEvent(SEBMonsterKillEventBody body)
    {
        Ui.DayChange.Hear(body.date);
        Hero.MainQuest?.UpdateQuestMonster(body.monsterId);
        Hero.UpdateDailyQuestRound(body.date, body.monsterId);
        ShowHunts();
        if (body.isBoss) Hero.AddBossMonsterKillCount();
        else Hero.AddMonsterkillCount();
        Hero.AddDailyMonsterKillCount();
    }

    /// <summary>What companions kill counts for the quests, but not for the hero's own score.</summary>
    public virtual void ReceivePartyMemberMonsterKillEvent(SEBPartyMemberMonsterKillEventBody body)
    {
        Hero.MainQuest?.UpdateQuestMonster(body.monsterid);
        Hero.UpdateDailyQuestRound(body.monsterid);
        ShowHunts();
    }

    void ShowHunts()
    {
        Ui.SubQuestLines.UpdateDailyQuest();
        Ui.SubQuestLines.UpdateSupressionQuest();
    }

    // --- Titles ---

    public void ReceiveAchieveAcquisition(SEBAchieveAcquisitionEventBody body) => Honor(body.accountHeroId, hero => hero.UpdateAchieve(body.achieveId));
    public void ReceiveFameAcquisition(SEBFameAcquisitionEventBody body) => Honor(body.accountHeroId, hero => hero.UpdateFame(body.fameId));

    public void ReceiveTraditionAcquisitionEvent(SEBTraditionAcquisitionEventBody body) =>
        Honor(body.accountHeroId, hero => hero.UpdateTradition(body.tradition, body.level));

    void Honor(int heroId, Action<AccountHero> bestow)
    {
        if (FindHeroData(heroId) is { } record) bestow(record);
        WithHero(heroId, hero => hero.UpdateHud());
    }
}

// --- Messages ---

sealed class ExpAcquisitionEventHandler(InGameController scene) : ServerEventHandler<SEBExpAcquisitionEventBody>(scene.ReceivePlayerExpAcquisitionEvent);

sealed class HeroLevelChangeEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroLevelChangeEventBody>(body => scene.ReceiveHeroLevelChange(body.accountHeroId, body.level, body.maxHP));

sealed class MonsterKillEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterKillEventBody>(scene.ReceivePlayerMonsterKillEvent);

sealed class AchieveAcquisitionEventHandler(InGameController scene) : ServerEventHandler<SEBAchieveAcquisitionEventBody>(scene.ReceiveAchieveAcquisition);

sealed class PartyMemberMonsterKillEventHandler(InGameController scene)
    : ServerEventHandler<SEBPartyMemberMonsterKillEventBody>(scene.ReceivePartyMemberMonsterKillEvent);
