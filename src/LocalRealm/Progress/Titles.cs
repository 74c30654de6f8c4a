/*
 * Raises a hero's achievement and fame titles one step at a time. Both commands look up the row
 * that follows the present id, compare the hero's points with it, store the new id and title key,
 * and show the change through the player. Points are only compared here and not spent.
 */
namespace Zererizoz.LocalRealm;

/// <summary>Titles for achievement and fame points.</summary>
sealed class Titles : Feature
{
    const int NotNow = 101;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<AcquireAchieveCommandBody, AcquireAchieveResponseBody>(TakeAchieve);
        commands.Play<AcquireFameCommandBody, AcquireFameResponseBody>(TakeFame);
    }

    Reply<AcquireAchieveResponseBody> TakeAchieve(Player player, AcquireAchieveCommandBody command)
    {
        var self = player.Hero.Self;
        // Achievement titles are listed per heroId, so both parts must match. A hero at 3 looks
        // for row 4, even if the points would do for row 5.
        var next = Tables.heroAchieves.FirstOrDefault(row => (row.heroId, row.achieveId) == (self.heroId, self.achieveId + 1));
        if (next == null || self.achievePoint < next.point) return NotNow;
        (self.achieveId, self.achieveTitleKey) = (next.achieveId, next.titleKey);
        player.Show(new SEBAchieveAcquisitionEventBody { accountHeroId = self.accountHeroId, achieveId = next.achieveId, achieveTitleKey = next.titleKey });
        return new AcquireAchieveResponseBody { achieveId = next.achieveId, achieveTitleKey = next.titleKey, achievePoint = self.achievePoint };
    }

    Reply<AcquireFameResponseBody> TakeFame(Player player, AcquireFameCommandBody command)
    {
        var self = player.Hero.Self;
        var next = Tables.fames.FirstOrDefault(row => row.fameId == self.fameId + 1);
        // There is no next row after the last title, so the request is then refused like one with
        // too few points.
        if (next == null || self.famePoint < next.point) return NotNow;
        (self.fameId, self.fameTitleKey) = (next.fameId, next.titleKey);
        player.Show(new SEBFameAcquisitionEventBody { accountHeroId = self.accountHeroId, fameId = next.fameId, fameTitleKey = next.titleKey });
        return new AcquireFameResponseBody { fameId = next.fameId, fameTitleKey = next.titleKey };
    }
}
