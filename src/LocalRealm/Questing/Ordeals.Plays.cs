namespace Zererizoz.LocalRealm;

// Each play is a line or two of the pieces that they share: a blow that can be escaped, a foe who watches the hero, and one who mends.
sealed partial class Ordeals
{
    const double Glance = 0.25;

    /// <summary>
    /// He prepares for it, stands still, and does nothing else until it is over, and the hero has taken a breath. All others in sight look on: whoever
    /// runs or stands still as he was told isn't to pay for it.
    /// </summary>
    void Prepare(Bout bout)
    {
        const double breath = 1;
        var (foe, hero) = (bout.Foe, bout.Hero);
        foreach (var creature in hero.Sight.OfType<Creature>()) creature.BusyUntil = bout.StrikesAt + breath;
        foe.Place.Announce(foe, new SEBMonsterBeginCastEventBody
        {
            monsterInstanceId = foe.Record.instanceId, position = foe.Position, rotationY = foe.Face(hero.Position), targetPosition = hero.Position,
        });
    }

    /// <summary>The hero has done what he was told, or has earned to lose such a part of his life. He does when the foe's words have gone.</summary>
    static void Judge(Bout bout, bool isRight, double takes)
    {
        if (isRight) Praise(bout);
        else bout.Blow = takes * bout.Part;
    }

    /// <param name="part">0 for all that he was told.</param>
    static void Praise(Bout bout, int part = 0) => bout.Hero.Player?.Send(new FoeAnswer(bout.Foe.Record.instanceId, part).AsMessage);

    /// <summary>The only way in which a moment hurts a hero. No potion comes to his help at once.</summary>
    void Strike(Bout bout)
    {
        const double withoutPotion = 5;
        var (foe, hero, part) = (bout.Foe, bout.Hero, bout.Blow);
        bout.Blow = 0;
        if (!bout.IsFought) return;
        HpPotions.Withhold(Realm, hero.Hero, withoutPotion);
        double factor = LossOf(hero, part) / new Impact(foe.ValuesAgainst(hero), hero.Values).Damage;
        Realm.World.Combat.Strike(foe, hero, new(factor, Skill: bout.Skill, IsSure: true));
    }

    /// <summary>What the hero has done without a blow costs the foe a part of his life.</summary>
    void Weaken(Bout bout, double part) => Realm.World.Combat.Prick(bout.Foe, (int)LossOf(bout.Foe, part), bout.Hero);

    /// <summary>Such a part of somebody's life, whoever he is, but he keeps a little.</summary>
    static double LossOf(Fighter target, double part)
    {
        const double left = 0.35;
        return Math.Clamp(target.Hp - left * target.MaxHp, 0, part * target.MaxHp);
    }

    /// <summary>A blow that everybody sees coming. Whoever has done by then what he was told feels nothing.</summary>
    IEnumerator<double> Threaten(Bout bout, Func<bool> hasEscaped, double takes = 0.85)
    {
        Prepare(bout);
        yield return bout.Seconds;
        Judge(bout, hasEscaped(), takes);
    }

    /// <summary>At last he looks at the hero again and again, and strikes the harder the less he has liked what he saw.</summary>
    IEnumerator<double> Watch(Bout bout, Func<Conduct, bool> isRight)
    {
        const double betweenLooks = 1, takes = 0.27;
        const float step = 0.5f;
        const int looks = 3;
        double begins = Realm.World.Now + bout.Seconds - looks * betweenLooks;
        Prepare(bout);
        yield return bout.Seconds - looks * betweenLooks;
        int faults = 0;
        for (int look = 1; look <= looks; look++)
        {
            var (since, stood, hasMoved) = (Realm.World.Now, bout.Hero.Position, false);
            while (Realm.World.Now < begins + look * betweenLooks) // not counted from the last look, or all would be late on a slow machine
            {
                yield return Glance;
                hasMoved |= !bout.Hero.IsWithin(stood, step); // who walks in a circle comes back
            }
            if (!isRight(new(hasMoved, HasStruck: bout.Hero.StruckAt > since))) faults++;
        }
        Judge(bout, faults == 0, takes * faults);
    }

    /// <summary>Between two looks.</summary>
    readonly record struct Conduct(bool HasMoved, bool HasStruck);

    /// <summary>In the second half of his time he mends faster than a hero can strike, unless the player has put an end to it.</summary>
    /// <param name="gain">the part of his life that each second brings; 0 once it is over.</param>
    IEnumerator<double> Mend(Bout bout, Func<double> gain)
    {
        double began = Realm.World.Now;
        for (double now = began; now < began + bout.Seconds; now = Realm.World.Now)
        {
            if (gain() == 0)
            {
                Praise(bout);
                yield break;
            }
            if (now >= began + bout.Seconds / 2) Combat.Heal(bout.Foe, (int)(bout.Foe.MaxHp * gain() * Glance * bout.Part));
            yield return Glance;
        }
    }

    /// <summary>Somebody or something beside the foe, which strikes nobody. It is seen before a blow that was meant for the foe can fell it.</summary>
    /// <param name="way">from the foe, in degrees from the north.</param>
    Creature PutBeside(Bout bout, int monsterId, double way)
    {
        const float beside = 7; // beyond what his hero strikes by himself
        const double isSeen = 2.5;
        var (sin, cos) = Math.SinCos(way * Math.PI / 180);
        var at = bout.Foe.Position;
        var helper = Realm.World.NewCreature<PDContinentMonsterInstance>(Realm.Data.Monster(monsterId),
            new(at.x + beside * (float)sin, at.y, at.z + beside * (float)cos));
        (helper.Manner, helper.HasLoot, helper.SafeUntil) = (Manner.Stands, false, Realm.World.Now + isSeen);
        bout.Helpers.Add(helper);
        bout.Foe.Place.Enter(helper);
        return helper;
    }

    /// <summary>The way from the foe to a place that is in the picture wherever his hero has come from, since the camera stands behind the hero.</summary>
    /// <param name="turn">
    /// in degrees, from where he looks at the hero. Farther away, menus would hide it from who shoots from afar, and nearer, buttons from who strikes from beside.
    /// </param>
    static double WayInSight(Bout bout, double turn = -70) => bout.Foe.Face(bout.Hero.Position) + turn;

    static bool IsFacing(Fighter who, Fighter whom)
    {
        float way = Headings.Along(whom.Position.x - who.Position.x, whom.Position.z - who.Position.z);
        return Math.Cos((way - who.RotationY) * Math.PI / 180) > 0;
    }

    // --- On the way to the door ---

    /// <summary>As long as the cook stands beside him, he brings soup. The player has to choose whom he strikes first.</summary>
    IEnumerator<double> CallTheCook(Bout bout)
    {
        const double soup = 0.1;
        var cook = PutBeside(bout, Monsters.Cook, WayInSight(bout));
        return Mend(bout, () => cook.IsAlive ? soup : 0);
    }

    /// <summary>A skill that the player casts himself takes his breath away. Otherwise he speaks, and the hero stands and listens.</summary>
    IEnumerator<double> BreatheIn(Bout bout)
    {
        const double chokes = 5;
        double since = Realm.World.Now;
        Prepare(bout);
        while (bout.Foe.SkilledAt <= since && Realm.World.Now < since + bout.Seconds) yield return Glance;
        bool chokesOnIt = bout.Foe.SkilledAt > since;
        if (chokesOnIt) bout.Foe.BusyUntil = Realm.World.Now + chokes;
        else bout.Skill = Tables.heroSkills.First(skill => (SkillState)skill.as_type == SkillState.Stun);
        Judge(bout, chokesOnIt, takes: 0.85);
    }

    /// <summary>The blow meets the place where the hero has stood.</summary>
    IEnumerator<double> Stamp(Bout bout)
    {
        const float wide = 3.5f;
        var shadow = bout.Hero.Position;
        return Threaten(bout, () => !bout.Hero.IsWithin(shadow, wide));
    }

    // --- After the bells ---

    /// <summary>The foreman strikes whoever stands about in his quarry.</summary>
    IEnumerator<double> LookForIdlers(Bout bout) => Watch(bout, conduct => conduct.HasMoved);

    /// <summary>The king tosses and turns, and strikes all who stand too near to him.</summary>
    IEnumerator<double> Toss(Bout bout)
    {
        const float arm = 8;
        return Threaten(bout, () => !bout.Hero.IsWithin(bout.Foe, arm));
    }

    /// <summary>Only who looks at her light is lost.</summary>
    IEnumerator<double> LiftTheLamp(Bout bout) => Threaten(bout, () => !IsFacing(bout.Hero, bout.Foe));

    /// <summary>A sailor who stands still before his captain isn't flogged.</summary>
    IEnumerator<double> CallToAttention(Bout bout) => Watch(bout, conduct => conduct is { HasMoved: false, HasStruck: false });

    /// <summary>The notes in his belly cancel out. One stroke of a bell is one too many.</summary>
    IEnumerator<double> SwallowAllSound(Bout bout)
    {
        const double hiccups = 5, loses = 0.15;
        double ends = Realm.World.Now + bout.Seconds;
        var bell = PutBeside(bout, Monsters.Bell, WayInSight(bout));
        Prepare(bout);
        while (bell.Hp == bell.MaxHp && Realm.World.Now < ends) yield return Glance;
        bool hasRung = bell.Hp < bell.MaxHp;
        if (hasRung)
        {
            bout.Foe.BusyUntil = Realm.World.Now + hiccups;
            Weaken(bout, loses);
        }
        Judge(bout, hasRung, takes: 0.85);
    }

    /// <summary>She would never breathe on her egg, nor on who stands a few steps from its nest, which is wide.</summary>
    IEnumerator<double> BreatheFrost(Bout bout)
    {
        const float near = 7;
        return Threaten(bout, () => bout.Hero.IsWithin(SoloDungeons.Nest, near));
    }

    /// <summary>And now she wonders who it is that stands beside it.</summary>
    IEnumerator<double> CountTheEggs(Bout bout)
    {
        const float near = 10;
        return Threaten(bout, () => !bout.Hero.IsWithin(SoloDungeons.Nest, near));
    }

    // --- South of the lanterns ---

    /// <summary>The ground where he stands is as hot as he is, and closes his cracks. He follows whoever leads him away from it.</summary>
    IEnumerator<double> HeatUp(Bout bout)
    {
        const double closes = 0.05;
        const float wide = 5;
        var embers = bout.Foe.Position;
        return Mend(bout, () => bout.Foe.IsWithin(embers, wide) ? closes : 0);
    }

    /// <summary>In each of them she is whole. They hang to her south and west, since the mirrors of her own web stand in the north-east.</summary>
    IEnumerator<double> HangUpMirrors(Bout bout)
    {
        const double shows = 0.017;
        return LoseOneByOne(bout, Monsters.Mirror, [135, 225, 315], shows, mirror => !mirror.IsAlive);
    }

    /// <summary>They call for somebody who has never come, and he grows fat on it. Each goes home as soon as the hero stands beside it.</summary>
    IEnumerator<double> HoldOnToVoices(Bout bout)
    {
        const double feeds = 0.01, loses = 0.06;
        const float near = 3.5f; // a step from the ring around it
        double[] ways = [WayInSight(bout, -115), WayInSight(bout), WayInSight(bout, 70)];
        return LoseOneByOne(bout, Monsters.Voice, ways, feeds, voice => !voice.IsAlive || bout.Hero.IsWithin(voice, near), loses);
    }

    /// <summary>Things hang around him, each of which mends him, and has something to say when it goes.</summary>
    /// <param name="loses">the part of the foe's life that goes with it.</param>
    IEnumerator<double> LoseOneByOne(Bout bout, int thingId, double[] ways, double gain, Predicate<Creature> isLost, double loses = 0)
    {
        List<Creature> left = [.. ways.Select(way => PutBeside(bout, thingId, way))];
        int gone = 0;
        var mending = Mend(bout, () => gain * left.Count);
        while (mending.MoveNext())
        {
            yield return mending.Current;
            foreach (var thing in left.FindAll(isLost))
            {
                left.Remove(thing);
                thing.Place?.Leave(thing);
                if (loses > 0) Weaken(bout, loses);
                if (left.Count > 0) Praise(bout, ++gone);
            }
        }
    }

    // --- Below the summit ---

    /// <summary>It plays hide-and-seek with whoever is there. Nobody has ever hidden from it.</summary>
    IEnumerator<double> CountToTen(Bout bout) => Threaten(bout, () => !IsFacing(bout.Foe, bout.Hero), takes: 0.5);

    /// <summary>It isn't angry for a moment, and all that it wants is somebody beside it.</summary>
    IEnumerator<double> SitDown(Bout bout)
    {
        const float beside = 5;
        return Watch(bout, conduct => !conduct.HasStruck && bout.Hero.IsWithin(bout.Foe, beside));
    }
}
