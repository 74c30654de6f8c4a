namespace Zererizoz.LocalRealm;

/// <summary>How a hero gets about. A flight goes through the last four in turn.</summary>
public enum Gait { OnFoot, Riding, Casting, Rising, Flying, Landing }

static class Gaits
{
    extension(Hero hero)
    {
        /// <summary>Nothing on the ground reaches him there.</summary>
        public bool IsInAir => hero.Gait >= Gait.Rising;
    }

    /// <summary>Changes a hero's gait, and tells the others who see him. His own player hears it in a reply.</summary>
    public static void GoOver(this Person person, Gait gait)
    {
        var (hero, before) = (person.Hero, person.Hero.Gait);
        hero.Gait = gait;
        var (id, speed) = (hero.Id, person.Look.moveSpeed);
        person.Place?.Announce(person, (before, gait) switch
        {
            (_, Gait.Riding) => new SEBRidePetEventBody { accountHeroId = id, petId = hero.Companion.petId, moveSpeed = speed },
            (_, Gait.Casting) => new SEBStartTakeOffMotionEventBody { accountHeroId = id },
            (_, Gait.Rising) => new SEBStartTakeOffEventBody { accountHeroId = id, moveSpeed = speed },
            (_, Gait.Flying) => new SEBCompleteTakeOffEventBody { accountHeroId = id, moveSpeed = speed },
            (_, Gait.Landing) => new SEBStartLandingEventBody { accountHeroId = id, moveSpeed = speed },
            (Gait.Riding, _) => new SEBUnRidePetEventBody { accountHeroId = id, moveSpeed = speed },
            (Gait.Casting, _) => new SEBHeroTakeOffMotionCanceledEventBody { accountHeroId = id },
            (Gait.Landing, _) => new SEBCompleteLandingEventBody { accountHeroId = id, moveSpeed = speed },
            _ => new SEBEndFlyEventBody { accountHeroId = id, position = person.Position, rotationY = person.RotationY },
        }, knows: person);
    }
}
