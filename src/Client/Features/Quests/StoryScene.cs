using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Plays the steps with which a <see cref="StoryThing"/> comes, while the camera looks over the hero's shoulder.</summary>
sealed class StoryScene(SceneObject thing, CPlayerObject hero)
{
    /// <summary>A line stands on the screen for so long.</summary>
    const float SecondsToRead = 5;

    /// <summary>Metres between two who stand beside, before and above each other.</summary>
    const float Elbow = 0.8f, Nose = 1.2f, Overhead = 2.05f;

    const float Drift = 1.6f, Patience = 6, LeanAngle = 16;

    /// <summary>Of the camera: all that takes part, or the face of somebody who speaks.</summary>
    const float Wide = 0.55f, Close = 0.8f, Low = 1;

    bool isOver;

    /// <summary>Where the thing belongs: at its own place, until the whole scene has brought it elsewhere.</summary>
    (Vector3 Position, Quaternion Rotation) home = (thing.Position, thing.Rotation);

    /// <summary>When the line that stands there has been read. The next one waits for it; what nobody has to read doesn't.</summary>
    float read = Clock.Now + SecondsToRead;

    /// <summary>A pet that is in the scene, but doesn't go along with the hero today.</summary>
    CPetObject guest;

    public IEnumerator<Wait> Play(List<StoryStep> steps)
    {
        LookAt(thing, Wide);
        foreach (var wait in StandOnTheGround()) yield return wait;
        foreach (var step in steps)
        {
            if (step.Says != null) yield return Wait.Until(() => Clock.Now >= read);
            float end = Clock.Now + step.Seconds;
            foreach (var wait in step.Who.StartsWith(StoryStep.Person, StringComparison.Ordinal) ? Speak(step) : Act(step)) yield return wait;
            yield return Wait.Until(() => Clock.Now >= end);
        }
        home = (thing.Position, thing.Rotation);
        yield return Wait.Until(() => Clock.Now >= read);
    }

    /// <summary>Whether it was seen or skipped, everything is as it would be for somebody who comes later.</summary>
    public IEnumerable<Wait> End()
    {
        Ui.CloseStoryTalk();
        (thing.Position, thing.Rotation) = home;
        isOver = thing.Active = true;
        Camera.Lift = 0;
        yield return Wait.Seconds(CameraControl.SecondsToReturn);
        float end = Clock.Now + Patience;
        yield return Wait.Until(() => Ui.IsMovable || Clock.Now > end); // if it was skipped at once, the camera is on its way for longer
        thing.Angles = thing.Angles with { Z = 0 };
        if (guest != null) guest.Kill();
        if (hero.Pet != null) hero.Pet.FollowAgain();
    }

    static CameraControl Camera => InGameController.Inst.View.cameraControl;

    void LookAt(SceneObject what, float zoom) => Camera.LookAction(hero.Object, what, zoom, Wait.Until(() => isOver));

    IEnumerable<Wait> StandOnTheGround()
    {
        if (Hero.IsFlying) hero.Control.Fly(false, false);
        else hero.Control.EndRidePet();
        float end = Clock.Now + Patience;
        yield return Wait.Until(() => Clock.Now > end || !Hero.IsFlying && !Hero.IsRiding && !hero.IsInFlyingLiftSequence);
    }

    // --- Persons speak, and the player reads on when he likes ---

    IEnumerable<Wait> Speak(StoryStep step)
    {
        var person = SceneObject.Named(step.Who);
        if (person != null)
        {
            LookAt(person, Close);
            foreach (var animator in person.GetInChildren<Animator>()) animator.Fire("talk");
        }
        var talk = Ui.OpenStoryTalk(int.Parse(step.Who[StoryStep.Person.Length..]), step.Says);
        yield return Wait.Until(() => talk == null || talk.IsRead);
    }

    // --- Everybody else acts ---

    IEnumerable<Wait> Act(StoryStep step)
    {
        if (Ui.CloseStoryTalk()) LookAt(thing, Wide);
        var pet = step.Who is StoryStep.Hero or StoryStep.Thing ? null : PetOf(step.Who);
        var actor = pet == null ? Find(step.Who) : pet.Object;
        StoryThing.Tell(step.Says, step.Sounds, step.Shines, actor);
        if (step.Says != null) read = Clock.Now + SecondsToRead;
        if (step.Skywards != 0)
        {
            LookAt(thing, Low);
            Camera.Lift = step.Skywards;
        }
        if (Goal(step, actor) is var (place, looksAt))
        {
            if (step.Does == StoryStep.Appear) thing.Position = place;
            foreach (var wait in pet != null ? Walk(pet, place) : actor == thing ? Float(place) : []) yield return wait;
            actor.LookAt(looksAt with { Y = actor.Position.Y });
        }
        if (step.Does == StoryStep.Appear) thing.Active = true;
        else if (step.Does == StoryStep.Lean) foreach (var wait in Lean()) yield return wait;
        else if (step.Does != null) foreach (var animator in actor.GetInChildren<Animator>()) animator.Play(step.Does, blend: 0.2f);
    }

    SceneObject Find(string who) => who switch
    {
        StoryStep.Hero => hero.Object,
        StoryStep.Thing => thing,
        _ when who.StartsWith(StoryStep.Pet, StringComparison.Ordinal) => PetOf(who).Object,
        _ => SceneObject.Named(who),
    };

    /// <summary>The hero's own, or one that comes out from behind him.</summary>
    CPetObject PetOf(string model)
    {
        if (hero.Pet != null && CPlayerObject.PetModel(hero.Record.ParticipatePetId) == model) return hero.Pet;
        if (guest == null)
            guest = Config.LoadBundleAsset<SceneObject>("pets", model).Copy(hero.Position - hero.Object.Forward, hero.Object.Rotation).Get<CPetObject>();
        return guest;
    }

    /// <returns>where the step leads, and what one sees from there; null if it leads nowhere.</returns>
    (Vector3 Place, Vector3 LooksAt)? Goal(StoryStep step, SceneObject actor)
    {
        if ((step.To ?? step.Beside ?? step.Above) is not { } name) return null;
        var other = Find(name);
        if (other == null) return null;
        var place = step.Beside != null ? other.Position + other.Right * Elbow
            : step.Above != null ? other.Position + Vector3.UnitY * Overhead
            : other.Position + Vector3.Normalize((actor.Position - other.Position) with { Y = 0 }) * Nose;
        return (place, step.To != null ? other.Position : place + other.Forward);
    }

    static IEnumerable<Wait> Walk(CPetObject pet, Vector3 place)
    {
        pet.Send(place);
        float end = Clock.Now + Patience;
        yield return Wait.Until(() => pet.HasArrived || Clock.Now > end);
    }

    IEnumerable<Wait> Float(Vector3 place)
    {
        for (var way = place - thing.Position; way.Length() > 0.02f; way = place - thing.Position)
        {
            thing.Position += Vector3.Normalize(way) * Math.Min(Drift * Clock.FrameLength, way.Length());
            yield return Wait.Frame;
        }
    }

    IEnumerable<Wait> Lean()
    {
        for (float angle = 0; angle < LeanAngle; angle += LeanAngle * Clock.FrameLength)
        {
            thing.Angles = thing.Angles with { Z = angle };
            yield return Wait.Frame;
        }
    }
}
