namespace Zererizoz.Client;

// What the cards of the battles between heroes open, and news for the field of honor's page.
public sealed partial class PopupTrainingControl
{
    static BestResult BestOf(string name, int? point) => point is { } value ? new(name, value) : null;

    public void UpdateArenaInfo(ArenaInfoResponseBody body)
    {
        var arena = Config.Arena;
        bool isBarred = body.isEvent && !body.isEventEnterable;
        OpenEnterPopup(Arena, new(HeroesInside, body.memberCount, arena.MaxMemberCount, BestOf(body.bestRecord?.name, body.bestRecord?.point),
            body.myBestRecord?.point),
            () => body.memberCount >= arena.MaxMemberCount ? IsCrowded : isBarred || arena.IsEnterAdmitted ? null : IsClosed,
            isBarred ? Ui.OpenEnterAlertPopup : ArenaEnterEvent.Raise);
    }

    public void UpdateTournamentArenaTrialInfo(TournamentArenaTrialInfoResponseBody body) =>
        OpenEnterPopup(Tournament, new("A10_NAME_020", 0, null, BestOf(body.bestRecord?.name, body.bestRecord?.point), body.myBestRecord?.point),
            () => Config.TournamentArenaTrial.IsEnterAdmitted ? null : IsClosed, TournamentArenaTrialEnterEvent.Raise);

    public void UpdateTeamBattlefieldInfo(TeamBattlefieldInfoResponseBody body)
    {
        var (field, best) = (Config.TeamBattlefield, BestOf(body.bestRecord?.name, body.bestRecord?.point));
        bool isBarred = body.isEvent && !body.isEventEnterable;
        OpenEnterPopup(TeamBattle, new(HeroesInside, body.memberCount, field.MaxMemberCount, best, body.myBestRecord?.point),
            () => body.memberCount >= field.MaxMemberCount ? IsCrowded : isBarred || field.IsEnterAdmitted && field.PlayCount < field.MaxPlayCount
                ? null : IsClosed,
            isBarred ? Ui.OpenEnterAlertPopup : TeamBattleFieldEnterEvent.Raise);
    }

    public void UpdateGuildBattlefieldInfo(GuildBattlefieldInfoResponseBody body)
    {
        var (field, best) = (Config.GuildBattlefield, BestOf(body.bestRecord?.name, body.bestRecord?.point));
        OpenEnterPopup(GuildBattle, new(HeroesInside, body.memberCount, field.MaxMemberCount, best, body.myBestRecord?.point), Refusal,
            GuildBattleFieldEnterEvent.Raise);

        string Refusal() => Hero.Guild == null ? "A10_TXT_197"
            : body.memberCount >= field.MaxMemberCount ? IsCrowded
            : body.campMemberCount >= field.MaxMemberCountPerGuild ? "A10_TXT_198"
            : field.IsEnterAdmitted && field.PlayCount < field.MaxPlayCount ? null : IsClosed;
    }

    // --- The field of honor ---

    public void SleepFieldOfHonor() => tabs.Tell<FieldOfHonorPage>(page => page.IsAsleep = true);
    public void RevivalFieldOfHonor() => tabs.Tell<FieldOfHonorPage>(page => page.IsAsleep = false);
    public void UpdateFieldOfHonorMatchingRankerList(PDFieldOfHonorRanker[] rankers) => tabs.Tell<FieldOfHonorPage>(page => page.ShowRivals(rankers));
    public void UpdateFieldOfHonorTopRankerList(PDFieldOfHonorRanker[] rankers) => tabs.Tell<FieldOfHonorPage>(page => page.ShowTopRankers(rankers));
    public void UpdateFieldOfHonorBattleRecordList(PDFieldOfHonorBattleRecord[] battleRecords) =>
        tabs.Tell<FieldOfHonorPage>(page => page.ShowRecords(battleRecords));
    public void UpdateFieldOfHonorRankingRewardReceive() => tabs.Tell<FieldOfHonorPage>(page => page.ShowRewardReceived());
    public void UpdateFOHViewAdvertisementPopup() => tabs.Tell<FieldOfHonorPage>(page => page.ShowVideoState());
    public void ExceptionFieldOfHonorChallenge() => tabs.Tell<FieldOfHonorPage>(page => page.ShowRivalHasMoved());

    public void UpdateAbnormalPlayLogRewarded(bool isRewarded)
    {
        if (isRewarded) ToastingEvent.Raise(Say("A09_TXT_076"), 0, GameUI.ToastPosition.Center);
    }
}
