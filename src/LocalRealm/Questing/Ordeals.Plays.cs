namespace Zererizoz.LocalRealm;

// Each play is a line or two of the pieces that they share: a blow that can be escaped, a foe who watches the hero, and one who mends.
sealed partial class Ordeals
{
    static bool AreFighting(Creature foe, Person hero) => foe.IsAlive && hero.IsAlive && hero.Sees(foe);

    /// <summary>He prepares for it, and does nothing else.</summary>
    void Prepare(Creature foe, Person hero, double seconds)
    {
        foe.BusyUntil = Realm.World.Now + seconds + AfterTheWords;
        foe.Place.Announce(foe, new SEBMonsterBeginCastEventBody
        {
            monsterInstanceId = foe.Record.instanceId, position = foe.Position, rotationY = foe.Face(hero.Position), targetPosition = hero.Position,
        });
    }

    /// <summary>The hero has earned to lose such a part of his life. He does when the foe's words have gone, whatever else he does until then.</summary>
    void Punish(Creature foe, double part, WPDHeroSkill skill = null) => (bouts[foe].Blow, bouts[foe].Skill) = (bouts[foe].Blow + part, skill);

    /// <summary>The only way in which a moment hurts a hero. No potion comes to his help at once.</summary>
    void Strike(Creature foe, Bout bout)
    {
        const double withoutPotion = 5;
        var (hero, part) = (bout.Hero, bout.Blow);
        bout.Blow = 0;
        if (!AreFighting(foe, hero)) return;
        HpPotions.Withhold(Realm, hero.Hero, withoutPotion);
        double factor = LossOf(hero, part) / new Impact(foe.ValuesAgainst(hero), hero.Values).Damage;
        Realm.World.Combat.Strike(foe, hero, new(factor, Skill: bout.Skill, IsSure: true));
    }

    /// <summary>What he has done himself costs the foe a part of his life.</summary>
    void Weaken(Creature foe, Person hero, double part) => Realm.World.Combat.Prick(foe, (int)LossOf(foe, part), hero);

    /// <summary>Such a part of somebody's life, whoever he is, but he keeps a little.</summary>
    static double LossOf(Fighter target, double part)
    {
        const double left = 0.35;
        return Math.Clamp(target.Hp - left * target.MaxHp, 0, part * target.MaxHp);
    }

    /// <summary>A blow that everybody sees coming. Whoever has done by then what he was told feels nothing.</summary>
    IEnumerator<double> Threaten(Creature foe, Person hero, double part, double seconds, Func<bool> hasEscaped, double takes = 0.85)
    {
        Prepare(foe, hero, seconds);
        yield return seconds;
        if (!hasEscaped()) Punish(foe, takes * part);
    }

    /// <summary>He looks at the hero again and again, and strikes the harder the less he has liked what he saw.</summary>
    IEnumerator<double> Watch(Creature foe, Person hero, double part, double seconds, Func<Conduct, bool> isRight)
    {
        const double betweenLooks = 1, glance = 0.25, takes = 0.2;
        const float step = 0.5f;
        const int looks = 4;
        Prepare(foe, hero, seconds);
        yield return seconds - looks * betweenLooks;
        for (int look = 0; look < looks && AreFighting(foe, hero); look++)
        {
            var (since, stood, hasMoved) = (Realm.World.Now, hero.Position, false);
            while (Realm.World.Now < since + betweenLooks)
            {
                yield return glance;
                hasMoved |= !hero.IsWithin(stood, step); // who walks in a circle comes back
            }
            if (!isRight(new(hasMoved, HasStruck: hero.StruckAt > since))) Punish(foe, takes * part);
        }
    }

    /// <summary>Between two looks.</summary>
    readonly record struct Conduct(bool HasMoved, bool HasStruck);

    /// <summary>He mends faster than a hero can strike, until the player has put an end to it.</summary>
    /// <param name="gain">the part of his life that each second brings; 0 once it is over.</param>
    /// <param name="helpers">leave with it.</param>
    static IEnumerator<double> Mend(Creature foe, double seconds, Func<double> gain, params Creature[] helpers)
    {
        for (double mended = 0; mended < seconds && foe.IsAlive && gain() > 0; mended++)
        {
            yield return 1;
            if (foe.IsAlive) Combat.Heal(foe, (int)(foe.MaxHp * gain()));
        }
        foreach (var helper in helpers) helper.Place?.Leave(helper);
    }

    /// <summary>Somebody or something beside the foe, which strikes nobody. The player sees it before a blow that was meant for the foe can fell it.</summary>
    /// <param name="turn">in degrees, around the foe.</param>
    Creature PutBeside(Creature foe, int monsterId, double turn = 90)
    {
        const float beside = 5;
        const double isSeen = 2.5;
        var (sin, cos) = Math.SinCos(turn * Math.PI / 180);
        var at = foe.Position;
        var helper = Realm.World.NewCreature<PDContinentMonsterInstance>(Realm.Data.Monster(monsterId),
            new(at.x + beside * (float)sin, at.y, at.z + beside * (float)cos));
        (helper.Manner, helper.HasLoot, helper.SafeUntil) = (Manner.Stands, false, Realm.World.Now + isSeen);
        bouts[foe].Helpers.Add(helper);
        foe.Place.Enter(helper);
        return helper;
    }

    // --- On the way to the door ---

    /// <summary>As long as the cook stands beside him, he brings soup. The player has to choose whom he strikes first.</summary>
    IEnumerator<double> CallTheCook(Creature foe, Person hero, double part, double seconds)
    {
        const double spoonful = 0.05;
        var cook = PutBeside(foe, Monsters.Cook);
        return Mend(foe, seconds * part, () => cook.IsAlive ? spoonful : 0, cook);
    }

    /// <summary>A skill that the player casts himself takes his breath away. Otherwise he speaks, and the hero stands and listens.</summary>
    IEnumerator<double> BreatheIn(Creature foe, Person hero, double part, double seconds)
    {
        const double glance = 0.25, chokes = 5, takes = 0.85;
        double since = Realm.World.Now;
        Prepare(foe, hero, seconds);
        while (Realm.World.Now < since + seconds)
        {
            yield return glance;
            if (foe.SkilledAt <= since) continue;
            foe.BusyUntil = Realm.World.Now + chokes;
            yield break;
        }
        Punish(foe, takes * part, Tables.heroSkills.First(skill => (SkillState)skill.as_type == SkillState.Stun));
    }

    /// <summary>The blow meets the place where the hero has stood.</summary>
    IEnumerator<double> Stamp(Creature foe, Person hero, double part, double seconds)
    {
        const float wide = 3.5f;
        var shadow = hero.Position;
        return Threaten(foe, hero, part, seconds, () => !hero.IsWithin(shadow, wide));
    }

    // --- After the bells ---

    /// <summary>The foreman strikes whoever stands about in his quarry.</summary>
    IEnumerator<double> LookForIdlers(Creature foe, Person hero, double part, double seconds) => Watch(foe, hero, part, seconds, conduct => conduct.HasMoved);

    /// <summary>The king tosses and turns, and strikes all who stand too near to his bed.</summary>
    IEnumerator<double> Toss(Creature foe, Person hero, double part, double seconds)
    {
        const float arm = 9;
        var bed = foe.Position;
        return Threaten(foe, hero, part, seconds, () => !hero.IsWithin(bed, arm));
    }

    /// <summary>Only who looks at her light is lost.</summary>
    IEnumerator<double> LiftTheLamp(Creature foe, Person hero, double part, double seconds) =>
        Threaten(foe, hero, part, seconds, () => !IsFacing(hero, foe));

    static bool IsFacing(Person hero, Creature foe)
    {
        float way = Headings.Along(foe.Position.x - hero.Position.x, foe.Position.z - hero.Position.z);
        return Math.Cos((way - hero.RotationY) * Math.PI / 180) > 0;
    }

    /// <summary>A sailor who stands still before his captain isn't flogged.</summary>
    IEnumerator<double> CallToAttention(Creature foe, Person hero, double part, double seconds) =>
        Watch(foe, hero, part, seconds, conduct => conduct is { HasMoved: false, HasStruck: false });

    /// <summary>The notes in his belly cancel out. One stroke of a bell is one too many.</summary>
    IEnumerator<double> SwallowAllSound(Creature foe, Person hero, double part, double seconds)
    {
        const double glance = 0.25, hiccups = 5, takes = 0.85, loses = 0.15;
        var bell = PutBeside(foe, Monsters.Bell);
        double ends = Realm.World.Now + seconds;
        Prepare(foe, hero, seconds);
        while (Realm.World.Now < ends && bell.Hp == bell.MaxHp) yield return glance;
        bool hasRung = bell.Hp < bell.MaxHp;
        bell.Place?.Leave(bell);
        if (!AreFighting(foe, hero)) yield break;
        if (!hasRung) Punish(foe, takes * part);
        else
        {
            foe.BusyUntil = Realm.World.Now + hiccups;
            Weaken(foe, hero, loses);
        }
    }

    /// <summary>She would never breathe on her egg.</summary>
    IEnumerator<double> BreatheFrost(Creature foe, Person hero, double part, double seconds)
    {
        const float near = 5;
        return Threaten(foe, hero, part, seconds, () => hero.IsWithin(SoloDungeons.Nest, near));
    }

    /// <summary>And now she wonders who it is that stands beside it.</summary>
    IEnumerator<double> CountTheEggs(Creature foe, Person hero, double part, double seconds)
    {
        const float near = 10;
        return Threaten(foe, hero, part, seconds, () => !hero.IsWithin(SoloDungeons.Nest, near));
    }

    // --- South of the lanterns ---

    /// <summary>The ground where he stands is as hot as he is, and closes his cracks. He follows whoever leads him away from it.</summary>
    IEnumerator<double> HeatUp(Creature foe, Person hero, double part, double seconds)
    {
        const double closes = 0.035;
        const float wide = 5;
        var embers = foe.Position;
        return Mend(foe, seconds, () => foe.IsWithin(embers, wide) ? closes * part : 0);
    }

    /// <summary>In each of them she is whole. They hang to her south and west, since the mirrors of her own web stand in the north-east.</summary>
    IEnumerator<double> HangUpMirrors(Creature foe, Person hero, double part, double seconds)
    {
        const double shows = 0.012;
        Creature[] mirrors = [.. from i in Enumerable.Range(0, 3) select PutBeside(foe, GreatFoe.Mirror, turn: 135 + 90 * i)];
        return Mend(foe, seconds * part, () => shows * mirrors.Count(mirror => mirror.IsAlive), mirrors);
    }

    /// <summary>Whoever strikes him makes him hold on to his voices. Left alone, he forgets to, and they leave.</summary>
    IEnumerator<double> Clutch(Creature foe, Person hero, double part, double seconds)
    {
        const double yawns = 4, regains = 0.2, loses = 0.15;
        Prepare(foe, hero, seconds);
        yield return seconds - yawns;
        double since = Realm.World.Now;
        yield return yawns;
        if (!AreFighting(foe, hero)) yield break;
        if (hero.StruckAt > since) Combat.Heal(foe, (int)(foe.MaxHp * regains * part));
        else Weaken(foe, hero, loses);
    }

    // --- Below the summit ---

    /// <summary>All voices at once throw the hero back.</summary>
    IEnumerator<double> Shout(Creature foe, Person hero, double part, double seconds) =>
        Threaten(foe, hero, part, seconds, hasEscaped: () => false, takes: 0.2);

    /// <summary>He sits down for a while, and has to remember that he is angry.</summary>
    IEnumerator<double> Sulk(Creature foe, Person hero, double part, double seconds)
    {
        foe.BusyUntil = Realm.World.Now + seconds;
        yield return seconds;
    }
}
