using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>A hero is in a run at some moment, and goes.</summary>
sealed class Parting(string run, Moment moment)
{
    /// <summary>What he owned before his entry and in the end, and how far the fight was when he went.</summary>
    sealed record Life(Estate Before, Estate After, Phase Phase, bool IsBlessed);

    /// <summary>Null if there is no such moment: some fights begin with the entry.</summary>
    Life Stayed => field ??= Live(WayOut.Stay);

    Life Left => field ??= Live(WayOut.Leave);

    /// <returns>what was expected and what was seen; null if all was well.</returns>
    public string Fault(WayOut way)
    {
        try
        {
            return Live(way) is { } life ? Judge(life, way) : null;
        }
        catch (Exception error)
        {
            string where = error.StackTrace?.Split('\n').FirstOrDefault(line => line.Contains("Absences", StringComparison.Ordinal));
            return $"{error.Message} {where?.Trim()}";
        }
    }

    Life Live(WayOut way)
    {
        using var game = PlayedRun.Guildsman();
        game.Realm.Data.Tables.gameConfig.fpRecoveryAmount = 0; // some are away for longer than others
        game.Approach(run, moment.IsEarly ? 50 : 8);
        game.Seconds(1.5f); // letters welcome him
        var before = Estate.Of(game);
        KeepStill(game.App);
        game.Enter(run);
        if (moment.IsEarly && game.Part.Run.Phase != Phase.Waiting) return null;
        game.Ask(() => Ui.SendMoneyBuffUse(MoneyBuffNo.ForDia));
        moment.Come(game);

        var (part, fight) = (game.Part, game.Part.Run);
        var (phase, hp, isBlessed) = (fight.Phase, part.Person.Hp, part.Hero.Boons.Count > 0);
        way.Go(game, () =>
        {
            bool isExpected = part.IsPresent || PlayedRun.IsShared(run);
            moment.Meanwhile(fight);
            if (isExpected) phase = fight.Phase;
        });
        KeepStill(game.App);
        if (FateOf(way, phase) == Fate.IsKept && fight.Phase != Phase.Over && game.Part == null)
        {
            game.GoBack();
            Assert.InRange(game.Part.Person.Hp, 0, hp + part.Person.MaxHp / 4);
            Assert.Equal(hp > 0, game.Part.Person.IsAlive);
        }
        game.Seconds(1.5f);
        Assert.Null(game.Started.Question);
        fight.Start();
        fight.End(isWon: true); // with or without him
        game.CutLinkInTown();
        game.Seconds(2); // his free card comes by itself
        return new(before, Estate.Of(game), phase, isBlessed);
    }

    /// <summary>A hero who fights by himself finds more the longer he is there.</summary>
    internal static void KeepStill(Engine.App app) => app.Each(Engine.Phase.Layout, () =>
    {
        if (Ui != null && Ui.HudMenus != null) Ui.HudMenus.SetAutoToggle(false);
    });

    /// <summary>What is over stays as it is. Who plays alone has nobody who goes on without him, and what hadn't begun has cost nothing.</summary>
    Fate FateOf(WayOut way, Phase phase) => phase == Phase.Over || way == WayOut.Stay ? Fate.IsKept
        : way.Fate == Fate.IsKept && PlayedRun.IsShared(run) ? Fate.IsKept
        : way.Fate == Fate.IsUndone || phase == Phase.Waiting ? Fate.IsUndone : Fate.HasGivenUp;

    string Judge(Life life, WayOut way)
    {
        var fate = FateOf(way, life.Phase);
        var due = fate switch { Fate.IsKept => Stayed.After, Fate.HasGivenUp => Left.After, _ => life.Before };
        string[] expected = due.Goods.Split('\n'), owned = life.After.Goods.Split('\n');
        if (!expected.SequenceEqual(owned))
            return $"{fate}, so expected \"{string.Join("; ", expected.Except(owned))}\", but saw \"{string.Join("; ", owned.Except(expected))}\"";
        // Who goes before the end has back what is left of his blessing; so has whose new game doesn't know of it.
        var (least, most) = fate switch
        {
            Fate.HasGivenUp when life.IsBlessed => (due.Dia + 1, life.Before.Dia - 1),
            Fate.IsKept when life.IsBlessed && way.IsNewGame && life.Phase != Phase.Over => (due.Dia + 1, life.Before.Dia - 1),
            Fate.IsUndone when way.Fate != fate => (due.Dia - 1, due.Dia),
            _ => (due.Dia, due.Dia),
        };
        return life.After.Dia >= least && life.After.Dia <= most ? null : $"{fate}, so expected {least} to {most} diamonds, but saw {life.After.Dia}";
    }
}
