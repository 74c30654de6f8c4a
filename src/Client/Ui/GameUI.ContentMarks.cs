namespace Zererizoz.Client;

// The marks on the HUD's dungeon and training buttons: there is something to be done now.
public sealed partial class GameUI
{
    public void UpdateDungeonNotice() => SetVisibleDungeonEnterable(OpenDungeons.Story || OpenDungeons.Daily || OpenDungeons.Dock || OpenDungeons.Sky);

    public void UpdateTrainingNotice()
    {
        const int fieldOfHonor = 8;
        var hero = Config.SelectedPlayCharacter;
        bool isTrainingFull = hero.CurrentTrainingTime >= Config.GameConfig.TrainingTimeMaxAmount;
        bool mission = AdmitsNow(Config.DararTomb, Config.TradeShip, Config.BossAnnihilation, Config.Arena);
        bool battlefield = AdmitsNow(Config.TeamBattlefield, Config.GuildBattlefield);
        bool mine = Config.GameConfig.RedevevMineMiningCount >= 1 && Config.RedevevMine?.RequiredMainQuestId < hero.MainQuestId;
        bool abyss = hero.CanSweepAbyssTower;
        OnMissionNoticeUpdated.Raise(mission, mine);
        OnBattleFieldNoticeUpdated.Raise(battlefield);

        bool honor = (IsMenuActivated(fieldOfHonor) && HasEarnedFame(hero)) || new FameTrophies(hero) is { CanEnchantForFree: true, HasSymbolsForNext: true };
        bool honorReward = IsMenuActivated(fieldOfHonor) && hero.CurrentFieldOfHonorRankingRewardRemainTime < 1;
        bool fieldBoss = Config.ContinentList.Find(static land => land.IsSpawned) != null;
        var hub = m_popTrainingCtrl;
        if (hub != null)
        {
            const int honorPage = 4, abyssPage = 5, bossPage = 6, battlefieldPage = 7;
            hub.SetMarkButtonMenu(honor, honorPage, 0);
            hub.SetMarkButtonMenu(honorReward, honorPage, 3);
            hub.SetMarkButtonMenu(abyss, abyssPage, -1);
            hub.SetMark(honor || honorReward, honorPage);
            hub.SetMark(abyss, abyssPage);
            hub.SetMark(fieldBoss, bossPage);
            hub.SetMark(battlefield, battlefieldPage);
        }
        SetVisibleTrainingEnterable(isTrainingFull || mission || mine || abyss || honor || honorReward || fieldBoss || battlefield);
    }

    public void SendContinentBossInfo(int continentId) => _controller.SendContinentBossInfo(continentId);


    public void UpdateContinentBossInfo(ContinentBossInfoResponseBody body)
    {
        ChangeFieldBossStatus(body.spawned, body.continentId);
        TellTraining(window => window.UpdateContinetnBossInfo(body));
    }

    public void ChangeFieldBossStatus(bool isSpawned, int continentId)
    {
        Config.ContinentList.Find(continentId)?.IsSpawned = isSpawned;
        TellTraining(window => window.ChangeFieldBossStatus());
        UpdateTrainingNotice();
    }

    static bool AdmitsNow(params ReadOnlySpan<FlightMission> missions)
    {
        foreach (var mission in missions)
            if (mission is { IsRealEnterAdmitted: true }) return true;
        return false;
    }

    /// <summary>His points are enough for a higher title than the one he bears.</summary>
    internal static bool HasEarnedFame(Character hero)
    {
        int borne = Config.FameList.Find(hero.FameId)?.FameId ?? int.MinValue;
        foreach (var fame in Config.FameList)
            if (fame.FameId > borne && fame.Point <= hero.FamePoint) return true;
        return false;
    }
}
